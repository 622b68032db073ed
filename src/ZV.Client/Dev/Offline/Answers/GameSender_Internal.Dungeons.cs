/*
 * Answers revival, dungeon and tower requests on the client itself, from the design tables, the
 * player's own data and random draws. Requests that take a callback wait for NextFrame, hand the
 * callback to Park together with its slot, and call the matching response method on what Park
 * returns. Game results are built in layers: Result echoes the current levels, Rewarded adds
 * experience, a currency and an item, and Clear and Sweep choose the amounts. The tower floor kept
 * in Me is raised by Clear and read back by Req_InfinityDungeonInfo.
 */
using Shared;
using static ZV.Network.GameReceiver;
using ClearRankType = ZParam3.ZParamData_Ziv.ClearRankType;
using CostType = ZParam3.ZParamData_Ziv.CostType;
using DungeonType = ZParam3.ZParamData_Ziv.DungeonType;
using GameClearType = ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Network;

// Revival, single-player dungeons and the infinity tower.
public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Granted once per result, for a clear and for a sweep alike, because both go through
    /// Rewarded.
    /// </summary>
    private const int ClearExp = 1000;
    private const int ClearDia = 10;
    private const int CannedClearTime = 3600;
    private const int RevivalDia = 1;

    // The tower and the deathmatch are shut in the minutes around their season's end.
    private const int SeasonLeft = 3 * 24 * 3600;

    /// <summary>
    /// Paying keeps the hero where he fell and sends the new dia total before the revival itself. A
    /// free revival moves him to the point that FindRevivalPoint gives, or leaves him in place when
    /// there is none. Either way he rises with full health.
    /// </summary>
    public override void ReqRevivalHero(bool useDia) =>
        NextFrame(() =>
        {
            // Without a hero there is nothing to revive, and no answer is sent.
            if (MyHero is not { } hero)
                return;

            var (position, direction) = (hero.getPosition(), hero.getDirection());
            if (useDia)
                _receiver.Send_UpdateCostDataList((int)XRL_ACTION_NONE, [Changed(CurrencyType.Dia, -RevivalDia)]);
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
            Park(ref ResDungeonClearInfosCallback, callback)
                .ResDungeonClearInfos([.. Dungeons(tower: false).Select(ClearRecord)])
        );

    public override void ReqChallengeDungeonClearInfo(Action<List<DungeonClearData>>? callback)
    {
        Log("도전의탑 클리어정보 요청!!");
        NextFrame(() =>
            Park(ref ResChallengeDungeonClearInfoCallback, callback).ResChallengeDungeonClearInfo(TowerRecords())
        );
    }

    public override void ReqEnterSingleGame(
        int dungeon_zparam_id,
        byte clearCount,
        Action<ErrorResult, List<CostData>, byte>? callback
    ) =>
        NextFrame(() =>
        {
            // An ID without a design row is answered with FAILED and enters nothing. The cost list
            // is empty in both cases, and clearCount goes back as it came.
            var known = Design.GetData_DungeonInfo(dungeon_zparam_id) is not null;
            Park(ref ResEnterSingleGameCallback, callback)
                .ResEnterSingleGame(
                    known ? ErrorResult.SUCCESS : ErrorResult.FAILED,
                    dungeon_zparam_id,
                    [],
                    clearCount
                );
            // Entering comes after the answer, so the request is settled before the map change
            // begins.
            if (known)
                EnterDungeon(dungeon_zparam_id);
        });

    /// <summary>The world has already told the map's script to begin; only the exit box still waits for the server.</summary>
    public override void SendStartSingleGame() => Mode<GameMode.Dungeon_Single>()?.RecvServerStarted = true;

    public override void ReqFinishSingleGame(Action<ErrorResult>? callback) =>
        NextFrame(() => Park(ref ResFinishSingleGameCallback, callback).ResFinishSingleGame());

    /// <summary>
    /// Running out of time gives a bare Result without rewards. Otherwise Clear builds the result,
    /// and its rank is drawn at random rather than taken from clearRank.
    /// </summary>
    public override void ReqClearSingleGame(
        int dungeon_zparam_id,
        int selectFloor,
        byte clearRank,
        Action<ErrorResult, GameResult>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResClearSingleGameCallback, callback)
                .ResClearSingleGame(
                    Me.DungeonManager.IsTimeOver
                        ? Result(dungeon_zparam_id, GameClearType.GCT_TimeOver)
                        : Clear(dungeon_zparam_id, selectFloor)
                )
        );

    /// <summary>
    /// Sweep runs once, so the result itself carries 1000 experience however many rounds are asked
    /// for; round only shapes the separate list of round rewards.
    /// </summary>
    public override void ReqQuickClearSingleGame(
        int dungeon_zparam_id,
        int round,
        Action<ErrorResult, GameResult, List<QuickClearReward>>? callback
    ) =>
        NextFrame(() =>
            Park(ref ResQuickClearSingleGameCallback, callback)
                .ResQuickClearSingleGame(Sweep(dungeon_zparam_id), Numbered(1, round, SweepRewards))
        );

    /// <summary>
    /// Giving up pays nothing: Result just echoes the levels the hero already has.
    /// </summary>
    public override void ReqGiveUpSingleGame(int dungeon_zparam_id, Action<ErrorResult, GameResult>? callback) =>
        NextFrame(() =>
            Park(ref ResGiveUpSingleGameCallback, callback)
                .ResGiveUpSingleGame(Result(dungeon_zparam_id, GameClearType.GCT_GiveUp))
        );

    /// <summary>
    /// The record is the same for all dungeons; just the dungeon ID follows the request.
    /// </summary>
    public override void ReqDungeonRecodInfo(int dungeon_zparam_id, DungeonRecordRecvCallback? callback) =>
        NextFrame(() =>
            Park(ref ResDungeonRecodInfoCallback, callback)
                .ResDungeonRecodInfo(
                    new()
                    {
                        DungeonZParamID = dungeon_zparam_id,
                        HeroZParamID = (int)_ID_Hero.H_Assassin,
                        Level = 77,
                        HeroName = "명품해물",
                        ClearTime = 95325,
                    }
                )
        );

    public override void ReqResetSingleGameLimitStartCount(int dungeon_zparam_id) =>
        NextFrame(() => _receiver.ResResetSingleGameLimitStartCount(dungeon_zparam_id, []));

    /// <summary>
    /// The tower and the deathmatch report 3 * 24 * 3600 = 259200 seconds left, which keeps them
    /// clear of their closing time; other contents report 20.
    /// </summary>
    public override void Req_ClosiongContentsDatas(ClosingContentsType type, Action<ClosingContentsData>? callback) =>
        NextFrame(() =>
            Park(ref Res_ClosiongContentsDataCallback, callback)
                .Res_ClosiongContentsDatas(
                    new()
                    {
                        ClosingContentsType = type,
                        NextClosingRemainTime = type is ClosingContentsType.TOC or ClosingContentsType.DeathMatch
                            ? SeasonLeft
                            : 20,
                    }
                )
        );

    public override void Req_UnPaidRankRewards(Action? callback) =>
        NextFrame(() => Park(ref Res_UnPaidRankRewardsCallback, callback).Res_UnPaidRankRewards());

    /// <summary>
    /// Lists the account's classes except the one being played, each filled in by SubHero.
    /// </summary>
    public override void Req_SubHeroDatas(Action<List<SubHeroData>>? callback) =>
        NextFrame(() =>
            Park(ref Res_SubHeroDatas_Callback, callback)
                .Res_SubHeroDatas([.. OfflineAccount.Classes.Where(id => id != Me.CurrentHeroID).Select(SubHero)])
        );

    public override void Req_RevivalSubHero(int diaCost) =>
        NextFrame(() => _receiver.Res_RevivalSubHero(Error_Revival.Sucess));

    /// <summary>
    /// Reports the floor below the current one, but never less than 1: current floor 7 gives 6, and
    /// floor 1 gives 1 rather than 0.
    /// </summary>
    public override void Req_InfinityDungeonInfo(Action? callback) =>
        NextFrame(() =>
            Park(ref Res_InfinityDungeonnfo_Callback, callback)
                .Res_InfinityDungeonInfo(Math.Max(1, Me.CurrentInfinityTowerFloor - 1), 1000000)
        );

    public override void Req_Infinity_RankPage(int startNum, int count) =>
        NextFrame(() => _receiver.Res_Infinity_RankPage([], 1, 1));

    public override void Req_EnterSingleGame_Infinity(int stage, Action<ErrorResult, List<CostData>>? callback) =>
        NextFrame(() =>
        {
            // The stage leads to its base info, and that to a dungeon row. A stage without base
            // info is looked up as ID 0, and when no row is found the request fails with no ticket
            // taken.
            if (Design.GetData_DungeonInfo(ZParam.GetInfinityBaseInfoData(stage)?.SetDungeonInfo ?? 0) is not { } tower)
            {
                Park(ref ResEnterSingleGameInfinity_Callback, callback)
                    .Res_EnterSingleGame_Infinity(ErrorResult.FAILED, []);
                return;
            }

            // The cost list holds the ticket total after one is spent, and it goes out before the
            // dungeon is entered.
            Park(ref ResEnterSingleGameInfinity_Callback, callback)
                .Res_EnterSingleGame_Infinity(ErrorResult.SUCCESS, [Changed(CurrencyType.InfinityTicket, -1)]);
            EnterDungeon(tower.ID);
        });

    public override void Req_QuickClearSingleGame_Infinity(int dungeonZParamID, int stage) =>
        NextFrame(() => _receiver.Res_QuickClearSingleGame_Infinity(Sweep(dungeonZParamID), [SweepRewards(1)]));

    /// <summary>
    /// On a field map the hero's alliance decides the point. Elsewhere the map's own spawn area is
    /// tried first, and the alliance's start point is the fallback.
    /// </summary>
    private static Area_Point? FindRevivalPoint()
    {
        var areas = AreaManager.Instance;
        var map = World.Instance.CurrentMapInfo;
        return map?.MapType == MapType.Field
            ? areas.getRevivePoint(Me.CurrentAlliance)
            : areas.getArea<Area_Point>(map?.SpawnAreaName) ?? areas.getStartPoint(Me.CurrentAlliance);
    }

    /// <summary>
    /// The current dungeon is not set here but in a callback handed to prepareEnterSingleDungeon,
    /// so it changes when that method runs the callback.
    /// </summary>
    private static void EnterDungeon(int dungeonID) =>
        Logic.Map.prepareEnterSingleDungeon(
            (_ID_DungeonInfo)dungeonID,
            () => Me.DungeonManager.SetCurrenctPlayDungeon(dungeonID)
        );

    /// <summary>
    /// Splits the dungeon table in two: true gives the challenge tower rows, false gives all the
    /// others.
    /// </summary>
    private static List<Data_DungeonInfo> Dungeons(bool tower) =>
        ZParam.FindDataList(
            Design.GetAllData_DungeonInfo(),
            row => (row.Type == (int)DungeonType.ChallengeTower) == tower
        );

    /// <summary>
    /// The upper bound of Rng.Range is left out of the draw, so the + 1 is what makes Rank_S
    /// possible.
    /// </summary>
    private static byte RandomRank() => (byte)Rng.Range((int)ClearRankType.Rank_C, (int)ClearRankType.Rank_S + 1);

    /// <summary>
    /// The subtraction binds tighter than ??, so StartParam is the row's limit minus the entries
    /// that remain, or 0 when no entry info is held. A limit of 3 with 1 remaining gives 2. Rows
    /// whose ID name contains Volcano_0201_ keep the default rank; the rest draw a new one on each
    /// request.
    /// </summary>
    private static DungeonClearData ClearRecord(Data_DungeonInfo row)
    {
        var id = (_ID_DungeonInfo)row.ID;
        return new()
        {
            DungeonZParamID = row.ID,
            RankType = id.ToString().Contains("Volcano_0201_") ? default : RandomRank(),
            StartParam = row.StartParam - Me.DungeonManager.GetEnterableDungeonInfo(id)?.enterRemainCount ?? 0,
        };
    }

    /// <summary>
    /// Walks the tower rows in table order and stops at the first unlucky draw, so the records form
    /// an unbroken run from the first row. That row is always kept; each later one has a 3 in 100
    /// chance of ending the run, and the length differs between requests.
    /// </summary>
    private static List<DungeonClearData> TowerRecords()
    {
        const int StopPercent = 3;
        return
        [
            .. Dungeons(tower: true)
                .TakeWhile((_, floor) => floor == 0 || Rng.Range(0, 100) >= StopPercent)
                .Select(ClearRecord),
        ];
    }

    /// <summary>The client takes over every level of a result, so those that do not change are echoed.</summary>
    private static GameResult Result(int dungeonID, GameClearType outcome)
    {
        // Levels come from the hero data and the awakening values from Me, with 0 where there is
        // no awakening data yet.
        var hero = MyHeroData;
        return new()
        {
            ClearType = (byte)outcome,
            DungeonZParamID = dungeonID,
            ExpLevelData = new()
            {
                ObjectIdx = Me.CurrentUnitIdx,
                HeroLevel = hero.Level,
                HeroExp = hero.Exp,
                BeyondLevel = hero.BeyondLevel,
                BeyondExp = hero.BeyondExp,
                AwakenLevel = Me.AwakenData?.AwakenLevel ?? 0,
                AwakenExp = Me.AwakenData?.AwakenExp ?? 0,
            },
        };
    }

    /// <summary>
    /// Starts from the echoed levels and adds the gains on top, so that fields without a gain still
    /// hold their current values.
    /// </summary>
    private static GameResult Rewarded(int dungeonID, GameClearType outcome, CurrencyType currency, int amount)
    {
        var result = Result(dungeonID, outcome);
        // This must be the result's own object and not a copy, or the raised level would not reach
        // the client.
        var gained = result.ExpLevelData;
        gained.HeroExp += ClearExp;
        // Experience is not reduced on a level-up, so the table's values count as running totals.
        // If row 10 asks 5000 and row 11 asks 7000, a level 10 hero going from 4500 to 5500 stops
        // at level 11. A missing row compares as false, and the second test stops the climb at the
        // last level in the table.
        while (
            Design.GetData_ExpTable(gained.HeroLevel)?.Exp <= gained.HeroExp
            && Design.GetData_ExpTable(gained.HeroLevel + 1) is not null
        )
            gained.HeroLevel++;

        (result.RankType, result.AcquireExp, result.CostDatas) = (RandomRank(), ClearExp, [Changed(currency, amount)]);
        // The list pattern requires at least one equipment row, so the random index is never drawn
        // from an empty list.
        if (ZParam.FindDataList(Design.GetAllData_Item(), row => row.Main == IC_Main_Equipment) is [_, ..] equipment)
            result.UpdateItems.Add(_createItem(equipment[Rng.Range(0, equipment.Count)]));
        return result;
    }

    private static GameResult Clear(int dungeonID, int floor)
    {
        // The floor moves up when the hero stands in the infinity tower and the cleared floor is
        // the selected one. The last floor caps it, so clearing the top again leaves it unchanged.
        if (Here?.CurrentInifinityTower() == true && Me.SelectInfinityTowerFloor == floor)
            Me.CurrentInfinityTowerFloor = Math.Min(
                Me.CurrentInfinityTowerFloor + 1,
                ZParam.FindLastFloor_InifintyTower()
            );

        var result = Rewarded(dungeonID, GameClearType.GCT_Cleared, CurrencyType.Dia, ClearDia);
        result.ClearTime = CannedClearTime;
        return result;
    }

    private static GameResult Sweep(int dungeonID) =>
        Rewarded(dungeonID, GameClearType.GCT_QuickClear, CurrencyType.Gold, Rng.Range(1, 10000));

    /// <summary>
    /// Gold is drawn anew for each round, from 100 to 9999, while the item is the same every time.
    /// </summary>
    private static QuickClearReward SweepRewards(int round) =>
        new()
        {
            Round = round,
            Rewards =
            [
                Amount(CurrencyType.Gold, Rng.Range(100, 10000)),
                new()
                {
                    Type = (byte)CostType.CT_Item,
                    Param = (int)_ID_Item.Equip_Warrior_set03_head03,
                    Amount = 1,
                },
            ],
        };

    private static SubHeroData SubHero(_ID_Hero id)
    {
        var hero = MyHeroData;
        // The current hero's health stands in for the sub hero's, capped at his maximum when he is
        // in the world. Health and maximum get the same number, so sub heroes show as unhurt.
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
