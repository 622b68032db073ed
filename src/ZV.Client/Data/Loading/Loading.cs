using ZV.UI;

namespace ZV;

/// <summary>
/// The loading screen and the work behind it. Callers queue weighted items and close them into a step with
/// <see cref="LoadStart"/>; steps and their items run one after another, one move each frame.
/// </summary>
public sealed partial class Loading : SingletonMB<Loading>
{
    public const int Loading_Limit = 100;

    private LoadingScreenController? _currloadingScreenController;
    private SceneObject? _currLoadingObject;
    private State _state;
    private bool _visibleBG;
    private int _total_progress;

    public enum Type
    {
        None,
        Normal,
        DeathMatch,
        Arena,
    }

    public enum State
    {
        Hide,
        Started,
        Loading,
        Finishing,
        Pause,
    }

    public Type LoadingType { get; private set; }

    public void Init() => ResourceManager.LoadingProgressCallback = ProgressUpdate;

    public bool NowLoading() => _state is State.Started or State.Loading;

    public bool IsShow() => NowLoading() || _state == State.Finishing;

    public int GetTotalPrograss() => _total_progress;

    /// <summary>Opens a screen, unless one is up.</summary>
    public void Show(Type type, bool immediatlyShow = true, LoadingScreenData? data = null)
    {
        if (_state != State.Hide)
            return;

        (LoadingType, _state, _visibleBG) = (type, State.Started, true);
        _currLoadingObject =
            type == Type.None
                ? null
                : ResourceManager.Instance.Load<SceneObject>(Manager.UIPrefabPath, $"UIPrefab_{type}Loading", true);
        if (_currLoadingObject == null)
        {
            Logger.error("The screen of loading type {0} failed to load; loading is cancelled.", type);
            LoadCancel();
            return;
        }

        if (type == Type.DeathMatch)
            SetCameraRender(false);
        _currLoadingObject.SetActive(immediatlyShow);
        _currLoadingObject.GetComponent<Panel>()?.Depth = Constants.DEPTH_LOADING_SCREEN;
        _currLoadingObject.Transform.Parent = Transform;
        _currloadingScreenController = _currLoadingObject.GetComponent<LoadingScreenController>();
        _currloadingScreenController?.Show(data);
        _currloadingScreenController?.Progress(0);
    }

    /// <summary>Closes the screen once the last step has finished.</summary>
    public void Hide()
    {
        if (_state == State.Finishing)
            CloseScreen();
    }

    public void LoadCancel(bool isForce = false)
    {
        if (_state == State.Hide && !isForce)
            return;

        CancelSteps();
        CloseScreen();
    }

    /// <summary>Holds the queue until the next <see cref="LoadStart"/> or a cancel.</summary>
    public void Pause() => _state = State.Pause;

    /// <summary>With false, the work goes on behind a screen that stays hidden.</summary>
    public void SetVisibleBackGroundThisTime(bool visible) => _visibleBG = visible;

    public void SetCameraRender(bool bRender) =>
        _currLoadingObject.OrNull()?.GetComponentInChildren<Camera>(includeInactive: true)?.Enabled = bRender;

    /// <summary>The screen shows the text once the bar reaches the percentage.</summary>
    public void AddLoadingInfo(string limitPercent, string progressInfo) =>
        _currloadingScreenController?.AddProgressText(ParsePercent(limitPercent), progressInfo);

    private static int ParsePercent(string text) => Utility.IntParse(text.Replace("%", ""));

    private void CloseScreen()
    {
        (LoadingType, _state, _preLimitTotalPercent) = (Type.None, State.Hide, 0);
        _currloadingScreenController.OrNull()?.Hide();
        _currLoadingObject.Destroy();
        (_currloadingScreenController, _currLoadingObject) = (null, null);
    }

    private void _updateProgressUI(LoadingStep step)
    {
        if (_state == State.Finishing)
        {
            _currloadingScreenController?.Progress(1);
            return;
        }

        var percent =
            step.GetLoadingProgress() * (step.FinishLimitPercent - step.StartLimitPercent) + step.StartLimitPercent;
        _total_progress = (int)percent;
        _currloadingScreenController?.Progress(percent * Constants.DIVIDE_VALUE_HUNDRED);
    }
}
