/*
 * Fixes the spot and direction once in Aim, from the casting info rather than the caster's facing,
 * so the later blasts of the series land in the same place.
 */
namespace ZV.Skill;

/// <summary>Repeated blasts on one spot.</summary>
public sealed class SKILL_FireWall(UnitRef caster, CastingInfo casting_info, Property property)
    : RepeatedBlasts(caster, casting_info, property)
{
    private Vector3 _spot;
    private Vector3 _direction;

    protected override void Aim(Unit unit)
    {
        _direction = _casting_info.Direction.Normalized;
        _spot = ChooseSpot(unit, _direction);
        _StartFX(Row.CustomStringParam_1, _spot, _direction);
    }

    protected override void Blast() => Strike(_spot, _direction);
}
