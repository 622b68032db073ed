namespace ZV.Network;

/// <summary>The client of the service region's login web service.</summary>
public sealed class Login() : WebClient("로그인서버"), ILogin
{
    public void reinit() => init();

    public override bool connect(string address, int port = 0, Action<bool>? connecting_callback = null)
    {
        if (_service is null)
            Logger.error("로그인 웹 서비스가 초기화 되지 않음.");
        if (_service is null || string.IsNullOrEmpty(address))
            return false;

        XRLLog.LoginServerIP = UseAddress(address);
        return true;
    }

    protected override JsonService CreateService() => new LoginWebService();
}
