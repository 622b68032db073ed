/*
 * Builds the result of a dungeon run, whether it was cleared, lost or swept. ClearResult ranks the
 * run by its time, collects the earnings in a Payout and records the clear; LossResult only
 * reports experience already gained, and SweepResult fills a result from a Payout that its caller
 * has loaded. A Payout gathers boosted experience and lots through its Add methods, and Fill or
 * Draw then turns them into the hero's records. Whatever is to count must therefore be added
 * before either is called.
 */
using Shared;
using ClearRankType = ZParam3.ZParamData_Ziv.ClearRankType;
using CostType = ZParam3.ZParamData_Ziv.CostType;
using DungeonType = ZParam3.ZParamData_Ziv.DungeonType;
using GameClearType = ZParam3.ZParamData_Ziv.GameClearType;

namespace ZV.Network;

// What a run brings: the rewards that the dungeon's window announces, by the time that the run took.
public sealed partial class GameSender_Internal
{
    private static RunLog Runs => Journal.Runs;

    private static int MillisecondsPlayed => (int)(Me.DungeonManager.TotalElapsedTime * TimeSpan.MillisecondsPerSecond);

    /// <summary>
    /// The division drops the fraction of a second, so 60,999 milliseconds still meet a limit of 60
    /// seconds. The limits are inclusive and tried from the best rank down.
    /// </summary>
    private static ClearRankType RankFor(Data_DungeonClearInfo row, int milliseconds) =>
        milliseconds / TimeSpan.MillisecondsPerSecond is var seconds && seconds <= row.Rank_S_Time
            ? ClearRankType.Rank_S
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
        // A dungeon without a clear row has been given an empty one, so the run still ends in a
        // result, with no experience from the row.
        var rank = RankFor(row, time);
        Payout pay = new();
        // The tower pays by floor and not by rank, but its rank and time are recorded below like
        // those of other dungeons.
        if (Design.GetData_DungeonInfo(dungeonID)?.Type == (int)DungeonType.InfinityTower)
            pay.AddFloor(floor);
        else
            pay.AddClear(row, rank, Math.Max(1, GameMode.Dungeon_Single.CurrDungeon_ClearCount));

