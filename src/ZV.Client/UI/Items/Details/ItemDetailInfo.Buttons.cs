/*
 * Lets the player enchant, sell, equip, register or otherwise work on the piece in the popup.
 * OnCreate ties the buttons that act on the item to their handlers through Hook, which passes on
 * the item shown at the moment of the tap. SetSideButtons runs when SetItemDetailInfo takes an
 * item, and decides which side buttons are usable, why the others refuse, and where a badge shows.
 * The handlers open a work window or send a request through Logic.Items, and many then close the
 * popup, alone or together with its companions.
 */
namespace ZV.UI;

// What the player can do with the piece, beside and below its description.
public sealed partial class ItemDetailInfo
{
    private SceneObject _buttonSell = null!;
    private SceneObject _buttonDecompose = null!;
    private SceneObject _buttonEquip = null!;
    private SceneObject _buttonRelease = null!;
    private SceneObject _buttonRegister = null!;
    private SceneObject _buttonOK = null!;
    private SceneObject _buttonItemUse = null!;
    private SceneObject bhGradeInfo = null!;
    private Label _enchantCaption = null!;

    // Both are indexed by Side.
    private List<SceneObject> _sideButtons = [];
    private List<BadgeItem> _sideBadges = [];

    /// <summary>
    /// The values are positions in _sideButtons and _sideBadges, so their order must match the
    /// order of both lists. Link is 6, which means that _sideButtons needs at least seven entries.
    /// </summary>
    private enum Side
    {
        Enchant,
        ItemContents,
        EnchantPlus,
        Jewelry,
        Succession,
        Growth,
        Link,
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Hook(_sideButtons[(int)Side.Enchant], item => OpenSmithy(WinItemWork.eTabCategory.Enchant, item));
        Hook(_sideButtons[(int)Side.ItemContents], OnTouchItemContents);
        Hook(_sideButtons[(int)Side.EnchantPlus], item => OpenSmithy(WinItemWork.eTabCategory.EnchantPlus, item));
        Hook(_sideButtons[(int)Side.Jewelry], OnTouchJewelry);
        Hook(_sideButtons[(int)Side.Succession], item => OpenSmithy(WinItemWork.eTabCategory.Succession, item));
        Hook(_sideButtons[(int)Side.Growth], OnTouchGrowth);
        Hook(_sideButtons[(int)Side.Link], AskToLink);
        Hook(_buttonSell, OnTouchSell);
        Hook(_buttonDecompose, OnTouchDecompose);
        Hook(_buttonEquip, OnTouchEquip);
        Hook(_buttonRelease, OnTouchRelease);
        Hook(_buttonRegister, OnTouchRegister);
        Hook(_buttonItemUse, _OnTouchItemUse);
        // Bound without Hook, so it also closes a popup that was filled by SetItemPreviewInfo and
        // has no current item.
        _buttonOK.OnTap(Close).AnswerTo(Key.Enter);
        _sideButtons[(int)Side.Jewelry].HideUnless(ContentName.CN_Jewellery);
        // Must follow HideUnless, so that the grid is laid out with the jewellery button already
        // shown or hidden.
        m_objButtonsSide.GetComponent<Grid>()?.Reposition();
    }

    private static void OnTouchJewelry(Item item)
    {
        // A jewel goes to the enchant menu, armour to the equip menu's own tab. Anything else,
        // accessories included, lands on the weapon tab.
        var (menu, tab) = item.MiddleCategory switch
        {
            IC_Middle_jewellery => (WinJewellery.eMenuTabCategory.Enchant, WinJewellery.eTabCategory.Jewel),
            IC_Middle_Armor => (WinJewellery.eMenuTabCategory.Equip, WinJewellery.eTabCategory.Equip),
            _ => (WinJewellery.eMenuTabCategory.Equip, WinJewellery.eTabCategory.Weapon),
        };
        var window = WorldScreen.Open<WinJewellery>();
        window?.InitGotoWidow(item.Idx, menu, tab);
        window?.ChangeTabCategory(menu, true);
        window?.Refresh(item.Idx, true);
    }

