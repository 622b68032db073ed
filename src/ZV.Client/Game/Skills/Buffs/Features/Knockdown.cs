/*
 * Steps a unit through falling, lying and rising. Fall takes the body over and starts the first
 * animation, update moves from state to state as animations end and time runs out, and disable
 * gives the body back.
 */
namespace ZV.Buff.Feature;

/// <summary>The unit falls, lies, and is up again when the buff's time is over.</summary>
public class Knockdown(Origin origin) : Base(origin)
{
    private State _state;
    private float _remain_duration;

    private enum State
    {
        None,
        Start,
        Loop,
        End,
        Finished,
    }

    public override bool isFinished() => _state == State.Finished;

    public override void enable()
    {
        // A server buff without a duration finishes without a fall, while a local one still falls
        // and rises.
        if (!IsLocal && _duration <= 0)
            _state = State.Finished;
        else if (Owner is { } unit)
            Fall(unit);
    }

    public override void update(float elapsed_time)
    {
        if (Owner is not { } unit)
            return;

        switch (_state)
        {
            case State.Start when unit.isAnimationFinished(Constants.KNOCKDOWN_START_ANI_NAME):
                _state = State.Loop;
                // Checked in the same update, so a unit with no lying time rises as soon as it has
                // fallen.
                RiseIfDue(unit);
                break;
            case State.Loop:
                _remain_duration -= elapsed_time;
                RiseIfDue(unit);
                break;
            case State.End when unit.isAnimationFinished(Constants.KNOCKDOWN_END_ANI_NAME):
                _state = State.Finished;
                BackToIdle();
                break;
        }
    }

    public override void disable() => Release();

    protected void Fall(Unit unit)
    {
        Seize();
        // Time spent lying is what the two animations leave over: a duration of 3 with a fall of
        // 0.5 and a rise of 1 gives 1.5. If they take longer than the buff, it is 0.
        _remain_duration = Math.Max(
            0,
            _duration
                - unit.getAniTime(Constants.KNOCKDOWN_START_ANI_NAME)
                - unit.getAniTime(Constants.KNOCKDOWN_END_ANI_NAME)
        );
        unit.playAni(Constants.KNOCKDOWN_START_ANI_NAME, force: true);
        _state = State.Start;
    }

    private void RiseIfDue(Unit unit)
    {
        if (_remain_duration > 0)
            return;

        // Rises only from the fall animation, so another one that has taken its place isn't cut
        // off. The state moves on either way.
        if (unit.getCurrentAniName() == Constants.KNOCKDOWN_START_ANI_NAME)
            unit.playAni(Constants.KNOCKDOWN_END_ANI_NAME, force: true);
        _state = State.End;
    }
}
