using Shared;
using BagTab = ZV.UI.WinBag.eTabCategory;

namespace ZV.UI;

/// <summary>A side panel of the bag that collects items for one action on them all.</summary>
public abstract class ItemSelectionPanel(int focusCount, _ID_TextTable limitText, _ID_TextTable gradeGuide) : Widget
{
    private const int Columns = 4;

    protected SceneObject _button_Grade = null!;
    protected SceneObject _button_Run = null!;
    protected SceneObject _button_close = null!;
    protected SceneObject _button_selectCancel = null!;
    protected WigHaveItemArea _wigHaveArea = null!;
    protected SceneObject _guide = null!;
    protected Label _subGuideLabel = null!;
    private Action? _closeCallback;
    private Action? _refreshHaveItemAreaCallback;
    private BagTab _currentTab;

    protected static List<Item> Chosen =>
        [.. Holdings.Bag.listSelectItem.Select(Holdings.Bag.GetItemByIdx).OfType<Item>()];
    private static int Limit => SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX;

    public void Open(Action? closeCallback)
    {
        SceneObject.SetActive(true);
        _closeCallback = closeCallback;
        Refresh();
    }

    public void Close()
    {
        SceneObject.SetActive(false);
        _closeCallback?.Invoke();
    }

    public void SetCurrentTab(BagTab tab) => _currentTab = tab;

    public void SetRefreshHaveItemAreaCallback(Action? callback) => _refreshHaveItemAreaCallback = callback;

    /// <summary>Why the item cannot be chosen; null when it can.</summary>
    public virtual _ID_TextTable? RefusalOf(Item item) =>
        item.IsEquipped() ? T_SYSTEM_MESSAGE_CANT_SELECT_EQUIPPED_ITEM
        : item.IsLock ? T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM
        : null;

    /// <summary>Adds the item or takes it out, or tells the player why not.</summary>
    public void Toggle(Item item)
    {
        var bag = Holdings.Bag;
        if (RefusalOf(item) is { } refusal)
            Prompts.Tell(refusal);
        else if (Logic.Jewellery.IsJewelContain(item))
            RefuseJewels();
        else if (bag.IsContainSelectItemList(item.Idx))
            bag.RemoveSelectItem(item.Idx);
        else if (bag.listSelectItem.Count >= Limit)
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_SELECT_MORE, Limit);
        else
            bag.AddSelectItem(item.Idx);
        Refresh();
    }

    public virtual void Refresh()
    {
        var items = Chosen;
        var any = items.Count > 0;
        _button_Run.SetUsable(any, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED.Text());
        _wigHaveArea.SceneObject.SetActive(any);
        _button_selectCancel.SetActive(any);
        _guide.SetActive(!any);
        _button_close.SetActive(!any);
        if (any)
        {
            _wigHaveArea.SetSlotCallback(TakeOut, null, Draw);
            _wigHaveArea.BuildHaveItemGrid(items);
            _wigHaveArea.FocusNewSlot(Enumerable.Range(0, items.Count).Count(i => i % Columns == 0 && i > focusCount));
        }

        _wigHaveArea.SetBagSize(items.Count, Limit, false);
    }

    protected abstract void Run();

    protected abstract void RefuseJewels();

    protected override void OnCreate()
    {
        base.OnCreate();
        _button_Grade.OnTap(SelectByGrade);
        _button_Run.OnTap(Run);
        _button_close.OnTap(Close);
        _button_selectCancel.OnTap(() =>
        {
            Holdings.Bag.ClearSelectItemList();
            RefreshWithBag();
        });
        _subGuideLabel.Text = limitText.Text(Limit);
    }

    private static void Draw(ItemSlot slot, IReuseCellData cell)
    {
        slot.EmptySlot();
        if (cell is ItemCellData { isEmpty: false } filled && Holdings.Bag.GetItemByIdx(filled.refItemIdx) is { } item)
            slot.ShowOwned(item);
    }

    private void TakeOut(ItemSlot slot)
    {
        if (slot.GetItemIdx() == Constants.INVALID_ITEM_IDX)
            return;

        Holdings.Bag.RemoveSelectItem(slot.GetItemIdx());
        RefreshWithBag();
    }

    private void RefreshWithBag()
    {
        Refresh();
        _refreshHaveItemAreaCallback?.Invoke();
    }

    private void SelectByGrade()
    {
        if (WorldScreen.Window<WinItemGradeSelector>(WinID.ItemGradeSelector) is not { } selector)
            return;

        selector.Init(this is WigItemDecompose, _currentTab, Limit - Holdings.Bag.listSelectItem.Count, false);
        selector.SetLabel(
            T_WINDOW_BAG_GRADESELECT.Text(),
            gradeGuide.Text(),
            T_WINDOW_BAG_MESSAGE_GRADESELECT_WARNING.Text()
        );
        selector.SetCloseCallback(RefreshWithBag);
        selector.Open();
    }
}
