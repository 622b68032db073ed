/*
 * Answers route queries. FindPath picks the maps to cross, then a goal inside the start map, and
 * WalkThroughWarps turns that into points to walk. FindPathWithCityFlight uses the same walk to
 * reach a flight keeper, while FindInnerPath runs an A* search over the road nodes. The warp graph
 * covers just the map last given to ChangeMap, so the first two need that map as their start. The
 * A* search keeps its state in shared lists and in the nodes themselves, so one search must end
 * before the next begins.
 */
namespace ZV;

public sealed partial class WorldLinkData
{
    private const float BoardingRadius = 2;

    private readonly List<PathNodeData> _open_nodeList = [];
    private readonly HashSet<PathNodeData> _closed_nodeList = [];

    /// <summary>
    /// The warps to take in this map, and then the goal or the portal towards its map. Null without a route.
    /// </summary>
    public PathInfoList? FindPath(_ID_Map startMapID, Vector3 startPosition, _ID_Map destMapID, Vector3 destPosition)
    {
        if (Route(_portalPathFinder, (int)startMapID, (int)destMapID)?.ConvertAll(id => (_ID_Map)id) is not { } maps)
            return null;

        // With a route of maps A, B, C the walk ends at the portal from A to B and destPosition
        // plays no part; a route of one map walks to destPosition itself.
        var goal = maps is [_, var next, ..]
            ? GetPortalData(startMapID, next, Me.CurrentAlliance)?.Position
            : destPosition;
        if (goal is null)
            return null;

        var (start, end) = (PointIn(startMapID, startPosition), PointIn(startMapID, goal.Value));
        if (start.Section == 0 || end.Section == 0)
        {
            Logger.error(" 길찾기 오류 - 출발지 구역 : {0}, 목적지 구역 : {1} ", start.Section, end.Section);
            return null;
        }

        // The last point names the destination's map even when its position is a portal in the
        // start map.
        end.MapID = destMapID;
        return WalkThroughWarps(start, end) is { } walk ? new() { MapPathList = maps, NavPathList = walk } : null;
    }

    /// <summary>The walk to the nearest flight keeper whose flight lands in the goal's section.</summary>
    public PathInfoList? FindPathWithCityFlight(_ID_Map currentMapID, Vector3 startPosition, Vector3 destPosition)
    {
        if (
            !IsCityFlightMap(currentMapID)
            || BoardingPlaces(currentMapID, GetSection(currentMapID, destPosition)) is not [_, ..] places
        )
            return null;

        var hero = MyHero?.getPosition() ?? startPosition;
        var start = PointIn(currentMapID, startPosition);
        var end = PointIn(currentMapID, places.MinBy(place => Vector3.DistanceSquared(place, hero)));
        // Only the two ends get the radius; warps between them keep 0.
        start.DestCheckRadius = end.DestCheckRadius = BoardingRadius;
        return WalkThroughWarps(start, end) is { } walk
            ? new()
            {
                MapPathList = [currentMapID],
                NavPathList = walk,
                UseCityFlight = true,
            }
            : null;
    }

    /// <summary>The road between the path nodes nearest to two positions.</summary>
    public PathInfoList? FindInnerPath(_ID_Map cur_map, Vector3 cur_pos, Vector3 dest_pos)
    {
        if (_mapInfo.GetValueOrDefault(cur_map)?.CurPathList is not [_, ..] nodes)
            return null;

        var road = _GetInnerPath(nodes, GetNearestPoint(cur_map, cur_pos), GetNearestPoint(cur_map, dest_pos));
        return road is null
            ? null
            : new()
            {
                NavPathList = road.ConvertAll(node => new NavPointInfo { MapID = cur_map, Position = node.Position }),
            };
    }

    /// <summary>The id of the nearest path node, or -1 on a map without roads.</summary>
    public int GetNearestPoint(_ID_Map startMapID, Vector3 position) =>
        _mapInfo
            .GetValueOrDefault(startMapID)
            ?.CurPathList.MinBy(node => Vector3.DistanceSquared(node.Position, position))
            ?.Index
        ?? -1;

    /// <summary>
    /// Serves as both the price of a step and the estimate to the goal. Fractions are dropped, so a
    /// distance of 3.9 costs 3.
    /// </summary>
    private static int Cost(PathNodeData from, PathNodeData to) => (int)Vector3.Distance(from.Position, to.Position);