        // Recording has to follow AddClear, which recognises a first clear by the missing best
        // rank; the other way round, the first reward would be lost.
        Runs.Clear(dungeonID, rank, time);
        Runs.TowerPoints += row.AcquirePoint;
        var result = pay.Fill(Result(dungeonID, GameClearType.GCT_Cleared));
        (result.RankType, result.ClearTime, result.AcquirePoint) = ((byte)rank, time, row.AcquirePoint);
        return result;
    }

    /// <summary>Pays nothing, but tells what the hero has won by fighting.</summary>
    private static GameResult LossResult(int dungeonID, GameClearType outcome)
    {
        var result = Result(dungeonID, outcome);
        result.ClearTime = MillisecondsPlayed;
        // Compares with the experience noted before the run; a value that has dropped since then
        // counts as 0, not as a negative gain.
        result.AcquireExp = Math.Max(0, MyHeroData.Exp - Runs.ExpBefore.Plain);
        result.AcquireBeyondExp = (int)Math.Max(0, MyHeroData.BeyondExp - Runs.ExpBefore.Beyond);
        return result;
    }

    /// <summary>Only a notice brings the bonus of a level beyond the top one, and no new map will make up for it.</summary>
    private GameResult SweepResult(int dungeonID, Payout pay)
    {
        // Fill has to run first, since it sets both the gain tested below and the level data that
        // the notice carries.
        var result = pay.Fill(Result(dungeonID, GameClearType.GCT_QuickClear));
        if (result.AcquireBeyondExp > 0)
            _receiver.Send_UpdateExpAndLevel(result.ExpLevelData);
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

    /// <summary>Collects what a hero has earned, to hand it out with a result.</summary>
    private sealed class Payout
    {
        /// <summary>
        /// Holds lots with the gold boost already applied. Fill and Draw take the amounts as they
        /// are, so a lot added without Boosted would pay too little.
        /// </summary>
        private readonly List<CostSet> _lots = [];

        /// <summary>
        /// The sum after the boost; Draw works out the level reached from it.
        /// </summary>
        public int Exp { get; private set; }

        /// <summary>The experience, told apart by whether it leads beyond the top level.</summary>
        public (int Plain, int Beyond) Gain => OfflineLevels.IsAtTop ? (0, Exp) : (Exp, 0);

        public int Ether =>
            (int)
                _lots
                    .Where(lot => CurrencyContainer.ConvertToCurrencyType(lot) == CurrencyType.Ether)
                    .Sum(lot => lot.Amount);

        /// <summary>
        /// The reward for a first clear is drawn once, however many times are paid: three times on
        /// a new dungeon draw the first group once and the rank's group three times.
        /// </summary>
        public void AddClear(Data_DungeonClearInfo row, ClearRankType rank, int times = 1)
        {
            if (Runs.BestOf(row.ID) == ClearRankType.Rank_None)
                Add((0, row.FirstClear_RewardGroup), times: 1);
            Add(TermsOf(row, rank), times);
        }

        public List<CostSet> AddFloor(int floor)
        {
            if (ZParam.GetInfinityRewardData(floor) is not { } row)
                return [];

            // Rewards grow with the distance from the row's first floor. If the row starts at 11
            // with 100 gold and 10 more per floor, floor 14 is 3 above and gives 130 before the
            // boost.
            var above = floor - row.StartStage;
            var gold = Boosted(Lot((int)CostType.CT_Gold, 0, row.RewardGoldBase + row.RewardGoldAdd * above));
            _lots.Add(gold);
            // Add has stored its own lots already, so the returned list is only for showing this
            // floor's share and must not be added again.
            return [gold, .. Add((row.RewardEXPBase + row.RewardEXPAdd * above, row.RewardGroup), times: 1)];
        }

        public List<CostSet> Add((int Exp, int Group) terms, int times)
        {
            Exp += OfflineLevels.Boosted(terms.Exp * times, STAT_ExpBoost);
            // The group is drawn anew for each time. Building the list at once matters, as a lazy
            // sequence would run the draws again for the caller and return other lots than those
            // stored.
            List<CostSet> drawn =
            [
                .. Enumerable.Range(0, times).SelectMany(_ => RewardsOf(terms.Group)).Select(Boosted),
            ];
            _lots.AddRange(drawn);
            return drawn;
        }

        public GameResult Fill(GameResult result)
        {
            (result.AcquireExp, result.AcquireBeyondExp) = Gain;
            // Counts gold alone; the other lots reach the result through the records of Draw.
            result.AcquireGold = _lots.Where(IsGold).Sum(lot => lot.Amount);
            (result.ExpLevelData, result.CostDatas, result.UpdateItems) = Draw();
            return result;
        }

        /// <summary>The hero's records afterwards.</summary>
        public (ExpLevelData Level, List<CostData> Costs, List<ItemData> Items) Draw()
        {
            // The lots are packed with nothing to pay, and the level is only foreseen, so the
            // records describe the state after the payout.
            var (parcel, (reached, points)) = (Parcel.Of(_lots, [])!, OfflineLevels.Foresee(Exp));
            return (reached, [.. parcel.Costs, .. points], parcel.Items);
        }

        /// <summary>
        /// Only gold is boosted; other lots pass through unchanged.
        /// </summary>
        private static CostSet Boosted(CostSet lot) =>
            IsGold(lot) ? Lot(lot.Type, lot.Param, OfflineLevels.Boosted((int)lot.Amount, STAT_GoldBoost)) : lot;

        private static bool IsGold(CostSet lot) => lot.Type == (int)CostType.CT_Gold;
    }
}
