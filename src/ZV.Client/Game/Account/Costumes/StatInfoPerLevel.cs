namespace ZV;

/// <summary>A costume's bonuses at one enchant level.</summary>
public sealed class StatInfoPerLevel
{
    public int level;
    public List<CostumeEffectData> CostumeEffectDatas = [];
}
