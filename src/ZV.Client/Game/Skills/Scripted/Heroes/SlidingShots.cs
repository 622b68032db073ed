namespace ZV.Skill;

/// <summary>A skill that slides its caster between custom points 0 and 1, without path finding.</summary>
public abstract class SlidingShot(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    protected bool _sliding;

    /// <summary>The row's first custom value: a distance or a speed.</summary>
    protected float Stride => Row.CustomParam_1.Unscaled();

    public override void customPoint(SkillCustomPoint point)
    {
        if (point.Index is 0 or 1)
            _sliding = point.Index == 0;
    }

    protected override void _updateInstant(float elapsed_time)
    {
        if (_sliding && Caster is { } unit)
            unit.setPosition(unit.getPosition() + Velocity(unit) * elapsed_time);
        base._updateInstant(elapsed_time);
    }

    protected abstract Vector3 Velocity(Unit unit);
}

/// <summary>Two hops backward, from points 0 and 2.</summary>
public sealed class SKILL_JumpShot(UnitRef caster, CastingInfo casting_info, Property property)
    : SlidingShot(caster, casting_info, property)
{
    private const float JumpSeconds = 0.5f;

    public override void customPoint(SkillCustomPoint point)
    {
        if (point.Index is >= 0 and <= 3)
            _sliding = point.Index % 2 == 0;
    }

    protected override Vector3 Velocity(Unit unit) => -unit.getDirection() * Stride / JumpSeconds;
}

/// <summary>One hop backward.</summary>
public sealed class SKILL_Bloodsucking(UnitRef caster, CastingInfo casting_info, Property property)
    : SlidingShot(caster, casting_info, property)
{
    private const float MoveSeconds = 0.4f;

    protected override Vector3 Velocity(Unit unit) => -unit.getDirection() * Stride / MoveSeconds;
}

/// <summary>A glide along the facing that the caster started with, or against it.</summary>
public sealed class SKILL_RotationalShooting(UnitRef caster, CastingInfo casting_info, Property property)
    : SlidingShot(caster, casting_info, property)
{
    private readonly Vector3 _dir = caster.get().getDirection();

    protected override Vector3 Velocity(Unit unit) => _dir * Stride;
}
