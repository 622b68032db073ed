namespace ZV.Skill;

/// <summary>Drops a blast on the place where the target stood.</summary>
public sealed class SKILL_GobSorcerer_FireExplosion(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private Vector3 _startTargetPos;

    public override void startInstant()
    {
        base.startInstant();
        _startTargetPos = TargetPosition;
    }

    public override void customPoint(SkillCustomPoint point) => Drop(point.StringParam_1, _startTargetPos);
}
