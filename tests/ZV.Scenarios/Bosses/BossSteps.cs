using ZV.GameMode;
using ZV.UI;
using static ZV.Scenarios.FightSteps;

namespace ZV.Scenarios;

/// <summary>
/// Bosses, in the last court of the story dungeon or where they live, and a hero who outlasts any beating.
/// </summary>
internal static class BossSteps
{
    private const int SecondsForAllSkills = 480;

    public static Vector3 Center => AreaManager.Instance.AIGimmicks!.getArea("Point_Center")!.getPosition();

    public static void EnterCourt(this Player player)
    {
        player.StartInField();
        player.EnterLair(nameof(_ID_DungeonInfo.Grass_0101_Normal));
        player.ClearCourt();
        // The last gate opens.
        player.Wait(3);
        Me.DungeonManager.TimeStop();
    }

    /// <summary>Enters a dungeon for one, where the hero then stands still.</summary>
    public static void EnterLair(this Player player, string dungeon)
    {
        Dungeon_Single.Request_SingleGame(Player.IdOf(dungeon));
        player.WaitForRun();
        player.WaitUntil(() => Player.HasControl && AutoPlay?.IsActiveBattleButton == true);
        player.Click("autoBattleButton");
        HoldStill();
    }

    /// <summary>Leaves a dungeon that is won.</summary>
    public static void LeaveLair(this Player player)
    {
        player.WaitUntil(Mode<Dungeon_Single>()!.IsFinishState);
        Assert.Equal(DungeonResult.DisplayType.Clear, Me.DungeonManager.ResultData!.DisplayType);
        player.Wait(1);
        Logic.Map.exitSingleDungeon(Dungeon_Single.OverReason.MonsterKill);
        player.WaitForMode<Field>();
    }

    /// <summary>Waits until the boss has cast each of these skills, and has hurt the hero.</summary>
    public static void SeeSkills(this Player player, Monster boss, string skills)
    {
        var unused = skills.Split(' ').ToDictionary(name => (_ID_Skill)Player.IdOf($"SKILL_{name}"));
        boss.SetSkillExecuteCallback(id => unused.Remove(id));
        for (var second = 0; second < SecondsForAllSkills && unused.Count > 0; second++)
        {
            player.Wait(1);
            if (second % 12 == 8)
                player.Shot($"{boss.Name} {second}");
        }
        Assert.Equal("", string.Join(' ', unused.Values));
        Assert.True(MyHero!.getHP() < MyHero!.getMaxHP());
    }

    /// <summary>Puts the hero a little south of the centre, and a monster to the north of it.</summary>
    public static Monster Confront(this Player player, string name, float distance)
    {
        MyHero!.finishAllBuff();
        MyHero!.resetHP();
        Player.StandAt(Center - Vector3.UnitZ * 3);
        var monster = Spawn(name, MyHero!.getPosition() + Vector3.UnitZ * distance);
        player.WaitUntil(monster.isLoadCompleted);
        player.Wait(0.2f);
        return monster;
    }

    public static Skill.Object Cast(Monster monster, _ID_Skill id)
    {
        UnitRef caster = new(monster),
            hero = new(MyHero!);
        monster.setMainTargetUnit(hero);
        return Skill.Executor.execute(
            caster,
            CastingInfo.createForceTarget(caster, hero),
            id,
            true,
            true,
            Skill.Object.EffectProcessType.Self,
            0,
            null
        );
    }

    public static void ClearCourt(this Player player)
    {
        Disperse();
        MonsterManager.Instance.DisappearAllReservedImmediately();
        ProjectileLauncher.Instance.clear();
        FXContainer.Instance.retriveAllHelper();
        player.Step(2);
    }
}
