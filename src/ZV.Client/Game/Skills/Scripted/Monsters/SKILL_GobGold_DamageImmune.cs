/*
 * Keeps the caster in place for as long as the skill lasts: each step plays the barrier animation,
 * stops the agent and turns the caster to the player's hero, if there is one.
 */
namespace ZV.Skill;

/// <summary>Cowers behind a barrier, facing the player.</summary>
public sealed class SKILL_GobGold_DamageImmune(UnitRef caster, CastingInfo casting_info, Property property)
    : GoldenGoblinSkill(caster, casting_info, property)
{
    private const string BUFF_ANI = "barrierlmmune";

    protected override string LOOP_FX_NAME => "FX_Mon_GobGold_BarrierEnable";

    protected override void Step(Unit unit, float elapsed_time)
    {
        unit.playAni(BUFF_ANI, loop: true);
        Agent?.stop();
        if (MyHero is { } hero)
            unit.setDirection(hero.getPosition() - Position);
    }

    /// <summary>
    /// Ties the immunity to the skill, so the buff goes however the skill ends.
    /// </summary>
    protected override void OnFinished(Unit unit) =>
        unit.getBuffManager().deactivate(_ID_Buff.BUFF_GobGold_DamageImmune, unit.UnitIdx);
}
