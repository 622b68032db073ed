namespace ZV.Engine;

/// <summary>
/// The walkable triangles as they are now, linked to their neighbours. Corner, and edge, i of triangle t has the number
/// 3t + i; the edge runs to the next corner, with the triangle on its left.
/// </summary>
internal sealed partial class NavigationGraph
{
    public const int None = -1;

    // When nothing is near a point, look again with heights counting this little: the server sends none.
    private const float LooseHeightWeight = 0.02f;

    private readonly Vector3[] _corners;
    private readonly Vector2[] _flat;
    private readonly int[] _twins;
    private readonly int[] _areaBits;
    private readonly BoxTree _tree;
    private readonly Dictionary<int, int[]> _islandsByMask = [];

    public NavigationGraph(TriangleSet set)
    {
        _corners = [.. set.Triangles.SelectMany(t => new[] { t.A, t.B, t.C }).Select(i => set.Vertices[i])];
        _flat = Array.ConvertAll(_corners, corner => corner.XZ);
        _areaBits = [.. set.Triangles.Select(t => 1 << t.Area)];
        _tree = new BoxTree(_corners);
        _twins = new int[_corners.Length];
        Array.Fill(_twins, None);

        Dictionary<(int From, int To), int> open = [];
        for (var edge = 0; edge < _twins.Length; edge++)
        {
            var triangle = set.Triangles[edge / 3];
            var (from, to) = (triangle[edge % 3], triangle[Next(edge) % 3]);
            if (open.Remove((to, from), out var twin))
                (_twins[edge], _twins[twin]) = (twin, edge);
            else
                open[(from, to)] = edge;
        }
    }

    public int TriangleCount => _areaBits.Length;

    public PathFinder Paths => field ??= new PathFinder(this);

    public static int Next(int corner) => corner % 3 == 2 ? corner - 2 : corner + 1;

    public Vector3 Corner(int corner) => _corners[corner];

    public Vector2 FlatCorner(int corner) => _flat[corner];

    public int AreaBit(int triangle) => _areaBits[triangle];

    /// <summary>The same edge as the neighbour has it, or <see cref="None"/> when it is a wall.</summary>
    public int Across(int edge, int areaMask)
    {
        var twin = _twins[edge];
        return twin != None && (_areaBits[(uint)twin / 3] & areaMask) != 0 ? twin : None;
    }

    /// <summary>Positive when the point is on the side of an edge where its triangle lies.</summary>
    public double Inward(int edge, Vector2 point) => Planar.ExactSide(_flat[edge], _flat[Next(edge)], point);

    public Vector3 Normal(int triangle)
    {
        var a = _corners[triangle * 3];
        var normal = Vector3.Cross(_corners[triangle * 3 + 2] - a, _corners[triangle * 3 + 1] - a);
        return normal.Y > 1e-10f ? Vector3.Normalize(normal) : Vector3.UnitY;
    }

    /// <summary>The point of the mesh that is nearest in space.</summary>
    public bool Nearest(Vector3 point, float maxDistance, int areaMask, out MeshPoint found) =>
        Find(new NearestQuery(this, point, Vector3.One, areaMask, null, 0), maxDistance, out found);

    /// <summary>Puts a point on the mesh, straight up or down where it can.</summary>
    public bool Locate(Vector3 point, float reach, int areaMask, out MeshPoint found)
    {
        var loose = new NearestQuery(this, point, new Vector3(1, LooseHeightWeight, 1), areaMask, null, 0);
        if (!Nearest(point, reach, areaMask, out found) && !Find(loose, reach, out found))
            return false;
        if (Walk(found, point.XZ, areaMask, out var under) == None)
            found = under;
        return true;
    }

    /// <summary>The goal when it can be walked to, or else the nearest point to it that can.</summary>
    public MeshPoint NearestReachable(MeshPoint start, MeshPoint goal, int areaMask)
    {
        if (!_islandsByMask.TryGetValue(areaMask, out var islands))
            _islandsByMask[areaMask] = islands = FindIslands(areaMask);
        if (islands[start.Triangle] == islands[goal.Triangle])
            return goal;

        var query = new NearestQuery(this, goal.Position, Vector3.One, areaMask, islands, islands[start.Triangle]);
        return Find(query, float.PositiveInfinity, out var found) ? found : start;
    }

    private bool Find(in NearestQuery query, float maxDistance, out MeshPoint found)
    {
        var limit = maxDistance * maxDistance;
        var triangle = query.IsValid && maxDistance >= 0 ? _tree.FindBest(query, ref limit) : None;
        found = triangle == None ? default : Clamp(triangle, query.Closest(triangle).XZ);
        return triangle != None;
    }

    private int[] FindIslands(int areaMask)
    {
        var islands = new int[TriangleCount];
        var waiting = new Stack<int>();
        for (var seed = 0; seed < islands.Length; seed++)
        {
            if (islands[seed] != 0 || (_areaBits[seed] & areaMask) == 0)
                continue;

            islands[seed] = seed + 1;
            waiting.Push(seed);
            while (waiting.TryPop(out var triangle))
            {
                for (var edge = triangle * 3; edge < triangle * 3 + 3; edge++)
                {
                    var twin = Across(edge, areaMask);
                    if (twin == None || islands[twin / 3] != 0)
                        continue;

                    islands[twin / 3] = seed + 1;
                    waiting.Push(twin / 3);
                }
            }
        }
        return islands;
    }

    private readonly struct NearestQuery(
        NavigationGraph graph,
        Vector3 point,
        Vector3 weights,
        int areaMask,
        int[]? islands,
        int island
    ) : BoxTree.IQuery
    {
        public bool IsValid => Geometry.IsFinite(point);

        public float Estimate(Vector3 min, Vector3 max) =>
            ((point - Vector3.ClampNative(point, min, max)) * weights).LengthSquared();

        public float Score(int triangle) =>
            (graph._areaBits[triangle] & areaMask) == 0 || (islands is not null && islands[triangle] != island)
                ? float.PositiveInfinity
                : Vector3.DistanceSquared(Closest(triangle), point * weights);

        public Vector3 Closest(int triangle)
        {
            var corners = graph._corners.AsSpan(triangle * 3, 3);
            return Geometry.ClosestOnTriangle(
                point * weights,
                corners[0] * weights,
                corners[1] * weights,
                corners[2] * weights
            );
        }
    }
}
