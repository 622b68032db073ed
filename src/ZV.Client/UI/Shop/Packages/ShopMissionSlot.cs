/*
 * Draws a mission cell in one of two states: its title with three rewards, or its title with a
 * completion sprite in place of the reward grid. Which one applies is read from the player's shop
 * data on each draw, so redrawing the cell is enough to update it.
 */
using Shared;

namespace ZV.UI;

/// <summary>A mission of a package, and its rewards.</summary>
public sealed class ShopMissionSlot : RecordCell<WinShop.ShopMissionSlotCellData>
{
    private Label _title = null!;
    private List<ItemSlot> _rewardItemSlots = [];
    private Sprite _complete = null!;
    private Grid _rewardItemGrid = null!;

    protected override void Draw(WinShop.ShopMissionSlotCellData record)
    {
        var row = record.zparamData;
        var isReceived = Me.ShopDataContainer.GetShopMissionsData(row.Index)?.State == AchievementState.Received;
        _title.Text = Names.ShopMission(row.Index);
        _complete.ShowInsteadOf(_rewardItemGrid, isReceived);
        // The grid has just given way to the sprite, so its slots need no refill.
        if (isReceived)
            return;

        // Rewards are passed from the third to the first, so this order, not the column order,
        // reaches the slots.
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
        _complete.ShowLocalized(_ID_ResourceLocalization.RL_Complete_Mission);
    }
}
