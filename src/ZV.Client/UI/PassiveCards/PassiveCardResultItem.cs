namespace ZV.UI;

/// <summary>A row of the enchant results: each stat's gain beside the range that it was drawn from.</summary>
public sealed class PassiveCardResultItem : RecordCell<PassiveCardResultItemCellData>
{
    private Label _labelNum = null!;
    private Label _labelLevel = null!;
    private List<Label> _labelStats = [];
    private List<Label> _labelExpectations = [];
    private List<Label> _labelEnchantIncreases = [];

    protected override void Draw(PassiveCardResultItemCellData result)
    {
        var step = CardRows.Step(result.PassiveEnchantGroup, result.Level);
        _labelNum.Text = $"{result.Index + 1}";
        _labelLevel.Text = T_COMMON_LEVEL_VALUE.Text(result.Level);
        _labelStats.ShowPair(Names.Stat(step?.CardStatID01), Names.Stat(step?.CardStatID02));
        _labelExpectations.ShowPair(
            $"{step?.CardStatValue01_Min} ~ {step?.CardStatValue01_Max}",
            $"{step?.CardStatValue02_Min} ~ {step?.CardStatValue02_Max}"
        );
        _labelEnchantIncreases.ShowPair($"{result.EnchantIncrease_1}", $"{result.EnchantIncrease_2}");
    }
}
