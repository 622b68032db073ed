namespace ZV.Sdk;

/// <summary>A desktop has no publisher accounts; the publisher's views are pages in the browser.</summary>
public sealed class DesktopPublisher : IPublisherSdk
{
    public void SignIn(ProviderType provider) { }

    public void GetProviderInfo(ProviderType provider, Action<ProviderInfo?> answered) =>
        MainThread.Post(() => answered(null));

    public void ShowCustomView(string contentsKey, Action<ViewEvent> reported)
    {
        BrowserWebView.TryOpen(ServiceAddresses.Current.CustomViewPages + Uri.EscapeDataString(contentsKey));
        MainThread.Post(() => reported(ViewEvent.Open));
        MainThread.Post(() => reported(ViewEvent.Close));
    }
}
