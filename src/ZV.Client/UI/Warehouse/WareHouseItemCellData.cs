namespace ZV.UI;

/// <summary>A cell of one of the warehouse window's two grids.</summary>
public sealed class WareHouseItemCellData : ItemCellData
{
    public bool unlocked = true;
    public ItemContainer.ContainerType itemContainerType;
}
