/*
 * Builds the list of the player's equipment or jewels and draws each slot of it. BuildHaveItemGrid
 * filters and sorts the bag, lets ArrangeJewels trim and group jewels for the open menu, and hands
 * over the two slot callbacks. What a slot shows depends on the panel in use: GetSelectCount takes
 * off the units that it holds, and IsDimmed asks what it accepts. So the panel's state must be
 * current before the list is built or refreshed.
 */
namespace ZV.UI;

// The bag's side: which items the open page lists and dims.
public sealed partial class WinJewellery
{
    private const int LeadingProtections = 4;
    /// <summary>
    /// SortingByActive is given five groups below, so another group needs another argument there.
    /// </summary>
    private const int Groups = 5;

    /// <summary>The units of a stack that the shown panel does not hold yet.</summary>
    public int GetSelectCount(long itemIdx)
    {
        if (Holdings.Bag.GetItemByIdx(itemIdx) is not { } item)
        {
            Logger.error("선택된 아이템 라벨 가공하려는데 대상 아이템이 null이다. : idx : {0}", itemIdx);
            return 0;
        }
        // A stack of 5 with 3 units reserved for composing gives 2; the socket editor takes off 1
        // at most.
        return item.ItemStack
            - CurrentMenuCategory switch
            {
                eMenuTabCategory.Equip => objJewelleryEquip.CheckIsSet(itemIdx) ? 1 : 0,
                eMenuTabCategory.Enchant => _wigEnchant.UnitsOf(itemIdx),
                eMenuTabCategory.Compose => _wigCompose.GetComposeMaterialList().Count(idx => idx == itemIdx),
                _ => 0,
            };
    }

    public void BuildHaveItemGrid()
    {
        _touchedItemIdx = Constants.INVALID_ITEM_IDX;
        var jewels = CurrentCategory == eTabCategory.Jewel;
        var items = Holdings
            .Bag.GetAllItemsByCategory(CurrentCategory, minGrade: jewels ? 0 : Sockets.MinGrade)
            .FindAll(item => item.Data.DontPerforation < 1);
        items = _currentSorting.Sort(CurrentCategory, items, true, jewels);
        // Works on the sorted list in place, so the grid and the empty text see only what is left.
        if (jewels)
            ArrangeJewels(items);
        wig_haveItemArea.SetSlotCallback(_slotTouchCallbackInHaveItemArea, _slotRefreshCallbackInHaveItemArea);
        wig_haveItemArea.BuildHaveItemGrid(items);
        wig_haveItemArea.EmptyText = jewels ? T_JEWELLERY_NO_JEWELS : T_JEWELLERY_NO_GEAR;
        wig_haveItemArea.ShowEmptyText(items.Count == 0);
        _changeInventorySize();
    }

