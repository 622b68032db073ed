namespace ZV.UI;

/// <summary>The view around a recycling grid. The grid gives it its bounds, so that nothing is ever measured.</summary>
public class UIReuseScrollView : ScrollView
{
    public UIReuseScrollView() => Bounds = default;

    public delegate void OnDragFinished();

    /// <summary>Called after a drag, and again when its momentum has run out.</summary>
    public OnDragFinished? onDragFinished { get; set; }

    public Panel panel => Panel;
    public Bounds bounds
    {
        get => Bounds;
        set => Bounds = value;
    }
    public ScrollMovement movement
    {
        get => Movement;
        set => Movement = value;
    }
    public bool disableDragIfFits
    {
        get => DisableDragIfFits;
        set => DisableDragIfFits = value;
    }
    public bool mShouldMove
    {
        get => MayMove;
        set => MayMove = value;
    }
    public Vector3 currentMomentum
    {
        get => CurrentMomentum;
        set => CurrentMomentum = value;
    }
    public bool canMoveHorizontally => CanMoveHorizontally;
    public bool canMoveVertically => CanMoveVertically;
    public bool shouldMoveHorizontally => ShouldMoveHorizontally;
    public bool shouldMoveVertically => ShouldMoveVertically;
    public bool shouldMove => ShouldMove;

    /// <summary>Lets the grid catch up within the frame in which momentum has moved the view.</summary>
    internal Action? Advanced { get; set; }

    protected override bool BouncesUnderWheel => true;

    public void SetScrollEnable(bool is_scroll) => MayMove = is_scroll;

    public void OnPanelChange() => UpdateScrollbars(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        DragFinished += Finish;
        Stopped += Finish;

        void Finish() => onDragFinished?.Invoke();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Advanced?.Invoke();
    }
}
