namespace ZV.Sdk;

/// <summary>Writes events to the log and sends nothing. Keys and user ids are not written.</summary>
public sealed class LoggedAnalytics : IAnalyticsSdk, IAttributionSdk
{
    private Dictionary<string, object> _superProperties = [];

    public void Init(string appId, string receiver, bool writesLog) { }

    public void Init(string apiKey, string apiSecret) { }

    public void Login(string accountId) { }

    public void SetCustomUserId(string userId) { }

    public void SetSuperProperties(Dictionary<string, object> properties) => _superProperties = properties;

    public void Track(string name, Dictionary<string, object> properties) =>
        Log.Info($"Analytics: {name} {string.Join(' ', properties.Concat(_superProperties))}");
}
