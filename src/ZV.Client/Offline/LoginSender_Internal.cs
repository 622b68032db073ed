/*
 * Builds the answers of the login service inside the client and hands them to the caller's
 * callback through OfflineReply.Send. Both login requests store the chosen server group in
 * OfflineAccount.LastServer. The group list and the list of heroes by server read it back, so what
 * they report depends on whether a login came before.
 */
using SharedWeb;

namespace ZV.Network;

/// <summary>The login service of offline play, which lets everybody in.</summary>
public sealed class LoginSender_Internal : LoginSender
{
    private const int LoginKey = 1;
    private const int GroupCount = 10;
    private const int GroupCapacity = 1000;
    private const int RecommendedGroups = 4;

    public override void ReqLogin(
        LoginType login_type,
        string auth_key,
        int serviceGroupId,
        Action<ResLogin>? callback
    ) =>
        OfflineReply.Send(
            callback,
            () =>
            {
                OfflineAccount.LastServer = (short)serviceGroupId;
                return new() { LoginKey = LoginKey };
            }
        );

    public override void ReqLoginByZalt(
        string authorization_token,
        string appid,
        string did,
        long player_id,
        int serviceGroupId,
        DeviceInfo userDeviceInfo,
        Action<ResLoginByZALT>? callback
    ) =>
        OfflineReply.Send(
            callback,
            () =>
            {
                OfflineAccount.LastServer = (short)serviceGroupId;
                return new() { LoginKey = LoginKey };
            }
        );

    public override void ReqGetServerGroupInfos(string nPlayerID, Action<ResGetServerGroupInfos>? callback) =>
        OfflineReply.Send(callback, () => ServerGroups());

    public override void ReqGetServerGroupInfosByZalt(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        Action<ResGetServerGroupInfos>? callback
    ) => OfflineReply.Send(callback, () => ServerGroups());

    public override void ReqGetAccountFlag(
        string token,
        string appID,
        string dID,
        long nPlayerID,
        Action<ResGetAccountFlag?>? callback
    ) => OfflineReply.Send(callback, () => new());

    public override void ReqCNMyHeroServerInfos(string PlayerID, Action<ResCNMyHeroServerInfos?>? callback) =>
        OfflineReply.Send(callback, () => new() { cnMyHeroServerInfoList = [.. HeroesByServer()] });

    /// <summary>
    /// Answers with null instead of an empty record; the callback's type allows it, so callers have
    /// to check.
    /// </summary>
    public override void ReqMyAccountInfo(long nPlayerID, Action<ResMyAccountInfo?>? callback) =>
        OfflineReply.Send(callback, () => null);

    /// <summary>The heroes belong to the server that the player has been on.</summary>
    private static IEnumerable<CNMyHeroServerInfoData> HeroesByServer()
    {
        // Zero stands for no server recorded yet. The list then stays empty even if the account
        // has heroes, because there is no group to file them under.
        if (OfflineAccount.LastServer == 0)
            yield break;

        // CountBy yields just the realms that occur, so the lookups below fall back to 0. Two
        // Verere heroes and no Zivaradi give HeroCount 2 and HeroCount_2 0, with AllianceType_2
        // set to None.
        var realms = OfflineAccount.ListHeroes().CountBy(hero => (AllianceType)hero.AllianceType).ToDictionary();
        var verere = realms.GetValueOrDefault(AllianceType.Verere);
        var zivaradi = realms.GetValueOrDefault(AllianceType.Zivaradi);
        yield return new()
        {
            ServerGroupID = OfflineAccount.LastServer,
            AllianceType = (int)(verere > 0 ? AllianceType.Verere : AllianceType.None),
            HeroCount = verere,
            AllianceType_2 = (int)(zivaradi > 0 ? AllianceType.Zivaradi : AllianceType.None),
            HeroCount_2 = zivaradi,
        };
    }

    /// <summary>
    /// The groups get the ids 1 to 10, of which 1 to 4 are recommended. Load, hero count and
    /// alliance are drawn anew on each call, so two requests can differ, and the HeroCount here has
    /// no tie to the account's heroes that HeroesByServer counts.
    /// </summary>
    private static ResGetServerGroupInfos ServerGroups() =>
        new()
        {
            LastSGID = OfflineAccount.LastServer,
            ServerGroupList =
            [
                .. Enumerable
                    .Range(1, GroupCount)
                    .Select(id => new ResGetServerGroupInfos_ServerGroupData
                    {
                        ID = (short)id,
                        IsRecommand = id <= RecommendedGroups,
                        MaxUser = GroupCapacity,
                        CurUser = Rng.Range(0, GroupCapacity),
                        URL = "",
                        HeroCount = Rng.Range(0, 3),
                        AllianceType = Rng.Range(1, 3),
                    }),
            ],
        };
}
