/*
 * Advances a dialogue by button, Enter key or countdown, all through _NextTalk. Subclasses call
 * StartTimers after base.Open, which resets the countdown.
 */
namespace ZV.UI;

/// <summary>A box with a next button, which also moves on by itself after a while.</summary>
public abstract class TimedTalkBox : TalkBox
{
    protected SceneObject btnNextTalk = null!;

    private float _boxOpenTimer;

    protected abstract float Duration { get; }

    public override void lateUpdate(float elapsed_time)
    {
        if (!IsActiveAndEnabled)
            return;

        _boxOpenTimer += elapsed_time;
        if (!TalkBoxManager.Instance.PauseAutoNextTalk)
            CountDown(elapsed_time);
    }

    public override void _NextTalk(bool force)
    {
        // With a Duration of 4 seconds, touches in the first 0.2 seconds are ignored. The
        // countdown also passes false, but has outlasted this limit by the time it ends.
        if (!force && _boxOpenTimer <= Duration * TalkBoxManager.FAST_SKIP_BLOCK_RATE)
            return;

        if (_info.NextTalkID == 0)
            EndChain();
        else
            GoTo(_info.NextTalkID);
    }

    protected override void OnCreate() => btnNextTalk.OnTap(() => _NextTalk(false), offset: false).AnswerTo(Key.Enter);

    protected virtual void EndChain() => Close();

    protected void StartTimers() => (_boxOpenTimer, _autoNextTalkTimer) = (0, Duration);

    protected void GoTo(_ID_Talk next)
    {
        // Kept because closing runs a callback that may open the box again and replace _info.
        var talk = _info;
        if (talk.NextBoxTypeIsNotSame)
            CloseImmediately();
        ShowAfter(talk, next);
    }
}
