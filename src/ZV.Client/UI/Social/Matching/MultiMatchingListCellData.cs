namespace ZV.UI;

/// <summary>Which queue a line of the matching list shows.</summary>
public sealed class MultiMatchingListCellData(MultiMatchInfo matchInfo) : IReuseCellData
{
    public MultiMatchInfo MatchInfo => matchInfo;
}
