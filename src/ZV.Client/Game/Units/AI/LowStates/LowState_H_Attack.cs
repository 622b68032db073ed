/*
 * Casts the reserved skill on entry, and finishes it early once a follow-up is allowed and the
 * timer has run out.
 */
namespace ZV.AI;

/// <summary>A hero in a deathmatch casts, cutting a normal attack short so that its chain flows on.</summary>
public sealed class LowState_H_Attack() : CastingState(Type.HAttack)
{
    private float _normal_attack_finishTimer;

    public override void enter(Type prev_state)
    {
        var id = Property.ReservedData_Skill.SkillData.ID;
        Owner.finishSkill();
        CastReserved();
        Property.GetHeroSkill(id)?.StartCooldown();
        _normal_attack_finishTimer =
            Property.SkillPropertyContainer?.IsNormalAttack(id) == true ? Config.NormalAttackFinishingTime : 0;
    }

    public override void update(float elapsed_time)
    {
        var mayChain = Owner.getCurrentSkill() is { } skill && skill.isEnabledNextSkillCombo() && !skill.isFinished();
        // The timer falls only while chaining is allowed. It starts at 0 for skills that are not
        // normal attacks, so those end at the first such update.
        if (mayChain && (_normal_attack_finishTimer -= elapsed_time) <= 0)
            Owner.finishSkill();
        base.update(elapsed_time);
    }
}