    /// <summary>Drops the jewels that the menu has no use for, and puts those that it can take now first.</summary>
    private void ArrangeJewels(List<Item> jewels)
    {
        List<long>[] groups = [.. Enumerable.Range(0, Groups).Select(_ => new List<long>())];
        var (shape, skipLocked) = (IC_Sub_None, CurrentMenuCategory == eMenuTabCategory.Compose);
        jewels.RemoveAll(jewel => GetSelectCount(jewel.Idx) < 1);
        if (CurrentMenuCategory != eMenuTabCategory.Enchant)
            jewels.RemoveAll(Logic.Jewellery.IsFailPrevent);
        switch (CurrentMenuCategory)
        {
            case eMenuTabCategory.Equip:
                shape = objJewelleryEquip.GetEquipUISoketType();
                // IsMisfit reads shape when it runs, so shape must be assigned first. With no open
                // socket selected it is IC_Sub_None, which no quadrangle, triangle or circle jewel
                // matches.
                groups[0].AddRange(jewels.Where(IsMisfit).Select(jewel => jewel.Idx));
                break;
            case eMenuTabCategory.Enchant:
                // The first four protections move to the head and the rest keep their sorted
                // place: of 6, two stay behind. This list is filled before RemoveAll changes its
                // source.
                List<Item> leading = [.. jewels.Where(Logic.Jewellery.IsFailPrevent).Take(LeadingProtections)];
                jewels.RemoveAll(leading.Contains);
                jewels.InsertRange(0, leading);
                var rules = _wigEnchant.Rules;
                // A group number outside 0 to 4 yields null here, which leaves the jewel in no
                // group.
                jewels.ForEach(jewel => groups.ElementAtOrDefault(rules.GroupOf(jewel))?.Add(jewel.Idx));
                // With no target the comparison is false, so shape stays IC_Sub_None, as it does
                // at the top level.
                if (_wigEnchant.GetTargetItem()?.EnchantLV < Logic.Jewellery.GetMaxJewelEnchantLv())
                    shape = _wigEnchant.GetTargetSubCategory();
                skipLocked = _wigEnchant.GetStage() != WigJewelleryEnchant.STAGE.EMPTY;
                break;
            case eMenuTabCategory.JewelleryBox:
                jewels.RemoveAll(jewel => !SuitsBoxPage(jewel));
                break;
        }
        wig_haveItemArea.SortingByActive(
            jewels,
            shape,
            groups[0],
            groups[1],
            groups[2],
            groups[3],
            groups[4],
            skipLocked
        );

        bool IsMisfit(Item jewel) =>
            objJewelleryEquip.IsTargetItemSet()
            && !objJewelleryEquip.CheckIsSet(jewel.Idx)
            && jewel.SubCategory != shape
            && !JewelLook.FitsAnySocket(jewel.SubCategory);
    }

    /// <summary>
    /// A shape is listed only where the page holds 1 for it; missing page data or another shape
    /// gives false.
    /// </summary>
    private bool SuitsBoxPage(Item jewel) =>
        Design.GetData_JewelleryBox_Page(_wigJewelleryBox.GetCurrentPage()) is { } page
        && jewel.SubCategory switch
        {
            IC_Sub_jewellery_Quardrangle => page.Quardrangle,
            IC_Sub_jewellery_Triangle => page.Triangle,
            IC_Sub_jewellery_Circle => page.Circle,
            IC_Sub_jewellery_Pentagon => page.Pentagon,
            IC_Sub_jewellery_Octagon => page.Octagon,
            _ => 0,
        } == 1;

    private void _slotRefreshCallbackInHaveItemArea(ItemSlot slot, Item item)
    {
        if (item.IsJewel)
        {
            // Shows the units still free, and empties the slot first, so the marks below have to
            // follow.
            JewelLook.Show(slot, item, GetSelectCount(item.Idx));
            slot.SetLock(item.IsLock);
            slot.ShowBadgeOf(item);
        }
        else
        {
            slot.ShowOwned(item);
        }
        slot.SetChecked(
            CurrentMenuCategory switch
            {
                eMenuTabCategory.Equip => objJewelleryEquip.CheckIsSet(item.Idx),
                eMenuTabCategory.Enchant => item.IsEquipment && _wigEnchant.CheckIsSet(item),
                _ => false,
            }
        );
        slot.SetSelected(slot.RefItemCellData!.selected);
        slot.ShowGainOf(item);
        slot.SetPeriodEnd(item.IsPeriodEnd());
        slot.SetDimmed(IsDimmed(item));
    }

    /// <summary>
    /// The first matching arm decides, so composing looks at the lock alone. Equipment on the other
    /// pages, and jewels on the box page, fall to the last arm.
    /// </summary>
    private bool IsDimmed(Item item) =>
        (CurrentMenuCategory, item.IsJewel) switch
        {
            (eMenuTabCategory.Compose, _) => item.IsLock,
            (eMenuTabCategory.Equip, true) => !objJewelleryEquip.IsCanInsert(item.SubCategory),
            (eMenuTabCategory.Enchant, true) => !_wigEnchant.Rules.Accepts(item),
            _ => item.IsPeriodEnd() || (item.IsEquipment && !item.SuitsHero),
        };
}
