/*
 * Counts down to the next opening or closing of modes that run on a schedule. When an item is
 * refreshed as open, StartCountdown reads the event's next change and sets the seconds left;
 * update then lowers them on each tick and redraws the label. At zero, update falls back to a
 * one-time refresh of the whole item.
 */
namespace ZV.UI;

public sealed partial class ModeItem
{
    internal const string NoServerTime = "ModeItem :: DailyResetTimeInfo 를 찾을수 없다, 일단 UtcNow로 할당";

    /// <summary>
    /// Modes absent from this table have no countdown.
    /// </summary>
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
    /// <summary>
    /// Zero means no countdown is running, and update branches on exactly that.
    /// </summary>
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
        // A mode that is open at all times keeps its count frozen; its label is hidden anyway.
        if (_alwaysOpen || !_elapsedTime.Ticks(elapsed_time, 1))
            return;

        // The test also catches a negative count, which arises if the target time had already
        // passed, and settles it at zero.
        if (--_timerModeRemainTimeSec <= 0)
        {
            (_labelStateTimer.Enabled, _timerModeRemainTimeSec) = (false, 0);
            _CheckUpdateContentsVersionUI();
        }
        ShowTime();
    }

    /// <summary>
    /// Only the first call refreshes. Later calls do nothing, which keeps an item resting at zero
    /// from being rebuilt on every update.
    /// </summary>
    private void _CheckUpdateContentsVersionUI()
    {
        if (!_isUpdateInActiveState)
            UpdateContentsVersionUI();
        _isUpdateInActiveState = true;
    }

    /// <summary>
    /// Both elements are hidden first, so either early return leaves the item without a timer.
    /// </summary>
    private void StartCountdown()
    {
        (_labelStateTimer.Enabled, _spriteReadyStateBG.Enabled) = (false, false);
        if (Schedule is not { } schedule)
            return;

        _alwaysOpen = Me.MultiMatchContainer.IsAllTimeOpen(schedule.Map);
        if (Me.OpenEventContainer.NextChange(schedule.Event) is not { } target)
            return;

        var isRunning = Me.OpenEventContainer.IsOpendContents(schedule.Event);
        // The cast drops the fraction: 90.7 seconds left become 90.
        _timerModeRemainTimeSec = (int)(target - Me.TimeContainer.ServerNowOr(NoServerTime)).TotalSeconds;
        // The next change is a closing if the event is running now and an opening otherwise; text,
        // tint and ready background follow from that.
        _timerTextID = isRunning ? T_CONTENTS_CLOSE_TIME : T_CONTENTS_OPEN_TIME;
        _labelStateTimer.Tint = isRunning ? Formats.Closing : Formats.Opening;
        (_labelStateTimer.Enabled, _spriteReadyStateBG.Enabled) = (!_alwaysOpen, !isRunning);
        ShowTime();
    }

    private void ShowTime() =>
        _labelStateTimer.Text = _timerTextID.Text(Utility.GetRemainTime(_timerModeRemainTimeSec));

    private sealed record Opening(OpenEventType Event, DesignMapType Map, _ID_ContentsControll BetaTag);
}