    private static void OnTouchGrowth(Item item)
    {
        var window = WorldScreen.Window<WinEquipGrowth>();
        // The tab and the category are chosen before Open, so the window opens on the kind of
        // piece that was tapped.
        window?.SetTab(WinEquipGrowth.eTabCategory.GrowthAttributeEnchant);
        window?.SetItemCategoryTab(item.MiddleCategory);
        window?.Open();
    }

    private void SetSideButtons(Item item)
    {
        // An item with a time limit is refused whatever the caller found, and its reason replaces
        // the caller's. Callers can therefore pass a reason that only holds if their own test
        // fails.
        void Set(Side side, bool usable, _ID_TextTable why, bool badge = false)
        {
            var isKept = !item.IsPeriod();
            _sideButtons[(int)side].SetUsable(usable && isKept, why: isKept ? why : T_REFUSED_NOT_THIS_ITEM);
            _sideBadges[(int)side].SetBadge(BadgeState.Of(awaits: badge));
        }

        var row = item.Data;
        var enchantable = row.IsEnchant != 0 && !ItemHelper.IsEnchantMax(item);
        var isPlus =
            (EquipmentSubGrade)row.EquipmentSubGrade is ESG_Plus or ESG_Trans or ESG_Celestial or ESG_Celestial_Plus;
        // Needs a socket, a row that does not forbid it, and the right hero. An accessory passes
        // the last test for any hero: one with 2 sockets qualifies even if EquipHero names
        // another.
        var takesJewels =
            Sockets.CountOf(item.Data) > 0
            && row.DontPerforation < 1
            && (row.EquipHero == (int)Me.CurrentHeroID || item.MiddleCategory == IC_Middle_Accessory);
        // A piece at enchant level 0 with extra level 0 has nothing to hand over, but a 1 in
        // either is enough.
        var hasLevels = item.IsEquipment && row.IsEnchant != 0 && (item.EnchantLV >= 1 || item.ExtraLevel >= 1);
        _enchantCaption.Text = (
            enchantable ? T_WINDOW_ITEM_CONTENTS_ENCHANT : T_WINDOW_ITEM_CONTENTS_ENCHANT_DISABLE
        ).Text();
        var setsJewels = ContentsGate.IsOpen(ContentsType.Jewellery);
        Set(Side.Enchant, enchantable, T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT, item.EnableEnchant);
        // Usable for any item without a time limit, because the tap tries several works in turn.
        // The badge lights if one of the three special works is ready.
        Set(
            Side.ItemContents,
            true,
            T_REFUSED_NOT_THIS_ITEM,
            item.EnableBreakLimit || item.EnablePromotion || item.EnableUniqueCraft
        );
        Set(
            Side.EnchantPlus,
            isPlus && ItemHelper.EnableEnchantPlus(item, false),
            isPlus ? T_WINDOW_ITEM_CONTENTS_REACH_MAX_ENCHANT : T_REFUSED_PLUS_ONLY,
            item.EnableEnchantPlus
        );
        // The reasons are tested from the general to the particular. With the content open and a
        // suitable hero, a piece with 0 sockets gets T_REFUSED_NO_SOCKETS.
        Set(
            Side.Jewelry,
            takesJewels && setsJewels,
            !setsJewels ? T_REFUSED_NO_JEWELS_YET
                : item.SuitsHero ? T_REFUSED_NO_SOCKETS
                : T_REFUSED_OTHER_CLASS
        );
        // Once the piece has levels, only jewels inside it can refuse the button, so hasLevels
        // alone picks the reason.
        Set(
            Side.Succession,
            hasLevels && !Logic.Jewellery.IsJewelContain(item),
            hasLevels ? T_REFUSED_HOLDS_JEWELS : T_REFUSED_NO_LEVELS
        );
        Set(Side.Growth, ItemHelper.IsEnableGrowth(item), T_REFUSED_NOT_GROWING);
    }

    private void CloseWithCompanions()
    {
        // The worn popup is destroyed by name only if this is not that popup itself, which Close
        // handles at the end.
        if (Name != $"ItemDetailInfo_{DetailPopups.Worn}")
            DetailPopups.CloseEquipment(DetailPopups.Worn);
        WorldScreen.DestroyPopup<PotionDetailInfo>();
        Close();
    }

