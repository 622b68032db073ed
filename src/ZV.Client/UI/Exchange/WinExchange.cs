/*
 * Runs the exchange window, showing the one widget that serves the current tab and routing items
 * and results to it. Opening the window and touching a tab both go through ChangeTab, which
 * settles the sub-category and switches the widgets. Redraw and the result methods choose by the
 * same TabCategory, and a result of the wrong kind for the tab is logged instead of shown. Apart
 * from that, the window marks the dragon blood tab while a synthesis event runs, from notices it
 * follows between OnCreate and OnDestroy.
 */
namespace ZV.UI;

/// <summary>
/// The exchange: a tab for equipment, one for dragon blood, one for materials and one for each kind of piece.
/// </summary>
public sealed class WinExchange() : WindowBase(ID), IWorkWindow, IWindow
{
    private const int Equipment = (int)IC_Sub_None;
    private const int DragonBlood = (int)IC_Sub_Unique_DragonBlood;
    private const int Materials = (int)IC_Sub_BloodStone;

    private WigExchangeEquipAndImmortalDB _wigExchangeEquipmentAndImmortalDB = null!;
    private WigExchangeEtc _wigExchangeEtc = null!;
    private WigExchangeEtcMaterial _wigExchangeMaterial = null!;
    private WigExchangeEtcResult _wigExchaneEtcResult = null!;
    private List<SceneObject> _TopTabObjs = [];
    private List<BadgeItem> _topTabBadges = [];
    private SceneObject _nowEvent = null!;
    private SceneObject _ObjBackShield = null!;
    private int? _tabCategory;

    public static WinID ID => WinID.Exchange;

    /// <summary>The item sub-category that the current tab trades in.</summary>
    public int TabCategory
    {
        // Until a tab is set, the first row of the tab table decides, and Equipment stands in if
        // there is no such row.
        get => _tabCategory ?? Design.GetData_ItemExchangeTabBase(0)?.TabCategoryType ?? Equipment;
        set => _tabCategory = value;
    }

    protected override Followed[] Follows => [Holdings.Bag, CurrencyType.Gold];

    private bool ShowsEquipment => TabCategory is Equipment or DragonBlood;

    /// <param name="byAuto">Not by the player's touch: the tab buttons follow, and the chosen piece is kept.</param>
    public void ChangeTab(int subCategory, bool byAuto)
    {
        // Equipment falls under the default arm of IsOffered, so the fallback needs no check of
        // its own.
        if (!IsOffered(subCategory))
            subCategory = Equipment;
        TabCategory = subCategory;
        // Has to come before the widgets are switched, because WigExchangeEtc.SetActive reads the
        // target for its list and focus. When byAuto is true, as on opening, a target set
        // beforehand survives.
        if (!byAuto)
            WigExchangeEtc.TargetZParam = 0;
        // Just one of the three calls gets true: the first for Materials, the last for Equipment
        // and DragonBlood, and the middle one for other sub-categories.
        _wigExchangeMaterial.SetActive(subCategory == Materials);
        _wigExchangeEtc.SetActive(!ShowsEquipment && subCategory != Materials, (ItemSubCategory)subCategory);
        _wigExchangeEquipmentAndImmortalDB.SetActive(ShowsEquipment, (ItemSubCategory)subCategory);
        if (!byAuto)
            return;
        // TurnOn takes the row's Index as the place of a button, so there must be at least as many
        // buttons as rows. With fewer, the tab's widget is still shown and only the buttons are
        // left as they were.
        if (_TopTabObjs.Count < Design.GetAllData_ItemExchangeTabBase().Count)
            Logger.error("교환소 탭 자동 선택하려는데 고정탭 갯수가 테이블 데이터 갯수보다 적다.");
        else
            _TopTabObjs.TurnOn(TabOf(subCategory));
    }

    public void SetShield(bool bEnable) => _ObjBackShield.SetActive(bEnable);

