/*
 * Plays only for a caster without the sword buff, and fires effect 0 at the "End" custom point.
 */
namespace ZV.Skill;

/// <summary>Borrows a sword, unless the boss has one already.</summary>
public sealed class SKILL_GodScrap_SwordRecover(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    public override void startInstant()
    {
        if (Caster?.HasBuff(_ID_Buff.BUFF_GodScrap_SwordRecover) != true)
            base.startInstant();
        else
            _state = State.Instant_End;
    }

    public override void customPoint(SkillCustomPoint point)
    {
        base.customPoint(point);
        if (point.StringParam_1 == "End")
            startEffect(0);
    }
}
