/*
 * Runs the aiming view as a small state machine. Open starts in Select, or in Cooltime while the
 * catapult reloads, and update moves the view with the drag. A tap inside the radius stores the
 * aim and enters Fire, which sends the request; a refusal returns to Select, and Cooltime returns
 * there once a reload has been seen to end. Close resets the state to None, and that is what makes
 * late answers and further updates harmless.
 */
namespace ZV.UI;

/// <summary>Aiming a catapult from above a base: a drag looks around, a tap fires.</summary>
public sealed class WigRVROccupyCatapultFire() : Popup(UpdateType.Update)
{
    /// <summary>
    /// Farthest distance on screen between the start and the end of a touch that still counts as a
    /// tap, with 10 itself included.
    /// </summary>
    private const float ClickCheckDist = 10;
    private const string AREA_DECAL_NAME = "FX_DC_RVR02_AimArea";
    private const float UntilRemoved = 99999;

    private static readonly string[] CheckLayers = ["Terrain"];
    private static readonly Vector3 _decalOffset = new(0, 10, 0);
    /// <summary>
    /// Open passes these names as exceptions when it hides the rest of the screen. This popup's own
    /// name has to be among them, or it would be hidden too.
    /// </summary>
    private static readonly string[] _keptParts =
    [
        "UIPrefab_WigRVROccupyCatapultFire",
        "UIPrefab_WigCastingBar",
        "UIPrefab_WigSystemMessage",
        "UIPrefab_WigRVROccupyLeaderMessage",
    ];

    private Label _stateLabel = null!;
    private SceneObject _exitBtnGO = null!;
    private SceneObject _tutorialBtn = null!;
    private State _state;
    private Vector3 _attackCenterPos;
    private Vector3 _targetPos;
    /// <summary>
    /// Set by _clickCallback just before the state becomes Fire, because SetState sends it with the
    /// request.
    /// </summary>
    private Vector3 _aim_pos;
    private float _attackAreaRadius;
    private Vector2 _last_screen_pos;
    /// <summary>
    /// Null means that the current touch is ignored, both as a drag and as a tap, until a new one
    /// begins.
    /// </summary>
    private Vector2? _drag_start_pos;
    /// <summary>
    /// True once a reload has been seen during the present Cooltime. Without it, a Cooltime entered
    /// before the catapult reports its reload would end on the next update.
    /// </summary>
    private bool _cooltimeStarted;
    private bool _isTutorial;

    [Runtime]
    private ButtonHandler _exitBtn = null!;

    [Runtime]
    private Decal? _AreaRadiusFxDecal;

    [Runtime]
    private Gimmick_Catapult? _catapult;

    public enum State
    {
        None,
        Select,
        Fire,
        Cooltime,
    }

    public bool IsEnable() => this.IsShown();

    public void Open(Gimmick_Catapult catapult, SceneObject clickedGimmickGO, float radius, bool isTutorial)
    {
        (_catapult, _attackAreaRadius, _isTutorial, _drag_start_pos) = (catapult, radius, isTutorial, null);
        _attackCenterPos = _targetPos = clickedGimmickGO.Transform.Position;
        _tutorialBtn.SetActive(isTutorial);
        Rig?.setDofFocus(clickedGimmickGO);
        Open();
        WorldScreen.Main?.HideGameObj_ExceptObjs(_keptParts);
        Rig?.changeMode(Me.CurrentHeroID, CameraMode.ArtilleryFire);
        Rig?.setFollowTarget(_attackCenterPos, true);
        // Close removes the decal and clears the field, so the next Open creates another. It marks
        // the whole area within reach and is not moved when the view is dragged.
        _AreaRadiusFxDecal ??= DecalManager.Instance.Create(AREA_DECAL_NAME);
        _AreaRadiusFxDecal?.SetSize(radius);
        _AreaRadiusFxDecal?.SetPosition(_targetPos + _decalOffset);
        _AreaRadiusFxDecal?.SetLifeTime(UntilRemoved);
        // Comes last, as it needs the fields and the labels ready. The state is None after Close,
        // so SetState does not take the first state for a repeat and skip it.
        SetState(catapult.IsReloading() ? State.Cooltime : State.Select);
    }

    public override void Close()
    {
        (_catapult, _isTutorial, _state) = (null, false, State.None);
        base.Close();
        WorldScreen.Main?.ShowGameObjAll();
        if (Rig is { } rig)
        {
            rig.changeMode(Me.CurrentHeroID, rig.getLastCameraMode());
            rig.setFollowTarget(MyHeroRef, true);
            rig.setDofHeroFocus(MyHero);
        }
        DecalManager.Instance.Remove(_AreaRadiusFxDecal);
        _AreaRadiusFxDecal = null;
        Here?.UnitRenderManager.SetRendererCenterPosToMainHero();
        SoundHelper.startSound(Constants.OCCUPY_CATAPULT_CANCEL, Transform.Position);
    }

