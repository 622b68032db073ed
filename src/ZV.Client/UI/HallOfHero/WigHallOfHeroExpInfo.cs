/*
 * Shows how full the pool of bonus experience is, and relays the start, interval and finish of a
 * held button through static callbacks. UpdateUI enables the button only if awakening is open, the
 * pool is not empty and the account has the selected hero; EnableBtn adds the condition that the
 * player's hero is not fighting.
 */
namespace ZV.UI;

/// <summary>The pool of bonus experience, and the button that is held to pour it into the selected hero.</summary>
public sealed class WigHallOfHeroExpInfo : Widget, IConnectListner
{
    private ProgressBar _sliderBonusExp = null!;
    private Label _labelBonusExpAmount = null!;
    private IntervalButton _expBtn = null!;
    private BadgeItem _badge = null!;

    public static Action? OnPressExpBtn_Start { get; set; }
    public static Action? OnPressExpBtn_Interval { get; set; }
    public static Action? OnPressExpBtn_Finish { get; set; }

    public void UpdateUI(_ID_Hero selectedHeroID, long bonusExp)
    {
        var open = Me.AwakenData.AwakenLevel >= 1;
        var most = Logic.Account.GetAwakenMaxBonusExp();
        EnableBtn(open && bonusExp > 0 && HeroEntryOf((int)selectedHeroID) is not null);
        _badge.SetBadge(awaits: open && bonusExp >= most);
        // The divisor is at least 1, so a maximum of 0 cannot divide by zero. A pool of 150 with a
        // maximum of 100 is clamped to a full bar, while the label still shows both figures.
        _sliderBonusExp.Value = open ? Maths.Clamp01((float)bonusExp / Math.Max(1, most)) : 0;
        _labelBonusExpAmount.Show(open ? $"{Formats.Grouped(bonusExp)}/{Formats.Grouped(most)}" : null);
    }

    /// <summary>
    /// Having no hero counts as not fighting.
    /// </summary>
    public void EnableBtn(bool enable) => _expBtn.Enable(enable && MyHero?.IsFighting != true);

    public void OnDisconnectedGameServer() => EnableBtn(false);

    /// <summary>
    /// Recomputes the button's state instead of just enabling it, since the other conditions still
    /// apply.
    /// </summary>
    public void OnReconnectedGameServer() => UpdateUI(WigHallOfHeroSlots.SelectedHeroID, Me.AwakenData.BonusExp);

    /// <summary>
    /// Releases a button that is still held when the window closes, so the hold does not carry on.
    /// </summary>
    public override void OnCloseWindowDone() => _expBtn.OnPress(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _expBtn.SetCallback(
            () => OnPressExpBtn_Start?.Invoke(),
            () => OnPressExpBtn_Interval?.Invoke(),
            () => OnPressExpBtn_Finish?.Invoke()
        );
    }
}
