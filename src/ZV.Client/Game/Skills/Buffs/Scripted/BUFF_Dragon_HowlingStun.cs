/*
 * Runs the stun as three states, Start, Loop and End, that follow the unit's animations. activate
 * sets the loop time and plays the reeling animation; update moves to Loop when that finishes,
 * counts the time down, and after Wake ends the buff once the waking animation is done. It does
 * not call the base update, so the timing is done here alone.
 */
namespace ZV.Buff;

/// <summary>A stun with its own reeling, cowering and waking animations, which also time it.</summary>
public sealed class BUFF_Dragon_HowlingStun(UnitRef owner, UnitRef caster) : Base(owner, caster)
{
    private const string START_ANI_NAME = "Howling_damage";
    private const string LOOP_ANI_NAME = "Howling_stun";
    private const string END_ANI_NAME = "Howling_wake";

    private State _state;

    private enum State
    {
        Start,
        Loop,
        End,
    }

    /// <summary>The seconds of the buff that reeling and waking take.</summary>
    private float Transitions =>
        Owner is { } unit ? unit.getAniTime(START_ANI_NAME) + unit.getAniTime(END_ANI_NAME) : 0;

    public override void activate(Property property)
    {
        base.activate(property);
        Logic.Combat.startedMez(_owner);
        // With a duration of 5 and transitions of 2 seconds, 3 remain for the loop; a duration
        // shorter than the transitions gives 0.
        _remain_duration = Math.Max(0, Property.Duration - Transitions);
        Owner?.playAni(START_ANI_NAME, force: true);
        _state = State.Start;
    }

    public override void update(float elapsed_time)
    {
        if (IsDeactivated || Owner is not { } unit)
            return;

        switch (_state)
        {
            case State.Start when !unit.isAnimationFinished(START_ANI_NAME):
                break;
            case State.Start when Property.Duration > 0:
                _state = State.Loop;
                unit.playAni(LOOP_ANI_NAME, loop: true, force: true);
                break;
            // A duration of 0 skips the loop: Start falls through to here with no time left and
            // wakes in the same frame.
            case State.Start or State.Loop:
                _remain_duration -= elapsed_time;
                if (_remain_duration <= 0)
                    Wake(unit);
                break;
            case State.End when unit.isAnimationFinished(END_ANI_NAME):
                deactivate();
                break;
        }
    }

    public override void deactivate()
    {
        // Keeps the mez from being finished twice.
        if (IsDeactivated)
            return;

        base.deactivate();
        if (Owner is not { } unit)
            return;

        // Only Abnormal goes back to Idle, so a state such as Corpse is not overwritten.
        if (unit.getStateType() == UnitState.Type.Abnormal)
            unit.setState(UnitState.Type.Idle);
        Logic.Combat.finishedMez(_owner);
    }

    // Meant: the new stun must be long enough to count, but the time that it brings is the running one's.
    public override void resetMez(Property property) =>
        _remain_duration = Math.Max(
            _remain_duration,
            property.Duration > Transitions ? Property.Duration - Transitions : 0
        );

    private void Wake(Unit unit)
    {
        // An animation that something else has started is left to play.
        if (unit.getCurrentAniName() is START_ANI_NAME or LOOP_ANI_NAME)
            unit.playAni(END_ANI_NAME, force: true);
        _state = State.End;
    }
}
