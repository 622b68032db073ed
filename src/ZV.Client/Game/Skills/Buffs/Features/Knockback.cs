/*
 * Plays the knockback animation and slides the unit backward, leaving the daze that follows to
 * Displacement.
 */
namespace ZV.Buff.Feature;

/// <summary>Pushes the unit away from the caster.</summary>
public sealed class Knockback(Origin origin) : Displacement(origin)
{
    public override void disable()
    {
        // Must come before the base call, which stops the slide and hands the body back.
        if (Owner is { } unit)
            _slide.Complete(unit);
        base.disable();
    }

    protected override void Begin(Unit unit, Vector3 position, List<float> values)
    {
        unit.playAni(Constants.KNOCKBACK_ANI_NAME);
        _slide.StartBackward(unit, _caster.InWorld(), IsLocal, position, values);
    }

    protected override void Step(Unit unit, float elapsed_time) => _slide.Shove(unit, elapsed_time);
}
