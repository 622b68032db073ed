namespace ZV.UI;

/// <summary>The slots that hold what is given up in an exchange, and the effect in which it goes.</summary>
public abstract class ExchangeOffering : Widget
{
    private const float Afterglow = 1;

    protected List<ItemSlot> _exchangeItemSlotList = [];
    private EscapeListenerInfo? _escapeInfo;

    public void SetOnTouchSlotCallback(Action<ItemSlot> callback) =>
        _exchangeItemSlotList.ForEach(slot =>
            slot.SetCallbackWhenTouch(callback, T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED)
        );

    public void RunFX(Action callback)
    {
        var effects = _exchangeItemSlotList.ConvertAll(slot =>
            Bench.Play(Bench.Effect("FX_UI_Succeed_Trans_Enchant_02", slot.GetFrameSprite()))
        );
        var duration = Utility.GetFXDuration(effects[0]);
        _escapeInfo ??= Bench.SwallowBackKey();
        Bench.After(
            this,
            duration,
            () =>
            {
                BackKey.Release(ref _escapeInfo);
                callback();
            }
        );
        Bench.After(this, duration + Afterglow, () => effects.ForEach(effect => effect.Destroy()));
    }

    protected void Show(int place, Item? item)
    {
        _exchangeItemSlotList[place].EmptySlot();
        if (item is not null)
            _exchangeItemSlotList[place].ShowOwned(item);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
