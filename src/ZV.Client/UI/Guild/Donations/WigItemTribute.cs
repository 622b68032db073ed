using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The items picked as tribute, what they are worth, and the button that gives them.</summary>
public sealed class WigItemTribute() : SelectionPanel(T_WINDOW_GUILD_MESSAGE_TRIBUTE_ITEM_LIMIT)
{
    private const string TRIBUTE_ICON_NAME = "ETC/ETC_guild_Tributepoint";
    private const int Columns = 4;
    private const int RowsInView = 3;

    private readonly Dictionary<long, int> _stackItemDict = [];
    private WigHaveItemArea _wigHaveArea = null!;
    private Label _tributeDailyNumber = null!;
    private Label _totalCount = null!;
    private Label _totalPrice = null!;
    private bool _isGradeSell;
    private BagTab _currentTab;
    private Action? _refreshTributeStateCallback;

    /// <summary>The points that the player may still give in items today.</summary>
    public static int LeftToday => DailyLimit - GivenToday;

    public int Points => Chosen.Sum(item => item.Data.TributeValue * UnitsOf(item));

    protected override int Limit => SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX;
    protected override int ChosenCount => Chosen.Count;

    private static ItemContainer Bag => Holdings.Bag;
    private static int DailyLimit => WigGuildTribute.TermsOf(CostType.CT_Item).DailyLimit;
    private static int GivenToday => WigGuildTribute.GivenToday(TributeCostType.Item);
    private static List<Item> Chosen =>
        [.. Bag.GetSelectItemList().Select(idx => Bag.GetItemByIdx(idx)).OfType<Item>()];

    public override void Open(Action? closeCallback)
    {
        ClearChosen();
        base.Open(closeCallback);
    }

    public void SetCurrentTab(BagTab tab) => _currentTab = tab;

    public void SetRefreshTributeStateCallback(Action? callback) => _refreshTributeStateCallback = callback;

    public Dictionary<long, int> GetStackableItemData() => _stackItemDict;

    public void AddStackableItemData(long itemIdx, int count) => _stackItemDict[itemIdx] = count;

    public void RemoveStackableItemData(long itemIdx) => _stackItemDict.Remove(itemIdx);

    public override void Refresh()
    {
        foreach (var worthless in Chosen.Where(item => item.Data.TributeValue < 1))
            Bag.RemoveSelectItem(worthless.Idx);
        base.Refresh();
        var points = Points;
        _tributeDailyNumber.Text = OutOf(GivenToday + points, DailyLimit);
        _totalCount.Text = T_WINDOW_BAG_MESSAGE_SELL_TOTAL_COUNT.Text(Formats.Grouped(ChosenCount));
        _totalPrice.Text = Formats.Grouped(points);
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

    protected override void ShowChosen(bool any)
    {
        var items = Chosen;
        _wigHaveArea.SetShown(any);
        _wigHaveArea.SetBagSize(items.Count, Limit, false);
        if (!any)
            return;

        _wigHaveArea.SetSlotCallback(TakeBack, Draw);
        _wigHaveArea.BuildHaveItemGrid(items);
        _wigHaveArea.FocusNewSlot(Math.Max(0, (items.Count - 1) / Columns + 1 - RowsInView));
    }

    protected override void ClearChosen()
    {
        Bag.ClearSelectItemList();
        _stackItemDict.Clear();
    }

    protected override void SetUp(WinItemGradeSelector selector)
    {
        selector.Init(onlyEquipment: false, _currentTab, Limit - Bag.GetSelectItemList().Count, isTalismanData: false);
        selector.SetLabel(
            T_WINDOW_BAG_GRADESELECT.Text(),
            T_WINDOW_BAG_MESSAGE_GRADESELECT_SELL_INFO.Text(),
            T_WINDOW_BAG_MESSAGE_GRADESELECT_WARNING.Text()
        );
        selector.SetYesBtnCallback(() => _isGradeSell = true);
    }

    private int UnitsOf(Item item) => _stackItemDict.GetValueOrDefault(item.Idx, item.ItemStack);

    private void Draw(ItemSlot slot, Item item)
    {
        slot.ShowOwned(item);
        if (item.ItemStack > 1)
            slot.SetCountLabel(UnitsOf(item));
    }

    private void TakeBack(ItemSlot slot, Item item)
    {
        Bag.RemoveSelectItem(item.Idx);
        RemoveStackableItemData(item.Idx);
        RefreshWithHaveItemArea();
    }

    private void Give()
    {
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
        if (LeftToday <= 0)
            Close();
    }
}
