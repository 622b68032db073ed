/*
 * Turns screen ratios into pixel boxes, or asks for the full screen, and passes each page to
 * Sdks.WebView. The view's events come back through OnCallback, which hands them to two static
 * properties. One pair serves all pages, so setting the callbacks for a second page replaces those
 * of the first. ShowUnderButtons fills the pair before it opens its page, and empties it when that
 * page closes or fails to open.
 */
using ZV.Sdk;

namespace ZV;

/// <summary>Opens web pages, and relays their opening and closing. Whoever sets a callback also clears it.</summary>
public static class WebviewManager
{
    public const string BarColor = "#1E140C";

    /// <summary>
    /// Half the screen at most, so that two opposite margins cannot make a box of negative size: on
    /// a width of 1000, two ratios of 0.8 become 500 each and leave 0.
    /// </summary>
    private const float MaxMargin = 0.5f;
    private const float MinSize = 0.5f;
    private const float MaxSize = 0.9f;

    public static Action<bool>? OpenCallback { get; set; }
    public static Action? CloseCallback { get; set; }

    public static void ShowUrlFullScreen(string url, string title, string naviBarColor = BarColor) =>
        Sdks.WebView.Show(new(url, title, naviBarColor) { FullScreen = true }, OnCallback);

    public static void ShowUrlPopupDefault(string url, string title, string naviBarColor = BarColor) =>
        Sdks.WebView.Show(new(url, title, naviBarColor) { CustomScheme = "USER_ CUSTOM_SCHEME" }, OnCallback);

    /// <summary>Centred, and without events.</summary>
    public static void ShowUrlPopupPositionSize(
        string url,
        string title,
        float size_ratio,
        string naviBarColor = BarColor
    )
    {
        // A ratio outside the range is pulled in: on a screen of 1000 by 2000, 0.3 counts as 0.5
        // and gives a box of 500 by 1000 with its corner at (250, 500).
        var size = Math.Clamp(size_ratio, MinSize, MaxSize) * new Vector2(Screen.Width, Screen.Height);
        var corner = new Vector2(Screen.Width / 2, Screen.Height / 2) - size / 2;
        Sdks.WebView.Show(
            new(url, title, naviBarColor) { Box = ((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y) },
            null
        );
    }

    public static void ShowUrlPopupMargins(
        string url,
        string title,
        float left_ratio,
        float right_ratio,
        float top_ratio,
        float bottom_ratio,
        bool closeButtonVisible,
        string naviBarColor = BarColor,
        bool tellsAddress = true
    )
    {
        // The cast drops the fraction, so 0.25 of 1001 is 250. Width and height are then what the
        // margins leave, and the lost fraction goes to the page.
        static int Margin(float ratio, int whole) => (int)(Math.Clamp(ratio, 0, MaxMargin) * whole);

        var (left, top) = (Margin(left_ratio, Screen.Width), Margin(top_ratio, Screen.Height));
        var width = Screen.Width - left - Margin(right_ratio, Screen.Width);
        var height = Screen.Height - top - Margin(bottom_ratio, Screen.Height);
        Sdks.WebView.Show(
            new(url, title, naviBarColor)
            {
                Box = (left, top, width, height),
                CloseButtonVisible = closeButtonVisible,
                TellsAddress = tellsAddress,
            },
            OnCallback
        );
    }

    public static void OnCallback(ViewEvent type, string data, string? error)
    {
        // An opening is reported with or without an error, as true or false. A close that carries
        // an error is not relayed.
        if (type == ViewEvent.Open)
            OpenCallback?.Invoke(error is null);
        else if (type == ViewEvent.Close && error is null)
            CloseCallback?.Invoke();
    }

    public static void CloseWebView() => Sdks.WebView.Close();

    /// <summary>
    /// A page with room below it for the game's own buttons, which close it. It clears its callbacks itself.
    /// </summary>
    internal static void ShowUnderButtons(
        string url,
        _ID_TextTable title,
        float sideMargin,
        Action closed,
        Action<bool> opened,
        bool tellsAddress = true
    )
    {
        const float ButtonRoom = 0.3f;
        void Close()
        {
            (OpenCallback, CloseCallback) = (null, null);
            // Runs after the callbacks are cleared, so that closed may set callbacks for another
            // page without losing them.
            closed();
        }

        // CloseCallback is set once the page is open. A failed opening brings no close to wait
        // for, so Close runs at once, and opened(false) follows it.
        OpenCallback = success =>
        {
            if (success)
                CloseCallback = Close;
            else
                Close();
            opened(success);
        };
        ShowUrlPopupMargins(
            url,
            title.Text(),
            sideMargin,
            sideMargin,
            0,
            ButtonRoom,
            closeButtonVisible: false,
            tellsAddress: tellsAddress
        );
    }
}
