namespace ZV.Network;

/// <summary>The login web service's paths.</summary>
public sealed class LoginWebService() : JsonService(TimeoutSeconds)
{
    public const string REQ_LOGIN_SUFFIX = "ReqLogin";
    public const string REQ_LOGIN_BY_ZALT_SUFFIX = "ReqLoginByZalt";
    public const string REQ_SERVER_GROUP_INFO_SUFFIX = "ReqGetServerGroupInfos";
    public const string REQ_SERVER_GROUP_INFO_ZALT_SUFFIX = "ReqGetServerGroupInfosByZalt";
    public const string REQ_MY_ACCOUNT_INFO_SUFFIX = "ReqMyAccountInfo";
    public const string REQ_ACCOUNT_FLAG_SUFFIX = "ReqGetAccountFlag";
    public const string REQ_WRITE_ACCOUNT_FLAG_SUFFIX = "ReqWriteAccountFlag";
    public const string REQ_PELLQUOR_EVENT_INFO_SUFFIX = "ReqPellquorEventInfo";
    public const string REQ_CN_MY_HERO_SERVER_INFO = "ReqCNMyHeroServerInfos";

    private const int TimeoutSeconds = 15;

    protected override Behaviour Poster
    {
        get
        {
            Login_WebPostRequest._createSingleton();
            return Login_WebPostRequest.Instance;
        }
    }
}
