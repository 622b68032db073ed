namespace ZV.UI;

/// <summary>One party raid of the list.</summary>
public sealed class RaidDungoenInfoCellData(Data_DungeonInfo dungeon) : IReuseCellData
{
    public Data_DungeonInfo Info => dungeon;
}
