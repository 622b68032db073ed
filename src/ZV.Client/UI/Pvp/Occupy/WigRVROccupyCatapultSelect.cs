/*
 * Holds the view from a boarded catapult, with _catapult as both its subject and its mark of being
 * open. Open takes the catapult and hides the rest of the screen, update keeps the hint in step
 * with the reload, and Close lets go and shows the screen again. Leaving goes through a request
 * first: _clickExit sends a cancel, and only the answer closes the catapult mode.
 */
using Shared;

namespace ZV.UI;

/// <summary>The view from a boarded catapult, in which a base is picked on the minimap.</summary>
public sealed class WigRVROccupyCatapultSelect() : Popup(UpdateType.Update)
{
    private static readonly string[] _keptParts =
    [
        "UIPrefab_WigHeroPortrait",
        "UIPrefab_WigSimpleChatArea",
        "UIPrefab_WigSimpleMeagphoneChatArea",
        "UIPrefab_WigCastingBar",
        "UIPrefab_WigSystemMessage",
        "UIPrefab_LevelupContainer",
        "UIPrefab_WigRVROccupyLeaderMessage",
        "UIPrefab_WigRVROccupyCatapultSelect",
    ];

    private ProgressBar _slider_Left = null!;
    private Sprite _sliderImg_Left = null!;
    private Label _labelScore_Left = null!;
    private ProgressBar _slider_Right = null!;
    private Sprite _sliderImg_Right = null!;
    private Label _labelScore_Right = null!;
    private SceneObject _exitButton = null!;
    private Transform _minimapRoot = null!;
    private Label _info = null!;

    [Runtime]
    private Gimmick_Catapult? _catapult;

    public bool IsEnable() => this.IsShown();

    public Transform GetMinimapRootTransform() => _minimapRoot;

    public Gimmick_Catapult? GetCatapultGimmick() => _catapult;

    public override void OnTouchEscapeKey() => _clickExit();

    public void Open(Gimmick_Catapult catapult)
    {
        // A second call while a catapult is held is ignored, even for another catapult; Close has
        // to come first.
        if (_catapult is not null)
            return;

        _catapult = catapult;
        WorldScreen.Main?.HideGameObj_ExceptObjs(_keptParts);
        Open();
        if (catapult.IsReloading())
            ShowReload(catapult);
    }

    public override void Close()
    {
        // Makes a repeated Close harmless: without a catapult, the hidden parts of the screen are
        // not brought back on another view's behalf.
        if (_catapult is null)
            return;

        _catapult = null;
        base.Close();
        WorldScreen.Main?.ShowGameObjAll();
    }

    public void SetScore(FactionGroupType allyType, int currPoint, int maxPoint)
    {
        // The side is fixed by realm, not by whose team it is: FGT_PC_1 is on the left and any
        // other value on the right.
        var (label, bar) =
            allyType == FactionGroupType.FGT_PC_1
                ? (_labelScore_Left, _slider_Left)
                : (_labelScore_Right, _slider_Right);
        PvpLook.ShowScore(label, bar, currPoint, maxPoint);
    }

    public override void update(float elapsed_time) =>
        _info.Text = (
            _catapult?.IsReloading() == true
                ? T_WINDOW_RVR_OCCUPY_CATAPULT_INFO_RELOADING
                : T_WINDOW_RVR_OCCUPY_CATAPULT_INFO_SELECT
        ).Text();

    /// <summary>
    /// Shared with the aiming popup, which calls it on each update of a reload. The elapsed time
    /// goes along with the full time, so a bar opened halfway through does not start from nothing.
    /// </summary>
    internal static void ShowReload(Gimmick_Catapult catapult) =>
        WorldScreen.CastingBar?.Enable(
            T_WINDOW_RVR_OCCUPY_CASTING_RELOADING.Text(),
            "gauge_bar_1",
            catapult.GetReloadTime(),
            true,
            catapult.GetElaspedReloadTime()
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        _exitButton.OnTap(_clickExit);
        PvpLook.ColorBars(_sliderImg_Left, _sliderImg_Right);
        this.SetShown(false);
    }

    private void _clickExit()
    {
        if (_catapult is null)
            return;

        // The tutorial answers the request through its own mode; otherwise the ordinary logic
        // sends it. Both fit the same delegate, so the call below is the same.
        GameMode.StrategyWork.Request request = Mode<GameMode.RVROccupyTutorial>() is { } lesson
            ? lesson.Obj_Handling_Action
            : Logic.RVROccupy.Req_Obj_Handling_Action;
        request(
            _catapult.GetGimmickIdx(),
            _catapult.GetGimmickZParamID(),
            Obj_Handing_Action.CANCEL,
            _ => Logic.RVROccupy.CloseCatapultMode()
        );
    }
}
