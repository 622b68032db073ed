namespace ZV.UI;

/// <summary>A box with a scrolling list of names and counts.</summary>
public sealed class MessageBoxExchangeItemScroll : MessageBox
{
    [Runtime]
    private readonly List<SceneObject> _list_created_slot = [];
    private Grid _grid = null!;
    private ScrollView _scrollView = null!;
    private MessageBoxExchangeItemScrollSlot _slot = null!;

    public void Input_Datas(List<MessageExchangeItemSlotData> list)
    {
        _list_created_slot.ForEach(row => row.DestroyNow());
        _list_created_slot.Clear();
        foreach (var entry in list)
        {
            var row = _slot.SceneObject.CopyAs<MessageBoxExchangeItemScrollSlot>(_grid.Transform);
            row.Input_Data(entry);
            _list_created_slot.Add(row.SceneObject);
        }

        _grid.Reposition();
        _scrollView.ResetPosition();
    }

    public record struct MessageExchangeItemSlotData(string itemName, string itemCnt);
}
