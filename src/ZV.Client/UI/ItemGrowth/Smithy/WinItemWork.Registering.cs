/*
 * Keeps track of the items registered for the current smithy tab and passes them to that tab's
 * widget. RegisterItem stores an item as first or second, depending on the tab and on what is
 * registered already, and Unregister takes it back. Both finish with Refresh, so the display
 * follows the fields. After the work, ShowResult opens the tab's result and decides whether the
 * item stays registered for another round. The grid reads the same fields to choose its candidates
 * and marks.
 */
namespace ZV.UI;

// A change of tab drops every registration, so the tabs share two: the item chosen first, and its partner.
public sealed partial class WinItemWork
{
    private Item? _firstItem;
    private Item? _secondItem;
    /// <summary>
    /// Index of the item highlighted in the grid, or INVALID_ITEM_IDX for none. The grid also
    /// updates it from the registered items when it is rebuilt.
    /// </summary>
    private long _selectedItemIdx;

    /// <summary>The item that the work changes. In a succession the giver is chosen first.</summary>
    private Item? Target => _curr_tabCategory == eTabCategory.Succession ? _secondItem : _firstItem;

    public void RegisterItem(Item item)
    {
        // Registrations are frozen while work is running, so the items cannot change under a
        // request.
        if (IsDoingWork || !item.ValidDBData)
            return;

        // For limit break and succession the guarded case must come before the plain one: the
        // first call fills _firstItem, and a later one fills or replaces _secondItem.
        switch (_curr_tabCategory)
        {
            case eTabCategory.Enchant:
                _wig_enchant.SetEnchantInfo(_firstItem = item);
                break;
            case eTabCategory.EnchantPlus:
                _wig_itemEnchantPlus.SetEnchantInfo(_firstItem = item);
                break;
            case eTabCategory.Promotion:
                _wig_promotion.SetItemInfo(_firstItem = item);
                // Needs the target that SetItemInfo has just stored, because the check at its end
                // reads it.
                _wig_promotion.SetCostInfo(item);
                break;
            case eTabCategory.BreakLimit when _firstItem is null:
                _wig_breakLimit.SetItemInfo(_firstItem = item, false);
                break;
            case eTabCategory.BreakLimit:
                _wig_breakLimit.SetItemInfo(_secondItem = item, true);
                // Must follow SetItemInfo, since the cost rule is looked up from the two items
                // stored in the widget.
                _wig_breakLimit.SetCostInfo(_firstItem, item);
                break;
            case eTabCategory.Succession when _firstItem is null:
                _wig_succession.SetItemSlot(_firstItem = item, true);
                WarnAboutGiver(item);
                break;
            case eTabCategory.Succession:
                _wig_succession.SetItemSlot(_secondItem = item, false);
                WarnAboutHeir(item, _firstItem);
                break;
            case eTabCategory.UniqueCraft:
                RegisterForUniqueCraft(item);
                break;
        }

        Refresh(TakesTwoItems);
    }

    public void Unregister(Item? item)
    {
        // Releasing the first item drops its partner too, because the partner was chosen to fit
        // it. On a tab with one item any call clears everything, even one with null.
        if (!TakesTwoItems || item == _firstItem)
        {
            // The fields are cleared first because ClearTab hands _firstItem to some widgets,
            // which would otherwise keep showing the released item.
            ClearRegistrations();
            ClearCurrentTab();
        }
        else if (item == _secondItem)
        {
            _secondItem = null;
            // The highlight returns to the first item, which stays registered.
            _selectedItemIdx = _firstItem?.Idx ?? Constants.INVALID_ITEM_IDX;
            if (_curr_tabCategory == eTabCategory.BreakLimit)
                _wig_breakLimit.SetItemInfo(null, true);
            else if (_curr_tabCategory == eTabCategory.Succession)
                _wig_succession.SetItemSlot(null, false);
            else
            {
                // The widget is told which item to remove, so the parameter is passed on although
                // the field is already null.
                _wig_uniqueCraft.SlotClear(item);
                _wig_uniqueCraft.RefreshUI();
            }
        }

        Refresh(TakesTwoItems);
    }

    private bool TakesTwoItems =>
        _curr_tabCategory is eTabCategory.BreakLimit or eTabCategory.Succession or eTabCategory.UniqueCraft;

