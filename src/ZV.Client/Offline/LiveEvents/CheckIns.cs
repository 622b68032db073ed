using Shared;

namespace ZV.Network;

/// <summary>What one hero gets in offline play for being there: for each day, for time played and for a rest.</summary>
internal sealed class CheckIns
{
    private const int ReadyHeroDays = 10;
    private const int ReadyHeroMinutes = 1000;

    private readonly Dictionary<EventType, (int Days, DateTime Last)> _days = new()
    {
        [EventType.EventType_RegularAttend] = default,
        [EventType.EventType_NewUserAttend] = default,
    };
    private readonly Dictionary<int, (int Days, DateTime Last)> _specialDays = [];
    private readonly HashSet<int> _stepsTaken = [];
    private double _secondsPlayed;
    private DateTime _lastPlayed = Time.LocalNow;

    public CheckIns(bool grown)
    {
        if (!grown)
            return;

        _secondsPlayed = ReadyHeroMinutes * Constants.MINUTE_TO_SECOND;
        RestStep = 1;
        _stepsTaken.Add(1);
        _days[EventType.EventType_RegularAttend] = (ReadyHeroDays, default);
        _days[EventType.EventType_NewUserAttend] = (ReadyHeroDays, GameDay.Today);
        foreach (var eventID in SpecialEvents)
            _specialDays[eventID] = (2, GameDay.Today);
    }

    /// <summary>
    /// The reward that a rest has earned; 0 after it was taken, and for a hero who has not rested yet.
    /// </summary>
    public int RestStep { get; set; }

    private static IEnumerable<int> SpecialEvents =>
        Design.GetAllData_SpecialAttendReward().Values.Select(row => row.EventID).Distinct();

    private int SecondsPlayed => (int)_secondsPlayed;

    public void Play(float seconds)
    {
        _secondsPlayed += seconds;
        EndRest();
    }

    /// <summary>Earns what the time since the hero was last played is worth.</summary>
    public void EndRest()
    {
        var minutes = (Time.LocalNow - _lastPlayed).TotalMinutes;
        _lastPlayed = Time.LocalNow;
        if (minutes < 1)
            return;

        // A plain loop: a query's condition would allocate in each frame, even on the way out above.
        foreach (var row in Design.GetAllData_EventOffline().Values)
        {
            if (row.TimeInfo <= minutes)
                RestStep = Math.Max(RestStep, row.Index);
        }
    }

    public List<EventAttendData> Days()
    {
        // Only newcomers' days come to an end: the daily ones begin again.
        const EventType Daily = EventType.EventType_RegularAttend;
        if (IsDue(Daily) && !HasDaysLeft(Daily))
            _days[Daily] = default;
        return
        [
            .. _days.Select(kind => new EventAttendData
            {
                EventType = (byte)kind.Key,
                AttendCount = kind.Value.Days,
                AttendAble = IsDue(kind.Key) && HasDaysLeft(kind.Key),
            }),
        ];
    }

    /// <summary>Null when the hero has checked in today.</summary>
    public CostSet? CheckIn(EventType kind)
    {
        if (!_days.TryGetValue(kind, out var known) || known.Last == GameDay.Today)
            return null;

        var day = known.Days + 1;
        _days[kind] = (day, GameDay.Today);
        return Logic.Events.AttendanceReward(kind, day) is var (type, param, amount)
            ? CostSets.Of(type, param, amount)
            : null;
    }

    /// <summary>The steps that were reached, and the seconds to the next; 0 after the last.</summary>
    public (List<EventConnectedTimeData> Reached, int Next) PlayTime()
    {
        var steps = Design
            .GetAllData_ConnectedTimeReward()
            .Values.ToLookup(row => row.ConnectTimeAttend * Constants.MINUTE_TO_SECOND <= SecondsPlayed);
        return (
            [
                .. steps[true]
                    .Select(row => new EventConnectedTimeData
                    {
                        Index = row.Index,
                        Rewarded = _stepsTaken.Contains(row.Index),
                    }),
            ],
            steps[false]
                .Select(row => row.ConnectTimeAttend * Constants.MINUTE_TO_SECOND - SecondsPlayed)
                .DefaultIfEmpty()
                .Min()
        );
    }

    public List<CostSet> TakePlayTime() =>
        PlayTime()
            .Reached.FindAll(step => _stepsTaken.Add(step.Index))
            .ConvertAll(step =>
            {
                var row = Design.GetData_ConnectedTimeReward(step.Index)!;
                return CostSets.Of(row.RewardType, row.RewardParam, row.RewardAmount);
            });

    /// <summary>
    /// Events with a window of their own, which opens by itself for a hero who is no newcomer any more.
    /// </summary>
    public List<AttendEventData> Special()
    {
        const int SettledLevel = 10;
        return
        [
            .. SpecialEvents.Select(eventID => new AttendEventData
            {
                EventID = eventID,
                First =
                    _specialDays.GetValueOrDefault(eventID).Last != GameDay.Today && MyHeroData.Level >= SettledLevel,
                AttendCount = _specialDays.GetValueOrDefault(eventID).Days,
                NextAttendRemainTime = GameDay.SecondsLeft,
                Rewards = SpecialRewards(eventID),
            }),
        ];
    }

    public CostSet? CheckInSpecial(int eventID)
    {
        var (days, last) = _specialDays.GetValueOrDefault(eventID);
        if (last == GameDay.Today)
            return null;

        _specialDays[eventID] = (days + 1, GameDay.Today);
        return SpecialRewards(eventID).ElementAtOrDefault(days);
    }

    private bool IsDue(EventType kind) => _days[kind].Last != GameDay.Today;

    private bool HasDaysLeft(EventType kind) => Logic.Events.AttendanceReward(kind, _days[kind].Days + 1) is not null;

    private static List<CostSet> SpecialRewards(int eventID) =>
        [
            .. Logic
                .EventSpecial.DaysOf(eventID)
                .Select(row => CostSets.Of(row.RewardType, row.RewardParam, row.RewardAmount)),
        ];
}
