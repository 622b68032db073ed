namespace ZV.UI;

/// <summary>Goods of the boss shop, with the clock that their limit runs on.</summary>
public sealed class FieldBossShopCellData(ShopGoodsInfo goods, DateTime serverTimeNow, DateTime dailyResetTime)
    : IReuseCellData
{
    private readonly DateTime _listed = Time.UtcNow;

    public ShopGoodsInfo ShopGoodsInfo => goods;

    /// <summary>Runs on, as a row may scroll into view long after the list was made.</summary>
    public DateTime ServerTimeNow => serverTimeNow + (Time.UtcNow - _listed);

    public DateTime DailyResetTime => dailyResetTime;
}
