/*
 * Holds the bag side and the warehouse side together and carries out moves between them. A touched
 * slot calls Move, which refuses, sends at once or asks for an amount; each accepted amount goes
 * through OnTouchOk_AmountSelect, which checks again and sends the request. From then on _locked
 * holds back further moves until UnLock is called. The category and the hero or account choice
 * live here and are read by both sides, so they are changed before the sides are rebuilt.
 */
using Shared;

namespace ZV.UI;

/// <summary>Moves items between the bag and the hero's or the account's warehouse.</summary>
public sealed class WinWareHouse() : WindowBase(ID), IWindow
{
    private SceneObject _dummyTab = null!;
    private List<SceneObject> _stateTabs = [];
    private WarehouseSide _bagSide = null!;
    private WarehouseSide _wareHouseSide = null!;
    private WarehouseState _warehouse_State;
    /// <summary>
    /// True from the sending of a move until UnLock; amounts confirmed meanwhile are dropped
    /// without a message.
    /// </summary>
    private bool _locked;

    public static WinID ID => WinID.WareHouse;

    public enum WarehouseState
    {
        CHARACTER,
        ACCOUNT,
    }

    public BagTab CurrentCategory { get; private set; }

    protected override Followed[] Follows =>
        [Holdings.Bag, Holdings.Warehouse, CurrencyType.InventorySize, CurrencyType.WarehouseSize];

    public WarehouseState GetWareHouseState() => _warehouse_State;

    public void UnLock() => _locked = false;

    public void Refresh(bool isFocused_Inven, bool isFocused_WareHouse)
    {
        _bagSide.Rebuild(isFocused_Inven);
        _wareHouseSide.Rebuild(isFocused_WareHouse);
    }

