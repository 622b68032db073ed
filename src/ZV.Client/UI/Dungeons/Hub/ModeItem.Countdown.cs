namespace ZV.UI;

public sealed partial class ModeItem
{
    private static readonly Dictionary<ModeItemType, Opening> _schedules = new()
    {
        [ModeItemType.DeathMatch_PVP] = new(
            OpenEventType.OET_Deathmatch,
            DesignMapType.MT_DeathMatch,
            _ID_ContentsControll.ID_MT_DeathMatch
        ),
        [ModeItemType.Arena_RVROccupy] = new(
            OpenEventType.OET_Occupy,
            DesignMapType.MT_Occupy,
            _ID_ContentsControll.ID_MT_RVROccupy
        ),
        [ModeItemType.Arena_TeamBattle] = new(
            OpenEventType.OET_Arena,
            DesignMapType.MT_Arena,
            _ID_ContentsControll.ID_Arena
        ),
        [ModeItemType.HeadBattle] = new(
            OpenEventType.OET_GreatBattle,
            DesignMapType.MT_GreatBattle,
            _ID_ContentsControll.ID_GreatBattle
        ),
    };

    private Label _labelStateTimer = null!;
    private Sprite _spriteReadyStateBG = null!;
    private Ticker _elapsedTime;
    private int _timerModeRemainTimeSec;
    private _ID_TextTable _timerTextID;
    private bool _isUpdateInActiveState;
    private bool _alwaysOpen;

    private Opening? Schedule => _schedules.GetValueOrDefault(_modeType);

    public override void update(float elapsed_time)
    {
        if (_timerModeRemainTimeSec == 0)
        {
            _CheckUpdateContentsVersionUI();
            return;
        }
        if (_alwaysOpen || !_elapsedTime.Ticks(elapsed_time, 1))
            return;

        if (--_timerModeRemainTimeSec <= 0)
        {
            (_labelStateTimer.Enabled, _timerModeRemainTimeSec) = (false, 0);
            _CheckUpdateContentsVersionUI();
        }
        ShowTime();
    }

    internal static DateTime ServerNow()
    {
        if (Me.TimeContainer?.DailyResetTimeInfo is { } clock)
            return clock.ServerTimeNow;

        Logger.error("ModeItem :: DailyResetTimeInfo 를 찾을수 없다, 일단 UtcNow로 할당");
        return Time.UtcNow;
    }

    internal static DateTime? NextPlanned(OpenEventType type) =>
        ZParam.GetAllData_OpenEventInfo().Values.Where(row => row.Type == (int)type).ToList() is { Count: > 0 } rows
            ? Me.OpenEventContainer.GetNextEventTime(rows)
            : null;

    private void _CheckUpdateContentsVersionUI()
    {
        if (!_isUpdateInActiveState)
            UpdateContentsVersionUI();
        _isUpdateInActiveState = true;
    }

    private void StartCountdown()
    {
        (_labelStateTimer.Enabled, _spriteReadyStateBG.Enabled) = (false, false);
        if (Schedule is not { } schedule)
            return;

        _alwaysOpen = Me.MultiMatchContainer.IsAllTimeOpen(schedule.Map);
        var opening = Me.OpenEventContainer.FindOpenEventInfo(schedule.Event);
        if ((opening?.NextDestTime ?? NextPlanned(schedule.Event)) is not { } target)
            return;

        var isRunning = opening?.EventState == Shared.OpenEventState.Open;
        _timerModeRemainTimeSec = (int)(target - ServerNow()).TotalSeconds;
        _timerTextID = isRunning ? T_CONTENTS_CLOSE_TIME : T_CONTENTS_OPEN_TIME;
        _labelStateTimer.Color = Utility.hexToColor(isRunning ? Formats.Closing : Formats.Opening);
        (_labelStateTimer.Enabled, _spriteReadyStateBG.Enabled) = (!_alwaysOpen, !isRunning);
        ShowTime();
    }

    private void ShowTime() =>
        _labelStateTimer.Text = _timerTextID.Text(Utility.GetRemainTime(_timerModeRemainTimeSec));

    private sealed record Opening(OpenEventType Event, DesignMapType Map, _ID_ContentsControll BetaTag);
}
