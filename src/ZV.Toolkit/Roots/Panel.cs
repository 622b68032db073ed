namespace ZV.Toolkit;

/// <summary>
/// Draws the elements below it, down to the next panel. Panels are drawn and hit in the order of their depth alone,
/// across all canvases; of equal ones, the later in the tree is on top.
/// </summary>
public class Panel : Behaviour
{
    [Authored]
    public int Depth { get; set; }

    /// <summary>Fades everything below, other panels included.</summary>
    [Authored]
    public float Alpha
    {
        get;
        set => field = Maths.Clamp01(value);
    } = 1;

    [Authored]
    public Clipping Clipping { get; set; }

    /// <summary>The window onto the content before any scrolling.</summary>
    [Authored]
    public Rect BaseClip { get; set; }

    /// <summary>Scrolling moves the panel one way and this the other, so that the window stays where it is.</summary>
    [Authored]
    public Vector2 ClipOffset { get; set; }

    [Authored]
    public Vector2 ClipSoftness { get; set; }

    /// <summary>
    /// The lowest render queue of the panel's draw calls; null lets them follow on from the panel below.
    /// </summary>
    public int? StartingRenderQueue { get; set; }

    /// <summary>The region as scrolled, in the panel's own space; the whole canvas for a panel that has none.</summary>
    public Rect FinalClip =>
        Clipping == Clipping.None && BaseClip.Size == Vector2.Zero
            ? new(-Canvas.Width / 2, -Canvas.Height / 2, Canvas.Width, Canvas.Height)
            : new(BaseClip.Min + ClipOffset, BaseClip.Size);

    /// <summary>The final region without its soft edges.</summary>
    public Rect ClearView =>
        Clipping == Clipping.Soft
            ? FinalClip.Inset(new(ClipSoftness.X, ClipSoftness.Y, ClipSoftness.X, ClipSoftness.Y))
            : FinalClip;

    public float Width => FinalClip.Width;
    public float Height => FinalClip.Height;

    /// <summary>One above the highest depth in use.</summary>
    public static int NextFreeDepth => Scenes.FindAll<Panel>().Select(panel => panel.Depth + 1).DefaultIfEmpty().Max();

    internal PanelDrawing Drawing => field ??= new(this);

    /// <summary>
    /// How far the panel must move for content of these limits to leave no gap in the view. Content smaller than the
    /// view rests at its top left.
    /// </summary>
    public Vector2 ConstrainOffset(Vector2 min, Vector2 max)
    {
        var view = ClearView;
        var x = Math.Min(0, view.X - min.X);
        var y = Math.Max(0, view.YMax - max.Y);
        if (x == 0)
            x = Math.Max(0, Math.Min(view.XMax - max.X, view.X - min.X));
        if (y == 0)
            y = Math.Min(0, Math.Max(view.Y - min.Y, view.YMax - max.Y));
        return new(x, y);
    }

    /// <summary>Moves the content while the window stays where it is.</summary>
    public void ScrollBy(Vector3 offset)
    {
        Transform.LocalPosition += offset;
        ClipOffset -= offset.XY;
    }
}
