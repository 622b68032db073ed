/*
 * Decides which action buttons the popup shows, which of them are gray and where it sits,
 * depending on the place that opened it. SetMode takes the mode's pair from _offers, adjusts it to
 * the top window and the item, applies it to the nodes in _actions and lays the popup out again.
 * The item has to be set before the mode, since the jewel and exchange rules read _currentItem and
 * the slot's item ID. The Force methods and the lock and period handlers afterwards change whether
 * buttons are usable, not whether they are shown.
 */
namespace ZV.UI;

// Which buttons each place offers that opens the popup.
public sealed partial class PotionDetailInfo
{
    private const float OFFSET_X = 112;
    private const float OFFSET_Y = 21;
    private const float WarehouseLeftX = -389;
    private const float WarehouseRightX = 120;
    private const Button Common = Button.Sell | Button.Use | Button.Link;

    /// <summary>
    /// Modes without an entry, such as DM_SIMPLE, DM_COST and the two warehouse modes, get (0, 0)
    /// from GetValueOrDefault and therefore show no button.
    /// </summary>
    private static readonly Dictionary<DISPLAY_MODE, (Button Shown, Button Gray)> _offers = new()
    {
        [DISPLAY_MODE.DM_EQUIPED_POTION] = (Common | Button.Release, Button.Sell),
        [DISPLAY_MODE.DM_HAVE_POTION] = (Common | Button.Equip, 0),
        [DISPLAY_MODE.DM_REGISTED_POTION] = (Common | Button.Release, Common),
        [DISPLAY_MODE.DM_PREVIEW] = (Common | Button.Equip, Common | Button.Equip),
        [DISPLAY_MODE.DM_CONSUME_ITEM] = (Common | Button.Equip, Button.Equip),
        [DISPLAY_MODE.DM_MATERIAL_ITEM] = (Common | Button.Equip, Button.Use | Button.Equip),
        [DISPLAY_MODE.DM_RELIC_ITEM] = (Button.Sell | Button.Equip | Button.Link, 0),
        [DISPLAY_MODE.DM_JEWEL_ITEM] = (Button.Sell | Button.Equip | Button.Link | Button.Enchant, 0),
        [DISPLAY_MODE.DM_ITEMWORK_BREAKLIMIT] = (Common | Button.Equip, Common),
        [DISPLAY_MODE.DM_EXCHANGEABLE_MATERIAL] = (Common | Button.Exchange, Button.Use),
        [DISPLAY_MODE.DM_UNIQUECRAFT_MATERIAL] = (Common | Button.UniqueCraft, Common),
        [DISPLAY_MODE.DM_IMMORTALDB_EXCHANGE_MATERIAL] = (Common | Button.ExchangeImmortalDB, Common),
        [DISPLAY_MODE.DM_JEWELLERY_BOX] = (Common | Button.Release, Common),
    };

    // In the order of Button's bits.
    private List<SceneObject> _actions = [];
    private Grid _actionGrid = null!;

    /// <summary>
    /// The order counts: SetForcePosition tests for &lt;= DM_REGISTED_POTION, so a member inserted
    /// before that one would also move to OFFSET_X.
    /// </summary>
    public enum DISPLAY_MODE
    {
        DM_EQUIPED_POTION,
        DM_HAVE_POTION,
        DM_REGISTED_POTION,
        DM_PREVIEW,
        DM_SIMPLE,
        DM_CONSUME_ITEM,
        DM_MATERIAL_ITEM,
        DM_RELIC_ITEM,
        DM_JEWEL_ITEM,
        DM_COST,
        DM_WAREHOUSE_LEFT,
        DM_WAREHOUSE_RIGHT,
        DM_ITEMWORK_BREAKLIMIT,
        DM_EXCHANGEABLE_MATERIAL,
        DM_UNIQUECRAFT_MATERIAL,
        DM_IMMORTALDB_EXCHANGE_MATERIAL,
        DM_JEWELLERY_BOX,
        DM_NONE,
    }

    /// <summary>
    /// Each value is one bit, and its position is the button's place in _actions: Release = 16 is 1
    /// &lt;&lt; 4, so NodeOf takes Log2(16) = 4 and returns _actions[4].
    /// </summary>
    [Flags]
    private enum Button
    {
        Link = 1,
        Sell = 2,
        Enchant = 4,
        Equip = 8,
        Release = 16,
        Use = 32,
        Exchange = 64,
        UniqueCraft = 128,
        ExchangeImmortalDB = 256,
    }

    private static WinJewellery.eMenuTabCategory? JewelleryMenu =>
        (WorldScreen.TopWindow as WinJewellery)?.CurrentMenuCategory;

