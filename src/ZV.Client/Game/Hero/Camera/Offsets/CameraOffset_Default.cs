namespace ZV;

/// <summary>Orbits the anchor: dragged by the player, turned by the game, and kept out of walls.</summary>
public class CameraOffset_Default(CameraAnchor rig) : CameraOffset(rig)
{
    private bool _need_rotate_direction;
    private Vector3 _target_direction;
    private float _rotate_direction_speed;

    protected virtual bool PassesWalls => _rig.isFreeCamera() || _rig.IsMovieCamera();

    public override void update(float elapsed_time)
    {
        if (_need_rotate_direction && !_rig.IsCameraDirFixedModeByTargeting())
            Turn(elapsed_time);

        var towardsCamera = Raised(_direction, _values.AngleFromHorizon);
        SmoothDistance(elapsed_time);
        LimitDistance();
        if (!PassesWalls)
            AvoidWalls(towardsCamera);

        Transform.Position = Anchor + towardsCamera * _target_to_dist;
        if (_rig.getCurrentMode() == CameraMode.Character && _rig.IsMovieCamera())
            return;

        var view = Anchor - CameraTransform.Position;
        Transform.Rotation = Quaternion.LookRotation(view.IsNear(Vector3.Zero) ? -towardsCamera : view);
    }

    public override void rotate(float x, float y)
    {
        Drag(x, y);
        _need_rotate_direction = false;
    }

    public override void stopRotate() => _target_direction = _direction;

    /// <param name="speed">0 turns all the way in the next frame.</param>
    public override void setDirection(Vector3 direction, float speed, bool immediately)
    {
        _target_direction = Behind(direction);
        if (immediately)
            _direction = _target_direction;
        else
            (_rotate_direction_speed, _need_rotate_direction) = (speed, true);
    }

    protected virtual void LimitDistance() { }

    private void Turn(float elapsed)
    {
        if (_rotate_direction_speed <= 0)
            _direction = _target_direction;
        else
            TurnTowards(_target_direction, _rotate_direction_speed, elapsed);
    }
}
