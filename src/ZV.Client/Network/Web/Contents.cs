/*
 * Supplies the ContentWebService behind the contents client; connect takes only the address,
 * leaves port and connecting_callback unused, and returns false without a service.
 */
namespace ZV.Network;

/// <summary>The client of the server group's contents web service.</summary>
public sealed class Contents() : WebClient("컨텐츠서버(WCF)"), IContents
{
    public override bool connect(string address, int port = 0, Action<bool>? connecting_callback = null)
    {
        if (_service is null)
            return false;

        XRLLog.ContentsServerIP = UseAddress(address ?? "");
        return true;
    }

    protected override JsonService CreateService() => new ContentWebService();
}
