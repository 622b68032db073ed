using Shared;
using ZV.Network;
using static ZV.Scenarios.GuildSteps;

namespace ZV.Scenarios;

/// <summary>
/// The guild dungeon stays shut in the field. In the territory bosses are summoned, and a growing guild opens one
/// dungeon after the other.
/// </summary>
public sealed class GuildLands : Scenario
{
    /// <summary>A boss of the territory and the master of a dungeon, for each level that the guild reaches.</summary>
    private static readonly (string Boss, string DungeonMaster)[] _stages =
    [
        ("Ashmaw", "Vaultkeeper"),
        ("The Barrow King", "Coffer Hound"),
        ("Old Boundary Stone", "The Last Treasurer"),
    ];

    protected override void Play(Player player)
    {
        player.StartInField();
        player.OpenHub();
        player.Tap("GuildDungeon", "from-the-field");
        Assert.False(player.CanClick("enterButton"));
        player.Click("objCloseButton");

        player.EnterTerritory();
        player.Shot("territory");
        player.Receiver.Send_GuildRaidInfo(Error_GuildRaidInfo.SUCCESS, new() { GuildLevel = 4, CurrentStage = 2 });
        player.Receiver.Send_GuildRaidInfo(Error_GuildRaidInfo.FAILED_NOT_EXIST_GUILD, new());
        Assert.Equal(4, Me.GuildTerritoryContainer.GuildRaidInfo.GuildLevel);
        LetTheKingSleep(player);
        OpenTheGate(player);
        WaitForAnOfficer(player);
        player.Click("UIPrefab_WigGuildTerritoryExit/btnExit");
        player.Arrive<GameMode.Field>();
        foreach (var (boss, master) in _stages)
        {
            player.EnterTerritory();
            Summon(player, boss);
            player.Fell(boss);
            player.Shot(boss);
            OpenDungeon(player);
            EnterAgain(player);
            player.Shot("dungeon");
            player.AnswerSummoningCircle();
            player.Fell(master);
            player.Shot(master);
            player.WaitForText("Boss Defeated");
            player.Wait(4);
            player.Shot("won");
            (Served.Data.GuildLevel, Served.Tribute, Served.Dungeon) = (Served.Data.GuildLevel + 1, 100_000, default);
            LeaveDungeon(player);
        }
        Assert.True(Me.MailContainer.HeroTotalCount >= _stages.Length);
    }

    /// <summary>Behind a closed gate nobody waits to be shot through its bars.</summary>
    private static void LetTheKingSleep(Player player)
    {
        var king = BossReturns.GuildBosses[2];
        FakeServer.Instance!.Summon(king);
        player.Wait(2);
        Assert.DoesNotContain(UnitManager.Instance.Monsters, monster => monster.Name == "The Barrow King");
        BossReturns.NoteDeath(king, BossReturns.GuildBossSeconds);
    }

    /// <summary>Who levels the guild up in its territory need not leave it to find the next gate open.</summary>
    private static void OpenTheGate(Player player)
    {
        Logic.Guild.ReqLevelUpGuild(null);
        player.WaitForText("The gate to the next boss has opened.");
        Served.Data.GuildLevel--;
    }

    /// <summary>
    /// Whoever waits before the gate may enter as soon as somebody else has opened the dungeon, and open the next once
    /// it has closed.
    /// </summary>
    private static void WaitForAnOfficer(Player player)
    {
        Player.StandAt("Gate_Story");
        player.WaitUntil(() => player.CanClick("openButton"));
        Assert.False(player.CanClick("enterButton"));
        var dungeon = Design.GetAllData_GuildDungeonInfo().Values.First();
        Served.OpenDungeon(dungeon);
        player.Receiver.Send_GuildRaidOpenInfo(GuildDungeonOpenType.Open, "Isolde", dungeon.DungeonID);
        player.WaitUntil(() => player.CanClick("enterButton"));
        Served.Dungeon = default;
        player.Receiver.Send_GuildRaidOpenInfo(GuildDungeonOpenType.Close, "", dungeon.DungeonID);
        player.WaitUntil(() => player.CanClick("openButton"));
        player.Click("objCloseButton");
    }

    /// <summary>Two return in their time, unless someone pays for it. The first is always there.</summary>
    private static void Summon(Player player, string boss)
    {
        player.StandBefore("Warden");
        player.Tap("btnJobList0", "bosses");
        Assert.Equal(boss == "Ashmaw", player.Sees("Locked"));
        if (player.CanClick("bossResetButton"))
        {
            var diamonds = Holdings.Of(CurrencyType.Dia);
            player.Click("bossResetButton");
            player.Confirm();
            player.WaitForText($"{boss} has been summoned.");
            Assert.True(Holdings.Of(CurrencyType.Dia) < diamonds);
        }
        player.Click("objCloseButton");
    }

    private static void OpenDungeon(Player player)
    {
        Player.StandAt("Gate_Story");
        (HeroJournal.Current.GuildToday.DungeonEntries, HeroJournal.Current.GuildToday.DungeonRewards) = (2, 0);
        player.Tap("openButton", "opened");
    }

    private static void EnterAgain(Player player)
    {
        player.Tap("enterButton");
        if (player.Sees("Battle power needed"))
            player.Confirm();
        player.Shot("re-entry");
        player.Click("Button_2");
        player.Confirm(text: "Spend 500 tribute points");
        player.Arrive<GameMode.Dungeon_Guild>();
    }

    private static void LeaveDungeon(Player player)
    {
        player.Click("objSkipAniButton");
        player.Click("btnExit");
        player.Confirm();
        player.Arrive<GameMode.Field>();
    }
}
