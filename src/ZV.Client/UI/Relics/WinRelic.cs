/*
 * Lists the relics of the bag and lets a tap on a slot open it, pay to open it early, buy a slot
 * or explain a refusal. OpenRelic locks the window, raises the shield and sends the request.
 * ShowRelicResult then books the reward, waits for the opening effect, unlocks, lists the gains
 * and redraws. Closing the window unlocks too, so the shield can't outlast it.
 */
using Shared;

namespace ZV.UI;

/// <summary>Relics wait in timed slots here until they can be opened.</summary>
public sealed class WinRelic() : WindowBase(ID), IWindow
{
    private WigRelicItemArea _wigRelicItemArea = null!;
    private WigRelicRegisterSlots _wigRelicRegisterSlots = null!;
    private SceneObject _objButtonSlotCharge = null!;
    private ItemSorting _sorting = null!;
    private TabSorts<BagTab> _sorts = new();
    /// <summary>
    /// True from the opening request until the result effect has ended or the window closes.
    /// Meanwhile slot taps and the escape key are ignored, and Unlock uses it to lower the shield
    /// only if OpenRelic raised it.
    /// </summary>
    private bool _lockUI;

    public static WinID ID => WinID.Relic;

    /// <summary>
    /// Is -1 until the first opening, then keeps the last index, also after the result.
    /// </summary>
    public int OpenSlotIndex { get; private set; } = -1;

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.InventorySize];

    public void RefreshInvenInfos()
    {
        BuildHaveItemGrid();
        SetRelicRegisterSlots(Holdings.Bag.relicRegisterSlots);
    }

    public void SetRelicRegisterSlots(List<ItemContainer.RelicTimeSlot> slots)
    {
        _wigRelicRegisterSlots.SetRelicRegisterSlots(slots);
        if (Options.AllowsReminders)
            ZaltNotifications.SetLocalPush_Relic(true);
    }

    public void BuildHaveItemGrid()
    {
        // Relics have no tab of their own here: they are picked out of the Rest tab by middle
        // category, then put in the order the player chose.
        var relics = Holdings
            .Bag.GetAllItemsByCategory(BagTab.Rest)
            .FindAll(item => item.MiddleCategory == IC_Middle_Relic);
        relics = _sorts.Sort(BagTab.Rest, relics, newFirst: false, breakCount: false);
        _wigRelicItemArea.SetSlotCallback(ShowDetails, ItemSlotLook.ShowOwned);
        _wigRelicItemArea.BuildRelicItemGrid(relics);
        ShowBagSize();
    }

    public void CompleteSellMessageBox(int price, int count) => ItemPrompts.AnnounceSale(price);

    public void ShowRelicResult(List<ItemData> items, List<CostData> costs)
    {
        // The reward is booked at once, before the effect, so the holdings are right even if the
        // window closes while it plays.
        var gains = Logic.Items.ApplyRelicReward(items, costs);
        // Without an earlier request OpenSlotIndex is -1, which would be no valid index; the
        // effect then plays on slot 0.
        _wigRelicRegisterSlots.OpenResultFX(
            Math.Max(0, OpenSlotIndex),
            () =>
            {
                Unlock();
                Prompts
                    .ListItems(
                        T_WINDOW_RELIC_RELIC_OPEN_RESULT,
                        T_WINDOW_RELIC_GET_ITEM,
                        Constants.FX_UI_Antiquity_Open
                    )
                    ?.SetData(gains, null);
                // The window may have been closed during the effect; the gains are still listed,
                // but only an active window is redrawn.
                if (IsActive())
                    RefreshInvenInfos();
            }
        );
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Each opening starts with fresh sort choices. They must be in place before
        // RefreshInvenInfos, which sorts the grid by them.
        _sorts = new();
        _sorts.Offer(_sorting, BagTab.Rest, [ItemSortType.Basic, ItemSortType.Name, ItemSortType.Grade]);
        RefreshInvenInfos();
    }

    public override void OnCloseWindow()
    {
        DetailPopups.CloseGoods(DetailPopups.Have);
        _sorting.Close();
        // Without this, closing while a request is pending would leave the shield up.
        Unlock();
        base.OnCloseWindow();
    }

    public override void OnEscapeKeyByListner()
    {
        if (!_lockUI)
            base.OnEscapeKeyByListner();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Attached once per slot; the handler holds the slot itself, so index and state are read
        // at the tap and not at creation.
        foreach (var slot in _wigRelicRegisterSlots.Slots)
            slot.GetButtonSprite.SceneObject.OnTap(() => _onTouchRelicRegisterButton(slot));
        _objButtonSlotCharge.OnTap(() =>
            SlotPurchase.OfferForBag(
                () => DetailPopups.CloseGoods(DetailPopups.Have),
                count => Logic.WareHouse.RequestExtandItemStorage(ItemState.Inven, count)
            )
        );
        _sorting.SetCallback(
            (type, order) =>
            {
                _sorts.Choose(BagTab.Rest, type, order);
                BuildHaveItemGrid();
            }
        );
    }

    /// <summary>
    /// A change in the bag or its size redraws the grid alone; the slots are redrawn through
    /// SetRelicRegisterSlots.
    /// </summary>
    protected override void Redraw() => BuildHaveItemGrid();

    private static void ShowDetails(ItemSlot slot, Item relic) =>
        DetailPopups
            .ShowGoods(DetailPopups.Have, relic, GoodsMode.DM_RELIC_ITEM)
            ?.SetForcePosition(GoodsMode.DM_HAVE_POTION);

    /// <summary>
    /// The count comes from the bag itself, not from the filtered relic list.
    /// </summary>
    private void ShowBagSize() =>
        _wigRelicItemArea.SetBagSize(Holdings.Bag.GetHaveItemCount(), Holdings.Of(CurrencyType.InventorySize));

    private void _onTouchRelicRegisterButton(RelicRegisterSlot slot)
    {
        if (_lockUI)
            return;

        switch (slot.CurState)
        {
            // Stands first because the guard covers both states: with a full bag neither a ready
            // relic nor a paid early opening goes on, and no price is asked.
            case RelicRegisterSlot.State.COMPLETE or RelicRegisterSlot.State.EXIST when Holdings.IsBagFull:
                Prompts.Notice(T_WINDOW_RELIC_FULL_BAG);
                break;
            case RelicRegisterSlot.State.COMPLETE:
                OpenRelic(slot.Index, useDia: false);
                break;
            case RelicRegisterSlot.State.EXIST:
                // The price is read once, when the question opens, while the state is read again
                // at the answer.
                Prompts.AskPrice(
                    T_COMMON_NOTICE,
                    T_WINDOW_RELIC_RELIC_OPEN_WITH_RUBY.Text(),
                    slot.Price,
                    // It may have become ready while the question was read.
                    () => OpenRelic(slot.Index, useDia: slot.CurState == RelicRegisterSlot.State.EXIST),
                    shortage: T_MESSAGE_BOX_NOT_SPELLPATTERN_ENOUGH_MONEY
                );
                break;
            case RelicRegisterSlot.State.LOCK:
                Prompts.AskPrice(
                    T_WINDOW_RELIC_RELIC_REGISTER_EXTEND,
                    T_WINDOW_RELIC_RELIC_REGISTER_EXTEND_WITH_RUBY.Text(),
                    slot.Price,
                    () => BuySlot(slot.Index)
                );
                break;
            case RelicRegisterSlot.State.EMPTY:
                Prompts.Tell(T_REFUSED_RELIC_FROM_LIST);
                break;
            // Only the first slot beyond the records is LOCK and can be bought; the ones after it
            // have to wait their turn.
            case RelicRegisterSlot.State.NONE:
                Prompts.Tell(T_REFUSED_SLOT_BEFORE);
                break;
        }
    }

    /// <summary>
    /// The request carries no index; it serves only to place the effect on the slot that was
    /// tapped.
    /// </summary>
    private void BuySlot(int index) =>
        Logic.Items.RequestExtandTimeSlot(() =>
        {
            _wigRelicRegisterSlots.OpenRelicButtonCallback(index);
            Prompts.Notice(T_MB_MESSAGE_RELIC_SLOTUP_DONE)?.ShowFX(Constants.FX_UI_Charged_Contents);
        });

    /// <summary>
    /// The lock is set before the request goes out, so a second tap can't send another. The index
    /// is stored because ShowRelicResult isn't given one.
    /// </summary>
    private void OpenRelic(int index, bool useDia)
    {
        (_lockUI, OpenSlotIndex) = (true, index);
        Manager.Instance.RaiseShield();
        Logic.Items.RequestOpenTimeSlot(index, useDia);
    }

    private void Unlock()
    {
        if (_lockUI)
            Ui?.LowerShield();
        _lockUI = false;
    }
}
