/*
 * Shows a text on activity points above a running countdown. ShowPopup starts a new countdown from
 * the seconds it is given and opens the popup; update then advances it and rewrites the label
 * whenever Tick returns true.
 */
namespace ZV.UI;

/// <summary>Explains activity points, and counts down to the next guild quests.</summary>
public sealed class WigGuildActivityInfoPopup() : InfoPopup(UpdateType.Update)
{
    private SceneObject _hideBtn = null!;
    private Label _title = null!;
    private Label _desc = null!;
    private Label _remainTimeLabel = null!;
    private SecondsCountdown _remainTime;

    private static int MinShare => Constant(_ID_ShareConstant.GUILD_ACTIVE_POINT_DIVISION_COUNT_MIN);

    public void ShowPopup(float remainTimeSec)
    {
        (_title.Text, _desc.Text) = (
            T_COMMON_GUILD_ACTIVE_POINT.Text(),
            T_POPUP_DESC_GUILD_ACTIVE_POINT_01.Text(MinShare)
        );
        _remainTime = new(remainTimeSec);
        // Called with no time elapsed, so the label can take up the new countdown before the popup
        // opens.
        update(0);
        Open();
    }

    public override void update(float elapsed_time)
    {
        if (!_remainTime.Tick(elapsed_time))
            return;

        // The label takes the parts, not the totals: 93784 seconds give 1 day, 2 hours, 3 minutes
        // and 4 seconds.
        var left = TimeSpan.FromSeconds(_remainTime.Seconds);
        _remainTimeLabel.Text = T_DIVISON_TIMER_02.Text(left.Days, left.Hours, left.Minutes, left.Seconds, MinShare);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _hideBtn.OnTap(HidePopup);
    }
}
