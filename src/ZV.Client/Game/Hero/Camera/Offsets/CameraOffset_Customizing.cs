using CustomizingCameraPivotType = ZParam3.ZParamData_Ziv.CustomizingCameraPivotType;

namespace ZV;

/// <summary>Faces the hero at the origin while its looks are edited, and moves between its body and its face.</summary>
public sealed class CameraOffset_Customizing(CameraAnchor rig) : CameraOffset(rig)
{
    private const int BodyCurve = 0;
    private const int FaceCurve = 1;
    private const float LookDistanceScale = 2;

    // In a narrow window the editor's panels leave the middle free further to the left.
    private const float MetersPerLostUnit = 0.00023f;

    private HeroRef _targetRef = HeroRef.Null;
    private Transform? _targetTransHead;
    private float targetHeadPositionY;
    private CustomizingCameraPivotType currPivotType;
    private Vector3 _startPos;
    private float _startFOV;
    private float _startAngleFromHorizon;
    private float _targetFOV;
    private bool _isChanging;
    private bool _changeImmediate;
    private float _currTime;

    private bool IsOnFace => currPivotType == CustomizingCameraPivotType.CCPT_Face;

    public override void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        base.setup(camera, offset, values);
        currPivotType = CustomizingCameraPivotType.CCPT_None;
        _changeImmediate = true;
        _targetFOV = values.Fov;
    }

    public void SetTarget(HeroRef hero)
    {
        _targetRef = hero;
        _targetTransHead = hero.InWorld()?.getRootTransform().FindInChild(Constants.CAMERA_LOOKUP_UPPER_BONE_NAME);
    }

    public void SetPivotType(CustomizingCameraPivotType pivot)
    {
        if (pivot == currPivotType)
            return;

        currPivotType = pivot;
        _startPos = Transform.Position;
        _startFOV = _camera.FieldOfView;
        _startAngleFromHorizon = _values.AngleFromHorizon;
        _targetFOV = IsOnFace ? Config.CharacterCustomizingFaceCameraFov : Config.CharacterSceneCameraFov;
        targetHeadPositionY = IsOnFace ? _targetTransHead.OrNull()?.Position.Y ?? 0 : 0;
        _values.EnableZoom = false;
        _values.CollisionMode = IsOnFace ? CameraCollisionMode.None : CameraCollisionMode.OneLine;
        _values.CurveRatio = IsOnFace ? 0 : 1;
        _rig.SetCurveData(IsOnFace ? FaceCurve : BodyCurve);
        SetDirty(immediately: false);

        var gaze = _targetRef.InWorld()?.getBoneEffector();
        if (IsOnFace && _rig.GetCurrentCurve() is { } curve)
            gaze?.SetCameraLookDistance(LookDistanceScale * curve.evaluate_2(1));
        else
            gaze?.ResetCameraLookDistance();
    }

    /// <summary>Moves to where the values' ratio now says.</summary>
    public void SetDirty(bool immediately)
    {
        (_isChanging, _currTime) = (true, 0);
        _changeImmediate |= immediately;
        if (_rig.GetCurrentCurve() is { } curve)
            _values.ZoomTo(curve, _values.CurveRatio);
        _offset_y = _values.OffsetY;
    }

    public override void rotate(float x, float y) => Drag(x, y);

    public override void setDirection(Vector3 direction, float speed, bool immediately) { }

    public override void update(float elapsed_time)
    {
        var towardsCamera = Raised(_direction, _values.AngleFromHorizon);
        SmoothDistance(elapsed_time);
        AvoidWalls(towardsCamera);
        if (_values.EnableZoom)
            _offset_y = Maths.Lerp(_offset_y, _values.OffsetY, elapsed_time * Config.CameraDistReturnSpeed);
        if (_rig.IsMovieCamera())
            return;

        var pivot = Vector3.Up * _offset_y;
        if (IsOnFace)
            pivot +=
                Vector3.Up * targetHeadPositionY
                + Transform.Right * Math.Max(0, Canvas.DesignWidth - Canvas.Width) * MetersPerLostUnit;
        if (_isChanging)
            StepChange(pivot + towardsCamera * _values.TargetToDist, elapsed_time);
        else
            Transform.Position = pivot + towardsCamera * _target_to_dist;
        Transform.LocalRotation = Quaternion.AngleAxis(_values.AngleFromHorizon, Vector3.Right);
    }

    private void StepChange(Vector3 destination, float elapsed)
    {
        _currTime += elapsed;
        var hasArrived = _changeImmediate || _currTime >= Config.CharacterCustomizingModeChangeTime;
        var progress = hasArrived ? 1 : _currTime / Config.CharacterCustomizingModeChangeTime;
        Transform.Position = Vector3.Lerp(_startPos, destination, progress);
        _camera.FieldOfView = Maths.Lerp(_startFOV, _targetFOV, progress);
        _values.AngleFromHorizon = Maths.Lerp(_startAngleFromHorizon, _values.InitAngle, progress);
        if (!hasArrived)
            return;

        _isChanging = _changeImmediate = false;
        _values.EnableZoom = true;
        _target_to_dist = _values.TargetToDist;
    }
}
