/*
 * Runs the start-up sequence before the title screen. enter sets the language and loads the first
 * texts, because every later box needs them, then loads the scene. When the scene is ready, the
 * network singletons are built and the authentication call decides between refusing to start,
 * showing the maintenance page and calling _prepare, which begins patching. update feeds the
 * downloader's figures to the screen, and the helpers at the end show progress and boxes for all
 * parts of the class.
 */
using ZV.Network;
using ZV.UI;
using static ZV.FirstText;
using First = ZV.FirstTextIdentifier;

namespace ZV;

/// <summary>
/// Checks that the service is open, patches the content, loads the data and builds what stays resident.
/// </summary>
public sealed partial class GameState_Prepare() : GameState(Type.Prepare)
{
    private const string SceneName = "Scene_Prepare";
    private const float PageMargin = 0.1f;

    private PrepareUI? _ui_prepare;

    public override bool enter(Type prev_type)
    {
        VeskarUtilPlugin.InitVerifier();
        Options.InitLanguageType();
        // Must follow InitLanguageType, since the text file is chosen from the language set there.
        _InitFirstTextByLanguage();
        BeginLoading(SceneName);
        // The cap is lifted again when _AssetBundleDownloadComplete reserves the title.
        Options.temporaryLimitFPS(Options.Framerate.Frame_15);
        VeskarUtilPlugin.getPublicIP(address => Setting.PublicIP = address);
        return true;
    }

    public override bool leave()
    {
        _ui_prepare = null;
        return base.leave();
    }

    public override void _onSceneLoadComplete(Scene scene)
    {
        if (!ContinueLoading(scene, SceneName))
            return;

        // The screen may be missing, in which case the field stays null; its users call it
        // conditionally, so preparing goes on without a display.
        _ui_prepare = Scenes.Find(nameof(PrepareUI))?.GetComponent<PrepareUI>();
        _ui_prepare?.ShowStepMessage(true, GetFirstText(First.T_COMMON_VERSION_CHECK_2));
        ShowProgress(0, 0, 0, 0, 0);

        WebSocketMessenger._createSingleton();
        Login_WebPostRequest._createSingleton();
        Content_WebPostRequest._createSingleton();
        Interface.setup();
        _startZaltAuth();
        XRLLog.Init();
    }

    public override void update(float elapsed_time, float unscaled_elasped_time)
    {
        // Until a downloader exists there is nothing to poll. This also keeps the full bar shown
        // by ShowFullProgress from being overwritten when bundles are off.
        if (_downLoader == null)
            return;

        _downLoader.GetDownCount(out var stored, out var total);
        ShowProgress(
            _downLoader.GetTotalProgressRate(),
            _downLoader.GetCurrentDownProgressPercent(),
            _downLoader.GetUnZippingProgressPercent(),
            stored,
            total
        );
    }

    public void ShowMaintenanceCheckFailedMessageBox(CIWebError error_type)
    {
        _ui_prepare?.ShowLoadingCircle(false);
        RefuseToStart(string.Format(GetFirstText(First.T_CI_WEB_ERROR), (int)error_type));
    }

    private static void _InitFirstTextByLanguage()
    {
        // Tries the configured language first, then English. LT_English, for instance, gives
        // gamedata/lt_english plus the suffix. If neither resource exists, path is null and no
        // texts are installed.
        var path = new[] { (LanguageType)Config.LanguageType, LanguageType.LT_English }
            .Select(language => $"gamedata/{language.ToString().ToLowerInvariant()}{FIRST_TEXT_SUFFIX}")
            .FirstOrDefault(Resources.Exists);
        if (path is not null)
            InitFirstText(ResourceManager.Instance.Load<TextAsset>(path));
    }

    private void _startZaltAuth() =>
        ZaltMain.initAuthSystem(
            (isOpen, errorCode, _) =>
            {
                // Tested before isOpen, so an outdated client is refused whether or not the
                // service is open.
                if (errorCode == ZaltMain.UpdateRequired)
                    RefuseToStart(GetFirstText(First.APP_VERSION_OUTDATED));
                else if (isOpen)
                    _prepare();
                else
                    _ShowMaintenaceNoticeWebview();
            }
        );

    /// <summary>
    /// Closing the page leads to a box that quits, so this route does not reach _prepare.
    /// </summary>
    private void _ShowMaintenaceNoticeWebview() =>
        NoticePage.Show(
            ServiceAddresses.Current.MaintenancePage,
            GetFirstText(First.T_DOWNLOAD_TITLE),
            PageMargin,
            "점검중 공지 웹뷰 호출에 실패했다.",
            closed: () => RefuseToStart(GetFirstText(First.T_MAINTENANCING))
        );

    private void _prepare()
    {
        // Created before patching starts, because the later loading steps set the movie font and
        // folder through its Instance.
        MovieManager._createSingleton();
        InstallTime.Load();
        // Only starts the work. With bundles off, the finish is one second away on a timer, so the
        // singletons below exist before it runs.
        AssetBundleDownload();

        Account._createSingleton();
        ContentsVersionController._createSingleton();
        BMPopupManager._createSingleton();
        UnitManager._createSingleton();
        AreaManager._createSingleton();
    }

    /// <summary>
    /// The rate is a fraction from 0 to 1 and its label wants a percentage, so 0.25 is shown as 25.
    /// The downloaded and extracted figures are passed on unscaled.
    /// </summary>
    private void ShowProgress(float rate, float downloaded, float extracted, int stored, int total)
    {
        _ui_prepare?.SetTotalProgressValue(rate);
        _ui_prepare?.SetTotalProgressLabelValue(rate * 100);
        _ui_prepare?.SetCurrentProgressLabelValue(downloaded, extracted, stored, total);
    }

    /// <summary>
    /// The version is added only if the box shown is of the error log kind; with another kind the
    /// cast gives null and the step is skipped.
    /// </summary>
    private void RefuseToStart(string reason) =>
        (ShowBox(GetFirstText(First.T_INFORM), reason, Application.Quit) as MessageBoxErrorLogOK)?.SetVersionLog(
            Application.Version
        );

    /// <param name="takesBackKey">The back key then does what the button does.</param>
    private MessageBox ShowBox(
        string title,
        string text,
        Action confirmed,
        bool takesBackKey = false,
        string layout = PreBundleBox.Ok
    )
    {
        // Without a prepare screen the parent is null, so the box is not tied to the screen having
        // loaded.
        var box = PreBundleBox.Show(_ui_prepare?.Transform, title, text, layout);
        box.setButtonInfo(MessageBox.ButtonType._1, GetFirstText(First.T_DOWNLOAD_CONFIRM), confirmed);
        box.SetUseBackKey(takesBackKey);
        // The escape action is the same as the first button's; SetUseBackKey decides whether the
        // back key is taken at all.
        box.SetCallbackTouchEscape(confirmed);
        return box;
    }
}
