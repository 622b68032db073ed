using NetTopologySuite.Algorithm.Locate;
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.Buffer;
using NetTopologySuite.Operation.Overlay;
using NetTopologySuite.Operation.OverlayNG;
using NetTopologySuite.Operation.Polygonize;
using NetTopologySuite.Triangulate.Polygon;
using Region = NetTopologySuite.Geometries.Geometry;

namespace ZV.Engine;

/// <summary>Makes a navigation mesh from outlines on the ground plane, given as (x, z) in either winding.</summary>
public sealed class NavigationMeshBuilder
{
    // A power of two, so that every vertex is exact as a float.
    private static readonly PrecisionModel _precision = new(256);
    private static readonly GeometryFactory _factory = GeometryFactory.Floating;
    private static readonly BufferParameters _sharpCorners = new() { JoinStyle = JoinStyle.Mitre, MitreLimit = 1.5 };

    private readonly List<(Region Region, byte Area)> _areas = [];
    private readonly List<Region> _walkable = [];
    private readonly List<Region> _blocked = [];

    /// <summary>How far the mesh keeps from walls, holes and, later, obstacles.</summary>
    public float AgentRadius { get; init; }

    /// <summary>The height of the ground at (x, z).</summary>
    public Func<float, float, float> Height { get; init; } = (_, _) => 0;

    /// <summary>Above 0 the mesh is divided along a grid of this size, so that it can follow uneven ground.</summary>
    public float CellSize { get; init; }

    /// <summary>Adds ground to walk on. Outlines may touch or overlap.</summary>
    public NavigationMeshBuilder Walk(IEnumerable<Vector2> outline, params IEnumerable<Vector2>[] holes)
    {
        _walkable.Add(holes.Aggregate(ToRegion(outline), (ground, hole) => Subtract(ground, ToRegion(hole))));
        return this;
    }

    /// <summary>Takes ground away, whatever was added before or after: a house, a rock, a lake.</summary>
    public NavigationMeshBuilder Block(IEnumerable<Vector2> outline)
    {
        _blocked.Add(ToRegion(outline));
        return this;
    }

    /// <summary>Gives the ground inside an outline to a named area. The last one given wins.</summary>
    public NavigationMeshBuilder Area(string name, IEnumerable<Vector2> outline)
    {
        var area = Navigation.GetAreaFromName(name);
        if (area < 0)
            throw new ArgumentException($"There is no navigation area \"{name}\".", nameof(name));

        _areas.Add((ToRegion(outline), (byte)area));
        return this;
    }

    public static Vector2[] Rectangle(float minX, float minZ, float maxX, float maxZ) =>
        [new(minX, minZ), new(maxX, minZ), new(maxX, maxZ), new(minX, maxZ)];

    public static Vector2[] Circle(Vector2 center, float radius, int sides = 8) =>
        [
            .. Enumerable
                .Range(0, sides)
                .Select(side => float.SinCosPi(2f * side / sides))
                .Select(turn => center + new Vector2(turn.SinPi, turn.CosPi) * radius),
        ];

    public NavigationMesh Build()
    {
        var ground = Subtract(Unite(_walkable), Unite(_blocked));
        if (AgentRadius > 0)
            ground = ground.Buffer(-AgentRadius, _sharpCorners);
        if (ground.IsEmpty)
            return new NavigationMesh([], [], [], AgentRadius);

        Dictionary<Coordinate, int> numbers = [];
        var (vertices, indices, areas) = (new List<Vector3>(), new List<int>(), new List<byte>());
        foreach (var face in Divide(ground))
        {
            var inside = face.InteriorPoint;
            var area = _areas.LastOrDefault(painted => painted.Region.Contains(inside)).Area;
            foreach (var triangle in new ConstrainedDelaunayTriangulator(face).GetTriangles())
            {
                areas.Add(area);
                for (var i = 0; i < 3; i++)
                    indices.Add(Number(triangle.GetCoordinate(i)));
            }
        }
        return new NavigationMesh([.. vertices], [.. indices], [.. areas], AgentRadius);

        int Number(Coordinate corner)
        {
            var (x, z) = ((float)corner.X, (float)corner.Y);
            if (numbers.TryAdd(corner, vertices.Count))
                vertices.Add(new Vector3(x, Height(x, z), z));
            return numbers[corner];
        }
    }

    private static Region ToRegion(IEnumerable<Vector2> outline)
    {
        Coordinate[] ring = [.. outline.Select(point => new Coordinate(point.X, point.Y))];
        if (ring.Length < 3 || !ring.All(corner => corner.IsValid))
            throw new ArgumentException("An outline needs three or more finite corners.", nameof(outline));

        var polygon = _factory.CreatePolygon([.. ring, ring[0]]);
        return polygon.IsValid ? polygon : throw new ArgumentException($"The outline from {ring[0]} crosses itself.");
    }

    private static Region Unite(List<Region> regions) =>
        regions.Count == 0 ? _factory.CreatePolygon() : UnaryUnionNG.Union(regions, _factory, _precision);

    private static Region Subtract(Region ground, Region hole) =>
        new OverlayNG(ground, hole, _precision, SpatialFunction.Difference) { StrictMode = true }.GetResult();

    // All lines are crossed with each other first, so that neighbouring faces share their vertices.
    private IEnumerable<Region> Divide(Region ground)
    {
        Region[] lines = [ground.Boundary, .. _areas.Select(area => area.Region.Boundary), .. GridLines(ground)];
        var faces = new Polygonizer();
        faces.Add(
            OverlayNG.Overlay(
                _factory.BuildGeometry(lines.SelectMany(Parts)),
                _factory.CreateLineString(),
                SpatialFunction.Union,
                _precision
            )
        );
        var locator = new IndexedPointInAreaLocator(ground);
        return faces.GetPolygons().Where(face => locator.Locate(face.InteriorPoint.Coordinate) == Location.Interior);

        static IEnumerable<Region> Parts(Region region) =>
            Enumerable.Range(0, region.NumGeometries).Select(region.GetGeometryN);
    }

    private IEnumerable<Region> GridLines(Region ground)
    {
        if (CellSize <= 0)
            yield break;

        var box = ground.EnvelopeInternal;
        for (var x = Math.Ceiling(box.MinX / CellSize) * CellSize; x < box.MaxX; x += CellSize)
            yield return _factory.CreateLineString([new Coordinate(x, box.MinY - 1), new Coordinate(x, box.MaxY + 1)]);
        for (var z = Math.Ceiling(box.MinY / CellSize) * CellSize; z < box.MaxY; z += CellSize)
            yield return _factory.CreateLineString([new Coordinate(box.MinX - 1, z), new Coordinate(box.MaxX + 1, z)]);
    }
}
