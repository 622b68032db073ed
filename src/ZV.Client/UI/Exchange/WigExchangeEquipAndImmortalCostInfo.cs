namespace ZV.UI;

/// <summary>The costs of an exchange or a synthesis. Each setter tells whether there is such a trade and the player can pay.</summary>
public sealed class WigExchangeEquipAndImmortalCostInfo : Widget
{
    private List<ExchangeEquipCostSlot> _exchangeEquipCostSlotList = [];

    public bool SetInfo(int grade, int subGrade, int middleCategory, int subCategory) =>
        Design.data_ItemEquipmentExchange.Values.FirstOrDefault(each =>
            (each.ItemGrade, each.EquipmentSubGrade, each.ItemMiddleCategory, each.ItemSubCategory)
            == (grade, subGrade, middleCategory, subCategory)
        )
            is { } row
        && _exchangeEquipCostSlotList[0].SetItemCostSlot(row.MaterialItem01, row.MaterialItem01_Value)
            & _exchangeEquipCostSlotList[1].SetItemCostSlot(row.MaterialItem02, row.MaterialItem02_Value)
            & _exchangeEquipCostSlotList[2].SetItemCostSlot(CurrencyType.Gold, row.Cost_Gold);

    public bool SetInfo(int averageLevel) =>
        Design.data_ImmortalDragonBloodSynthesis.Values.FirstOrDefault(each => each.AverageLv == averageLevel)
            is { } row
        && _exchangeEquipCostSlotList[0].SetItemCostSlot(CurrencyType.Gold, row.Cost_Amount)
            & _exchangeEquipCostSlotList[1].SetItemCostSlot(row.Material_ZparamID, row.Material_Amount);

    public void SetEmptyInfo() => _exchangeEquipCostSlotList.ForEach(slot => slot.Clear());
}
