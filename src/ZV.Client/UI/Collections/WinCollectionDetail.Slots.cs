using GroupType = ZParam3.ZParamData_Ziv.GroupType;
using SubCategoryType = ZParam3.ZParamData_Ziv.SubCategoryType;

namespace ZV.UI;

// What a row of either list shows.
public sealed partial class WinCollectionDetail
{
    internal const string RewardColor = "FF00FF";
    private const string RewardCaption = "FFEB04";

    /// <summary>The stat that an entry gives, and how much of it.</summary>
    internal static string StatLine(Data_CollectionInfo row)
    {
        var (name, value) = new ItemStatInfo(row.StatID, row.StatValue).Texts();
        return $"{name} {value}";
    }

    private static int DiaPriceOf(Data_CollectionInfo row) =>
        IsHead(row)
            ? Me.CollectionContainer.GetMainItemDiaDemand(row.GroupIndex)
            : Me.CollectionContainer.GetSubDiaDemand(row.Index);

    private static void _Update_SlotInfo(UIReuseScrollViewCell cell, IReuseCellData data)
    {
        if (
            cell is not ScrollViewSlot_Collection slot
            || data is not ScrollviewData_Collection_Info { P_Data_CollectionInfo: { } row, P_Data_Item: { } item }
        )
            return;

        slot.UpdateMainIcon(item.IconName, false);
        slot.UpdateFrame(item.Grade, item.EquipmentSubGrade);
        slot.UpdateTitle(Names.Item(item.ID));
        slot.UpdateSubTitle(T_COMMON_REWARD.Text().Tinted(RewardCaption));
        var rewards = _FillRewardInfo(row).ToList();
        foreach (var line in Enum.GetValues<ScrollViewSlot_Wide.DESC_NUM>())
        {
            var reward = rewards.ElementAtOrDefault((int)line);
            slot.UpdateDesc(line, reward?.P_Reward_Title.Tinted(RewardColor) ?? "");
            slot.UpdateSubIcon(reward?.P_Icon_name is not null, line, reward?.P_Icon_name, false);
        }
        _FillSlotInfo(slot, row);
        var condition = _FillConditionInfo(row);
        slot.UpdateConditionText(condition != "", condition);
    }

    private static IEnumerable<CollectionRewardInfo> _FillRewardInfo(Data_CollectionInfo row)
    {
        if (row.StatID != 0)
            yield return new(StatLine(row), row.StatValue);
        if (row.RewardType1 > 0)
            yield return _FillSlotRewardInfo((CostType)row.RewardType1, row.RewardParam1, row.RewardValue1);
        if (row.RewardType2 > 0)
            yield return _FillSlotRewardInfo((CostType)row.RewardType2, row.RewardParam2, row.RewardValue2);
    }

    private static CollectionRewardInfo _FillSlotRewardInfo(CostType type, int itemID, int amount)
    {
        if (type == CostType.CT_Gold)
            return new(Line(T_COMMON_GOLD.Text()), amount, Logic.Shop.getCurrencyIconName(CurrencyType.Gold));
        if (type == CostType.CT_Item)
            return new(Line(Names.Item(itemID)), amount);

        Logger.error("도감 보상에서 지원하지 않는 타입입니다. : {0}", type);
        return new(Line(""), amount);

        string Line(string name) => $"{name} {Formats.Grouped(amount)}";
    }

    private static void _FillSlotInfo(ScrollViewSlot_Collection slot, Data_CollectionInfo row)
    {
        var head = IsHead(row);
        var complete = head
            ? Me.CollectionContainer.IsAllComplete(row.Index)
            : Me.CollectionContainer.IsSingleOrSubComplete(row.Index);
        var price = DiaPriceOf(row);
        slot.Shift((GroupType)row.GroupType == GroupType.GroupType_Sub);
        if (head)
            slot.UpdateSlider(
                true,
                Me.CollectionContainer.GetChildCompleteCount(row.Index),
                Me.CollectionContainer.GetTotalChildItemCountByGroupIndex(row.GroupIndex)
            );
        else
            slot.UpdateSlider(true, Me.CollectionContainer.GetRegisterdCount(row.Index), row.DemandValue);
        slot.UpdateSubItemIcon(head);
        slot.UpdateBadgeActive(head && !complete && Me.CollectionContainer.IsChildCompletePossible(row.GroupIndex));
        slot.UpdateCompleteIconActive(complete);
        slot.UpdateBtnActive(eArgument._1, !head && !complete);
        slot.UpdateBtnEnable(
            eArgument._1,
            Me.CollectionContainer.IsSingleOrSubCollectionRegisterPossible(row),
            T_REFUSED_NOTHING_TO_ADD
        );
        slot.UpdateBtnActive(eArgument._2, price > 0 && !complete);
        slot.UpdateBtnLabel(eArgument._2, Formats.Grouped(price));
        slot.UpdateBtnEnable(eArgument._2, Holdings.Of(CurrencyType.Dia) >= price, T_MESSAGE_BOX_NOT_ENOUGH_MONEY);
        slot.SetSelected(slot.IsSelected());
    }

    private static string _FillConditionInfo(Data_CollectionInfo row)
    {
        (_ID_TextTable Name, int Level)[] demands = (SubCategoryType)row.SubCategoryType switch
        {
            _ when IsHead(row) => [],
            <= SubCategoryType.SubCategoryType_Acc =>
            [
                (T_COMMON_ENCHANT, row.Demand_ItemEnchant),
                (T_WINDOW_ITEM_CONTENTS_BREAKLIMIT, row.Demand_ItemBreak),
                (T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT, row.Demand_ItemPlusEnchant),
            ],
            SubCategoryType.SubCategoryType_Talisman => [(T_COMMON_ENCHANT, row.Demand_ItemEnchant)],
            _ => [],
        };
        var listed = string.Concat(
            demands
                .Where(demand => demand.Level > 0)
                .Select(demand => $"   {demand.Name.Text()} {Formats.Grouped(demand.Level)}")
        );
        return listed == ""
            ? ""
            : $"{T_WINDOW_ALLIANCE_CONDITION.Text().Tinted(Formats.Added)} : {listed.Tinted(Formats.Disabled)}";
    }

    private sealed record CollectionRewardInfo(string P_Reward_Title, int P_Count, string? P_Icon_name = null);
}
