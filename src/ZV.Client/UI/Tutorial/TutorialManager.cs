namespace ZV.UI;

/// <summary>
/// Runs a tutorial's steps over the live screen: it dims all but one spot, and passes a tap there on.
/// </summary>
public sealed partial class TutorialManager : SingletonMB<TutorialManager>, IUpdateListener
{
    private const string TUTORIAL_PREFAB_PATH_FRAME = $"{Manager.UIPrefabPath}/UIPrefab_Tutorial_Frame";
    private const float DEFAULT_MASK_ALPHA_VALUE = 0.65f;

    [Runtime]
    private SceneObject? _frame;

    [Runtime]
    private SceneObject? _skipButton;

    [Runtime]
    private Element? _mainMaskFrame;
    private EscapeListenerInfo? _escapeInfo;
    private TutorialStepData? _currStepData;

    // Runs only while a step that points at nothing is shown.
    private float? _currElapsedTime;

    // The touch that ended the last step may still be felt.
    private bool _hasLetGo;

    public Action? StepCompleteCallback { get; set; }

    /// <summary>The player has skipped, or a step's target is missing.</summary>
    public Action? SkipCallback { get; set; }
    public bool IsStartTutorial { get; private set; }
    public UpdateType UpdateType { get; set; } = UpdateType.Update | UpdateType.LateUpdate;

    public void Init()
    {
        _frame = Attach(TUTORIAL_PREFAB_PATH_FRAME);
        if (_frame == null)
            return;

        _frame.SetActive(false);
        _mainMaskFrame = _frame.Part<Element>("imgBack");
        _skipButton = Utility.findChild(_frame, "btnSkip", includeInactive: true);
        _skipButton?.GetComponent<Sprite>()?.ShowLocalized(_ID_ResourceLocalization.RL_Skip);
        _skipButton?.OnTap(_ClickSkip);
    }

    public void StartTutorial(bool skippable)
    {
        this.SetShown(true);
        IsStartTutorial = true;
        Here?.LockEscapeKey(LockEscapeKeyType.QuestTutorial);
        _escapeInfo ??= BackKey.Swallow();
        SetVisibleTutorialFrame(true, skippable);
    }

    public void SetVisibleTutorialFrame(bool bVisible, bool skippable)
    {
        _frame?.SetActive(bVisible);
        if (bVisible)
            _skipButton?.SetActive(skippable);
    }

    public void ShowStep(TutorialStepData stepData)
    {
        _currStepData = stepData;
        _mainMaskFrame?.Alpha = stepData.FrameAlpha * DEFAULT_MASK_ALPHA_VALUE;
        CallLater(
            stepData.StepStartDelay,
            () =>
            {
                // The tutorial may have been skipped during the wait.
                if (_currStepData == stepData)
                    _ShowStep(stepData);
            }
        );
    }

    /// <summary>A lost connection closes the windows, and with them what a step may point at.</summary>
    public void SkipIfTargetIsHidden()
    {
        if (_targetObject is { ActiveInHierarchy: false })
            _ClickSkip();
    }

    /// <summary>Says the step's line again, which went with the connection.</summary>
    public void RepeatTalk()
    {
        if (_currStepData is { } step)
            Logic.Tutorial.ShowTalkOf(step, Me.TutorialContainer.CurrTutorialQuestZParamID);
    }

    public void EndTutorial()
    {
        (IsStartTutorial, _currStepData) = (false, null);
        Here?.UnLockEscapeKey(LockEscapeKeyType.QuestTutorial);
        BackKey.Release(ref _escapeInfo);
        Control?.EnableMove();
        _Clear();
        SetVisibleTutorialFrame(bVisible: false, skippable: false);
    }

    public void update(float elapsed_time)
    {
        // A hint at nothing but the page has done its duty once the player touches that, and what opens needs the room.
        var touches = Input.Touches.Count > 0 || Input.WasPressed(MouseButton.Left);
        _hasLetGo |= !touches;
        if (_currElapsedTime is not null && touches && _hasLetGo)
        {
            _stepObjects.ForEach(stepObject => stepObject.SetActive(false));
            TalkBoxManager.Instance.CloseImmediately(eTalkBoxType.TutorialMiniPortrait, clearClosedCallback: false);
        }
        _currElapsedTime += elapsed_time;
        if (!(_currElapsedTime >= _currStepData?.FXDuration))
            return;

        SwallowTouches(true);
        _Clear();
        StepCompleteCallback?.Invoke();
    }

    public void lateUpdate(float elapsed_time)
    {
        if (IsStartTutorial)
            FollowTarget();
        else
            this.SetShown(false);
    }

    public void fixedUpdate(float elapsed_time) =>
        Logger.error("설정한 UpdateType으로 호출되지 않어야 하는 Update 가 호출되었다, {0}", this);

    protected override void OnEnable()
    {
        Updater.Instance?.Add(this);
        Updater.Instance?.Start(this);
    }

    protected override void OnDisable() => Updater.Instance?.Remove(this);

    private void _ClickSkip() => SkipCallback?.Invoke();

    private SceneObject? Attach(string path)
    {
        var layout = SceneObject.LoadLayout(path);
        foreach (var panel in layout?.GetComponentsInChildren<Panel>(includeInactive: true) ?? [])
            panel.Depth += this.PanelDepth;
        return layout;
    }

    private void SwallowTouches(bool swallow)
    {
        if (_frame == null)
            Logger.error("TutorialManager의 _frame이 null이다!!!");
        else
            _frame.GetComponentInChildren<TouchBox>(includeInactive: true)?.Enabled = swallow;
    }
}
