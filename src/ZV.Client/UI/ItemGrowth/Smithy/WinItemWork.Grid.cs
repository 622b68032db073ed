/*
 * Fills the item grid beside the smithy tabs and handles taps on its slots. BuildHaveItemGrid asks
 * SmithyCandidates for the items, hands them to the ordinary or the unique craft area and shows
 * that one alone. FillSlot and RedrawSlot then draw a cell's item with its badge, check mark and
 * dimming. A tap goes through OnTouchSlot, which releases a registered item, lets Refuses explain
 * why an item can't be used, or opens the item's offer popup. The registration fields shared with
 * the rest of the class decide which role an item plays, so the grid has to be rebuilt when they
 * change.
 */
using Shared;

namespace ZV.UI;

public sealed partial class WinItemWork
{
    private WigHaveItemArea_ItemWork _wig_haveItemArea = null!;
    private WigHaveItemArea_Unique _wig_haveItemArea_Unique = null!;

    private static IEnumerable<Item> Owned => Holdings.Bag.haveAllItemList;

    public void SetItemCategoryTab(ItemMiddleCategory middle, bool uniqueCraft)
    {
        if (uniqueCraft)
            _wig_haveItemArea_Unique.ReservedTab(WigHaveItemArea_Unique.Tab.UniqueMaterial);
        else
            _wig_haveItemArea.ItemMiddleCategoryToTab(middle);
    }

    /// <summary>
    /// Succession falls to the default and is never marked as ready, in line with the badge that
    /// BuildHaveItemGrid switches off for that tab.
    /// </summary>
    private static bool IsReadyFor(eTabCategory tab, Item item) =>
        tab switch
        {
            eTabCategory.Enchant => item.EnableEnchant,
            eTabCategory.BreakLimit => item.EnableBreakLimit,
            eTabCategory.Promotion => item.EnablePromotion,
            eTabCategory.UniqueCraft => item.EnableUniqueCraft,
            eTabCategory.EnchantPlus => item.EnableEnchantPlus,
            _ => false,
        };

    private void BuildHaveItemGrid(eTabCategory tab, bool resetScroll)
    {
        // The first item is passed along, so registering it turns the limit break and succession
        // lists into lists of its partners.
        var candidates = SmithyCandidates.For(tab, _firstItem, Owned);
        // Those two tabs list partners once the first item is set, so the selection to show is the
        // second item.
        var selected = tab is eTabCategory.BreakLimit or eTabCategory.Succession ? _secondItem : _firstItem;
        // With nothing selected the earlier index is kept, so a highlight lasts until a clearing
        // method resets it.
        _selectedItemIdx = selected?.Idx ?? _selectedItemIdx;
        var isUnique = tab == eTabCategory.UniqueCraft;
        _wig_haveItemArea.SceneObject.SetActive(!isUnique);
        _wig_haveItemArea_Unique.SceneObject.SetActive(isUnique);
        if (isUnique)
        {
            _wig_haveItemArea_Unique.ShowBadge(true);
            _wig_haveItemArea_Unique.SetItemWorkTabList(candidates, _firstItem, _secondItem, resetScroll);
            _wig_haveItemArea_Unique.UpdateBadge(candidates);
        }
        else
        {
            _wig_haveItemArea.ShowBadge(tab != eTabCategory.Succession);
            _wig_haveItemArea.SetItemWorkTabList(candidates, selected, resetScroll);
            _wig_haveItemArea.UpdateBadge(candidates, tab);
        }

        WigHaveItemArea shown = isUnique ? _wig_haveItemArea_Unique : _wig_haveItemArea;
        // The count shown is that of the candidates, not of the whole bag.
        shown.SetBagSize(candidates.Count, Holdings.Of(CurrencyType.InventorySize), false);
    }

    private void FillSlot(ItemSlot slot, IReuseCellData cell)
    {
        // A cell of another type becomes null here, and RedrawSlot then leaves the slot empty.
        slot.RefItemCellData = cell as ItemCellData;
        RedrawSlot(slot);
    }

