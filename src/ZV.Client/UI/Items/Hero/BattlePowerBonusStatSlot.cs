namespace ZV.UI;

/// <summary>A cell of the battle-power bonus table: a range of power and its two bonuses.</summary>
public sealed class BattlePowerBonusStatSlot : UIReuseScrollViewCell
{
    private Label _range = null!;
    private Label _bonuses = null!;
    private SceneObject _mine = null!;

    public override void UpdateData(IReuseCellData cellData)
    {
        if (cellData is not BattlePowerBonusStatCellData { Row: var row } step)
            return;

        _mine.SetActive(step.IsMine);
        _range.Text = $"{Formats.Grouped(row.MinValue)} - {Formats.Grouped(row.MaxValue)}";
        _bonuses.Text =
            $"{Line(row.BattlePowerAbility1, row.BattlePowerAbility1_Param)}\n{Line(row.BattlePowerAbility2, row.BattlePowerAbility2_Param)}";
    }

    private static string Line(int stat, int amount)
    {
        if (stat < 1)
            return "";

        Utility.GetStatNameAndValueToString((_ID_StatInfo)stat, amount, out string name, out string value);
        return $"{name} +{value}";
    }
}
