/*
 * Answers a touch or a press on a listed item. A touch goes by the slot's drawn state and the open
 * menu: it explains a refusal, takes the item back, opens its details or passes a jewel to the
 * panel. A press opens a jewel's details with a button that MayPlace rules, and the popup calls
 * back to refresh the list.
 */
namespace ZV.UI;

// The grid lists nothing but equipment and jewels.
public sealed partial class WinJewellery
{
    private void _slotTouchCallbackInHaveItemArea(ItemSlot slot, Item item)
    {
        // Dimming is tested before the check mark, so a dimmed slot is explained and not taken
        // back.
        if (CurrentMenuCategory == eMenuTabCategory.Equip && slot.GetDimmed())
        {
            if (objJewelleryEquip.GetSelectedSocketNumber() < 0)
                Prompts.Tell(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_01);
            else if (!objJewelleryEquip.IsCanInsert(item.SubCategory))
                Prompts.Tell(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_11);
        }
        else if (CurrentMenuCategory == eMenuTabCategory.Equip && slot.IsChecked())
        {
            TakeBack(item);
        }
        else if (item.IsEquipment)
        {
            ShowEquipment(item);
        }
        else
        {
            TouchJewel(item, slot.GetDimmed());
        }
        slot.Refresh();
    }

    private void TakeBack(Item item)
    {
        if (item.IsJewel)
        {
            // The invalid index makes the editor show the fitted jewel again.
            objJewelleryEquip.InsertJewel(Constants.INVALID_ITEM_IDX);
            return;
        }
        _touchedItemIdx = Constants.INVALID_ITEM_IDX;
        Refresh(Constants.INVALID_ITEM_IDX, false);
    }

    private void ShowEquipment(Item item)
    {
        if (CurrentMenuCategory == eMenuTabCategory.Enchant)
        {
            DetailPopups.ShowEquipment(item, GearMode.DM_SOCKET, RedrawSlots)?.SetSocketInfos();
            return;
        }
        DetailPopups.ShowEquipment(item, GearMode.DM_WORK_ITEM, RedrawSlots);
        _touchedItemIdx = item.Idx;
    }

    private void TouchJewel(Item jewel, bool dimmed)
    {
        DetailPopups.Close(DetailPopups.Have);
        switch (CurrentMenuCategory)
        {
            case eMenuTabCategory.Enchant:
                // Refuse runs only for a dimmed jewel, and the jewel still goes in if it returns
                // false.
                if (!dimmed || !_wigEnchant.Rules.Refuse(jewel))
                    _wigEnchant.SetSocketInfo(jewel);
                break;
            case eMenuTabCategory.Compose:
                // A locked jewel is refused with a message, and a full panel ignores the touch.
                // Spend asks first for an enchanted jewel, say at level 3, and reserves one at
                // level 0 at once.
                if (jewel.IsLock)
                    Prompts.Tell(T_SYSTEM_MESSAGE_JEWELLERY_UNABLE_USE_06);
                else if (!_wigCompose.isFullReserved())
                    JewelLook.Spend(jewel, () => RefreshComposeUI(jewel.Idx, false, 0));
                break;
            default:
                ShowJewel(jewel)?.SetRefreshCallback(RefreshInvenInfos);
                break;
        }
    }

    private PotionDetailInfo? ShowJewel(Item jewel)
    {
        _touchedItemIdx = jewel.Idx;
        var popup = DetailPopups.ShowGoods(DetailPopups.Have, jewel, GoodsMode.DM_JEWEL_ITEM);
        popup?.SetForcePosition(GoodsMode.DM_HAVE_POTION);
        return popup;
    }

    private void _OnPressItemSlot(ItemSlot slot)
    {
        if (!IsActive() || slot.CellItem() is not { IsJewel: true } jewel)
            return;
        if (CurrentMenuCategory == eMenuTabCategory.Equip && objJewelleryEquip.IsTargetItemSet())
            return;

        DetailPopups.Close(DetailPopups.Have);
        if (ShowJewel(jewel) is not { } popup)
            return;

        popup.ForceBtnEquipEnable(MayPlace(jewel));
        jewel.SetOldItem();
        RedrawSlots();
        popup.SetRefreshCallback(() =>
        {
            // A jewel locked in the popup may have to leave the panel. That comes before the
            // refresh, because the list counts the units that the panel holds; the button is
            // judged last.
            if (jewel.IsLock && CurrentMenuCategory == eMenuTabCategory.Compose)
                _wigCompose.TryPopLockedSocketItem(jewel);
            else if (jewel.IsLock && CurrentMenuCategory == eMenuTabCategory.Enchant)
                _wigEnchant.TryPopLockedSocketInfo(jewel);
            RefreshInvenInfos();
            popup.ForceBtnEquipEnable(MayPlace(jewel));
        });
    }

    private bool MayPlace(Item jewel) =>
        !IsDimmed(jewel)
        && CurrentMenuCategory switch
        {
            eMenuTabCategory.JewelleryBox => true,
            eMenuTabCategory.Enchant => GetSelectCount(jewel.Idx) > 0
                && (!jewel.IsLock || _wigEnchant.MayBecomeTarget(jewel)),
            _ => false,
        };

    private void RedrawSlots()
    {
        // Handed to popups as a callback, so it may run when the window is no longer active.
        if (IsActive() && World.Exists)
            wig_haveItemArea.RefreshSlot();
    }
}
