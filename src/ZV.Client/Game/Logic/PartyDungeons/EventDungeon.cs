/*
 * Works out which live events have an open dungeon and turns each into the data its window shows.
 * Events joins the server's event statuses with the design rows, and the badge, the button and
 * GetEventDungeonData all build on it. What the player was already told, and the stage played
 * last, are kept in Preferences under keys made by KeyOf. Reading the window data also updates
 * those marks, so it is not a plain query. A status change reaches the screen through the callback
 * that prepare registers.
 */
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// The dungeons of live events: which are open, their stages, and what the player has yet to be told.
/// </summary>
public static partial class EventDungeon
{
    private const string LastOpenKey = "last_open_event_dungeon_stage";
    private const string AllClearKey = "all_clear_event_dungeon_stage";
    private const string LastPlayKey = "last_play_event_dungeon_stage";

    /// <summary>
    /// Stored as a number, and a missing entry reads as 0, which is Check, so the order of these
    /// values must stay. Clearing the last stage moves Check to Show, telling the player moves Show
    /// to Hide, and SetAllClearDungeon leaves Hide as it is.
    /// </summary>
    public enum AllClearNoticeType
    {
        Check,
        Show,
        Hide,
    }

    public static PairIDInfo CurrentPairIDInfo { get; } = new();

    /// <summary>
    /// Needs both an open event and at least one event ticket. The badge and the button share this
    /// test, so they agree whenever both are refreshed.
    /// </summary>
    private static bool IsPlayable => IsExistsOpenEventDungeon() && Holdings.Of(CurrencyType.EventTicket) > 0;

    public static void prepare()
    {
        Me.CollaboEventContainer.AddEventCallback(_RefreshEventStatusCallback);
        CurrentPairIDInfo.ClearUnlessReconnecting();
    }

    public static void _ClearData() => CurrentPairIDInfo.Clear();

    public static bool IsExistsOpenEventDungeon() => Events().Any(each => each.Status.IsOpen);

    public static bool IsChangeEventDungeonState() => Events().Any(each => each.Status.IsStateChangeNotification);

    /// <summary>Each notice in the list is given once: asking marks it as seen.</summary>
    public static List<EventDungeonData> GetEventDungeonData() =>
        [
            .. Events()
                .Where(each => each.Status.IsOpen)
                .Select(each => DataOf(each.Row))
                .OfType<EventDungeonData>()
                .OrderByDescending(data => data.IsEnterable)
                .ThenBy(data => data.EventDungeonIndex),
        ];

    /// <summary>An event is cleared with its last stage.</summary>
    public static void SetAllClearDungeon(_ID_DungeonInfo dungeonId)
    {
        // Returns early when the dungeon belongs to no event, or when its event has a stage of
        // higher order. With orders 1, 2 and 3, clearing 2 stops here and clearing 3 goes on.
        var stages = Design.GetAllData_EventDungeonGroupInfo().Values;
        if (
            stages.FirstOrDefault(row => row.DungeonInfoID == (int)dungeonId) is not { } stage
            || stages.Any(row => row.EventDungeonIndex == stage.EventDungeonIndex && row.Order > stage.Order)
        )
            return;

        var key = KeyOf(AllClearKey, stage.EventDungeonIndex);
        // Hide means that the notice was given, so clearing the last stage again does not bring it
        // back.
        if (Preferences.GetInt(key, 0) != (int)AllClearNoticeType.Hide)
            Preferences.SetInt(key, (int)AllClearNoticeType.Show);
    }

    public static void RefreshEventDungeonUI()
    {
        RefreshBadge();
        RefreshButton();
    }

    public static void SetMainMenuBadge(BadgeState state) => WorldScreen.Menu?.SetBadge(WinID.EventDungeon, state);

    private static void RefreshBadge() => SetMainMenuBadge(BadgeState.Of(awaits: IsPlayable));

    private static void RefreshButton() => WorldScreen.Widget<WigModeIcon>()?.SetEnableEventDungeonBtn(IsPlayable);

    private static void _RefreshEventStatusCallback()
    {
        // With no main screen nothing is refreshed or announced by this call.
        if (WorldScreen.Main is null)
            return;

        // The badge and the window are handled once, however many events changed; the loop below
        // then gives each changed event its own message.
        if (IsChangeEventDungeonState())
        {
            RefreshBadge();
            CloseWindow();
        }
        foreach (var (status, _) in Events().Where(each => each.Status.IsStateChangeNotification))
            Prompts.Tell(
                status.IsOpen ? T_SYSTEM_MESSAGE_EVENTDUNGEON_OPEN : T_SYSTEM_MESSAGE_EVENTDUNGEON_CLOSE,
                Names.Event(status.EventIdx)
            );
        RefreshButton();
    }

    /// <summary>The known events that have a dungeon.</summary>
    private static IEnumerable<(CollaboEventContainer.CollaboEventStatus Status, Data_EventCollabo Row)> Events()
    {
        // This is an iterator, so the list is walked again for each query on Events, and a status
        // without a design row is logged again each time.
        foreach (var status in Me.CollaboEventContainer.GetCollaboEventList())
        {
            if (Design.GetData_EventCollabo(status.EventIdx) is not { } row)
                Logger.error("ZParam에 CollaboEventStatusList[i].EventIdx = {0} 데이터가 없습니다.", status.EventIdx);
            else if (row.EventDungeonIndex != 0)
                yield return (status, row);
        }
    }

