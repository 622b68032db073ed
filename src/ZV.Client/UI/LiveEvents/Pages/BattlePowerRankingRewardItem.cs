namespace ZV.UI;

/// <summary>A range of places and its reward.</summary>
public sealed class BattlePowerRankingRewardItem : RecordCell<BattlePowerRankingRewardItemData>
{
    private Sprite _rankIcon = null!;
    private Label _rankLabel = null!;
    private Label _currencyValue = null!;
    private Label _itemName = null!;
    private Picture _currencyIcon = null!;
    private ItemSlot _itemSlot = null!;

    protected override void Draw(BattlePowerRankingRewardItemData record)
    {
        var row = record.Row;
        var isOnePlace = row.RankMin == row.RankMax;
        _rankIcon.ShowPlace(
            _rankLabel,
            isOnePlace ? row.RankMin : 0,
            isOnePlace ? $"{row.RankMin}" : $"{row.RankMin} - {row.RankMax}"
        );

        var type = (CostType)row.RankRewardType;
        var isItem = type == CostType.CT_Item;
        _itemSlot.ShowInsteadOf(_currencyIcon, isItem);
        _itemName.Show(isItem ? Names.Item(row.RankReward) : null);
        _currencyValue.Show(isItem ? null : Formats.Grouped(row.RewardValue));
        if (isItem)
            Logic.Items.SetReward(_itemSlot, type, row.RankReward, 0);
        else if (CurrencyContainer.GetCostTypeInfo(type, row.RankReward) is { } currency)
            _currencyIcon.ShowIcon(currency.Icon);
        else
            Logger.error("No currency has the type {0} and the parameter {1}.", type, row.RankReward);
    }
}