    public void SetMode(DISPLAY_MODE mode)
    {
        var (shown, gray) = _offers.GetValueOrDefault(mode);
        if (mode == DISPLAY_MODE.DM_RELIC_ITEM && WorldScreen.TopWindow is WinBag)
            shown &= ~Button.Equip;
        if (mode == DISPLAY_MODE.DM_JEWEL_ITEM && _currentItem is { } jewel)
            gray |= ForbiddenFor(jewel);
        if (
            mode == DISPLAY_MODE.DM_EXCHANGEABLE_MATERIAL
            && Design.GetData_ItemExchangeInfo(_itemInfoSlot.GetItemID()) is null
        )
            gray |= Button.Exchange;
        if (mode == DISPLAY_MODE.DM_JEWELLERY_BOX)
            HideLockButtonObject(false);

        // Node i is shown when bit i is set. Common is 2 + 32 + 1 = 35, which shows nodes 0, 1 and
        // 5.
        foreach (var (i, button) in _actions.Index())
            button.SetActive(shown.HasFlag((Button)(1 << i)));
        // This only disables. Buttons grayed earlier, as SetPotionDetailInfo does with Use for
        // power stones, stay gray, and a button left out of the mask is not enabled again.
        Gray(gray);
        _actionGrid.Reposition();
        _texts.Reposition();
        SetForcePosition(mode);
        Manager.Instance.RefreshShieldHelper(this);
    }

    /// <summary>
    /// The vertical offset applies only when x is not 0: DM_HAVE_POTION goes to (112, 21), while
    /// DM_PREVIEW falls to the default and stays at (0, 0).
    /// </summary>
    public void SetForcePosition(DISPLAY_MODE mode)
    {
        var x = mode switch
        {
            <= DISPLAY_MODE.DM_REGISTED_POTION or DISPLAY_MODE.DM_ITEMWORK_BREAKLIMIT => OFFSET_X,
            DISPLAY_MODE.DM_WAREHOUSE_LEFT => WarehouseLeftX,
            DISPLAY_MODE.DM_WAREHOUSE_RIGHT => WarehouseRightX,
            _ => 0,
        };
        MoveTo(x, x == 0 ? 0 : OFFSET_Y);
    }

    public void ForceBtnEquipEnable(bool enable) => SetUsable(Button.Equip, enable);

    public void ForceBtnUniqueCraftEnable(bool enable) => SetUsable(Button.UniqueCraft, enable);

    public void ForceBtnEnchantEnable(bool enable) => SetUsable(Button.Enchant, enable);

    public override void OnPeriodTimeEnd() => Gray(Button.Equip | Button.Release | Button.Use);

    /// <summary>
    /// With no jewellery window on top, Sell follows the new lock state, and an equipped jewel
    /// stays unsellable even when unlocked. In the Enchant menu Sell and Enchant turn gray whatever
    /// the new state; in the other menus neither is touched here.
    /// </summary>
    public override void OnRecvItemLock(Item updatedItem)
    {
        if (JewelleryMenu is null)
            SetUsable(Button.Sell, !updatedItem.IsLock && !(updatedItem.IsJewel && updatedItem.IsEquipped()));
        else if (JewelleryMenu == WinJewellery.eMenuTabCategory.Enchant)
            Gray(Button.Sell | Button.Enchant);
        base.OnRecvItemLock(updatedItem);
    }

    /// <summary>
    /// Collects the extra gray buttons for a jewel; the rules only ever add. An equipped jewel with
    /// no jewellery window on top starts with Equip and gains Sell. Enchant stays usable only if
    /// all four checks below hold and the warehouse rule has not already grayed it.
    /// </summary>
    private static Button ForbiddenFor(Item jewel)
    {
        var gray = JewelleryMenu is null ? Button.Equip : Button.Sell;
        if (WorldScreen.TopWindow is WinWareHouse)
            gray |= Button.Enchant | Button.Link;
        if (jewel.IsEquipped())
            gray |= Button.Sell | Button.Equip;
        var enchantable =
            jewel.SubCategory != IC_Sub_jewellery_FailPrevent
            && Logic.Jewellery.IsEnchantable(jewel)
            && JewelleryMenu != WinJewellery.eMenuTabCategory.Enchant
            && ContentsGate.IsOpen(ContentsType.Jewellery);
        return enchantable ? gray : gray | Button.Enchant;
    }

    private SceneObject NodeOf(Button button) => _actions[int.Log2((int)button)];

    private void Gray(Button buttons) => SetUsable(buttons, false);

    private void SetUsable(Button buttons, bool usable)
    {
        // Splits the mask into single buttons, because NodeOf works on one bit: Sell | Use reaches
        // nodes 1 and 5.
        foreach (var button in Enum.GetValues<Button>().Where(button => buttons.HasFlag(button)))
            NodeOf(button).SetUsable(usable, why: T_REFUSED_NOT_THIS_ITEM);
    }
}
