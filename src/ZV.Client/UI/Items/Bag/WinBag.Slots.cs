/*
 * Fills the grid of owned items and answers touches on owned, worn and pocket slots.
 * BuildHaveItemGrid chooses and orders the items of the current tab and hands DrawSlot and
 * OnTouchOwnedSlot to the grid. Both look at _selecting: with a panel open, a slot shows a check
 * mark and a touch toggles the item, otherwise a touch opens a detail popup. The popups redraw the
 * slots through the callbacks given to them.
 */
namespace ZV.UI;

// What the item slots show, and what a touch on one does.
public sealed partial class WinBag
{
    private readonly List<long> _listQuickSlotItemIDX = [];
    private long _touchedItemIdx;

    public void OnTouchedItem(long index) => _touchedItemIdx = index;

    /// <summary>
    /// The touched index is looked up again, so nothing happens if the item has left the bag or the
    /// grid was rebuilt, which resets the index to invalid.
    /// </summary>
    public void _OnTouchItemSell()
    {
        if (Holdings.Bag.GetItemByIdx(_touchedItemIdx) is not { } item)
            return;

        var question = T_MB_MESSAGE_ASKITEMSELL_FORMAT.Text(
            Formats.Grouped(ItemHelper.SaleValueOf(item.Data, item.ItemStack))
        );
        Prompts.Ask(T_COMMON_NOTICE, question, () => Logic.Items.RequestSellItem(item.Idx, item.ItemStack, 0));
    }

    /// <summary>
    /// The order of the arms decides: costume, ride and fairy pieces are matched before the general
    /// material arm, and relic items before the consume arm. A consumable relic box therefore gives
    /// DM_RELIC_ITEM, not DM_CONSUME_ITEM.
    /// </summary>
    private static GoodsMode DetailModeOf(Item item) =>
        (item.MainCategory, item.SubCategory) switch
        {
            (IC_Main_UseItem, _) => Holdings.QuickSlots.Contains(item.ZParamID)
                ? GoodsMode.DM_EQUIPED_POTION
                : GoodsMode.DM_HAVE_POTION,
            (IC_Main_Material, IC_Sub_CostumePiece or IC_Sub_RidePiece or IC_Sub_FairyPiece) =>
                GoodsMode.DM_EXCHANGEABLE_MATERIAL,
            (IC_Main_Material, _) => item.IsJewel ? GoodsMode.DM_JEWEL_ITEM : GoodsMode.DM_MATERIAL_ITEM,
            (_, IC_Sub_RelicItemBox or IC_Sub_BasicRelic) => GoodsMode.DM_RELIC_ITEM,
            (IC_Main_Consume, _) => GoodsMode.DM_CONSUME_ITEM,
            _ => GoodsMode.DM_NONE,
        };

    /// <summary>
    /// A pocket slot can name an item the bag no longer holds. The popup is then built from the
    /// design row with a count of 0 and in the registered mode.
    /// </summary>
    private static void OnTouchPocketSlot(ItemSlot slot)
    {
        if (Design.GetData_Item(slot.GetItemID()) is not { } row)
            return;

        DetailPopups.Close(DetailPopups.Have);
        if (Holdings.Bag.GetItemByIdx(slot.GetItemIdx()) is { } item)
        {
            DetailPopups.ShowGoods(DetailPopups.Have, item, GoodsMode.DM_EQUIPED_POTION);
        }
        else if (DetailPopups.CreateGoods(DetailPopups.Have) is { } popup)
        {
            popup.SetPotionSimpleInfo(row, 0);
            popup.SetMode(GoodsMode.DM_REGISTED_POTION);
        }
    }

