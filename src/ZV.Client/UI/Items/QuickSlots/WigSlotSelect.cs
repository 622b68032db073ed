namespace ZV.UI;

/// <summary>Asks which of the four special pocket slots an item goes into.</summary>
public sealed class WigSlotSelect : Widget, IEscapeKeyListener
{
    private List<SceneObject> _slotList = [];
    private EscapeListenerInfo? _escape_info;
    private Action<WigPocketItemArea.SlotType>? _selectSlotCallback;

    public void Init(Action<WigPocketItemArea.SlotType> selectSlotCallback)
    {
        _escape_info ??= BackKey.Listen(this);
        _selectSlotCallback = selectSlotCallback;
        this.SetShown(true);
    }

    public void OnTouchEscapeKey()
    {
        BackKey.Release(ref _escape_info);
        this.SetShown(false);
    }

    public override void OnCloseWindowDone() => OnTouchEscapeKey();

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, button) in _slotList.Index())
            button.OnTap(() => Choose(WigPocketItemArea.SlotType.Special_1 + i), offset: false);
    }

    private void Choose(WigPocketItemArea.SlotType slot)
    {
        _selectSlotCallback?.Invoke(slot);
        OnTouchEscapeKey();
    }
}
