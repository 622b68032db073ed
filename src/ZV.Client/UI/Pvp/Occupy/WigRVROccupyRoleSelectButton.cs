namespace ZV.UI;

/// <summary>Reopens the choice of roles, while the hero stands behind the realm's own gates.</summary>
public sealed class WigRVROccupyRoleSelectButton : Widget
{
    private SceneObject _openRoleButton = null!;

    public static Action? ButtonCallback { get; set; }

    public void Show() => this.SetShown(true);

    public void Hide() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _openRoleButton.OnTap(() => ButtonCallback?.Invoke());
        Hide();
    }
}
