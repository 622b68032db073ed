namespace ZV.Network;

/// <summary>The login client of offline play.</summary>
public sealed class Login_Internal() : OfflineClient("로그인서버(WCF)"), ILogin;
