/*
 * Runs the clock of the current dungeon, asks the server for ticket recharges that have come due
 * and refills entries at the daily reset time. update drives all three: the play clock moves on
 * every call while it is started and not stopped, and the other two wait for a ticker and are held
 * back while a server update is pending. ReadyOpenDungeon must have run before the daily reset
 * takes effect.
 */
using ZV.UI;

namespace ZV;

// The play timer, the ticket recharges and the daily reset.
public sealed partial class DungeonManager
{
    private readonly List<ChargedRemainTimeInfo> _chargeRemainTimeInfoList = [];
    private Ticker _elapsedTime;
    /// <summary>
    /// While this is set, update skips recharges and the daily reset, so UpdatingDone must follow
    /// each UpdatingStart for them to go on.
    /// </summary>
    private bool _updatingFromServer;
    private bool _dungeonTimerStarted;
    private int _limitedPlayTime;
    /// <summary>
    /// Makes the time-over message go out once per run; InitDungeonLimitTime clears it.
    /// </summary>
    private bool _isTimeOver;
    private TimeState _timeState;
    private bool _resetsDaily;
    /// <summary>
    /// Starts as today's reset time, which may already have passed; ReadyOpenDungeon then moves it
    /// to tomorrow.
    /// </summary>
    private DateTime _enterCountResetTime =
        Time.LocalNow.Date
        + new TimeSpan(
            SharedConstants.DAILY_RESET_TIME_HOUR,
            SharedConstants.DAILY_RESET_TIME_MIN,
            SharedConstants.DAILY_RESET_TIME_SEC
        );

    public enum TimeState
    {
        Go,
        Stop,
    }

    public bool IsDungeonStarted { get; private set; }
    public float TotalElapsedTime { get; set; }
    public bool IsTimeOver => _isTimeOver;

    /// <summary>Seconds left of the time limit; 0 where there is none.</summary>
    public float RemainTime => Math.Max(_limitedPlayTime - TotalElapsedTime, 0f);

    public void update(float deltaTime)
    {
        if (_dungeonTimerStarted && IsTimeGoing())
            UpdatePlayTimer(deltaTime);

        // Ticks stands first so that the ticker still receives deltaTime while a server update is
        // pending.
        if (!_elapsedTime.Ticks(deltaTime, 1) || _updatingFromServer)
            return;

        RequestDueRecharge();
        if (_resetsDaily && _enterCountResetTime <= Time.LocalNow)
        {
            ResetEnterCount();
            _enterCountResetTime = _enterCountResetTime.AddDays(1);
        }
    }

    /// <summary>
    /// Takes the entry off at once, without waiting for the result; UpdateGameResult later sets the
    /// count from the server's figures, so nothing is deducted twice. The clock is set here but not
    /// started.
    /// </summary>
    public void PrepareSingleGame(_ID_DungeonInfo startDungeonID)
    {
        if (GetEnterableDungeonInfo(startDungeonID) is { } entry)
            SetDungeonEnterCount(startDungeonID, entry.enterRemainCount - 1);
        InitDungeonLimitTime(RowOf(startDungeonID).TimeOverTime);
    }

    /// <summary>
    /// A limit of 0 means no limit: time still adds up, but never runs out.
    /// </summary>
    public void InitDungeonLimitTime(int limitTime)
    {
        _limitedPlayTime = limitTime;
        TotalElapsedTime = 0f;
        _isTimeOver = false;
    }

    /// <summary>
    /// EndDungeonTimer halts only the clock. IsDungeonStarted stays true until Clear or
    /// Req_DungeonClearInfos.
    /// </summary>
    public void StartDungeonTimer() => _dungeonTimerStarted = IsDungeonStarted = true;

    public void EndDungeonTimer() => _dungeonTimerStarted = false;

    /// <summary>Starts the clock afresh with that many seconds.</summary>
    public void RunTimer(int limitTime)
    {
        InitDungeonLimitTime(limitTime);
        StartDungeonTimer();
        TimeGo();
    }

    public void TimeGo() => _timeState = TimeState.Go;

    public void TimeStop() => _timeState = TimeState.Stop;

    public bool IsTimeGoing() => _timeState == TimeState.Go;

    public void Clear() => IsDungeonStarted = false;

    public void UpdatingStart() => _updatingFromServer = true;

    public void UpdatingDone() => _updatingFromServer = false;

    /// <summary>
    /// A chargeRemainTime of 0 switches the currency's timer off for both the due check and the
    /// countdown.
    /// </summary>
    public void UpdateChargedRemainTime(CurrencyType type, int chargeRemainTime)
    {
        var timer = _chargeRemainTimeInfoList.GetOrAdd(
            held => held.entranceCurrencyType == type,
            () => new() { entranceCurrencyType = type }
        );

        // Repeated reports of the same recharge must not push it back.
        timer.chargeRemainTime = chargeRemainTime;
        // A new timer holds the default date, long past, so its first report sets the time. A
        // report of 600 at 12:00:00 gives 12:10:00, and one of 590 ten seconds later leaves that
        // alone.
        if (timer.chargeUpdateTime <= Time.LocalNow)
            timer.chargeUpdateTime = Time.LocalNow.AddSeconds(chargeRemainTime);
    }

    /// <summary>Whole seconds until the currency's next recharge; negative once it is overdue.</summary>
    public int GetRemainTimeChargeCurrency(CurrencyType type) =>
        RechargeTimerOf(type) is { chargeRemainTime: > 0 } timer
            ? (int)(timer.chargeUpdateTime - Time.LocalNow).TotalSeconds
            : 0;

    /// <summary>
    /// A full currency is never due, which avoids requests that could add nothing.
    /// </summary>
    private static bool IsRechargeDue(ChargedRemainTimeInfo timer) =>
        timer.chargeRemainTime != 0
        && timer.chargeUpdateTime <= Time.LocalNow
        && Me.CurrencyContainer is { IsReady: true } currencies
        && !currencies.IsCurrencyFull(timer.entranceCurrencyType);

    private ChargedRemainTimeInfo? RechargeTimerOf(CurrencyType type)
    {
        foreach (var timer in _chargeRemainTimeInfoList)
        {
            if (timer.entranceCurrencyType == type)
                return timer;
        }
        return null;
    }

    private void UpdatePlayTimer(float elapsed)
    {
        TotalElapsedTime += elapsed;
        if (!_isTimeOver && _limitedPlayTime > 0 && TotalElapsedTime > _limitedPlayTime)
        {
            _isTimeOver = true;
            MessageCenter.Instance.Post(this, new Message_DungeonTimeOver());
        }
        // Sent as a scaled whole number to keep fractions of a second; listeners must divide by
        // the same constant. Without a limit it is 0.
        ValueNotification.Notification(
            ValueNotification.Type.DungeonRemainTime,
            (int)(RemainTime * Constants.DIVIDE_VALUE_INT)
        );
    }

    private void RequestDueRecharge()
    {
        if (!_chargeRemainTimeInfoList.Exists(IsRechargeDue))
            return;

        // Set before the request so that later ticks don't send it again while the answer is
        // pending. One request serves however many timers are due.
        UpdatingStart();
        Logic.Map.RequestUpdateChargedCosts(() => { });
    }

    /// <summary>When a currency that fills up over time is next recharged, on the device's clock.</summary>
    public sealed class ChargedRemainTimeInfo
    {
        public CurrencyType entranceCurrencyType;
        public int chargeRemainTime;
        /// <summary>
        /// The time at which the recharge falls due, whereas chargeRemainTime is the last number of
        /// seconds reported.
        /// </summary>
        public DateTime chargeUpdateTime;
    }
}
