namespace ZV.UI;

/// <summary>A place among the best players of a great battle, and its rewards.</summary>
public sealed class WigHeadBattleMVPRewardListItem : Widget
{
    private const float SlotScale = 0.4f;

    private SceneObject _rewardItem = null!;
    private Grid _grid = null!;
    private Label _lblRank = null!;

    public void SetRank(int rank) => _lblRank.Text = T_COMMON_RANKING.Text(rank);

    public void Reposition() => _grid.Reposition();

    /// <summary>Without an item, the amount is one of realm coins.</summary>
    public void SetReward(Data_Item? itemData, int amount)
    {
        var entry = _grid.AddRow(_rewardItem);
        entry.Part<Label>("lblAmount").Text = Formats.Grouped(amount);
        if (itemData is null)
            return;

        entry.Part<Element>("imgIcon").SetShown(false);
        ItemHelper
            .CreateItemSlot(entry.Part<Transform>("ItemSlotPosition"), SlotScale)
            .ShowReward(CostType.CT_Item, itemData.ID);
    }
}
