namespace ZV.UI;

/// <summary>Reopens the choice of roles, while the hero stands behind the realm's own gates.</summary>
public sealed class WigRVROccupyRoleSelectButton : Widget
{
    public static Action? ButtonCallback;

    private SceneObject _openRoleButton = null!;

    public void Show() => this.SetShown(true);

    public void Hide() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _openRoleButton.OnTap(() => ButtonCallback?.Invoke());
        Hide();
    }
}
