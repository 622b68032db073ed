namespace ZV.UI;

/// <summary>A list of names with their descriptions.</summary>
public sealed class WigItemInfo : Widget
{
    private Grid _grid = null!;
    private NameDescSlot _slot = null!;

    public void Input_Slot_datas(Dictionary<string, string>? pairs) =>
        _grid.Fill(
            _slot,
            (pairs ?? []).Index(),
            (row, pair) => row.Input_Data(pair.Index, pair.Item.Key, pair.Item.Value)
        );

    protected override void OnCreate()
    {
        base.OnCreate();
        _slot.SetShown(false);
    }
}
