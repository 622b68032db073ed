/*
 * Wires the popup's buttons and carries out what a tap asks for, such as selling, equipping, using
 * or enchanting the item. OnCreate routes the buttons through HookHeld, which looks the item up in
 * the bag at the moment of the tap, so nothing happens once the item has left the bag. Release
 * skips that lookup and works from the slot's item ID or the item's index. The handlers pass the
 * item on to a window or send a request through Logic, and many close this popup, the equipment
 * popup or both on the way.
 */
namespace ZV.UI;

// What each button does.
public sealed partial class PotionDetailInfo
{
    /// <summary>
    /// Read afresh from the bag on each access, so it can be null while _currentItem is still set.
    /// </summary>
    private Item? HeldItem => Holdings.Bag.GetItemByIdx(GetItemIDX());

    protected override void OnCreate()
    {
        base.OnCreate();
        HookHeld(Button.Link, AskToLink);
        HookHeld(Button.Sell, OnTouchSell);
        HookHeld(Button.Enchant, OnTouchEnchant);
        HookHeld(Button.Equip, OnTouchEquip);
        HookHeld(Button.Use, OnTouchUse);
        HookHeld(Button.Exchange, Logic.Logic_Exchange.OpenViaToolTip);
        HookHeld(Button.UniqueCraft, OnTouchUniqueCraft);
        HookHeld(Button.ExchangeImmortalDB, OnTouchExchangeImmortalDB);
        NodeOf(Button.Release).OnTap(OnTouchRelease);
    }

    /// <summary>
    /// Takes an index and looks the item up again, because an amount prompt may have stood open
    /// since the tap and the item may have left the bag meanwhile.
    /// </summary>
    private static void ConfirmSale(long idx, int amount)
    {
        if (Holdings.Bag.GetItemByIdx(idx) is not { } item)
            return;

        // Precious items and relic boxes get a question that names the item in the colour of its
        // grade; the rest get the general question.
        var question =
            item.IsPrecious || item.SubCategory == IC_Sub_RelicItemBox
                ? T_WINDOW_BAG_MESSAGE_SELL_ITEM_INFO.Text(
                    Names.Item(item.ZParamID).Tinted(Formats.GradeHex(item.Data.Grade))
                )
                : T_WINDOW_BAG_MESSAGE_SELL_QUESTION.Text();
        ItemPrompts.AskToSell(
            T_WINDOW_BAG_SELL_ITEM,
            ItemHelper.SaleValueOf(item.Data, amount),
            question,
            () => Logic.Items.RequestSellItem(idx, amount, 0)
        );
    }

    private static void OnTouchEnchant(Item jewel)
    {
        const WinJewellery.eMenuTabCategory menu = WinJewellery.eMenuTabCategory.Enchant;
        if (WorldScreen.Window<WinJewellery>() is not { } window)
            return;

        // A window already on top is reopened, otherwise it is opened. Either way it may fail to
        // become active, and then the jewel must not be inserted, hence the check that follows.
        if (WorldScreen.TopWindow == window)
            window.ReOpen();
        else
            window.Open();
        if (!window.IsActive())
            return;

        window.InitGotoWidow(jewel.Idx, menu, WinJewellery.eTabCategory.Jewel);
        window.ChangeTabCategory(menu, true);
        window.InsertJewel(jewel.Idx, menu);
    }

    private static void RegisterRelic(Item relic)
    {
        // The result is a free place or one of two sentinels, each with its own notice. A free
        // place only permits the request, which sends the relic's index and not the place. The
        // goods popup closes in all three cases.
        var place = Holdings.Bag.GetFirstEmptyRelicRegisterIndexForServer();
        if (place == ItemContainer.AllRelicSlotsTaken)
            Prompts.Notice(T_WINDOW_RELIC_RELIC_REGISTER, T_WINDOW_RELIC_REGISTER_ERROR_SLOT_FULL);
        else if (place == ItemContainer.NoRelicSlotBought)
            Prompts.Notice(T_WINDOW_RELIC_RELIC_REGISTER, T_WINDOW_RELIC_REGISTER_ERROR_SLOT_NOT_ENOUGH);
        else
            Logic.Items.RequestSetTimeInItmeSlot(relic.Idx);
        DetailPopups.CloseGoods(DetailPopups.Have);
    }

