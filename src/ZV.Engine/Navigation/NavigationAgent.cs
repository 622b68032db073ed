namespace ZV.Engine;

/// <summary>Keeps its object on the navigation mesh, and moves it there by offsets or towards a destination.</summary>
public sealed partial class NavigationAgent : Component
{
    private const float WarpReach = 10;

    private static readonly LiveList<NavigationAgent> _running = [];

    private NavigationGraph? _graph;
    private MeshPoint _point;
    private Vector3 _lastSeenAt;
    private bool _onMesh;

    static NavigationAgent() => Frame.Add(FramePhase.Navigation, StepAll);

    [Authored]
    public float Radius { get; set; } = 0.5f;

    [Authored]
    public float Height { get; set; } = 2;

    /// <summary>The areas it may enter. One that it stands in already it may always leave.</summary>
    [Authored]
    public int AreaMask { get; set; } = Navigation.AllAreas;

    /// <summary>False while it is switched off, or has no mesh within reach.</summary>
    public bool IsOnMesh => Attach();

    private int WalkMask => AreaMask | _graph!.AreaBit(_point.Triangle);

    /// <summary>
    /// Jumps to the mesh at or near a position and drops the path. False, and no move, when there is none.
    /// </summary>
    public bool Warp(Vector3 position)
    {
        if (!Locate(position, WarpReach, out var point))
            return false;

        (_graph, _onMesh) = (Navigation.Graph, true);
        ResetPath();
        Place(point);
        return true;
    }

    /// <summary>Moves at once, sliding along edges and following the ground; the offset's height is ignored.</summary>
    public void Move(Vector3 offset)
    {
        if (!Attach() || !Geometry.IsFinite(offset) || offset.XZ == Vector2.Zero)
            return;

        Place(_graph!.Slide(_point, offset.XZ, WalkMask));
        _pathIsStale = true;
    }

    /// <summary>Fills a path from here, without following it. True when it is complete or partial.</summary>
    public bool CalculatePath(Vector3 target, NavigationPath path)
    {
        path.Clear();
        return Attach() && Navigation.CalculatePathFrom(_point, target, AreaMask, path);
    }

    protected override void OnEnable()
    {
        _running.Add(this);
        _graph = null;
    }

    protected override void OnDisable()
    {
        _running.Remove(this);
        ResetPath();
    }

    private static void StepAll()
    {
        foreach (var agent in _running)
        {
            if (agent.Attach())
                agent.FollowPath(Time.Delta);
        }
        foreach (var agent in _running)
        {
            if (agent._onMesh && agent.Avoidance != AvoidanceQuality.NoObstacleAvoidance)
                agent.GiveWay(Time.Delta);
        }
    }

    /// <summary>Finds its footing again when the mesh has changed or someone else has moved the object.</summary>
    private bool Attach()
    {
        if (!IsActiveAndEnabled)
            return false;

        var position = Transform.Position;
        var moved = _graph is null || position != _lastSeenAt;
        if (!moved && _graph == Navigation.Graph)
            return _onMesh;

        // An obstacle may have closed over it, and then it has further to go.
        var reach = !moved && _onMesh ? WarpReach : Navigation.Reach;
        (_graph, _lastSeenAt, _pathIsStale) = (Navigation.Graph, position, true);
        _onMesh = Locate(position, reach, out var point);
        if (_onMesh)
            Place(point);
        return _onMesh;
    }

    private bool Locate(Vector3 position, float reach, out MeshPoint point) =>
        Navigation.Graph.Locate(position, reach, AreaMask, out point)
        || Navigation.Graph.Locate(position, reach, Navigation.AllAreas, out point);

    private void Place(MeshPoint point)
    {
        _point = point;
        Transform.Position = point.Position;
        _lastSeenAt = Transform.Position;
    }
}
