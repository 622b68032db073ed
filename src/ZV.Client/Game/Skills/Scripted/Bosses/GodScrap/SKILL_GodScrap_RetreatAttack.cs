/*
 * Custom points switch _aiming and Step turns the caster while it is set, so the boss tracks its
 * target from "Landing" until "Slash" and then keeps its direction; other points leave the flag
 * alone.
 */
namespace ZV.Skill;

/// <summary>Strikes, jumps back, and turns to the target again for a slash.</summary>
public sealed class SKILL_GodScrap_RetreatAttack(UnitRef caster, CastingInfo casting_info, Property property)
    : MonsterSkill(caster, casting_info, property)
{
    private bool _aiming;

    public override void customPoint(SkillCustomPoint point) =>
        _aiming = point.StringParam_1 switch
        {
            "Landing" => true,
            "Jump_Start" or "Slash" => false,
            _ => _aiming,
        };

    protected override void Step(Unit unit, float elapsed_time)
    {
        base.Step(unit, elapsed_time);
        if (_aiming)
            FaceTarget();
    }
}
