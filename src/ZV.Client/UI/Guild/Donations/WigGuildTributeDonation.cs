/*
 * Lets the player pick tribute items from the bag, tab by tab, and shows what the guild's pool
 * would reach with them. OpenTributeDonation opens the popup, ties the panel of chosen items to
 * the grid and starts on the weapon tab. A touched slot is added or taken out, through an amount
 * prompt or a limit question where needed, and ShowChoice then redraws the panel, the slot and the
 * total. The choice is held in the shared bag's selection and the amounts in wigItemTribute, so
 * both must be changed together.
 */
namespace ZV.UI;

/// <summary>The items of the bag that are worth something as tribute, to be picked from.</summary>
public sealed class WigGuildTributeDonation : Popup
{
    private readonly TabSorts<BagTab> _sorts = new();
    private readonly List<long> _listQuickSlotItemIDX = [];
    /// <summary>
    /// Must stand in BagTab order, because a tab's position in the list is cast to its category.
    /// </summary>
    private List<SceneObject> _tabs = [];
    private WigItemTribute wigItemTribute = null!;
    private WigHaveItemArea wigHaveItemArea = null!;
    private Label _addedTributePoint = null!;
    private BagTab _curTabCategory;

    private static ItemContainer Bag => Holdings.Bag;

    /// <summary>
    /// The grid is built last, once the panel's Open has cleared the former choice, so that the
    /// slots are drawn against an empty one. The panel gets this popup's Close as its own close
    /// callback.
    /// </summary>
    public void OpenTributeDonation()
    {
        Open();
        _tabs[(int)BagTab.Weapon].TurnOn();
        wigHaveItemArea.IsItemSelectMode = true;
        wigItemTribute.SetRefreshHaveItemAreaCallback(BuildHaveItemGrid);
        wigItemTribute.Open(Close);
        _ChangeTabCategory(BagTab.Weapon);
    }

    public void SetRefreshTributeStateCallback(Action? callback) =>
        wigItemTribute.SetRefreshTributeStateCallback(callback);

    public override void Close()
    {
        // The selection belongs to the shared bag, so a Close on a popup that is already shut must
        // leave it alone.
        if (IsOpen())
            Bag.ClearSelectItemList();
        base.Close();
    }

    public void RefreshInvenInfos() => BuildHaveItemGrid();

