using SharedWeb;
using ZV.Wq;
using static ZV.Network.LoginWebService;

namespace ZV.Network;

/// <summary>Builds and posts the login service's records. Without a service it answers nothing.</summary>
public class LoginSender : Sender, ILoginSender
{
    /// <summary>In place of the last server group, this marks a server list that timed out.</summary>
    public const short TimedOutGroupID = -99;

    private const int AccountListTimeoutSeconds = 30;

    private LoginWebService? _service;

    public override void init(object? service, IsConnected connected_callback, LoggingCallback logging_callback) =>
        _service = (LoginWebService?)service;

    public virtual void ReqLogin(
        LoginType login_type,
        string auth_key,
        int serviceGroupId,
        Action<ResLogin>? callback
    ) =>
        _service?.Post(
            REQ_LOGIN_SUFFIX,
            new ReqLogin
            {
                LoginType = login_type,
                UserId = auth_key,
                PlatformId = WqPluginManager.PlatformId,
                Timestamp = WqPluginManager.TimeStamp,
                Sign = WqPluginManager.Sign,
                ServiceGroupID = serviceGroupId,
                Version = Version.BuildNumber,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure), ResponseCode = failure.ResponseCode }
        );

    public virtual void ReqLoginByZalt(
        string authorization_token,
        string appid,
        string did,
        long player_id,
        int serviceGroupId,
        DeviceInfo userDeviceInfo,
        Action<ResLoginByZALT>? callback
    ) =>
        _service?.Post(
            REQ_LOGIN_BY_ZALT_SUFFIX,
            new ReqLoginByZALT
            {
                Auth_Token = authorization_token,
                AppID = appid,
                DID = did,
                PlayerID = player_id,
                ServiceGroupID = serviceGroupId,
                Version = Version.BuildNumber,
                UserDeviceInfo = userDeviceInfo,
            },
            callback,
            failure => new() { ErrorResult = ResultOf(failure), ResponseCode = failure.ResponseCode }
        );

    public virtual void ReqGetServerGroupInfos(string nPlayerID, Action<ResGetServerGroupInfos>? callback) =>
        _service?.Post(
            REQ_SERVER_GROUP_INFO_SUFFIX,
            new ReqGetServerGroupInfos { PlayerID = nPlayerID },
            callback,
            NoGroups
        );

    public virtual void ReqGetServerGroupInfosByZalt(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        Action<ResGetServerGroupInfos>? callback
    ) =>
        _service?.Post(
            REQ_SERVER_GROUP_INFO_ZALT_SUFFIX,
            new ReqGetServerGroupInfosByZalt
            {
                Token = token,
                AppID = appID,
                DID = dID,
                PlayerID = nPlayerID,
            },
            callback,
            NoGroups
        );

    public virtual void ReqMyAccountInfo(long nPlayerID, Action<ResMyAccountInfo?>? callback) =>
        _service?.Post(
            REQ_MY_ACCOUNT_INFO_SUFFIX,
            new ReqMyAccountInfo { PlayerID = nPlayerID },
            callback,
            _ => null,
            AccountListTimeoutSeconds
        );

    public virtual void ReqGetAccountFlag(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        Action<ResGetAccountFlag?>? callback
    ) =>
        _service?.Post(
            REQ_ACCOUNT_FLAG_SUFFIX,
            new ReqGetAccountFlag
            {
                Token = token,
                AppID = appID,
                DID = dID,
                PlayerID = nPlayerID,
            },
            callback,
            _ => null
        );

    public virtual void ReqWriteAccountFlag(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        byte flags,
        Action<ResWriteAccountFlag?>? callback
    ) =>
        _service?.Post(
            REQ_WRITE_ACCOUNT_FLAG_SUFFIX,
            new ReqWriteAccountFlag
            {
                Token = token,
                AppID = appID,
                DID = dID,
                PlayerID = nPlayerID,
                Flags = flags,
            },
            callback,
            _ => null
        );

    public virtual void ReqPellquorEventInfo(
        string token,
        string appID,
        string dID,
        int serviceGroupID,
        long playerID,
        Action<ResPellquorEventInfo?>? callback
    ) =>
        _service?.Post(
            REQ_PELLQUOR_EVENT_INFO_SUFFIX,
            new ReqPellquorEventInfo
            {
                Token = token,
                AppID = appID,
                DID = dID,
                ServiceGroupID = serviceGroupID,
                PlayerID = playerID,
            },
            callback,
            _ => null
        );

    public virtual void ReqCNMyHeroServerInfos(string PlayerID, Action<ResCNMyHeroServerInfos?>? callback) =>
        _service?.Post(
            REQ_CN_MY_HERO_SERVER_INFO,
            new ReqCNMyHeroServerInfos { PlayerID = PlayerID },
            callback,
            _ => null
        );

    private static Error_Login ResultOf(WebFailure failure) =>
        failure.TimedOut ? Error_Login.FAILED_TIMEOUT : Error_Login.FAILED_ETC;

    private static ResGetServerGroupInfos NoGroups(WebFailure failure) =>
        new() { LastSGID = failure.TimedOut ? TimedOutGroupID : default, ResponseCode = failure.ResponseCode };
}
