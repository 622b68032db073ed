namespace ZV.UI;

/// <summary>A list of two columns.</summary>
public sealed class MessageBoxScrollList : MessageBox
{
    private Grid _grid = null!;
    private SceneObject _slot = null!;

    public void Input_Datas(List<MessageBoxScrollSlotData> list_data, Action<MessageBoxScrollListSlot>? callback)
    {
        foreach (var data in list_data)
            _slot.CopyAs<MessageBoxScrollListSlot>(_grid.Transform).Input_Data(data, callback);
        _grid.Reposition();
    }

    public readonly record struct MessageBoxScrollSlotData(
        _ID_StatInfo id_stat_info,
        string text_1,
        string text_2,
        bool Is_Slot_Button_Active = false
    );
}
