namespace ZV.Skill;

/// <summary>Cuts a line in front of the boss and one behind it.</summary>
public sealed class SKILL_GodScrap_DimCut(UnitRef caster, CastingInfo casting_info, Property property)
    : DimensionSkill(caster, casting_info, property)
{
    private bool _charging = true;
    private bool _attacked;

    protected override int GroggyAni => 1;
    protected override string GroggyTimeVariable => "GroggyTime_DimCut";

    public override void customPoint(SkillCustomPoint point) => _charging &= point.StringParam_1 != "Cut";

    protected override void Step(Unit unit, float elapsed_time)
    {
        if (!_attacked && TimeSinceStartup >= Number("DimCut_AttackDelayTime", 1))
        {
            _attacked = true;
            startEffect(0);
            startEffect(1);
        }
        base.Step(unit, elapsed_time);
    }

    protected override bool Attack(float elapsed_time)
    {
        if (_charging && Whole("DimCutRotationWhenCharging") == 1)
            FaceTarget();
        return IsAniFinished;
    }
}
