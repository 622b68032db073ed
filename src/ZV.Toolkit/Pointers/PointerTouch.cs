namespace ZV.Toolkit;

/// <summary>A finger or the mouse, as the interface follows it. Positions are pixels from the bottom left.</summary>
public sealed class PointerTouch
{
    public int Id { get; internal init; }
    public Vector2 Position { get; internal set; }
    public Vector2 Delta { get; internal set; }
    public Vector2 TotalDelta { get; internal set; }
    public Vector3 WorldPoint => Canvas.ScreenToWorld(Position);

    /// <summary>What the touch went down on, until it is lifted.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>What it is over now.</summary>
    public SceneObject? Over { get; internal set; }
    public bool IsDragging { get; internal set; }
    public ClickMode ClickMode { get; set; }

    internal bool HasStrayed { get; set; }

    /// <summary>The view that this touch scrolls, because what it pressed does not take drags itself.</summary>
    internal ScrollView? Scrolling { get; set; }
}
