/*
 * Covers the game with a dark window and leaves it in stages. OnOpenWindowDone hides the rest of
 * the interface except a few chosen objects. While no close has started, update follows the first
 * touch; a long enough swipe resets power-save mode, whose callback plays the closing animation
 * and sets _isCloseStarted. From then on update waits for the animation to end, shows the gains if
 * there are any to show, brings back the random boxes and closes the window.
 */
namespace ZV.UI;

/// <summary>The dark screen behind which the hero plays on while the device rests. A long swipe ends it.</summary>
public sealed class WinPowerSave() : WindowBase(ID, UpdateType.Update), IWindow
{
    private static readonly string[] _resultScreens =
    [
        "UIPrefab_DungeonResult_Single",
        "UIPrefab_DungeonResult_Elite",
        "UIPrefab_OccupyResult",
        "UIPrefab_DeathMatchResult",
        "UIPrefab_FieldRaidSimpleResult",
    ];

    private SceneObject _mark_aegis = null!;
    private SceneObject _mark_bident = null!;
    private WigExpAndPhoneInfo _status = null!;
    private ClipPlayer _closeAnimation = null!;
    private Vector2? mousePos_down;
    private bool _isCloseStarted;

    public static WinID ID => WinID.PowerSave;

    private static RandomOpenUI? RandomBoxes => WorldScreen.Popup<RandomOpenUI>("UIPrefab_RandomOpenUI");

    protected override bool DimsScreen => true;

    public void Init()
    {
        _isCloseStarted = false;
        var isVerere = Me.CurrentAlliance == AllianceType.Verere;
        _mark_aegis.ShowInsteadOf(_mark_bident, isVerere);

        // The screen's own bar must not be taken for the one on the display.
        _status.Remove();
        _status.InitExpAndPhoneInfo(MyHeroRef);
        GetComponent<Panel>()?.Depth = Constants.DEPTH_POWERSAVEMODE;
    }

    public void refreshLevelAndExp(HeroRef? heroUnit) => _status.refreshHeroExp(heroUnit);

    public void RefreshPowersaveModePhoneUI(bool forceSet) => _status.RefreshPhoneCondition(forceSet);

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Assigns the depth outright, which also undoes the raise that FollowSwipe makes before
        // closing.
        GetComponent<Panel>()?.Depth = Constants.DEPTH_POWERSAVEMODE;
        _closeAnimation.Play("SaveModeStartAni");
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        var root = Manager.Instance;
        root.CloseViewMode();
        // What is hidden stands still, and the hero's quests go on in talks and their window.
        root.HideUI_ExceptPinnedObj(
            SceneObject,
            FindResultScreen(),
            TalkBoxManager.Instance.SceneObject,
            WorldScreen.Window<WinQuestInfo>()?.SceneObject
        );
        root.DamageFlotter?.EnabledFlot = false;
        root.UnitLabelManager?.HideAll();
        root.TouchEvent?.Hide();
        root.SimpleTargetManager?.Clear(true);
        RandomBoxes?.ActiveForPowerSaveMode(false);
        // Forgets any earlier start point, so a finger already down must lift and touch again
        // before a swipe counts.
        mousePos_down = null;
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        // Covers a close that came while the mode was still on; no callback is passed, as there is
        // no animation left to play.
        if (Logic.PowerSaveMode.IsPowerSaveModeOn())
            Logic.PowerSaveMode.ResetPowerSaveMode(null);
    }

    public override void update(float elapsed_time)
    {
        if (!_isCloseStarted)
        {
            FollowSwipe();
            return;
        }
        if (_closeAnimation.IsPlaying)
            return;

        // The gains and the boxes must be handled before Close, and only once the animation has
        // stopped.
        if (Logic.PowerSaveMode.IsShowAcquired())
            Logic.PowerSaveMode.ShowAquiredList();
        RandomBoxes?.ActiveForPowerSaveMode(true);
        Close();
    }

    /// <summary>A swipe must cross its share of the screen in the direction that it mostly takes.</summary>
    internal static bool IsLongEnough(Vector2 swipe, Vector2 screen)
    {
        // On a normalised swipe, 0.5 is the sine of 30 degrees, so a swipe within 30 degrees of an
        // axis counts as running along it.
        const float Slant = 0.5f;
        var share = screen / Config.PowerSaveSplitRatio;
        // On a 1920 by 1080 screen with a ratio of 4 the shares are 480 and 270: a vertical swipe
        // needs 270, a horizontal one 480 and a slanted one about 551. A swipe of zero length
        // matches neither axis and is too short for the last case.
        var needed = Vector2.Abs(Vector2.Normalize(swipe)) switch
        {
            { X: < Slant } => share.Y,
            { Y: < Slant } => share.X,
            _ => share.Length(),
        };
        return swipe.Length() >= needed;
    }

    private static SceneObject? FindResultScreen()
    {
        if (WorldScreen.Main is not { } ui)
        {
            Logger.error(
                World.Exists
                    ? "절전 모드 제외 ui 세팅하려는데 월드의 WorldMainUI가 null이라 리턴"
                    : "절전 모드 제외 ui 세팅하려는데 World가 null이라 리턴"
            );
            return null;
        }

        // The first screen found wins, and the later lookups are then skipped. The result is null
        // when no result screen is there.
        return _resultScreens.Select(Find).FirstOrDefault(found => found != null)
            ?? WorldScreen.IfOpen(WinID.ArenaResult)?.SceneObject
            ?? WorldScreen.OnTop<UnionRaidResult>()?.SceneObject;

        SceneObject? Find(string name) => ui.GetUI<Transform>(Manager.Layer.TOP, name)?.SceneObject;
    }

    private void FollowSwipe()
    {
        if (Input.Touches is not [var touch, ..])
            return;

        Logic.PowerSaveMode.ResetByTouchEvent();
        // The start is set when the touch begins, kept while it moves and cleared when it ends, so
        // the swipe must reach its length before the finger lifts.
        mousePos_down =
            touch.IsOver ? null
            : touch.Phase == TouchPhase.Began ? touch.Position
            : mousePos_down;
        if (mousePos_down is not { } start || !IsLongEnough(touch.Position - start, new(Screen.Width, Screen.Height)))
            return;

        GetComponent<Panel>()?.Depth += Constants.DEPTH_POWERSAVEMODE;
        ResetDepthInChildrenPanel();
        Logic.PowerSaveMode.ResetPowerSaveMode(() =>
        {
            _closeAnimation.Play("SaveModeAni");
            _isCloseStarted = true;
        });
    }
}
