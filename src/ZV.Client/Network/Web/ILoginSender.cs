using SharedWeb;

namespace ZV.Network;

/// <summary>
/// The login service's requests. Each calls back once: after a failure with a record that says so, or with null.
/// </summary>
public interface ILoginSender : ISender
{
    void ReqLogin(LoginType login_type, string auth_key, int serviceGroupId, Action<ResLogin>? callback);
    void ReqLoginByZalt(
        string authorization_token,
        string appid,
        string did,
        long player_id,
        int serviceGroupId,
        DeviceInfo userDeviceInfo,
        Action<ResLoginByZALT>? callback
    );
    void ReqGetServerGroupInfos(string nPlayerID, Action<ResGetServerGroupInfos>? callback);
    void ReqGetServerGroupInfosByZalt(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        Action<ResGetServerGroupInfos>? callback
    );
    void ReqMyAccountInfo(long nPlayerID, Action<ResMyAccountInfo?>? callback);
    void ReqGetAccountFlag(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        Action<ResGetAccountFlag?>? callback
    );
    void ReqWriteAccountFlag(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        byte flags,
        Action<ResWriteAccountFlag?>? callback
    );
    void ReqPellquorEventInfo(
        string token,
        string appID,
        string dID,
        int serviceGroupID,
        long playerID,
        Action<ResPellquorEventInfo?>? callback
    );
    void ReqCNMyHeroServerInfos(string PlayerID, Action<ResCNMyHeroServerInfos?>? callback);
}
