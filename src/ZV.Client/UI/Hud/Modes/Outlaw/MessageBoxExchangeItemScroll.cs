/*
 * Hands the whole list to the grid, which fills its rows from one slot, then resets the scroll
 * view so that a new list does not open at the old scroll position.
 */
namespace ZV.UI;

/// <summary>A box with a scrolling list of names and counts.</summary>
public sealed class MessageBoxExchangeItemScroll : MessageBox
{
    private Grid _grid = null!;
    private ScrollView _scrollView = null!;
    private MessageBoxExchangeItemScrollSlot _slot = null!;

    public void Input_Datas(List<MessageExchangeItemSlotData> list)
    {
        _grid.Fill(_slot, list, (row, entry) => row.Input_Data(entry));
        _scrollView.ResetPosition();
    }

    public record struct MessageExchangeItemSlotData(string itemName, string itemCnt);
}
