namespace ZV.UI;

/// <summary>A warning of something in the world, which no touch cuts short.</summary>
public abstract class AlertPopup : AlarmPopupBase
{
    public sealed override void Skip() { }
}
