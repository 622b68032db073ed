namespace ZV.Logic;

/// <summary>An instanced map and the dungeon that is played on it.</summary>
public abstract class DungeonPair
{
    public int MapID { get; set; }
    public int DungeonID { get; set; }

    public void Clear() => (MapID, DungeonID) = (0, 0);

    /// <summary>A map without a dungeon leaves the dungeon as it was.</summary>
    public void SetMap(int mapID)
    {
        MapID = mapID;
        DungeonID = DungeonOn(mapID)?.ID ?? DungeonID;
    }

    internal static Data_DungeonInfo? DungeonOn(int mapID) =>
        Design.GetAllData_DungeonInfo().Values.FirstOrDefault(row => row.PairMapID == mapID);

    internal void ClearUnlessReconnecting()
    {
        // A match that cuts a reload short prepares the world on the way to its own map.
        if (Here is not { AutoReconnEnterZone: true } && Here?.RequestedMapID != MapID)
            Clear();
    }
}
