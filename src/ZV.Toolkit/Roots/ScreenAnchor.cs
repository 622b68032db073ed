namespace ZV.Toolkit;

/// <summary>Adapts a node laid out for 1280x720 to the window's shape, on top of whatever code does to it.</summary>
public sealed class ScreenAnchor : PumpedBehaviour
{
    private const float SmallestScale = 0.25f;

    [Authored]
    private float _adaptedWidth = Canvas.DesignWidth;

    [Authored]
    public ScreenRule Rule { get; set; }

    /// <summary>The camera whose view counts as the screen; without one, the canvas's own.</summary>
    public Camera? Camera { get; set; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Tick();
    }

    private protected override void Tick()
    {
        var width = 2 * MathF.Ceiling((Camera != null ? Camera.Aspect * Canvas.Height : Canvas.Width) / 2 - 0.01f);
        var extra = width - _adaptedWidth;
        if (extra == 0 || width <= 0)
            return;

        switch (Rule)
        {
            case ScreenRule.Left or ScreenRule.Right:
                Transform.LocalPosition += Vector3.UnitX * (Rule == ScreenRule.Left ? -extra : extra) / 2;
                break;
            case ScreenRule.Stretch:
                GetComponent<Element>()?.Width += (int)extra;
                break;
            default:
                Transform.LocalScale *= ScaleFor(width) / ScaleFor(_adaptedWidth);
                break;
        }
        _adaptedWidth = width;
    }

    internal static float ScaleToFit(float own, float screen) =>
        Math.Clamp((own + screen - Canvas.DesignWidth) / own, SmallestScale, 1);

    private float ScaleFor(float width)
    {
        if (Rule == ScreenRule.Cover)
            return Math.Max(1, width / Canvas.DesignWidth);

        float own = Math.Max(GetComponent<Element>()?.Width ?? Canvas.DesignWidth, 1);
        if (Rule == ScreenRule.Within)
            return Math.Clamp(width / own, SmallestScale, 1);

        var scale = ScaleToFit(own, width);
        // Laid out for a narrower window, it may be too high for this one.
        return Rule == ScreenRule.Fill && GetComponent<Element>() is { Height: > 0 and var height }
            ? Math.Min(scale, (Transform.LocalPosition.Y + Canvas.Height / 2f) / height)
            : scale;
    }
}
