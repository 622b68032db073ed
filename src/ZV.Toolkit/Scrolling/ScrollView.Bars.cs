/*
 * Keeps the view and its two scroll bars in step, in both directions. The view writes its position
 * and visible share to the bars with notify off, while a bar's Changed event moves the view
 * through FollowBars, which asks for no bar update, so that neither direction sets off the other.
 * FadeScrollbars writes to the bars again when the content's size changes.
 */
namespace ZV.Toolkit;

public partial class ScrollView
{
    private const float BarFadeIn = 6;
    private const float BarFadeOut = 3;
    private const float BarMomentum = 0.01f;

    private Vector2 _sizeShownByBars;

    [Authored]
    public ScrollBar? HorizontalScrollBar { get; set; }

    [Authored]
    public ScrollBar? VerticalScrollBar { get; set; }

    [Authored]
    public ShowCondition ShowScrollBars { get; set; } = ShowCondition.OnlyIfNeeded;

    public virtual void UpdateScrollbars(bool recalculateBounds)
    {
        if (recalculateBounds)
        {
            ContentChanged();
            MayMove = ShouldMove;
        }
        Describe(HorizontalScrollBar, 0);
        Describe(VerticalScrollBar, 1);
    }

    protected override void OnStart()
    {
        UpdateScrollbars(true);
        HorizontalScrollBar?.Changed += FollowBars;
        VerticalScrollBar?.Changed += FollowBars;
        // FadeScrollbars leaves alpha alone under Always, so the 1 set here stays.
        HorizontalScrollBar?.Alpha = ShowScrollBars == ShowCondition.Always || ShouldMoveHorizontally ? 1 : 0;
        VerticalScrollBar?.Alpha = ShowScrollBars == ShowCondition.Always || ShouldMoveVertically ? 1 : 0;
    }

    private static void Fade(ScrollBar? bar, bool shown, float elapsed) =>
        bar?.Alpha += elapsed * (shown ? BarFadeIn : -BarFadeOut);

    /// <summary>
    /// Reads both bars whichever one changed; a missing bar counts as 0.
    /// </summary>
    private void FollowBars(float _) =>
        SetDragAmount(HorizontalScrollBar?.Value ?? 0, VerticalScrollBar?.Value ?? 0, updateScrollbars: false);

    private void Describe(ScrollBar? bar, int axis)
    {
        if (bar == null)
            return;

        var (position, size) = Portion(axis);
        bar.BarSize = size;
        bar.Set(position, notify: false);
    }

    /// <summary>How far along an axis the view is, and what share of the content it shows.</summary>
    private (float Position, float Size) Portion(int axis)
    {
        var (view, content) = (Panel.ClearView, Bounds.ToRect());
        if (content.Size[axis] <= 0)
            return (0, 1);

        // Vertically, a view of 400 on content of 1000 with 150 hidden above and 450 below gives
        // before 0.45, after 0.15, position 0.15 / 0.6 = 0.25 and size 0.4. As y points up, the
        // vertical position counts from the top, hence after.
        var before = Maths.Clamp01((view.Min[axis] - content.Min[axis]) / content.Size[axis]);
        var after = Maths.Clamp01((content.Max[axis] - view.Max[axis]) / content.Size[axis]);
        var hidden = before + after;
        return (hidden <= 0.001f ? 0 : (axis == 0 ? before : after) / hidden, 1 - hidden);
    }

    private void FadeScrollbars(float elapsed)
    {
        if (HorizontalScrollBar == null && VerticalScrollBar == null)
            return;
        if (_sizeShownByBars != Bounds.Size.XY)
        {
            _sizeShownByBars = Bounds.Size.XY;
            UpdateScrollbars(false);
        }
        if (ShowScrollBars == ShowCondition.Always)
            return;

        // Momentum counts as dragging, so the bars stay until the view has almost stopped.
        var wanted = ShowScrollBars != ShowCondition.WhenDragging || IsDragging || _momentum.Length() > BarMomentum;
        Fade(HorizontalScrollBar, wanted && ShouldMoveHorizontally, elapsed);
        Fade(VerticalScrollBar, wanted && ShouldMoveVertically, elapsed);
    }
}
