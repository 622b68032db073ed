namespace ZV;

/// <summary>Stands behind the hero facing a boss, and looks down more steeply the nearer they are.</summary>
public sealed class CameraOffset_TargetFollow(CameraAnchor rig) : CameraOffset(rig)
{
    private const float TurnSpeedScale = 30;
    private const float MaxDragDegrees = 90;
    private const float LargestScale = 4;

    private float _rotate_direction_speed;
    private float _accDeltaX;
    private float variableMaxAngle;

    public override void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        base.setup(camera, offset, values);
        _rotate_direction_speed = values.RotateSpeedX * TurnSpeedScale;
        variableMaxAngle = values.MaxAngle;
    }

    /// <summary>A larger boss is seen from lower down.</summary>
    public void SetViewObjectScale(float scale) =>
        variableMaxAngle = Maths.Lerp(_values.MaxAngle, _values.MinAngle, Maths.InverseLerp(1, LargestScale, scale));

    public override void update(float elapsed_time)
    {
        if (!IsDragged)
            FaceViewPoint(elapsed_time);

        var towardsCamera = Raised(_direction, _values.AngleFromHorizon);
        SmoothDistance(elapsed_time);
        AvoidWalls(towardsCamera);
        Transform.SetPose(Anchor + towardsCamera * _target_to_dist, Quaternion.LookRotation(-towardsCamera));
    }

    public override void rotate(float x, float y)
    {
        var turn = DragDegrees(x, _values.RotateSpeedX);
        _accDeltaX += turn;
        if (Math.Abs(_accDeltaX) > MaxDragDegrees)
            _accDeltaX = MathF.CopySign(MaxDragDegrees, _accDeltaX);
        else
            _direction = Turned(_direction, turn);

        if (IsDragged)
            DragPitch(y);
        else
            _values.AngleFromHorizon += DragDegrees(y, _values.RotateSpeedY);
    }

    public override void setDirection(Vector3 direction, float speed, bool immediately)
    {
        if (immediately)
            _direction = Behind(direction);
    }

    private void FaceViewPoint(float elapsed)
    {
        _accDeltaX = 0;
        var toViewed = _view_point - Anchor;
        var farness = Maths.InverseLerp(
            Config.DungeonCameraMinSqrDist,
            Config.DungeonCameraMaxSqrDist,
            toViewed.LengthSquared()
        );
        var pitch = Maths.Lerp(variableMaxAngle, _values.MinAngle, farness);
        rotate(
            0,
            Maths.MoveTowards(_values.AngleFromHorizon, pitch, _rotate_direction_speed * Time.UnscaledDelta)
                - _values.AngleFromHorizon
        );

        var goal = Behind(toViewed);
        var standing = (Transform.Position - Anchor).Flat.Normalized;
        _direction = standing == Vector3.Zero ? goal : standing;
        TurnTowards(goal, _rotate_direction_speed, elapsed);
    }
}
