using Shared;

namespace ZV.UI;

/// <summary>A mission of a package, and its rewards.</summary>
public sealed class ShopMissionSlot : RecordCell<WinShop.ShopMissionSlotCellData>
{
    private const _ID_ResourceLocalization Stamp = (_ID_ResourceLocalization)757859;
    private Label _title = null!;
    private List<ItemSlot> _rewardItemSlots = [];
    private Sprite _complete = null!;
    private Grid _rewardItemGrid = null!;

    protected override void Draw(WinShop.ShopMissionSlotCellData record)
    {
        var row = record.zparamData;
        var isReceived = Me.ShopDataContainer.GetShopMissionsData(row.Index)?.State == AchievementState.Received;
        _title.Text = Names.ShopMission(row.Index);
        _complete.SetShown(isReceived);
        _rewardItemGrid.SetShown(!isReceived);
        if (isReceived)
            return;

        _rewardItemSlots.ShowGoods(
            (row.RewardType_3, row.RewardParam_3, row.RewardAmount_3),
            (row.RewardType_2, row.RewardParam_2, row.RewardAmount_2),
            (row.RewardType_1, row.RewardParam_1, row.RewardAmount_1)
        );
        _rewardItemGrid.Reposition();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Utility.GetResourceLocalizationString(Stamp) is { Length: > 0 } sprite)
            _complete.SpriteName = sprite;
    }
}
