using Shared;
using static ZV.Network.GameReceiver;
using CostType = ZParam3.ZParamData_Ziv.CostType;
using GameClearType = ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Network;

// Revival, single-player dungeons and the infinity tower.
public sealed partial class GameSender_Internal
{
    public override void ReqRevivalHero(bool useDia) =>
        NextFrame(() =>
        {
            if (MyHero is not { } hero)
                return;

            Journal.Blessings.Fall();
            FakeServer.HealField();
            var (position, direction) = (hero.getPosition(), hero.getDirection());
            if (useDia)
                _receiver.Send_UpdateCostDataList(
                    (int)XRL_ACTION_NONE,
                    [Changed(CurrencyType.Dia, -ServicePrices.Revival)]
                );
            else if (FindRevivalPoint() is { } point)
                (position, direction) = (point.getPosition(), point.getDirection());
            _receiver.ResRevivalHero(
                Error_Revival.Sucess,
                position,
                Utility.ConvertDir_VectorToByte(direction),
                (int)hero.getMaxHP()
            );
        });

    public override void ReqDungeonClearInfos(Action<List<DungeonClearData>>? callback) =>
        NextFrame(() =>
            Park(ref ResDungeonClearInfosCallback, callback).ResDungeonClearInfos(Runs.Records(tower: false))
        );

    public override void ReqChallengeDungeonClearInfo(Action<List<DungeonClearData>>? callback)
    {
        Log("도전의탑 클리어정보 요청!!");
        NextFrame(() =>
            Park(ref ResChallengeDungeonClearInfoCallback, callback)
                .ResChallengeDungeonClearInfo(Runs.Records(tower: true))
        );
    }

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

    /// <summary>The world has already told the map's script to begin; only the exit box still waits for the server.</summary>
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
            if (Here?.CurrentInifinityTower() == true)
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
            var (result, rewards) = Sweep(dungeon_zparam_id, round);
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
                        Level = MyHeroData.Level,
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
                var price = ServicePrices.ForEntries(row).Money;
                if (!Affords(CurrencyType.Dia, price))
                    return;

