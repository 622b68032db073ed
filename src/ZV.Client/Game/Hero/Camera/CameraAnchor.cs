using ZV.UI;

namespace ZV;

/// <summary>
/// The camera rig. The anchor follows the hero, the mode's <see cref="CameraOffset"/> places the offset object around
/// it, and the camera under that takes the shakes.
/// </summary>
public sealed partial class CameraAnchor : SingletonMB<CameraAnchor>
{
    public List<Camera> cameraList = [];
    public SceneObject offsetGO = null!;
    public ZvPostFx? postFX;

    private readonly Dictionary<CameraMode, CameraOffset> _camera_offsets = [];
    private Dictionary<_ID_Hero, Dictionary<CameraMode, CameraValues>> _camera_values = [];
    private CameraMode _mode;
    private CameraMode _prev_mode;
    private CameraOffset? _offset;
    private CameraValues? _current_value;
    private CurveData? _current_curve;
    private bool _stop_update;
    private bool _cutSceneState;

    public Camera? CurrentCamera { get; private set; }

    /// <summary>The field of view that the camera settles on.</summary>
    public float fov { get; private set; }
    public float angleFromHorizon { get; private set; }
    public float followSpeed { get; private set; }
    public float rotateSpeedX { get; private set; }
    public float rotateSpeedY { get; private set; }

    /// <summary>A mode has been set, so there is something to show.</summary>
    public bool IsReady() => _offset is not null;

    public void enableUpdate() => _stop_update = false;

    public void disableUpdate() => _stop_update = true;

    public void Enable(object? caller) => CurrentCamera?.Enabled = true;

    public void Disable(object? caller) => CurrentCamera?.Enabled = false;

    public void Activate(object? caller) => SceneObject.SetActive(true);

    public void Deactivate(object? caller) => SceneObject.SetActive(false);

    /// <summary>While a cut scene has the camera, the rig only shakes and zooms it.</summary>
    public void SetCutSceneState(bool playing) => _cutSceneState = playing;

    public CameraMode getCurrentMode() => _mode;

    public CameraMode getPreviousMode() => _prev_mode;

    /// <summary>The modes that the player picks from, which remember their zoom.</summary>
    public bool IsNomalCamera(CameraMode mode) =>
        mode is CameraMode.Field or CameraMode.Manual or CameraMode.QuarterView;

    public bool IsCameraDirFixedModeByTargeting() =>
        _mode is CameraMode.Manual or CameraMode.QuarterView || IsPlayerSteering;

    public CameraValues? GetCameraValues(_ID_Hero heroID, CameraMode camMode) =>
        _camera_values.GetValueOrDefault(heroID)?.GetValueOrDefault(camMode);

    public T? GetCameraOffset<T>()
        where T : CameraOffset => _offset as T;

    public SceneObject GetCurrentCameraOffsetObj() => offsetGO;

    /// <summary>A mode without values, such as None, leaves the view as it is.</summary>
    public void changeMode(_ID_Hero hero_id, CameraMode mode)
    {
        (_prev_mode, _mode) = (_mode, mode);
        if (GetCameraValues(hero_id, mode) is { } values && _camera_offsets.TryGetValue(mode, out var offset))
            Enter(values, offset);
        _stop_update = false;
    }

    public void changeMode(
        _ID_Hero hero_id,
        CameraMode mode,
        HeroRef? follow_hero,
        UnitRef view_object,
        float view_offset_y,
        bool immediately
    )
    {
        if (follow_hero.InWorld() is not { } hero || !Ref.check(view_object))
            return;

        changeMode(hero_id, mode);
        setFollowTarget(follow_hero, immediately);
        setDofHeroFocus(hero);
        setViewObject(view_object, view_offset_y, false);
    }

    /// <summary>Carries distance, pitch and direction over from the mode before.</summary>
    public void SyncOffsetPrevMode(_ID_Hero hero_id, CameraMode currentMode)
    {
        if (_prev_mode == currentMode || _offset is null || _current_value is null)
            return;
        if (
            GetCameraValues(hero_id, _prev_mode) is not { } before
            || !_camera_offsets.TryGetValue(_prev_mode, out var previous)
        )
            return;

        if (currentMode != CameraMode.QuarterView)
        {
            _current_value.TargetToDist = before.TargetToDist;
            angleFromHorizon = _current_value.AngleFromHorizon = before.AngleFromHorizon;
            _offset.SetTargetToDist(previous.GetTargetToDist());
        }

        // At once: the manual and the quarter view take no turns, and would face north after every switch.
        _offset.setDirection(previous.getDirection(), 0, true);
    }

