namespace ZV;

/// <summary>The bonuses of one stat group at each enchant level, from level 1.</summary>
public sealed class CostumeStatGroup
{
    public int groupID;
    public List<StatInfoPerLevel> listStatInfoPerLevel = [];

    public StatInfoPerLevel GetLevelData(int index) => listStatInfoPerLevel[index];
}
