namespace ZV;

/// <summary>The entrance to a group of dungeons, as the map's script declares it.</summary>
public sealed class DungeonGateInfo
{
    public string AreaName = "";
    public Vector3 GatePosition;
    public int DungeonRepresentIndex;
    public DungeonType DungeonType;
    public List<_ID_DungeonInfo> DungeonIdList = [];
    public int InfoLocation;
}
