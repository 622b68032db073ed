namespace ZV.UI;

/// <summary>A box with a line of warning under its text.</summary>
public sealed class MessageBoxText : MessageBox
{
    private const float IconGap = 10;

    public SceneObject warning = null!;

    public void SetWarning(string warningDesc)
    {
        var label = warning.GetComponentInChildren<Label>(includeInactive: true)!;
        var icon = warning.GetComponentInChildren<Sprite>(includeInactive: true)!;
        label.Text = warningDesc;
        icon.Transform.LocalPosition = new(-(label.PrintedSize.X + icon.Width + IconGap) / 2, label.Spacing.Y / 2, 0);
        warning.SetActive(true);
    }
}
