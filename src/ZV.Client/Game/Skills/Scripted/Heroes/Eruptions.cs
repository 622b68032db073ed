namespace ZV.Skill;

/// <summary>
/// A line of blasts that walks away from the caster. The row gives count, interval, spacing and first distance.
/// </summary>
public class SKILL_EruptionBase(UnitRef caster, CastingInfo casting_info, Property property)
    : RepeatedBlasts(caster, casting_info, property)
{
    private Vector3 _dir;
    private Vector3 _pos;
    private bool _is_server_data_sent;

    protected override void Aim(Unit unit) => (_pos, _dir) = (unit.getPosition(), unit.getDirection().Normalized);

    protected override void Blast()
    {
        var dist = Row.CustomParam_4.Unscaled() + Row.CustomParam_3.Unscaled() * _currentFireCount;
        var spot = SkillWorld.AtGroundHeight(_pos + _dir * dist);
        if (_currentFireCount > 0)
            _GetFX(Row.CustomStringParam_1)?.setPosition(spot);

        // The server takes one request for the whole line.
        if (!_is_server_data_sent)
            _is_server_data_sent = Strike(spot, _dir);
        _pos.Y = spot.Y;
    }

    /// <summary>There is one animation, and the hero is free when it ends.</summary>
    protected override string _getAniName(int index) => index == StartAni ? base._getAniName(index) : "";
}

public sealed class SKILL_Eruption(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_EruptionBase(caster, casting_info, property);

public sealed class SKILL_SubdueChain(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_EruptionBase(caster, casting_info, property);

/// <summary>An eruption with a second effect on each blast.</summary>
public sealed class SKILL_Eruption_I(UnitRef caster, CastingInfo casting_info, Property property)
    : SKILL_EruptionBase(caster, casting_info, property)
{
    protected override void _AddedSkillEffectProcess(CastingInfo casting_info, List<int> exept_unit_handle) =>
        startEffect(1, casting_info, exept_unit_handle);
}
