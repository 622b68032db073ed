using Shared;

namespace ZV.UI;

/// <summary>A member in the lists of an occupation war's result.</summary>
public sealed class OccupyRankReuseItemData(OccupyHeroResult member) : IReuseCellData
{
    public OccupyHeroResult data => member;
}
