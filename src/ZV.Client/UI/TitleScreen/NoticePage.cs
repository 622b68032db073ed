/*
 * Opens a web page through two static callbacks of WebviewManager, so one page can be followed at
 * a time. After a successful opening the closing of the page leads to closed; after a failure
 * closed runs directly. HookSiteFiling builds on Show and relies on closed running in both cases.
 */
namespace ZV.UI;

/// <summary>Web pages that the player only reads and closes.</summary>
internal static class NoticePage
{
    private const float SideMargin = 0.1f;

    /// <param name="closed">Also runs when the page cannot be opened.</param>
    public static void Show(
        string url,
        string title,
        float verticalMargin,
        string failureLog,
        Action closed,
        Action? opened = null
    )
    {
        WebviewManager.OpenCallback = success =>
        {
            if (success)
            {
                // Set only after success; a page that failed to open reports its end through the
                // direct call below.
                WebviewManager.CloseCallback = Close;
                opened?.Invoke();
                return;
            }

            Close();
            Logger.error(failureLog);
        };
        WebviewManager.ShowUrlPopupMargins(
            url,
            title,
            SideMargin,
            SideMargin,
            verticalMargin,
            verticalMargin,
            closeButtonVisible: true
        );

        void Close()
        {
            (WebviewManager.OpenCallback, WebviewManager.CloseCallback) = (null, null);
            // Runs after both callbacks are cleared, so that it may show another page without
            // wiping that page's callbacks.
            closed();
        }
    }

    /// <summary>Makes a button open the site-filing page, one at a time, with a frame behind it.</summary>
    public static void HookSiteFiling(SceneObject button, Label caption, SceneObject frame)
    {
        var isOpen = false;
        caption.Text = T_COMMON_CHINA_ICP.Text();
        button.OnTap(() =>
        {
            if (isOpen)
                return;

            // Set before Show, to ignore taps while the page loads; the closed action resets it
            // after a failure too.
            isOpen = true;
            Show(
                ServiceAddresses.Current.SiteFilingPage,
                caption.Text,
                0,
                "ICP 설정 페이지를 불러오는데 실패했다.",
                () =>
                {
                    isOpen = false;
                    frame.SetActive(false);
                },
                () => frame.SetActive(true)
            );
        });
    }
}
