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
        Jewels.ShowStats(_statName, _statValue, jewelID, level);
    }
}
