namespace ZV.Sdk;

/// <summary>The publisher's accounts and pages, as far as this edition still asks for them.</summary>
public interface IPublisherSdk
{
    void SignIn(ProviderType provider);

    /// <param name="answered">Gets the device's account with that provider, or null.</param>
    void GetProviderInfo(ProviderType provider, Action<ProviderInfo?> answered);

    void ShowCustomView(string contentsKey, Action<ViewEvent> reported);
}
