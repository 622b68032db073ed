using System.Xml.Linq;
using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Utilities;
using NetTopologySuite.Operation.OverlayNG;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>All that the lines under "map" say, before anything is made of it.</summary>
internal sealed class MapPlan
{
    private const float RoomOfAnArea = 2.5f;

    /// <summary>The sections reach this far beyond the land, so that a unit at its very edge is still in one.</summary>
    private const float SectionMargin = 1.5f;

    private readonly RecipeLine _recipe;

    public MapPlan(RecipeLine recipe)
    {
        (_recipe, Name, Ground) = (recipe, recipe.Word(0, "a name"), new Ground(recipe));
        Sections = PolygonsOf(Union(Ground.Land).Buffer(SectionMargin));
        foreach (var line in recipe.Children.Where(line => line.Command == "area"))
        {
            var area = ReadObject(line);
            if (Areas.Exists(other => other.Name == area.Name))
                throw line.Fault($"there is already an area '{area.Name}'");

            Areas.Add(area);
        }
    }

    /// <param name="LeadsTo">For a portal the map behind it; for a warp the area where it comes out.</param>
    public sealed record MapObject(RecipeLine Line, Vector3 Position, XElement Markup, string? LeadsTo)
    {
        public string Name => Line.Word(1, "a class and a name");
    }

    public string Name { get; }
    public Ground Ground { get; }
    public List<MapObject> Areas { get; } = [];

    /// <summary>The pieces of land that no walk joins.</summary>
    public Polygon[] Sections { get; }

    public static Geometry Union(IEnumerable<Zone?> zones) =>
        OverlayNGRobust.Union([Polygon.Empty, .. zones.OfType<Zone>().Select(zone => zone.ToGeometry())]);

    public static Polygon[] PolygonsOf(Geometry region) =>
        [.. PolygonExtracter.GetPolygons(region).OfType<Polygon>().Where(polygon => !polygon.IsEmpty)];

    /// <summary>Counted from 1; 0 is none.</summary>
    public int SectionAt(Vector3 place) =>
        Array.FindIndex(Sections, section => section.Intersects(new Point(place.X, place.Z))) + 1;

    /// <summary>
    /// The scene's own objects, and the props. Scattering comes last, so that it keeps out of everything's way.
    /// </summary>
    public (List<XElement> Nodes, List<PlacedProp> Props) Furnish(IReadOnlyDictionary<string, Prop> props)
    {
        var planting = new Planting(Ground, props);
        List<XElement> nodes = [];
        foreach (var area in Areas)
            planting.KeepClear(
                new([area.Position.XZ], Math.Max((float?)area.Markup.Attribute("radius") ?? 0, RoomOfAnArea))
            );
        foreach (var line in _recipe.Children.OrderBy(line => line.Command == "scatter"))
        {
            Action<RecipeLine> read = line.Command switch
            {
                "place" => planting.Place,
                "row" => planting.Row,
                "ring" => planting.Ring,
                "scatter" => planting.Scatter,
                "clear" => _ => planting.KeepClear(Zone.Read(line)),
                "node" => _ => nodes.Add(ReadObject(line).Markup),
                var other when other == "area" || Ground.Commands.Contains(other) => _ => { },
                _ => throw line.Unknown(),
            };
            read(line);
        }
        return (nodes, planting.Placed);
    }

    private MapObject ReadObject(RecipeLine line)
    {
        var (at, leadsTo) = (line.Text("at"), line.Text("to"));
        if (at is null)
            return line.Command == "area"
                ? throw line.Fault("an area needs 'at'")
                : new(line, default, MapMarkup.Element(line), leadsTo);

        var position = Ground.On(new(line.ToNumbers(at, 2, 2)));
        var pose = MapMarkup.Pose(position, MapMarkup.TurnOf(line, position.XZ));
        var markup = MapMarkup.Element(line);
        foreach (var attribute in pose)
            markup.SetAttributeValue(attribute.Name, attribute.Value);
        return new(line, position, markup, leadsTo);
    }
}
