using SharedWeb;
using ZV.Network;
using ZV.UI;

namespace ZV.Tests;

public sealed class LoginFlowTests : ClientTest
{
    private const string Key = "the-sign-in-key";

    private readonly WebServer _server = new();
    private readonly Listener _listener = new();
    private readonly List<string> _log = [];
    private bool _isCompleted;

    public LoginFlowTests()
    {
        var secret = Convert.ToBase64String(new byte[32]);
        ServiceAddresses.Current = new() { DocumentKey = secret, DocumentIV = secret };
        DropSampleContent();
        AddContent("maintenance_server_info_front.txt", $"{_server.Address}addresses\n");
        _server.Answers["addresses"] = (
            200,
            AesHelper.Encrypt(
                $$"""
                {
                  "old": { "version": "1.0.00", "build": 110, "maintenance_server": "a", "MaintenanceServerInfo": { "a": "wrong" } },
                  "새": { "version": "1.1.00", "build": 110, "maintenance_server": "b", "MaintenanceServerInfo": { "b": "{{_server.Address}}" } }
                }
                """
            )
        );
        _server.Answer(
            "check",
            new ResCNMaintenanceInfo { cnMaintenanceInfoList = [new() { isMaintenance = true }, new()] }
        );
        _server.Answer("ReqLogin", new ResLogin { LoginKey = 424242, FirstLogin = true });
        _server.Answer(
            "ReqAccountInfo",
            new ResAccountInfo
            {
                LoginKey = 535353,
                AccountDataList = [new() { AIDX = 1 }, new() { AIDX = 2, HeroList = [new() { HeroName = "Ada" }] }],
            }
        );
        OfferGroups(lastUsed: 0, recommended: 0);

        Account._createSingleton();
        Me.CurrentRegionData = Design.GetData_LoginServerRegion(105);
        (Main.LoginServerIP, Main.LoginAuthKey, ZaltMain.AuthSetupCompleted) = (_server.Address, Key, true);
        Main.EnableLog = Main.EnableDeviceLog = true;
        Log.Written += Remember;
        Version.init();
        Interface.setup();
    }

    public override void Dispose()
    {
        Log.Written -= Remember;
        _server.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(3, 1, 3)]
    [InlineData(9, 1, 1)]
    [InlineData(0, 0, 2)]
    public void ThePlayerGetsTheLastGroupElseTheRecommendedElseTheEmptiest(
        short lastUsed,
        short recommended,
        int expected
    )
    {
        OfferGroups(lastUsed, recommended);
        Preferences.SetString(Constants.PLAYER_PREFS__LASTEST_SELECT_ACCOUNT_IDX, "2");
        Play();

        Assert.True(_isCompleted);
        var login = WebJson.Read<ReqLogin>(_server.Received["ReqLogin"])!;
        Assert.Equal((Key, expected, 110), (login.UserId, login.ServiceGroupID, login.Version));
        Assert.Equal($$"""{"PlayerID":"{{Key}}","LoginKey":424242}""", _server.Received["ReqAccountInfo"]);
        Assert.Equal((2, 535353), (Me.AccountIDX, Me.LoginKey));
        Assert.Single(Me.AccountHeroDictionary[2]);
        Assert.Contains(_log, line => line.Contains("new_user"));
    }

    [Theory]
    [InlineData("addresses", 404, "")]
    [InlineData("addresses", 200, "not Base64")]
    [InlineData("check", 503, "")]
    [InlineData("check", 200, """{"cnMaintenanceInfoList":[{"isMaintenance":true}]}""")]
    [InlineData("ReqGetServerGroupInfos", 502, "")]
    [InlineData("ReqGetServerGroupInfos", 200, "<html>")]
    [InlineData("ReqGetServerGroupInfos", 200, """{"ServerGroupList":null}""")]
    [InlineData("ReqGetServerGroupInfos", 200, """{"ServerGroupList":[{"ID":999}]}""")]
    [InlineData("ReqGetServerGroupInfos", 200, """{"ServerGroupList":[{"ID":1,"MaxUser":0}]}""")]
    [InlineData("ReqLogin", 500, "")]
    [InlineData("ReqLogin", WebServer.Redirect, "elsewhere")]
    [InlineData("ReqLogin", 204, "")]
    [InlineData("ReqLogin", 200, "")]
    [InlineData("ReqLogin", 200, """{"ErrorResult":"FAILED_IN_BLACK_LIST"}""")]
    [InlineData("ReqAccountInfo", 500, "")]
    [InlineData("ReqAccountInfo", 200, "null")]
    [InlineData("ReqAccountInfo", 200, """{"ErrorResult":2,"AccountDataList":[{"AIDX":1}]}""")]
    public void EveryFailureIsReportedOnceAndLogsNoKey(string path, int status, string body)
    {
        _server.Answers[path] = (status, body);
        Play();
        Host.Step(3);

        Assert.Equal((false, 1), (_isCompleted, _listener.Failures));
        Assert.False(_server.Received.ContainsKey("elsewhere"));
        Assert.DoesNotContain(TakeErrors(), error => error.Contains("NullReference"));
        Assert.DoesNotContain(_log, line => line.Contains(Key) || line.Contains("424242"));
    }