    /// <summary>
    /// Closes the popups only if the window opened. On false they stay, so OnTouchItemContents can
    /// go on to the next work, and its chain stops at the first success.
    /// </summary>
    private bool OpenSmithy(WinItemWork.eTabCategory tab, Item item)
    {
        var opened = Logic.Items.OpenItemWorkWindow(tab, item);
        if (opened)
            CloseWithCompanions();
        return opened;
    }

    /// <summary>Brings the item to the first work that it is ready for, or else to be enchanted further.</summary>
    private void OnTouchItemContents(Item item) =>
        _ =
            OpenSmithy(WinItemWork.eTabCategory.BreakLimit, item)
            || OpenSmithy(WinItemWork.eTabCategory.Promotion, item)
            || OpenSmithy(WinItemWork.eTabCategory.UniqueCraft, item)
            || OpenSmithy(WinItemWork.eTabCategory.Enchant, item);

    private void OnTouchSell(Item item)
    {
        // A piece that holds jewels cannot be sold. The notice ends the sale, and the bag's
        // selection is emptied with it.
        if (Logic.Jewellery.IsJewelContain(item))
        {
            Prompts.Notice(T_WINDOW_BAG_SELL_ITEM, T_MB_MESSAGE_JEWELLERY_NOT_SELL);
            Holdings.Bag.ClearSelectItemList();
            return;
        }

        var question = item.IsPrecious
            ? T_WINDOW_BAG_MESSAGE_SELL_ITEM_INFO.Text(
                $"+{item.EnchantLV} {Names.Item(item.ZParamID)}".Tinted(Formats.GradeHex(item.Data.Grade))
            )
            : T_WINDOW_BAG_MESSAGE_SELL_QUESTION.Text();
        // The price and the request both cover the whole stack. The item is captured by the
        // callback, so the request still has it after the popups have closed.
        var box = ItemPrompts.AskToSell(
            T_WINDOW_BAG_SELL_ITEM,
            ItemHelper.SaleValueOf(item.Data, item.ItemStack),
            question,
            () =>
            {
                CloseWithCompanions();
                Logic.Items.RequestSellItem(item.Idx, item.ItemStack, 0);
            }
        );
        box?.SetWarning(T_WINDOW_BAG_MESSAGE_SELL_WARNING.Text());
    }

    private void OnTouchDecompose(Item item)
    {
        // The request takes no item, only a callback, so the piece is put in the bag's selection
        // first. The callback empties that selection on refusal as well, but closes the popup only
        // on a yes.
        Holdings.Bag.AddSelectItem(item.Idx);
        Logic.Items.RequestItemDecompose(confirmed =>
        {
            Holdings.Bag.ClearSelectItemList();
            if (confirmed)
                Close();
        });
    }

    private void OnTouchEquip(Item item)
    {
        Logic.Items.RequestEquipItem(item);
        CloseWithCompanions();
    }

    private void OnTouchRelease(Item item)
    {
        // Only equipment is sent to be taken off. Anything else is logged, and the popups close in
        // both cases.
        if (item.IsEquipment)
            Logic.Items.RequestUnEquipItem(item);
        else
            Logger.error("알 수 없는 타입을 장착해제 {0}", item.MainCategory);
        CloseWithCompanions();
    }

    private void OnTouchRegister(Item item)
    {
        // The first open window in this order gets the piece, so an open smithy wins over an open
        // exchange. The jewellery window is only refreshed. With none open, the popup just closes.
        if (WorldScreen.IfOpen<WinItemWork>() is { } smithy)
            smithy.RegisterItem(item);
        else if (WorldScreen.IfOpen<WinJewellery>() is { } jewellery)
            jewellery.Refresh(0, true);
        else if (WorldScreen.IfOpen<WinExchange>() is { } exchange)
            exchange.RegisterItem(item);
        else
            WorldScreen.IfOpen<WinEquipGrowth>()?.RegisterItem(item);
        Close();
    }

    private void _OnTouchItemUse(Item item)
    {
        // The comparison with true catches both a missing bag window and a choice panel that did
        // not open. Either way the box is opened by a direct request.
        if (WorldScreen.Window<WinBag>()?.OpenRewardChoiceWig(item.Idx) != true)
            Logic.Items.RequestOpenUnknownBox(0, item.Idx, 1, null);
        CloseWithCompanions();
    }
}