    public void SetState(State state)
    {
        // A repeated state is ignored, so a second Fire cannot send a second request while the
        // first is being answered.
        if (state == _state)
            return;

        (_state, _cooltimeStarted) = (state, false);
        if (state == State.Fire)
        {
            _stateLabel.Text = T_WINDOW_RVR_OCCUPY_CATAPULT_STATE_FIRE.Text();
            // Entering Fire requires an open catapult and a stored aim; the answer comes back to
            // OnShotAnswered.
            Logic.RVROccupy.Req_Occupy_BombAttack(_catapult!, _aim_pos, OnShotAnswered);
        }
        else if (state != State.None)
        {
            _stateLabel.Text = (
                state == State.Select
                    ? T_WINDOW_RVR_OCCUPY_CATAPULT_STATE_SELECT
                    : T_WINDOW_RVR_OCCUPY_CATAPULT_STATE_COOLTIME
            ).Text();
            _exitBtn.SetUsable(true);
        }
    }

    public override void OnTouchEscapeKey()
    {
        // While a shot waits for its answer, the escape key does nothing.
        if (_state != State.Fire)
            GoBack();
    }

    public override void update(float elapsed_time)
    {
        if (_state == State.None)
            return;
        // In the tutorial the view stays put and touches are not read here; the shot comes from
        // the tutorial button, which passes its own screen position to _clickCallback.
        if (!_isTutorial)
            _screenPosUpdate(elapsed_time);
        if (_state != State.Cooltime || _catapult is null)
            return;
        if (_catapult.IsReloading())
        {
            // The casting bar is refreshed on every update of the reload, and the flag set here
            // lets the first update after it return to Select.
            _cooltimeStarted = true;
            WigRVROccupyCatapultSelect.ShowReload(_catapult);
        }
        else if (_cooltimeStarted)
        {
            SetState(State.Select);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _exitBtn = _exitBtnGO.OnTap(GoBack);
        _tutorialBtn.OnTap(() => _clickCallback(Canvas.WorldToScreen(_tutorialBtn.Transform.Position)));
        this.SetShown(false);
    }

    private void GoBack()
    {
        if (_catapult is not null)
            Logic.RVROccupy.OpenCatapultSelectMode(_catapult);
    }

    private void OnShotAnswered(bool accepted)
    {
        // The popup may have been closed before the answer arrived; the state is then None and the
        // answer is dropped.
        if (_state != State.Fire)
            return;

        // An accepted shot keeps the state at Fire and locks the exit button. A refused one
        // unlocks it and goes back to Select.
        _exitBtn.SetUsable(!accepted);
        if (accepted)
            return;

        SetState(State.Select);
        Prompts.Tell(T_RVR_CATAPULT_RELOADING);
    }

    private void _screenPosUpdate(float elapsed)
    {
        var moved = Input.Touches is [var touch, ..]
            ? Follow(touch) * elapsed * Config.ArtilleryCameraDragSpeed
            : Vector2.Zero;
        // The drag is subtracted, so the view moves against the finger, as if the ground were
        // being pulled. The offset is then held inside the circle: with a radius of 20, an offset
        // of (15, 0, 20) is 25 long and is cut to (12, 0, 16).
        var offset = _targetPos - _attackCenterPos - new Vector3(moved.X, 0, moved.Y);
        if (offset.Length() > _attackAreaRadius)
            offset = Vector3.Normalize(offset) * _attackAreaRadius;
        _targetPos = _attackCenterPos + offset;
        Rig?.setFollowTarget(_targetPos, true);
        Here?.UnitRenderManager.SetRendererCenterPos(_targetPos);
    }

    // The touch that picked the base, or that presses the exit button, is not a shot.
    private Vector2 Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
            (_last_screen_pos, _drag_start_pos) = (
                touch.Position,
                Pointer.HitAt(touch.Position) == _exitBtnGO ? null : touch.Position
            );
        // Also covers a finger that was already down when the popup opened, since Open clears the
        // start.
        if (_drag_start_pos is not { } start)
            return Vector2.Zero;

        var moved = touch.Position - _last_screen_pos;
        _last_screen_pos = touch.Position;
        // From (100, 100) to (106, 108) the distance is 10 and counts as a tap; to (107, 108) it
        // is about 10.6 and counts as a drag.
        if (touch.Phase == TouchPhase.Ended && Vector2.Distance(start, touch.Position) <= ClickCheckDist)
            _clickCallback(touch.Position);
        return touch.Phase == TouchPhase.Moved ? moved : Vector2.Zero;
    }

    private void _clickCallback(Vector2 screenPos)
    {
        if (_state != State.Select)
        {
            Prompts.Tell(T_RVR_CATAPULT_RELOADING);
        }
        else if (
            Hud.WorldCamera is not { } camera
            || !Utility.raycastToLayer(camera, screenPos, CheckLayers, out var hit)
        )
        {
            Prompts.Tell(T_RVR_CATAPULT_INVALID_FIRE_AREA);
        }
        else if (Vector3.Distance(hit with { Y = _attackCenterPos.Y }, _attackCenterPos) > _attackAreaRadius)
        {
            Prompts.Tell(T_RVR_CATAPULT_INVALID_SELECTED_FIRE_AREA);
        }
        else
        {
            _aim_pos = hit with { Y = _attackCenterPos.Y };
            SetState(State.Fire);
        }
    }
}
