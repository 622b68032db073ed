/*
 * Builds a tab and a page for each running event that has a page template, and adds tabs for
 * promotions, which have no page. OnOpenWindow chains server requests and only the last answer
 * reaches Appear, which registers the refresh callbacks and calls _clearAndCreateUI. Choosing a
 * tab sets _current and asks the server again; the answer draws the page only if that event is
 * still current. Logic.Events.RefreshData is a shared flag that turns such an answer into a full
 * rebuild. Badges are redrawn separately by _refreshBadge, which the pages also call after a
 * claim.
 */
using Shared;

namespace ZV.UI;

/// <summary>The live events, a tab and a page for each.</summary>
public sealed class WinEvent() : WindowBase(ID), IWindow
{
    private Grid _grid_tab = null!;
    private SceneObject _prefab_tab = null!;
    private SceneObject _prefab_shop_tab = null!;
    private SceneObject _widgetsTrans = null!;
    private SceneObject _obj_noEvent = null!;
    private List<WigEvents> _widgetPrefabs = [];
    private Label _label_guide = null!;

    /// <summary>
    /// Keyed by type and ID together, so two events of one type keep separate tabs. Looking up an
    /// unknown event yields an empty pair, which is how _getWigEvents comes to return null.
    /// </summary>
    private readonly Dictionary<EventInfo, (SceneObject Tab, WigEvents Page)> _dic_events = [];
    private EventInfo? _current;

    /// <summary>
    /// The position in this list equals the promotion's index in PellquorEventList, as
    /// AddPromotions adds one tab per entry in order. _refreshBadge relies on that to find the
    /// badge.
    /// </summary>
    [Runtime]
    private readonly List<SceneObject> _pellquorTabs = [];

    public static WinID ID => WinID.Event;

    public void UpdatePurchasEventShopGoods(EventShopGoods goods)
    {
        // A purchase matters only while a shop page is the current one; otherwise nothing is
        // redrawn.
        if (_current is null || _getWigEvents(_current.EventType, _current.EventID) is not WigShop shop)
            return;

        shop.UpdatePurchasEventShopGoods(goods);
        _refreshBadge();
    }

    public WigEvents? _getWigEvents(EventType event_type, int event_id) =>
        _dic_events.GetValueOrDefault(new(event_type, event_id)).Page;

    // The window appears only once the server has said what is running.
    public override void OnOpenWindow()
    {
        // The requests run one after another: realm move, then promotions unless they are already
        // held, then attendance, whose answer calls Appear.
        Logic.Events.ReqGetAllianceMoveEventInfo(
            true,
            () =>
            {
                if (Me.EventContainer.CurrentPellquorEventInfo is null)
                    Logic.Events.ReqPellquorEventInfo(AskAttendance);
                else
                    AskAttendance();
            }
        );

        void AskAttendance() =>
            Network.ResponseLock.Insist(() =>
                Logic.Events.RefreshEventData(EventType.EventType_RegularAttend, _ => Appear())
            );
    }

    public override void OnCloseWindow()
    {
        // The callbacks are dropped so that later packets do not reach a closed window. The pages
        // are only cleared here; they stay in _dic_events until _clear discards them at the next
        // build.
        base.OnCloseWindow();
        (Logic.Events.RefreshUICallback, Logic.Events.ClearAndCreateUICallback) = (null, null);
        foreach (var (_, page) in _dic_events.Values)
            page.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Logic.Events.RefreshData = true;
    }

    private void Appear()
    {
        // It may have been closed, or another opened in its place, while the server was asked.
        if (IsDestroyed || m_wndManager.FindHistoryWindow(ID) < 0)
            return;

        base.OnOpenWindow();
        // Keeps an existing listener, so that a repeated Appear does not register the back key
        // twice.
        _escapeInfo ??= BackKey.Listen(this);
        (Logic.Events.RefreshUICallback, Logic.Events.ClearAndCreateUICallback) = (
            _refreshUIByPacket,
            _clearAndCreateUI
        );
        _clearAndCreateUI();
    }

    private void _refreshUIByPacket(EventType event_type, int event_id)
    {
        // A packet for an event other than the chosen one is ignored, badges included.
        if (_current != new EventInfo(event_type, event_id))
            return;

        // A page that is still hidden is waiting for its first _refreshTab, which will draw it, so
        // only a visible page is redrawn here.
        if (_getWigEvents(event_type, event_id) is { SceneObject.ActiveSelf: true } page)
            page.Refresh(false);
        _refreshBadge();
    }

    private void _clearAndCreateUI()
    {
        // The old pages and tabs must go first, or the rebuilt rows would be added to those
        // already in the grid.
        _clear();
        var events = Me
            .EventContainer.GetCurrentEvents()
            .Where(running =>
                running.EventType
                    is not (EventType.EventType_None or EventType.EventType_HotTimeBuff or EventType.EventType_Max)
            )
            .OrderBy(running => (running.EventType, running.EventID))
            .ToList();
        _obj_noEvent.SetActive(events.Count == 0);
        _label_guide.Text = "";
        if (events.Count == 0)
            return;

        events.ForEach(AddEvent);
        AddPromotions();
        _grid_tab.Reposition();
        _grid_tab.GetComponentInParent<ScrollView>()?.ResetPosition();
        // Lowered before _changeTab, whose answer rebuilds the window when the flag is up. Left
        // raised, each rebuild would ask again and each answer would rebuild again, without end.
        Logic.Events.RefreshData = false;
        // Events without a template never entered the dictionary. If that leaves it empty, the key
        // is null and no tab is chosen.
        if (_dic_events.Keys.FirstOrDefault() is { } first)
            _changeTab(first);
        _refreshBadge();
    }

