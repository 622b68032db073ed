/*
 * Displays start-up progress in a normal or a video view. OnCreate hides both views, and Init then
 * turns on what its mode needs; versions, progress and messages are pushed in through the setters.
 * The bar and labels that may be null are skipped silently when absent.
 */
namespace ZV.UI;

/// <summary>The screen of the start-up checks and the patch. It only shows what the state hands it.</summary>
public sealed class PrepareUI : Component
{
    private SceneObject _normalView = null!;
    private WigVideoLoadingView _videoView = null!;
    private SceneObject _progressGroup = null!;
    private SceneObject _loadingCircle = null!;
    private Label _versionLabel = null!;
    private Label _internalVersionLabel = null!;
    private Label _stepLabel = null!;
    private ProgressBar? _progressBar = null;
    private Label? _totalLabel = null;
    private Label? _currentLabel = null;
    private Label? _errorLabel = null;

    public enum Mode
    {
        Noraml,
        Story,
        Video,
    }

    public void Init(Mode mode)
    {
        // Story leaves the views as OnCreate hid them.
        if (mode == Mode.Story)
            return;

        _normalView.SetActive(mode == Mode.Noraml);
        _videoView.SetShown(mode == Mode.Video);
        if (mode != Mode.Video)
            return;

        _progressGroup.SetActive(true);
        _videoView.Init();
    }

    /// <summary>
    /// Replaces the bundle version that OnCreate shows at first.
    /// </summary>
    public void refreshVersion()
    {
        _versionLabel.Text = $"Ver {Version.Simple}";
        _internalVersionLabel.Show($"({Version.Internal})");
    }

    public void SetTotalProgressValue(float value) => _progressBar?.Value = value;

    /// <summary>
    /// Takes a percentage, not a share of one: 41.6 is shown as "42 %".
    /// </summary>
    public void SetTotalProgressLabelValue(float progressValue) => _totalLabel?.Text = $"{progressValue:0} %";

    /// <summary>
    /// Counts are padded to three digits: 12.5, 3, 4 and 20 give "Down:12.50% Extract:3.00%
    /// (004/020)".
    /// </summary>
    public void SetCurrentProgressLabelValue(float downRate, float unzipRate, int currentDownCnt, int totalDownCnt) =>
        _currentLabel?.Text =
            $"Down:{downRate:0.00}% Extract:{unzipRate:0.00}% ({currentDownCnt:000}/{totalDownCnt:000})";

    public void ShowLoadingCircle(bool isShow) => _loadingCircle.SetActive(isShow);

    /// <summary>
    /// With isShow false the label gets null, and msg is ignored.
    /// </summary>
    public void ShowStepMessage(bool isShow, string msg) => _stepLabel.Show(isShow ? msg : null);

    public void SetErrMsgLabel(string msg) => _errorLabel?.Show(msg);

    protected override void OnCreate()
    {
        _normalView.SetActive(false);
        _videoView.SetShown(false);
        _progressGroup.SetActive(false);
        _versionLabel.Text = $"Ver {AppVersion.bundleVersion}";
        _internalVersionLabel.Show(null);
    }
}
