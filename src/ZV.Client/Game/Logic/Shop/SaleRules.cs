using Shared;

namespace ZV;

/// <summary>Whether the player can buy goods, and what limits them.</summary>
public static class SaleRules
{
    private const int AccountWide = 2;

    public static bool IsOwned(ShopGoods goods)
    {
        var id = goods.GoodsInfo.Param;
        return CurrencyContainer.ConvertToCurrencyType(goods.GoodsInfo) switch
        {
            CurrencyType.Ride => Design.GetData_RideInfo(id) is not null && Me.RideContainer.IsSummonRideZParamID(id),
            CurrencyType.Wing => Design.GetData_WingInfo(id) is not null && Me.WingContainer.HasWingCheckByZParamID(id),
            CurrencyType.Costume => Design.GetData_CostumeInfo(id) is not null
                && Me.CostumeContainer.GetHaveCostumeList().ContainsKey(id),
            CurrencyType.Fairy => Design.GetData_Fairy(id) is not null
                && Me.FairyContainer.FindFairyInfoByZParamID(id).IsObtained,
            _ => false,
        };
    }

    public static bool IsSoldOut(ShopGoods goods) =>
        (BuyLimitType)goods.BuyLimitType switch
        {
            BuyLimitType.BLT_NoneType => false,
            BuyLimitType.BLT_Mission => goods.BuyLimitUserCount == 1,
            _ => goods.BuyLimitUserCount >= goods.BuyLimitValue1,
        };

    public static bool HasSaleEnded(ShopGoodsInfo info) =>
        (SellLimitType)info.ShopGoods.SellLimitType switch
        {
            SellLimitType.SLT_Season or SellLimitType.SLT_Time => info.ExpireTime < Time.UtcNow,
            SellLimitType.SLT_Server => info.ShopGoods.SellLimitValue2 < 1,
            _ => false,
        };

    /// <param name="buyableHero">The number of a class, from 1; 0 for all of them.</param>
    public static bool FitsHero(int buyableHero) =>
        Logic.HeroClass.All.ElementAtOrDefault(buyableHero - 1) is not { } wanted || wanted.ID == Me.CurrentHeroID;

    /// <param name="fee">For delivery, on top of each price.</param>
    public static long TotalOf(ShopGoods goods, int fee, int count = 1) => count * ((long)goods.PriceInfo.Amount + fee);

    public static bool Covers(ShopGoods goods, int fee, int count = 1) =>
        Holdings.Of(CurrencyContainer.ConvertToCurrencyType(goods.PriceInfo)) >= TotalOf(goods, fee, count);

    /// <summary>Whether the player can have it now, from a shelf.</summary>
    public static bool IsOffered(ShopGoodsInfo info) =>
        !IsOwned(info.ShopGoods)
        && !IsSoldOut(info.ShopGoods)
        && !HasSaleEnded(info)
        && FitsHero(info.ShopGoods.BuyAbleHero)
        && !info.IsOfferwall;

    public static bool IsFree(ShopGoods goods) => (CostType)goods.PriceInfo.Type == CostType.CT_None;

    public static bool IsPricedInDia(ShopGoods goods) =>
        CurrencyContainer.ConvertToCurrencyType(goods.PriceInfo) == CurrencyType.Dia;

    public static bool IsAccountWide(ShopGoods goods) => goods.BuyAttribution == AccountWide;

    /// <summary>Null for a limit that is never reset.</summary>
    public static double? SecondsToReset(int buyLimitType) =>
        Me.TimeContainer.DailyResetTimeInfo is { } reset
            ? SecondsToReset(buyLimitType, reset.ServerTimeNow, reset.DailyResetTime)
            : null;

    /// <inheritdoc cref="SecondsToReset(int)"/>
    public static double? SecondsToReset(int buyLimitType, DateTime now, DateTime dailyReset)
    {
        var (hour, minute) = (dailyReset.Hour, dailyReset.Minute);
        TimeSpan? left = (BuyLimitType)buyLimitType switch
        {
            BuyLimitType.BLT_Day => Utility.GetClosestRemainTime_TimeOfDay(now, hour, minute),
            BuyLimitType.BLT_Week => Utility.GetClosestRemainTime_DayOfWeek(now, DayOfWeek.Monday, hour, minute),
            BuyLimitType.BLT_Month => Utility.GetClosestRemainTime_FristDayOfMonth(now, hour, minute),
            _ => null,
        };
        return left is { } span ? Math.Max(0, span.TotalSeconds) : null;
    }

    /// <summary>The content that a tab waits for, while it does.</summary>
    public static ContentsInfo? LockOf(Data_ShopTab tab) =>
        Design.GetData_ContentsControll(tab.ContentsControllID) is { } row
        && ContentsGate.InfoOf((ContentsType)row.ContentsType) is { } content
        && !(content.isServerOpen && content.isOpen)
            ? content
            : null;
}