    private SceneObject AddTab(SceneObject template, string name, string caption, Action touched)
    {
        var tab = _grid_tab.AddRow(template);
        tab.Name = name;
        tab.SetCaption(caption);
        tab.HookTab(touched);
        return tab;
    }

    private void AddEvent(EventInfo running)
    {
        var (type, id) = running;
        // The template is found by the kind of page, not by the event type itself. An event with
        // no match is logged and gets neither tab nor page.
        if (_widgetPrefabs.Find(page => page.WidgetType == EventTabs.KindOf(type)) is not { } template)
        {
            Logger.error("알수없는 이벤트 타입 : {0}", type);
            return;
        }

        var page = template.SceneObject.Instantiate(_widgetsTrans.Transform).GetComponent<WigEvents>()!;
        page.SceneObject.Name = $"{template.SceneObject.Name}_{type}";
        page.SetEventData(type, id);
        page.SetBadgeCallback(_refreshBadge);
        // The tab's action captures its own event, so a touch needs no lookup of which tab was
        // hit.
        _dic_events[running] = (
            AddTab(
                type == EventType.EventType_Shop ? _prefab_shop_tab : _prefab_tab,
                $"Tab_{type}_{id}",
                EventTabs.LabelOf(running),
                () => _touchTab(running)
            ),
            page
        );
    }

    private void AddPromotions()
    {
        foreach (
            var (index, promotion) in (Me.EventContainer.CurrentPellquorEventInfo?.PellquorEventList ?? []).Index()
        )
        {
            // An empty name counts as missing, so the caption falls from the player's language to
            // English and then to CustomViewID.
            string? NameIn(int language) =>
                promotion.NameTable.Find(pair => pair.First == language && !string.IsNullOrEmpty(pair.Second))?.Second;

            _pellquorTabs.Add(
                AddTab(
                    _prefab_tab,
                    $"Pellquor_{index}",
                    NameIn(Config.LanguageType) ?? NameIn((int)LanguageType.LT_English) ?? promotion.CustomViewID,
                    () =>
                    {
                        ZaltPromotion.showPellquorEvent(promotion.CustomViewID);
                        // Opening a promotion hides its badge, first in the stored state, then on
                        // this window's tabs and through Logic.Events.
                        Me.EventContainer.UpdatePellquorEventBadge(index, BadgeState.Hide);
                        _refreshBadge();
                        Logic.Events.RefreshBadge();
                    }
                )
            );
        }
    }

    /// <summary>
    /// Chooses a tab from code, when the window is built, while _touchTab answers the player. Only
    /// this path looks at RefreshData, so only here can an answer cause a rebuild.
    /// </summary>
    private void _changeTab(EventInfo running)
    {
        _current = running;
        _dic_events[running].Tab.TurnOn();
        if (Logic.Events.IsCloseEvent(running.EventType, running.EventID, false))
            return;

        Logic.Events.RefreshEventData(
            running.EventType,
            _ =>
            {
                // The answer may come after the window has closed or another tab was touched;
                // drawing it would then replace the page the player is looking at.
                if (!IsActive() || _current != running)
                    return;

                if (Logic.Events.RefreshData)
                    _clearAndCreateUI();
                else
                    _refreshTab(running);
            }
        );
    }

    private void _touchTab(EventInfo running)
    {
        _current = running;
        // For this type the touch itself clears the badge, without waiting for the server's
        // answer.
        if (running.EventType == EventType.EventType_Alliance_Change)
        {
            Me.EventContainer.UpdateEventBadge(running.EventType, 0, BadgeState.Hide);
            _refreshBadge();
            Logic.Events.RefreshBadge();
        }

        Logic.Events.RefreshEventData(
            running.EventType,
            _ =>
            {
                // Drops late answers: if A and then B are touched, A's answer finds _current at B
                // and draws nothing.
                if (
                    IsActive()
                    && _current == running
                    && !Logic.Events.IsCloseEvent(running.EventType, running.EventID, true)
                )
                    _refreshTab(running);
            }
        );
    }

    private void _refreshTab(EventInfo running)
    {
        // Hides the other pages before the chosen one is refreshed, so at most one is visible.
        foreach (var (shown, (_, page)) in _dic_events)
            page.SetShown(shown == running);
        _label_guide.Text = EventTabs.GuideOf(running.EventType);
        _getWigEvents(running.EventType, running.EventID)?.Refresh(true);
    }

    private void _refreshBadge()
    {
        // Pages hold this method as their badge callback, and AfterClaim invokes it even when the
        // page is gone, so it may run after the window was destroyed.
        if (IsDestroyed)
            return;

        foreach (var ((type, id), (tab, _)) in _dic_events)
            tab.GetComponentInChildren<BadgeItem>()?.SetBadge(Me.EventContainer.GetEventBadge(type, id));
        foreach (var (index, tab) in _pellquorTabs.Index())
            tab.GetComponentInChildren<BadgeItem>()?.SetBadge(Me.EventContainer.GetPellquorEventBadge(index));
    }

    private void _clear()
    {
        // The pages are discarded while the dictionary still refers to them; emptying it first
        // would leave them in the scene with nothing pointing at them.
        foreach (var (_, page) in _dic_events.Values)
        {
            page.Remove();
            page.SceneObject.DiscardNow();
        }

        _grid_tab.RemoveRows();
        _pellquorTabs.Clear();
        _dic_events.Clear();
    }
}
