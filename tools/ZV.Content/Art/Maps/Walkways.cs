/*
 * Works out the walkable polygons once, in the constructor, from the land, water, decks and
 * footprints of a map. Contains, the navigation mesh and the roads all rest on these polygons. The
 * section grid does not: it is filled from the plan's sections, which ignore water and props.
 */
using System.Text.Json;
using NetTopologySuite.Algorithm.Locate;
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.Overlay;
using NetTopologySuite.Operation.OverlayNG;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Where one can walk on a map: its navigation mesh, section grid and roads.</summary>
internal sealed class Walkways
{
    private const float AgentRadius = 0.35f;

    /// <summary>Smaller scraps, such as the gap between three rocks, would only trap whoever lands there.</summary>
    private const float SmallestPiece = 30;

    private readonly MapPlan _plan;
    private readonly List<PlacedProp> _decks;
    private readonly Polygon[] _pieces;

    public Walkways(MapPlan plan, List<PlacedProp> props)
    {
        (_plan, _decks) = (plan, props.FindAll(prop => prop.Deck is not null));
        // Decks are taken out of the water before the water is taken out of the land, which keeps
        // a bridge walkable. Footprints go last, so a solid prop bars the way on a deck too.
        var wet = Without(MapPlan.Union(plan.Ground.Waters), MapPlan.Union(_decks.Select(prop => prop.Deck)));
        var open = Without(
            Without(MapPlan.Union(plan.Ground.Land), wet),
            MapPlan.Union(props.Select(prop => prop.Footprint))
        );
        _pieces = Array.FindAll(MapPlan.PolygonsOf(open), piece => piece.Area >= SmallestPiece);

        static Geometry Without(Geometry region, Geometry holes) =>
            OverlayNGRobust.Overlay(region, holes, SpatialFunction.Difference);
    }

    /// <summary>
    /// The edge counts as inside. AgentRadius plays no part here, only in the mesh.
    /// </summary>
    public bool Contains(Vector3 place) => _pieces.Any(piece => piece.Intersects(new Point(place.X, place.Z)));

    public NavigationMesh BuildMesh()
    {
        var builder = new NavigationMeshBuilder
        {
            AgentRadius = AgentRadius,
            CellSize = _plan.Ground.Cell,
            Height = (x, z) => On(new(x, z)).Y,
        };
        // Each piece goes in as its outline and its holes. A ring repeats its first corner at the
        // end, so Corners drops the last one; the Y of a corner is the world's Z.
        foreach (var piece in _pieces)
            builder.Walk(Corners(piece.Shell), [.. piece.Holes.Select(Corners)]);
        return builder.Build();

        static IEnumerable<Vector2> Corners(LinearRing ring) =>
            ring.Coordinates.SkipLast(1).Select(corner => new Vector2((float)corner.X, (float)corner.Y));
    }

    /// <summary>A byte for each square metre, row by row.</summary>
    public byte[] SectionGrid()
    {
        var (size, min) = (_plan.Ground.Size, _plan.Ground.Min);
        // Built once for each section because every square of the grid is looked up in them.
        var sections = Array.ConvertAll(_plan.Sections, section => new IndexedPointInAreaLocator(section));
        var grid = new byte[size * size];
        for (var i = 0; i < grid.Length; i++)
        {
            // The middle of the square: with a size of 100 and a minimum of -50, i = 205 is column
            // 5 of row 2, at (-44.5, -47.5).
            var middle = new Coordinate(min.X + i % size + 0.5, min.Y + i / size + 0.5);
            // Numbered as in MapPlan.SectionAt, from 1 with 0 for none, and the two must stay in
            // step.
            grid[i] = (byte)(Array.FindIndex(sections, section => section.Locate(middle) != Location.Exterior) + 1);
        }
        return grid;
    }

    /// <summary>Roads join where they were drawn through the same point.</summary>
    public byte[] RoadDocument()
    {
        // Points where nobody can walk drop out before linking, so their neighbours on the road
        // become linked directly.
        var roads = _plan.Ground.Roads.ConvertAll(road => Array.FindAll(road, point => Contains(On(point))));
        var points = roads.SelectMany(road => road).Distinct().ToList();
        // Links run both ways: a road A, B, C gives A-B, B-C, B-A and C-B. Equal points share a
        // key, which is what joins roads.
        var links = roads
            .SelectMany(road => road.Zip(road.Skip(1)).Concat(road.Skip(1).Zip(road)))
            .ToLookup(link => link.First, link => link.Second);
        // A point's id is its index in the list, which LinkedPoints relies on. Costs are cut to
        // whole numbers, so 7.9 becomes 7.
        var nodes = points.Select(
            (point, index) =>
                new
                {
                    pointID = index,
                    MovePositionX = point.X,
                    MovePositionY = On(point).Y,
                    MovePositionZ = point.Y,
                    LinkedPoints = links[point].Select(other => points.IndexOf(other)),
                    LinkedCosts = links[point].Select(other => (int)Vector2.Distance(point, other)),
                }
        );
        return JsonSerializer.SerializeToUtf8Bytes(
            new Dictionary<string, object> { [_plan.Name] = new { PathList = nodes } }
        );
    }

    /// <summary>
    /// The ground, raised to the highest deck over the point; a deck below the ground changes
    /// nothing. The mesh and the roads both take their heights from here, so they agree on bridges.
    /// </summary>
    private Vector3 On(Vector2 point)
    {
        var place = _plan.Ground.On(point);
        foreach (var deck in _decks.Where(prop => prop.Deck!.Distance(point) <= 0))
            place.Y = Math.Max(place.Y, deck.Position.Y);
        return place;
    }
}
