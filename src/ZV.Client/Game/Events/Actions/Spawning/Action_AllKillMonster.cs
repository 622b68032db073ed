/*
 * Casts one fixed skill from the player's hero in the direction it faces; the killing is left to
 * the skill, and without a hero nothing happens.
 */
namespace ZV.Event;

/// <summary>Has the hero cast the skill that fells every monster.</summary>
public sealed class Action_AllKillMonster : Action
{
    protected override void _Execute(Message? message)
    {
        if (MyHero is not { } hero)
            return;

        var aim = CastingInfo.create(MyHeroRef, hero.getDirection(), int.MaxValue, int.MaxValue, false);
        Skill.Executor.execute(
            MyHeroRef,
            aim,
            _ID_Skill.SKILL_AllKillMonster,
            startCoolTime: true,
            stop_moving: true,
            Skill.Object.EffectProcessType.Self,
            0,
            null
        );
    }
}
