namespace ZV.UI;

/// <summary>What earns a battle-power or rank bonus, and the stats that it gives.</summary>
public sealed class BonusStatInfo : Component
{
    private Label? achievementLabel = null;
    private List<Label> _nameLabel_List = [];
    private List<Label> _valueLabel_List = [];

    public void SetInfo(int type, int bonusZparamIdx)
    {
        Utility.GetBonusStatAchivementNameAndValueToString(type, bonusZparamIdx, out var goal);
        achievementLabel?.Text = goal;
        foreach (var (i, label) in _nameLabel_List.Index())
        {
            Utility.GetBonusStatNameAndValueToString(type, bonusZparamIdx, i + 1, out var name, out var value);
            (label.Text, _valueLabel_List[i].Text) = (name, value);
        }
    }

    public void SetApplyColor(bool isAppliedStatBonus)
    {
        var color = isAppliedStatBonus ? Formats.Gain : Formats.White;
        achievementLabel?.Tint = color;
        foreach (var label in _nameLabel_List.Concat(_valueLabel_List))
            label.Tint = color;
    }
}
