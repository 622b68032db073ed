namespace ZV.UI;

/// <summary>
/// The costs of an exchange or a synthesis. Each setter tells whether there is such a trade and the player can pay.
/// </summary>
public sealed class WigExchangeEquipAndImmortalCostInfo : Widget
{
    private List<ExchangeEquipCostSlot> _exchangeEquipCostSlotList = [];

    public bool SetInfo(Item item) =>
        SmithyPrices.ForExchange(item) is { Materials: [var scales, var stones] } price
        && _exchangeEquipCostSlotList[0].SetItemCostSlot(scales.ItemID, scales.Count)
            & _exchangeEquipCostSlotList[1].SetItemCostSlot(stones.ItemID, stones.Count)
            & _exchangeEquipCostSlotList[2].SetItemCostSlot(price.Currency, price.Money);

    public bool SetInfo(int averageLevel) =>
        SmithyPrices.SynthesisAt(averageLevel) is { } row
        && SmithyPrices.ForSynthesis(row) is { Materials: [var orbs] } price
        && _exchangeEquipCostSlotList[0].SetItemCostSlot(price.Currency, price.Money)
            & _exchangeEquipCostSlotList[1].SetItemCostSlot(orbs.ItemID, orbs.Count);

    public void SetEmptyInfo() => _exchangeEquipCostSlotList.ForEach(slot => slot.Clear());
}
