using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>One dungeon portal of the current map, for the minimap and the world map.</summary>
public sealed class DungeonGateInfo
{
    public string AreaName = "";
    public Vector3 GatePosition;
    public int DungeonRepresentIndex;
    public DungeonType DungeonType;
    public List<_ID_DungeonInfo> DungeonIdList = [];
    public int InfoLocation;
}
