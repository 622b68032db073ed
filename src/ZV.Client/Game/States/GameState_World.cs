/*
 * Takes the chosen hero into the game world and runs it frame by frame. enter connects to the game
 * server; once connected, the server's data version is fetched and the entry request sent, which
 * answers through OnEntered with a verdict and OnHeroLoaded with the hero's record. A first entry
 * then loads the world scene and _loadCompleted builds the world. A reconnection takes the same
 * route from Request_EnterGame on but, while _autoReloginListner is set, keeps the existing world.
 * Failures go through FailEntry back to the character state.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV;

/// <summary>Enters the game server with the lobby's hero, creates the world, and drives it.</summary>
public sealed class GameState_World() : GameState(Type.World)
{
    /// <summary>Set only while logging in again after a reconnection, which keeps the world.</summary>
    private ReLoginListener? _autoReloginListner;

    private static IGame Connection => Interface.client<IGame>();

    public override bool enter(Type prev_type)
    {
        // The flag is raised only when coming from the lobby and is not lowered here for other
        // origins.
        if (prev_type == Type.Character)
            Me.FromCharacterToWorld = true;

        Logic.Map.ShowLoadingScreen(Loading.Type.Normal, immediately: true, null);
        _ConnectToGameServer();
        Main.AutoGameStart = false;
        Preferences.Delete(Constants.WIG_MAIN_HELPER_FOLDING_STATE);
        return true;
    }

    public override bool leave()
    {
        base.leave();
        // The connection is looked up only if one is registered, so leaving also works when none
        // was set up.
        if (Interface.containsKey<IGame>())
        {
            Connection.disconnect();
            Connection.GameStateLeave();
        }

        ChatManager.Instance?.DisconnectServer(true);
        // The world object is torn down while its singleton still exists; the singleton goes next.
        Here?.destroy();
        World._destroySingleton();
        Me.removeContainers(false);
        Ui?.OnStateLeave(this);
        ReleaseReloginListner();
        WigChatListArea.ResetText();
        WinChatting.ResetTab();
        return true;
    }

    public override void update(float elapsed_time, float unscaled_elasped_time)
    {
        Me.update(elapsed_time);
        Here?.update(elapsed_time, unscaled_elasped_time);
    }

    public override void lateUpdate(float elapsed_time, float unscaled_elasped_time)
    {
        Here?.lateUpdate(elapsed_time, unscaled_elasped_time);
        // Updated after the world's late update, and skipped until _loadCompleted has created it.
        FakeServer.Instance?.update(elapsed_time);
    }

    public override void fixedUpdate(float elapsed_time, float unscaled_elasped_time) =>
        Here?.fixedUpdate(elapsed_time, unscaled_elasped_time);

    public override void OnEscapeKey() => Here?.OnEscapeKey();

    public override void OnAppPause(bool pause)
    {
        if (Interface.containsKey<IGame>())
            Connection.OnAppPause(pause);
        // A dimmed screen is restored on pausing and on resuming alike, as the pause flag is not
        // tested.
        if (World.Exists && VeskarUtilPlugin.IsLightOff_)
            VeskarUtilPlugin.RestoreScreenValue();
    }

    /// <summary>
    /// Marks the coming entry as a reconnection. The callback looks up the world when it runs, not
    /// now, and does nothing if the world has gone by then.
    /// </summary>
    public void RunRelogin(Network_Reconnector reconnector) =>
        _autoReloginListner = new(reconnector) { ActionWorkingDone = () => Here?.RunRelogin(reconnector) };

    public void ReleaseReloginListner() => _autoReloginListner = null;

    public void onConnectedGameServer(bool connected)
    {
        if (!connected)
        {
            FailEntry();
            return;
        }

        // The entry request waits for the version answer, so Version_Server is set before
        // entering; 1, 4 and 2 are stored as 1.4.2.
        Server.Req_GetZParamVersion(
            (major, minor, patch) =>
            {
                ZParam.Version_Server = $"{major}.{minor}.{patch}";
                Request_EnterGame(connected);
            }
        );
    }

    /// <summary>
    /// Also takes a connection result, so a caller that has just reconnected can pass it straight
    /// in and get the same failure handling.
    /// </summary>
    public void Request_EnterGame(bool connected)
    {
        if (!connected)
        {
            FailEntry();
            return;
        }

        TimeKey.start();
        Server.ReqEnterGame(Me.AccountIDX, Me.ConnectedHeroIdx, Me.LastZoneZParamID, OnEntered, OnHeroLoaded);
    }

    private static void FailEntry() =>
        Disconnection.Execute(DisconnectionMsg.World_ConnectFail, DisconnectedPostProcessing.Go_CharacterState);

    private static void ReportRole(PayRoleInfoMessage message, CH_PayRoleInfo role)
    {
        // A message of zero is success. The role is forwarded only when platform player data
        // exists; without it the answer is dropped quietly.
        if (message != 0)
        {
            Logger.error("cn - 캐릭터 월드 진입했는데 RoleInfo 수신에 실패함! error : {0}", message);
        }
        else if (ZaltMain.PlayerInfo is { } player)
        {
            player.SetWqRoleInfo(role);
            Wq.WqPluginManager.SetRoleInfo(player, ZaltPlayerInfo.WqInfoType.CHARACTER_ENTER);
        }
    }

    private static void OnServerTime(TimeContainer.ServerTimeInfo time)
    {
        Me.TimeContainer.SetDailyResetTimeInfo(time);
        Logic.Shop.InitShopMissionResetTime();
    }

    private static void _loadCompleted()
    {
        // Runs when the loading screen has finished its scenes, so the world is created inside the
        // world scene. Each singleton is created before its Instance is used.
        FakeServer._createSingleton();
        World._createSingleton();
        World.Instance.InitWorld();
        IAPManager._createSingleton();
        IAPManager.Instance.Init(null);
    }

    private void _ConnectToGameServer()
    {
        try
        {
            Connect();
        }
        catch (Exception error)
        {
            // A throw while connecting gets one retry: the half-made connection is dropped and
            // Connect runs again on the next frame. A connection that merely fails arrives as
            // false in onConnectedGameServer instead.
            Logger.error("_ConnectToGameServer 예외발생 해서 끊고, 다시 연결 : {0}", error);
            Connection.disconnect();
            CoroutineDelegate.Instance.nextFrame(Connect);
        }

        void Connect() => Connection.connect(Connection.IP, Connection.Port, onConnectedGameServer);
    }

    private void OnEntered(ErrorResult result, int unitIdx)
    {
        if (result == ErrorResult.SUCCESS)
        {
            Me.CurrentUnitIdx = unitIdx;
            return;
        }

        Connection.logging_error("게임서버 입장 실패 !! - error : {0}", result);
        // A duplicate login on first entry gets its own notice and a restart. During a
        // reconnection the same error is treated like any other and leads back to the character
        // state.
        if (result != ErrorResult.FAILED_DUPLICATE_LOGIN || _autoReloginListner is not null)
        {
            FailEntry();
            return;
        }

        // Placed one step above the loading screen, which is still up at this point and would
        // otherwise cover the box.
        MessageBoxManager
            .Instance.Show(T_MB_TITLE_NOTICE, T_DUPLILOGIN_POPUP_DESC2, depth: Constants.DEPTH_LOADING_SCREEN + 1)
            ?.OnDismissed(Main.Restart);
    }

    private void OnHeroLoaded(HeroData heroData)
    {
        // The map is checked before the record is adopted, so a hero on an unknown map leaves the
        // current data untouched.
        if (Design.GetData_Map(heroData.LastZoneZParamID) is null)
        {
            FailEntry();
            Logger.error("월드로 입장 하려고 했는데 입장 하려는 히어로의 맵ID가 {0}이다.", heroData.LastZoneZParamID);
            return;
        }

        Logic.Map.AdoptHeroRecord(heroData);
        // A reconnection reports its work as done and loads no scene. Releasing the listener
        // afterwards makes the next entry an ordinary one.
        if (_autoReloginListner is { } listener)
        {
            listener.WorkingDone();
            ReleaseReloginListner();
        }
        else
        {
            if (Config.IsEmptySceneInsert)
                Loading.Instance.AddItem_Scene("100%", Constants.EMPTY_SCENE);
            // The world scene is queued last, after the optional empty one, so that it is the
            // scene left loaded when _loadCompleted runs.
            Loading.Instance.AddItem_Scene("100%", World.SceneName);
            Loading.Instance.LoadStart("3%", _loadCompleted);
        }

        // From here on both routes are the same, so a reconnection also refreshes the chat ban,
        // role information and reset time.
        Me.ChatBanEndTimestamp = heroData.ChatBanUnixTime;
        XRLLog.CharacterLogin(heroData.AllianceType);
        Server.Req_CH_PayRoleInfo(ReportRole);
        Server.Req_GetRemainTimeFromDailyResetTime(OnServerTime);
    }
}
