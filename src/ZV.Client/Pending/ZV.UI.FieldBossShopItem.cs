/*
 * Publishes buy and detail clicks through static callback fields.
 */
namespace ZV.UI;

public class FieldBossShopItem
{
    public static Action<FieldBossShopCellData>? ItemBuyClickCallback;

    public static Action<ZParamData_Ziv.CostType, int>? ItemDetailClickCallback;
}
