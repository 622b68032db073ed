namespace ZV.UI;

/// <summary>How far one entry has come, with a button that leads to it.</summary>
public sealed class MessageBoxScrollCollectionProgressSlot : Behaviour
{
    private SceneObject _btn = null!;
    private Label _label_btn = null!;
    private Label _label_title = null!;
    private Label _label_category = null!;
    private Label _label_condition = null!;
    private Label _label_progess = null!;

    public void Input_Data(CollectionProgressInfo data, Action<CollectionProgressInfo> callback)
    {
        var open = data.RegisterdCount < data.TotalCount;
        _label_title.Text = Tint(data.Title);
        _label_category.Text = Tint(data.Category);
        // Most entries take the item as it is.
        var isPlain = data.ZParamData is { Demand_ItemEnchant: 0, Demand_ItemBreak: 0, Demand_ItemPlusEnchant: 0 };
        _label_condition.Text = isPlain ? "" : Tint(data.Condition);
        _label_progess.Text = Tint(Formats.OutOf(data.RegisterdCount, data.TotalCount));
        _label_btn.Text = (open ? T_WINDOW_CITY_FLIGHT_CONFIRM : T_COMMON_COMPLETE).Text();
        _btn.OnTap(() => callback(data)).SetUsable(open, why: T_REFUSED_DONE);

        string Tint(string text) => open ? text : text.Tinted(Formats.Gain);
    }
}