    public void update(float elapsed_time)
    {
        if (_stop_update || _cutSceneState || _current_value is null || _offset is null)
            return;

        if (!OffsetSetsFieldOfView)
            _current_value.Fov = fov;

        if (_view_object.InWorld() is { } viewed)
        {
            var halfHeight = (viewed.getMoveAgent()?.GetHeight() ?? 0) / 2;
            _offset.setViewPoint(viewed.getPosition() + Vector3.Up * halfHeight, halfHeight);
        }

        if (CameraOffset.IsDragged)
            offsetRotate();
        _offset.update(elapsed_time);
    }

    public void lateUpdate(float elapsed_time)
    {
        CurrentCamera?.Subject = _cutSceneState ? null : Transform.Position;
        if (_stop_update || _current_value is not { } values || _offset is null)
            return;

        if (_cutSceneState)
        {
            StepShakes(elapsed_time);
            StepFieldOfView(elapsed_time);
            return;
        }

        if (IsMovieCamera())
            StepMovieCamera();
        else if (_mode == CameraMode.Customzing)
            return;

        if (_free_camera)
            StepFreeCamera();
        if (_Is_Restore)
            StepRestore(values, elapsed_time);
        if (values.EnableZoom)
            _offset_y = Maths.Lerp(
                _offset_y,
                values.OffsetY,
                elapsed_time * Config.CameraDistReturnSpeed * _offsetYSpeed
            );

        if (_mode == CameraMode.Deathmatch)
            FrameFighters(values);
        else
            Follow(values);

        StepShakes(elapsed_time);
        StepFieldOfView(Time.UnscaledDelta);
        if (_need_rotate_horizon)
            ReturnToHorizon(values, elapsed_time);
        StepOrbit();
    }

    protected override void OnCreate()
    {
        SceneObject.SurvivesSceneChange = true;
        CurrentCamera = CameraOf(CameraType.MainCamera);
        CurrentCamera?.FarClip = Config.CameraFarDist;
        _camera_values = CameraTuning.ForAllClasses();

        foreach (
            var mode in (ReadOnlySpan<CameraMode>)
                [CameraMode.Character, CameraMode.Field, CameraMode.Npc, CameraMode.Manual]
        )
            _camera_offsets[mode] = new CameraOffset_Default(this);
        _camera_offsets[CameraMode.FixedTarget] = new CameraOffset_TargetFollow(this);
        _camera_offsets[CameraMode.Raid] = new CameraOffset_TargetFollow(this);
        _camera_offsets[CameraMode.Deathmatch] = new CameraOffset_Deathmatch(this);
        _camera_offsets[CameraMode.DungeonFinish] = new CameraOffset_DungeonFinish(this);
        _camera_offsets[CameraMode.ArtilleryFire] = new CameraOffset_ArtilleryFire(this);
        _camera_offsets[CameraMode.QuarterView] = new CameraOffset_QuarterView(this);
        _camera_offsets[CameraMode.ReturnToPreMode] = new CameraOffset_ReturnToPreMode(this);
        _camera_offsets[CameraMode.Customzing] = new CameraOffset_Customizing(this);
    }

    private Camera? CameraOf(CameraType type) => cameraList.Find(camera => camera.SceneObject.Tag == type.ToString());

    private void Enter(CameraValues values, CameraOffset offset)
    {
        if (!_Is_First_In || IsMainHeroNew)
            DisableFirstCamera();

        var isFirstShot = IsNomalCamera(_mode) && IsFirstCamera();
        var effectiveMode = isFirstShot ? CameraMode.Manual : _mode;
        var before = _current_value is { } old
            ? new Framing(old.OffsetY, old.TargetToDist, old.CurveRatio, old.AngleFromHorizon)
            : default;

        _current_value = values;
        SwitchCamera(values.CameraType);
        followSpeed = values.FollowSpeed;
        angleFromHorizon = values.InitAngle;
        fov = values.Fov;
        rotateSpeedX = values.RotateSpeedX;
        rotateSpeedY = values.RotateSpeedY;
        CurrentCamera?.FieldOfView = fov;
        SetCurveData(values.CurveDataIndex);
        StartFraming(values, effectiveMode, before);

        _rotate_value = Vector2.Zero;
        _updateDeathmatch = false;
        _offset_y = values.OffsetY;
        _offset = offset;
        offset.setup(CurrentCamera!, offsetGO, values);
        _auto_return_time = 0;
        _need_rotate_horizon = effectiveMode == CameraMode.Field;
        WorldScreen.Widget<WigCameraMode>()?.SetCameraModeLabel();

        if (isFirstShot)
            TakeFirstShot(values);
        else if (effectiveMode == CameraMode.Field)
            Control?.SetAutoReturnCamera(Time.Now);
    }

    private void SwitchCamera(CameraType type)
    {
        if (CameraOf(type) is not { } next || next == CurrentCamera)
            return;

        CurrentCamera?.Enabled = false;
        CurrentCamera?.SceneObject.SetActive(false);
        next.Enabled = !Logic.PowerSaveMode.isOnPowerSave;
        next.SceneObject.SetActive(true);
        CurrentCamera = next;
    }
}
