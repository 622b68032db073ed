namespace ZV.UI;

/// <summary>A list row that leaves its filling and its touches to callbacks.</summary>
public class ScrollViewSlot : UIReuseScrollViewCell
{
    public ScrollViewData? Data { get; private set; }

    public override int Index => Data?.Index ?? 0;

    public override void UpdateData(IReuseCellData cellData)
    {
        Data = cellData as ScrollViewData;
        base.UpdateData(cellData);
    }

    public override void SetSelected(bool selected)
    {
        Data?.Selected = selected;
        DoUpdateSelect(selected);
    }

    public bool IsSelected() => Data?.Selected == true;

    public void OnTouch() => TellTouch(Data);

    public virtual void SetSlotBtnCallback(eArgument argument, Action<ScrollViewSlot> callbackBtn) { }

    public virtual void UpdateBtnEnable(eArgument argument, bool is_enable, _ID_TextTable why) { }

    public virtual void UpdateBtnActive(eArgument argument, bool is_active) { }

    protected virtual void DoUpdateSelect(bool selected) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(OnTouch, offset: false);
    }
}
