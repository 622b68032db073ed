/*
 * Keeps the amount chosen of each stack, totals the tribute value against the daily allowance and
 * sends the gift. _stackItemDict holds amounts by item index beside the selection kept in the bag;
 * an item without an entry counts as its whole stack. Run asks for confirmation and Give sends the
 * request, after which the choice is cleared and the tribute info requested again. OnGiven then
 * redraws from the new figures and tells the tribute page through its callback.
 */
using Shared;

namespace ZV.UI;

/// <summary>The items picked as tribute, what they are worth, and the button that gives them.</summary>
public sealed class WigItemTribute()
    : ItemSelectionPanel(
        rowsInView: 3,
        T_WINDOW_GUILD_MESSAGE_TRIBUTE_ITEM_LIMIT,
        T_WINDOW_BAG_MESSAGE_GRADESELECT_SELL_INFO
    )
{
    private const string TRIBUTE_ICON_NAME = "ETC/ETC_guild_Tributepoint";

    private readonly Dictionary<long, int> _stackItemDict = [];
    private Label _tributeDailyNumber = null!;
    private Label _totalCount = null!;
    private Label _totalPrice = null!;
    private bool _isGradeSell;
    private Action? _refreshTributeStateCallback;

    /// <summary>The points that the player may still give in items today.</summary>
    public static int LeftToday => DailyLimit - GivenToday;

    /// <summary>
    /// Recomputed on each read. An item worth 5 with 3 recorded units adds 15; with no recorded
    /// count and a stack of 10 it adds 50.
    /// </summary>
    public int Points => Chosen.Sum(item => item.Data.TributeValue * UnitsOf(item));

    private static ItemContainer Bag => Holdings.Bag;
    private static int DailyLimit => WigGuildTribute.TermsOf(CostType.CT_Item).DailyLimit;
    private static int GivenToday => WigGuildTribute.GivenToday(TributeCostType.Item);

    public override void Open(Action? closeCallback)
    {
        ClearChosen();
        base.Open(closeCallback);
    }

    public void SetRefreshTributeStateCallback(Action? callback) => _refreshTributeStateCallback = callback;

    public Dictionary<long, int> GetStackableItemData() => _stackItemDict;

    public void AddStackableItemData(long itemIdx, int count) => _stackItemDict[itemIdx] = count;

    public void RemoveStackableItemData(long itemIdx) => _stackItemDict.Remove(itemIdx);

    /// <summary>
    /// A locked item is refused unless it is equipped; an equipped one is judged by the base rules
    /// alone.
    /// </summary>
    public override _ID_TextTable? RefusalOf(Item item) =>
        item.IsLock && !item.IsEquipped() ? T_WINDOW_ITEM_TRIBUTE_MESSAGE_WARNING : base.RefusalOf(item);

    public override void Refresh()
    {
        // Items worth nothing are dropped first, so that the totals below leave them out.
        foreach (var worthless in Chosen.Where(item => item.Data.TributeValue < 1))
            Bag.RemoveSelectItem(worthless.Idx);
        base.Refresh();
        var points = Points;
        _tributeDailyNumber.Text = Formats.OutOf(GivenToday + points, DailyLimit);
        _totalCount.Text = T_WINDOW_BAG_MESSAGE_SELL_TOTAL_COUNT.Text(Formats.Grouped(ChosenCount));
        _totalPrice.Text = Formats.Grouped(points);
        // Asked only on the refresh after a choice by grade was confirmed, as the flag is lowered
        // right below. Yes has no handler, so it keeps the choice.
        if (_isGradeSell && points >= LeftToday)
            Prompts.Ask(T_COMMON_NOTICE, T_POPUP_GUILD_TRIBUTE_POINT_WHOLE_LIMIT, onYes: null, StartOver);
        _isGradeSell = false;
    }

    protected override void Run()
    {
        if (Prompts.Show<MessageBoxUseCost>(eMessageBox.UseCost, T_WINDOW_GUILD_TRIBUTE_ITEM, "") is not { } box)
            return;

        var isValuable = Chosen.Exists(item => item.IsPrecious);
        box.init(
            TRIBUTE_ICON_NAME,
            Points,
            (
                isValuable
                    ? T_WINDOW_GUILD_TRIBUTE_MESSAGE_ITEM_GRADE_WARNING
                    : T_WINDOW_GUILD_TRIBUTE_MESSAGE_ITEM_INFO
            ).Text(),
            _totalCount.Text
        );
        box.SetButtons(Give);
    }

    protected override void ClearChosen()
    {
        base.ClearChosen();
        // Old counts must go with the choice, or an item chosen again without a count would be
        // given in its former amount.
        _stackItemDict.Clear();
    }

    protected override void SetUp(WinItemGradeSelector selector)
    {
        base.SetUp(selector);
        selector.SetYesBtnCallback(() => _isGradeSell = true);
    }

    protected override void Draw(ItemSlot slot, Item item)
    {
        base.Draw(slot, item);
        if (item.ItemStack > 1)
            slot.SetCountLabel(UnitsOf(item));
    }

    protected override void TakeOut(ItemSlot slot, Item item)
    {
        RemoveStackableItemData(item.Idx);
        base.TakeOut(slot, item);
    }

    private int UnitsOf(Item item) => _stackItemDict.GetValueOrDefault(item.Idx, item.ItemStack);

    private void Give()
    {
        // Copied into a list of its own, because the choice is emptied once the gift is done. A
        // shortfall against the bag's selection is logged, and the items found are still sent.
        var gifts = Chosen.ConvertAll(item => new TributeItemData { ItemIDX = item.Idx, stack = UnitsOf(item) });
        if (gifts.Count < Bag.GetSelectItemList().Count)
            Logger.error("없는 아이템에 대한 데이터 접근!! 길드 공물 대상으로 선택할 수 없습니다!!");
        Logic.Guild.Req_GuildTributeDonationPoint(
            TributeCostType.Item,
            gifts,
            () =>
            {
                ClearChosen();
                Logic.Guild.Req_GuildTributeInfo(OnGiven);
            }
        );
    }

    private void OnGiven()
    {
        RefreshWithHaveItemArea();
        _refreshTributeStateCallback?.Invoke();
        // Tested only after the info request, when GivenToday includes the gift just made.
        if (LeftToday <= 0)
            Close();
    }
}
