/*
 * Builds the reward lists shown for normal, extra and guild dungeon rewards. Each public method
 * finds its design row, collects the reward rows to show and passes them to CopyForPreview, which
 * sorts and copies them; a missing design row gives an empty list.
 */
namespace ZV;

// The reward previews of the dungeon windows: copies of the design rows, without their amounts.
public sealed partial class DungeonManager
{
    public List<Data_RewardGroupInfo> GetDungeonClearRewardList(_ID_DungeonInfo dungeonID, out bool firstClear)
    {
        firstClear = false;
        if (Design.GetData_DungeonClearInfo((int)dungeonID) is not { } row)
            return [];

        // The first-clear group is shown while the dungeon has no rank yet. After that, or where
        // the group is 0, the C and S rank groups are merged.
        firstClear = row.FirstClear_RewardGroup != 0 && GetClearRankType(dungeonID) == ClearRankType.Rank_None;
        return CopyForPreview(
            firstClear
                ? ShownRewards(row.FirstClear_RewardGroup)
                : MergedRewards(row.Rank_C_RewardGroup, row.Rank_S_RewardGroup)
        );
    }

    public List<Data_RewardGroupInfo> GetExtraRewardInfo(_ID_DungeonInfo dungeonID) =>
        Design.GetData_DungeonClearInfo((int)dungeonID) is { } row
        && Design.GetData_RewardGroupInfo(row.RandomRewardGroup) is { } reward
            ? CopyForPreview([reward])
            : [];

    public List<Data_RewardGroupInfo> GetGuildDungeonClearRewardList(_ID_DungeonInfo dungeonID, ref bool firstClear) =>
        Design.GetData_GuildDungeonInfo((int)dungeonID) is { } row
            ? CopyForPreview(MergedRewards(row.ParticipateReward, row.ClearReward))
            : [];

    /// <summary>
    /// Builds a new list, so callers can add to it and sort it without changing the shared design
    /// data.
    /// </summary>
    private static List<Data_RewardGroupInfo> ShownRewards(int group) =>
        [.. RewardRows.Of(group).Where(row => row.RewardDisplay == 1)];

    /// <summary>
    /// Base rewards come first, and an extra is added only if its type and param are not there yet.
    /// Gold is matched by type alone, so two gold rows with different params still give one line.
    /// </summary>
    private static List<Data_RewardGroupInfo> MergedRewards(int baseGroup, int extraGroup)
    {
        var rewards = ShownRewards(baseGroup);
        foreach (var extra in ShownRewards(extraGroup))
        {
            var isGold = extra.RewardType == (int)CostType.CT_Gold;
            if (
                !rewards.Exists(held =>
                    held.RewardType == extra.RewardType && (isGold || held.RewardParam == extra.RewardParam)
                )
            )
                rewards.Add(extra);
        }
        return rewards;
    }

    /// <summary>
    /// Sorts the given list in place, so pass a list made for this call. A field not copied below
    /// keeps its default value in the preview.
    /// </summary>
    private static List<Data_RewardGroupInfo> CopyForPreview(List<Data_RewardGroupInfo> rewards)
    {
        rewards.SortBy(PreviewOrder);
        return rewards.ConvertAll(row => new Data_RewardGroupInfo
        {
            Index = row.Index,
            Group = row.Group,
            Desc = row.Desc,
            Type = row.Type,
            UseRandomTable = row.UseRandomTable,
            Repeat = row.Repeat,
            Ceiling = row.Ceiling,
            RewardType = row.RewardType,
            RewardParam = row.RewardParam,
            WarriorProp = row.WarriorProp,
            AssassinProp = row.AssassinProp,
            MageProp = row.MageProp,
            GunslingerProp = row.GunslingerProp,
            DisplayOrder = row.DisplayOrder,
            RewardDisplay = row.RewardDisplay,
        });
    }

    /// <summary>
    /// Negated values put higher ones first: a DisplayOrder of 5 becomes -5 and sorts before -2.
    /// Grade settles ties between items, and other reward types are ordered by type alone.
    /// </summary>
    private static (int Type, int Order, int Grade) PreviewOrder(Data_RewardGroupInfo row) =>
        row.RewardType == (int)CostType.CT_Item
            ? (row.RewardType, -row.DisplayOrder, -(Design.GetData_Item(row.RewardParam)?.Grade ?? 0))
            : (row.RewardType, 0, 0);
}
