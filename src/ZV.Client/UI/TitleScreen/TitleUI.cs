/*
 * Runs the title screen: its region, server and account buttons, its labels and the tap that
 * starts the game. Choices leave through the static hooks. OnClickServiceRegionSelect applies the
 * region and raises OnChangeLoginInfoCallback, SetServerChange raises ServerSelectedCallback, and
 * StartGame raises OnClickStartGameCallback. The panels reach back into this object through
 * OnTouchEscapeKey, which holds one handler at a time, and RefreshTime, which the region list sets
 * to 0 to have its pings renewed early.
 */
using SharedWeb;
using ZV.Network;
using ServerGroup = SharedWeb.ResGetServerGroupInfos_ServerGroupData;

namespace ZV.UI;

/// <summary>The title screen. A login module drives it, and hears of the player's choices through its hooks.</summary>
public sealed partial class TitleUI : Base
{
    private SceneObject _background = null!;
    private Transform? _logoParent = null;
    private SceneObject _touchToStart = null!;
    private Picture? _touchToStartPicture = null;
    private SceneObject? _startButton = null;
    private SceneObject _regionButton = null!;
    private SceneObject _serverButton = null!;
    private SceneObject _accountButton = null!;
    private Label _regionLabel = null!;
    private Label _versionLabel = null!;
    private Label _rightsLabel = null!;
    private Label _stepLabel = null!;
    private WigTitleServerSelect _selectedServer = null!;
    private WigServerList _serverList = null!;
    private WigServiceAreaList _regionList = null!;
    private WigTitleAccountConnection _accountPanel = null!;

    /// <summary>
    /// OnCreate restores this from Preferences and OnClickServiceRegionSelect changes it, but only
    /// OnTouchScreen saves it. A region that is picked without a tap on the start screen is
    /// therefore forgotten.
    /// </summary>
    private int _selectRegionId = Constants.INVALID_LOBBY_SERVER_REGION_ID;

    /// <summary>Asks for the selected group and the list of all groups.</summary>
    public static Action<Action<short, List<ServerGroup>>>? OnClickServerChangedCallback { get; set; }
    public static Action<short>? ServerSelectedCallback { get; set; }
    public static Action? OnClickStartGameCallback { get; set; }
    public static Action? OnChangeLoginInfoCallback { get; set; }
    public static Action? ChangedTestValue { get; set; }

    /// <summary>What the back key does while a panel is open.</summary>
    public Action? OnTouchEscapeKey { get; set; }

    /// <summary>Seconds until the regions are pinged again.</summary>
    public float RefreshTime { get; set; }

    /// <summary>Makes it the region that the client signs in to.</summary>
    public static void UseRegion(Data_LoginServerRegion region)
    {
        // These three must change together. OnTouchScreen takes an empty LoginServerIP to mean
        // that no region has been chosen.
        Main.LoginServerIP = region.IP;
        ZaltUtil.setServerID(ZaltUtil.ServerType.Region, region.ZaltServerID);
        Me.CurrentRegionData = region;
    }

    /// <summary>
    /// A region's own Name only decides whether it has one: if it is empty the address is shown,
    /// otherwise the text table's name for its ID.
    /// </summary>
    public static string NameOf(Data_LoginServerRegion region) =>
        region.Name == "" ? region.IP : TextInfo.LoginServerRegion.Name.Of(region.ID);

    public override void Refresh() { }

    public void InitServiceRegionInfo(int regionZparamID, List<int> displayServerIDList)
    {
        ShowRegionName(regionZparamID);
        // The list is shown only while it is being filled. Its Init hooks the back key through
        // OpenOver, and hiding it afterwards releases the key through OnDisable.
        _regionList.SetShown(true);
        _regionList.Init(this, regionZparamID, displayServerIDList);
        _regionList.SetShown(false);
    }

    public void InitLoginPing() => _regionList.RefreshLoginPing();

    public void ShowBackgound(bool isShow) => _background.SetActive(isShow);

    public void update(float elapsed)
    {
        // The countdown keeps running while the list is hidden, so it may be far below 0 when the
        // list opens, and the next update then pings without delay.
        RefreshTime -= elapsed;
        if (RefreshTime > 0 || !_regionList.IsActiveAndEnabled)
            return;

        _regionList.RefreshLoginPing();
        RefreshTime = Config.LoginServerPingRefreshTime;
    }

    public void ShowTouchScreen(bool isShow)
    {
        _touchToStart.SetActive(isShow);
        ShowStepMessage(false, "");
    }

    public void ShowStepMessage(bool isShow, string text) => _stepLabel.Show(isShow ? text : null);

    public void ShowServiceRegionChange()
    {
        _regionList.SetShown(true);
        _regionList.RefreshGrid();
    }

    /// <summary>
    /// The counts arrive in a callback, and the banner may be gone by then, hence OrNull.
    /// </summary>
    public void ShowSelectedServer(int gameServerID, ServerGroup serverGroupData) =>
        FetchHeroCounts(records =>
            _selectedServer.OrNull()?.ShowSelectedServer(serverGroupData, ServerGroups.HeroesOn(records, gameServerID))
        );

    /// <summary>No developer address ever replaces a group's own.</summary>
    public bool GetDevIP(out string text)
    {
        text = System.Net.IPAddress.Loopback.ToString();
        return false;
    }

