/*
 * Prepares the field for casting skills directly through the executor and measuring the result.
 * The constructor creates the projectile and action singletons and updates the launcher every
 * frame, so projectiles fly as the test steps. A typical test loads rows with UseRows, places a
 * target with Post, calls Cast, and then reads Lost or BuffOn.
 */
using ZV.Skill;
using static ZV.Skill.Object;

namespace ZV.Tests;

/// <summary>The world's field, ready for casts.</summary>
public abstract class SkillTest : WorldTest
{
    protected const int FullHP = 100_000;

    protected SkillTest()
    {
        Hero.setFaction(FactionGroupType.FGT_PC_1);
        TheWorld.AutoPlayManager = new();
        ProjectileContainer._createSingleton("Projectile/Prefabs", nameof(ProjectileContainer));
        ProjectileLauncher._createSingleton();
        ActionDataContainer._createSingleton();
        EachFrame(ProjectileLauncher.Instance.update);
    }

    /// <summary>
    /// Holds only for units that went through Tough: with 99,250 HP left, the loss is 750.
    /// </summary>
    protected static long Lost(Unit unit) => FullHP - unit.getHP();

    /// <summary>
    /// The maximum is overridden before resetHP, which then fills the unit up to it. Zero dodge
    /// keeps chance from turning a hit into a miss.
    /// </summary>
    protected static T Tough<T>(T unit)
        where T : Unit
    {
        unit.getStat().overriding(STAT_MaxHP, FullHP);
        unit.getStat().overriding(STAT_Dodge, 0);
        unit.resetHP();
        return unit;
    }

    /// <summary>
    /// Appends the Monster table that defines Post. The given rows must not have a Monster table of
    /// their own, since a YAML mapping may not repeat a key.
    /// </summary>
    protected void UseRows(string yaml) =>
        UseDesign(
            yaml
                + "\nMonster: [{ ID: Post, BaseModel: Dummy, Scale: 1.0, Radius: 0.5, Level: 1, BaseStatID: BS_Monster_Normal, AIDataID: AI_Melee, Exp: 10 }]"
        );

    /// <summary>A monster that does nothing of its own accord.</summary>
    protected Monster Post(float x, float z, string kind = "Post")
    {
        // The AI is stopped and removed only once the monster has loaded; forcing Idle then ends
        // whatever state it had entered by itself.
        var monster = SpawnMonster(kind, At(x, z));
        Host.RunUntil(monster.isLoadCompleted);
        monster.stopAI();
        monster.setAI(null);
        monster.setState(UnitState.Type.Idle, true);
        monster.enableAlwaysAnimate();
        return Tough(monster);
    }

    protected Skill.Object Cast(
        string skill,
        Unit? target = null,
        Unit? caster = null,
        EffectProcessType mode = EffectProcessType.Self,
        int ani = 0
    )
    {
        // The hero casts if no caster is given. A missing target is still wrapped in a reference,
        // so a skill can be cast at nobody.
        var from = new UnitRef(caster ?? Hero);
        var aim = CastingInfo.createForceTarget(from, new UnitRef(target), Vector3.Zero, Vector3.Zero);
        return Executor.execute(from, aim, SkillNamed(skill), false, false, mode, ani, null);
    }

    protected Property PropertyOf(string skill) => new(Design.GetData_Skill(SkillNamed(skill))!);

    protected Buff.Base? BuffOn(Unit unit, string buff) => unit.getBuffManager().getBuff((_ID_Buff)Id(buff));
}