    /// <summary>Null for an event without stages.</summary>
    private static EventDungeonData? DataOf(Data_EventCollabo row)
    {
        var index = row.EventDungeonIndex;
        var stages = Design
            .GetAllData_EventDungeonGroupInfo()
            .Values.Where(stage => stage.EventDungeonIndex == index)
            .OrderBy(stage => stage.Order)
            .Select(stage => stage.DungeonInfoID)
            .ToList();
        if (stages.Count == 0)
            return null;

        List<EnterableFailReason> reasons = [];
        // The first stage decides whether the event can be entered, and only its refusal reasons
        // are collected, for RequiredMessage.
        var isEnterable = IsOpen(stages[0], reasons);
        // Takes the last stage that is open, even if one before it is closed. Open, open, closed
        // gives 1; with none open, FindLastIndex gives -1, which is raised to 0 to stay a valid
        // index.
        var lastOpen = Math.Max(stages.FindLastIndex(stage => IsOpen(stage, [])), 0);
        // The stored last played stage is held down to the last open one: a stored 4 with stage 2
        // as the last open gives 2.
        var data = new EventDungeonData
        {
            EventCollaboIndex = row.Index,
            EventDungeonIndex = index,
            EventTitle = Names.Event(row.Index),
            EventDungeonTabPrefabName = row.EventDungeonTabPrefabName,
            StageDungeonIDList = stages,
            IsEnterable = isEnterable,
            RequiredMessage =
                !isEnterable && Design.GetData_DungeonInfo(stages[0]) is { } first
                    ? DungeonLook.Conditions(first, reasons, withEarlierDungeon: false)
                    : "",
            LastOpenStageIdx = lastOpen,
            LastPlayStageIdx = Math.Min(Preferences.GetInt(KeyOf(LastPlayKey, index), 0), lastOpen),
        };
        // Must follow the creation of the data, since it compares LastOpenStageIdx and StageCount
        // with the stored marks.
        TakeNotices(data);
        return data;
    }

    /// <summary>
    /// A missing hero counts as level 0. The reasons list is filled for the caller, and callers
    /// that don't need it pass a throwaway one.
    /// </summary>
    private static bool IsOpen(int stage, List<EnterableFailReason> reasons) =>
        Me.DungeonManager.EnterableDungeonPortalCheck((_ID_DungeonInfo)stage, MyHero?.getLevel() ?? 0, reasons);

    private static void TakeNotices(EventDungeonData data)
    {
        var (clearKey, openKey) = (
            KeyOf(AllClearKey, data.EventDungeonIndex),
            KeyOf(LastOpenKey, data.EventDungeonIndex)
        );
        var notice = (AllClearNoticeType)Preferences.GetInt(clearKey, 0);
        // The all-clear notice also needs the last stage to be open at this moment. If it is not,
        // Show stays stored for a later call and only the check for a newly opened stage is made.
        if (notice == AllClearNoticeType.Show && data.LastOpenStageIdx == data.StageCount - 1)
        {
            data.IsShowAllClearStage = true;
            Preferences.SetInt(clearKey, (int)AllClearNoticeType.Hide);
        }
        else if (notice != AllClearNoticeType.Hide)
        {
            // Compares before the mark is overwritten. A missing mark reads as 0, so an open first
            // stage alone is not news; reaching index 2 is news once, then 2 is stored and the
            // next call finds 2 > 2 false.
            data.IsShowNewOpenStage = data.LastOpenStageIdx > Preferences.GetInt(openKey, 0);
            Preferences.SetInt(openKey, data.LastOpenStageIdx);
        }
    }

    /// <summary>
    /// The hero and the account are part of the key, so heroes on one device keep separate marks.
    /// Changing this format would orphan the values already stored.
    /// </summary>
    private static string KeyOf(string mark, int eventDungeonIndex) =>
        $"{mark}_{eventDungeonIndex}_{Me.CurrentHeroID}_{Me.AccountIDX}";

    /// <summary>The map and dungeon being entered.</summary>
    public sealed class PairIDInfo : DungeonPair;

    /// <summary>An open event dungeon as its window shows it.</summary>
    public sealed class EventDungeonData
    {
        public int EventCollaboIndex { get; init; }
        public int EventDungeonIndex { get; init; }
        public string EventTitle { get; init; } = "";
        public string EventDungeonTabPrefabName { get; init; } = "";
        public List<int> StageDungeonIDList { get; init; } = [];
        public int StageCount => StageDungeonIDList.Count;
        public bool IsEnterable { get; init; }
        public string RequiredMessage { get; init; } = "";
        public int LastOpenStageIdx { get; init; }
        public int LastPlayStageIdx { get; init; }
        public bool IsShowNewOpenStage { get; set; }
        public bool IsShowAllClearStage { get; set; }
    }
}
