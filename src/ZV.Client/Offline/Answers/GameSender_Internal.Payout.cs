using Shared;
using ZV.UI;

namespace ZV.Network;

// What an offline run pays.
public sealed partial class GameSender_Internal
{
    /// <summary>Collects what a hero has earned, to hand it out with a result.</summary>
    private sealed class Payout
    {
        private readonly List<CostSet> _lots = [];

        /// <summary>Items that the run costs. It may pay in the same ones, and an answer tells only what is left.</summary>
        public List<CostSet> Prices { get; } = [];

        public int Exp { get; private set; }

        /// <summary>The experience, told apart by whether it leads beyond the top level.</summary>
        public (int Plain, int Beyond) Gain => OfflineLevels.IsAtTop ? (0, Exp) : (Exp, 0);

        public int Ether =>
            (int)
                _lots
                    .Where(lot => CurrencyContainer.ConvertToCurrencyType(lot) == CurrencyType.Ether)
                    .Sum(lot => lot.Amount);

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

            var above = floor - row.StartStage;
            var gold = Boosted(CostSets.Of((int)CostType.CT_Gold, 0, row.RewardGoldBase + row.RewardGoldAdd * above));
            _lots.Add(gold);
            return [gold, .. Add((row.RewardEXPBase + row.RewardEXPAdd * above, row.RewardGroup), times: 1)];
        }

        public List<CostSet> Add((int Exp, int Group) terms, int times)
        {
            Exp += OfflineLevels.Boosted(terms.Exp * times, STAT_ExpBoost);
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
            result.AcquireGold = _lots.Where(IsGold).Sum(lot => lot.Amount);
            (result.ExpLevelData, result.CostDatas, result.UpdateItems) = Draw();
            return result;
        }

        /// <summary>The hero's records afterwards.</summary>
        public (ExpLevelData Level, List<CostData> Costs, List<ItemData> Items) Draw()
        {
            var (parcel, (reached, points)) = (Parcel.HandOver(_lots, Prices)!, OfflineLevels.Foresee(Exp));
            OfflineLevels.PayAwakening(reached);
            if (parcel.Unplaced.Count > 0)
                Prompts.Tell(T_SHOP_PURCHASED_GOODS_TO_MAIL_BAG);
            return (reached, [.. parcel.Costs, .. points], parcel.Items);
        }

        private static CostSet Boosted(CostSet lot) =>
            IsGold(lot)
                ? CostSets.Of(lot.Type, lot.Param, OfflineLevels.Boosted((int)lot.Amount, STAT_GoldBoost))
                : lot;

        private static bool IsGold(CostSet lot) => lot.Type == (int)CostType.CT_Gold;
    }
}
