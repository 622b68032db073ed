/*
 * Switches the HUD's banners by event kind or shop tab, manages the one helper card that shows
 * them, and handles clicks on it. Both updates find their banner through FindBanner, which fills
 * the container's list when it is empty. The click handler is hooked to HelperCard_Event in
 * prepare.
 */
using ZV.UI;

namespace ZV.Logic;

// The banners that take turns on the HUD's event card. The container rotates them; this switches them on and off.
public static partial class Events
{
    /// <summary>
    /// Changes only the first banner of that kind; without a match nothing is assigned.
    /// </summary>
    public static void UpdateEventBanner(EventType eventType, bool enable) =>
        FindBanner(row => row.EventType == (int)eventType)?.IsEnabled = enable;

    /// <summary>
    /// Reads the list as it stands without filling it, so an empty list gives false, as does being
    /// outside the open zone.
    /// </summary>
    public static bool IsEnabledEventBanner(EventType eventType) =>
        InOpenZone
        && Me.EventContainer.GetEventBannerList()
            .Exists(banner => banner.IsEnabled && banner.ZParamData.EventType == (int)eventType);

    /// <summary>A shop tab's banner shows while its goods can still be bought.</summary>
    public static void UpdateShopBanner(Shared.ShopGoods goods) =>
        FindBanner(row => row.ShopTabIndex == goods.TabIndex)?.IsEnabled = (BuyLimitType)goods.BuyLimitType switch
        {
            BuyLimitType.BLT_Forever or BuyLimitType.BLT_Day or BuyLimitType.BLT_Week or BuyLimitType.BLT_Month =>
                goods.BuyLimitUserCount < goods.BuyLimitValue1,
            BuyLimitType.BLT_Mission => goods.BuyLimitUserCount == 0,
            _ => true,
        };

    /// <summary>
    /// Reuses the first existing card, so repeated calls don't add more. The result is null while
    /// there is no card manager.
    /// </summary>
    public static HelperCard_Event? GetOrCreateEventHelperCard() =>
        WorldScreen.HelperCards?.GetAllHelperCardList<HelperCard_Event>().FirstOrDefault()
        ?? WorldScreen.HelperCards?.CreateHelperCard<HelperCard_Event>(
            HelperCard.Type.Event,
            HelperCardManager.HelperAttachLine.Top,
            true
        );

    public static void DeleteEventHelperCard()
    {
        if (WorldScreen.HelperCards?.GetAllHelperCardList<HelperCard_Event>().FirstOrDefault() is { } card)
            WorldScreen.HelperCards.DeleteHelperCard(card, true);
    }

    private static EventBannerInfo? FindBanner(Predicate<Data_EventBanner> match)
    {
        // Checked on each search, so callers need no set-up call before their first update.
        if (Me.EventContainer.GetEventBannerList().Count == 0)
            Me.EventContainer.InitEventBanner();
        return Me.EventContainer.GetEventBannerList().Find(banner => match(banner.ZParamData));
    }

    private static void _EventBannerClickCallback(EventBannerInfo? info)
    {
        // One pattern drops both a missing banner and one that is switched off.
        if (info is not { IsEnabled: true })
            return;

        // A row with event type 0 belongs to the shop, and its click does nothing unless the shop
        // window is there.
        if (info.ZParamData.EventType != 0)
            EventSpecial.OnEventSpecialButtonClick((EventType)info.ZParamData.EventType);
        else if (WorldScreen.Window(WinID.Shop) is not null)
            Shop.OpenPremiumShop(info.ShopOpenIndex);
    }
}
