/*
 * Answers the web requests that lead a client from login to the game server. The constructor
 * registers one answer per path, and these share the hero list, the maintenance switch and the
 * current login key. ReqLogin issues a key, Admit checks it on later requests, and PointToGame
 * passes it to the game server along with the addresses to connect to. Heroes come from the
 * client's request or from a test, and both ways go through AddHero.
 */
using System.Net;
using SharedWeb;

namespace ZV.TestServer;

/// <summary>
/// The login and contents web services: one server group, and one account that starts without heroes.
/// </summary>
public sealed class AccountService
{
    /// <summary>The sample's region whose groups are checked for maintenance.</summary>
    public const int Region = 100;
    public const byte FirstRealm = 1;

    private const short Group = 1;
    private const long AccountIdx = 7;
    private const int Places = 100;

    private readonly Servers _servers;
    private readonly List<HeroData> _heroes = [];
    /// <summary>
    /// Rises with each login and each ForgetLogins, so only the latest key is accepted. After two
    /// logins the keys were 1 and 2, and a request with 1 gets FAILED_LOGINKEY.
    /// </summary>
    private int _loginKey;

    public AccountService(Servers servers)
    {
        _servers = servers;
        // Web has to exist by now, while Game is read only when a hero is added or a client is
        // pointed to it.
        var web = servers.Web;
        web.Serve("HeartBeat", "");
        web.Answer<ReqCNMaintenanceInfo>(
            "check",
            _ => new ResCNMaintenanceInfo
            {
                cnMaintenanceInfoList = [new() { groupID = Group, isMaintenance = InMaintenance }],
            }
        );
        web.Answer<ReqGetServerGroupInfos>(
            "ReqGetServerGroupInfos",
            _ => new ResGetServerGroupInfos
            {
                ServerGroupList =
                [
                    new()
                    {
                        ID = Group,
                        ServerName = "Loopback",
                        MaxUser = Places,
                        URL = web.Address,
                    },
                ],
            }
        );
        web.Answer<ReqCNMyHeroServerInfos>("ReqCNMyHeroServerInfos", _ => new ResCNMyHeroServerInfos());
        web.Answer<ReqPellquorEventInfo>("ReqPellquorEventInfo", _ => new ResPellquorEventInfo());
        web.Answer<ReqLogin>("ReqLogin", _ => new ResLogin { LoginKey = ++_loginKey });
        web.Answer<ReqAccountInfo>("ReqAccountInfo", request => ListAccounts(request.LoginKey));
        web.Answer<ReqGetHeroList>(
            "ReqGetHeroList",
            request => new ResGetHeroList
            {
                ErrorResult = Admit(request.LoginKey),
                AllianceType = Realm,
                HeroList = _heroes,
            }
        );
        // The path and the request type order their words differently, so one can't be derived
        // from the other.
        web.Answer<ReqHeroCreate>("ReqCreateHero", Create);
        web.Answer<ReqCNPayRoleInfo>("ReqCNPayRoleInfo", _ => new ResCNPayRoleInfo());
        web.Answer<ReqConnEvent>("ReqConnEvent", _ => new ResConnEvent());
        web.Answer<ReqGameServerInfo>("ReqGameServerInfo", request => PointToGame(request.LoginKey));
    }

    public bool InMaintenance { get; set; }

    /// <summary>Names the web chat service as the chat's address, for a client that is set to use it.</summary>
    public bool OffersWebChat { get; set; }

    /// <summary>
    /// The first hero settles the realm of the account; it is 0 while there are no heroes.
    /// </summary>
    private byte Realm => _heroes.FirstOrDefault()?.AllianceType ?? 0;

    /// <summary>Adds a hero, as creating one in the lobby would.</summary>
    public Character AddHero(_ID_Hero heroClass, string name, byte realm = FirstRealm, HeroShapeData? shape = null)
    {
        // The new hero is built before it joins the list, so the first gets HIDX 1 and the second
        // 2. Heroes are never removed, which keeps these unique.
        _heroes.Add(
            new()
            {
                HIDX = _heroes.Count + 1,
                ZParamID = (int)heroClass,
                HeroName = name,
                AllianceType = realm,
                Level = 1,
                LastZoneZParamID = (int)(realm == FirstRealm ? _ID_Map.WM_Grass_01 : _ID_Map.WM_B_Grass_01),
                HeroShapeData = shape ?? new(),
            }
        );
        // The game server keeps its own character under the same HIDX; without it, entering with
        // this hero would fail.
        return _servers.Game.Create(_heroes[^1]);
    }

    /// <summary>As a restart does: whoever is signed in must do it again.</summary>
    public void ForgetLogins() => _loginKey++;

    /// <summary>
    /// Maintenance is checked first, so it refuses even a client whose key is current.
    /// </summary>
    private Error_ContetntsServer Admit(int loginKey) =>
        InMaintenance ? Error_ContetntsServer.FAILED_DURING_MAINTENANCE
        : loginKey != _loginKey ? Error_ContetntsServer.FAILED_LOGINKEY
        : Error_ContetntsServer.SUCCESS;

    private ResAccountInfo ListAccounts(int loginKey) =>
        new()
        {
            ErrorResult = Admit(loginKey),
            LoginKey = _loginKey,
            AccountDataList =
            [
                new()
                {
                    AIDX = AccountIdx,
                    ServiceGroupID = Group,
                    AllianceType = Realm,
                    HeroList = _heroes,
                },
            ],
        };

    private ResHeroCreate Create(ReqHeroCreate request)
    {
        // The pattern binds refusal only when the result is not SUCCESS, so the client gets the
        // exact reason and no hero is added.
        if (Admit(request.LoginKey) is not Error_ContetntsServer.SUCCESS and var refusal)
            return new() { ErrorResult = refusal };

        AddHero((_ID_Hero)request.ZParamID, request.HeroName, request.AllianceType, request.HeroShapeData);
        return new() { HeroData = _heroes[^1] };
    }

    /// <summary>
    /// The client and the game server get the same key here, and Enter compares the two. Ports are
    /// read on each request because a server that is opened again listens on a new one. With
    /// OffersWebChat, the chat port is that of the web server.
    /// </summary>
    private ResGameServerInfo PointToGame(int loginKey) =>
        new()
        {
            ErrorResult = Admit(loginKey),
            LoginKey = _servers.Game.LoginKey = _loginKey,
            GameServerIp = $"{IPAddress.Loopback}",
            GameServerPort = _servers.Game.Port,
            ChatServerIp = $"{IPAddress.Loopback}",
            ChatServerPort = OffersWebChat ? _servers.Web.Port : _servers.Chat.Port,
        };
}
