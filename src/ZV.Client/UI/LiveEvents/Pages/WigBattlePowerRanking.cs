/*
 * Shows one ranking season from two sources that share EventID: the design rows give title, art
 * and rewards, and the account's event info gives the dates. Refresh draws the page and closes the
 * reward panel, while CheckReceiveReward fills the panel and opens it. As long as the panel is
 * open, update rewrites the countdown at a fixed interval.
 */
using Shared;

namespace ZV.UI;

/// <summary>A season of the battle-power ranking, and what its places win.</summary>
public sealed class WigBattlePowerRanking : WigEvents
{
    private const float TIME_REFRESH_INTERVAL = 1;
    private Label eventTitle = null!;
    private Label eventPerid = null!;
    private Label remainTimeLabel = null!;
    private Picture eventImage = null!;
    private SceneObject rankingRewardBtnObj = null!;
    private SceneObject rankInfoBtnObj = null!;
    private SceneObject battlePowerRankReward = null!;
    private SceneObject closeBtn = null!;
    private UIReuseGrid reusegrid = null!;
    private Ticker _time_refresh_timer;

    /// <summary>
    /// Looked up anew on each read, so a change in the event info shows at the next draw or tick.
    /// </summary>
    private CH_BattlePowerRankEventInfo? Season => Me.EventContainer.GetBattlePowerRankEventData(EventID);

    private IEnumerable<Data_PowerRanking> Ranges =>
        Design.GetAllData_PowerRanking().Values.Where(row => row.EventGroup == EventID);

    public override void Refresh(bool initTab)
    {
        // The first row of the group supplies title and art for the whole page. With no row, the
        // labels, the art and the reward panel stay as they were.
        if (Ranges.FirstOrDefault() is not { } row)
        {
            Logger.error("No PowerRanking row has the event group {0}.", EventID);
            return;
        }

        eventTitle.Text = TextInfo.PowerRanking.EventTitle.Of(row.Index);
        eventPerid.Text = Season is { } season
            ? $"{Utility.FromUnixTimeToDateString(season.StartUnixTime)} ~ {Utility.FromUnixTimeToDateString(season.EndUnixTime)}"
            : "";
        eventImage.ShowArt(row.BGName);
        CloseRewardInfo();
    }

    public void CheckReceiveReward()
    {
        battlePowerRankReward.SetActive(true);
        reusegrid.SetItems(Ranges.Select(row => new BattlePowerRankingRewardItemData(row)));
        // Written at once, so that the countdown does not wait for the first tick.
        ShowTimeLeft();
    }

    public void CloseRewardInfo() => battlePowerRankReward.SetActive(false);

    public override void update(float elapsed_time)
    {
        // The panel is tested first, so the ticker does not advance while the panel is closed.
        if (battlePowerRankReward.ActiveSelf && _time_refresh_timer.Ticks(elapsed_time, TIME_REFRESH_INTERVAL))
            ShowTimeLeft();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        rankingRewardBtnObj.OnTap(CheckReceiveReward);
        closeBtn.OnTap(CloseRewardInfo);
        rankInfoBtnObj.OnTap(() => WorldScreen.Open(WinID.Ranking));
    }

    private void ShowTimeLeft()
    {
        // Without a season the end falls back to Unix time 0, long past, so the label shows the
        // calculating text, just as it does after a real end.
        var left = (Utility.UnixTimeStampToDateTime(Season?.EndUnixTime ?? 0) - Time.UtcNow).TotalSeconds;
        remainTimeLabel.Text =
            left > 0
                ? T_POPUP_POWER_RANKING_REWARD_REMAINTIME.Text(Utility.GetRemainTime(left))
                : T_RANK_CALCULATING.Text();
    }
}