                Runs.Reset(dungeon_zparam_id);
                _receiver.ResResetSingleGameLimitStartCount(dungeon_zparam_id, [Changed(CurrencyType.Dia, -price)]);
            }
        );

    public override void Req_ClosiongContentsDatas(ClosingContentsType type, Action<ClosingContentsData>? callback) =>
        NextFrame(() =>
            Park(ref Res_ClosiongContentsDataCallback, callback)
                .Res_ClosiongContentsDatas(
                    new()
                    {
                        ClosingContentsType = type,
                        NextClosingRemainTime = type is ClosingContentsType.TOC or ClosingContentsType.DeathMatch
                            ? GameDay.SecondsLeftOfWeek
                            : 20,
                    }
                )
        );

    public override void Req_UnPaidRankRewards(Action? callback) =>
        NextFrame(() => Park(ref Res_UnPaidRankRewardsCallback, callback).Res_UnPaidRankRewards());

    public override void Req_SubHeroDatas(Action<List<SubHeroData>>? callback) =>
        NextFrame(() =>
            Park(ref Res_SubHeroDatas_Callback, callback)
                .Res_SubHeroDatas([.. OfflineAccount.Classes.Where(id => id != Me.CurrentHeroID).Select(SubHero)])
        );

    public override void Req_RevivalSubHero(int diaCost) =>
        NextFrame(() =>
        {
            _receiver.Send_UpdateCostDataList((int)XRL_ACTION_NONE, [Changed(CurrencyType.Dia, -diaCost)]);
            _receiver.Res_RevivalSubHero(Error_Revival.Sucess);
        });

    public override void Req_InfinityDungeonInfo(Action? callback) =>
        NextFrame(() =>
            Park(ref Res_InfinityDungeonnfo_Callback, callback)
                .Res_InfinityDungeonInfo(Runs.InfinityFloor, OfflineAccount.CombinedPower)
        );

    public override void Req_Infinity_RankPage(int startNum, int count) =>
        NextFrame(() => _receiver.Res_Infinity_RankPage([], 1, 1));

    public override void Req_EnterSingleGame_Infinity(int stage, Action<ErrorResult, List<CostData>>? callback) =>
        NextFrame(() =>
        {
            var tower = Design.GetData_DungeonInfo(ZParam.GetInfinityBaseInfoData(stage)?.SetDungeonInfo ?? 0);
            var admitted = tower is not null && PayEntry(tower, ServicePrices.EntryTickets(tower));
            Park(ref ResEnterSingleGameInfinity_Callback, callback)
                .Res_EnterSingleGame_Infinity(
                    admitted ? ErrorResult.SUCCESS : ErrorResult.FAILED_NOT_CONTENT_USAGE_CONDITIONS,
                    []
                );
            if (admitted)
                EnterDungeon(tower!.ID);
        });

    public override void Req_QuickClearSingleGame_Infinity(int dungeonZParamID, int stage) =>
        NextFrame(() =>
        {
            if (
                Design.GetData_DungeonInfo(dungeonZParamID) is not { } tower
                || !PayEntry(tower, ServicePrices.EntryTickets(tower))
            )
            {
                Refuse(T_OFFLINE_CANNOT_PAY);
                return;
            }

            Payout pay = new();
            var lots = pay.AddFloor(stage);
            ClimbTo(stage);
            _receiver.Res_QuickClearSingleGame_Infinity(
                SweepResult(dungeonZParamID, pay),
                [new() { Round = 1, Rewards = SumOf(lots) }]
            );
        });

    private static Area_Point? FindRevivalPoint()
    {
        var areas = AreaManager.Instance;
        var map = World.Instance.CurrentMapInfo;
        return map?.MapType == MapType.Field
            ? areas.getRevivePoint(Me.CurrentAlliance)
            : areas.getArea<Area_Point>(map?.SpawnAreaName) ?? areas.getStartPoint(Me.CurrentAlliance);
    }

    private static void EnterDungeon(int dungeonID)
    {
        Runs.ExpBefore = (MyHeroData.Exp, MyHeroData.BeyondExp);
        Logic.Map.prepareEnterSingleDungeon(
            (_ID_DungeonInfo)dungeonID,
            () => Me.DungeonManager.SetCurrenctPlayDungeon(dungeonID)
        );
    }

    /// <summary>Takes the tickets and counts the entries; false when there are too few.</summary>
    private bool PayEntry(Data_DungeonInfo row, int times)
    {
        if (row.EnterCost != 0)
        {
            var ticket = CurrencyContainer.ConvertToCurrencyType(CostType.CT_ModeTicket, row.EnterCost);
            if (Me.getCurrency(ticket) < times)
                return false;

            _receiver.Send_UpdateCostDataList(row.Action_id, [Changed(ticket, -times)]);
        }
        Runs.Enter(row.ID, times);
        Journal.Did(QuestTargetType.ModeEnter, row.ID);
        return true;
    }

    private static void ClimbTo(int floor)
    {
        Runs.InfinityFloor = Math.Max(Runs.InfinityFloor, floor);
        Me.CurrentInfinityTowerFloor = Math.Min(Runs.InfinityFloor + 1, ZParam.FindLastFloor_InifintyTower());
    }

    /// <summary>Each round pays what a clear does, for a ticket and a voucher.</summary>
    private (GameResult Result, List<QuickClearReward> Rewards) Sweep(int dungeonID, int rounds)
    {
        var row = Design.GetData_DungeonInfo(dungeonID) ?? new();
        var vouchers = ServicePrices.ForSweep(row, rounds);
        if (!vouchers.IsAffordable || !PayEntry(row, ServicePrices.EntryTickets(row) * rounds))
            return (Result(dungeonID, GameClearType.GCT_GiveUp), []);

        var terms = Design.GetData_DungeonClearInfo(dungeonID) ?? new();
        Payout pay = new();
        var rewards = Numbered(
            1,
            rounds,
            round => new QuickClearReward
            {
                Round = round,
                Rewards = pay.Add((terms.Rank_S_ClearExp, terms.QuickClear_RewardGroup), times: 1),
            }
        );
        var result = SweepResult(dungeonID, pay);
        result.RankType = (byte)Runs.BestOf(dungeonID);
        result.UpdateItems.AddRange(vouchers.Materials.SelectMany(need => Take(need.ItemID, need.Count)));
        return (result, rewards);
    }

    private static SubHeroData SubHero(_ID_Hero id)
    {
        var hero = MyHeroData;
        var health = (int)Math.Min(hero.HP, MyHero?.getMaxHP() ?? hero.HP);
        return new()
        {
            ZParamID = (int)id,
            SkillQuickSlots = hero.SkillQuickSlotZParamIDs,
            Stats =
            [
                new() { StatType = (int)STAT_HP, Value = health },
                new() { StatType = (int)STAT_MaxHP, Value = health },
            ],
        };
    }
}
