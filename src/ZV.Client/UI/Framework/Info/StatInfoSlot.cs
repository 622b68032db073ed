namespace ZV.UI;

/// <summary>A stat row that its screen draws from a list's records.</summary>
public sealed class StatInfoSlot : StatInfo
{
    private Action<UIReuseScrollViewCell, IReuseCellData>? _callbackWhenUpdateData_CellData;

    public void SetLabelColor(Color color) => _nameLabel.Color = _valueLabel.Color = color;

    public void EmptySlot() => _nameLabel.Text = _valueLabel.Text = "";

    public override void SetCallbackWhenUpdateData(Action<UIReuseScrollViewCell, IReuseCellData>? callback) =>
        _callbackWhenUpdateData_CellData = callback;

    public override void UpdateData(IReuseCellData cellData) =>
        _callbackWhenUpdateData_CellData?.Invoke(this, cellData);
}
