using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int FieldRaidMap = (int)_ID_Map.WM_CinderCrater;
    private const int FieldRaidEvent = (int)_ID_BossEventInfo.BE_Tyrant;

    public override void ReqRaidBossMyHeroDamage(int bossEventID, int bossZParamID, int round, Action? callback) =>
        Park(ref ResRaidBossMyHeroDamageCallback, callback)
            .ResRaidBossMyHeroDamage(bossEventID, bossZParamID, round, Journal.FieldRaid.Damage);

    public override void ReqBossEvents(
        byte bossEventType,
        List<int> bossZParamIdList,
        Action<List<BossEventData>>? callback
    )
    {
        Log("ReqBossEvents(요청) count:{0}", bossZParamIdList.Count);
        NextFrame(() =>
            Park(ref ResBossEventsCallback, callback)
                .ResBossEvents([.. bossZParamIdList.Select(Scheduled).OfType<BossEventData>()])
        );
    }

    /// <summary>
    /// Seconds into the boss's cycle. Offline it waits until it is slain, but windows show a boss as present for only a
    /// few minutes after it appears, so one that waits never counts as older than that.
    /// </summary>
    private static long SinceAppearance(_ID_Monster boss, long cycle)
    {
        const int Lately = 240;
        var since = BossReturns.SecondsSince(boss);
        return since < 0 ? cycle + (long)since : (long)Math.Min(since, Lately);
    }

    /// <summary>The realms' guardians only come where both realms have players.</summary>
    private static BossEventData? Scheduled(int eventID)
    {
        if (Design.GetData_BossEventInfo(eventID) is not { Type: not (int)BossEventType.BET_FIELD_UNIONRAID } row)
            return null;

        var (state, seconds) = StateOf(row);
        return new()
        {
            BossEventID = eventID,
            BossEventState = state,
            RemainTime = (int)seconds,
        };
    }

    /// <summary>
    /// A running raid as it was announced, a boss of the fields as it is met, and any other by its cycle.
    /// </summary>
    private static (BossEventState State, long SecondsLeft) StateOf(Data_BossEventInfo row)
    {
        if (
            Me.BossEventContainer.FindBossEventInfo(row.ID) is { EventState: BossEventState.Open } raid
            && raid.SecondsLeft is > 0 and var left
        )
            return (BossEventState.Open, (long)left);

        // A hero below the map's level is not told of the raid.
        if (row.ID == FieldRaidEvent && MyHeroData.Level >= Design.GetData_Map(row.MapID)?.OpenLevel)
            return TyrantRaid.SecondsUntilReturn is > 0 and var absence
                ? (BossEventState.Close, absence)
                : (BossEventState.Open, TyrantRaid.SecondsToFight(row));

        var cycle = Math.Max(row.OpenDuration + row.RepeatInterval, 1) * Constants.MINUTE_TO_SECOND;
        var passed =
            row.Type == (int)BossEventType.BET_FIELD_BOSS
                ? SinceAppearance((_ID_Monster)row.MonsterID, cycle)
                : (Time.UtcNow.AddMinutes(-row.OpenMinute).Ticks / TimeSpan.TicksPerSecond) % cycle;
        return (BossEventState.Close, cycle - passed);
    }

    private static void _SetupFieldRaidInfo(GameReceiver receiver)
    {
        if (Design.GetData_BossEventInfo(FieldRaidEvent) is { } raid)
            new TyrantRaid(raid, receiver).Prepare();
    }
}