    private static void WarnAboutGiver(Item giver)
    {
        // At most one of these two notices appears. The one about the extra level is independent,
        // so a giver can cause two in all.
        if (giver.Rank == ESG_Unique)
            Prompts.Notice(T_MB_TITLE_NOTICE, T_WINDOW_UNIQUE_BREAK_CAUTION_03);
        else if (giver.HasImmortalBlood)
            Prompts.Notice(T_MB_TITLE_NOTICE, T_WINDOW_UNIQUE_BREAK_CAUTION_02);
        if (giver.ExtraLevel > 0)
            Prompts.Notice(T_MB_TITLE_NOTICE, T_WINDOW_ITEM_CONTENTS_SUCCESSION_WARN_PLUSENCHANT);
    }

    private static void WarnAboutHeir(Item heir, Item giver)
    {
        // The floor of 1 prevents a warning when both levels are 0. With a giver at extra level 0,
        // an heir at 0 gives no warning (0 < 1), but an heir at 1 does. The extra level is tested
        // first and hides the notice for the normal level.
        if (heir.ExtraLevel >= Math.Max(1, (int)giver.ExtraLevel))
            Prompts.Notice(T_MB_TITLE_NOTICE, T_WINDOW_ITEM_CONTENTS_SUCCESSION_OVERENCHANT_PLUS);
        else if (heir.EnchantLV >= Math.Max(1, giver.EnchantLV))
            Prompts.Notice(T_MB_TITLE_NOTICE, T_WINDOW_ITEM_CONTENTS_SUCCESSION_OVERENCHANT_NORMAL);
    }

    private void RegisterForUniqueCraft(Item item)
    {
        if (item.IsEquipment)
        {
            // The old blood must be cleared from the widget while _secondItem still names it. A
            // new piece always drops the blood, as that was chosen for the previous piece.
            _wig_uniqueCraft.SlotClear(_secondItem);
            (_firstItem, _secondItem) = (item, null);
            _wig_uniqueCraft.SetItem(item, false);
            // Moves the player on to the materials, since blood is what the piece needs next.
            _wig_haveItemArea_Unique.SelectTab(WigHaveItemArea_Unique.Tab.UniqueMaterial);
        }
        else if (item.MainCategory == IC_Main_Material)
            _wig_uniqueCraft.SetItem(_secondItem = item, true);

        _wig_uniqueCraft.RefreshUI();
    }

    private void ShowResult(bool result, Item target)
    {
        // Limit break and enchant plus can keep the item, as long as it is below its maximum;
        // after other work both registrations are dropped. The partner is dropped in every case.
        // The field takes the target passed in, so a later step works on that object.
        var staysRegistered = false;
        switch (_curr_tabCategory)
        {
            case eTabCategory.BreakLimit:
                _wig_breakLimit.ShowResult(result, target);
                staysRegistered = !ItemHelper.IsBreakCountMax(target);
                break;
            case eTabCategory.Promotion:
                _wig_promotion.ShowResult(target);
                break;
            case eTabCategory.Succession:
                _wig_succession.ShowResult();
                break;
            case eTabCategory.UniqueCraft:
                _wig_uniqueCraft.ShowResult(target);
                break;
            case eTabCategory.EnchantPlus:
                _wig_itemEnchantPlus.ShowResult(target);
                staysRegistered = !ItemHelper.IsEnchantPlusMax(target);
                break;
        }

        (_firstItem, _secondItem) = (staysRegistered ? target : null, null);
    }

    private void ClearRegistrations() =>
        (_firstItem, _secondItem, _selectedItemIdx) = (null, null, Constants.INVALID_ITEM_IDX);

    /// <summary>
    /// Does not touch the registrations, so an item kept by ShowResult is handed back to the limit
    /// break widget as its target.
    /// </summary>
    private void ClearCurrentTab()
    {
        ClearTab(_curr_tabCategory);
        _selectedItemIdx = Constants.INVALID_ITEM_IDX;
    }

    private void ClearTab(eTabCategory tab)
    {
        // The lambdas read _firstItem when clear runs below, so the widget gets its current value.
        // Tabs without an arm of their own clear the enchant widget.
        Action clear = tab switch
        {
            eTabCategory.BreakLimit => () => _wig_breakLimit.Clear(_firstItem),
            eTabCategory.Promotion => _wig_promotion.Clear,
            eTabCategory.Succession => () => _wig_succession.Clear(_firstItem),
            eTabCategory.UniqueCraft => _wig_uniqueCraft.Clear,
            eTabCategory.EnchantPlus => _wig_itemEnchantPlus.Clear,
            _ => _wig_enchant.Clear,
        };
        clear();
    }
}
