using ZV.UI;

namespace ZV;

/// <summary>Decides, for one camera mode, where the camera stands around the rig's anchor and where it looks.</summary>
public abstract class CameraOffset(CameraAnchor rig)
{
    private const float COLLISION_RADIUS = 0.5f;
    private const float CastBackOff = 0.1f;
    private const float DragScale = 0.1f;

    protected readonly CameraAnchor _rig = rig;
    protected Camera _camera = null!;
    protected CameraValues _values = null!;

    /// <summary>From the anchor to the camera, on the ground plane: the opposite of where it looks.</summary>
    protected Vector3 _direction = -Constants.MODEL_FORWARD;
    protected Vector3 _view_point;
    protected float _offset_y;

    /// <summary>The distance in use, which trails the wanted one and gives way to walls.</summary>
    protected float _target_to_dist;

    protected int COLLISION_LAYERS { get; private set; }

    /// <summary>Of the rig's offset object, which this places and the camera follows.</summary>
    public Transform Transform { get; private set; } = null!;
    public Transform CameraTransform => _camera.Transform;

    internal static bool IsDragged => CameraControlArea.CurrentMode == CameraControlArea.Mode.Rotate;

    protected Vector3 Anchor => _rig.Transform.Position;

    public abstract void update(float elapsed_time);

    public virtual void setup(Camera camera, SceneObject offset, CameraValues values)
    {
        _camera = camera;
        _values = values;
        _direction = -Constants.MODEL_FORWARD;
        _target_to_dist = values.TargetToDist;
        Transform = offset.Transform;
        COLLISION_LAYERS = Utility.GroundMask | Layers.Mask("Cam_Collider");
    }

    /// <summary>The player's drag, in canvas units.</summary>
    public virtual void rotate(float x, float y) { }

    public virtual void stopRotate() { }

    public virtual void setDirection(Vector3 direction, float speed, bool immediately) =>
        _direction = Behind(direction);

    public Vector3 getDirection() => -_direction;

    public float GetTargetToDist() => _target_to_dist;

    public void SetTargetToDist(float dist) => _target_to_dist = dist;

    public void setViewPoint(Vector3 point, float offset_y) => (_view_point, _offset_y) = (point, offset_y);

    protected static float DragDegrees(float units, float speed) => speed * units * DragScale;

    protected static Vector3 Turned(Vector3 direction, float degrees) =>
        Quaternion.AngleAxis(degrees, Vector3.Up) * direction;

    /// <summary>A level direction, lifted above the horizon.</summary>
    protected static Vector3 Raised(Vector3 direction, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Maths.DegToRad);
        return direction * cos + Vector3.Up * sin;
    }

    /// <summary>Where the camera stands to look that way. A view without a heading leaves it where it is.</summary>
    protected Vector3 Behind(Vector3 view) =>
        view.Flat.Normalized is var heading && heading != Vector3.Zero ? -heading : _direction;

    /// <summary>Turns quickly while there is far to go, and eases in.</summary>
    protected void TurnTowards(Vector3 goal, float speed, float elapsed) =>
        _direction = Turned(
            _direction,
            Vector3.SignedAngle(_direction, goal, Vector3.Up) * Maths.Clamp01(speed * elapsed * Maths.DegToRad)
        ).Normalized;

    protected void Drag(float x, float y)
    {
        _direction = Turned(_direction, DragDegrees(x, _values.RotateSpeedX));
        DragPitch(y);
    }

    protected void DragPitch(float y) =>
        _values.AngleFromHorizon = Math.Max(
            Math.Min(_values.AngleFromHorizon - DragDegrees(y, _values.RotateSpeedY), _values.MaxAngle),
            _values.MinAngle
        );

    protected void SmoothDistance(float elapsed) =>
        _target_to_dist = Maths.Lerp(_target_to_dist, _values.TargetToDist, elapsed * Config.CameraDistReturnSpeed);

    /// <summary>Brings the camera in front of whatever lies between it and the anchor.</summary>
    protected void AvoidWalls(Vector3 towardsCamera)
    {
        if (_values.CollisionMode == CameraCollisionMode.None)
            return;

        var origin = Anchor - towardsCamera * CastBackOff;
        if (
            (
                _values.CollisionMode == CameraCollisionMode.Sphere
                && Collisions.SphereCast(
                    origin,
                    COLLISION_RADIUS,
                    towardsCamera,
                    out var hit,
                    _target_to_dist,
                    COLLISION_LAYERS
                )
            ) || Collisions.Raycast(origin, towardsCamera, out hit, _target_to_dist, COLLISION_LAYERS)
        )
            _target_to_dist = hit.Distance;
    }
}
