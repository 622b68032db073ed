/*
 * Shows the health bars, portraits and countdown of a great battle. ChangeHp redraws one side from
 * a percentage. SetInitTimer fixes the end as a moment in UTC, and update writes the time left
 * until then while _updateEnable is true. StartTimer and StopTimer therefore switch only the
 * writing: the end does not move while the clock stands still.
 */
namespace ZV.UI;

/// <summary>The health of the two heads, and the great battle's clock.</summary>
public sealed class WigHeadBattle_HeadStatus() : Widget(UpdateType.Update)
{
    public const string PORTRAIT_ZEDAZU = "Portrait_zedazu";
    public const string PORTRAIT_ZIVARADI = "Portrait_rirevaza";

    /// <summary>
    /// The number of gauge sprites, one for each quarter of the health.
    /// </summary>
    private const int BarColors = 4;

    private Sprite _leftTeamPortrait = null!;
    private Sprite _rightTeamPortrait = null!;
    private ProgressBar _leftTeam_Head_HP = null!;
    private ProgressBar _rightTeam_Head_HP = null!;
    private Label Timer = null!;
    private Label _leftTeam_HeadHP_Percent = null!;
    private Label _rightTeam_HeadHP_Percent = null!;
    private Sprite _leftTeam_HeadHP_Gauge = null!;
    private Sprite _rightTeam_HeadHP_Gauge = null!;
    private Label _label_ImmnumeTime = null!;
    private DateTime _endTime;
    private bool _updateEnable;

    public void ChangeHp(bool leftTeam, float percentValue, long currentHp, long maxHp)
    {
        var (bar, fill, label) = leftTeam
            ? (_leftTeam_Head_HP, _leftTeam_HeadHP_Gauge, _leftTeam_HeadHP_Percent)
            : (_rightTeam_Head_HP, _rightTeam_HeadHP_Gauge, _rightTeam_HeadHP_Percent);
        // percentValue runs from 0 to 100, while the bar takes 0 to 1.
        bar.Value = percentValue / 100;
        // Rounds up to the quarter: 25 gives sprite 1, 26 gives 1.04 and so sprite 2, 100 gives
        // sprite 4. The clamp keeps 0 on sprite 1.
        fill.SpriteName =
            $"greatbattle_hp_bar_{Math.Clamp((int)MathF.Ceiling(percentValue * BarColors / 100), 1, BarColors)}";
        label.Text = Formats.Percent(percentValue);
    }

    public void SetPortrait(bool leftTeam, string spriteName) =>
        (leftTeam ? _leftTeamPortrait : _rightTeamPortrait).SpriteName = spriteName;

    public void SetInitTimer(int sec)
    {
        _endTime = Time.UtcNow.AddSeconds(sec);
        // Zero or less is written at once, while a longer time waits for StartTimer to let update
        // write it.
        if (sec < 1)
            Timer.Text = Utility.GetRemainTime(0);
    }

    public void StartTimer() => _updateEnable = true;

    public void StopTimer() => _updateEnable = false;

    public void HideTimer() => Timer.SetShown(false);

    public void ActiveImmnueTimeInfo(bool active) => _label_ImmnumeTime.SetShown(active);

    public void PrintImmnueTimeInfo(int remainTime) =>
        _label_ImmnumeTime.Text = T_SYSTEM_MESSAGE_GREATBATTLE_HEAD_DAMAGEIMMUNE_TIMER.Text(remainTime);

    // By the clock, so that a client that was paused still shows the true time.
    public override void update(float elapsed_time)
    {
        // Once the end has passed the difference is negative, and Max holds the clock at zero.
        if (_updateEnable)
            Timer.Text = Utility.GetRemainTime(Math.Max(0, (_endTime - Time.UtcNow).TotalSeconds));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Timer.Text = "---";
        // Both bars start empty, until the first real values arrive.
        ChangeHp(true, 0, 0, 0);
        ChangeHp(false, 0, 0, 0);
    }
}
