namespace ZV.UI;

/// <summary>A figure before and after the guild's new level.</summary>
public sealed class WigGuildLevelUpGridItem : Widget
{
    private Label _lblLeft = null!;
    private Label _lblCenter = null!;
    private Label _lblRight = null!;

    public void SetData(string left, string center, string right) =>
        (_lblLeft.Text, _lblCenter.Text, _lblRight.Text) = (left, center, right);
}
