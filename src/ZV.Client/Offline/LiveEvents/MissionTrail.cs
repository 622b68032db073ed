using Shared;

namespace ZV.Network;

/// <summary>
/// One hero's event missions in offline play. They count all that it ever did; a new day opens every day.
/// </summary>
internal sealed class MissionTrail(HeroJournal journal, int daysOpen)
{
    /// <summary>The flag of the reward for the whole event.</summary>
    public const byte WholeEvent = 1;

    private readonly DateTime _began = GameDay.Today;
    private readonly HashSet<int> _claimed = [];

    /// <summary>Bit d for each event is the reward of its day d, and bit 0 the one for the whole event.</summary>
    private readonly Dictionary<int, byte> _rewards = [];

    public List<EventMissionData> List() =>
        [
            .. Design
                .GetAllData_EventMissionTitle()
                .Values.Select(title => new EventMissionData
                {
                    EventID = title.Index,
                    Attend = (byte)(daysOpen + (GameDay.Today - _began).Days),
                    RewardPerDayFlags = _rewards.GetValueOrDefault(title.Index),
                    Missions = [.. RowsOf(title.Index).Select(RecordOf)],
                }),
        ];

    /// <summary>Tells the window of what a deed has moved.</summary>
    public void Tell(AchievementMission deed)
    {
        List<EventMissionSyncData> moved =
        [
            .. Design
                .GetAllData_EventMission()
                .Values.Where(row => row.MissionType == (int)deed && !_claimed.Contains(row.Index))
                .Select(RecordOf),
        ];
        if (moved.Count > 0)
            Interface.receiver<GameReceiver>().Send_UpdateEventMissionSyncDataList(moved);
    }

    /// <summary>Takes a mission's reward, a day's or the whole event's; null when it is not earned.</summary>
    /// <param name="flag">The bit of a day's or the event's reward; 0 for a mission's.</param>
    public CostSet? Claim(int eventID, byte flag, int day, int order)
    {
        if (flag == 0)
            return
                RowsOf(eventID).FirstOrDefault(row => (row.Day, row.Order) == (day, order)) is { } mission
                && RecordOf(mission).State == AchievementState.Completed
                && _claimed.Add(mission.Index)
                ? CostSets.Of(mission.RewardType, mission.RewardParam, mission.RewardAmount)
                : null;

        var taken = _rewards.GetValueOrDefault(eventID);
        var days = Logic.Events.MissionDaysOf(eventID).ToList();
        var isEarned =
            flag == WholeEvent
                ? days.TrueForAll(row => (taken & 1 << row.Day) != 0)
                : RowsOf(eventID).Where(row => 1 << row.Day == flag).All(row => _claimed.Contains(row.Index));
        if (!isEarned || (taken & flag) != 0)
            return null;

        _rewards[eventID] = (byte)(taken | flag);
        if (flag != WholeEvent)
            return days.Find(row => 1 << row.Day == flag) is { } paid
                ? CostSets.Of(paid.RewardType, paid.RewardParam, paid.RewardAmount)
                : null;

        var title = Design.GetData_EventMissionTitle(eventID)!;
        return CostSets.Of(title.RewardType, title.RewardParam, title.RewardAmount);
    }

    private static IEnumerable<Data_EventMission> RowsOf(int eventID) =>
        Design.GetAllData_EventMission().Values.Where(row => row.EventID == eventID);

    private EventMissionSyncData RecordOf(Data_EventMission row)
    {
        var progress = Math.Min(
            journal.EverDone((AchievementMission)row.MissionType, row.MissionParam1),
            row.ConditionAmount
        );
        return new()
        {
            EventID = row.EventID,
            Day = (byte)row.Day,
            Order = (byte)row.Order,
            Progress = progress,
            State =
                _claimed.Contains(row.Index) ? AchievementState.Received
                : progress >= row.ConditionAmount ? AchievementState.Completed
                : AchievementState.Proceeding,
        };
    }
}
