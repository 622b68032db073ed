using ZV.UI;

namespace ZV.Logic;

public static partial class Map
{
    // Inside the passage, whose area reaches 1.5 m from its middle.
    private const float PassageRadius = 1.4f;
    private const float MarkerRadius = 2;
    private const string PlainName = Formats.White;
    private const string WorkerName = "FFEB7F";

    private static WinMap? MapWindow => WorldScreen.Window<WinMap>();
    private static WigAreaMap? AreaMap => MapWindow?.WigAreaMap;

    /// <summary>Fills the map window's area map for any map, without loading that map.</summary>
    public static void ChangeMapAreaInfo(_ID_Map mapID)
    {
        if (AreaMap is not { } chart || Design.GetData_Map(mapID) is not { } map || !ShowPicture(chart, map))
            return;

        chart.Clear();
        var isCurrent = map.ID == CurrentMapID;
        var gimmicks = isCurrent
            ? World.Instance.getCurrentMapGimmicksGO()
            : ResourceManager.Instance.Load<SceneObject>("GameData/MapGimmicks", map.GimmickPrefab);
        if (gimmicks == null)
            return;

        if (isCurrent && MyHero is { } hero)
            chart.AddHeroObject("minimap_point", "", hero.getRootTransform(), null);
        foreach (var marker in MarkersOf(map, gimmicks))
            Add(chart, marker);
        if (MapWindow is { CurrentTab: WinMap.MapTabType.Alliance } window)
            window.SelectTab(WinMap.MapTabType.Area);
        Party.RefreshAllMapPartyObject();
        if (!isCurrent)
            gimmicks.DestroyNow();
    }

    public static void AddNevigatorList(eMapObjectType objectType)
    {
        if (AreaMap is not { } chart)
            return;

        var radius = objectType == eMapObjectType.Portal ? PassageRadius : MarkerRadius;
        foreach (var marker in chart.GetObjectList(objectType))
        {
            var (handle, position) = (marker.GetHandle, marker.GetAreaPosition);
            var name = objectType == eMapObjectType.Monster ? marker.GetNavigatorName : marker.GetName;
            chart.AddNavigator(
                handle,
                name,
                position,
                () => SetNavigator(chart.OpenedMapID, position, chart.SelectNavigator(handle), radius)
            );
        }
    }

    internal static IEnumerable<Marker> MarkersOf(Data_Map map, SceneObject gimmicks)
    {
        var script = ResourceManager.Instance.LoadJson<Dictionary<string, object>>(
            Constants.EVENT_FILE_PATH,
            map.EventSystem
        );
        Event.Helper.GimmcikParse(gimmicks, script, out var npcs, out var portals, out var gates, out _);
        IEnumerable<Marker?> markers =
        [
            .. gimmicks
                .GetComponentsInChildren<Area_RepresentationMonster>()
                .OrderBy(area => Design.GetData_Monster(area.MonsterID)?.ShowLevel)
                .Select(area => MarkerOf(area, map)),
            .. npcs.Where(npc =>
                    !npc.Hide && (npc.AllianceType == AllianceType.All || !IsForeign((int)npc.AllianceType))
                )
                .OrderBy(npc => Design.GetData_Npc(npc.NpcID)?.DisplayOrder)
                .Select(MarkerOf),
            .. portals
                .Where(portal => LeadsHome(portal) && GetContentHidePortalOpend(portal.LinkedMapID))
                .Select(MarkerOf),
            .. gates.Select(MarkerOf),
        ];
        return markers.OfType<Marker>();
    }

    /// <summary>Reads from a passing copy of another map's layout.</summary>
    internal static T? ReadLayoutOf<T>(int mapID, Func<SceneObject, Data_Map, T?> read)
    {
        if (
            Design.GetData_Map(mapID) is not { } map
            || ResourceManager.Instance.Load<SceneObject>("GameData/MapGimmicks", map.GimmickPrefab) is not { } gimmicks
        )
            return default;

        var found = read(gimmicks, map);
        gimmicks.DestroyNow();
        return found;
    }

    /// <summary>False for a map or dungeon whose content is switched off.</summary>
    internal static bool GetContentHidePortalOpend(_ID_Map target)
    {
        ContentName? content = target switch
        {
            _ID_Map.WM_Battlefield_02 => ContentName.CN_OutLaw,
            _ID_Map.WM_RaidDungeon_01 or _ID_Map.WM_PartyRaidDungeon_01 => ContentName.CN_PartyRaid_01,
            _ID_Map.WM_RaidDungeon_02 or _ID_Map.WM_PartyRaidDungeon_02 => ContentName.CN_PartyRaid_02,
            _ID_Map.WM_RaidDungeon_03 or _ID_Map.WM_PartyRaidDungeon_03 => ContentName.CN_PartyRaid_03,
            >= _ID_Map.WM_GuildDungeon_Step_01 and <= _ID_Map.WM_GuildDungeon_Step_05 => ContentName.CN_GuildDungeon,
            _ when GetFieldGameModeTypeByMapID(target) == GameMode.Type.Dungeon_Guild => ContentName.CN_GuildDungeon,
            _ => null,
        };
        return content is not { } name || ContentsGate.IsOffered(name);
    }

