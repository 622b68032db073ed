/*
 * Holds the list of dungeons open to the player and keeps it in step with the server.
 * ReadyOpenDungeon fills it from the design data, Req_DungeonClearInfos lays the server's records
 * over it, and UpdateGameResult and the entry count methods change it as dungeons are played. The
 * entry checks, reward previews and timers read the same list. Most count changes go through
 * SetDungeonEnterCount, which also notifies listeners.
 */
using Shared;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>
/// The player's dungeon record: entries left, best ranks, ticket recharges and the clock of the current run.
/// </summary>
public sealed partial class DungeonManager
{
    /// <summary>
    /// Meant to hold one entry per dungeon, since lookups return the first match. GetOrAddEntry
    /// keeps to this, but AddEnterableDungeonInfo doesn't check.
    /// </summary>
    private readonly List<EnterableDungeonInfo> _enterableDungeonList = [];

    public DungeonResult.Data? ResultData { get; set; }

    /// <summary>The dungeon being played, as last given to <see cref="SetCurrenctPlayDungeon"/>.</summary>
    public int CurrentPlayDungeonID { get; private set; }

    private static IEnumerable<Data_DungeonInfo> AllRows => Design.GetAllData_DungeonInfo().Values;

    public void SetCurrenctPlayDungeon(int dungeonID) => CurrentPlayDungeonID = dungeonID;

    /// <summary>
    /// Hands out the live list, so changes by the caller change the player's record.
    /// </summary>
    public List<EnterableDungeonInfo> getDungeonList() => _enterableDungeonList;

    public EnterableDungeonInfo? GetEnterableDungeonInfo(_ID_DungeonInfo dungeonID) =>
        _enterableDungeonList.Find(entry => entry.dungeonZParamID == dungeonID);

    public ClearRankType GetClearRankType(_ID_DungeonInfo dungeonID) =>
        GetEnterableDungeonInfo(dungeonID)?.clearRank ?? ClearRankType.Rank_None;

    /// <summary>
    /// Only builds the entry; the caller must add it. A StartParam below 1 means unlimited entries,
    /// so InfiniteEnter is set and the remaining count is not relied on.
    /// </summary>
    public EnterableDungeonInfo GetNewEnterableDungeonInfo(_ID_DungeonInfo dungeonID)
    {
        var row = RowOf(dungeonID);
        return new()
        {
            dungeonZParamID = dungeonID,
            enterRemainCount = row.StartParam,
            DungeonType = (DungeonType)row.Type,
            InfiniteEnter = row.StartParam < 1,
        };
    }

    public void AddEnterableDungeonInfo(EnterableDungeonInfo info) => _enterableDungeonList.Add(info);

    internal EnterableDungeonInfo GetOrAddEntry(_ID_DungeonInfo dungeonID)
    {
        if (GetEnterableDungeonInfo(dungeonID) is { } entry)
            return entry;

        AddEnterableDungeonInfo(GetNewEnterableDungeonInfo(dungeonID));
        return _enterableDungeonList[^1];
    }

    /// <summary>Lists every dungeon but the tower floors, which open one by one, and starts the daily reset.</summary>
    public void ReadyOpenDungeon()
    {
        foreach (var row in AllRows)
        {
            // Test dungeons are left out as well. Entries already in the list are kept with their
            // ranks and counts.
            if ((DungeonType)row.Type is not (DungeonType.ChallengeTower or DungeonType.Test))
                GetOrAddEntry((_ID_DungeonInfo)row.ID);
        }

        // If today's reset time has passed, the next one is tomorrow's. Without this step the
        // first free tick would refill entries the player has already used today.
        if (_enterCountResetTime <= Time.LocalNow)
            _enterCountResetTime = _enterCountResetTime.AddDays(1);
        _resetsDaily = true;
        _updatingFromServer = true;
    }

    public void Req_DungeonClearInfos(Action? callback)
    {
        IsDungeonStarted = false;
        // The callback runs after all records are applied, so it can read the updated list.
        Server.ReqDungeonClearInfos(records =>
        {
            records.ForEach(UpdateEnterableDungeon);
            callback?.Invoke();
        });
    }

    public void UpdateEnterableDungeon(DungeonClearData data)
    {
        if (Design.GetData_DungeonInfo(data.DungeonZParamID) is not { } row)
            return;

        // The server's StartParam counts the entries used, the row's the entries allowed.
        var entry = GetOrAddEntry((_ID_DungeonInfo)row.ID);
        // With 3 entries allowed and 1 used, 2 remain. This writes the field directly and sends no
        // notification.
        entry.enterRemainCount = row.StartParam - data.StartParam;
        entry.clearRank = (ClearRankType)data.RankType;
        entry.resetCount = data.ResetCount;
    }

