/*
 * Shows one realm's damage as text, percentage and bar. Init must come before a new result and
 * SetData before the bar or the number is started; the owner then runs both through Percent and
 * Bar. When the bar reaches its target, PlayEffect flashes the fill.
 */
namespace ZV.UI;

/// <summary>One realm's share of the damage, as a bar that fills and a percentage that counts.</summary>
public sealed class RaidDamageBar : Component
{
    private readonly InterfaceEffect _effect = new(PvpLook.FullBar);
    private Label _teamName = null!;
    private Label _damagePoint = null!;
    private AutoIncreaseNumber _percent = null!;
    private UIProgressBarRunner _runner = null!;
    private Sprite _barFill = null!;

    /// <summary>
    /// Allows the effect once per Init, so a bar completed again on reopening doesn't repeat it.
    /// </summary>
    private bool _isEffectDue = true;

    public AutoIncreaseNumber Percent => _percent;

    public UIProgressBarRunner Bar => _runner;

    public void Init()
    {
        _percent.Init();
        _runner.Init();
        _isEffectDue = true;
    }

    internal void SetData(RaidSide side)
    {
        (_teamName.Text, _damagePoint.Text) = (RaidLook.DamageTitle(side.Realm), $"{Formats.Grouped(side.Damage)} pt");
        _percent.SetData(side.Share, PvpLook.CountSeconds);
        // At least 1, so that the bar has a range and Clamp's upper bound can't fall below its
        // lower one. With maxHP 0 and 50 damage the bar stands at 1 of 1.
        var whole = Math.Max(side.Result.maxHP, 1);
        _runner.SetValues(0, Math.Clamp(side.Damage, 0, whole), whole);
        _runner.SetSatisfyTargetPointCallback(PlayEffect);
        _effect.Hide();
    }

    private void PlayEffect()
    {
        if (_isEffectDue)
            _effect.Show(_barFill, parent: _runner.Transform);

        _isEffectDue = false;
    }
}
