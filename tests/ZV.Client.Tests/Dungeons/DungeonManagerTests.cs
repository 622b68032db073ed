/*
 * Checks DungeonManager's rules for entry, quick clearing, rewards, timers and daily refills. The
 * constructor replaces the design data with four dungeons and their rewards, and ReadyOpenDungeon
 * then prepares the manager from it. Tests set the hero's level, tickets, used entries or clear
 * ranks, and ask the manager for a verdict and its reason. Time-based tests drive the manager's
 * update directly or let Host run the frames.
 */
using ZV.UI;
using static ZV.DungeonManager;

namespace ZV.Tests;

public sealed class DungeonManagerTests : AccountTest
{
    private const _ID_DungeonInfo Cave = (_ID_DungeonInfo)1;
    private const _ID_DungeonInfo DeepCave = (_ID_DungeonInfo)2;
    private const _ID_DungeonInfo Floor = (_ID_DungeonInfo)3;
    private const _ID_DungeonInfo GuildDungeon = (_ID_DungeonInfo)4;

    /// <summary>
    /// Cave allows 3 entries a day at 2 tickets each, and runs for 300 s. DeepCave needs hero level
    /// 20 and Cave cleared first. The reward rows hold duplicates and one undisplayed row for the
    /// preview test.
    /// </summary>
    public DungeonManagerTests()
    {
        TestDesign.UseOnly(
            """
            DungeonInfo:
              - { ID: 1, Type: OrdealCave, StartParam: 3, EnterCost: 3, EnterCostAmount: 2, TimeOverTime: 300 }
              - { ID: 2, Type: OrdealCave, PreClearDungeon: 1, OpenHeroLevel: 20 }
              - { ID: 3, Type: ChallengeTower }
              - { ID: 4, Type: GuildDungeon }
            GuildDungeonInfo: [{ DungeonID: 4, DungeonLv: 5 }]
            DungeonClearInfo: [{ ID: 1, FirstClear_RewardGroup: 10, Rank_C_RewardGroup: 20, Rank_S_RewardGroup: 30 }]
            Item: [{ ID: 50, Grade: 1 }, { ID: 51, Grade: 4 }]
            RewardGroupInfo:
              - columns: [Index, Group, RewardType, RewardParam, RewardMin, RewardDisplay]
              - [1, 10, CT_Dia, 1, 5, 1]
              - [2, 20, CT_Item, 50, 1, 1]
              - [3, 20, CT_Gold, 0, 100, 1]
              - [4, 30, CT_Gold, 9, 300, 1]
              - [5, 30, CT_Item, 51, 1, 1]
              - [6, 30, CT_Item, 50, 2, 1]
              - [7, 30, CT_Dia, 1, 2, 0]
            ContentsControll:
              - { ID: 1, ContentsType: _CT_GoldMine, IsEnable: 1 }
              - { ID: 2, ContentsType: _CT_DailyGolem, IsEnable: 1 }
            """
        );
        Dungeons.ReadyOpenDungeon();
    }

    /// <summary>
    /// Looked up on each use, because the refill test has the account prepare its containers again.
    /// </summary>
    private static DungeonManager Dungeons => Me.DungeonManager;

    /// <summary>
    /// A hero of level 10 breaks both DeepCave rules and is told about the level first; at level 20
    /// the uncleared Cave is reported. For Cave, 3 used entries leave none, and with 2 used, one
    /// ticket is short of the cost of 2.
    /// </summary>
    [Theory]
    [InlineData(Floor, 10, 0, 2, ResultCantEnter.NotOpen)]
    [InlineData(DeepCave, 10, 0, 2, ResultCantEnter.LowLevel)]
    [InlineData(DeepCave, 20, 0, 2, ResultCantEnter.NotOpen)]
    [InlineData(Cave, 10, 3, 2, ResultCantEnter.HaveNotEnterCount)]
    [InlineData(Cave, 10, 2, 1, ResultCantEnter.HaveNotCurrency)]
    [InlineData(Cave, 10, 2, 2, ResultCantEnter.None)]
    [InlineData(GuildDungeon, 10, 0, 0, ResultCantEnter.None)]
    public void EntryIsRefusedForTheFirstRuleBroken(
        _ID_DungeonInfo dungeon,
        short level,
        int used,
        int tickets,
        ResultCantEnter expected
    )
    {
        MyHeroData.Level = level;
        // StartParam carries the entries already used here, not those left.
        Dungeons.UpdateEnterableDungeon(new() { DungeonZParamID = (int)Cave, StartParam = used });
        Give(CurrencyType.ExpTicket, tickets);

        Assert.Equal(expected == ResultCantEnter.None, Dungeons.IsEnableEntrance(dungeon, out var result));
        Assert.Equal(expected, result);
    }

