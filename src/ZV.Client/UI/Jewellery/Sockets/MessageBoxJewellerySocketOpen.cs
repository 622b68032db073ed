namespace ZV.UI;

/// <summary>Asks for the gold and the drills that open sockets.</summary>
public sealed class MessageBoxJewellerySocketOpen : MessageBoxJewelleryExtract
{
    private Label _itemName = null!;
    private Picture _materialIcon = null!;
    private Label _materialLabel = null!;
    private Label _materialCostLabel = null!;
    private Table _materialTable = null!;

    public void Init(CurrencyType priceType, int itemID, int cost, string desc, int materialID, int materialCost)
    {
        _itemName.Text = Names.Item(materialID);
        var enough = ShowMaterial(_materialIcon, _materialLabel, _materialCostLabel, materialID, materialCost);
        _materialTable.Reposition();
        Offer(priceType, itemID, cost, desc, enough);
    }

    /// <summary>Shows how many are held of how many, and tells whether that is enough.</summary>
    internal static bool ShowMaterial(Picture icon, Label held, Label needed, int materialID, int count)
    {
        var owned = Holdings.CountOf(materialID);
        icon.ShowIcon(Design.GetData_Item(materialID)?.IconName);
        (held.Text, held.Color, needed.Text) = ($"{owned}", Formats.MetColor(owned >= count), $"/{count}");
        return owned >= count;
    }
}
