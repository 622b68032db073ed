using Shared;

namespace ZV.UI;

/// <summary>The window in which growth attributes are fed and random options are rerolled.</summary>
public sealed class WinEquipGrowth() : WindowBase(ID), IWindow
{
    private List<SceneObject> _tab_objects = [];
    private WigHaveItemArea_ItemWork _wig_haveItemArea = null!;
    private WigGrowthAttributeEnchant _wig_growthAttributeEnchant = null!;
    private WigOptionChange _wig_optionChange = null!;
    private eTabCategory _curr_tabCategory;
    private Item? _growthRscItem;

    public static WinID ID => WinID.EquipGrowth;

    public enum eTabCategory
    {
        GrowthAttributeEnchant,
        OptionChange,
        Max,
    }

    public Item? GrowthTargetItem { get; private set; }

    public Item? OptionChangeItem { get; private set; }

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold];

    private bool IsRerolling => _curr_tabCategory == eTabCategory.OptionChange;

    private Item? Selected => IsRerolling ? OptionChangeItem : _growthRscItem;

    public void SetTab(eTabCategory tab)
    {
        if (!_tab_objects[(int)tab].ActiveSelf)
            tab = eTabCategory.GrowthAttributeEnchant;
        _curr_tabCategory = tab;
        _tab_objects.TurnOn((int)tab);
        _wig_growthAttributeEnchant.ShowInsteadOf(_wig_optionChange, !IsRerolling);
        Refresh(true);
    }

    public void SetItemCategoryTab(ItemMiddleCategory middleCategory) =>
        _wig_haveItemArea.ItemMiddleCategoryToTab(middleCategory);

    public void Refresh(bool resetScroll)
    {
        List<Item> candidates =
        [
            .. IsRerolling ? SmithyCandidates.ForReroll : SmithyCandidates.ForGrowth(GrowthTargetItem),
        ];
        _wig_haveItemArea.EmptyText =
            IsRerolling ? T_WORK_NO_REROLLS
            : GrowthTargetItem is null ? T_WORK_NO_GROWTH
            : T_WORK_NO_GROWTH_FOOD;
        _wig_haveItemArea.SetItemWorkTabList(candidates, Selected, resetScroll);
        _wig_haveItemArea.SetBagSize(candidates.Count, Holdings.Of(CurrencyType.InventorySize), false);
    }

    public void RegisterItem(Item item)
    {
        if (!item.ValidDBData)
            return;

        if (IsRerolling)
            SetOptionChange(item);
        else if (GrowthTargetItem is null)
            SetGrowthTarget(item);
        else if (Logic.Jewellery.IsJewelContain(item))
            Prompts.Notice(T_COMMON_EQUIPMENT_GROWTH, T_MB_MESSAGE_JEWELLERY_NOT_GROWTH);
        else if (item.IsLock)
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
        else
            SetGrowthFood(item);
        Refresh(false);
    }

    public void Unregister(Item? item)
    {
        if (IsRerolling)
            ClearOptionChange();
        else if (item == GrowthTargetItem)
            ClearGrowth();
        else if (item == _growthRscItem)
            SetGrowthFood(null);
        Refresh(false);
    }

    public void OnEnchantReceiveResult(ItemData resultItemData) =>
        _wig_growthAttributeEnchant.ActiveWorkEffect(() =>
        {
            if (GrowthTargetItem is null)
                return;

            ClearGrowth();
            Refresh(false);
            _wig_growthAttributeEnchant.ShowResult(resultItemData);
        });

    public void OnChangeReceiveResult(ItemData resultItemData, ItemOptionData? changedItemOption)
    {
        if (OptionChangeItem is null)
            return;

        ClearOptionChange();
        if (Holdings.Bag.GetItemByIdx(resultItemData.ItemIdx) is { } item && SmithyCandidates.HasRerolls(item))
        {
            SetOptionChange(item);
            if (
                changedItemOption is null
                    ? Logic.Items.CheckAllChangeOptionCount(item)
                    : Logic.Items.CheckSelectChangeOptionCount(item)
            )
                _wig_optionChange.SetChangeMode(
                    changedItemOption is null ? WigOptionChange.eChangeMode.All : WigOptionChange.eChangeMode.Select
                );
        }

        Refresh(false);
        _wig_optionChange.ShowResult(resultItemData, changedItemOption);
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        _wig_haveItemArea.SetSlotCallback(_touchSlotCallback, _refreshSlotCallback);
        SetTab(_curr_tabCategory);
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        ClearGrowth();
        ClearOptionChange();
        DetailPopups.CloseEquipment(DetailPopups.Have);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tab_objects.Index())
            tab.HookTab(() => SetTab((eTabCategory)i));
        _tab_objects[(int)eTabCategory.OptionChange].HideUnless(ContentName.CN_ItemRandOptionChange);
    }

    protected override void Redraw()
    {
        // The price is held against what is owned by now.
        if (_growthRscItem is { ValidDBData: true })
            SetGrowthFood(_growthRscItem);
        _wig_optionChange.RefreshPrice();
        Refresh(false);
    }

    private void SetOptionChange(Item item)
    {
        OptionChangeItem = item;
        _wig_optionChange.RegistItem(item);
    }

    private void SetGrowthTarget(Item item)
    {
        GrowthTargetItem = item;
        _wig_growthAttributeEnchant.SetItemSlot(item, true);
    }

    private void SetGrowthFood(Item? item)
    {
        _growthRscItem = item;
        _wig_growthAttributeEnchant.SetItemSlot(item, false);
    }

    private void ClearGrowth()
    {
        GrowthTargetItem = _growthRscItem = null;
        _wig_growthAttributeEnchant.Clear(null);
    }

    private void ClearOptionChange()
    {
        OptionChangeItem = null;
        _wig_optionChange.Clear();
    }

    private void _touchSlotCallback(ItemSlot slot, Item item)
    {
        if (item == Selected)
            Unregister(item);
        else if (item.MainCategory == IC_Main_Material)
            SmithyLook.OfferMaterial(item);
        else
            SmithyLook.OfferEquipment(slot, item);
    }

    private void _refreshSlotCallback(ItemSlot slot, Item item)
    {
        slot.ShowOwned(item);
        slot.SetChecked(item == Selected);
    }
}
