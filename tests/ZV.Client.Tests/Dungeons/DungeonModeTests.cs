/*
 * Checks a single-player dungeon run from its start, through leaving, time-out or script, to the
 * report of its result. The first three tests enter a dungeon and drive the mode object, with
 * Host.Run and Host.Step moving time on, Sent listing the requests that went out and Server.Answer
 * playing a reply. The last two skip the run and hand a finished result straight to
 * RunReport.Describe, which compares it with what Me, the bag and the experience table hold. That
 * state must therefore be filled in before the report is made.
 */
using Shared;
using ZV.GameMode;
using ZV.Network;
using ZV.UI;
using static ZV.GameMode.Dungeon_Single;
using static ZV.UI.DungeonResult;

namespace ZV.Tests;

public sealed class DungeonModeTests : ModeTest
{
    private const int Dungeon = (int)_ID_DungeonInfo.Grass_0101_Normal;

    /// <summary>
    /// The exit button has three outcomes. An unconfirmed run fails locally and shows its result at
    /// once, a confirmed one sends "give up" and has no result yet, and one whose boss is dead
    /// ignores the button: no request, no over reason, no result.
    /// </summary>
    [Theory]
    [InlineData(false, false, "start", true)]
    [InlineData(true, false, "start,give up", false)]
    [InlineData(true, true, "start", false)]
    public void LeavingAsksTheServerOnlyAboutARunThatItKnows(
        bool confirmed,
        bool bossKilled,
        string sent,
        bool hasResult
    )
    {
        var run = EnterDungeon();
        run.startGame(0);
        // The repeated call must not send a second request, which is why each expected string
        // holds "start" once.
        run.startGame(0);
        (run.RecvServerStarted, run.SingleBossKilled) = (confirmed, bossKilled);
        run.SingleGameOver(OverReason.ExitButton);

        Assert.Equal(sent, string.Join(',', Sent));
        Assert.Equal((!bossKilled, hasResult), (run.IsExistOverReason(), run.IsFinishState()));
        Assert.Equal(hasResult ? DisplayType.Fail : null, Me.DungeonManager.ResultData?.DisplayType);
    }

    /// <summary>
    /// The time-out sends nothing at 1.9 seconds and has sent one "clear" by 4.9. An answer that
    /// says SUCCESS but carries an empty GameResult must open a box and leave the run unfinished,
    /// or the player would be stuck without a result screen.
    /// </summary>
    [Fact]
    public void ATimeOverIsReportedTwoSecondsLaterAndABrokenResultOffersTheWayOut()
    {
        var run = EnterDungeon();
        run.Finished(OverReason.TimeOver, 1);
        Host.Run(1.9f);
        Assert.Empty(Sent);
        Assert.NotNull(run.GetDisplayInfo());
        Host.Run(3);
        Assert.Equal(["clear"], Sent);

        Server.Answer(nameof(IGameSender.ReqClearSingleGame), ErrorResult.SUCCESS, new GameResult());
        Assert.NotNull(Box);
        Assert.False(run.IsFinishState());
    }

    /// <summary>
    /// Walks the same map through three difficulty scripts. Entering a room spawns its monsters,
    /// killing them opens the way to the next, and the death of the last group ends the run.
    /// </summary>
    [Theory]
    [InlineData("Grass_0101")]
    [InlineData("Grass_0101_Nightmare")]
    [InlineData("Grass_0101_Hell")]
    public void TheStoryDungeonsScriptLeadsFromTheStartToTheResult(string script)
    {
        Main.PlayWithoutServer = true;
        var run = EnterDungeon();
        var gimmicks = ResourceManager.Instance.Load<SceneObject>("GameData/MapGimmicks", "Grass_0101")!;
        foreach (var area in gimmicks.GetComponentsInChildren<Area>())
        {
            // The test's field is smaller than the dungeon, and the hero must not stand in any room.
            area.Transform.Position = At(-30, 30);
            area.Register();
        }
        SoundManager._createSingleton();
        EventFXManager._createSingleton();
        CurveDataContainer._createSingleton(CurveDataContainer.Folder, nameof(CurveDataContainer));
        CameraAnchor._createSingleton("Prefabs", "CameraAnchor");
        TheWorld.TargetUnitManager = new();
        // The script is read after the areas are registered and the singletons exist. Its monster
        // list is prepared before PostCreate, and the load message comes last, when there is
        // something to react to it.
        Event.Register.Instance.Init(
            ResourceManager.Instance.LoadJson<Dictionary<string, object>>("GameData/MapEvent", script)!
        );
        Monsters.prepare(Event.Register.Instance.getMonsterList(), null, null);
        Event.Register.Instance.PostCreate();
        MessageCenter.Instance.Post(null, new Message_LoadCompleted());

        foreach (var room in new[] { "Room1", "Room2", "Room3" })
        {
            // Checked on entering each room, so clearing the first or second must not end the run.
            Assert.False(run.IsExistOverReason());
            MessageCenter.Instance.Post(null, new Message_EnterArea { AreaObjName = room, TriggerUnit = new(Hero) });
            // After 2.5 seconds the monsters must have left their Spawn state; they are killed
            // only then.
            Host.Run(2.5f);
            var foes = Units.Monsters.FindAll(foe => !foe.isCorpse());
            Assert.NotEmpty(foes);
            Assert.All(foes, foe => Assert.NotEqual(AI.HighState.Type.Spawn, foe.getAI()!.currentStateType()));
            foes.ForEach(foe => Monsters.corpseProcessAndReserveDisappear(new(foe), Hero.UnitIdx, 0));
            Host.Step(3);
        }

        // One "clear" goes out although PlayWithoutServer is set. The escape key is still locked
        // at this point and is released within the next 0.7 seconds, when the camera and the UI
        // are given back too.
        Assert.Equal(["clear"], Sent);
        Assert.True(run.SingleBossKilled && TheWorld.IsEscapeKeyLocked);
        Host.Run(0.7f);
        Assert.False(TheWorld.IsEscapeKeyLocked || CameraAnchor.Instance.FOVControllByCutScene);
        Assert.True(Manager.Instance.UICamera.Enabled);
    }

