namespace ZV.UI;

/// <summary>A stat of what is previewed, and how it compares with the player's own.</summary>
public sealed class PreviewStatRow : Component
{
    private Label _title = null!;
    private Label _value = null!;
    private Sprite _compare = null!;

    public void Show(_ID_StatInfo stat, int amount, int? current)
    {
        _title.ShowStat(_value, stat, amount);
        var isLower = amount < current;
        _compare.SpriteName = isLower ? "icon_updown" : Formats.ArrowOf(amount - (current ?? 0));
        _compare.Flip = isLower ? Flip.Vertical : Flip.None;
        _compare.Tint = isLower ? Formats.Faded : Formats.White;
    }
}
