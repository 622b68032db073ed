namespace ZV.Toolkit;

/// <summary>
/// Moves the panel of its object under touches and the wheel, with momentum, and springs the content back into view.
/// It measures its content, unless it is told the bounds.
/// </summary>
public partial class ScrollView : Behaviour
{
    private const float Slack = 1;

    private Bounds? _givenBounds;
    private Bounds? _measuredBounds;
    private int _measuredAt;

    [Authored]
    public ScrollMovement Movement { get; set; } = ScrollMovement.Vertical;

    /// <summary>The weights of the two axes for <see cref="ScrollMovement.Custom"/>.</summary>
    [Authored]
    public Vector2 CustomMovement { get; set; } = Vector2.UnitX;

    [Authored]
    public DragEffect DragEffect { get; set; } = DragEffect.MomentumAndSpring;

    [Authored]
    public bool RestrictWithinPanel { get; set; } = true;

    [Authored]
    public bool DisableDragIfFits { get; set; }

    [Authored]
    public float SpringPower { get; set; } = 13;

    /// <summary>Where <see cref="ResetPosition"/> goes: from (0, 0) at the top left to (1, 1).</summary>
    [Authored]
    public Vector2 RelativePositionOnReset { get; set; }

    public Panel Panel => field ??= GetOrAddComponent<Panel>();

    /// <summary>The content's box in the panel's space. Once it is set, the content is no longer measured.</summary>
    public Bounds Bounds
    {
        get
        {
            if (_givenBounds is { } given)
                return given;
            if (_measuredBounds is null || _measuredAt != Time.FrameCount)
                (_measuredBounds, _measuredAt) = (Transform.ContentRect()?.ToBounds() ?? default, Time.FrameCount);
            return _measuredBounds.Value;
        }
        set => _givenBounds = value;
    }

    public bool CanMoveHorizontally => Axes.X != 0;
    public bool CanMoveVertically => Axes.Y != 0;
    public virtual bool ShouldMoveHorizontally => Bounds.Size.X > Panel.ClearView.Width + Slack;
    public virtual bool ShouldMoveVertically => Bounds.Size.Y > Panel.ClearView.Height + Slack;

    public virtual bool ShouldMove
    {
        get
        {
            if (!DisableDragIfFits)
                return true;

            var (view, content) = (Panel.FinalClip, Bounds);
            return CanMoveHorizontally && (content.Min.X < view.X - Slack || content.Max.X > view.XMax + Slack)
                || CanMoveVertically && (content.Min.Y < view.Y - Slack || content.Max.Y > view.YMax + Slack);
        }
    }

    /// <summary>Whether momentum may move the view. Presses, the wheel and new bounds set it afresh.</summary>
    public bool MayMove { get; set; }

    /// <summary>How far the view is scrolled, from (0, 0) at the top left to (1, 1).</summary>
    public Vector2 RelativePosition => new(Portion(0).Position, Portion(1).Position);

    private Vector2 Axes =>
        Movement switch
        {
            ScrollMovement.Horizontal => Vector2.UnitX,
            ScrollMovement.Vertical => Vector2.UnitY,
            ScrollMovement.Unrestricted => Vector2.One,
            _ => CustomMovement,
        };

    private bool IsRestricted => RestrictWithinPanel && Panel.Clipping != Clipping.None;

    /// <summary>Has the content measured again, after it has changed within this frame.</summary>
    public void ContentChanged() => _measuredBounds = null;

    public virtual void MoveRelative(Vector3 relative)
    {
        Panel.ScrollBy(relative);
        UpdateScrollbars(false);
    }

    /// <summary>Moves by an offset given in the world.</summary>
    public void MoveAbsolute(Vector3 absolute) => MoveRelative(Transform.InverseTransformVector(absolute));

    /// <summary>Brings the content back into view, and says whether that was necessary.</summary>
    public bool RestrictWithinBounds(bool instant, bool horizontal = true, bool vertical = true)
    {
        ContentChanged();
        var correction = new Vector3(Correction() * new Vector2(horizontal ? 1 : 0, vertical ? 1 : 0), 0);
        if (correction.Length() <= Slack)
            return false;
        if (instant || DragEffect != DragEffect.MomentumAndSpring)
        {
            MoveRelative(correction);
            (_momentum, PendingScroll) = (Vector3.Zero, 0);
        }
        else
        {
            var target = Transform.LocalPosition + correction;
            PanelSpring.Begin(SceneObject, new(Vector2.Round(target.XY), target.Z), SpringPower);
        }
        return true;
    }

    public void DisableSpring() => GetComponent<PanelSpring>()?.Enabled = false;

    public void StopScroll()
    {
        MayMove = false;
        DisableSpring();
    }

    /// <summary>Jumps to a relative position, from (0, 0) at the top left to (1, 1).</summary>
    public virtual void SetDragAmount(float x, float y, bool updateScrollbars = true)
    {
        DisableSpring();
        ContentChanged();
        var (view, content) = (Panel.ClearView, Bounds.ToRect());
        if (content.Width == 0 || content.Height == 0)
            return;

        var travel = Vector2.Max(content.Size - view.Size, Vector2.Zero);
        var wanted = new Vector2(content.X + travel.X * Maths.Clamp01(x), content.YMax - travel.Y * Maths.Clamp01(y));
        var offset = Vector2.Round(new Vector2(view.X, view.YMax) - wanted);
        Panel.ScrollBy(new(CanMoveHorizontally ? offset.X : 0, CanMoveVertically ? offset.Y : 0, 0));
        if (updateScrollbars)
            UpdateScrollbars(false);
    }

    public void ResetPosition()
    {
        (_momentum, PendingScroll) = (Vector3.Zero, 0);
        SetDragAmount(RelativePositionOnReset.X, RelativePositionOnReset.Y);
    }

    protected override void OnCreate()
    {
        if (Panel.Clipping == Clipping.None)
            Panel.Clipping = Clipping.ConstrainOnly;
    }

    private Vector2 Correction() => Panel.ConstrainOffset(Bounds.Min.XY, Bounds.Max.XY);
}
