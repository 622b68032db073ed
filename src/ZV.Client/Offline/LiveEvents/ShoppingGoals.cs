/*
 * Counts purchases toward the goals of the PurchaseGoodsEvent table and hands back the rewards
 * they earn. Bought advances the goals tied to the goods, List reports them, and both reach the
 * counters through GoalOf, which makes a goal on first use and replaces a daily one from another
 * day. No timer is involved: a daily goal starts over at its first lookup on a new day.
 */
using Shared;
using RewardLimitType = ZParam3.ZParamData_Ziv.RewardLimitType;

namespace ZV.Network;

/// <summary>How far one hero has come in offline play with the goals that reward buying.</summary>
internal sealed class ShoppingGoals
{
    private readonly Dictionary<int, Goal> _goals = [];

    public List<PurchaseGoodsCumulate> List() =>
        [
            .. Design
                .GetAllData_PurchaseGoodsEvent()
                .Values.Select(row => new PurchaseGoodsCumulate
                {
                    EventIndex = row.Index,
                    Progress = GoalOf(row).Progress,
                    GetCount = GoalOf(row).Rewards,
                    CountResetRemainTimeSec = IsDaily(row) ? GameDay.SecondsLeft : 0,
                }),
        ];

    /// <summary>Counts a purchase, and returns the rewards that it earns.</summary>
    public List<CostSet> Bought(int goods)
    {
        List<CostSet> earned = [];
        foreach (var row in Design.GetAllData_PurchaseGoodsEvent().Values.Where(row => row.ShopGoodsIndex == goods))
        {
            var goal = GoalOf(row);
            // The limit is tested first, so a goal that has paid out in full stops counting. With
            // PurchaseStack 3 and a limit of 2, purchases 3 and 6 earn a reward and the seventh
            // changes nothing.
            if (goal.Rewards >= row.RewardLimitValue1 || ++goal.Progress < row.PurchaseStack)
                continue;

            (goal.Progress, goal.Rewards) = (0, (short)(goal.Rewards + 1));
            earned.Add(CostSets.Of(row.RewardType, row.RewardParam, row.RewardValue));
        }
        return earned;
    }

    private static bool IsDaily(Data_PurchaseGoodsEvent row) => row.RewardLimitType == (int)RewardLimitType.RLT_Day;

    private Goal GoalOf(Data_PurchaseGoodsEvent row)
    {
        if (!_goals.TryGetValue(row.Index, out var goal) || (IsDaily(row) && goal.Day != GameDay.Today))
            _goals[row.Index] = goal = new();
        return goal;
    }

    private sealed class Goal
    {
        public readonly DateTime Day = GameDay.Today;
        public short Progress;
        public short Rewards;
    }
}
