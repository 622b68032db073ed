namespace ZV.Sdk;

/// <summary>Shows one web page at a time over the game, without earlier cookies or cache.</summary>
public interface IWebView
{
    void Show(WebPage page, WebViewHandler? handler);
    void Close();
}

/// <param name="error">Null when all went well.</param>
public delegate void WebViewHandler(ViewEvent type, string data, string? error);

/// <summary>A page and its frame.</summary>
public sealed record WebPage(string Url, string Title, string NavigationBarColor)
{
    public bool FullScreen { get; init; }
    public bool CloseButtonVisible { get; init; } = true;

    /// <summary>Where no browser opens, the player is told the address. The game may have said it already.</summary>
    public bool TellsAddress { get; init; } = true;
    public string? CustomScheme { get; init; }

    /// <summary>In pixels from the top left corner; null leaves it to the web view.</summary>
    public (int X, int Y, int Width, int Height)? Box { get; init; }
}
