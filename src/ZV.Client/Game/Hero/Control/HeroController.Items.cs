/*
 * Uses consumables on the hero, who is both caster and target. The slot and the bag each have
 * their own way in, but both ask RefusesHere first and then go by the item's middle category: a
 * teleport scroll opens the map, and other usable items go to the bag's UseSkillItem. The
 * automatic potion watches the hero's health and then takes the same way as a press on its slot.
 */
using ZV.UI;

namespace ZV;

// Consumables: from the item slots, from the bag, and the health potion by itself.
public sealed partial class HeroController
{
    /// <summary>
    /// Must stand for the first entry of QuickSlots: the automatic use reads its potion from that
    /// entry but uses it through this slot.
    /// </summary>
    private const QuickslotID PotionSlot = QuickslotID._0;
    private const float PotionCheckInterval = 0.5f;

    private Ticker _itemQuickslot_autoUse_timer;

    /// <param name="checkHaveItem">Opens the bag when the slot's item has run out.</param>
    public void UseItemFromQuickslot(QuickslotID id, bool checkHaveItem)
    {
        if (!NowPlaying)
            return;

        // With four slots, ids 0 to 3 pass; anything else would throw at the indexer below.
        if (id < 0 || (int)id >= Holdings.QuickSlots.Count)
        {
            Logger.error("해당슬롯에 맞는 ItemQuickSlotList 받지 못했다. QuickslotID : {0}", id);
            return;
        }

        var itemID = Holdings.QuickSlots[(int)id];
        // The automatic use passes false, having checked the bag itself, so it cannot open the bag
        // in the middle of a fight.
        if (checkHaveItem && !Holdings.Bag.IsHaveItem(itemID))
        {
            LinkItemQuickSlot(id);
            return;
        }

        // RefusesHere comes last because it shows a notice, which should appear just for an item
        // that would otherwise be used.
        if ((int)id == ItemHelper.MagicStoneSlot || Design.GetData_Item(itemID) is not { } row || RefusesHere(row))
            return;

        var category = row.Middle;
        if (category == IC_Middle_TeleportScroll)
            OpenTeleportMap();
        else if (itemID == (int)_ID_Item.Consume_Scroll_Teleport_2 && category != IC_Middle_Scroll)
            LogUnusable(category);
        else
            Holdings.Bag.UseSkillItem(_controll_unit, _controll_unit, itemID, true, null);
    }

    /// <summary>Opens the bag on its potions, from where a slot is filled.</summary>
    public void LinkItemQuickSlot(QuickslotID id)
    {
        if (_wigMainMenu == null)
            return;

        _wigMainMenu.OpenMainMenu(WinID.Bag, 0);
        Logic.Items.ShowBagTab(BagTab.Potion);
    }

    public void UseItemFromBag(Item item, Action<Item>? callback)
    {
        var row = item.Data;
        if (RefusesHere(row))
            return;

        switch (row.Middle)
        {
            // Accepted without effect, so that it does not fall through to the error log.
            case IC_Middle_PowerStone:
                break;
            case IC_Middle_TeleportScroll:
                // The bag and its popups are closed before the map window opens.
                CloseBag();
                OpenTeleportMap();
                break;
            case IC_Middle_Potion
            or IC_Middle_Scroll
            or IC_Middle_FireCracker
            or IC_Middle_TimeChargeClock
            or IC_Middle_OutLawPotion
            or IC_Middle_ADSkip
            or IC_Middle_Non_PvP:
                Holdings.Bag.UseSkillItem(_controll_unit, _controll_unit, row.ID, false, callback);
                break;
            case var other:
                LogUnusable(other);
                break;
        }
    }

    internal static void CloseBag()
    {
        if (WorldScreen.IfOpen(WinID.Bag) is not { } bag)
            return;

        // The popups belong to the open bag, so they go first; with no bag open, neither is
        // touched.
        DetailPopups.CloseGoods(DetailPopups.Have);
        bag.Close();
    }

    /// <summary>Tells the player when the item is of no use on this map.</summary>
    private static bool RefusesHere(Data_Item item)
    {
        var inField = ModeType == GameMode.Type.Field;
        // Arms are tried in order. The scroll named by id needs a field map on the hero's own or
        // neutral ground; if it passes that test it still meets the arms for its category.
        _ID_TextTable? reason = item.Middle switch
        {
            _ when item.ID == (int)_ID_Item.Consume_Scroll_Teleport_2 && !(inField && IsOnOwnGround()) =>
                T_MB_MESSAGE_TELEPORTSCROLL_ERROR,
            IC_Middle_Non_PvP when !inField => T_MB_MESSAGE_TELEPORTSCROLL_ERROR,
            IC_Middle_TeleportScroll when !OnOpenField => T_SYSTEM_MAP_TELEPORT_CANT_USE_MAP,
            _ => null,
        };
        if (reason is null)
            return false;

        Prompts.Notice(reason.Value);
        return true;
    }

    private static bool IsOnOwnGround()
    {
        // A map without a row is read as alliance value 0.
        var realm = (AllianceType)(MapRow?.AllianceType ?? 0);
        return realm is AllianceType.None or AllianceType.All || realm == Me.CurrentAlliance;
    }

    private static void LogUnusable(ItemMiddleCategory category) =>
        Logger.error("잘못된 아이템 타입이 들어왔다. - {0}", category);

    private static void OpenTeleportMap() => Ui?.GoToWindow(WinID.Map, WinID.NONE, WinMap.MapTabType.DevChangeMap);

    private void _updateItemQuickslotAutoUse(Unit hero, float elapsed_time)
    {
        if (_wigItemQuickslot == null)
            return;

        if (!_itemQuickslot_autoUse_timer.Ticks(elapsed_time, PotionCheckInterval))
            return;

        // Slot 0 must hold an item id other than 0, and its automatic use must be switched on.
        if (
            _nowInfinityTower
            || Holdings.QuickSlots is not [not 0 and var potion, ..]
            || _wigItemQuickslot.GetAutoInfo(PotionSlot) is not { IsAuto: true } setting
        )
            return;

        // The cast comes before the division to keep the fraction: 150 of 400 gives 37.5, where
        // whole numbers would give 0. Health exactly at the set ratio does not trigger the potion.
        var healthPercent = (float)hero.getHP() / hero.getMaxHP() * 100;
        if (
            healthPercent < setting.AutoRatio
            && Holdings.Bag.IsHaveItem(potion)
            && !CooltimeManager.Instance.HasCoolTime(potion)
        )
            UseItemFromQuickslot(PotionSlot, checkHaveItem: false);
    }
}
