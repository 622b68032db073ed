/*
 * Shows a guild ranking's rewards and counts down to the weekly settlement. Open fills the grid
 * from the subclass's Rows and works out the seconds left. From then on update rewrites the label
 * whenever Tick returns true, and switches to the calculating text at zero.
 */
namespace ZV.UI;

/// <summary>What a guild ranking pays, and the time until it is settled for the week.</summary>
public abstract class GuildRewardList() : Popup(UpdateType.Update)
{
    private SceneObject _closeBtn = null!;
    private Label _remainTimeLabel = null!;
    private UIReuseGrid _reusegrid = null!;
    private SecondsCountdown _leagueRamainTime;

    /// <summary>
    /// Read at each Open, so the subclass can give other rows the next time.
    /// </summary>
    protected abstract IEnumerable<IReuseCellData> Rows { get; }

    public override void Open()
    {
        base.Open();
        _reusegrid.SetItems(Rows);
        _calcSeasonRemainTime();
    }

    public override void update(float elapsed_time)
    {
        if (_leagueRamainTime.Tick(elapsed_time))
            _remainTimeLabel.Text =
                _leagueRamainTime.Seconds > 0
                    ? T_POPUP_GUILDBATTLE_RAKING_REWARD_REMAINTIME.Text(
                        Utility.GetRemainTime(_leagueRamainTime.Seconds)
                    )
                    : T_RANK_CALCULATING.Text();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeBtn.OnTap(Close);
    }

    /// <summary>
    /// Counts from the server's clock to the closest weekday, hour and minute set in
    /// SharedConstants. Without a server time the countdown keeps its former value and an error is
    /// logged.
    /// </summary>
    private void _calcSeasonRemainTime()
    {
        if (Me.TimeContainer.DailyResetTimeInfo is { } clock)
            _leagueRamainTime = new(
                Utility
                    .GetClosestRemainTime_DayOfWeek(
                        clock.ServerTimeNow,
                        (DayOfWeek)SharedConstants.GUILDPVP_WEEKRANKING_DAY,
                        SharedConstants.GUILDPVP_WEEKRANKING_HOUR,
                        SharedConstants.GUILDPVP_WEEKRANKING_MIN
                    )
                    .TotalSeconds
            );
        else
            Logger.error("The guild ranking's countdown has no server time.");
    }
}
