/*
 * Starts the plug-ins and the advert manager, then wires the buttons: a test button asks for the
 * adverts again and adds the manager's log to the text, while the others empty the text or quit.
 */
namespace ZV.UI;

/// <summary>Starts the advert service and shows its log.</summary>
public sealed class UITestMain_Ad : TestSceneDriver
{
    private List<SceneObject> _objBtns = [];
    private SceneObject _clearLogBtn = null!;
    private SceneObject _appQuitBtn = null!;
    private Label _loggerText = null!;
    private Label _loggerText_isInit = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        ZaltMain.startup();
        VeskarUtilPlugin._createSingleton();
        AdManager._createSingleton();
        Manager._createSingleton();
        VeskarUtilPlugin.InitVerifier();

        _objBtns.ForEach(button => button.OnTap(TryAdverts));
        _clearLogBtn.OnTap(() => _loggerText.Text = "");
        _appQuitBtn.OnTap(Application.Quit);
    }

    protected override void OnStart() => AdManager.Instance.InitAd();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // A fixed text, "adverts not used" in Korean, written each frame without asking AdManager.
        _loggerText_isInit.Text = "광고 사용 안함";
    }

    private void TryAdverts()
    {
        AdManager.Instance.InitAd();
        // The log is appended, so the text grows until the clear button empties it.
        _loggerText.Text += "\n" + AdManager.Instance.GetLog();
    }
}
