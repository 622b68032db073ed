namespace ZV.UI;

/// <summary>Draws one member's standing in an elite run.</summary>
public sealed class DungeonResult_Elite_RankingInfo : Widget
{
    private Label _labelRank = null!;
    private Label _labelLevel = null!;
    private Label _labelName = null!;
    private Label _labelFixedDamage = null!;
    private Label _labelDamage = null!;
    private Label _labelDamageRate = null!;

    public void SetInfo(bool myInfo, int rank, int level, string name, float damage, float damageRate)
    {
        foreach (var label in new[] { _labelLevel, _labelName, _labelFixedDamage, _labelDamage, _labelDamageRate })
            label.Tint = myInfo ? Formats.Caption : Formats.White;

        _labelRank.Text = T_COMMON_RANKING.Text(rank);
        _labelLevel.Text = T_TEXT_LEVEL_TEXT_DEFAULT.Text(level);
        _labelName.Text = name;
        _labelDamage.Text = Formats.Grouped((long)damage);
        _labelDamageRate.Text = string.Create(Utility.GetCultureInfo(), $"({damageRate:0.0}%)");
    }
}
