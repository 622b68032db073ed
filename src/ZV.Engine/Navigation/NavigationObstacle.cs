namespace ZV.Engine;

/// <summary>
/// An upright box that cuts a hole in the navigation mesh. Meant for things that seldom change, like doors.
/// </summary>
public sealed class NavigationObstacle : NavigationSource
{
    // A box also bars the ground below it where there is no room to stand.
    private const float Headroom = 2;
    private const float StepHeight = 0.5f;

    [Authored]
    public Vector3 Center
    {
        get;
        set => Change(ref field, value);
    }

    [Authored]
    public Vector3 Size
    {
        get;
        set => Change(ref field, value);
    } = Vector3.One;

    internal Footprint GetFootprint()
    {
        var center = Transform.TransformPoint(Center);
        var half = Vector3.Abs(Size * Transform.WorldScale) / 2;
        var right = Transform.Right.XZ.Normalized;
        return new Footprint(
            center.XZ,
            right == Vector2.Zero ? Vector2.UnitX : right,
            half.XZ,
            center.Y - half.Y - Headroom,
            center.Y + half.Y + StepHeight
        );
    }
}
