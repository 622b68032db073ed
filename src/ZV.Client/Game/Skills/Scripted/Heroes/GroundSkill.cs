namespace ZV.Skill;

/// <summary>A skill that strikes a spot on the ground rather than the enemies round its caster.</summary>
public abstract class GroundSkill(UnitRef caster, CastingInfo casting_info, Property property)
    : Object(caster, casting_info, property)
{
    /// <summary>The enemy's feet, or else the end of the skill's range.</summary>
    protected Vector3 ChooseSpot(Unit unit, Vector3 direction) =>
        Enemy?.getPosition() ?? SkillWorld.AtGroundHeight(unit.getPosition() + direction * Property.AttackMaxDist);

    /// <returns>Whether the hit went to the server.</returns>
    protected bool Strike(Vector3 spot, Vector3 direction)
    {
        if (Caster is not { } unit)
            return false;

        var aim = CastingInfo.createForceTarget(_caster, UnitRef.Null, spot, direction);
        List<int> spared = [unit.getHandle()];
        var sent = startEffect(0, aim, spared);
        _AddedSkillEffectProcess(aim, spared);
        return sent;
    }

    /// <summary>Follows each strike's first effect.</summary>
    protected virtual void _AddedSkillEffectProcess(CastingInfo casting_info, List<int> exept_unit_handle) { }
}
