/*
 * Drives a forced move as a small state machine: Knockback while the slide runs, Stun while the
 * unit stands dazed, then Finished. A derived class starts the slide in Begin and advances it in
 * Step. The machine stays in None, and update does nothing, until enable receives a position and
 * values.
 */
namespace ZV.Buff.Feature;

/// <summary>Moves the unit, which then stands dazed for the rest of the buff's time.</summary>
public abstract class Displacement(Origin origin) : Base(origin)
{
    private protected readonly Slide _slide = new();

    private State _state;
    private float _stun_reminder;

    private enum State
    {
        None,
        Knockback,
        Stun,
        Finished,
    }

    public override bool isFinished() => _state == State.Finished;

    public override void enable(Vector3 position, List<float> values)
    {
        if (Owner is not { } unit)
            return;

        Seize();
        // The slide's time comes out of the buff's: a duration of 3 with a slide of 0.5 leaves 2.5
        // dazed. A longer slide leaves 0, not a negative time.
        _stun_reminder = Math.Max(0, _duration - values[1]);
        _state = State.Knockback;
        Begin(unit, position, values);
    }

    public override void update(float elapsed_time)
    {
        if (Owner is not { } unit)
            return;

        switch (_state)
        {
            case State.Knockback when !_slide.IsOver:
                Step(unit, elapsed_time);
                break;
            case State.Knockback:
                _state = State.Stun;
                unit.playAni(Constants.STUN_ANI_NAME, loop: true);
                break;
            case State.Stun:
                _stun_reminder -= elapsed_time;
                if (_stun_reminder > 0)
                    break;

                _state = State.Finished;
                Slide.Stop(unit);
                BackToIdle();
                break;
        }
    }

    /// <summary>
    /// Can come in any state, so it also stops a slide that is still under way.
    /// </summary>
    public override void disable()
    {
        Slide.Stop(Owner);
        Release();
    }

    protected abstract void Begin(Unit unit, Vector3 position, List<float> values);

    protected abstract void Step(Unit unit, float elapsed_time);
}