    /// <summary>
    /// An unknown ID changes the label to the no-region text and stops there, leaving the region in
    /// use as it was. UseRegion comes before the hook, so that listeners already find the new
    /// address in Main.
    /// </summary>
    public void OnClickServiceRegionSelect(int id)
    {
        ShowRegionName(id);
        if (Design.GetData_LoginServerRegion(id) is not { } region)
            return;

        _selectRegionId = id;
        UseRegion(region);
        OnChangeLoginInfoCallback?.Invoke();
    }

    public void SetServerChange(short serverGroupID) => ServerSelectedCallback?.Invoke(serverGroupID);

    protected override void OnCreate()
    {
        _serverButton.OnTap(OpenServerList, offset: false);
        _regionButton.OnTap(ShowServiceRegionChange, offset: false);
        _touchToStart.OnTap(OnTouchScreen, offset: false).AnswerTo(Key.Enter);
        if (_startButton != null)
            _startButton.OnTap(StartGame, offset: false);
        _accountButton.OnTap(OpenAccountPanel);
        HookPages();

        _rightsLabel.Text = T_TITLE_RIGHTS.Text();
        _versionLabel.Text = $"Ver {Version.Simple}";
        ShowLocalPictures();
        ShowTouchScreen(false);
        _selectRegionId = Preferences.GetInt(
            Constants.PLAYER_PREFS__LOBBY_SERVER_REGION_ID,
            Constants.INVALID_LOBBY_SERVER_REGION_ID
        );
    }

    /// <summary>
    /// A missing answer and a missing list both become an empty list, so callbacks need no null
    /// check but cannot tell a failure from a player without heroes.
    /// </summary>
    private static void FetchHeroCounts(Action<List<CNMyHeroServerInfoData>> callback) =>
        Interface
            .sender<ILoginSender>()
            .ReqCNMyHeroServerInfos(Main.LoginAuthKey, answer => callback(answer?.cnMyHeroServerInfoList ?? []));

    private static void StartGame()
    {
        // A missing hook is logged and the tap then does nothing.
        if (OnClickStartGameCallback is null)
            Logger.error("게임 진입 - TitleUI.OnClickStartGameCallback이 Null이다");
        OnClickStartGameCallback?.Invoke();
    }

    // The channel may answer from a thread of its own.
    private static void ShowWqLogin(Action loginSuccessCallback)
    {
        // AdoptChannelUser must come before the success callback, which goes straight on to start
        // the game.
        ZaltMain.TitleBackCallback = () =>
            MainThread.Post(() =>
            {
                ZaltMain.AdoptChannelUser();
                loginSuccessCallback();
            });
        Wq.WqPluginManager.Login(ZaltMain.TitleBackCallback);
    }

    private void ShowLocalPictures()
    {
        if (_logoParent != null && ZParam.getLanguageData(Config.LanguageType) is { TitlePrefab: not "" and var logo })
            _logoParent.SceneObject.LoadLayout(logo);
        _touchToStartPicture?.ShowLocalized(_ID_ResourceLocalization.RL_TouchToStart);
    }

    private void ShowRegionName(int id) =>
        _regionLabel.Text = Design.GetData_LoginServerRegion(id) is { } region
            ? T_TITLE_SERVER_LOGIN_REGION_LOCATION.Text(NameOf(region))
            : T_TITLE_SERVER_LOGIN_NOT_REGION.Text();

    /// <summary>
    /// Checks the region, then consent, then the channel login, and acts on the first that is
    /// missing; the last two apply to phones only. The region ID is saved before the checks, so it
    /// is kept even if the tap is refused. After a channel login StartGame runs directly, without a
    /// second pass through here.
    /// </summary>
    private void OnTouchScreen()
    {
        Preferences.SetInt(Constants.PLAYER_PREFS__LOBBY_SERVER_REGION_ID, _selectRegionId);
        if (string.IsNullOrEmpty(Main.LoginServerIP))
            Prompts.Notice(T_MB_SERVER_LOGIN_NOT_REGION_PLEASE_SELECT);
        else if (Application.IsMobile && !AcceptsTerms)
            Prompts.Notice(T_LOBBY_PRIVACY_FEATURES_LOGIN_FAILED);
        else if (Application.IsMobile && !Me.WqLogined)
            ShowWqLogin(StartGame);
        else
            StartGame();
    }

    private void OpenServerList()
    {
        if (OnClickServerChangedCallback is null)
            return;

        Prompts.BeginWait();
        OnClickServerChangedCallback(
            (selected, groups) =>
            {
                // Hero records are fetched for the first opening; Init keeps them in the list, and
                // later openings reuse them. An empty list counts as known too, so a player
                // without heroes causes no further request.
                if (_serverList.ListMyHeroServerInfoData is { } known)
                    Open(known);
                else
                    FetchHeroCounts(Open);

                void Open(List<CNMyHeroServerInfoData> records)
                {
                    // On the first showing OnEnable has no title screen to hook yet, so the back
                    // key works only once Init has called OpenOver.
                    _serverList.OrNull()?.SetShown(true);
                    _serverList.OrNull()?.Init(this, selected, groups, records);
                }
            }
        );
    }

    private void OpenAccountPanel()
    {
        // The captions and codes are set only in refresh, so each opening calls it to pick up a
        // change of player.
        _accountPanel.SetShown(true);
        _accountPanel.init(this);
        _accountPanel.refresh();
    }
}
