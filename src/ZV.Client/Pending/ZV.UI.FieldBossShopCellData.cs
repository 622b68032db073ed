namespace ZV.UI;

public class FieldBossShopCellData
{
    /// <summary>
    /// Null until the creator assigns it; null! only quiets the compiler.
    /// </summary>
    public ShopGoodsInfo ShopGoodsInfo = null!;
}
