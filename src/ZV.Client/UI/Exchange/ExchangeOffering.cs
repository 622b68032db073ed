/*
 * Holds the offered items in slots and plays an effect over each slot before the exchange goes on.
 * RunFX swallows the back key, waits for the effect's duration, then releases the key and calls
 * back.
 */
namespace ZV.UI;

/// <summary>The slots that hold what is given up in an exchange, and the effect in which it goes.</summary>
public abstract class ExchangeOffering : Widget
{
    private const float AfterglowSeconds = 1;

    protected List<ItemSlot> _exchangeItemSlotList = [];
    private List<InterfaceEffect> _effects = [];
    private EscapeListenerInfo? _escapeInfo;

    public void SetOnTouchSlotCallback(Action<ItemSlot> callback) =>
        _exchangeItemSlotList.ForEach(slot =>
            slot.SetCallbackWhenTouch(callback, T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED)
        );

    public void RunFX(Action callback)
    {
        // Built on the first run and reused, one effect for each slot. The wait below reads the
        // first, so at least one slot is needed.
        if (_effects.Count == 0)
            _effects = _exchangeItemSlotList.ConvertAll(_ => new InterfaceEffect("FX_UI_Succeed_Trans_Enchant_02"));
        foreach (var (effect, slot) in _effects.Zip(_exchangeItemSlotList))
            effect.Play(this, slot.GetFrameSprite(), cutShort: -AfterglowSeconds);
        // A second run before the release keeps the hold already taken.
        _escapeInfo ??= BackKey.Swallow();
        CallLater(
            _effects[0].Duration,
            () =>
            {
                BackKey.Release(ref _escapeInfo);
                callback();
            }
        );
    }

    protected void Show(int place, Item? item)
    {
        _exchangeItemSlotList[place].EmptySlot();
        if (item is not null)
            _exchangeItemSlotList[place].ShowOwned(item);
    }

    /// <summary>
    /// Gives the back key back if the widget goes before the delayed release.
    /// </summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        BackKey.Release(ref _escapeInfo);
    }
}
