namespace ZV.UI;

/// <summary>The relics in the bag, in a grid as large as the bag.</summary>
public sealed class WigRelicItemArea : WigHaveItemArea
{
    // A bag that is just full needs no warning here: relics leave it.
    public void SetBagSize(int have, int max) =>
        labelSlotCount?.Text = have == max ? $"{have} / {max}" : Formats.Filled(have, max);

    public void BuildRelicItemGrid(List<Item> relics)
    {
        Fill<ItemCellData>(EntriesOf(relics), Holdings.Of(CurrencyType.InventorySize));
        EmptyText = T_RELIC_NONE;
        ShowEmptyText(relics.Count == 0);
    }
}
