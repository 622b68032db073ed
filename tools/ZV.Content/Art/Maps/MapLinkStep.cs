/*
 * Builds one JSON document, keyed by map name, of the ways that lead out of and across the maps.
 * Each "map" line is read into a MapPlan, whose areas with a 'to' become portals to other maps or
 * warps within the same one. The document is written only after every map has been read, so a
 * fault in one leaves it unwritten.
 */
using System.Text.Json;
using MapID = ZParam3.ZParamData_Ziv._ID_Map;

namespace ZV.Content.Art;

/// <summary>Gathers the portals and warps of all maps into the one document that routes are searched in.</summary>
public sealed class MapLinkStep() : GatheringStep(MapStep.Extension)
{
    private const string Document = "GameData/MapData/LinkData/WorldLinkData.json";

    protected override void Gather(List<RecipeLine> lines, JobOutput output)
    {
        Dictionary<string, object> entries = [];
        foreach (var line in lines.Where(line => line.Command == "map"))
        {
            var plan = new MapPlan(line);
            if (!entries.TryAdd(plan.Name, Entry(plan)))
                throw line.Fault($"there is already a map '{plan.Name}'");
        }
        output.Files[Document] = JsonSerializer.SerializeToUtf8Bytes(entries);
    }

    private static object Entry(MapPlan plan)
    {
        // Groups areas by the area they lead to. A target that is no area of this map gives the
        // key null, which a lookup allows, so ways[null] holds the portals and the other groups
        // the warps.
        var ways = plan
            .Areas.Where(area => area.LeadsTo is not null)
            .ToLookup(area => plan.Areas.Find(exit => exit.Name == area.LeadsTo));
        var portals = ways[null].Select(area => (area.Position, Map: IdOf(area.LeadsTo!, area.Line))).ToList();
        return new
        {
            PortalList = portals.Select(portal => new
            {
                LinkedMapID = portal.Map,
                PortalPositionX = portal.Position.X,
                PortalPositionY = portal.Position.Y,
                PortalPositionZ = portal.Position.Z,
            }),
            WarpList = (
                from way in ways
                from warp in way
                where way.Key is not null && plan.SectionAt(warp.Position) != plan.SectionAt(way.Key.Position)
                select new
                {
                    WarpPositionX = warp.Position.X,
                    WarpPositionY = warp.Position.Y,
                    WarpPositionZ = warp.Position.Z,
                    LinkedPositionX = way.Key!.Position.X,
                    LinkedPositionY = way.Key.Position.Y,
                    LinkedPositionZ = way.Key.Position.Z,
                }
            ),
            MapDistList = (
                from a in portals
                from b in portals
                where a.Map < b.Map
                select new
                {
                    // Each pair of portals is taken once, and two that lead to the same map are
                    // not paired: ids 3, 5 and 5 give 3-5 twice but no 5-5. A pair implies areas,
                    // so Areas[0] exists here.
                    LocateMapID = IdOf(plan.Name, plan.Areas[0].Line),
                    LinkMapID_1 = a.Map,
                    LinkMapID_2 = b.Map,
                    Distance = Vector3.Distance(a.Position, b.Position),
                }
            ).ToList(),
        };
    }

    private static int IdOf(string map, RecipeLine line) =>
        Enum.TryParse<MapID>(map, out var id)
            ? (int)id
            : throw line.Fault($"'{map}' is neither an area here nor a map that ids.def names");
}
