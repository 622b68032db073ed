namespace ZV.UI;

/// <summary>Presents one quest, to be accepted or handed in. It can press its own button after a countdown.</summary>
public sealed partial class WinQuestInfo() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const int REWARD_GRID_WIDTH_1 = 130;
    private const int REWARD_GRID_WIDTH_2 = 200;
    private const float FadeIn = 0.35f;
    private const float FirstQuestDelay = 3;
    private const string CompletedColor = "606060";

    private Label labelTitle = null!;
    private Sprite titleFrame = null!;
    private Label labelDesc = null!;
    private ScrollView _scrollviewPanel = null!;
    private QuestRewards _rewards = null!;
    private Transform subContainer = null!;

    /// <summary>Where the box covers none of the buttons that a fight needs.</summary>
    private Transform _placeInPlay = null!;
    private SceneObject btnClose = null!;
    private Sprite _completeUI = null!;
    private SimpleQuestInfo? _simpleInfo;
    private Vector3 _originPos;
    private bool _blockInput;
    private bool _showBlackImg;
    private bool _isAside;
    private bool _ignoresBackKey;

    public static WinID ID => WinID.QuestInfo;

    /// <summary>
    /// Told true when the quest is accepted or handed in, and false when the close button is pressed.
    /// </summary>
    public Action<bool>? ButtonCallback { get; set; }

    /// <summary>
    /// True from opening until the frame after closing, so that other things can wait for the window.
    /// </summary>
    public bool IsEnabled { get; private set; }

    /// <summary>It stands beside the fight, where it covers nothing that is said there.</summary>
    public bool IsInPlay { get; private set; }

    public SimpleQuestInfo? GetSimpleQuestInfo() => _simpleInfo;

    public void Open(QuestBase quest)
    {
        if (_simpleInfo is { } replaced && !replaced.IsSame(quest.GetSimpleInfo()))
            Me.QuestContainer.RemoveHold(replaced);
        (IsEnabled, _simpleInfo) = (true, quest.GetSimpleInfo());
        var runsItself = quest.GetState() switch
        {
            QuestState.Ready => quest.GetAcceptType() is QuestAcceptType.Auto or QuestAcceptType.UserManual,
            QuestState.Achieve => quest.GetCompleteNpcID() == 0,
            _ => false,
        };
        btnClose.SetActive(!runsItself);
        _blockInput = quest.IsOpenBackCover();
        _showBlackImg = !TalkBoxManager.Instance.IsBoxOpen(eTalkBoxType.Quest);
        IsInPlay = !TalkBoxManager.Instance.IsBoxOpenExceptBubbleType();
        _ShowCompleteUI(false);
        PrepareButtons(quest);

        _ignoresBackKey = _showBlackImg && runsItself;
        Open(useEmptyEscape: _ignoresBackKey);
        Describe(quest);
        GetComponent<Panel>()!.Depth = Constants.DEPTH_QUEST_INFO_WINDOW;
        _scrollviewPanel.Panel.Depth = Constants.DEPTH_QUEST_INFO_WINDOW + 1;
        Manager.Instance.RestoreRenderQueue(SceneObject);
        Manager.Instance.RefreshShieldHelper(this);
        _scrollviewPanel.ResetPosition();

        GetComponent<Panel>()!.Alpha = 0;
        var fade = AlphaTween.Begin(SceneObject, FadeIn, 1);
        fade.Easing = Easing.CubicOut;
        fade.IgnoreTimeScale = false;
        // After a talk the player is waiting for it.
        fade.Delay = IsInPlay && Logic.Quest.IsFirstMainQuestReady() ? FirstQuestDelay : 0;
    }

    public override void JustShow()
    {
        base.JustShow();
        if (_blockInput)
            Manager.Instance.RefreshShieldHelper(this);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        (ButtonCallback, _showCount) = (null, false);
        CancelCalls(PopUpButton);
        // In a menu, the details are of something else.
        if (!_isAside)
            DetailPopups.CloseAll();
        if (Interlocked.Exchange(ref _simpleInfo, null) is { } shown)
            Me.QuestContainer.ReleaseHoldingQuest(shown);
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        _ShowCompleteUI(false);

        // The next quest may have opened the window again by then.
        CallNextFrame(() => IsEnabled = IsActive());
    }

    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() =>
        InCutscene ? new() { AlphaZero = true }
        : _blockInput ? new() { Depth = Constants.DEPTH_QUEST_INFO_WINDOW, AlphaZero = !_showBlackImg }
        : null;

    public override void update(float elapsed_time)
    {
        StandAside(WigMainMenu.IsMenuOpen || InCutscene);
        CountDown(elapsed_time);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _originPos = subContainer.LocalPosition;
        _completeUI.ShowLocalized(_ID_ResourceLocalization.RL_Complete);
        HookButtons();
    }

    private void Describe(QuestBase quest)
    {
        var kind = quest.GetQuestType();
        (labelTitle.Text, labelTitle.Color) = (quest.GetTitle(), QuestLook.ColorOf(kind));
        (titleFrame.SpriteName, titleFrame.Color) = kind switch
        {
            QuestType.Sub => ("window_line_11", Color.White),
            QuestType.Daily => ("window_line_13", Color.White),
            QuestType.Repeat => ("window_line_13", labelTitle.Color),
            QuestType.Event or QuestType.Guild => ("window_line_12", labelTitle.Color),
            _ => ("window_line_14", Color.White),
        };
        labelDesc.Text = quest.Briefing;
        _rewards.Show(quest.GetRewardIndex(), kind == QuestType.Guild ? quest.GetQuestZParamID() : 0);
        _rewards.Spread(REWARD_GRID_WIDTH_1, REWARD_GRID_WIDTH_2);
    }

    private void _ShowCompleteUI(bool show)
    {
        _completeUI.SetShown(show);
        labelDesc.Tint = show ? CompletedColor : Formats.White;
    }

    private void StandAside(bool aside)
    {
        subContainer.LocalPosition = _originPos;
        if (IsInPlay)
            subContainer.Position = _placeInPlay.Position;
        if (aside)
            subContainer.SetLocalPositionY(Constants.UICAMERA_OUTSIDE_VALUE);

        // The back key belongs to what the player sees: a window may hide the box without the menu, the large map lies
        // beside it, and a message over it.
        aside |=
            IsInPlay
            && (
                WorldScreen.TopWindow != this
                || WorldScreen.Minimap?.IsFullScreen == true
                || MessageBoxManager.IsAnyOpen
            );
        if (aside)
            BackKey.Release(ref _escapeInfo);
        if (aside == _isAside)
            return;

        _isAside = aside;
        if (aside)
            return;

        _escapeInfo ??= _ignoresBackKey ? BackKey.Swallow() : BackKey.Listen(this);
        Manager.Instance.RefreshShieldHelper(this);
    }
}
