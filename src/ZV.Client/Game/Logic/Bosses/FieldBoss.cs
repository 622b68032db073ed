/*
 * Follows the scheduled bosses: it asks the server for their events, stores the answers in
 * Me.BossEventContainer and tells the player of starts, warnings and ends. Pushed notices pass
 * through BossRow, which lets only rows of type BET_FIELD_BOSS through; raids are handled by
 * FieldRaid, which borrows the request, the naming and the message helpers from here. Messages and
 * window refreshes need CanShow, but a pushed event is stored without it. prepare connects the
 * windows' static callbacks and has to run before their tabs and shop cells can act.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The bosses that the server spawns in the fields on a schedule.</summary>
public static partial class FieldBoss
{
    /// <summary>There is a screen to show what happens on the fields.</summary>
    internal static bool CanShow => WorldScreen.IsReady && OnOpenField;

    public static void prepare()
    {
        WinFieldBoss.ChangedTabCallback = _RefreshFieldBossWindow;
        WigFieldBossShop.ChangedTabCallback = _RefreshFieldBossWindow;
        FieldBossShopItem.ItemBuyClickCallback = _ItemBuyClickCallback;
        FieldBossShopItem.ItemDetailClickCallback = ShopLook.ShowDetail;
    }

    public static void OpenFieldBossWindow(WindowBase winbase) => RefreshUI();

    public static void RefreshUI()
    {
        if (WorldScreen.IsReady)
            _RefreshFieldBossWindow();
    }

    public static void Req_BossEvents(BossEventType eventType, Action? callback)
    {
        var ids = IdsOf(row => row.Type == (int)eventType && ConcernsMe(row));
        // Union raids are asked for together with field raids under the one event type, and their
        // rows are not filtered by realm.
        if (eventType == BossEventType.BET_FIELD_RAID)
            ids.AddRange(IdsOf(row => row.Type == (int)BossEventType.BET_FIELD_UNIONRAID));
        Request(eventType, ids, updatesBadge: FieldRaid.IsRaid(eventType), callback);
    }

    /// <summary>
    /// Picks rows by event group, whatever their type, and leaves the raid badge alone.
    /// </summary>
    public static void Req_BossOntimeEvent(BossEventType eventType, Action? callback) =>
        Request(eventType, IdsOf(row => row.EventGroup >= 1 && ConcernsMe(row)), updatesBadge: false, callback);

    public static void Received_BossEvent(BossEventData data)
    {
        if (BossRow(data.BossEventID) is not { } row)
            return;

        // Stored before the check for a screen, so that a window opened later shows the current
        // state.
        var info = Me.BossEventContainer.EventInfoUpdate(data);
        if (!CanShow)
            return;

        if (info?.EventState == BossEventState.Open && row.StartMessageID > 0)
        {
            Prompts.Tell((_ID_TextTable)row.StartMessageID, NameOf(row));
            SoundHorn(row);
        }
        RefreshUI();
    }

    public static void Received_BossEventMsgNotify(int bossEventID, int remainSec)
    {
        if (!CanShow || BossRow(bossEventID) is not { NoticeMessageID: > 0 } row)
            return;

        Prompts.Tell(
            (_ID_TextTable)row.NoticeMessageID,
            Math.Max(remainSec / Constants.MINUTE_TO_SECOND, 1),
            NameOf(row)
        );
        // The horn follows the warning only for rows whose notice is the battle-start text;
        // SoundHorn makes that choice.
        SoundHorn(row);
    }

    public static void Received_BossEventEndMsg(int bossEventID, bool isKilled)
    {
        if (CanShow && BossRow(bossEventID) is { } row)
            TellEnd(row, isKilled);
    }

    internal static string NameOf(Data_BossEventInfo row) => Names.Monster(row.MonsterID);

    /// <summary>
    /// The row holds one text for a boss that was killed and another for one that got away; either
    /// may be absent, and Tell then stays silent.
    /// </summary>
    internal static void TellEnd(Data_BossEventInfo row, bool isKilled) =>
        Tell(isKilled ? row.EndMessageID : row.RunawayMessageID, NameOf(row));

    /// <summary>A row leaves out the messages that it does not want.</summary>
    internal static void Tell(int textID, params object[] arguments)
    {
        if (textID > 0)
            Prompts.Tell((_ID_TextTable)textID, arguments);
    }

    private static void _RefreshFieldBossWindow() => WorldScreen.IfOpen<WinFieldBoss>()?.Refresh();

    /// <summary>
    /// Gives null for an unknown ID and for a raid, so the handlers above ignore both.
    /// FieldRaid.RaidRow keeps exactly the other types.
    /// </summary>
    private static Data_BossEventInfo? BossRow(int id) =>
        Design.GetData_BossEventInfo(id) is { Type: (int)BossEventType.BET_FIELD_BOSS } row ? row : null;

    /// <summary>
    /// A NotifyAlliance of 0 addresses both realms; otherwise the number must match the player's
    /// own.
    /// </summary>
    private static bool ConcernsMe(Data_BossEventInfo row) =>
        row.NotifyAlliance == 0 || row.NotifyAlliance == (int)Me.CurrentAlliance;

    private static List<int> IdsOf(Func<Data_BossEventInfo, bool> wanted) =>
        Design.GetAllData_BossEventInfo().Values.Where(wanted).Select(row => row.ID).ToList();

    private static void Request(BossEventType eventType, List<int> ids, bool updatesBadge, Action? callback) =>
        Server.ReqBossEvents(
            (byte)eventType,
            ids,
            Prompts.Awaiting<List<BossEventData>>(events =>
            {
                // The container takes in the whole answer before the callback runs, so a window
                // refreshed from there sees complete data.
                foreach (var data in events)
                {
                    Me.BossEventContainer.EventInfoUpdate(data);
                    if (updatesBadge)
                        FieldRaid.UpdateBadge(data);
                }
                callback?.Invoke();
            })
        );

    /// <summary>
    /// Looks at the row's notice text even when called for a start message, so a row with a
    /// different notice starts without the horn.
    /// </summary>
    private static void SoundHorn(Data_BossEventInfo row)
    {
        if (row.NoticeMessageID == (int)T_FB_BATTLE_START)
            SoundHelper.startSound(Constants.FIELD_BOSS_SHOW_SOUND_NAME);
    }
}
