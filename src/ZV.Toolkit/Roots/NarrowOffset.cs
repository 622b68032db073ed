namespace ZV.Toolkit;

/// <summary>Moves a node aside while the window is narrower than 16:9 and has less room in a row.</summary>
public sealed class NarrowOffset : PumpedBehaviour
{
    // A window of 16:9 may lose a pixel or two to rounding.
    private const float Tolerance = 8;

    [Authored]
    private bool _isAside;

    public static bool IsNarrow => Canvas.Width < Canvas.DesignWidth - Tolerance;

    [Authored]
    public Vector2 Offset { get; set; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Tick();
    }

    private protected override void Tick()
    {
        if (IsNarrow == _isAside)
            return;

        Transform.LocalPosition += new Vector3(IsNarrow ? Offset : -Offset, 0);
        _isAside = IsNarrow;
    }
}
