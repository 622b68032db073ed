namespace ZV.Toolkit;

/// <summary>
/// A slider along its longer side whose thumb is as long as the visible share. 1 is the bottom or right.
/// </summary>
public sealed class ScrollBar : Slider
{
    private const float ShortestThumb = 24;

    /// <summary>The share of the content that is in view.</summary>
    public float BarSize
    {
        get;
        set
        {
            field = Maths.Clamp01(value);
            Show();
        }
    } = 1;

    private Rect Groove => Background?.LocalRect ?? default;
    private bool IsVertical => Groove.Height > Groove.Width;
    private float ThumbLength => Math.Max(ShortestThumb, MathF.Round(BarSize * Math.Max(Groove.Width, Groove.Height)));

    private protected override (Vector2 Start, Vector2 End) Track()
    {
        var travel = IsVertical ? new Vector2(0, ThumbLength - Groove.Height) : new(Groove.Width - ThumbLength, 0);
        return (Groove.Center - travel / 2, Groove.Center + travel / 2);
    }

    private protected override void Show()
    {
        var size = IsVertical ? new Vector2(Groove.Width, ThumbLength) : new(ThumbLength, Groove.Height);
        Thumb?.GetComponent<Element>()?.SetSize((int)size.X, (int)size.Y);
        base.Show();
    }
}
