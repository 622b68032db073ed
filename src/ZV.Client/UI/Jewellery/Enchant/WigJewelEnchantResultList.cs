/*
 * Fills the grid with one line for each attempt and resets the scroll position, so that a new
 * result does not open where the last one was left.
 */
namespace ZV.UI;

/// <summary>The attempts of a jewel enchant.</summary>
public sealed class WigJewelEnchantResultList : Widget
{
    private Grid _grid = null!;
    private JewelEnchantResultListItem _listItem = null!;

    public void SetData(List<JewelEnchantResultInfo> resultInfoList)
    {
        _grid.Fill(_listItem, resultInfoList, (line, attempt) => line.SetData(attempt));
        _grid.GetComponentInParent<ScrollView>()?.ResetPosition();
    }
}
