namespace ZV.UI;

/// <summary>One line of a realm's full ranking.</summary>
public sealed class FieldRaidRankReuseItemData : IReuseCellData
{
    public bool isHero;
    public int rank;
    public string heroName = "";
    public int heroZparamID;
    public long damage;
}
