/*
 * Rotates the event banners on one helper card. InitEventBanner builds the list from design data,
 * then asks the server for the shop's goods to learn which tab position each shop banner opens.
 * After StartEventBanner, each tick of Update calls RotateBanners, which counts down the current
 * banner, moves on when its time is up and hands the result to ShowBanner. Banners that are not
 * enabled are skipped, and the card is removed once none is enabled.
 */
using Shared;
using ZV.UI;

namespace ZV;

// The banners that take turns on the event helper card, a step each second.
public sealed partial class EventContainer
{
    private const _ID_ShopBase PremiumShop = _ID_ShopBase.ShopBase_Premuim_1;

    private readonly List<EventBannerInfo> _eventBannerList = [];
    /// <summary>
    /// Survives a rebuild of the banner list, so it can point past the end until RotateBanners
    /// corrects it.
    /// </summary>
    private int _showEventBannerIndex;
    /// <summary>
    /// The banner now on the card, or null when there is none; it keeps the card from being set
    /// again at each step.
    /// </summary>
    private EventBannerInfo? _old_bannerInfo;
    private bool _isBannerStarted;

    public List<EventBannerInfo> GetEventBannerList() => _eventBannerList;

    public void InitEventBanner()
    {
        var tabs = GetShopTabs();
        _eventBannerList.Clear();
        foreach (
            var row in Design
                .GetAllData_EventBanner()
                .Values.Where(row => row.PopupOrder != 0)
                .OrderBy(row => row.PopupOrder)
        )
        {
            // A tab index of 0 names no tab and passes; a positive one must be among the shop's
            // tabs.
            if (row.ShopTabIndex > 0 && !tabs.Contains(row.ShopTabIndex))
                Logger.error("Event banner names the tab {1}, which {0} does not have.", PremiumShop, row.ShopTabIndex);
            else
                _eventBannerList.Add(new(row));
        }

        // Each of the goods in the answer looks for its banner, and comes back here while there are none: that would
        // never end.
        if (_eventBannerList.Count == 0)
            return;

        // The banners can already rotate before the answer comes. Until it succeeds, each
        // ShopOpenIndex stays 0.
        Server.ReqGetShopGoodsList(
            tabs,
            Prompts.Awaiting<Error_Shop, List<ShopGoods>, List<AdvertiseData>>(
                (error, goods, _) =>
                {
                    if (error == Error_Shop.SUCCESS)
                        LinkBannersToTabs(
                            Logic
                                .Shop.TabsOf((int)PremiumShop)
                                .FindAll(tab => goods.Exists(item => item.TabIndex == tab))
                        );
                }
            )
        );
    }

    public void StartEventBanner() => _isBannerStarted = true;

    /// <summary>Moves on to the next banner at the next step.</summary>
    public void ResetTime() => _eventBannerList.ElementAtOrDefault(_showEventBannerIndex)?.RemainShowTime = 0f;

    /// <summary>
    /// Stops the rotation until StartEventBanner is called again, while the banners and the
    /// position in the list stay.
    /// </summary>
    public void Reset()
    {
        _old_bannerInfo = null;
        _isBannerStarted = false;
    }

    private static List<int> GetShopTabs()
    {
        List<int> tabs = [];
        if (Design.GetData_ShopBase(PremiumShop)?.TabIDs is not { Length: > 0 } text)
            return tabs;

        // Bad parts are logged and zero or negative ones dropped, without losing the rest:
        // "3,x,0,5" gives 3 and 5.
        foreach (var (position, part) in text.Split(',').Index())
        {
            if (!int.TryParse(part, out var tab))
                Logger.error(
                    "_GetShopTabList Exception : i = {0}, tabIDs[{1}] = {2}, data.TabIDs = {3}",
                    position,
                    position,
                    part,
                    text
                );
            else if (tab > 0)
                tabs.Add(tab);
        }
        return tabs;
    }

    // The shop leaves out its empty tabs, so positions count only those with goods.
    private void LinkBannersToTabs(List<int> stockedTabs)
    {
        // With stocked tabs 4, 7 and 9, the banner for tab 7 gets position 1. Only the first
        // banner of a tab is linked.
        foreach (var (position, tab) in stockedTabs.Index())
            _eventBannerList.Find(banner => banner.ZParamData.ShopTabIndex == tab)?.ShopOpenIndex = position;
    }

    private void RotateBanners()
    {
        if (!_isBannerStarted || _eventBannerList.Count == 0)
            return;
        // The list may have become shorter since the last step.
        if (_showEventBannerIndex >= _eventBannerList.Count)
            _showEventBannerIndex = 0;

        var current = _eventBannerList[_showEventBannerIndex];
        // A ShowTime of 3 counts down to 2, 1 and 0 in three steps, and the fourth step moves on.
        if (current.RemainShowTime > 0f)
        {
            current.RemainShowTime--;
        }
        else
        {
            // Refills the time of the banner being left, so that it is ready for its next turn.
            current.RemainShowTime = current.ZParamData.ShowTime;
            _showEventBannerIndex = (_showEventBannerIndex + 1) % _eventBannerList.Count;
        }
        // Reads the index again, as it may have just moved on to another banner.
        ShowBanner(_eventBannerList[_showEventBannerIndex]);
    }

    private void ShowBanner(EventBannerInfo banner)
    {
        var row = banner.ZParamData;
        if (!banner.IsEnabled)
        {
            SkipBanner(banner);
        }
        else if (row.EventType > 0 == row.ShopTabIndex > 0)
        {
            // Reached when both are set or neither is, so the card could not tell what to open; it
            // keeps showing the banner before.
            Logger.error("Event banner {0} must have either an EventType or a ShopTabIndex.", row.Index);
        }
        else if (_old_bannerInfo?.ZParamData.Index != row.Index)
        {
            _old_bannerInfo = banner;
            Logic.Events.GetOrCreateEventHelperCard()?.SetCardInfo(banner);
        }
    }

    private void SkipBanner(EventBannerInfo banner)
    {
        // With no time left, the next step moves past this banner, so a disabled one costs a
        // single step.
        banner.RemainShowTime = 0f;
        // The card stays while another banner can still take it over, and there is nothing to
        // remove when none was shown.
        if (_old_bannerInfo is null || _eventBannerList.Exists(other => other.IsEnabled))
            return;

        _old_bannerInfo = null;
        Logic.Events.DeleteEventHelperCard();
    }
}
