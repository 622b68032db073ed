namespace ZV.UI;

/// <summary>A cell of a recycling list, which shows one record after another.</summary>
public abstract class UIReuseScrollViewCell(UpdateType type = UpdateType.None) : ManagedBehaviour(type)
{
    /// <summary>The index of the record shown. Kinds that are redrawn one by one override it.</summary>
    public virtual int Index => 0;

    public virtual void UpdateData(IReuseCellData cellData) { }

    public virtual void SetSelected(bool selected) { }

    public virtual void SetCellChecked(bool isChecked) { }

    public virtual void SetCallbackWhenTouch(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) { }

    public virtual void SetCallbackWhenUpdateData(Action<UIReuseScrollViewCell, IReuseCellData>? callback) { }

    public virtual void SetCallbackWhenPressData(Action<UIReuseScrollViewCell, IReuseCellData?>? callback) { }
}