    [Theory]
    [InlineData(5, ClearRankType.Rank_S, ReasonCantSuppression.HaveNotCurrency)]
    [InlineData(6, ClearRankType.Rank_A, ReasonCantSuppression.NotClearSRank)]
    [InlineData(6, ClearRankType.Rank_S, ReasonCantSuppression.DisableSuppression)]
    public void QuickClearingThriceNeedsThriceTheTicketsAndTheBestRank(
        int tickets,
        ClearRankType rank,
        ReasonCantSuppression expected
    )
    {
        Clear(Cave, rank);
        Give(CurrencyType.ExpTicket, tickets);
        // Three runs cost 3 × 2 = 6 tickets, so 5 fail first on currency. With 6, any rank below S
        // is refused, and even an S rank is still refused here with DisableSuppression.
        Assert.False(Dungeons.IsEnableSuppression(Cave, 3, out var reason));
        Assert.Equal(expected, reason);
    }

    [Fact]
    public void APortalListsEveryReasonAndGuildDungeonsCountFromGuildLevelTen()
    {
        List<EnterableFailReason> reasons = [];
        // Unlike IsEnableEntrance, which gives one reason, the portal check adds every broken rule
        // to the list. Callers that need no reasons may pass null.
        Assert.False(Dungeons.EnterableDungeonPortalCheck(DeepCave, 10, reasons));
        Assert.Equal([EnterableFailReason.Level, EnterableFailReason.NotClearPreDungeon], reasons);

        // Guild dungeon level 5 opens at guild level 10 + 5 = 15, so 14 is still refused.
        Me.GuildContainer.MyGuildData = new() { GIDX = 1, GuildLevel = 14 };
        Assert.False(Dungeons.EnterableDungeonPortalCheck(GuildDungeon, 1, null));
        Me.GuildContainer.MyGuildData.GuildLevel = 15;
        Assert.True(Dungeons.EnterableDungeonPortalCheck(GuildDungeon, 1, null));
    }

    [Fact]
    public void ResultsKeepTheBestRankEvenOfADungeonNotListedYet()
    {
        // Floor is not open at this point, so its result has to create the entry. The later, worse
        // C must not overwrite the A.
        Clear(Floor, ClearRankType.Rank_A);
        Clear(Floor, ClearRankType.Rank_C);
        Assert.Equal(ClearRankType.Rank_A, Dungeons.GetClearRankType(Floor));
    }

    [Fact]
    public void PreviewsShowTheFirstClearRewardOnceAndThenEachRewardOnce()
    {
        // Until the first clear, only the first-clear group is shown, and the out value says so.
        Assert.Equal([1], Dungeons.GetDungeonClearRewardList(Cave, out var first).Select(row => row.Index));
        Assert.True(first);

        Clear(Cave, ClearRankType.Rank_C);
        var preview = Dungeons.GetDungeonClearRewardList(Cave, out first);
        // After a clear, the C and S groups are merged. Gold row 4 folds into row 3 despite its
        // different parameter, row 6 repeats item 50 from row 2, and row 7 is not for display.
        // Gold comes first, then items from the higher grade down: 51, then 50.
        Assert.Equal([3, 5, 2], preview.Select(row => row.Index));
        Assert.False(first);
        // The preview clears the amount on a copy; the design row must keep its 100.
        Assert.Equal((0, 100), (preview[0].RewardMin, Design.GetData_RewardGroupInfo(3)!.RewardMin));
    }

