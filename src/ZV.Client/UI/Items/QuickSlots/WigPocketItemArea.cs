/*
 * Shows the six pocket slots in the bag and changes what is registered in them. EquipItem chooses
 * a slot or asks for one through WigSlotSelect, and Place then draws the item and registers it.
 * Registrations, releases and used-up items all pass through _changeItemQuickSlot, which updates
 * Holdings.QuickSlots where needed, redraws the battle bar and sends the request. Whether the
 * stone is used automatically is not kept here but in the battle bar's settings, so stone changes
 * need that bar to exist.
 */
namespace ZV.UI;

/// <summary>The bag's pocket, where consumables are put into the hero's quick slots.</summary>
public sealed class WigPocketItemArea : Widget
{
    /// <summary>
    /// Indexed by SlotType, so it needs a slot for each value, in the same order.
    /// </summary>
    private List<ItemSlot> _useSlots = [];
    private AutoPocketItem autoPocketHP = null!;
    private SceneObject autoMagicStone = null!;
    private Sprite spriteAutoMagicStone = null!;
    private WigSlotSelect _wigSlotSelect = null!;
    private Sprite HPSprite = null!;
    private Sprite MagicStoneSprite = null!;
    /// <summary>
    /// The filled slot touched last, which ReleaseItem falls back on when the item's id is not
    /// registered.
    /// </summary>
    private SlotType? _touchedSlot;

    /// <summary>
    /// The numbers are positions in _useSlots and in Holdings.QuickSlots, so the order can't change
    /// freely; Special_1 must stay the first of the special ones.
    /// </summary>
    public enum SlotType
    {
        HP,
        Stone,
        Special_1,
        Special_2,
        Special_3,
        Special_4,
    }

    /// <summary>
    /// Turns true with the first change that goes through and is not reset in this class.
    /// </summary>
    public bool getIsChangeQuickSlot { get; private set; }

    private static ItemQuickslotButton? StoneButton =>
        WorldScreen.QuickSlotBar?.GetItemQuickslotBtn((int)SlotType.Stone);
    private static SavedItemQuickslotInfo? StoneSetting => WorldScreen.QuickSlotBar?.GetAutoInfo(QuickslotID._1);

    public void BuildEquipItemList(List<Item> buildList)
    {
        foreach (var type in Enum.GetValues<SlotType>())
        {
            _useSlots[(int)type].SetCallbackWhenPress(_ => _longPressItemSlot(type), Config.SlotPressTime_QuickSlot);
            // A registered item without any stack counts as not held and is drawn in grey.
            Draw(type, buildList.Find(item => item.ZParamID == IdIn(type) && item.ItemStack > 0));
        }

        autoPocketHP.CheckAutoState(IdIn(SlotType.HP) != 0, Holdings.Bag.IsHaveItem(IdIn(SlotType.HP)));
        StoneButton?.Equip(IsFilled(SlotType.Stone));
        StoneButton?.MSAutoCheck();
    }

    public void EquipItem(Item item)
    {
        // Potions and power stones have a fixed slot. For anything else the popup opens and this
        // method returns; placing the item and refreshing the bag wait for the choice.
        if (item.SubCategory is not (IC_Sub_HpPotion or IC_Sub_PowerStone))
        {
            _wigSlotSelect.Init(type =>
            {
                Place(item, type);
                WorldScreen.Window<WinBag>()?.RefreshInvenInfos();
            });
        }
        else if (_findEmptyItemSlot(item.MiddleCategory) is { } type)
        {
            Place(item, type);
        }
    }

    public void ReleaseItem(int itemID)
    {
        // Looks for the id first and only then at the touched slot; with neither there is nothing
        // to release.
        if ((_findEquipItemSlot(itemID) ?? _touchedSlot) is not { } type)
            return;

        _useSlots[(int)type].EmptySlot();
        _changeItemQuickSlot(type, 0, true);
        _touchedSlot = null;
    }

    /// <summary>
    /// Called after a use, when the count has already gone down. While some are left only the label
    /// changes. With the last one gone the slot turns grey, but the id stays registered because the
    /// list is left alone.
    /// </summary>
    public void UseItem(Item item)
    {
        if (_findEquipItemSlot(item.ZParamID) is not { } type)
            return;

        if (Holdings.CountOf(item.ZParamID) is > 0 and var left)
        {
            _useSlots[(int)type].SetCountLabel(left);
        }
        else if (item.IsEquipped())
        {
            Draw(type, null);
            _changeItemQuickSlot(type, 0, false);
        }
    }

    public void SetHpPotionSlotBackground(bool isAuto) =>
        HPSprite.SpriteName = isAuto ? "Quickslot_back_1_2" : "Quickslot_back_1";

    /// <summary>
    /// Changes only the pictures; the setting itself is saved by _ClickAutoMagicStone.
    /// </summary>
    public void UseMagicStone(bool bUsing)
    {
        spriteAutoMagicStone.SetShown(bUsing);
        MagicStoneSprite.SpriteName = bUsing ? "Quickslot_back_2_2" : "Quickslot_back_2";
    }