    public void BuildHaveItemGrid()
    {
        var front = ItemPrompts.PocketedOn(_curTabCategory);
        _listQuickSlotItemIDX.Replace(front.ConvertAll(item => item.Idx));
        // Pocketed items come first and are taken out of the sorted rest so that none appears
        // twice; the filter on value below keeps that order.
        var items = Bag.GetAllItemsByCategory(_curTabCategory).FindAll(item => !front.Contains(item));
        items = _sorts.Sort(_curTabCategory, items, newFirst: true, breakCount: _curTabCategory == BagTab.Jewelry);
        wigHaveItemArea.SetSlotCallback(_SlotTouchCallbackInHaveItemArea, _SlotRefreshCallbackInHaveItemArea);
        wigHaveItemArea.BuildHaveItemGrid(front.Concat(items).Where(item => item.Data.TributeValue > 0).ToList());
        wigHaveItemArea.SetBagSize(Bag.GetHaveItemCount(), Holdings.Of(CurrencyType.InventorySize), false);
        _SetAddedTributePoint();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, tab) in _tabs.Index())
            tab.HookTab(() => _ChangeTabCategory((BagTab)index));
    }

    private void _ChangeTabCategory(BagTab tab)
    {
        _curTabCategory = tab;
        wigItemTribute.SetCurrentTab(tab);
        wigHaveItemArea.ResetScrollViewPosition();
        BuildHaveItemGrid();
        Logic.Items.RefreshBagBadge();
    }

    private void _SetAddedTributePoint()
    {
        // Capped at the pool's maximum: with 900 in the pool, 300 chosen and a maximum of 1000, it
        // shows 1000 in the added colour. A full pool stays white, as the total cannot rise.
        var total = Math.Min(
            Me.GuildContainer.GuildTributePoint + (long)wigItemTribute.Points,
            SharedConstants.GUILD_TRIBUTE_POINT_MAX
        );
        _addedTributePoint.Text = Formats.OutOf(total, SharedConstants.GUILD_TRIBUTE_POINT_MAX);
        _addedTributePoint.Tint = total > Me.GuildContainer.GuildTributePoint ? Formats.Added : Formats.White;
    }

    private void _SlotRefreshCallbackInHaveItemArea(ItemSlot slot, Item item)
    {
        slot.ShowOwned(item);
        if (_listQuickSlotItemIDX.Contains(item.Idx))
            slot.SetNowEquip(true);
        slot.StartCoolTime();
        slot.SetDimmed(wigItemTribute.RefusalOf(item) is not null);
        slot.SetChecked(Bag.IsContainSelectItemList(item.Idx));
        slot.SetBadge(BadgeState.Hide);
        if (item.IsEquipped() || !item.SuitsHero)
            slot.SetStatIncrement(false);
    }

    private void _SlotTouchCallbackInHaveItemArea(ItemSlot slot, Item item)
    {
        if (wigItemTribute.Refuses(item))
            return;

        if (Bag.IsContainSelectItemList(item.Idx))
        {
            Bag.RemoveSelectItem(item.Idx);
            wigItemTribute.RemoveStackableItemData(item.Idx);
            ShowChoice(item);
        }
        else if (item.ItemStack < 2)
        {
            _TributeItemDonation(item, 1);
        }
        else
        {
            AskHowMany(item);
        }
    }

    private void AskHowMany(Item item)
    {
        var selector = ItemPrompts.AskAmount(item, item.ItemStack);
        selector?.SetCallbackGuildTributeTouchOK(_TributeItemDonation);
        selector?.SetTitle(
            T_WINDOW_TITEL_TRIBUTE_ITEM.Text(),
            T_WINDOW_GUILD_MESSAGE_TRIBUTE_ITEM_AMOUNTSELECTOR_GUIDE.Text(),
            "",
            T_WINDOW_GUILD_MESSAGE_TRIBUTE_ITEM_AMOUNTSELECTOR.Text()
        );
    }

    /// <summary>
    /// Asks first when the choice would pass today's allowance: with 80 points chosen and 100 left,
    /// three items worth 10 make 110 and bring the question, while two make exactly 100 and are
    /// added at once. The cast to long keeps a large product from overflowing.
    /// </summary>
    private void _TributeItemDonation(Item item, int count)
    {
        if (item.Data.TributeValue < 1)
            Prompts.Tell(T_SYSTEM_MESSAGE_TRIBUTE_ITEM_IMPOSSIBLE, Names.Item(item.ZParamID));
        else if (WigItemTribute.LeftToday < 0)
            Prompts.Notice(T_POPUP_GUILD_TRIBUTE_ITEM_DAILY_LIMIT);
        else if (wigItemTribute.Points + (long)item.Data.TributeValue * count > WigItemTribute.LeftToday)
            Prompts.Ask(
                T_COMMON_NOTICE,
                T_POPUP_GUILD_TRIBUTE_POINT_WHOLE_LIMIT,
                () => _ItemTributeUpdate(item, count)
            );
        else
            _ItemTributeUpdate(item, count);
    }

    private void _ItemTributeUpdate(Item item, int count)
    {
        // Checked before anything is stored, so that a refused item leaves neither a count nor a
        // selection behind.
        if (Bag.GetSelectItemList().Count >= SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_DONT_SELECT_MORE, SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX);
            return;
        }
        wigItemTribute.AddStackableItemData(item.Idx, count);
        Bag.AddSelectItem(item.Idx);
        ShowChoice(item);
    }

    private void ShowChoice(Item changed)
    {
        wigItemTribute.Refresh();
        wigHaveItemArea.RefreshSlot(changed.Idx);
        _SetAddedTributePoint();
    }
}