    private void RedrawSlot(ItemSlot slot)
    {
        // Emptied before the item is looked up, so a reused slot keeps nothing of its former
        // content.
        slot.EmptySlot();
        if (slot.CellItem() is not { } item)
            return;

        slot.ShowOwned(item);
        slot.SetBadge(WorldScreen.BadgeOf(false, IsReadyFor(_curr_tabCategory, item)));
        // Two marks are needed because a tab can hold two items while _selectedItemIdx names one.
        slot.SetChecked(item.Idx == _selectedItemIdx || item == _secondItem);
        // The two unique craft arms depend on their order: equipment is caught by the first, so
        // the second sees materials alone. There a grade 7 blood stays bright for a grade 8 piece
        // of its kind, and is dimmed for a grade 6 one.
        slot.SetDimmed(
            _curr_tabCategory switch
            {
                eTabCategory.BreakLimit => _firstItem is not null && item != _firstItem && item.IsLock,
                eTabCategory.Succession => _firstItem is null && (item.IsLock || item.IsEquipped()),
                eTabCategory.UniqueCraft when item.IsEquipment => !item.UniqueCraftCheck,
                eTabCategory.UniqueCraft => _firstItem is not null && !SmithyCandidates.Suits(item, _firstItem),
                _ => false,
            }
        );
    }

    private void OnTouchSlot(ItemSlot slot)
    {
        if (slot.CellItem() is not { } item)
            return;

        // The partner is tested before Refuses, so it can be taken back even if a rule would now
        // reject it. Materials come last; a dragon blood's popup loses its craft button while no
        // piece is registered or the slot is dimmed.
        if (item == _secondItem)
            Unregister(item);
        else if (Refuses(item))
            return;
        else if (item.Idx == _selectedItemIdx)
            Unregister(item);
        else if (item.MainCategory != IC_Main_Material)
            WorkDrawing.OfferEquipment(slot, item);
        else if (
            WorkDrawing.OfferMaterial(item) is { } popup
            && item.IsDragonBlood
            && (_firstItem is null || slot.GetDimmed())
        )
            popup.ForceBtnUniqueCraftEnable(false);
    }

    /// <summary>Tells the player why the item cannot be chosen now, if it cannot.</summary>
    private bool Refuses(Item item)
    {
        // An item plays at most one of these three roles, since each belongs to a different tab.
        // The first item of a limit break is left out because it is not consumed as material.
        var isBreakMaterial =
            _curr_tabCategory == eTabCategory.BreakLimit && _firstItem is not null && item != _firstItem;
        var isGiver = _curr_tabCategory == eTabCategory.Succession && _firstItem is null;
        var isUniquePiece = _curr_tabCategory == eTabCategory.UniqueCraft && item.IsEquipment;
        // Limits the level condition to pieces of these ranks. ESG_Plus counts at immortal grade
        // alone.
        var awaitsBlood =
            item.Rank is ESG_None or ESG_Trans or ESG_Celestial or ESG_Celestial_Plus
            || item is { Data.Grade: SmithyCandidates.ImmortalGrade, Rank: ESG_Plus };
        // The first match decides the single message, so a locked spare piece with jewels is
        // reported for its jewels. If the craft row asks for level 15, a +12 piece is refused and
        // told 15, while a +15 piece goes on to the later tests.
        if (
            isUniquePiece
            && awaitsBlood
            && ItemHelper.UniqueBaseOf(item) is { } craft
            && item.EnchantLV < craft.UniqueConditionLv
        )
            Prompts.Tell(T_MESSAGE_UNIQUE_MAKE_CONDITION, craft.UniqueConditionLv);
        else if (isBreakMaterial && Logic.Jewellery.IsJewelContain(item))
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_BREAKLIMIT, T_MB_MESSAGE_JEWELLERY_NOT_LIMITBREAK);
        else if (isGiver && Logic.Jewellery.IsJewelContain(item))
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_SUCCESSION, T_MB_MESSAGE_JEWELLERY_NOT_INHERIT);
        else if (item.IsLock && (isUniquePiece || isBreakMaterial || isGiver))
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
        else if (isGiver && item.IsEquipped())
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_EQUIPPED_ITEM);
        else
            return false;
        return true;
    }
}
