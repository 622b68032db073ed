namespace ZV.UI;

/// <summary>
/// How something that can be bought or won is shown: an item, a mount, wings, a costume, a fairy or a currency.
/// </summary>
public sealed record GoodsLook(string Name, string Icon, int Grade = 1, int SubGrade = 0)
{
    /// <summary>Null when there is no such row. A currency needs no id.</summary>
    public static GoodsLook? Of(CurrencyType type, int id) =>
        type switch
        {
            CurrencyType.Item => Design.GetData_Item(id) is { } item
                ? new(Names.Item(id), item.IconName, item.Grade, item.EquipmentSubGrade)
                : null,
            CurrencyType.Ride => Design.GetData_RideInfo(id) is { } ride
                ? new(Names.Ride(id), ride.IconName, ride.RideStar)
                : null,
            CurrencyType.Wing => Design.GetData_WingInfo(id) is { } wing
                ? new(Names.Wing(id), wing.IconName, wing.Grade)
                : null,
            CurrencyType.Costume => Design.GetData_CostumeInfo(id) is { } costume
                ? new(Names.Costume(id), costume.IconName)
                : null,
            CurrencyType.Fairy => Design.GetData_Fairy(id) is { } fairy ? new(Names.Fairy(id), fairy.IconName) : null,
            _ => CurrencyContainer.GetCostTypeInfo(type) is { } currency
                ? new(Names.Currency(type), currency.Icon)
                : null,
        };

    public void ShowIn(ItemSlot slot)
    {
        slot.SetIcon(Icon);
        slot.SetGrade(Grade, SubGrade);
    }
}