    public void RegisterItem(Item registerItem)
    {
        var widget = _wigExchangeEquipmentAndImmortalDB;
        // Does nothing unless the equipment widget is on view. The item is registered in the
        // callback, since CheckItemState may ask the player first. Growth counts from level 2 or
        // from any experience: level 1 with 0 experience is not grown.
        if (widget.SceneObject.ActiveInHierarchy)
            widget.CheckItemState(
                registerItem.SubGrade,
                registerItem.EnchantLV,
                registerItem.BreakLimitCount,
                registerItem.HasJewel,
                () => widget.SetExchangeInfo(registerItem),
                registerItem.GrowthAttributeDataList.Exists(growth =>
                    growth is { GrowthLevel: > 1 } or { GrowthExp: > 0 }
                )
            );
    }

    public void ShowExchangeResult(int gainAmount)
    {
        // The piece received is not passed in but read from the static target, which must
        // therefore still be set when the effect ends.
        if (ShowsEquipment)
            ReportWrongTab();
        else
            _wigExchaneEtcResult.SetData(WigExchangeEtc.TargetZParam, gainAmount);
    }

    public void ShowExchangeResult(Item? receivedItem)
    {
        if (ShowsEquipment)
            _wigExchangeEquipmentAndImmortalDB.ShowExchangeResult(receivedItem, TabCategory == DragonBlood);
        else
            ReportWrongTab();
    }

    public void ShowMaterialResult(Data_Item goods, int count) => _wigExchaneEtcResult.SetData(goods.ID, count);

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // A shield left up from an earlier exchange would otherwise cover the newly opened window.
        SetShield(false);
        ChangeTab(TabCategory, true);
        foreach (var type in Enum.GetValues<ProbControlType>())
            OnEventChanged(Me.EventContainer.GetEventProbData(type));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _TopTabObjs.Index())
        {
            var row = Design.GetData_ItemExchangeTabBase(i);
            // The place of a button is the key of its table row. A button without a row is hidden
            // and gets no caption or touch handler.
            tab.SetActive(row is not null && IsOffered(row.TabCategoryType));
            if (row is null)
                continue;

            tab.SetCaption(Names.ExchangeTab(i));
            tab.HookTab(() => ChangeTab(row.TabCategoryType, false));
        }
        // These events are static and would keep calling a destroyed window, so OnDestroy must
        // remove the same two handlers.
        BadgeManager.Action_EventProb_Reset += OnEventReset;
        BadgeManager.Action_EventProb_Change += OnEventChanged;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        BadgeManager.Action_EventProb_Reset -= OnEventReset;
        BadgeManager.Action_EventProb_Change -= OnEventChanged;
    }

    protected override void Redraw()
    {
        if (ShowsEquipment)
            _wigExchangeEquipmentAndImmortalDB.RedrawIfShown();
        else if (TabCategory == Materials)
            _wigExchangeMaterial.Redraw();
        else
            _wigExchangeEtc.Redraw();
    }

    private static void ReportWrongTab() => Logger.error("현재 탭에 맞지 않는 ShowExchangeResult()를 호출!!!");

    private static int TabOf(int category) =>
        Design.GetAllData_ItemExchangeTabBase().Values.FirstOrDefault(row => row.TabCategoryType == category)?.Index
        ?? -1;

    private static bool IsOffered(int category) =>
        category switch
        {
            Materials => ContentsGate.IsOffered(ContentName.CN_ItemExchange_ETC),
            DragonBlood => ContentsGate.IsOffered(ContentName.CN_ItemExchange_DragonBlood),
            _ => true,
        };

    private void OnEventReset() => ShowEvent(false);

    private void OnEventChanged(BadgeManager.EventProbData? notice)
    {
        // A null notice fails the pattern, so Active is read only from a real one. Other event
        // types leave the mark untouched.
        if (
            notice?.EventType
            is ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_1
                or ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_2
                or ProbControlType.ProbControlType_ImmortalDragonBloodSynthesis_3
        )
            ShowEvent(notice.Active);
    }

    private void ShowEvent(bool running)
    {
        // TabOf gives -1 when the table has no dragon blood row. ElementAtOrDefault then yields
        // null, and the badge is skipped.
        _topTabBadges.ElementAtOrDefault(TabOf(DragonBlood))?.SetActiveEventProbBadge(running);
        _nowEvent.SetActive(running);
    }
}
