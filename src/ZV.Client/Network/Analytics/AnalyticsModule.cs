namespace ZV;

/// <summary>A service that takes named events.</summary>
public interface AnalyticsModule
{
    void Init();
    void SetUserID(string userID);
    void SendEvent(string key, string value, string name);
}
