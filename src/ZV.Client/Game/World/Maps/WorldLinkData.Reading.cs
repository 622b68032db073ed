/*
 * Loads what is known of the maps: the link document, each walkable map's section grid and its
 * road file. Init drives it: ReadGrid supplies a MapLinkInfo, ReadLinks and ReadRoads fill its
 * lists, and BuildPortalGraph turns the gathered portals into the graph between maps. Links are
 * read after the grid, because SectionAt needs it to tell in which section a portal or warp
 * stands. Init throws if a map is already in _mapInfo, so Destroy has to run before a second Init.
 */
using System.Collections;
using Document = System.Collections.Generic.Dictionary<string, object>;

namespace ZV;

public sealed partial class WorldLinkData
{
    /// <summary>
    /// Raised before each use, so portals are numbered from 1 in one sequence over all maps.
    /// Destroy leaves both counters alone, so a reload goes on counting.
    /// </summary>
    private int _portalIdx;
    private int _wrapIdx;

    public void Init()
    {
        var links = ResourceManager.Instance.LoadJson<Document>(
            Constants.WORLDLINK_DATA_FILE_PATH,
            Constants.WORLDLINK_DATA_FILE_NAME
        );
        foreach (var map in Design.GetAllData_Map().Values)
        {
            var walkable =
                (DesignMapType)map.Type
                is DesignMapType.MT_Field
                    or DesignMapType.MT_SingleEventZone
                    or DesignMapType.MT_PartyRaid
                    or DesignMapType.MT_OutLawField;
            // Maps of other types, or without a collider or a section grid, stay out of _mapInfo,
            // and lookups on them find nothing.
            if (!walkable || ReadGrid(map.SceneName) is not { } info)
                continue;

            _mapInfo.Add((_ID_Map)map.ID, info);
            // The map is already registered here, so without an entry it keeps its sections but
            // has no portals, warps or roads.
            if (EntryOf(links, map) is not { } entry)
            {
                Logger.error(
                    "Map.xlsx 파일에서 Map 테이블에 있는 {0} 데이터를 WorldLinkData Json 파일에서 찾을 수 없습니다!",
                    (_ID_Map)map.ID
                );
                continue;
            }

            ReadLinks(entry, map, info);
            ReadRoads(map.SceneName, info);
        }
        // The alliance is fixed at this point: a later change of alliance does not alter the graph
        // until it is built again.
        BuildPortalGraph(Me.CurrentAlliance);
    }

    // A map that code does not know by name has no member in the enumeration, but may still be written by its row's
    // name.
    private static Document? EntryOf(Document? links, Data_Map map) =>
        (
            links?.GetValueOrDefault(((_ID_Map)map.ID).ToString())
            ?? links?.FirstOrDefault(entry => RowID(entry.Key) == map.ID).Value
        ) as Document;

    private static int RowID(string name) => (int)Utility.stringToEnum<_ID_Map>(name);

    private static MapLinkInfo? ReadGrid(string scene)
    {
        if (MapCollider.Create(scene) is not { } extent)
            return null;

        var (size, center) = (Maths.RoundToInt(extent.GetSize().X), extent.GetCenter());
        // The collider object only supplies its size and centre, so it goes before any early
        // return.
        extent.SceneObject.DestroyNow();
        if (
            ResourceManager.Instance.Load<TextAsset>("GameData", $"MapData/SectionData/Section_{scene}") is not { } grid
        )
            return null;

        // PositionX and PositionZ are the grid's lowest corner. A size of 100 round a centre at X
        // 20.3 gives 20 - 50 = -30, so X -28.5 falls into column 1.
        return new()
        {
            Size = size,
            PositionX = MathF.Round(center.X) - size * 0.5f,
            PositionZ = MathF.Round(center.Z) - size * 0.5f,
            SectionData = grid.Bytes.ToArray(),
        };
    }

