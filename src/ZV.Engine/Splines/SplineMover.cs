namespace ZV.Engine;

/// <summary>Carries its object along a <see cref="SplinePath"/> at an even speed.</summary>
public sealed class SplineMover : Behaviour
{
    private Spline? _spline;
    private float _distance;

    [Authored]
    public SplinePath? Path { get; set; }

    /// <summary>Units a second; may change on the way.</summary>
    [Authored]
    public float Speed { get; set; } = 5;

    [Authored]
    public bool Loop { get; set; }

    /// <summary>Sets out by itself before its first update.</summary>
    [Authored]
    public bool MoveOnStart { get; set; }

    /// <summary>The object faces the point this fraction of the route ahead; at 0 it keeps its rotation.</summary>
    [Authored]
    public float LookAhead { get; set; }

    public bool IsMoving => _spline is not null;

    /// <summary>The index of the last waypoint passed.</summary>
    public int CurrentPoint { get; private set; }

    /// <summary>Changes the route and sets out from its start.</summary>
    public void SetPath(SplinePath path)
    {
        Path = path;
        StartMove();
    }

    public void StartMove() => (_spline, _distance, CurrentPoint) = (Path.OrNull()?.Spline, 0, 0);

    /// <summary>Stays where it is, and <see cref="CurrentPoint"/> with it.</summary>
    public void Stop() => _spline = null;

    protected override void OnStart()
    {
        if (MoveOnStart && !IsMoving)
            StartMove();
    }

    protected override void OnUpdate()
    {
        if (_spline is not { PointCount: > 0 } spline)
            return;

        _distance += Math.Max(Speed, 0) * Time.Delta;
        if (Loop)
            _distance = Maths.Repeat(_distance, spline.Length);

        // One waypoint a frame at most, so that whoever watches the index misses none.
        var passed = spline.PointAt(_distance);
        CurrentPoint = passed == CurrentPoint ? passed : (CurrentPoint + 1) % spline.PointCount;

        Transform.Position = spline.PositionAt(_distance);
        if (LookAhead > 0)
            Transform.LookAt(spline.PositionAt(_distance + LookAhead * spline.Length));
        if (!Loop && CurrentPoint == spline.PointCount - 1)
            Stop();
    }
}
