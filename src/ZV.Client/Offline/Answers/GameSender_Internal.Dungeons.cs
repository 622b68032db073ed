using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private static Data_DungeonInfo? DungeonOfMap => Logic.DungeonPair.DungeonOn(CurrentMapID);

    private static (int Plain, int Beyond) ExpOfFights =>
        (
            Math.Max(0, MyHeroData.Exp - Runs.ExpBefore.Plain),
            (int)Math.Max(0, MyHeroData.BeyondExp - Runs.ExpBefore.Beyond)
        );

    private static int MillisecondsPlayed => (int)(Me.DungeonManager.TotalElapsedTime * TimeSpan.MillisecondsPerSecond);

    public override void ReqDungeonClearInfos(Action<List<DungeonClearData>>? callback) =>
        NextFrame(() =>
            Park(ref ResDungeonClearInfosCallback, callback).ResDungeonClearInfos(Runs.Records(tower: false))
        );

    public override void ReqEnterSingleGame(
        int dungeon_zparam_id,
        byte clearCount,
        Action<ErrorResult, List<CostData>, byte>? callback
    ) =>
        NextFrame(() =>
        {
            var admitted = Design.GetData_DungeonInfo(dungeon_zparam_id) is { } row && PayEntry(row, clearCount);
            Park(ref ResEnterSingleGameCallback, callback)
                .ResEnterSingleGame(
                    admitted ? ErrorResult.SUCCESS : ErrorResult.FAILED_NOT_CONTENT_USAGE_CONDITIONS,
                    dungeon_zparam_id,
                    [],
                    clearCount
                );
            if (admitted)
                EnterDungeon(dungeon_zparam_id);
        });

    /// <summary>
    /// The world has already told the map's script to begin; only the exit box still waits for the server.
    /// </summary>
    public override void SendStartSingleGame() => Mode<GameMode.Dungeon_Single>()?.RecvServerStarted = true;

    public override void ReqFinishSingleGame(Action<ErrorResult>? callback) =>
        NextFrame(() => Park(ref ResFinishSingleGameCallback, callback).ResFinishSingleGame());

    public override void ReqClearSingleGame(
        int dungeon_zparam_id,
        int selectFloor,
        byte clearRank,
        Action<ErrorResult, GameResult>? callback
    ) =>
        NextFrame(() =>
        {
            var receiver = Park(ref ResClearSingleGameCallback, callback);
            if (Me.DungeonManager.IsTimeOver)
            {
                receiver.ResClearSingleGame(LossResult(dungeon_zparam_id, GameClearType.GCT_TimeOver));
                return;
            }

            receiver.ResClearSingleGame(ClearResult(dungeon_zparam_id, selectFloor));
            if (InInfinityTower)
                ClimbTo(selectFloor);
            Journal.Cleared(dungeon_zparam_id);
        });

    public override void ReqQuickClearSingleGame(
        int dungeon_zparam_id,
        int round,
        Action<ErrorResult, GameResult, List<QuickClearReward>>? callback
    ) =>
        NextFrame(() =>
        {
            var (result, rewards) = QuickClear(dungeon_zparam_id, round);
            Park(ref ResQuickClearSingleGameCallback, callback).ResQuickClearSingleGame(result, rewards);
            Journal.Cleared(dungeon_zparam_id, round);
        });

    public override void ReqGiveUpSingleGame(int dungeon_zparam_id, Action<ErrorResult, GameResult>? callback) =>
        NextFrame(() =>
            Park(ref ResGiveUpSingleGameCallback, callback)
                .ResGiveUpSingleGame(LossResult(dungeon_zparam_id, GameClearType.GCT_GiveUp))
        );

    public override void ReqDungeonRecodInfo(int dungeon_zparam_id, DungeonRecordRecvCallback? callback) =>
        NextFrame(() =>
            Park(ref ResDungeonRecodInfoCallback, callback)
                .ResDungeonRecodInfo(
                    new()
                    {
                        DungeonZParamID = dungeon_zparam_id,
                        HeroZParamID = (int)Me.CurrentHeroID,
                        Level = (short)Me.CurrentHeroTotalLevel,
                        HeroName = Runs.BestTimeOf(dungeon_zparam_id) == 0 ? "" : MyHeroData.HeroName,
                        ClearTime = Runs.BestTimeOf(dungeon_zparam_id),
                    }
                )
        );

    public override void ReqResetSingleGameLimitStartCount(int dungeon_zparam_id) =>
        With(
            () => Design.GetData_DungeonInfo(dungeon_zparam_id),
            row =>
            {
                if (!new Bill().Add(ServicePrices.ForEntries(row)).Settle(out _, out var purse))
                    return;

                Runs.Reset(dungeon_zparam_id);
                _receiver.ResResetSingleGameLimitStartCount(dungeon_zparam_id, purse);
            }
        );

    public override void Req_ClosiongContentsDatas(ClosingContentsType type, Action<ClosingContentsData>? callback) =>
        NextFrame(() =>
            Park(ref Res_ClosiongContentsDataCallback, callback)
                .Res_ClosiongContentsDatas(
                    new() { ClosingContentsType = type, NextClosingRemainTime = GameDay.SecondsLeftOfWeek }
                )
        );

    /// <summary>Grants the monsters that a boss of a dungeon calls to its side.</summary>
    public override void SendMonListSingleGame(cMonListSingleGame monsterList) =>
        NextFrame(() =>
            _receiver.Send_Respawn_MonsterList(
                monsterList.listMonSingleGame.ConvertAll(monster => new MonsterSpawnData
                {
                    ExtDataIndexInDungeon = monster.ExtDataIndexInDungeon,
                    ZParamID = monster.monsterZParamID,
                    UnitIdx = UnitCreator.GET_INSTANT_HANDLE,
                    Position = monster.pos,
                    FactionGroupType = (byte)FactionGroupType.FGT_MOB_1,
                })
            )
        );

    private static void ClimbTo(int floor)
    {
        Runs.InfinityFloor = Math.Max(Runs.InfinityFloor, floor);
        Me.CurrentInfinityTowerFloor = Math.Min(Runs.InfinityFloor + 1, ZParam.FindLastFloor_InifintyTower());
    }

    private static ClearRankType RankFor(Data_DungeonClearInfo row, int milliseconds) =>
        Utility.FullSeconds(milliseconds) is var seconds && seconds <= row.Rank_S_Time ? ClearRankType.Rank_S
        : seconds <= row.Rank_A_Time ? ClearRankType.Rank_A
        : seconds <= row.Rank_B_Time ? ClearRankType.Rank_B
        : ClearRankType.Rank_C;

    /// <summary>The experience and the reward group of a clear.</summary>
    private static (int Exp, int Group) TermsOf(Data_DungeonClearInfo row, ClearRankType rank) =>
        rank switch
        {
            ClearRankType.Rank_S => (row.Rank_S_ClearExp, row.Rank_S_RewardGroup),
            ClearRankType.Rank_A => (row.Rank_A_ClearExp, row.Rank_A_RewardGroup),
            ClearRankType.Rank_B => (row.Rank_B_ClearExp, row.Rank_B_RewardGroup),
            ClearRankType.Rank_C => (row.Rank_C_ClearExp, row.Rank_C_RewardGroup),
            _ => default,
        };

    private static GameResult ClearResult(int dungeonID, int floor)
    {
        var (row, time) = (Design.GetData_DungeonClearInfo(dungeonID) ?? new(), MillisecondsPlayed);
        var (rank, times) = (RankFor(row, time), Math.Max(1, GameMode.Dungeon_Single.CurrDungeon_ClearCount));
        Payout pay = new();
        if (Design.GetData_DungeonInfo(dungeonID)?.Type == (int)DungeonType.InfinityTower)
            pay.AddFloor(floor);
        else
            pay.AddClear(row, rank, times);

        Runs.Clear(dungeonID, rank, time);
        Runs.TowerPoints += row.AcquirePoint * times;
        var result = WithSpoils(pay.Fill(Result(dungeonID, GameClearType.GCT_Cleared)));
        (result.RankType, result.ClearTime, result.AcquirePoint) = ((byte)rank, time, row.AcquirePoint * times);
        return result;
    }

    /// <summary>Pays nothing, but tells what the hero has won by fighting.</summary>
    private static GameResult LossResult(int dungeonID, GameClearType outcome)
    {
        var result = WithSpoils(Result(dungeonID, outcome));
        result.ClearTime = MillisecondsPlayed;
        return result;
    }

    /// <summary>Adds what the hero has won by fighting to what the result tells.</summary>
    private static GameResult WithSpoils(GameResult result)
    {
        result.AcquireExp += ExpOfFights.Plain;
        result.AcquireBeyondExp += ExpOfFights.Beyond;
        result.AcquireGold += Mode<GameMode.Dungeon_Single>()?._goldGainAtDungeon ?? 0;
        return result;
    }

    /// <summary>The client takes over every level of a result, so those that do not change are echoed.</summary>
    private static GameResult Result(int dungeonID, GameClearType outcome) =>
        new()
        {
            ClearType = (byte)outcome,
            DungeonZParamID = dungeonID,
            StartParam = Runs.EntriesOf(dungeonID),
            ExpLevelData = OfflineLevels.Foresee(0).Reached,
        };

    private void EnterDungeon(int dungeonID)
    {
        RememberEntrance();
        Logic.Map.prepareEnterSingleDungeon(
            (_ID_DungeonInfo)dungeonID,
            () => Me.DungeonManager.SetCurrenctPlayDungeon(dungeonID)
        );
    }

    /// <summary>Takes the tickets and counts the entries, or refuses the request.</summary>
    private bool PayEntry(Data_DungeonInfo row, int times)
    {
        if (row.EnterCost != 0 && !Charge(new(DungeonEntry.TicketOf(row), times), row.Action_id))
            return false;

        Runs.Enter(row.ID, times);
        Runs.ExpBefore = (MyHeroData.Exp, MyHeroData.BeyondExp);
        Journal.Did(QuestTargetType.ModeEnter, row.ID);
        return true;
    }

    /// <summary>Each round pays what a clear does, for a ticket and a voucher.</summary>
    private (GameResult Result, List<QuickClearReward> Rewards) QuickClear(int dungeonID, int rounds)
    {
        var row = Design.GetData_DungeonInfo(dungeonID) ?? new();
        var vouchers = ServicePrices.ForQuickClear(row, rounds);
        if (!new Bill().Add(vouchers).Settle(out _, out _) || !PayEntry(row, ServicePrices.EntryTickets(row) * rounds))
            return (Result(dungeonID, GameClearType.GCT_GiveUp), []);

        var terms = Design.GetData_DungeonClearInfo(dungeonID) ?? new();
        Payout pay = new();
        foreach (var (itemID, count) in vouchers.Materials)
            pay.Prices.Add(CostSets.Of((int)CostType.CT_Item, itemID, count));
        var rewards = Numbered(
            1,
            rounds,
            round => new QuickClearReward
            {
                Round = round,
                Rewards = pay.Add((terms.Rank_S_ClearExp, terms.QuickClear_RewardGroup), times: 1),
            }
        );
        var result = QuickClearResult(dungeonID, pay);
        result.RankType = (byte)Runs.BestOf(dungeonID);
        return (result, rewards);
    }

    /// <summary>
    /// A level beyond the top one brings its bonus by a notice, or when the next map is loaded, which a quick clear
    /// never does.
    /// </summary>
    private GameResult QuickClearResult(int dungeonID, Payout pay)
    {
        var result = pay.Fill(Result(dungeonID, GameClearType.GCT_QuickClear));
        if (result.AcquireBeyondExp > 0)
            _receiver.Send_UpdateExpAndLevel(result.ExpLevelData);
        return result;
    }
}
