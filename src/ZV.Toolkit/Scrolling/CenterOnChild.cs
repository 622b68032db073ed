namespace ZV.Toolkit;

/// <summary>Springs the scroll view around it until one of its object's children is in the middle.</summary>
public sealed class CenterOnChild : Behaviour
{
    /// <summary>How far a view would glide on, as a multiple of its momentum.</summary>
    private const float Glide = 6;

    private ScrollView? _listenedTo;

    [Authored]
    public float SpringStrength { get; set; } = 8;

    /// <summary>Called with the child that is now being centred.</summary>
    public Action<SceneObject>? Started { get; set; }

    public Action? Finished { get; set; }

    public SceneObject? Centered { get; private set; }

    private ScrollView? View => GetComponentInParent<ScrollView>();

    /// <summary>
    /// Centres the child nearest to where the view is heading. While enabled, every drag and turn of the wheel ends so.
    /// </summary>
    public void Recenter()
    {
        if (View is not { } view)
            return;

        var middle = view.Transform.TransformPoint(new(view.Panel.FinalClip.Center, 0)) - view.CurrentMomentum * Glide;
        var nearest = Transform
            .Children.Where(child => child.SceneObject.ActiveSelf)
            .MinBy(child =>
                Vector2.Distance(view.Transform.TransformPoint(new(MiddleOf(child, view), 0)).XY, middle.XY)
            );
        if (nearest != null)
            CenterOn(nearest);
    }

    public void CenterOn(Transform target)
    {
        if (View is not { } view)
            return;

        var way = view.Panel.FinalClip.Center - MiddleOf(target, view);
        var offset = new Vector3(view.CanMoveHorizontally ? way.X : 0, view.CanMoveVertically ? way.Y : 0, 0);
        (view.CurrentMomentum, view.PendingScroll) = (Vector3.Zero, 0);
        Centered = target.SceneObject;
        PanelSpring.Begin(view.SceneObject, view.Transform.LocalPosition + offset, SpringStrength).Finished = () =>
            Finished?.Invoke();
        Started?.Invoke(Centered);
    }

    protected override void OnStart() => Listen();

    protected override void OnEnable() => Listen();

    protected override void OnDisable()
    {
        _listenedTo?.DragFinished -= Recenter;
        _listenedTo?.Stopped -= Recenter;
        _listenedTo = null;
    }

    private static Vector2 MiddleOf(Transform child, ScrollView view) =>
        Vector2.Transform(child.GetComponent<Element>()?.LocalRect.Center ?? default, child.MatrixTo(view.Transform));

    private void Listen()
    {
        if (_listenedTo is not null)
            return;

        _listenedTo = View;
        _listenedTo?.DragFinished += Recenter;
        _listenedTo?.Stopped += Recenter;
    }
}