    public void SetEquipSlotTouchCallback(Action<ItemSlot>? callback)
    {
        foreach (var (i, each) in _useSlots.Index())
        {
            each.SetCallbackWhenTouch(
                slot =>
                {
                    // Noted before the callback runs, so that the callback can already call
                    // ReleaseItem. An empty slot gives the hint instead and leaves the note as it
                    // was.
                    _touchedSlot = (SlotType)i;
                    callback?.Invoke(slot);
                },
                T_REFUSED_EMPTY_POCKET
            );
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        autoMagicStone.OnTap(_ClickAutoMagicStone);
    }

    private static int IdIn(SlotType type) => Holdings.QuickSlots.ElementAtOrDefault((int)type);

    /// <summary>
    /// Finds the first match. Pass a real id, since 0 stands for an empty slot and would match the
    /// first of those.
    /// </summary>
    private static SlotType? _findEquipItemSlot(int itemID) =>
        Holdings.QuickSlots.IndexOf(itemID) is >= 0 and var index ? (SlotType)index : null;

    private static void _longPressItemSlot(SlotType type)
    {
        // No shop tab goes with these two.
        if (type is SlotType.Special_3 or SlotType.Special_4)
            return;

        var tabID = type switch
        {
            SlotType.HP => SharedConstants.QUICKSLOT_POTION_1,
            SlotType.Stone => SharedConstants.QUICKSLOT_POWERSTONE_1,
            SlotType.Special_1 => SharedConstants.QUICKSLOT_SCROLL_1,
            SlotType.Special_2 => SharedConstants.QUICKSLOT_SCROLL_2,
            _ => 0,
        };
        // Reached only by a slot type that has no tab in the list above.
        if (tabID == 0)
        {
            Logger.error("가방 퀵슬롯 퀵링크 SlotType {0}에 해당하는 tabIndex를 찾을 수 없음", type);
            return;
        }

        if (Logic.Shop.PlaceOfTab(tabID) is not { } tab)
            Logger.error("가방 퀵슬롯 퀵링크 tabIndex {0}에 해당하는 tab을 찾을 수 없음", tabID);
        else if (!Logic.Shop.OpenAt(tab.ShopID, tab.Place))
            Logger.error(
                "가방 퀵슬롯 퀵링크 문제 있음 ShopBaseID {0}에 해당하는 ShopGroup을 찾을 수 없다.",
                tab.ShopID
            );
    }

    /// <summary>
    /// Goes by the item the slot displays, not by the registered id.
    /// </summary>
    private bool IsFilled(SlotType type) => _useSlots[(int)type].GetItemIdx() != Constants.INVALID_ITEM_IDX;

    /// <summary>
    /// The potion and stone slots are returned even when filled, so a new item replaces the old.
    /// For special slots the cast to a nullable type matters: without it, four filled slots would
    /// yield the default value 0, which is HP, instead of null.
    /// </summary>
    private SlotType? _findEmptyItemSlot(ItemMiddleCategory category) =>
        category switch
        {
            IC_Middle_Potion or IC_Middle_OutLawPotion => SlotType.HP,
            IC_Middle_PowerStone => SlotType.Stone,
            _ => Enum.GetValues<SlotType>()
                .Where(type => type >= SlotType.Special_1 && !IsFilled(type))
                .Cast<SlotType?>()
                .FirstOrDefault(),
        };

    /// <summary>The held item, or else in grey whatever is registered for the slot.</summary>
    private void Draw(SlotType type, Item? item)
    {
        var slot = _useSlots[(int)type];
        slot.EmptySlot();
        if (item is null)
            slot.SetInfo(Design.GetData_Item(IdIn(type)), 0, grayIcon: true);
        else
            slot.SetInfo(item.Idx, item.SubGrade, item.Data, Holdings.CountOf(item.ZParamID), 0, 0);
        // Comes last because it looks up the owned item that the slot refers to.
        slot.StartCoolTime();
    }

    private void Place(Item item, SlotType type)
    {
        Draw(type, item);
        _changeItemQuickSlot(type, item.ZParamID, true);
    }

    private void _changeItemQuickSlot(SlotType type, int zparamID, bool isChangeQuickSlotList)
    {
        // The stone has to be started or stopped as well: its id is sent when automatic use is on,
        // otherwise 0. Without a stone setting the whole change is dropped.
        if (type == SlotType.Stone)
        {
            if (StoneSetting is not { } setting)
                return;

            Logic.Items.ReqUseItem_MagicStone(setting.IsAuto ? zparamID : 0);
        }

        // The list must be written before the two calls below, as the bar redraws from it. False
        // keeps a used-up item registered.
        if (isChangeQuickSlotList)
            Holdings.QuickSlots[(int)type] = zparamID;
        WorldScreen.QuickSlotBar?.RefreshAll(Holdings.QuickSlots);
        Logic.Items.RequestChangeItemQuickSlot();
        getIsChangeQuickSlot = true;
    }

    private void _ClickAutoMagicStone()
    {
        if (!IsFilled(SlotType.Stone))
        {
            Prompts.Tell(T_REFUSED_EMPTY_POCKET);
            return;
        }
        if (StoneSetting is not { } setting)
            return;

        // Worked out once, as SetAutoInfo changes the same setting object and a second reading
        // would give the opposite.
        var use = !setting.IsAuto;
        WorldScreen.QuickSlotBar?.SetAutoInfo(QuickslotID._1, use);
        UseMagicStone(use);
        Logic.Items.ReqUseItem_MagicStone(use ? IdIn(SlotType.Stone) : 0);
        StoneButton?._useMagicStone(use);
        StoneButton?.StartCoolTime(Constants.MAGICSTONE_ON_OFF_COOLTIME, Constants.MAGICSTONE_ON_OFF_COOLTIME);
        var button = autoMagicStone.GetComponent<ButtonHandler>();
        // Blocks further taps for as long as the cool time shown on the battle bar. The button may
        // be gone when the delayed call comes, hence the null check.
        button?.SetUsable(false, why: T_REFUSED_WAIT);
        CallLater(Constants.MAGICSTONE_ON_OFF_COOLTIME, () => button.OrNull()?.SetUsable(true));
    }
}
