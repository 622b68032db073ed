/*
 * Fills the smithy's grid from the open page's candidates and answers touches on it.
 * BuildHaveItemGrid shows one of two areas, the unique page having its own, and both use DrawSlot
 * and OnTouchSlot as their slot callbacks.
 */
namespace ZV.UI;

// The bag's items that the open page can work on.
public sealed partial class WinItemWork
{
    private WigHaveItemArea_ItemWork _wig_haveItemArea = null!;
    private WigHaveItemArea_Unique _wig_haveItemArea_Unique = null!;

    public void SetItemCategoryTab(ItemMiddleCategory middle, bool uniqueCraft)
    {
        if (uniqueCraft)
            _wig_haveItemArea_Unique.ReservedTab(WigHaveItemArea_Unique.Tab.UniqueMaterial);
        else
            _wig_haveItemArea.ItemMiddleCategoryToTab(middle);
    }

    private void BuildHaveItemGrid(bool resetScroll)
    {
        // Copied to a list once, so that the grid, the badges and the count all work on the same
        // items.
        List<Item> candidates = [.. Page.Candidates];
        var isUnique = Page is WigUniqueCraft;
        _wig_haveItemArea.ShowInsteadOf(_wig_haveItemArea_Unique, !isUnique);
        if (isUnique)
        {
            _wig_haveItemArea_Unique.SetItemWorkTabList(candidates, Page.Target, resetScroll);
            _wig_haveItemArea_Unique.UpdateBadge(candidates);
        }
        else
        {
            _wig_haveItemArea.EmptyText = Page.NoCandidates;
            _wig_haveItemArea.SetItemWorkTabList(candidates, candidates.Find(Page.IsRegistered), resetScroll);
            _wig_haveItemArea.UpdateBadge(candidates, Page.IsReady);
        }

        WigHaveItemArea shown = isUnique ? _wig_haveItemArea_Unique : _wig_haveItemArea;
        // The count is of the page's candidates, set against the size of the whole bag.
        shown.SetBagSize(candidates.Count, Holdings.Of(CurrencyType.InventorySize), false);
    }

    private void DrawSlot(ItemSlot slot, Item item)
    {
        slot.ShowOwned(item);
        slot.SetBadge(BadgeState.Of(awaits: Page.IsReady(item)));
        slot.SetChecked(Page.IsRegistered(item));
        slot.SetDimmed(Page.IsDimmed(item));
    }

    /// <summary>
    /// Being registered is tested first, so an item can be taken off even if the page would now
    /// refuse it. Refuses tells the player the reason itself.
    /// </summary>
    private void OnTouchSlot(ItemSlot slot, Item item)
    {
        if (Page.IsRegistered(item))
            Unregister(item);
        else if (Page.Refuses(item))
            return;
        else if (item.MainCategory != IC_Main_Material)
            SmithyLook.OfferEquipment(slot, item);
        else if (
            SmithyLook.OfferMaterial(item) is { } popup
            && item.IsDragonBlood
            && (Page.Target is null || slot.GetDimmed())
        )
            popup.ForceBtnUniqueCraftEnable(false);
    }
}
