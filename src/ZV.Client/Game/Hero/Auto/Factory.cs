/*
 * Builds each brain around a Property of its own, whose battle type selects the tuning. Battle and
 * counterattack take that type from the game mode through BattleTypeOfMode and give null where the
 * mode has none, so callers must handle null. Quest, journey, NPC and sub-hero brains have a fixed
 * type and are always created. The caller still has to enable the result.
 */
using static ZV.GameMode.Type;

namespace ZV.Auto;

/// <summary>Makes brains, all of them switched off. Which one fights depends on the game mode.</summary>
public static class Factory
{
    public static Object? CreateBattle(UnitRef owner, Skill.PropertyContainer? skillContainer)
    {
        if (BattleTypeOfMode() is not { } type)
            return null;

        // Only the battle brain is refused for a missing owner; the other brains find that out in
        // their own Decide.
        if (!Ref.check(owner))
        {
            Logger.error("auto property 생성실패, {0}", ModeType);
            return null;
        }

        var property = new Property(Category.Battle, type, owner) { SkillContainer = skillContainer };
        // BattleTypeOfMode yields four types, so the last arm stands for Camp.
        return type switch
        {
            BattleType.Dungeon => new Dungeon(property),
            BattleType.PVP => new DeathMatch(property),
            BattleType.Arena => new Arena(property),
            _ => new Camp(property),
        };
    }

    public static Object? CreateCounterAttack(UnitRef owner, UnitRef target, Skill.PropertyContainer? skillContainer)
    {
        if (BattleTypeOfMode() is not { } type)
            return null;

        var property = new Property(Category.CounterAttack, type, owner) { SkillContainer = skillContainer };
        // A fresh Property has no lock, so the target is taken over if the owner is living.
        // Otherwise TargetUnit stays empty.
        property.SetTargetUnit(target);
        return new CounterAttack(property);
    }

    public static Object CreateQuest(
        UnitRef owner,
        Skill.PropertyContainer? skillContainer,
        SimpleQuestInfo? simpleInfo
    ) =>
        new Quest(
            new(Category.Quest, BattleType.Quest, owner)
            {
                SkillContainer = skillContainer,
                SimpleQuestInfo = simpleInfo,
            }
        );

    /// <summary>
    /// BattleType.None skips the tuning lookup, so distances and repeat times stay 0 for a brain
    /// that has no fighting states.
    /// </summary>
    public static Object CreateNavMove(UnitRef owner, NavPointInfo? navPointInfo) =>
        new NavigationMove(new(Category.NavMove, BattleType.None, owner) { NavPointInfo = navPointInfo });

    public static Object CreateInteraction(UnitRef owner, UnitRef target)
    {
        var property = new Property(Category.TouchNpc, BattleType.None, owner);

        // A pinned enemy would refuse the NPC as the target.
        owner.InWorld()?.ClearPinnedTarget();
        property.SetTargetUnit(target);
        return new TouchNpc(property);
    }

    /// <summary>
    /// The initializer runs after the constructor and replaces the default HeroController.Instance,
    /// so this brain does not steer through the main hero's controller.
    /// </summary>
    public static Object CreateSubHero(
        UnitRef owner,
        Skill.PropertyContainer? skillContainer,
        HeroController subController
    ) =>
        new SubHero(
            new(Category.SubHero, BattleType.SubHero, owner)
            {
                SkillContainer = skillContainer,
                Controller = subController,
            }
        );

    private static BattleType? BattleTypeOfMode()
    {
        // GameMode.Type.Arena is written in full because plain Arena would mean the brain class in
        // this namespace.
        BattleType? type = ModeType switch
        {
            Dungeon_Elite or Dungeon_Single or Dungeon_Guild or MultiRaid => BattleType.Dungeon,
            PVP_Single or PVP_Multi => BattleType.PVP,
            GameMode.Type.Arena => BattleType.Arena,
            Field or RVROccupyTutorial or RVROccupy or GuildTerritory or HeadBattle or OutLawField => BattleType.Camp,
            _ => null,
        };
        if (type is null)
            Logger.error("AutoPlay 알수 없는 게임모드타입, {0}", ModeType);
        return type;
    }
}
