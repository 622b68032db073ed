namespace ZV.UI;

/// <summary>The attempts of an enchant request, in order.</summary>
public sealed class WigEnchantResultList : Widget
{
    private Grid _grid = null!;
    private WigEnchantResultListItem _listItem = null!;
    private ScrollView _scrollView = null!;

    public void SetData(List<EnchantResultInfo> resultInfoList)
    {
        _grid.Fill(_listItem, resultInfoList, (row, attempt) => row.SetData(attempt));
        _scrollView.ResetPosition();
    }
}
