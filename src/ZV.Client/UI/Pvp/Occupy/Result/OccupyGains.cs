/*
 * Fills the reward part of the result from one member's record, leaving the points to
 * OccupyPoints; boost icons are switched separately by ShowBoosts.
 */
using Shared;

namespace ZV.UI;

/// <summary>What the player takes home from an occupation war.</summary>
public sealed class OccupyGains : Component
{
    private OccupyPoints _points = null!;
    private Label _labelGainMedal = null!;
    private Label _labelGainExp = null!;
    private Label? _labelGainBeyondExp = null;
    private Label _labelGainGuildWarPoint = null!;
    private Picture _medalIcon = null!;
    private SceneObject _spriteExpBuffIcon = null!;
    private SceneObject? _spriteBeyondExpBuffIcon = null;

    public void Show(OccupyHeroResult hero)
    {
        _points.Show(hero, totalSign: "+");
        _medalIcon.ShowCoin(CurrencyType.AllianceCoin);
        (_labelGainMedal.Text, _labelGainGuildWarPoint.Text) = ($"{hero.allianceCoin}", $"{hero.WarPoint}");
        _labelGainExp.Text = Formats.Grouped(hero.nRewardExp);
        // The label for this second kind of experience is optional, as is its boost icon; without
        // them the assignment and the call are skipped.
        _labelGainBeyondExp?.Text = Formats.Grouped(hero.nRewardBeyondExp);
    }

    public void ShowBoosts(bool exp, bool beyondExp)
    {
        _spriteExpBuffIcon.SetActive(exp);
        _spriteBeyondExpBuffIcon?.SetActive(beyondExp);
    }
}