    /// <summary>
    /// Items in the pocket come first and are taken out of the rest, so none appears twice; only
    /// the rest is sorted. The quick slot list is refreshed before the grid is built because
    /// DrawSlot marks slots by it.
    /// </summary>
    private void BuildHaveItemGrid()
    {
        var pocketed = ItemPrompts.PocketedOn(CurrentCategory);
        _touchedItemIdx = Constants.INVALID_ITEM_IDX;
        _listQuickSlotItemIDX.Replace(pocketed.ConvertAll(item => item.Idx));
        var rest = Holdings.Bag.GetAllItemsByCategory(CurrentCategory).FindAll(item => !pocketed.Contains(item));
        List<Item> shown =
        [
            .. pocketed,
            .. _currentSorting.Sort(CurrentCategory, rest, true, CurrentCategory == eTabCategory.Jewelry),
        ];

        wig_haveItemArea.SetClassificationIcon_DisableLock(false);
        wig_haveItemArea.SetSlotCallback(OnTouchOwnedSlot, DrawSlot);
        wig_haveItemArea.BuildHaveItemGrid(shown);
        // The icon is the tab's number plus one, so Weapon (0) uses icon 1. The silhouette is kept
        // only for an empty tab.
        wig_haveItemArea.KeepSilhouette((WigHaveItemArea.classificationIcon)(CurrentCategory + 1), shown.Count == 0);
        _changeInventorySize();
    }

    private void DrawSlot(ItemSlot slot, Item item)
    {
        slot.ShowOwned(item);
        if (_listQuickSlotItemIDX.Contains(item.Idx))
            slot.SetNowEquip(true);
        slot.StartCoolTime();

        // While dismantling, the expired mark is left off; timed items are still dimmed there,
        // because RefusalOf refuses them.
        var expired = _selecting is not WigItemDecompose && item.IsPeriod() && item.IsPeriodEnd();
        var exempt =
            item.MainCategory is IC_Main_Material or IC_Main_Consume || item.MiddleCategory == IC_Middle_PunitiveTicket;
        // In the normal mode an item that does not suit the hero is dimmed, unless it is a
        // material, a consumable or a punitive ticket. In selection the panel's refusal alone
        // decides.
        var unfit = _selecting is null ? !item.SuitsHero && !exempt : _selecting.RefusalOf(item) is not null;
        slot.SetPeriodEnd(expired);
        slot.SetDimmed(unfit || expired || item.IsBarredHere);
        if (_selecting is not null)
        {
            slot.SetChecked(Holdings.Bag.IsContainSelectItemList(item.Idx));
            slot.SetBadge(BadgeState.Hide);
            return;
        }

        slot.SetSelected(slot.RefItemCellData!.selected);
        slot.ShowBadgeOf(item);
        slot.ShowGainOf(item);
    }

    /// <summary>
    /// The barred check comes first, so such an item can be neither selected nor inspected. The
    /// final Refresh shows the new check mark or popup state on the touched slot.
    /// </summary>
    private void OnTouchOwnedSlot(ItemSlot slot, Item item)
    {
        if (item.IsBarredHere)
        {
            Prompts.Tell(ModeType == GameMode.Type.OutLawField ? T_OUTLAW_BARS_ITEMS : T_REFUSED_NOT_HERE);
            return;
        }

        if (_selecting is not null)
        {
            _selecting.Toggle(item);
        }
        else if (item.IsEquipment)
        {
            ShowEquipment(item);
        }
        else
        {
            DetailPopups.Close(DetailPopups.Have);
            var popup = DetailPopups.ShowGoods(DetailPopups.Have, item, DetailModeOf(item));
            popup?.SetForcePosition(GoodsMode.DM_HAVE_POTION);
            popup?.SetRefreshCallback(slot.Refresh);
        }

        slot.Refresh();
    }

    private void OnTouchWornSlot(ItemSlot slot)
    {
        if (Holdings.Bag.GetItemByIdx(slot.GetItemIdx()) is { } item)
            ShowEquipment(item);
    }

    /// <summary>
    /// Worn and carried equipment use separate popup sides, and only the popup on the same side is
    /// closed, so one of each can stand side by side for comparison.
    /// </summary>
    private void ShowEquipment(Item item)
    {
        var worn = item.IsEquipped();
        var side = worn ? DetailPopups.Worn : DetailPopups.Have;
        DetailPopups.Close(side);
        var popup = DetailPopups.ShowEquipment(side, item, worn ? GearMode.DM_EQUIPED_ITEM : GearMode.DM_HAVE_ITEM);
        popup?.SetCloseCallback(RedrawSlots);
        popup?.SetRefreshCallback(() =>
        {
            RedrawSlots();
            if (worn)
                RefreshHeroEquipment();
        });
    }

    /// <summary>
    /// Guarded because a popup's callback may run when the window is no longer active or the world
    /// is gone.
    /// </summary>
    private void RedrawSlots()
    {
        if (IsActive() && World.Exists)
            wig_haveItemArea.RefreshSlot();
    }
}