    private static bool ShowPicture(WigAreaMap chart, Data_Map map)
    {
        if (MapCollider.Create(map.SceneName) is not { } box)
            return false;

        if ((int)chart.OpenedMapID != map.ID)
        {
            if (chart.OpenedMapID != 0 && (int)chart.OpenedMapID != CurrentMapID)
                chart.UnloadMapTexture();
            chart.OpenedMapID = (_ID_Map)map.ID;
            chart.SetMap(Names.Map(map.ID), map.MiniMapNormal, box.GetCenter(), box.GetSize(), map.MapRoateAngle);
        }
        box.SceneObject.DestroyNow();
        return true;
    }

    private static void Add(WigAreaMap chart, Marker marker) =>
        chart.AddObject(
            marker.Type,
            marker.BossEvent,
            marker.Icon,
            marker.Name,
            marker.Position,
            marker.Location,
            handle =>
            {
                SetNavigator(chart.OpenedMapID, marker.Position, marker.Destination, marker.Radius);
                chart.SelectNavigator(handle);
            },
            marker.Color,
            marker.Destination
        );

    private static Marker? MarkerOf(Area_RepresentationMonster area, Data_Map map)
    {
        if (Design.GetData_Monster(area.MonsterID) is not { } row)
        {
            Logger.error(
                "{0}맵 의 대표몬스터 중 알수 알 수 없는 몬스터가 있다. monsterID : {1}",
                (_ID_Map)map.ID,
                area.MonsterID
            );
            return null;
        }

        var name = Names.Monster(row.ID);
        return new(
            eMapObjectType.Monster,
            WigAreaMap.GetMosterMapIcon(row.Type),
            name,
            area.Transform.Position,
            row.Location,
            row.Radius.Unscaled()
        )
        {
            Destination = $"[{T_LOBBY_LEVEL.Text(row.ShowLevel)}] {name}",
            BossEvent = area.IsBossOnTimeEvent ? area.SceneObject.Name : "",
        };
    }

    private static Marker? MarkerOf(Event.NpcInfo npc)
    {
        var row = Design.GetData_Npc(npc.NpcID);
        if (row is null)
            Logger.error("미니맵 정보에 NPC를 등록하는 중인데 NpcID : {0} 는 테이블에 없는 값이다.", npc.NpcID);
        if (row?.Important != 1)
            return null;

        var name = Names.Npc(row.ID);
        if (!string.IsNullOrEmpty(row.Title))
            name = $"{Names.NpcTitle(row.ID)} {name}";
        return new(
            eMapObjectType.Npc,
            WigAreaMap.GetNpcMapIcon(row.ID, row.JobID_1),
            name,
            npc.NpcPosition,
            row.Location,
            row.InteractionStopRadius.Unscaled()
        )
        {
            Color = row.JobID_1 > 0 ? WorkerName : PlainName,
        };
    }

    private static Marker MarkerOf(PortalInfo portal) =>
        new(
            eMapObjectType.Portal,
            "minimap_worldportal",
            T_WINDOW_MAP_PORTAL.Text(Names.Map((int)portal.LinkedMapID)),
            portal.PortalPosition,
            portal.InfoLocation,
            PassageRadius
        );

    private static Marker? MarkerOf(DungeonGateInfo gate) =>
        gate.DungeonIdList is [var first, ..]
        && GetContentHidePortalOpend((_ID_Map)first)
        && Design.GetData_DungeonInfo(first) is { } row
            ? new(
                eMapObjectType.Portal,
                "minimap_dungeonportal",
                T_WINDOW_MAP_DUNGEON.Text(Names.Dungeon(row.ID)),
                gate.GatePosition,
                gate.InfoLocation,
                PassageRadius
            )
            : null;

    /// <summary>A place on the area map; touching it sends the hero to within its radius.</summary>
    internal sealed record Marker(
        eMapObjectType Type,
        string Icon,
        string Name,
        Vector3 Position,
        int Location,
        float Radius
    )
    {
        public string Destination { get; init; } = Name;
        public string Color { get; init; } = PlainName;
        public string BossEvent { get; init; } = "";
    }
}
