namespace ZV.UI;

/// <summary>A list of names with their descriptions.</summary>
public sealed class WigItemInfo : Widget
{
    [Runtime]
    private readonly List<SceneObject> _list_created_slot = [];
    private Grid _grid = null!;
    private NameDescSlot _slot = null!;

    public void Input_Slot_datas(Dictionary<string, string>? pairs)
    {
        foreach (var row in _list_created_slot)
        {
            row.Transform.SetParent(null);
            row.Destroy();
        }

        _list_created_slot.Clear();
        foreach (var (title, desc) in pairs ?? [])
        {
            var row = _slot.SceneObject.CopyAs<NameDescSlot>(_grid.Transform);
            row.Input_Data(_list_created_slot.Count, title, desc);
            _list_created_slot.Add(row.SceneObject);
        }

        _grid.Reposition();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _slot.SetShown(false);
    }
}