    public void UpdateGameResult(GameResult result)
    {
        if (Design.GetData_DungeonInfo(result.DungeonZParamID) is not { } row)
            return;

        var entry = GetOrAddEntry((_ID_DungeonInfo)row.ID);
        // Keeps the better rank, so a poorer run can't lower it, whereas UpdateEnterableDungeon
        // takes the server's rank as it comes. The clear time is that of the latest run, not the
        // best.
        entry.clearRank = (ClearRankType)Math.Max((int)entry.clearRank, result.RankType);
        entry.clearMsTime = result.ClearTime;
        SetDungeonEnterCount(entry.dungeonZParamID, row.StartParam - result.StartParam);

        if (row.EnterCost == (int)ModeTicketType.MTT_BloodWings && Options.AllowsReminders)
            ZaltNotifications.SetLocalPush_Ticket(true);
    }

    /// <summary>
    /// Counts below 0 become 0. The notification goes out even if the dungeon has no entry, and it
    /// carries the count but not which dungeon it belongs to.
    /// </summary>
    public void SetDungeonEnterCount(_ID_DungeonInfo dungeonID, int remainCount)
    {
        remainCount = Math.Max(remainCount, 0);
        GetEnterableDungeonInfo(dungeonID)?.enterRemainCount = remainCount;
        ValueNotification.Notification(ValueNotification.Type.DungeonEnterCount, remainCount);
    }

    /// <summary>Refills a dungeon's entries after the player bought them back.</summary>
    public void InitDungeonEnterCount(_ID_DungeonInfo dungeonID)
    {
        if (GetEnterableDungeonInfo(dungeonID) is not { } entry)
            return;

        // IsEnableInitEnterCount compares this count with the row's StartCountReset to limit
        // further purchases.
        entry.resetCount++;
        SetDungeonEnterCount(dungeonID, RowOf(dungeonID).StartParam);
    }

    public void ResetEnterCount()
    {
        foreach (var entry in _enterableDungeonList)
        {
            // Dungeons with unlimited entries have no count to refill and are skipped.
            if (RowOf(entry.dungeonZParamID).StartParam is > 0 and var entries)
                SetDungeonEnterCount(entry.dungeonZParamID, entries);
        }
    }

    /// <summary>
    /// Drops the floors with their ranks, while ClearChallengeTowerRecords keeps the entries and
    /// blanks just the record fields.
    /// </summary>
    public void ClearChallengeTowerList() => _enterableDungeonList.RemoveAll(IsTowerFloor);

    public void ClearChallengeTowerRecords()
    {
        foreach (var floor in _enterableDungeonList.FindAll(IsTowerFloor))
        {
            floor.recordHeroLevel = 0;
            floor.recordClearTime = EnterableDungeonInfo.RecordNotLoaded;
            floor.recordUserName = "";
        }
    }

    /// <summary>
    /// The tickets to spend on one run: as chosen in the dungeon's window, or its plain price where there is no such
    /// choice.
    /// </summary>
    public int GetCurrentDungeonTicketClearCount(Data_DungeonInfo dungeon) =>
        TicketWindowOf(dungeon)?.TicketClearCount ?? ServicePrices.EntryTickets(dungeon);

    /// <summary>
    /// The count is kept in the window itself, so nothing is stored when the dungeon has no such
    /// window.
    /// </summary>
    public void SetCurrentDungeonTicketClearCount(Data_DungeonInfo dungeon, int count) =>
        TicketWindowOf(dungeon)?.TicketClearCount = count;

    /// <summary>
    /// Gives null when the dungeon type has no link or when its window offers no ticket choice.
    /// </summary>
    private static ITicketClearWindow? TicketWindowOf(Data_DungeonInfo dungeon) =>
        DungeonLink.To((DungeonType)dungeon.Type) is { } link
            ? WorldScreen.Window(link.Window) as ITicketClearWindow
            : null;

    private static bool IsTowerFloor(EnterableDungeonInfo entry) => entry.DungeonType == DungeonType.ChallengeTower;

    /// <summary>
    /// Looks the ID up directly, so it must exist in the design data. IDs from the server go
    /// through GetData_DungeonInfo instead, where unknown ones are skipped.
    /// </summary>
    private static Data_DungeonInfo RowOf(_ID_DungeonInfo dungeonID) => Design.GetAllData_DungeonInfo()[(int)dungeonID];

    /// <summary>One dungeon that the player may enter, with the server's best-time record for it.</summary>
    public sealed class EnterableDungeonInfo
    {
        /// <summary>
        /// Tells a record that has not been loaded from a time of 0.
        /// </summary>
        public const int RecordNotLoaded = -1;

        public _ID_DungeonInfo dungeonZParamID;
        public ClearRankType clearRank;
        public int enterRemainCount;
        public int clearMsTime;
        public int resetCount;
        public int heroZParamID;
        public string recordUserName = "";
        public int recordClearTime = RecordNotLoaded;
        public int recordHeroLevel;
        public DungeonType DungeonType;
        public bool InfiniteEnter;
        public int secondClassID;

        public bool HasEntryLeft => InfiniteEnter || enterRemainCount > 0;
    }
}
