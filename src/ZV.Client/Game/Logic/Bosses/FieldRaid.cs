/*
 * Follows the raids from the server's reports to the screen: messages, badge, timer, environment
 * and the boss's health. An event goes into Me.BossEventContainer, then to UpdateBadge, and in the
 * open field to ExecuteBossEvent, which announces the start or end and restages the current map.
 * Health reports take another path, through RaidAgainst to the target display, with border
 * messages for union raids. _announcedUntil and _remainHPDisplayBorderValue remember what has been
 * said, so that messages do not repeat.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The raid bosses that the realms fight over in the fields.</summary>
public static partial class FieldRaid
{
    private const int NoBorder = -1;
    /// <summary>
    /// Shifts the division by a minute so that it rounds to the nearest: 90 seconds give 119 / 60 =
    /// 1, and 91 give 120 / 60 = 2. Anything shorter than a minute is raised to 1.
    /// </summary>
    private const int RoundingSeconds = 29;
    private const string DefaultPortrait = "Face/Portrait_boss";
    private const string DefaultEnvironment = "Default";

    /// <summary>
    /// Maps an event row's ID to the UTC time at which the announced raid runs out.
    /// </summary>
    private static readonly Dictionary<int, DateTime> _announcedUntil = [];
    /// <summary>
    /// The health percentage to be announced next, or NoBorder when the next report has to choose
    /// one. A single value serves whichever union raid is being reported.
    /// </summary>
    private static int _remainHPDisplayBorderValue = NoBorder;

    private static WigTargetInfo? TargetInfo => WorldScreen.Widget<WigTargetInfo>();

    public static void OpenFieldRaidWindow(WindowBase winbase) => _RefreshUI();

    public static void _RefreshUI()
    {
        if (WorldScreen.IsReady)
            WorldScreen.IfOpen<WinFieldRaidInfo>()?.Refresh();
    }

    public static void Req_BossEvents(Action? callback) =>
        FieldBoss.Req_BossEvents(BossEventType.BET_FIELD_RAID, callback);

    public static void Received_BossEvent(BossEventData data)
    {
        // The order matters: field bosses are turned away before the container is touched, and the
        // event is stored before the screen is checked, so it is kept even while no screen is
        // ready.
        if (
            RaidRow(data.BossEventID) is null
            || Me.BossEventContainer.EventInfoUpdate(data) is not { } info
            || !WorldScreen.IsReady
        )
            return;

        UpdateBadge(data);
        if (FieldBoss.CanShow)
            ExecuteBossEvent(info, true, data.bBossDead);
    }

    /// <summary>
    /// With showEndMessage false, a closed raid only restages the map in silence; an open one is
    /// announced either way.
    /// </summary>
    public static void ExecuteBossEvent(BossEventInfo info, bool showEndMessage, bool bossDead)
    {
        if (info.EventState == BossEventState.Open)
            AnnounceStart(info);
        else if (showEndMessage)
            AnnounceEnd(info, bossDead);

        StageRaidOfThisMap();
        _RefreshUI();
        GameModeCommon.RefreshUI();
    }

    public static void Received_BossEventMsgNotify(int bossEventID, int remainSec)
    {
        if (!FieldBoss.CanShow || RaidRow(bossEventID) is not { } row)
            return;

        var minutes = Math.Max((remainSec + RoundingSeconds) / Constants.MINUTE_TO_SECOND, 1);
        FieldBoss.Tell(row.NoticeMessageID, minutes, Names.Map(row.MapID), FieldBoss.NameOf(row));
    }

    public static void Received_RaidBossInfo(
        int monsterZParamId,
        long curHP,
        long maxHP,
        long verereDamage,
        long zivaradiDamage
    )
    {
        // The maximum is stored first, because the shorter overload ignores a raid whose maximum
        // is not above 0.
        RaidAgainst(monsterZParamId)?.MonsterMaxHp = maxHP;
        Received_RaidBossInfo(monsterZParamId, curHP);
    }

    public static void Received_RaidBossInfo(int monsterZParamId, long curHP)
    {
        // Until a maximum is known no percentage can be formed, so such reports are dropped, as
        // are those for a boss without an open raid on this map.
        if (RaidAgainst(monsterZParamId) is not { MonsterMaxHp: > 0 } raid)
            return;

        var isUnion = raid.EventType == BossEventType.BET_FIELD_UNIONRAID;
        if (isUnion)
            _Process_UnionRaidBoss_RemainHPDisplay(raid, curHP);
        // Union raids announce their borders here, so the widget's own health message is switched
        // off for them.
        TargetInfo?.SetDisplayRemainHPMessage(!isUnion);
        TargetInfo?.SetBossEventInfo(raid, curHP);
    }

    public static void UpdateBadge(BossEventData? data)
    {
        if (data is null)
            return;

        var (badge, now) = (BadgeManager.GetEvents(data.BossEventID), Time.LocalNow);
        // A stored badge is left alone until its time is up. With 600 seconds left at 12:00 it
        // closes at 12:10; a report at 12:05 changes nothing, and one at 12:10 replaces it. An
        // EventID of 0 marks a badge not stored before.
        if (badge.EventID == 0 || badge.CloseTime <= now)
        {
            badge.Active = data.BossEventState == BossEventState.Open;
            if (badge.Active)
                badge.CloseTime = now.AddSeconds(data.RemainTime);
            else if (badge.EventID == 0)
                badge.CloseTime = now;
            // Written after the branches above, which still test it for 0.
            badge.EventID = data.BossEventID;
            BadgeManager.AddEvents(badge);
            BadgeManager.SaveEvents();
        }
        RefreshBadge();
    }

    public static void RefreshBadge() =>
        WorldScreen.Menu?.SetBadge(
            WinID.FieldRaidInfo,
            BadgeState.Of(
                isNew: BadgeManager.GetEventList().Exists(badge => badge.Active && badge.CloseTime > Time.LocalNow)
            )
        );

    internal static bool IsRaid(BossEventType type) =>
        type is BossEventType.BET_FIELD_RAID or BossEventType.BET_FIELD_UNIONRAID;

    private static Data_BossEventInfo? RaidRow(int id) =>
        Design.GetData_BossEventInfo(id) is { Type: not (int)BossEventType.BET_FIELD_BOSS } row ? row : null;

    /// <summary>
    /// Finds the open raid against this monster on the current map, so reports about raids
    /// elsewhere have no effect.
    /// </summary>
    private static BossEventInfo? RaidAgainst(int monsterID) =>
        FieldBoss.CanShow ? Me.BossEventContainer.FindOpendBossEventInfo(CurrentMapID, monsterID) : null;

    private static void AnnounceStart(BossEventInfo info)
    {
        // One hears of a raid once, not again after each loading.
        var (row, now) = (info.ZParamData, Time.UtcNow);
        // A row without a start message gets neither the text nor the popup.
        if (row.StartMessageID <= 0 || now < _announcedUntil.GetValueOrDefault(row.ID))
            return;

        // A raid with 600 seconds left stays silent for the next 600, however often it is
        // reported.
        _announcedUntil[row.ID] = now.AddSeconds(info.SecondsLeft);

        object[] names = [Names.Map(row.MapID), FieldBoss.NameOf(row)];
        FieldBoss.Tell(row.StartMessageID, names);
        Ui?.AlarmPopupManager?.AddFieldBossAlert(
            StringTable.GetString(row.StartMessageID, names),
            IsRaid(info.EventType),
            string.IsNullOrEmpty(row.AlramPortrait) ? DefaultPortrait : row.AlramPortrait
        );
    }

    private static void AnnounceEnd(BossEventInfo info, bool bossDead)
    {
        var row = info.ZParamData;
        // Forgets the announcement, so the same event can be announced again even if it ended
        // before its time.
        _announcedUntil.Remove(row.ID);
        // Union raids, known by type or by one of two IDs, tell a kill from an escape. A plain
        // field raid has one end text, whatever bossDead says.
        if (
            info.EventType == BossEventType.BET_FIELD_UNIONRAID
            || (_ID_BossEventInfo)row.ID
                is _ID_BossEventInfo.BE_Field_UnionRaid_1
                    or _ID_BossEventInfo.BE_Field_UnionRaid_2
        )
            FieldBoss.TellEnd(row, bossDead);
        else if (info.EventType == BossEventType.BET_FIELD_RAID)
            FieldBoss.Tell(row.EndMessageID, Names.Map(row.MapID), FieldBoss.NameOf(row));
    }

    private static void StageRaidOfThisMap()
    {
        // Looks for an open raid on the current map; finding none is the normal way back to the
        // default environment and a hidden timer.
        var raid = GameModeCommon
            .RaidEvents()
            .Find(each => each.EventState == BossEventState.Open && each.MapZParamID == CurrentMapID);
        var timer = WorldScreen.Widget<WigFieldRaidTimer>();
        TargetInfo?.CloseBossEvent();
        Here?.EnvironmentManager?.ChangeEnvironment(raid?.ZParamData.EnvironmentEvent ?? DefaultEnvironment);
        if (raid is null)
        {
            timer?.HideTimer();
            return;
        }

        // A running raid takes the place of the last one's result.
        ResultButton?.Hide();
        timer?.StartTimer(raid);
        Rig?.shake("CameraShake_FieldRaid");
    }

    private static void _Process_UnionRaidBoss_RemainHPDisplay(BossEventInfo raid, long curHP)
    {
        var percent = (float)curHP / raid.MonsterMaxHp * 100;
        // Picks the last border below the current health, so the list has to rise. With 10, 30 and
        // 50, a report of 62% picks 50 and says nothing; 49% then announces 50 and clears the
        // choice, and the next report picks 30. Below the lowest border the value stays NoBorder,
        // which no percentage reaches, so nothing more is said.
        if (_remainHPDisplayBorderValue == NoBorder)
            _remainHPDisplayBorderValue = Config.UnionRaidBossRemainHPBorderList.LastOrDefault(
                border => border < percent,
                NoBorder
            );
        if (percent > _remainHPDisplayBorderValue)
            return;

        Prompts.Tell(T_FIELDRAID_MESSAGE_REMAIN_HP, FieldBoss.NameOf(raid.ZParamData), _remainHPDisplayBorderValue);
        _remainHPDisplayBorderValue = NoBorder;
    }
}
