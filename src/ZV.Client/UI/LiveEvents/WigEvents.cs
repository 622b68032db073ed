namespace ZV.UI;

/// <summary>The page of one live event.</summary>
public abstract class WigEvents() : Widget(UpdateType.Update)
{
    private EventWidgetType _widgetType = EventWidgetType.None;

    public enum EventWidgetType
    {
        None,
        MonthAttend,
        WeeklyAttend,
        ConnectedTime,
        Mission,
        Offline,
        Shop,
        AllianceMove,
        Accumulate,
        Jumping,
        Coupon,
        BattlePowerRanking,
    }

    public EventWidgetType WidgetType => _widgetType;

    public EventType Type { get; private set; }

    public int EventID { get; private set; }

    protected Action? RefreshBadges { get; private set; }

    public void SetEventData(EventType event_type, int event_id) => (Type, EventID) = (event_type, event_id);

    public void SetBadgeCallback(Action? callback) => RefreshBadges = callback;

    /// <summary>Draws the event; <paramref name="initTab"/> says that its tab has just been chosen.</summary>
    public virtual void Refresh(bool initTab) { }

    public virtual void Clear() =>
        Array.ForEach(GetComponentsInChildren<EventSlot>(includeInactive: true), slot => slot.Clear());

    public override void update(float elapsed_time) { }

    /// <summary>For the answer to a claim, which may come when the page is gone.</summary>
    protected Action AfterClaim(Action show) =>
        () =>
        {
            if (!IsDestroyed)
                show();
            RefreshBadges?.Invoke();
        };
}
