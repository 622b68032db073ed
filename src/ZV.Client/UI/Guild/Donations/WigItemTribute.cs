using Shared;
using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The items picked as tribute, what they are worth, and the button that gives them.</summary>
public sealed class WigItemTribute : Widget
{
    private const string TRIBUTE_ICON_NAME = "ETC/ETC_guild_Tributepoint";
    private const int Columns = 4;
    private const int RowsInView = 3;

    private readonly Dictionary<long, int> _stackItemDict = [];
    private SceneObject _button_GradeSell = null!;
    private SceneObject _button_Sell = null!;
    private SceneObject _button_close = null!;
    private SceneObject _button_selectCancel = null!;
    private WigHaveItemArea _wigHaveArea = null!;
    private SceneObject _guide = null!;
    private Label _subGuideLabel = null!;
    private Label _tributeDailyNumber = null!;
    private Label _totalCount = null!;
    private Label _totalPrice = null!;
    private bool _isGradeSell;
    private BagTab _currentTab;
    private Action? _closeCallback;
    private Action? _refreshHaveItemAreaCallback;
    private Action? _refreshTributeStateCallback;

    /// <summary>The points that the player may still give in items today.</summary>
    public static int LeftToday => DailyLimit - GivenToday;

    public int Points => Chosen.Sum(item => item.Data.TributeValue * UnitsOf(item));

    private static ItemContainer Bag => Holdings.Bag;
    private static int DailyLimit => WigGuildTribute.TermsOf(CostType.CT_Item).DailyLimit;
    private static int GivenToday => WigGuildTribute.GivenToday(TributeCostType.Item);
    private static List<Item> Chosen =>
        [.. Bag.GetSelectItemList().Select(idx => Bag.GetItemByIdx(idx)).OfType<Item>()];

    public void Open(Action? closeCallback)
    {
        ClearChoice();
        this.SetShown(true);
        _closeCallback = closeCallback;
        Refresh();
    }

    public void Close()
    {
        this.SetShown(false);
        _closeCallback?.Invoke();
    }

    public void SetCurrentTab(BagTab tab) => _currentTab = tab;

    public void SetRefreshHaveItemAreaCallback(Action? callback) => _refreshHaveItemAreaCallback = callback;

    public void SetRefreshTributeStateCallback(Action? callback) => _refreshTributeStateCallback = callback;

    public Dictionary<long, int> GetStackableItemData() => _stackItemDict;

    public void AddStackableItemData(long itemIdx, int count) => _stackItemDict[itemIdx] = count;

    public void RemoveStackableItemData(long itemIdx) => _stackItemDict.Remove(itemIdx);

    public void Refresh()
    {
        foreach (var worthless in Chosen.Where(item => item.Data.TributeValue < 1))
            Bag.RemoveSelectItem(worthless.Idx);
        var (items, points) = (Chosen, Points);
        ShowItems(items);
        _tributeDailyNumber.Text = OutOf(GivenToday + points, DailyLimit);
        _totalCount.Text = T_WINDOW_BAG_MESSAGE_SELL_TOTAL_COUNT.Text(Formats.Grouped(items.Count));
        _totalPrice.Text = Formats.Grouped(points);
        if (_isGradeSell && points >= LeftToday)
            Prompts.Ask(T_COMMON_NOTICE, T_POPUP_GUILD_TRIBUTE_POINT_WHOLE_LIMIT, onYes: null, StartOver);
        _isGradeSell = false;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _button_GradeSell.OnTap(ChooseByGrade);
        _button_Sell.OnTap(Confirm);
        _button_close.OnTap(Close);
        _button_selectCancel.OnTap(StartOver);
        _subGuideLabel.Text = T_WINDOW_GUILD_MESSAGE_TRIBUTE_ITEM_LIMIT.Text(
            SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX
        );
    }

    private int UnitsOf(Item item) => _stackItemDict.GetValueOrDefault(item.Idx, item.ItemStack);

    private void ShowItems(List<Item> items)
    {
        var any = items.Count > 0;
        _button_Sell.SetUsable(any, ButtonFace.Plain, why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _wigHaveArea.SetShown(any);
        _button_selectCancel.SetActive(any);
        _guide.SetActive(!any);
        _button_close.SetActive(!any);
        _wigHaveArea.SetBagSize(items.Count, SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX, false);
        if (!any)
            return;

        _wigHaveArea.SetSlotCallback(TakeBack, Draw);
        _wigHaveArea.BuildHaveItemGrid(items);
        _wigHaveArea.FocusNewSlot(Math.Max(0, (items.Count - 1) / Columns + 1 - RowsInView));
    }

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
        _refreshWithHaveItemArea();
    }

    private void ClearChoice()
    {
        Bag.ClearSelectItemList();
        _stackItemDict.Clear();
    }

    private void StartOver()
    {
        ClearChoice();
        _refreshWithHaveItemArea();
    }

    private void _refreshWithHaveItemArea()
    {
        Refresh();
        _refreshHaveItemAreaCallback?.Invoke();
    }

    private void ChooseByGrade()
    {
        if (WorldScreen.Window<WinItemGradeSelector>() is not { } selector)
            return;

        selector.Init(
            onlyEquipment: false,
            _currentTab,
            SharedConstants.BAG_DECOMPOSE_SELL_SELECT_MAX - Bag.GetSelectItemList().Count,
            isTalismanData: false
        );
        selector.SetLabel(
            T_WINDOW_BAG_GRADESELECT.Text(),
            T_WINDOW_BAG_MESSAGE_GRADESELECT_SELL_INFO.Text(),
            T_WINDOW_BAG_MESSAGE_GRADESELECT_WARNING.Text()
        );
        selector.SetYesBtnCallback(() => _isGradeSell = true);
        selector.SetCloseCallback(_refreshWithHaveItemArea);
        selector.Open();
    }

    private void Confirm()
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
                ClearChoice();
                Logic.Guild.Req_GuildTributeInfo(OnGiven);
            }
        );
    }

    private void OnGiven()
    {
        _refreshWithHaveItemArea();
        _refreshTributeStateCallback?.Invoke();
        if (LeftToday <= 0)
            Close();
    }
}
