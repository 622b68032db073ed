namespace ZV.Engine;

/// <summary>Questions about the walkable ground: all active surfaces, less all active obstacles.</summary>
public static class Navigation
{
    public const int AllAreas = -1;
    public const int MaxAreas = 32;

    /// <summary>How far beside the mesh the start and the goal of a path may lie.</summary>
    public const float Reach = 3;

    private static readonly string[] _areaNames = ["Walkable", "Aegis", "Bident"];
    private static readonly LiveList<NavigationSource> _sources = [];
    private static NavigationGraph? _graph;

    /// <summary>Made again, as a new object, on the first use after a surface or an obstacle has changed.</summary>
    internal static NavigationGraph Graph => _graph ??= BuildGraph();

    /// <summary>The index of an area, or -1.</summary>
    public static int GetAreaFromName(string name) => Array.IndexOf(_areaNames, name);

    /// <summary>Finds the nearest point of the given areas within a distance.</summary>
    public static bool SamplePosition(Vector3 point, out NavigationHit hit, float maxDistance, int areaMask = AllAreas)
    {
        var found = Graph.Nearest(point, maxDistance, areaMask, out var nearest);
        hit = found ? ToHit(point, nearest, Graph.Normal(nearest.Triangle), hit: true) : default;
        return found;
    }

    /// <summary>
    /// Walks straight from one point towards another. True when an edge of the mesh is in the way, or the walk cannot
    /// start; <paramref name="hit"/> is where it ends.
    /// </summary>
    public static bool Raycast(Vector3 from, Vector3 to, out NavigationHit hit, int areaMask = AllAreas)
    {
        if (!Geometry.IsFinite(to) || !Graph.Locate(from, Reach, areaMask, out var start))
        {
            hit = new NavigationHit(from, Vector3.Zero, 0, 0, Hit: true);
            return true;
        }

        var wall = Graph.Walk(start, to.XZ, areaMask, out var end);
        var blocked = wall != NavigationGraph.None;
        hit = ToHit(start.Position, end, blocked ? Graph.WallNormal(wall) : Vector3.Zero, blocked);
        return blocked;
    }

    /// <summary>Fills <paramref name="path"/>. True when it is complete or partial.</summary>
    public static bool CalculatePath(Vector3 from, Vector3 to, int areaMask, NavigationPath path)
    {
        path.Clear();
        return Graph.Locate(from, Reach, areaMask, out var start) && CalculatePathFrom(start, to, areaMask, path);
    }

    internal static bool CalculatePathFrom(MeshPoint start, Vector3 to, int areaMask, NavigationPath path)
    {
        path.Clear();
        if (!Graph.Locate(to, Reach, AllAreas, out var goal))
            return false;

        Graph.Paths.Find(start, goal, areaMask, path);
        return true;
    }

    internal static void Add(NavigationSource source)
    {
        _sources.Add(source);
        Invalidate();
    }

    internal static void Remove(NavigationSource source)
    {
        _sources.Remove(source);
        Invalidate();
    }

    internal static void Invalidate() => _graph = null;

    private static NavigationHit ToHit(Vector3 from, MeshPoint point, Vector3 normal, bool hit) =>
        new(point.Position, normal, Vector3.Distance(from, point.Position), Graph.AreaBit(point.Triangle), hit);

    private static NavigationGraph BuildGraph()
    {
        var triangles = new TriangleSet();
        float agentRadius = 0;
        foreach (var surface in _sources.OfType<NavigationSurface>())
        {
            if (surface.Mesh is not { } mesh)
                continue;

            triangles.Add(mesh, surface.Transform.LocalToWorld);
            agentRadius = Math.Max(agentRadius, mesh.AgentRadius);
        }
        foreach (var obstacle in _sources.OfType<NavigationObstacle>())
            triangles.Cut(obstacle.GetFootprint().Grown(agentRadius));
        return new NavigationGraph(triangles);
    }
}