    [Fact]
    public void TimeRunsOutOnceAndNotWhilePaused()
    {
        var timeOvers = 0;
        MessageCenter.Instance.Add<Message_DungeonTimeOver>((_, _) => timeOvers++, null, false);
        Dungeons.PrepareSingleGame(Cave);
        Dungeons.StartDungeonTimer();
        Dungeons.update(290f);
        Dungeons.TimeStop();
        Dungeons.update(50f);
        // 300 − 290 leaves 10 s, and the 50 s spent paused do not count. Starting the game has
        // also used one of the three entries.
        Assert.Equal((10f, 2), (Dungeons.RemainTime, Dungeons.GetEnterableDungeonInfo(Cave)!.enterRemainCount));

        Dungeons.TimeGo();
        // 11 s overshoot the remaining 10, so the time stops at 0. The next update must not
        // announce the end again, and the frame after it lets a message that arrives late be
        // counted.
        Dungeons.update(11f);
        Dungeons.update(1f);
        Host.Step();
        Assert.Equal((0f, 1), (Dungeons.RemainTime, timeOvers));
    }

    [Fact]
    public void ARepeatedReportDoesNotPushARechargeBack()
    {
        Dungeons.UpdateChargedRemainTime(CurrencyType.BloodWing, 600);
        Host.Run(10f);
        Dungeons.UpdateChargedRemainTime(CurrencyType.BloodWing, 600);
        // Ten seconds have passed since the first report, so about 590 remain; taking the second
        // report as new would give 600. The range leaves room for frame rounding.
        Assert.InRange(Dungeons.GetRemainTimeChargeCurrency(CurrencyType.BloodWing), 589, 590);
    }

    [Fact]
    public void EntriesRefillAtTheDailyReset()
    {
        var reset = Time.LocalNow.AddSeconds(5);
        // The reset is set 5 s ahead before the containers are prepared again, and the dungeons
        // then need ReadyOpenDungeon once more.
        SharedConstants.DAILY_RESET_TIME_HOUR = reset.Hour;
        SharedConstants.DAILY_RESET_TIME_MIN = reset.Minute;
        SharedConstants.DAILY_RESET_TIME_SEC = reset.Second;
        Me.prepareContainers(false);
        Dungeons.ReadyOpenDungeon();
        Dungeons.UpdatingDone();
        // Host.Run alone does not update the account, so its update is hooked to every frame.
        EachFrame(Me.update);

        // The checks fall at 3, 7 and 11 s, with the reset at 5. The count is forced down before
        // each one: it stays at 0, refills to 3, then stays at 0 because the reset happens once a
        // day.
        foreach (var (seconds, entries) in new[] { (3f, 0), (4f, 3), (4f, 0) })
        {
            Dungeons.SetDungeonEnterCount(Cave, -2);
            Host.Run(seconds);
            Assert.Equal(entries, Dungeons.GetEnterableDungeonInfo(Cave)!.enterRemainCount);
        }
    }

    [Fact]
    public void TicketsOfAnyOpenKindLightTheBadge()
    {
        // The open state has to be worked out before the badge is read. One ExpTicket leaves the
        // badge hidden, and adding a GoldTicket shows it.
        ContentsVersionController.Instance.Init();
        ContentsVersionController.Instance.UpdateOpenState(false);
        Give(CurrencyType.ExpTicket, 1);
        Assert.Equal(BadgeState.Hide, OpenKindsBadge());
        Give(CurrencyType.GoldTicket, 1);
        Assert.Equal(BadgeState.Always, OpenKindsBadge());
    }

    /// <summary>
    /// Goes through the normal result update, so the manager applies its own best-rank rule instead
    /// of having a rank set directly.
    /// </summary>
    private static void Clear(_ID_DungeonInfo dungeon, ClearRankType rank) =>
        Dungeons.UpdateGameResult(new() { DungeonZParamID = (int)dungeon, RankType = (byte)rank });
}
