namespace ZV.UI;

/// <summary>The rewards of an entry that has just been completed.</summary>
public sealed class MessageBoxCollectionRegistResult : MessageBox
{
    private ItemSlot _itemSlot = null!;
    private Label _itemName = null!;
    private Label _rewardInfo = null!;

    public void SetRewardInfo(Data_CollectionInfo data_collection_info)
    {
        var row = data_collection_info;
        SetItemSlot(Design.GetData_Item(row.Demand_ItemID), 0);
        _itemName.Text = Names.Item(row.Demand_ItemID);
        _rewardInfo.Text =
            (row.StatID != 0 ? Line(WinCollectionDetail.StatLine(row)) : "")
            + Reward(row.RewardType1, row.RewardParam1, row.RewardValue1)
            + Reward(row.RewardType2, row.RewardParam2, row.RewardValue2);

        static string Line(string reward) => reward.Tinted(WinCollectionDetail.RewardColor) + "\n";

        static string Reward(int type, int itemID, int amount) =>
            type > 0
                ? Line($"{(itemID != 0 ? Names.Item(itemID) : T_COMMON_GOLD.Text())} {Formats.Grouped(amount)}")
                : "";
    }

    public void SetItemSlot(Data_Item? itemData, int amount) => _itemSlot.SetInfo(itemData, amount);
}
