namespace ZV.UI;

/// <summary>Catches the touches in an area while it is active.</summary>
public sealed class InputLockArea : Component
{
    private Element _widget = null!;

    protected override void OnCreate() => _widget.Enabled = true;
}