    /// <summary>Sends the item to the other side, asking how many where there is a choice.</summary>
    /// <returns>The amount selector, when it asks.</returns>
    public WinAmountSelector? Move(Item item, bool deposit)
    {
        // Only deposits can be refused here; taking an item out skips these rules.
        if (deposit && RefusalOf(item) is { } refusal)
        {
            Prompts.Tell(refusal);
            return null;
        }

        var (source, target) = deposit ? (_bagSide, _wareHouseSide) : (_wareHouseSide, _bagSide);
        // Destination and index are fixed at the touch, because the amount may be confirmed later.
        // The item itself is looked up again then.
        var destination = target.StateFor(item.IsJewel);
        var idx = item.Idx;
        void Confirm(int amount) => OnTouchOk_AmountSelect(source.Container, idx, destination, amount);

        // Nothing to ask for an item that does not stack or a stack of one; the whole stack goes
        // at once, even if like stacks exist.
        if (item.MaxStackCount < 2 || item.ItemStack == 1)
        {
            Confirm(item.ItemStack);
            return null;
        }

        CloseDetailInfo();
        var (title, guide, label) = deposit
            ? (T_WINDOW_WAREHOUSE_KEEP_MB_TITLE, T_COMMON_WAREHOUSES_KEEP_TIP, T_COMMON_WAREHOUSES_KEEP_AMOUNT)
            : (
                T_WINDOW_WAREHOUSE_WITHDRAWAL_MB_TITLE,
                T_COMMON_WAREHOUSES_COLLECT_TIP,
                T_COMMON_WAREHOUSES_COLLECT_AMOUNT
            );
        // All like stacks count together, but one move is capped at a full stack: 60 and 70 with a
        // limit of 100 allow 100, while 20 and 30 allow 50.
        var max = Math.Min(item.MaxStackCount, StacksLike(item, source.Container).Sum(stack => stack.ItemStack));
        var selector = ItemPrompts.AskAmount(item, max, Confirm);
        selector?.SetTitle(title.Text(ItemStorage.Of(destination)!.Name.Text()), guide.Text(), "", label.Text());
        return selector;
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        _winFrame?.SetActiveHelperIcon(true);
        var blocked = ContentsFilter.IsBlock_Contents(CONTENTS_BLOCK_TYPE.ACCOUNT_WAREHOUSE);
        _dummyTab.SetActive(blocked);
        _stateTabs.ForEach(tab => tab.SetActive(!blocked));
        // Done before the rebuild, so the warehouse grid finds nothing new and opens at the top,
        // while the bag can still scroll towards its new items.
        Holdings.Warehouse.haveAllItemList.ForEach(item => item.SetOldItem());
        // The sort box is set up for the tab before Refresh fills the grids.
        _bagSide.ShowTab();
        _wareHouseSide.ShowTab();
        // A move left unanswered when the window was last closed must not block this visit.
        UnLock();
        Refresh(isFocused_Inven: true, isFocused_WareHouse: true);
        // Item updates go to the warehouse logic while the window is open; OnCloseWindowDone hands
        // them back to the ordinary item logic, and the two must stay paired.
        Network.GameReceiver.Send_UpdateItemDataListCallback = Logic.WareHouse.ReceivedMultiMoveItemResult;
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        _wareHouseSide.Close();
        _bagSide.Close();
        WorldScreen.QuickSlotBar?.RefreshIconAndStack();
        Network.GameReceiver.Send_UpdateItemDataListCallback = Logic.Items.ReceiveItemList;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var state in Enum.GetValues<WarehouseState>())
            _stateTabs[(int)state].HookTab(() => _SetWareHouseType(state));
        // Gives the sides their window, without which they cannot tell the current tab; it has to
        // precede ShowTab and Refresh.
        _bagSide.Attach(
            this,
            ChangeTab,
            () =>
                SlotPurchase.OfferForBag(
                    CloseDetailInfo,
                    count => Logic.WareHouse.RequestExtandItemStorage(ItemState.Inven, count)
                )
        );
        _wareHouseSide.Attach(this, ChangeTab, _OnTouchGainSlot_WareHouse);
    }

    /// <summary>
    /// Without focus, SetNewSlot does not scroll, so an update leaves the player's place in the
    /// lists alone.
    /// </summary>
    protected override void Redraw() => Refresh(isFocused_Inven: false, isFocused_WareHouse: false);

    /// <summary>
    /// Stacks of the same item in the same state. Jewels must also agree in enchant level and break
    /// limit count, so that differently improved ones are not counted together.
    /// </summary>
    private static List<Item> StacksLike(Item item, ItemContainer container) =>
        container
            .GetHaveItemByState(item.ZParamID, item.State)
            .FindAll(stack =>
                !item.IsJewel || (stack.EnchantLV == item.EnchantLV && stack.BreakLimitCount == item.BreakLimitCount)
            );

    /// <summary>
    /// Whether moving the amount would take from a locked stack. The smallest stacks are emptied first.
    /// </summary>
    private static bool _CheckSameItemLocked(Item item, ItemContainer container, int amount)
    {
        // Walks the stacks in the order they are emptied, the higher index first among equals.
        // With stacks of 5, 20 and 40 and the 20 locked, moving 5 stops after the first, while
        // moving 6 reaches the locked one and gives true.
        foreach (
            var stack in StacksLike(item, container)
                .OrderBy(stack => stack.ItemStack)
                .ThenByDescending(stack => stack.Idx)
        )
        {
            if (stack.IsLock)
                return true;
            amount -= stack.ItemStack;
            if (amount < 1)
                break;
        }

        // The touched stack's own lock counts as well, even if the amount is met from smaller
        // stacks.
        return item.IsLock;
    }

    private _ID_TextTable? RefusalOf(Item item) =>
        item.IsEquipped() || (_warehouse_State == WarehouseState.ACCOUNT && item.Data.AccountWarehouseType != 0)
            ? T_COMMON_WAREHOUSES_KEEP_LIMIT
        : item.IsPeriod() ? T_SYSTEM_MESSAGE_PERIOD_ITEM_CANT_AUCTION_REG
        : null;

    private void OnTouchOk_AmountSelect(ItemContainer source, long idx, ItemState destination, int amount)
    {
        // Checked here and not only in Move, since the selector may have stood open while another
        // move was sent or the item left the container.
        if (amount == 0 || _locked || source.GetItemByIdx(idx) is not { } item)
            return;

        // The item may have been put on after the touch, so the refusal for worn items is repeated
        // for the bag.
        if (item.State == ItemState.Inven && item.IsEquipped())
        {
            Prompts.Notice(T_SYSTEM_MESSAGE_ALREADY_EQUIPED_ITEM);
            Refresh(isFocused_Inven: false, isFocused_WareHouse: false);
            return;
        }

        void Send()
        {
            // Set on sending and not on asking, so declining the question about locked stacks
            // leaves the window usable.
            _locked = true;
            if (item.MaxStackCount < 2)
                Logic.WareHouse.RequestMoveItem(destination, item.State, idx, amount);
            else
                Logic.WareHouse.RequestMoveItem_Stackable(destination, item.State, item, amount);
        }

        if (item.MaxStackCount >= 2 && _CheckSameItemLocked(item, source, amount))
            Prompts.Ask(T_WINDOW_WAREHOUSE_MB_TITLE, T_WINDOW_WAREHOUSE_LOCKED, Send);
        else
            Send();
    }

    private void CloseDetailInfo()
    {
        DetailPopups.Close(_bagSide.PopupSide);
        DetailPopups.Close(_wareHouseSide.PopupSide);
    }

    private void ChangeTab(BagTab tab)
    {
        // Set first, because both sides read it for everything that follows.
        CurrentCategory = tab;
        CloseDetailInfo();
        foreach (var side in new[] { _wareHouseSide, _bagSide })
        {
            // Switches off the chosen tab's badges before Rebuild works out the badges of every
            // tab.
            side.UpdateBadge(tab, allOff: true);
            side.ShowTab();
            side.Rebuild(false);
        }

        Logic.WareHouse.RefreshWareHouseBadge();
    }

    private void _SetWareHouseType(WarehouseState state)
    {
        // The hero's warehouse needs no check. The account's must be open, and otherwise the gate
        // shows its own popup and the state stays as it was.
        if (state == WarehouseState.CHARACTER || ContentsGate.IsOpen(ContentsType.AccountWarehouse, withPopup: true))
        {
            _warehouse_State = state;
            ChangeTab(CurrentCategory);
        }

        // Runs after a refusal too, so the highlighted tab goes back to the warehouse actually
        // shown.
        _stateTabs.TurnOn((int)_warehouse_State);
    }

    private void _OnTouchGainSlot_WareHouse()
    {
        // Taken at the tap and captured below, so the purchase is for the warehouse shown then.
        // The jewel storage cannot be enlarged here.
        var state = _wareHouseSide.StateFor(jewels: false);
        var storage = ItemStorage.Of(state)!;
        var name = storage.Name.Text();
        // A storage at its limit gets a notice, and no purchase is offered.
        if (SlotPurchase.IsAtMaximum(storage.Size))
        {
            Prompts.Notice(T_WINDOW_WAREHOUSE_MB_TITLE, T_SYSTEM_POPUP_WAREHOUSE_INVENTORY_SLOT_MAX.Text(name));
            return;
        }

        CloseDetailInfo();
        SlotPurchase.Offer(
            storage.Size,
            _ID_ContentsCostInfo.CostOpenWarehouseSlot,
            T_COMMON_WAREHOUSESIZE.Text(name),
            T_WINDOW_WAREHOUSE_EXPAND2.Text(name),
            count => Logic.WareHouse.RequestExtandItemStorage(state, count)
        );
    }
}
