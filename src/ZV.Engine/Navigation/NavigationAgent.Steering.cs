namespace ZV.Engine;

public sealed partial class NavigationAgent
{
    private const float TurnDegreesPerSecond = 720;
    private const float MinimumShoveSpeed = 4;

    // Being shoved a little askew gets an agent round another that it meets head on.
    private const float SideStep = 0.3f;

    private readonly NavigationPath _path = new();
    private int _nextCorner;
    private bool _pathIsStale;
    private float _pace;

    [Authored]
    public float Speed { get; set; } = 3.5f;

    [Authored]
    public float Acceleration { get; set; } = 8;

    /// <summary>Turns the object the way its path leads.</summary>
    [Authored]
    public bool UpdateRotation { get; set; } = true;

    [Authored]
    public AvoidanceQuality Avoidance { get; set; } = AvoidanceQuality.HighQualityObstacleAvoidance;

    /// <summary>It gives way to agents with the same or a lower number, and walks through the others.</summary>
    [Authored]
    public int AvoidancePriority { get; set; } = 50;

    /// <summary>Holds it in place; the path is kept.</summary>
    public bool IsStopped { get; set; }

    public Vector3 Destination { get; private set; }

    public bool HasPath => _nextCorner < _path.Corners.Length;

    /// <summary>The way left along the path, known as soon as the destination is set; 0 without one.</summary>
    public float RemainingDistance
    {
        get
        {
            if (!HasCurrentPath())
                return 0;

            var (distance, from) = (0f, _point.Position);
            foreach (var corner in _path.Corners[_nextCorner..])
                (distance, from) = (distance + Vector3.Distance(from, corner), corner);
            return distance;
        }
    }

    public Vector3 DesiredVelocity =>
        !IsStopped && HasCurrentPath()
            ? (_path.Corners[_nextCorner] - _point.Position).Normalized * Speed
            : Vector3.Zero;

    /// <summary>
    /// Sets out for a point, or for the nearest that can be reached. False, and no path, when it is off the mesh.
    /// </summary>
    public bool SetDestination(Vector3 target)
    {
        var found = CalculatePath(target, _path);
        (Destination, _nextCorner, _pathIsStale) = (target, 1, false);
        return found;
    }

    /// <summary>Sets out for the end of a path.</summary>
    public bool SetPath(NavigationPath path) => path.Corners is [.., var end] && SetDestination(end);

    public void ResetPath()
    {
        _path.Clear();
        _pace = 0;
    }

    private bool HasCurrentPath() => HasPath && Attach() && (!_pathIsStale || SetDestination(Destination));

    private void FollowPath(float elapsed)
    {
        if (IsStopped || !HasCurrentPath())
        {
            _pace = 0;
            return;
        }

        _pace = Maths.MoveTowards(_pace, Speed, Acceleration * elapsed);
        var start = _point.Position;
        var point = _point;
        for (var left = _pace * elapsed; left > 0 && HasPath; )
        {
            var leg = (_path.Corners[_nextCorner] - point.Position).XZ;
            var length = leg.Length();
            point =
                length <= left ? _path.PointAt(_nextCorner++) : _graph!.Slide(point, leg * (left / length), WalkMask);
            left -= length;
        }
        Place(point);

        var heading = (point.Position - start).Flat.Normalized;
        if (UpdateRotation && heading != Vector3.Zero)
        {
            var facing = Quaternion.LookRotation(heading);
            Transform.Rotation = Quaternion.TurnTowards(Transform.Rotation, facing, TurnDegreesPerSecond * elapsed);
        }
    }

    private void GiveWay(float elapsed)
    {
        var shove = Vector3.Zero;
        foreach (var other in _running)
        {
            if (ReferenceEquals(other, this) || !other._onMesh || other.AvoidancePriority > AvoidancePriority)
                continue;

            var apart = _point.Position - other._point.Position;
            var overlap = Radius + other.Radius - apart.Flat.Length();
            if (overlap <= 0 || apart.Y >= other.Height || -apart.Y >= Height)
                continue;

            var away = apart.Flat.Normalized;
            if (away == Vector3.Zero)
                away = InstanceId < other.InstanceId ? Vector3.Left : Vector3.Right;
            var aside = new Vector3(away.Z, 0, -away.X);
            var wanted = DesiredVelocity;
            if (wanted != Vector3.Zero)
                away += aside * (Vector3.Dot(aside, wanted) < 0 ? -SideStep : SideStep);
            var shared =
                other.AvoidancePriority == AvoidancePriority && other.Avoidance != AvoidanceQuality.NoObstacleAvoidance;
            shove += away * (shared ? overlap / 2 : overlap);
        }
        Move(Vector3.ClampLength(shove, Math.Max(2 * Speed, MinimumShoveSpeed) * elapsed));
    }
}
