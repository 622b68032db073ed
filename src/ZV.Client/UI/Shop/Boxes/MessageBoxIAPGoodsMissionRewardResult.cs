namespace ZV.UI;

/// <summary>Up to three rewards of a package's mission.</summary>
public sealed class MessageBoxIAPGoodsMissionRewardResult : MessageBox
{
    private Grid _itemGrid = null!;
    private List<ItemSlot> _itemSlots = [];

    public void SetInfo(
        int rewardType_1,
        int rewardParam_1,
        int rewardAmount_1,
        int rewardType_2,
        int rewardParam_2,
        int rewardAmount_2,
        int rewardType_3,
        int rewardParam_3,
        int rewardAmount_3
    )
    {
        _itemSlots.ShowGoods(
            (rewardType_1, rewardParam_1, rewardAmount_1),
            (rewardType_2, rewardParam_2, rewardAmount_2),
            (rewardType_3, rewardParam_3, rewardAmount_3)
        );
        _itemGrid.Reposition();
    }
}
