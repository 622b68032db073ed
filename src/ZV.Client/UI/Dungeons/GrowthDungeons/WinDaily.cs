/*
 * Shows a dungeon list per weekday, lets the player browse all days and allows entry only on
 * today's. OnCreate gives each day entry its dungeons; ShowList marks today and selects it, and
 * tapping a day runs the same selection. _curDay is the day last drawn as today and _shownDay the
 * one being browsed; their equality decides IsInSeason. While the window updates, a change of day
 * rebuilds the display.
 */
using DailyOrder = ZParam3.ZParamData_Ziv.DailyOrder;

namespace ZV.UI;

/// <summary>Each day of the week has its own dungeons; only today's can be entered.</summary>
public sealed class WinDaily()
    : TicketDungeonWindow(ID, DungeonType.Daily, ContentName.CN_Daily, CurrencyType.GolemTicket, UpdateType.Update),
        IWindow
{
    private List<DailyDungeonInfo> _dailyInfoList = [];
    private DailyOrder _curDay;
    private DailyOrder _shownDay;
    private Ticker _dateCheckTimer = Ticker.Due;

    public static WinID ID => WinID.Daily;

    protected override bool IsInSeason => _shownDay == _curDay;

    // By the server's clock, unlike the gate on the map and the way to a material. That is meant.
    private static DailyOrder Today => DailyOrder.Day_1st + (int)Me.TimeContainer.ServerNow.DayOfWeek;

    public override void update(float elapsed_time)
    {
        // The clock goes before the windows do when the world is left.
        if (!IsOffered || Me.TimeContainer is null || !_dateCheckTimer.Ticks(elapsed_time, 1))
            return;

        // When the server's day changes, the new day is selected, even if the player was browsing
        // another one.
        if (Today != _curDay)
            ShowList();
        _dailyInfoList.ForEach(day => day.ShowTimeLeft(Me.TimeContainer.ServerNow));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (index, day) in _dailyInfoList.Index())
        {
            // List order matters: DayOfWeek starts at Sunday = 0, so the first entry is Sunday's.
            // On a Wednesday, Today is Day_1st + 3, the fourth entry.
            var order = DailyOrder.Day_1st + index;
            day.Init(order, Offered(Rows.Where(row => row.ContentsOpenParam == (int)order)), _select_DailyOrder);
        }
    }

    protected override void ShowList()
    {
        (_curDay, _dateCheckTimer) = (Today, Ticker.Due);
        _dailyInfoList.ForEach(day => day.RefreshUI(_curDay));
        _select_DailyOrder(_curDay);
    }

    /// <summary>
    /// Compares with the clock rather than _curDay, so a change of day not yet noticed by update
    /// still blocks entry.
    /// </summary>
    protected override void Enter()
    {
        if (_shownDay == Today)
            base.Enter();
        else
            Prompts.Notice(T_MB_MESSAGE_DUNGEON_ERROR_CONDITION_TITLE, T_MB_MESSAGE_DUNGEON_ERROR_CONDITION);
    }

    private void _select_DailyOrder(DailyOrder order)
    {
        _shownDay = order;
        foreach (var day in _dailyInfoList)
        {
            day.SetSelect(day.DailyOrderCheck(order));
            day.RefreshBadge();
        }

        var dungeons = _dailyInfoList.Find(day => day.DailyOrderCheck(order))?.GetDungeonList() ?? [];
        _wigDungeonList.Clear();
        _wigDungeonList.SetDungeonList(dungeons, OnSelectDungeon);
        // Prefers the last unlocked dungeon: with four listed and the first two unlocked, the
        // second is chosen. If none is unlocked the first is taken.
        Select(dungeons.LastOrDefault(id => DungeonEntry.IsUnlocked(id), dungeons.FirstOrDefault()));

        // Today's dungeons have now been seen.
        if (!IsInSeason || !dungeons.Exists(id => BadgeManager.Contain(BadgeType.Dungeon_Daily, (long)id)))
            return;

        // The day marks were refreshed above, before this removal, so they were drawn from the
        // entries as they stood until now.
        dungeons.ForEach(id => BadgeManager.RemoveBadge(BadgeType.Dungeon_Daily, (long)id));
        BadgeManager.SaveData(BadgeType.Dungeon_Daily);
        Me.DungeonManager.RefreshBadge();
    }
}
