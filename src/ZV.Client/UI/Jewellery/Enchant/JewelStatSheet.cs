namespace ZV.UI;

/// <summary>A jewel's level, and its two stats at that level.</summary>
public sealed class JewelStatSheet : Component
{
    private Label _levelValue = null!;
    private List<Label> _statName = [];
    private List<Label> _statValue = [];

    public void Show(int jewelID, int level)
    {
        _levelValue.Text = $"{level}";
        JewelLook.ShowStats(_statName, _statValue, jewelID, level);
    }

    /// <summary>Writes a zero for each stat that only the later sheet has.</summary>
    public void ShowZerosBefore(JewelStatSheet later)
    {
        foreach (var (line, value) in _statValue.Index())
        {
            if (value.Text == "" && later._statValue[line].Text != "")
                (_statName[line].Text, value.Text) = (later._statName[line].Text, "0");
        }
    }
}