    [Fact]
    public void AccountsThatArriveAfterARegionChangeAreIgnored()
    {
        Setup();
        TitleUI.OnClickStartGameCallback!();
        Assert.True(Host.RunUntil(() => Me.LoginKey != 0));
        TitleUI.OnChangeLoginInfoCallback!();
        Settle();

        Assert.True(_server.Received.ContainsKey("ReqAccountInfo"));
        Assert.Equal((false, 0), (_isCompleted, Me.AccountIDX));
    }

    [Fact]
    public void AnAccountChangeWithoutATokenLogsInWithTheKey()
    {
        OfferGroups(lastUsed: 3, recommended: 1);
        ZaltMain.PlayerInfo = new();
        LoginModuleFactory.create(LoginModuleType.FastPass).setup(() => _isCompleted = true);

        Assert.True(Host.RunUntil(() => _isCompleted));
        Assert.Equal(3, WebJson.Read<ReqLogin>(_server.Received["ReqLogin"])!.ServiceGroupID);
        Assert.Equal((1, 424242), (Me.AccountIDX, Me.LoginKey));
    }

    [Fact]
    public void ASilentServiceTimesOut()
    {
        _server.Answers["ReqGetServerGroupInfos"] = (WebServer.Silence, "");
        Interface.client<ILogin>().connect(_server.Address);
        ((JsonService)Interface.client<ILogin>().webService()!).SetTimeout(1);
        ResGetServerGroupInfos? answer = null;
        Interface.sender<ILoginSender>().ReqGetServerGroupInfos(Key, list => answer = list);

        Assert.True(Host.RunUntil(() => answer is not null));
        Assert.Equal((-99, 408), (answer!.LastSGID, answer.ResponseCode));
        TakeError("[ReqGetServerGroupInfos] Web Request Timeout!");
    }

    [Fact]
    public void OfflineTheServiceIsOpenWithoutAsking()
    {
        Main.PlayWithoutServer = true;
        Interface.setup();
        bool? isOpen = null;
        ZaltMain.initAuthSystem((open, _, _) => isOpen = open);
        Host.Step(2);

        Assert.True(isOpen);
        Assert.Empty(_server.Received);
    }

    private void Remember(LogEntry entry) => _log.Add(entry.ToString());

    private void OfferGroups(short lastUsed, short recommended)
    {
        ResGetServerGroupInfos_ServerGroupData Group(short id, int players) =>
            new()
            {
                ID = id,
                CurUser = players,
                MaxUser = 10,
                IsRecommand = id == recommended,
                URL = _server.Address,
            };

        _server.Answer(
            "ReqGetServerGroupInfos",
            new ResGetServerGroupInfos
            {
                LastSGID = lastUsed,
                ServerGroupList = [Group(1, 10), Group(2, 3), Group(3, 3)],
            }
        );
    }

    // Steps of the login lie at most a frame or two apart, unless a request is under way.
    private void Settle()
    {
        for (var idle = 0; idle < 5; idle = HttpRequest.AnyInFlight ? 0 : idle + 1)
            Host.Step();
    }

    private void Setup()
    {
        LoginModuleFactory.create(LoginModuleType.Normal).setup(() => _isCompleted = true, _listener);
        Settle();
    }

    private void Play()
    {
        Setup();
        if (_listener.Failures == 0)
            TitleUI.OnClickStartGameCallback!();
        Settle();
    }

    private sealed class Listener() : ReLoginListener(null)
    {
        public int Failures { get; private set; }

        public override void WorkingFail() => Failures++;
    }
}
