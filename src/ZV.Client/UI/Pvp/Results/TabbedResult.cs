/*
 * Runs the frame of a realm battle's result: the title, the opening clip, the two pages and the
 * way out. A subclass calls ShowTitle and _SetAniData and supplies Leave, StartCounting and
 * OnBodyShown. With a clip, _SetAniData hides the window and ties the rest to the clip's steps:
 * Reveal shows the window and starts the counting, and a later step reports OnBodyShown. The exit
 * button, Enter and the escape key all end in _onClickExit.
 */
namespace ZV.UI;

/// <summary>The result of a realm battle: a title, then a page of totals and one that lists everybody.</summary>
public abstract class TabbedResult : Behaviour, IEscapeKeyListener
{
    /// <summary>Where the short word for a draw stands.</summary>
    public const float DrawTitleX = -45;

    /// <summary>
    /// Follows steps 0 and 1, which ResultTitle.PlayOpening uses for a victory and for anything
    /// else.
    /// </summary>
    private const int ShowUIStep = 2;

    protected SceneObject _objDetailTab = null!;
    protected SceneObject _objResultTab = null!;
    private DungeonResult_AnimationController _animationController = null!;
    /// <summary>
    /// Null means that the screen has no opening clip; IsAnimated tells subclasses so.
    /// </summary>
    private ClipPlayer? _animation = null;
    private SceneObject _objExitButton = null!;
    private Sprite _spriteResultText = null!;
    private SceneObject _objButtonResultTab = null!;
    private SceneObject _objButtonDetailTab = null!;
    private SceneObject _objFullWindow = null!;
    private Panel _panelSkipAni = null!;
    private ResultTitle? _title;
    private EscapeListenerInfo? _escapeInfo;

    protected bool IsAnimated => _animation != null;

    public void OnTouchEscapeKey() => _onClickExit();

    protected override void OnCreate()
    {
        _objExitButton.OnTap(_onClickExit).AnswerTo(Key.Enter);
        _objButtonResultTab.HookTab(_OnClickResultTab);
        _objButtonDetailTab.HookTab(() => ShowPage(totals: false));
        _title = new(Transform, _spriteResultText);
    }

    protected override void OnStart() => _escapeInfo = BackKey.Listen(this);

    protected override void OnDestroy() => BackKey.Release(ref _escapeInfo);

    protected abstract void Leave();

    protected abstract void StartCounting();

    protected abstract void OnBodyShown(GameClearType outcome);

    /// <summary>
    /// The title is made in OnCreate, so a call before that does nothing.
    /// </summary>
    protected void ShowTitle(string sprite, GameClearType effect) => _title?.Show(sprite, effect);

    protected void _OnClickResultTab() => ShowPage(totals: true);

    protected void _onClickExit()
    {
        Leave();
        BackKey.Release(ref _escapeInfo);
    }

    protected void _SetAniData(GameClearType outcome)
    {
        // Without a clip the window is not hidden, and neither StartCounting nor OnBodyShown is
        // called from here.
        if (!IsAnimated)
            return;

        _objFullWindow.SetActive(false);
        _animationController.InitAniData(_animation);
        // After a win Reveal runs at the end of step 0; otherwise step 0 is skipped and it runs at
        // the end of step 1.
        ResultTitle.PlayOpening(_animationController, outcome == GameClearType.GCT_Win, Reveal);
        _animationController.AddAniStepEndCallback(ShowUIStep, () => OnBodyShown(outcome));
    }

    private void Reveal()
    {
        _spriteResultText.SetShown(false);
        _panelSkipAni.Depth = this.PanelDepth;
        _objFullWindow.SetActive(true);
        // Comes last, so the counting starts with the window already active.
        StartCounting();
    }

    private void ShowPage(bool totals) => _objResultTab.ShowInsteadOf(_objDetailTab, totals);
}