    /// <summary>
    /// Follows Parent back from the end; the start's null Parent, set by _GetInnerPath, stops the
    /// loop.
    /// </summary>
    private static List<PathNodeData> RoadTo(PathNodeData end)
    {
        List<PathNodeData> road = [];
        for (var node = end; node is not null; node = node.Parent)
            road.Insert(0, node);
        return road;
    }

    private NavPointInfo PointIn(_ID_Map map, Vector3 position) =>
        new()
        {
            MapID = map,
            Position = position,
            Section = GetSection(map, position),
        };

    private List<NavPointInfo>? WalkThroughWarps(NavPointInfo start, NavPointInfo end)
    {
        if (Route(_warpPathFinder, start.Section, end.Section) is not { } sections)
            return null;

        List<NavPointInfo> walk = [start];
        // Each pair of neighbouring sections needs one warp: sections 3, 1, 2 give the start, the
        // entrance from 3 to 1, the entrance from 1 to 2 and the end. A single section has no
        // pairs, so the walk is just start and end.
        foreach (var (from, to) in sections.Zip(sections.Skip(1)))
        {
            if (GetWarpDataBySection(start.MapID, (byte)from, (byte)to) is not { } warp)
                return null;

            walk.Add(
                new()
                {
                    MapID = start.MapID,
                    Position = warp.Position,
                    Section = from,
                }
            );
        }
        walk.Add(end);
        return walk;
    }

    /// <summary>
    /// Works backwards from the goal: a keeper standing in its section, the flights that land at
    /// that keeper, and the positions of the keepers they leave from. Both keepers must be among
    /// the NPCs in the world.
    /// </summary>
    private List<Vector3> BoardingPlaces(_ID_Map map, byte goalSection)
    {
        var npcs = UnitManager.Instance.getAllNpcs().ListSelector(reference => reference.InWorld());
        var places =
            from arrival in npcs
            where arrival.GetJobInfoList().Any(job => job.JobType == ZParamData_Ziv.JobType.JT_Dragonfootman)
            where GetSection(map, arrival.getPosition()) == goalSection
            from flight in Design.GetAllData_CityFlightPathInfo().Values
            where flight.TargetNpcID == arrival.ZParamID
            let departure = npcs.FirstOrDefault(npc => npc.ZParamID == flight.NpcID)
            where departure is not null
            select departure.getPosition();
        return [.. places];
    }

    private List<PathNodeData>? _GetInnerPath(List<PathNodeData> nodes, int startID, int endID)
    {
        var byID = nodes.ToLookup(node => node.Index);
        // Nodes keep the costs and Parent of earlier searches. Only the start needs clearing, as
        // Relax overwrites any other node before opening it.
        var (start, end) = (byID[startID].Last(), byID[endID].Last());
        (start.gCost, start.hCost, start.Parent) = (0, 0, null);
        _closed_nodeList.Clear();
        _open_nodeList.Clear();
        _open_nodeList.Add(start);

        // The lowest total goes first, and on a tie the node with the smaller estimate to the
        // goal. MinBy yields null once the list is empty, which ends the search without a road.
        while (_open_nodeList.MinBy(node => (node.F_Cost, node.hCost)) is { } current)
        {
            _open_nodeList.Remove(current);
            _closed_nodeList.Add(current);
            if (current.Index == endID)
                return RoadTo(current);

            foreach (var neighbour in current.Linked_Points.SelectMany(id => byID[id]))
                Relax(current, neighbour, end);
        }
        return null;
    }

    private void Relax(PathNodeData from, PathNodeData neighbour, PathNodeData end)
    {
        // With 5 spent so far and a step of 3 the cost is 8: an open neighbour at 9 is rerouted
        // through this node, one at 8 is left, and a closed one is not reopened.
        var cost = from.gCost + Cost(from, neighbour);
        var isOpen = _open_nodeList.Contains(neighbour);
        if (_closed_nodeList.Contains(neighbour) || (isOpen && cost >= neighbour.gCost))
            return;

        (neighbour.gCost, neighbour.hCost, neighbour.Parent) = (cost, Cost(neighbour, end), from);
        if (!isOpen)
            _open_nodeList.Add(neighbour);
    }
}
