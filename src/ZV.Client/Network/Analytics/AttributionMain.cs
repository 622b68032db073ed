using System.Security.Cryptography;
using System.Text;
using ZV.Sdk;

namespace ZV;

/// <summary>Reports to the service that tells which adverts brought which players.</summary>
public sealed class AttributionMain : AnalyticsModule
{
    public void Init() =>
        Sdks.Attribution.Init(ServiceAddresses.Current.AttributionKey, ServiceAddresses.Current.AttributionSecret);

    /// <param name="userID">The sign-in key. Only its digest leaves, which tells players apart as well.</param>
    public void SetUserID(string userID) =>
        Sdks.Attribution.SetCustomUserId(Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(userID))));

    public void SendEvent(string key, string value, string name)
    {
        Logger.debug("SLOG : {0} | {1}", key, value);
        Sdks.Attribution.Track(name, new() { [key] = value });
    }
}
