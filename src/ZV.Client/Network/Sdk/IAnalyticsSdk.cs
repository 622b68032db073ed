namespace ZV.Sdk;

/// <summary>Collects what players do.</summary>
public interface IAnalyticsSdk
{
    void Init(string appId, string receiver, bool writesLog);
    void Login(string accountId);

    /// <summary>Sent along with every later event.</summary>
    void SetSuperProperties(Dictionary<string, object> properties);
    void Track(string name, Dictionary<string, object> properties);
}
