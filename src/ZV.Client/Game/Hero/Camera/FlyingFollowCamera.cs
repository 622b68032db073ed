namespace ZV;

/// <summary>The camera of a city flight: it circles and rises with the take-off, and then trails the mount.</summary>
public sealed class FlyingFollowCamera : Component
{
    /// <summary>The follow speeds count per frame of this length.</summary>
    private const float FollowStep = 0.04f;

    public Transform? _target;
    public float _target_distance = 9;
    public float _followSpeed = 3;
    public float _lookSpeed = 3;
    public Vector3 _offset = new(0, 0.2f, 0);
    public float _height = 9;

    /// <summary>Degrees a second.</summary>
    public float _takeoff_rot_speed = 40;

    private float _target_height;
    private float _cur_height;

    public void SetTarget(Transform? target) => _target = target;

    public void InitPos()
    {
        if (_target == null)
            return;

        Transform.Position = _target.Position + _target.Forward * _target_distance + _offset;
        Transform.LookAt(_target.Position);
        _cur_height = Transform.Position.Y;
        _target_height = _cur_height + _height;
    }

    public void Process(SplinePointSteering.STATE target_state)
    {
        if (target_state == SplinePointSteering.STATE.TAKE_OFF)
            _Process_TakeOff();
        else if (target_state != SplinePointSteering.STATE.NONE && _target != null)
            _Process_Flying(_target);
    }

    /// <summary>Tosses a coin for the way that the take-off circles.</summary>
    public void _RandomRotation()
    {
        if (Rng.Range(0, 2) == 0)
            _takeoff_rot_speed = -_takeoff_rot_speed;
    }

    private void _Process_TakeOff()
    {
        var pivot = Transform.Position + Transform.Forward * _target_distance;
        Transform.Rotate(Vector3.Up * (_takeoff_rot_speed * Time.SmoothDelta));
        _cur_height = Maths.Lerp(_cur_height, _target_height, Time.SmoothDelta);
        Transform.Position = (pivot - Transform.Forward * _target_distance) with { Y = _cur_height };
    }

    private void _Process_Flying(Transform target)
    {
        var wanted = target.Position - target.Forward * _target_distance;
        Transform.Rotation = Quaternion.SlerpClamped(
            Transform.Rotation,
            Quaternion.LookRotation(target.Position - Transform.Position),
            _lookSpeed * FollowStep
        );
        Transform.Position = Vector3.Slerp(Transform.Position, wanted, _followSpeed * FollowStep) + _offset;
    }
}
