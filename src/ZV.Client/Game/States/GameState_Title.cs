/*
 * Brings the game back to a signed-out state and shows the title. enter queues the reset steps and
 * two scenes on the loading screen, and _loadComplete then sets up the UI and starts the
 * background movie. The loading screen stays up until the movie is ready or has failed; only then
 * does _Hide reveal the title and create the login module. A finished login reloads the design
 * data for the chosen region and reserves the lobby state, while leave tears down the UI and the
 * movie.
 */
using System.Collections;
using ZV.Network;
using ZV.UI;
using static ZV.MethodSteps;

namespace ZV;

/// <summary>Resets the session, shows the title screen and lets a login module sign the player in.</summary>
public sealed class GameState_Title() : GameState(Type.Title)
{
    private const string MovieName = "TitleMovie.mp4";
    private const int MovieDepth = 100;
    private const float RevealDelay = 0.5f;

    private TitleUI? _title_ui;
    private LoginModule? _login_module;
    private int _regionZParamID = Constants.INVALID_LOBBY_SERVER_REGION_ID;
    private ServerRegionGroupBox? _serverRegionGroupBox;

    /// <summary>
    /// Built from the server list on first access, which happens in SettleRegion during loading,
    /// and then shared with _loadComplete.
    /// </summary>
    private ServerRegionGroupBox Regions => _serverRegionGroupBox ??= ReadRegions();

    public override bool enter(Type prev_type)
    {
        ZaltMain.clear();
        TitleUI.ChangedTestValue = _changedTestValue;
        // The lambda reads the field when it is called, so it reaches the current module even
        // after _refreshLoginModule has replaced it, and does nothing before the first one exists.
        WigTitleAccountConnection.RefreshServerList = () => _login_module?.refreshServerList();
        Manager.Instance.IgnoreHideResponse = false;

        ShowLoadingScreen();
        // The three items run in this order and their shares add up to 100%. The empty scene sits
        // between the old scene and the title.
        Loading.Instance.AddItem_Method("30%", _init());
        Loading.Instance.AddItem_Scene("10%", Constants.EMPTY_SCENE);
        Loading.Instance.AddItem_Scene("60%", "Scene_Title");
        Loading.Instance.LoadStart("100%", _loadComplete);
        Options.temporaryLimitFPS(Options.Framerate.Frame_30);
        return true;
    }

    public override bool leave()
    {
        // The title object is destroyed at once, and the field is then cleared so that a reveal
        // still waiting on its timer can tell that the title is gone.
        _title_ui.OrNull()?.SceneObject.DestroyNow();
        _title_ui = null;
        MovieManager.Instance.Stop();
        Options.restoreLimitFPS();
        MessageBoxManager.Instance?.Clear();
        return base.leave();
    }

    public override void update(float elapsed_time, float unscaled_elasped_time) =>
        _title_ui.OrNull()?.update(elapsed_time);

    public override void OnEscapeKey()
    {
        // A handler set by the UI takes precedence over the exit prompt. Before the UI exists the
        // key does nothing.
        if (_title_ui != null)
            (_title_ui.OnTouchEscapeKey ?? ZaltMain.showExit)();
    }

    private static ServerRegionGroupBox ReadRegions()
    {
        var regions = new ServerRegionGroupBox();
        regions.InitData(AssetBundleDownloader.ServerDisplayData);
        return regions;
    }

    private static void SettleLoginKey()
    {
        // Keeps a key already in memory, else takes the stored one, else makes a new 32-digit
        // hexadecimal one. A stored empty string counts as missing. The new key is not saved here.
        if (string.IsNullOrEmpty(Main.LoginAuthKey))
            Main.LoginAuthKey = Preferences.GetString(Constants.PLAYER_PREFS__LOGIN_AUTH_KEY) is { Length: > 0 } stored
                ? stored
                : Guid.NewGuid().ToString("N");
    }

    private static void PrepareTimelines()
    {
        TimeLineContainer.Clear();
        foreach (var heroID in (_ID_Hero[])[_ID_Hero.H_Warrior, _ID_Hero.H_Assassin, _ID_Hero.H_Mage])
        {
            // A hero without a design row is skipped and the others are still prepared.
            if (Design.GetData_Hero(heroID) is { } row)
                TimeLineContainer.PrepareDictionary(row.Timeline, true);
        }
    }

