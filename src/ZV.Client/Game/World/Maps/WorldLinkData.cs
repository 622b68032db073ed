/*
 * Holds the shared state behind the map routes and the lookups on it. Init fills _mapInfo and the
 * graph between maps, ChangeMap rebuilds the warp graph for the map entered, and the queries read
 * them until Destroy empties all three. Edges and Route serve maps and sections alike, as both are
 * plain int ids to PathFinder.
 */
namespace ZV;

/// <summary>How the maps and their sections hang together, and the routes through them.</summary>
public sealed partial class WorldLinkData
{
    private readonly Auto.PathFinder _portalPathFinder = new();
    private readonly Auto.PathFinder _warpPathFinder = new();
    private readonly Dictionary<_ID_Map, MapLinkInfo> _mapInfo = [];

    public void Destroy()
    {
        _portalPathFinder.Reset();
        _warpPathFinder.Reset();
        _mapInfo.Clear();
    }

    /// <summary>Builds the warp graph of the map that has just been entered.</summary>
    public void ChangeMap(_ID_Map mapID)
    {
        _warpPathFinder.Reset();
        // An unknown map, or one without warps, leaves the graph empty; only routes within a
        // single section then succeed.
        var warps = _mapInfo.GetValueOrDefault(mapID)?.WarpList ?? [];
        foreach (var section in warps.Select(warp => warp.Section).Distinct())
            _warpPathFinder.AddNodes(
                section,
                Edges(warps.Where(warp => warp.LinkedSection == section).Select(warp => (int)warp.Section))
            );
    }

    /// <summary>The section that a position lies in, or 0 for none.</summary>
    public byte GetSection(_ID_Map mapID, Vector3 position) =>
        _mapInfo.GetValueOrDefault(mapID)?.SectionAt(position) ?? 0;

    public PortalData? GetPortalData(_ID_Map mapID, _ID_Map linkedMapID, AllianceType checkAllianceType) =>
        _mapInfo
            .GetValueOrDefault(mapID)
            ?.PortalList.FirstOrDefault(portal =>
                portal.LinkedMapID == linkedMapID && portal.Serves(checkAllianceType)
            );

    public WarpData? GetWarpDataBySection(_ID_Map mapID, byte startSection, byte destSection) =>
        _mapInfo
            .GetValueOrDefault(mapID)
            ?.WarpList.FirstOrDefault(warp => warp.Section == startSection && warp.LinkedSection == destSection);

    /// <summary>
    /// Finds a single direct warp; sections joined only through a third give null.
    /// </summary>
    public WarpData? GetWarpDataByPosition(_ID_Map mapID, Vector3 startPos, Vector3 destPos) =>
        GetWarpDataBySection(mapID, GetSection(mapID, startPos), GetSection(mapID, destPos));

    /// <summary>
    /// A map counts as linked to itself, since Route accepts the start alone when it is also the
    /// goal.
    /// </summary>
    public bool IsLinkedMap(_ID_Map startMapID, _ID_Map destMapID) =>
        Route(_portalPathFinder, (int)startMapID, (int)destMapID) is not null;

    /// <summary>
    /// An estimate of the walk beyond the first map: across each map on the way, and half into the last.
    /// </summary>
    public double GetOtherMapLength(List<_ID_Map> MapPathList)
    {
        if (MapPathList is not [var first, ..] || !_mapInfo.ContainsKey(first))
            return 0;

        // For maps A, B, C, where B is 120 between its two portals and C has size 200, the result
        // is 120 + 100 = 220. The halving is integer division, so a size of 101 counts 50.
        double length = (_mapInfo.GetValueOrDefault(MapPathList[^1])?.Size ?? 0) / 2;
        for (var i = 1; i < MapPathList.Count - 1; i++)
        {
            var (from, to) = (MapPathList[i - 1], MapPathList[i + 1]);
            if (MapPathList[i] != first && _mapInfo.TryGetValue(MapPathList[i], out var crossed))
                length += crossed.LinkedMapDistList.FirstOrDefault(walk => walk.Joins(from, to))?.Distance ?? 0;
        }
        return length;
    }

    public bool IsCityFlightMap(_ID_Map checkMapID) =>
        Design.GetAllData_CityFlightPathInfo().Values.Any(flight => flight.PositionedMap == (int)checkMapID);

    public Data_Map? GetPortalMapByDungeonInfo(Data_DungeonInfo dungeonInfo) =>
        Design.GetData_Map(dungeonInfo.Dungeon_LinkMapID);

    /// <summary>
    /// ToDictionary throws on a repeated key, so two portals to the same map must be merged first.
    /// Equal weights make the cheapest route the one with the fewest steps.
    /// </summary>
    private static Dictionary<int, Auto.Node> Edges(IEnumerable<int> neighbors) =>
        neighbors.Distinct().ToDictionary(id => id, _ => new Auto.Node { Weight = 1 });

    /// <summary>
    /// FindShortestNodes reports failure as the start alone, so the last id tells whether the goal
    /// was reached.
    /// </summary>
    private static List<int>? Route(Auto.PathFinder graph, int from, int to) =>
        graph.FindShortestNodes(from, to) is var route && route[^1] == to ? route : null;
}
