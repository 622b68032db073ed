using ZV.UI;

namespace ZV.Sdk;

/// <summary>Hands pages to the system's browser, which the game can neither watch nor close.</summary>
public sealed class BrowserWebView : IWebView
{
    private WebViewHandler? _openPage;

    public void Show(WebPage page, WebViewHandler? handler)
    {
        if (!TryOpen(page.Url, page.TellsAddress, saysSo: page.CloseButtonVisible))
        {
            Report(handler, ViewEvent.Open, "The address is no web page.");
            return;
        }

        _openPage = handler;
        Report(handler, ViewEvent.Open);

        // Nobody will say when the player closes the page, so it counts as closed at once. Only where the close button
        // is one of the game's own does it stay open, until that is pressed.
        if (page.CloseButtonVisible)
            Close();
    }

    public void Close()
    {
        Report(_openPage, ViewEvent.Close);
        _openPage = null;
    }

    /// <summary>
    /// False for what is no web page. Where no browser shows it, the player learns its address instead.
    /// </summary>
    /// <param name="saysSo">
    /// Also tells the player that the page is in the browser, which may lie behind the game.
    /// </param>
    internal static bool TryOpen(string url, bool tellsAddress = true, bool saysSo = false)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            return false;

        var isOpen = Application.OpenUrl(url);
        if (tellsAddress && (saysSo || !isOpen))
            Prompts.Notice((isOpen ? T_WEBVIEW_IN_BROWSER : T_WEBVIEW_NO_BROWSER).Text(url));
        return true;
    }

    private static void Report(WebViewHandler? handler, ViewEvent type, string? error = null) =>
        MainThread.Post(() => handler?.Invoke(type, "", error));
}