    private static void ReadRoads(string scene, MapLinkInfo info)
    {
        // Roads are optional: a map without the file keeps an empty CurPathList, and FindInnerPath
        // returns null for it.
        if (!ResourceManager.Instance.IsExist($"{Constants.CURRENT_PATH_DATA_FILE_PATH}/Path_{scene}"))
            return;

        var roads =
            ResourceManager
                .Instance.LoadJson<Document>(Constants.CURRENT_PATH_DATA_FILE_PATH, $"Path_{scene}")
                ?.GetValueOrDefault(scene) as Document;
        foreach (var node in Elements(roads, "PathList").OfType<Document>())
            info.CurPathList.Add(
                new()
                {
                    Index = Integer(node, "pointID", -1),
                    Position = Point(node, "MovePosition"),
                    Linked_Points = [.. Elements(node, "LinkedPoints").OfType<int>()],
                    Linked_Costs = [.. Elements(node, "LinkedCosts").OfType<int>()],
                }
            );
    }

    /// <summary>
    /// A missing, null or non-array value reads as no elements, so the loops over it do not run.
    /// </summary>
    private static IEnumerable Elements(Document? parent, string name) =>
        parent?.GetValueOrDefault(name) as Array ?? Array.Empty<object>();

    private static int Integer(Document parent, string name, int missing = 0) =>
        parent.GetValueOrDefault(name) as int? ?? missing;

    private static float Number(Document parent, string name) =>
        parent.TryGetValue(name, out var value) ? Utility.ConvertToSingle(value) : 0;

    private static Vector3 Point(Document parent, string prefix) =>
        new(Number(parent, prefix + "X"), Number(parent, prefix + "Y"), Number(parent, prefix + "Z"));

    private void ReadLinks(Document entry, Data_Map map, MapLinkInfo info)
    {
        foreach (var portal in Elements(entry, "PortalList").OfType<Document>())
        {
            var position = Point(portal, "PortalPosition");
            info.PortalList.Add(
                new()
                {
                    Index = ++_portalIdx,
                    PortalName = Names.Map(map.ID),
                    OpenLevel = map.OpenLevel,
                    Position = position,
                    Section = info.SectionAt(position),
                    LinkedMapID = (_ID_Map)Integer(portal, "LinkedMapID"),
                    DedicatedPortal = (AllianceType)Integer(portal, "DedicatedPortal"),
                }
            );
        }

        foreach (var warp in Elements(entry, "WarpList").OfType<Document>())
        {
            var (entrance, exit) = (Point(warp, "WarpPosition"), Point(warp, "LinkedPosition"));
            info.WarpList.Add(
                new()
                {
                    Index = ++_wrapIdx,
                    Position = entrance,
                    Section = info.SectionAt(entrance),
                    LinkedWarpPosition = exit,
                    LinkedSection = info.SectionAt(exit),
                }
            );
        }

        foreach (var walk in Elements(entry, "MapDistList").OfType<Document>())
            info.LinkedMapDistList.Add(
                new()
                {
                    LocateMapID = (_ID_Map)Integer(walk, "LocateMapID"),
                    LinkMapID_1 = (_ID_Map)Integer(walk, "LinkMapID_1"),
                    LinkMapID_2 = (_ID_Map)Integer(walk, "LinkMapID_2"),
                    Distance = Number(walk, "Distance"),
                }
            );
    }

    private void BuildPortalGraph(AllianceType alliance)
    {
        foreach (var (id, info) in _mapInfo)
        {
            // PathFinder reaches only ids that have an edge table, so a map without usable portals
            // still gets an empty one and can be a destination. Event zones and party raids get
            // none, and no route between maps starts or ends there.
            if (
                (DesignMapType)Design.GetData_Map(id)!.Type
                is not (DesignMapType.MT_SingleEventZone or DesignMapType.MT_PartyRaid)
            )
                _portalPathFinder.AddNodes(
                    (int)id,
                    Edges(info.PortalList.Where(IsUsable).Select(portal => (int)portal.LinkedMapID))
                );
        }

        // A linked map whose AllianceType is 0 admits every alliance; one without a design row
        // makes the portal unusable.
        bool IsUsable(PortalData portal) =>
            portal.Serves(alliance)
            && Design.GetData_Map(portal.LinkedMapID) is { Type: not (int)DesignMapType.MT_PartyRaid } linked
            && (linked.AllianceType == 0 || linked.AllianceType == (int)alliance);
    }
}
