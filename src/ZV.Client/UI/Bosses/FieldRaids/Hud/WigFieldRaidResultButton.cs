namespace ZV.UI;

/// <summary>Brings back the result of the raid that has just ended.</summary>
public sealed class WigFieldRaidResultButton : Widget
{
    private SceneObject _raidResultButton = null!;
    private Action? _clickResultCallback;

    public void Show(Action callback)
    {
        _clickResultCallback = callback;
        this.SetShown(true);
    }

    public void Hide() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _raidResultButton.OnTap(() => _clickResultCallback?.Invoke());
        Hide();
    }
}
