/*
 * Picks one of two design tables for a server record and hides the choice behind common
 * properties. A record with a product id is looked up among the goods sold for money, one without
 * among those sold for game currency, so at most one row is set. Properties read whichever row
 * exists and fall back to 0 or empty text. Without a row IsValid is false, and ShopTabInfo leaves
 * such goods out.
 */
using Shared;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>
/// The server's goods joined with their design row, whether they sell for money or for a game currency.
/// </summary>
public sealed class ShopGoodsInfo
{
    private const string UnknownStorePrice = "10元";

    private readonly Data_InAppPurchaseGoods? _dataIAPGoods;

    public ShopGoodsInfo(ShopGoods shopGoods)
    {
        ShopGoods = shopGoods;
        // SellLimitValue2 is taken as seconds left at this moment: 3600 puts the end one hour from
        // now.
        ExpireTime = Time.UtcNow.AddSeconds(shopGoods.SellLimitValue2);
        if (string.IsNullOrEmpty(shopGoods.ProductID))
            Data_ShopGoods = Design.GetData_ShopGoods(shopGoods.Index);
        else
            _dataIAPGoods = Design.GetData_InAppPurchaseGoods(shopGoods.Index);
    }

    public ShopGoods ShopGoods { get; }

    /// <summary>The end of the sale, in UTC.</summary>
    public DateTime ExpireTime { get; }
    public Data_ShopGoods? Data_ShopGoods { get; }

    public bool IsValid => IsIAPGoods || Data_ShopGoods is not null;
    public bool IsIAPGoods => _dataIAPGoods is not null;
    public bool IsOfferwall => ShopGoods.IsOfferwall;
    /// <summary>
    /// Free only while purchases remain: with a limit of 1, a count of 0 passes and a count of 1
    /// does not.
    /// </summary>
    public bool IsFree => SaleRules.IsFree(ShopGoods) && ShopGoods.BuyLimitUserCount < ShopGoods.BuyLimitValue1;
    public int GetMileageValue => ShopGoods.MileageAmount;

    public int GroupIndex => _dataIAPGoods?.GroupIndex ?? Data_ShopGoods?.GroupIndex ?? 0;
    public string ProductID => _dataIAPGoods?.ProductID ?? "";
    public int SalePriceAmount => Data_ShopGoods?.SalePriceAmount ?? 0;
    public int GoodsAmount => _dataIAPGoods?.GoodsAmount ?? Data_ShopGoods?.GoodsAmount ?? 0;
    public string GoodsBackgroundImage =>
        _dataIAPGoods?.GoodsBackgroundImage ?? Data_ShopGoods?.GoodsBackgroundImage ?? "";
    public string GoodsImage => _dataIAPGoods?.GoodsImage ?? Data_ShopGoods?.GoodsImage ?? "";
    public string GoodsCustomizeImagePrefab =>
        _dataIAPGoods?.GoodsCustomizeImagePrefab ?? Data_ShopGoods?.GoodsCustomizeImagePrefab ?? "";
    public string GoodsDesc => _dataIAPGoods?.GoodsDesc ?? Data_ShopGoods?.Desc ?? "";
    public MarketType MarketType => (MarketType?)_dataIAPGoods?.MarketType ?? MarketType.MT_ANDROID;
    /// <summary>
    /// The placeholder price appears while there is no store manager or it does not list the
    /// product.
    /// </summary>
    public string DisplayPrice =>
        IsIAPGoods ? IAPManager.Instance?.Products.GetValueOrDefault(ProductID)?.displayPrice ?? UnknownStorePrice : "";
}
