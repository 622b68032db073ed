/*
 * Records where its object has been and gives those places to the ribbon, newest first, behind the
 * object's live position. Enabled trails share a static list, which one callback in the effects
 * phase steps: each trail drops its expired points, then records its position if it has moved far
 * enough.
 */
namespace ZV.Engine;

/// <summary>Draws a fading band behind its moving object.</summary>
public sealed class TrailRenderer : RibbonRenderer
{
    private static readonly LiveList<TrailRenderer> _trails = [];

    /// <summary>How many seconds a piece of the trail lasts.</summary>
    public float Duration = 0.5f;
    public float MinPointDistance = 0.1f;

    // Oldest first. The object itself is the trail's head.
    private readonly List<(Vector3 Position, double Time)> _points = [];

    static TrailRenderer() => Frame.Add(FramePhase.Effects, StepAll);

    public TrailRenderer() => (EndWidth, EndColor) = (0, Color.White.WithAlpha(0));

    private protected override int PointCount => _points.Count + 1;

    public void Clear() => _points.Clear();

    private protected override (Vector3 Position, float Along) PointAt(int index)
    {
        if (index == 0)
            return (Transform.Position, 0);

        // Counts from the end, so index 1 is the newest record. With a Duration of 0.5, a point
        // 0.25 seconds old lies at 0.5.
        var (position, time) = _points[^index];
        return (position, Maths.InverseLerp(0, Duration, (float)(Time.Exact - time)));
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _trails.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _trails.Remove(this);
        // Otherwise a trail soon enabled elsewhere would stretch back to its old place.
        Clear();
    }

    private static void StepAll()
    {
        foreach (var trail in _trails)
            trail.Step();
    }

    private void Step()
    {
        // Points are added in order of time, so only the front needs checking.
        while (_points.Count > 0 && Time.Exact - _points[0].Time > Duration)
            _points.RemoveAt(0);
        var position = Transform.Position;
        if (_points.Count == 0 || Vector3.Distance(position, _points[^1].Position) >= MinPointDistance)
            _points.Add((position, Time.Exact));
    }
}
