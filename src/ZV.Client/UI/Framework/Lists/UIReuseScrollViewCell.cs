namespace ZV.UI;

/// <summary>A cell of a recycling list, which shows one record after another.</summary>
public abstract class UIReuseScrollViewCell(UpdateType type = UpdateType.None) : ManagedBehaviour(type)
{
    private Action<UIReuseScrollViewCell, IReuseCellData>? _callbackWhenUpdateData;
    private Action<UIReuseScrollViewCell, IReuseCellData?>? _callbackWhenTouch;

    /// <summary>The index of the record shown. Kinds that are redrawn one by one override it.</summary>
    public virtual int Index => 0;

    /// <summary>Leaves the drawing to the callback, where there is one.</summary>
    public virtual void UpdateData(IReuseCellData cellData) => _callbackWhenUpdateData?.Invoke(this, cellData);

    public virtual void SetSelected(bool selected) { }

    public virtual void SetCellChecked(bool isChecked) { }

    public void SetCallbackWhenTouch(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) =>
        _callbackWhenTouch = callback;

    public void SetCallbackWhenUpdateData(Action<UIReuseScrollViewCell, IReuseCellData>? callback) =>
        _callbackWhenUpdateData = callback;

    public virtual void SetCallbackWhenPressData(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) { }

    protected void TellTouch(IReuseCellData? record) => _callbackWhenTouch?.Invoke(this, record);
}
