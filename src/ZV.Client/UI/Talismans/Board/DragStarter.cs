namespace ZV.UI;

/// <summary>Reports the start of a drag, so that a mouse need not hold still for a long press first.</summary>
public sealed class DragStarter : Behaviour
{
    public Action? Started { get; set; }

    public void OnDragStart() => Started?.Invoke();
}
