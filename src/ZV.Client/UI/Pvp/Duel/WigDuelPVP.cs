/*
 * Counts down a duel's remaining time in a label and spawns the effect that shows the result.
 * StartTimer sets the countdown and the running flag, update ticks it, and StopTimer ends it on
 * request or when the time is over. Hiding the clock leaves the flag set, so the countdown goes on
 * unseen.
 */
namespace ZV.UI;

/// <summary>The clock of a duel in the open world, and the word that ends it.</summary>
public sealed class WigDuelPVP() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private SceneObject _resultEffectItem = null!;
    private SceneObject _timeContainer = null!;
    private Label _lblRemainTime = null!;
    private bool _isStartTimer;
    private SecondsCountdown _currRemainTime;

    public enum ResultType
    {
        Win,
        Lose,
        Draw,
    }

    /// <param name="remainSecond">In thousandths.</param>
    public void StartTimer(int remainSecond)
    {
        (_isStartTimer, _currRemainTime) = (true, new(Utility.Seconds(remainSecond)));
        // Written at once, because update rewrites the label only when Tick returns true.
        _lblRemainTime.Text = Utility.GetRemainTime(_currRemainTime.Seconds);
        // A field raid's countdown has the same place on the screen.
        _timeContainer.SetActive(WorldScreen.Widget<WigFieldRaidTimer>()?.IsShown() != true);
    }

    public void StopTimer()
    {
        _isStartTimer = false;
        _timeContainer.SetActive(false);
    }

    public void TryHideTimer() => _timeContainer.SetActive(false);

    /// <summary>
    /// Brings the clock back only while a countdown runs, so a finished one stays hidden.
    /// </summary>
    public void TryShowTimer() => _timeContainer.SetActive(_isStartTimer);

    public void ShowResultEffect(ResultType resultType)
    {
        var effect = _resultEffectItem.CopyAs<WigDuelPVPResultEffectItem>(Transform);
        effect.SetData(resultType);
        effect.StartEffect();
    }

    public override void update(float elapsed_time)
    {
        if (!_isStartTimer)
            return;
        if (_currRemainTime.Tick(elapsed_time))
            _lblRemainTime.Text = Utility.GetRemainTime(_currRemainTime.Seconds);
        if (_currRemainTime.IsOver)
            StopTimer();
    }
}