    /// <summary>
    /// Goes by the menu of the jewellery window on top: Enchant takes the jewel as socket info,
    /// Compose takes nothing, and the other menus insert it. Without that window JewelleryMenu is
    /// null and nothing is inserted, yet the goods popup still closes.
    /// </summary>
    private static void InsertJewel(Item jewel)
    {
        if (JewelleryMenu == WinJewellery.eMenuTabCategory.Enchant)
            Logic.Jewellery.SetEnchantSocketInfo(jewel);
        else if (JewelleryMenu is { } menu and not WinJewellery.eMenuTabCategory.Compose)
            (WorldScreen.TopWindow as WinJewellery)?.InsertJewel(jewel.Idx, menu);
        DetailPopups.CloseGoods(DetailPopups.Have);
    }

    /// <summary>
    /// HeldItem is read inside the callback, so one hook serves whichever item the popup shows when
    /// it is tapped.
    /// </summary>
    private void HookHeld(Button button, Action<Item> action) =>
        NodeOf(button)
            .OnTap(() =>
            {
                if (HeldItem is { } item)
                    action(item);
            });

    private void CloseWithEquipment()
    {
        DetailPopups.CloseEquipment();
        Close();
    }

    /// <summary>
    /// Meant for callbacks that can arrive after the popup has been destroyed, such as those for
    /// using an item or opening a box.
    /// </summary>
    private void CloseIfOpen()
    {
        if (!IsDestroyed)
            Close();
    }

    private void OnTouchSell(Item item)
    {
        var idx = item.Idx;
        // In the jewellery window's Enchant menu a jewel's amount is the count selected there;
        // otherwise it is the whole stack.
        var amount =
            item.IsJewel
            && WorldScreen.TopWindow
                is WinJewellery { CurrentMenuCategory: WinJewellery.eMenuTabCategory.Enchant } window
                ? window.GetSelectCount(idx)
                : item.ItemStack;
        // A stack of 1 goes straight to the confirmation and leaves this popup open. A stack of 5
        // closes the popups and asks for a number, which then reaches ConfirmSale as chosen.
        if (amount < 2)
        {
            ConfirmSale(idx, amount);
            return;
        }

        CloseWithEquipment();
        ItemPrompts
            .AskAmount(item, amount, chosen => ConfirmSale(idx, chosen))
            ?.SetTitle(
                T_WINDOW_BAG_SELL_ITEM.Text(),
                T_WINDOW_BAG_MESSAGE_SELL_AMOUNTSELECTOR_GUIDE.Text(),
                "",
                T_WINDOW_BAG_MESSAGE_SELL_AMOUNTSELECTOR_AMOUNT.Text()
            );
    }

    /// <summary>
    /// The order of the tests decides the target. Relics, limit breakers, growth materials and
    /// jewels are dealt with before the hero check, so SuitsHero is asked only of items that would
    /// go into a pocket.
    /// </summary>
    private void OnTouchEquip(Item item)
    {
        if (IsRelic(item.Data))
        {
            RegisterRelic(item);
        }
        else if (item.SubCategory == IC_Sub_LimitBreaker)
        {
            WorldScreen.Window<WinItemWork>()?.RegisterItem(item);
            CloseWithEquipment();
        }
        else if (
            item.SubCategory
            is IC_Sub_GrowthExpMaterial_Wea
                or IC_Sub_GrowthExpMaterial_Arm
                or IC_Sub_GrowthExpMaterial_Acc
                or IC_Sub_GrowthExpMaterial_Brooch
        )
        {
            WorldScreen.Window<WinEquipGrowth>()?.RegisterItem(item);
            CloseWithEquipment();
        }
        else if (item.IsJewel)
        {
            InsertJewel(item);
        }
        else if (!item.SuitsHero)
        {
            Prompts.Notice(T_MESSAGE_BOX_NOT_FOR_CLASS);
        }
        else
        {
            ChangePocket(bag => bag.EquipItem(item));
            DetailPopups.CloseGoods(DetailPopups.Worn);
        }
    }

