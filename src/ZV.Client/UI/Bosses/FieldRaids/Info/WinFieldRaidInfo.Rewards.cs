/*
 * Turns reward data into filled item slots or into lists of prizes, using static methods that
 * touch no window state. SetDataReward passes rewards that are already known to _SetReward, which
 * fills one slot and its title. RaidPrizes and UnionPrizes instead look up an event's reward row
 * and return prizes, leaving out IDs that the item table lacks.
 */
using Shared;

namespace ZV.UI;

public sealed partial class WinFieldRaidInfo
{
    /// <summary>Fills the slots of the rewards that are given. Of two for one slot, the later stays.</summary>
    public static void SetDataReward(
        ItemSlot kill,
        ItemSlot join,
        ItemSlot win,
        ItemSlot conqueror,
        CostSet? clearReward,
        CostSet? joinReward,
        CostSet? winReward,
        CostSet? rankerReward,
        int depth
    )
    {
        Fill(kill, clearReward, T_FIELDRAID_REWARD_KILL);
        Fill(join, joinReward, T_FIELDRAID_REWARD_JOIN);
        Fill(win, winReward, T_FIELDRAID_REWARD_WIN);
        Fill(conqueror, rankerReward, T_FIELDRAID_REWARD_CONCUEROR);

        void Fill(ItemSlot slot, CostSet? entry, _ID_TextTable title)
        {
            // A missing reward, or one whose Param is 0 or less, leaves its slot untouched.
            if (entry is { Param: > 0 } reward)
                _SetReward(slot, reward.Type, reward.Param, reward.Amount, title.Text(), Color.White, depth);
        }
    }

    /// <param name="depth">Of the item's view that a touch opens; -1 for the usual one.</param>
    public static void _SetReward(ItemSlot slot, int type, int param, int amount, string title, Color color, int depth)
    {
        // Only a reward of the item type must be in the item table; for other types param is not
        // checked as an item's ID.
        if (type == (int)CostType.CT_Item && !IsItem(param))
        {
            Logger.error("필드레이드 보상으로 온 데이터중 itemID : {0}은 아이템 테이블에 없는 데이터이다.", param);
            return;
        }

        // Shows the slot but does not hide it: with a param of 0 it stays as shown or hidden as it
        // was.
        if (param > 0)
            slot.SetShown(true);

        // Amounts below 2 are passed as 0, so 1 becomes 0 and 2 stays 2.
        Logic.Items.SetReward(slot, (CostType)type, param, amount < 2 ? 0 : amount, false, depth);
        slot.SetNameLabel(title, color);
        slot.SetNameLabelPositionAtFieldRaidEntry();
        slot.SetActiveNameLabel(title != "");
    }

    private static bool IsItem(int id) => Design.GetData_Item(id) is not null;

    /// <summary>
    /// The boss type decides which groups count and what they are called: for a realm raid the kill
    /// group carries the title for winning, and an unknown type yields nothing.
    /// </summary>
    private static IEnumerable<RaidPrize> RaidPrizes(Data_BossEventInfo raid)
    {
        if (Design.GetData_FieldRaidReward(raid.Reward) is not { } row)
            yield break;

        (int Group, _ID_TextTable Title)[] groups = raid.RaidBossType switch
        {
            BossEventContainer.SharedRaidBoss =>
            [
                (row.Reward_Kill, T_FIELDRAID_REWARD_KILL),
                (row.Reward_Join, T_FIELDRAID_REWARD_JOIN),
                (row.Reward_Win, T_FIELDRAID_REWARD_WIN),
                (row.Reward_King, T_FIELDRAID_REWARD_CONCUEROR),
            ],
            BossEventContainer.RealmRaidBoss =>
            [
                (row.Reward_Kill, T_FIELDRAID_REWARD_WIN),
                (row.Reward_Join, T_FIELDRAID_REWARD_JOIN),
            ],
            _ => [],
        };
        foreach (var (group, title) in groups)
        {
            // The first reward stands for its whole group. Amount and type go along only for a
            // shared raid.
            if (RewardRows.FirstOf(group) is { } reward && IsItem(reward.RewardParam))
                yield return raid.RaidBossType == BossEventContainer.SharedRaidBoss
                    ? new(reward.RewardParam, title, reward.RewardMax, (CostType)reward.RewardType)
                    : new(reward.RewardParam, title);
        }
    }

    private static IEnumerable<RaidPrize> UnionPrizes(Data_BossEventInfo raid)
    {
        if (Design.GetData_FieldUnionRaidReward(raid.Reward) is not { } row)
            return [];

        var (attack, defence, perfect) = (row.AttackItemIDs, row.DefenseItemIDs, row.AllItemIDs);
        int[] all = [.. attack, .. defence, .. perfect, row.DefeatUnionReward];
        // The first list that holds an item names it, in the order attack, defence, perfect: an ID
        // in both attack and perfect is titled as attack. An item in none of the three is the
        // DefeatUnionReward and gets the title for joining.
        return all.Where(IsItem)
            .Select(item => new RaidPrize(
                item,
                attack.Contains(item) ? T_FIELDRAID_UNION_REWARD_ATK
                    : defence.Contains(item) ? T_FIELDRAID_UNION_REWARD_DEF
                    : perfect.Contains(item) ? T_FIELDRAID_UNION_REWARD_PERFECT
                    : T_WINDOW_RVR_REWARD_JOIN
            ));
    }
}
