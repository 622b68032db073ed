namespace ZV.Sdk;

/// <summary>
/// The outside services that the bridges talk to. A port to another platform replaces them before start-up.
/// </summary>
public static class Sdks
{
    public static IChannelSdk Channel { get; set; } = new DesktopChannel();
    public static IPublisherSdk Publisher { get; set; } = new DesktopPublisher();
    public static IStore Store { get; set; } = new DesktopStore();
    public static IWebView WebView { get; set; } = new BrowserWebView();
    public static IAnalyticsSdk Analytics { get; set; } = new LoggedAnalytics();
    public static IAttributionSdk Attribution { get; set; } = new LoggedAnalytics();
}
