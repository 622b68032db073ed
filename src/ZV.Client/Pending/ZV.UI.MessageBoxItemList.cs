/*
 * Lists rewards as costs, items or talismans.
 */
namespace ZV.UI;

public class MessageBoxItemList : MessageBox
{
    /// <summary>
    /// Here itemList may be null; the one-argument overload needs a list.
    /// </summary>
    public void SetData(List<Shared.CostSet> costSetList, List<Shared.ItemData>? itemList) => NotBuilt.Call();

    public void SetData(List<Shared.ItemData> items) => NotBuilt.Call();

    public void SetTalisman(List<Shared.TalismanData> talismanDataList) => NotBuilt.Call();
}
