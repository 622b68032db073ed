namespace ZV.UI;

/// <summary>A recycled cell that draws one kind of record.</summary>
public abstract class RecordCell<T>(UpdateType type = UpdateType.None) : UIReuseScrollViewCell(type)
    where T : IReuseCellData
{
    protected T? _currentCellData;

    public override int Index => _currentCellData?.Index ?? -1;

    public override void UpdateData(IReuseCellData cellData)
    {
        _currentCellData = cellData as T;
        if (_currentCellData is { } record)
            Draw(record);
    }

    protected abstract void Draw(T record);
}
