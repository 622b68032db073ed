namespace ZV;

/// <summary>All that is needed to load one map and place the hero in it.</summary>
public sealed class ChangeMapInfo
{
    /// <summary>A map's id, or a single dungeon's.</summary>
    public int ResourceID;
    public string MapName = "";
    public string SceneFileName = "";
    public string GimmickPrefabName = "";
    public string EventSystemFileName = "";
    public string BGM = "";
    public float BGMRestartSec;
    public string AmbientSound = "";

    /// <summary>The point to start at in a dungeon, or when there is no <see cref="SpawnPoint"/>.</summary>
    public string SpawnAreaName = "";
    public Vector3 SpawnPoint;
    public Vector3 SpawnDirection;
    public MapType MapType;
    public Network.Mode NetworkMode;
    public string MiniMapNormal = "";
    public string MiniMapLarge = "";

    public bool OvercrowdedMap;
    public GameMode.Type GameModeType = GameMode.Type.Field;

    /// <summary>Called once, when the loading screen goes.</summary>
    public Action? MapChangeCompleteCallback { get; set; }

    /// <summary>The record of a shared field, without a spawn and without a restart time for its music.</summary>
    public static ChangeMapInfo ForField(Data_Map map) =>
        new()
        {
            ResourceID = map.ID,
            MapName = Names.Map(map.ID),
            SceneFileName = map.SceneName,
            GimmickPrefabName = map.GimmickPrefab,
            EventSystemFileName = map.EventSystem,
            BGM = map.BGM,
            AmbientSound = map.AmbientSound,
            MiniMapNormal = map.MiniMapNormal,
            MiniMapLarge = map.MiniMapLarge,
            MapType = MapType.Field,
            NetworkMode = Network.Mode.Multi,
            GameModeType = Logic.Map.GetFieldGameModeTypeByMapID((_ID_Map)map.ID),
            OvercrowdedMap = map.Overcrowded != 0,
        };

    /// <summary>The record of a dungeon that is played alone; its start point places the hero.</summary>
    public static ChangeMapInfo ForSingleDungeon(Data_DungeonInfo dungeon) =>
        new()
        {
            ResourceID = dungeon.ID,
            MapName = Names.Dungeon(dungeon.ID),
            SceneFileName = dungeon.SceneName,
            GimmickPrefabName = dungeon.GimmickPrefab,
            EventSystemFileName = dungeon.EventSystem,
            BGM = dungeon.BGM,
            BGMRestartSec = dungeon.BGMRestartSec,
            AmbientSound = dungeon.AmbientSound,
            MiniMapNormal = dungeon.MiniMapNormal,
            MiniMapLarge = dungeon.MiniMapLarge,
            MapType = MapType.Dungeon,
            NetworkMode = Network.Mode.Single,
            GameModeType = GameMode.Type.Dungeon_Single,
        };

    public ChangeMapInfo CopyAt(Vector3 position, Vector3 direction)
    {
        var copy = (ChangeMapInfo)MemberwiseClone();
        (copy.SpawnPoint, copy.SpawnDirection) = (position, direction);
        (copy.SpawnAreaName, copy.MapChangeCompleteCallback) = ("", null);
        return copy;
    }
}
