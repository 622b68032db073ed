using ZV.Sdk;
using ZV.UI;

namespace ZV;

/// <summary>The publisher's pages around the game: news, odds, schedules and legal notices.</summary>
public static class ZaltPromotion
{
    private const int NewsRegion = 100;

    /// <summary>The page of odds has been asked for and not closed.</summary>
    public static bool LoadedRandomInfo { get; set; }

    public static bool isEnableOfferwall() => false;

    /// <summary>This edition has no offerwall.</summary>
    public static void showOfferwall() { }

    /// <summary>The news badge is always on.</summary>
    public static void checkNews(Action<bool>? callback) => callback?.Invoke(true);

    /// <summary>A callback that is not given leaves the earlier one in place.</summary>
    public static void showNews(Action<bool>? openCallback = null, Action? closedCallback = null)
    {
        const float SideMargin = 0.1f;
        WebviewManager.OpenCallback = openCallback ?? WebviewManager.OpenCallback;
        WebviewManager.CloseCallback = closedCallback ?? WebviewManager.CloseCallback;
        var url = Design.GetData_LoginServerRegion(NewsRegion)?.GameNoticeURL ?? "";
        WebviewManager.ShowUrlPopupMargins(url, T_WEBVIEW_TITLE_NEWS.Text(), SideMargin, SideMargin, 0, 0, true);
    }

    public static void showProbabilityPopup() =>
        WebviewManager.ShowUnderButtons(
            ServiceAddresses.Current.ProbabilityPage,
            T_WEBVIEW_TITLE_PROBABILITY,
            sideMargin: 0.05f,
            closed: () => LoadedRandomInfo = false,
            opened: success =>
            {
                if (!success)
                    Logger.error("아이템 랜덤 확률 웹뷰를 불러오는데 실패했다.");
                LoadedRandomInfo = true;
            }
        );

    public static void showRightToCancel() => ShowCustomView("righttocancel");

    public static void showCommunity() => ShowCustomView("forum");

    public static void showOpenSource() => ShowCustomView("opensourcelicense");

    public static void showPellquorEvent(string contentsKey) => ShowCustomView(contentsKey);

    public static void showGuildWarSchedulePopup() => Sdks.Publisher.ShowCustomView("guild", OnViewEvent);

    private static void ShowCustomView(string contentsKey)
    {
        Prompts.BeginWait(timed: false);
        Sdks.Publisher.ShowCustomView(contentsKey, OnViewEvent);
    }

    // Power saving must not start while the player reads.
    private static void OnViewEvent(ViewEvent type)
    {
        Prompts.EndWait();
        if (type == ViewEvent.Open)
            Logic.PowerSaveMode.RequireTime = 0;
        else if (type == ViewEvent.Close)
            Logic.PowerSaveMode.InitRequireTime();
    }
}
