namespace ZV.Sdk;

/// <summary>Tells which adverts brought which players.</summary>
public interface IAttributionSdk
{
    void Init(string apiKey, string apiSecret);
    void SetCustomUserId(string userId);
    void Track(string name, Dictionary<string, object> properties);
}