    /// <summary>
    /// Outside the JewelleryBox menu the item leaves its pocket by item ID. Inside it the jewel is
    /// released by its index, and only if a slot of the box holds it; otherwise the tap does
    /// nothing and the popup stays open.
    /// </summary>
    private void OnTouchRelease()
    {
        if (
            WorldScreen.TopWindow
            is not WinJewellery { CurrentMenuCategory: WinJewellery.eMenuTabCategory.JewelleryBox } window
        )
        {
            ChangePocket(bag => bag.ReleasePocketItem(_itemInfoSlot.GetItemID()));
        }
        else if (Holdings.Bag.JewelleryBoxSlotDatas.Exists(slot => slot.jewelleryItemData.ItemIdx == GetItemIDX()))
        {
            window.ReleaseEquippedJewellery(GetItemIDX());
            Close();
        }
    }

    /// <summary>
    /// Closes the popup first, even when there is no bag window and the change is never run. The
    /// refreshes come last so that the bag shows the result of the change.
    /// </summary>
    private void ChangePocket(Action<WinBag> change)
    {
        Close();
        if (WorldScreen.Window<WinBag>() is not { } bag)
            return;

        change(bag);
        bag.RefreshInvenInfos();
        bag.RefreshConsumeEquipment();
    }

    private void OnTouchUse(Item item)
    {
        if (CooltimeManager.Instance.HasCoolTime(item.ZParamID))
            return;

        // The arms are tried from the top, so the special tickets must stay above the general
        // Consume arms. A consumable without an UnidentifiedItemInfo row is refused, and one with
        // a row is opened as a box. Items of other main categories match no arm and nothing
        // happens.
        switch (item.MainCategory, item.SubCategory)
        {
            case (IC_Main_UseItem, _):
                Control?.UseItemFromBag(item, _ => CloseIfOpen());
                break;
            case (IC_Main_Consume, IC_Sub_Hero_CustomizingTicket):
                Logic.Items.ReqUseChangeCustomizingItem();
                break;
            case (IC_Main_Consume, IC_Sub_Hero_RenameTicket):
                Logic.Items.ReqUseChangeHeroName();
                break;
            case (IC_Main_Consume, IC_Sub_Charge_Wing_Ether):
                CloseWithEquipment();
                Logic.Items.ReqUseItemEther(item);
                break;
            case (IC_Main_Consume, IC_Sub_SP_Reset_Ticket):
                CloseWithEquipment();
                Logic.Items.ReqUseItemResetSkillLevel();
                break;
            case (IC_Main_Consume, _) when Design.GetData_UnidentifiedItemInfo(item.ZParamID) is null:
                Prompts.Tell(T_REFUSED_NOT_THIS_ITEM);
                break;
            case (IC_Main_Consume, _):
                OpenBox(item);
                break;
        }
    }

    /// <summary>
    /// The bag's reward choice comes first, and a missing bag window counts as a no. After that a
    /// single box is requested at once, with the popup left open until the callback, while a stack
    /// closes the popups and asks for a number, preset to 1.
    /// </summary>
    private void OpenBox(Item box)
    {
        var idx = box.Idx;
        if (WorldScreen.Window<WinBag>()?.OpenRewardChoiceWig(idx) == true)
        {
            CloseWithEquipment();
        }
        else if (box.ItemStack == 1)
        {
            Logic.Items.RequestOpenUnknownBox(0, idx, 1, CloseIfOpen);
        }
        else
        {
            CloseWithEquipment();
            ItemPrompts
                .AskAmount(box, box.ItemStack, chosen => Logic.Items.RequestOpenUnknownBox(0, idx, chosen, null))
                ?.SetAmount(1);
        }
    }

    private void OnTouchUniqueCraft(Item item)
    {
        // This popup closes whatever happens next, but the equipment popup closes only if the work
        // window opened.
        Close();
        if (Logic.Items.OpenItemWorkWindow(WinItemWork.eTabCategory.UniqueCraft, item))
            DetailPopups.CloseEquipment();
    }

    private void OnTouchExchangeImmortalDB(Item item)
    {
        Close();
        WorldScreen.Window<WinExchange>()?.RegisterItem(item);
    }
}
