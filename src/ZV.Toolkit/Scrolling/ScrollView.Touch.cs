namespace ZV.Toolkit;

public partial class ScrollView
{
    private const float Damping = 9;
    private const float WheelDamping = 20;
    private const float WheelMomentum = 0.05f;
    private const float MomentumGain = 0.01f * 0.67f;
    private const float RestingMomentum = 0.0001f;
    private const float GlidingMomentum = 0.015f;

    private Vector3 _momentum;
    private Vector3 _lastPoint;
    private bool _pressed;
    private bool _flung;

    /// <summary>Ignores the few units that it takes to start a drag, so that the content does not jump.</summary>
    [Authored]
    public bool SmoothDragStart { get; set; } = true;

    /// <summary>Content dragged beyond its bounds follows at half speed.</summary>
    [Authored]
    public bool ResistsBeyondBounds { get; set; } = true;

    [Authored]
    public float ScrollWheelFactor { get; set; } = 0.25f;

    [Authored]
    public float MomentumAmount { get; set; } = 35;

    public Action? DragStarted { get; set; }

    /// <summary>Called when the touch that dragged is lifted.</summary>
    public Action? DragFinished { get; set; }

    /// <summary>Called in each frame in which momentum moves the view.</summary>
    public Action? MomentumMoved { get; set; }

    /// <summary>Called when the momentum has run out.</summary>
    public Action? Stopped { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>The movement still to come, in the world, per sixtieth of a second.</summary>
    public Vector3 CurrentMomentum
    {
        get => _momentum;
        set => (_momentum, MayMove) = (value, true);
    }

    /// <summary>Wheel turns that have not yet become momentum.</summary>
    public float PendingScroll { get; set; }

    /// <summary>The way the content moves when the wheel is turned towards the player.</summary>
    protected virtual Vector2 WheelAxis =>
        Movement switch
        {
            ScrollMovement.Vertical => Vector2.UnitY,
            ScrollMovement.Custom => CustomMovement,
            _ => -Vector2.UnitX,
        };

    /// <summary>Otherwise only a flung view overshoots its ends.</summary>
    protected virtual bool BouncesUnderWheel => false;

    internal bool IsGliding => _flung && MayMove && _momentum.Length() > GlidingMomentum;

    public void Press(bool isPressed)
    {
        var wasDragging = IsDragging;
        IsDragging = _pressed = false;
        if (!IsActiveAndEnabled)
            return;

        MayMove = ShouldMove;
        if (!MayMove)
            return;

        _pressed = isPressed;
        if (_pressed)
        {
            (_momentum, PendingScroll, _lastPoint) = (Vector3.Zero, 0, Pointer.HitPoint);
            DisableSpring();
            Panel.ScrollBy(new(Vector2.Round(Transform.LocalPosition.XY) - Transform.LocalPosition.XY, 0));
            return;
        }

        _flung = wasDragging;
        if (DragEffect == DragEffect.None)
            _momentum = Vector3.Zero;
        if (IsRestricted && DragEffect == DragEffect.MomentumAndSpring)
            RestrictWithinBounds(false, CanMoveHorizontally, CanMoveVertically);
        if (wasDragging || !SmoothDragStart)
            DragFinished?.Invoke();
    }

    /// <summary>Follows the current touch.</summary>
    public void Drag()
    {
        if (!IsActiveAndEnabled || !MayMove || !_pressed)
            return;
        if (!IsDragging)
        {
            IsDragging = true;
            if (SmoothDragStart)
                _lastPoint = Pointer.HitPoint;
            DragStarted?.Invoke();
        }

        var local = Transform.InverseTransformVector(Pointer.HitPoint - _lastPoint).XY * Axes;
        var offset = Transform.TransformVector(new(local, 0));
        _lastPoint = Pointer.HitPoint;
        _momentum += offset * MomentumAmount * MomentumGain;
        if (ResistsBeyondBounds && (Correction() * Axes).Length() > Slack)
            (offset, _momentum) = (offset / 2, _momentum / 2);
        MoveAbsolute(offset);
        if (IsRestricted && DragEffect != DragEffect.MomentumAndSpring)
            RestrictWithinBounds(true, CanMoveHorizontally, CanMoveVertically);
    }

    /// <summary>Takes notches of the wheel; positive goes towards the start.</summary>
    public void Scroll(float delta)
    {
        if (!IsActiveAndEnabled || ScrollWheelFactor == 0)
            return;

        DisableSpring();
        (MayMove, _flung) = (ShouldMove, false);
        if (Math.Sign(delta) != Math.Sign(PendingScroll))
            PendingScroll = 0;
        PendingScroll += delta * ScrollWheelFactor;
    }

    protected override void OnDisable() => (_pressed, IsDragging, _momentum) = (false, false, Vector3.Zero);

    protected override void OnLateUpdate() => Advance(Time.UnscaledDelta);

    /// <summary>One frame's work: bars, momentum and the way back into bounds.</summary>
    protected void Advance(float elapsed)
    {
        FadeScrollbars(elapsed);
        if (_pressed || !MayMove)
        {
            PendingScroll = 0;
            Spring.Dampen(ref _momentum, Damping, elapsed);
            return;
        }

        // Taken as a share of what is pending, a notch goes equally far at any frame rate.
        var spent = PendingScroll * Spring.Share(WheelDamping, elapsed);
        PendingScroll -= spent;
        _momentum -=
            Transform.TransformDirection(new(WheelAxis, 0))
            * spent
            * WheelMomentum
            / Spring.Share(WheelDamping, 1f / 60);
        if (_momentum.Length() <= RestingMomentum)
        {
            (_momentum, PendingScroll) = (Vector3.Zero, 0);
            return;
        }

        MoveAbsolute(Spring.Dampen(ref _momentum, Damping, elapsed));
        if (IsRestricted)
            RestrictWithinBounds(instant: !_flung && !BouncesUnderWheel, CanMoveHorizontally, CanMoveVertically);
        MomentumMoved?.Invoke();
        if (_momentum.Length() <= RestingMomentum)
            Stopped?.Invoke();
    }
}