    private static void Disconnect()
    {
        Interface.disconnect<IContents>();
        Interface.disconnect<ILogin>();
    }

    /// <summary>
    /// One step runs per frame, so the loading screen can redraw between them. The region must be
    /// settled here because _loadComplete passes it to the UI.
    /// </summary>
    private IEnumerator _init() => OnePerFrame(Me.clearAll, SettleLoginKey, SettleRegion, PrepareTimelines, Disconnect);

    private void SettleRegion()
    {
        var stored = Preferences.GetInt(
            Constants.PLAYER_PREFS__LOBBY_SERVER_REGION_ID,
            Constants.INVALID_LOBBY_SERVER_REGION_ID
        );
        // The stored region wins only if the server list accepts it and it has a design row.
        // Failing either, the region found as current is looked up instead.
        var region =
            (Regions.IsValidRegionId(stored) ? Design.GetData_LoginServerRegion(stored) : null)
            ?? Design.GetData_LoginServerRegion(Regions.FindCurrentLobbyRegionID());
        // With no row for either, _regionZParamID keeps the invalid value it started with, and the
        // UI is told no region.
        if (region is null)
            return;

        _regionZParamID = region.ID;
        TitleUI.UseRegion(region);
    }

    private void _loadComplete()
    {
        Manager.Instance.Setup(Manager.UIType.Title);
        _title_ui = Manager.Instance.GetUIBase<TitleUI>();
        _title_ui?.InitServiceRegionInfo(_regionZParamID, Regions.GetValidDisplayServerID());
        _title_ui?.InitLoginPing();
        SoundManager.Instance.startBGM(Config.TitleBGM, loop: true, restart_time: 0, Config.TitleBGMFadeInTime);

        // The title is revealed by whichever callback comes: a ready movie hides the static
        // background, a load or decode failure shows it.
        var opened = MovieManager.Instance.Play(
            null,
            MovieName,
            "",
            Manager.Layer.BOTTOM,
            MovieDepth,
            isLoop: true,
            isSkippable: false,
            skipStartTime: 0,
            isAutoPlay: true,
            isAutoDeactivete: true,
            readyCallback: () => RevealSoon(showBackground: false),
            loadFailCallback: _Callback_MoviePlay_Fail,
            decodeFailCallback: _Callback_MoviePlay_Fail
        );
        // A movie that could not be opened is reported by the return value, so it is sent down the
        // same failure route; otherwise the loading screen would stay up.
        if (!opened)
            _Callback_MoviePlay_Fail();
    }

    private void _Callback_MoviePlay_Fail() => RevealSoon(showBackground: true);

    private void RevealSoon(bool showBackground) =>
        CoroutineDelegate.Instance.startTimer(RevealDelay, () => _Hide(showBackground));

    private void _Hide(bool showBackground)
    {
        // The reveal comes half a second after the movie's answer, and leave may have cleared the
        // title in between.
        if (_title_ui == null)
        {
            Logger.error("_title_ui가 null 이다!!!");
            return;
        }

        Loading.Instance.Hide();
        _refreshLoginModule();
        _title_ui.ShowBackgound(showBackground);
    }

    private void _refreshLoginModule()
    {
        _login_module = LoginModuleFactory.create(LoginModuleType.Normal, _title_ui);
        _login_module.setup(_loginCompleted);
    }

    // A region's replacements are written into the rows, so those of the region before must go first.
    private void _loginCompleted()
    {
        ZParam.Init(
            (success, message) =>
            {
                if (!success)
                {
                    Logger.error("ZParam 초기화 실패, {0}", message);
                    return;
                }

                // Replacements go in after a successful reload, and the second class skill links
                // are built after them so that they see the region's rows.
                ZParam.replaceDataForRegion(Me.CurrentRegionData?.ZaltServerID);
                ZParam.CreateSecondClassSkillToSrcSkill();
            }
        );
        AnalyticsMain.Instance.AttributionModule.SetUserID(Main.LoginAuthKey);
        Reserve(Type.Character);
        // The title is only hidden here; leave destroys it when the state changes.
        _title_ui.OrNull()?.SetShown(false);
    }

    /// <summary>
    /// Drops the connections, sets the interfaces up again and replaces the login module, so that
    /// the new one starts on fresh connections.
    /// </summary>
    private void _changedTestValue()
    {
        Disconnect();
        Interface.setup();
        _refreshLoginModule();
    }
}
