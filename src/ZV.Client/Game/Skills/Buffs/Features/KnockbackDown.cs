/*
 * Runs the states of Knockdown and a backward slide side by side, so the slide adds nothing to the
 * time spent lying.
 */
namespace ZV.Buff.Feature;

/// <summary>A knockdown that also throws the unit away from the caster.</summary>
public sealed class KnockbackDown(Origin origin) : Knockdown(origin)
{
    private readonly Slide _slide = new();

    /// <summary>
    /// Overrides the plain fall of Knockdown, because this feature starts only once it has a
    /// position and values.
    /// </summary>
    public override void enable() { }

    public override void enable(Vector3 position, List<float> values)
    {
        if (Owner is not { } unit)
            return;

        Fall(unit);
        _slide.StartBackward(unit, _caster.InWorld(), IsLocal, position, values);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (Owner is { } unit)
            _slide.Drag(unit, elapsed_time);
    }

    public override void disable()
    {
        Slide.Stop(Owner);
        base.disable();
    }
}