    /// <summary>
    /// The stored best is 60,000 ms with Rank_B. A faster time is a record at rank 2, an equal time
    /// needs rank 3, and equal time with rank 2 is none. Clear types 2 and 5 are shown as failures
    /// and set no record, even with a time of 1 ms and rank 4.
    /// </summary>
    [Theory]
    [InlineData(1, 59_000, 2, DisplayType.Clear, true)]
    [InlineData(1, 60_000, 3, DisplayType.Clear, true)]
    [InlineData(1, 60_000, 2, DisplayType.Clear, false)]
    [InlineData(2, 1, 4, DisplayType.Fail, false)]
    [InlineData(5, 1, 4, DisplayType.Fail, false)]
    public void ARecordIsABetterTimeOrRank(byte clearType, int time, byte rank, DisplayType shown, bool isRecord)
    {
        Me.DungeonManager.UpdateEnterableDungeon(new() { DungeonZParamID = Dungeon });
        // The entry has to be created by the update above before it can be fetched and given its
        // best values.
        var best = Me.DungeonManager.GetEnterableDungeonInfo((_ID_DungeonInfo)Dungeon)!;
        (best.clearMsTime, best.clearRank) = (60_000, ClearRankType.Rank_B);

        var report = RunReport.Describe(
            new()
            {
                DungeonZParamID = Dungeon,
                ClearType = clearType,
                ClearTime = time,
                RankType = rank,
            },
            10,
            0,
            []
        );
        Assert.Equal((shown, isRecord), (report.DisplayType, report.NewRecord));
    }

    /// <summary>
    /// The server sends totals after the run, so the report has to subtract what the hero held
    /// before it.
    /// </summary>
    [Fact]
    public void TheReportShowsGainsAndNotTotals()
    {
        var potion = Id("Consume_Potion_1");
        Holdings.Bag.UpdateItems([
            new ItemData
            {
                ItemIdx = 1,
                ZParamID = potion,
                ItemStack = 10,
            },
        ]);
        Give(CurrencyType.Dia, 5);
        // The hero ends 40 above the ceiling of level 10 after gaining ceiling - floor, so the run
        // began at floor + 40. The bar therefore starts at 40 and is ceiling - floor long.
        var (floor, ceiling) = (Design.GetData_ExpTable(9)!.Exp, Design.GetData_ExpTable(10)!.Exp);
        var result = new GameResult
        {
            DungeonZParamID = Dungeon,
            ClearType = (byte)GameClearType.GCT_Cleared,
            AcquireExp = ceiling - floor,
            ExpLevelData = new() { HeroLevel = 11, HeroExp = ceiling + 40 },
            UpdateItems =
            [
                new()
                {
                    ItemIdx = 1,
                    ZParamID = potion,
                    ItemStack = 13,
                },
            ],
            CostDatas = [.. Total(CurrencyType.Gold, 500), .. Total(CurrencyType.Dia, 12)],
        };

        var report = RunReport.Describe(result, 10, 0, []);
        Assert.Equal((40, ceiling - floor), (report.StartExp, report.BoundExp));
        // 12 Dia now less the 5 held before gives 7. The gold total adds no entry to this list.
        Assert.Equal(7, Assert.Single(report.GainRewardList).Amount);
        // 13 potions less 10 gives 3, while the server's own item must still read 13: the report
        // may not subtract in place.
        Assert.Equal((3, 13), (Assert.Single(report.GainItemList).ItemStack, result.UpdateItems[0].ItemStack));
    }
}
