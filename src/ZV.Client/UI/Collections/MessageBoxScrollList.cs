namespace ZV.UI;

/// <summary>A list of two columns.</summary>
public sealed class MessageBoxScrollList : MessageBox
{
    private Grid _grid = null!;
    private MessageBoxScrollListSlot _slot = null!;

    public void Input_Datas(List<MessageBoxScrollSlotData> list_data, Action<MessageBoxScrollListSlot>? callback) =>
        _grid.Fill(_slot, list_data, (row, data) => row.Input_Data(data, callback));

    public readonly record struct MessageBoxScrollSlotData(
        _ID_StatInfo id_stat_info,
        string text_1,
        string text_2,
        bool Is_Slot_Button_Active = false
    );
}
