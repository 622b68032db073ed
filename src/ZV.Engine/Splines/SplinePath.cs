namespace ZV.Engine;

/// <summary>A route through waypoints, for a <see cref="SplineMover"/>.</summary>
public sealed class SplinePath : Component
{
    /// <summary>How long a trip takes, in seconds, for whoever plans with it.</summary>
    public float flightTotalTime;

    private Spline? _spline;
    private Vector3? _initPos;

    /// <summary>In order. Left empty, they are this object's children.</summary>
    [Authored]
    public List<Transform> Waypoints
    {
        get
        {
            if (field.Count == 0)
                field.AddRange(Transform.Children);
            return field;
        }
        set;
    } = [];

    /// <summary>Where the first waypoint stood at first; it stays when that is moved.</summary>
    public Vector3 InitPos => _initPos ??= Waypoints is [var first, ..] ? first.Position : Transform.Position;

    /// <summary>The curve as of the last <see cref="Rebuild"/>.</summary>
    public Spline Spline => _spline ??= new Spline(Waypoints.Select(waypoint => waypoint.Position));

    /// <summary>Takes up waypoints that have moved. Movers already on their way keep the old curve.</summary>
    public void Rebuild() => _spline = null;

    protected override void OnCreate() => _ = InitPos;
}
