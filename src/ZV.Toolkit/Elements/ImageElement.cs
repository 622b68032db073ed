/*
 * Turns an image into textured quads on behalf of its subclasses. A subclass's Build takes the box
 * from ImageRect, works out which part of a texture to show and passes both to Add. Add mirrors
 * the image, then hands a partial clockwise or counterclockwise fill to AddFan and everything else
 * to AddSlices. Y runs upward throughout, so a rectangle's minimum is its bottom left corner.
 */
namespace ZV.Toolkit;

/// <summary>What sprites and pictures share: stretching, slicing, mirroring and partial filling.</summary>
public abstract class ImageElement : Element
{
    private const float Eighth = MathF.PI / 4;

    [Authored]
    public Fill Fill
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The share of the image that is drawn, from 0 to 1.</summary>
    [Authored]
    public float FillAmount
    {
        get;
        set => Set(ref field, float.IsNaN(value) ? 0 : Maths.Clamp01(value));
    } = 1;

    [Authored]
    public Flip Flip
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Adds its light to what is behind it.</summary>
    [Authored]
    public bool Additive
    {
        get;
        set => Set(ref field, value);
    }

    [Authored]
    public bool Gray
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Shrinks the image within the box rather than distorting it.</summary>
    [Authored]
    public bool KeepAspect
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Zero while there is no image.</summary>
    public abstract Vector2 NaturalSize { get; }

    private protected override bool Draws => true;

    /// <summary>
    /// Where the image goes: on whole pixels, and at least one of them, so that a hairline never vanishes.
    /// </summary>
    private protected Rect ImageRect
    {
        get
        {
            var (rect, natural) = (LocalRect, NaturalSize);
            var size = rect.Size;
            // The smaller ratio makes both sides fit: a natural 100 by 50 in a box of 60 by 60
            // gives 0.6, hence 60 by 30. Without a natural size there is nothing to divide by.
            if (KeepAspect && natural is { X: > 0, Y: > 0 })
                size = natural * Math.Min(rect.Width / natural.X, rect.Height / natural.Y);
            return new(
                Canvas.Snap(rect.Center - size / 2),
                Vector2.Max(Canvas.Snap(size), new(1 / Canvas.PixelsPerUnit))
            );
        }
    }

    public void UseNaturalSize()
    {
        if (NaturalSize != Vector2.Zero)
            SetSize((int)MathF.Round(NaturalSize.X), (int)MathF.Round(NaturalSize.Y));
    }

    /// <param name="border">The margins that keep their size, in units.</param>
    /// <param name="imageSize">The size of the whole image, in the same units.</param>
    private protected void Add(Geometry into, AtlasImage image, Rect rect, Edges border, Vector2 imageSize)
    {
        if (Additive)
            into.Style = QuadStyle.Additive;
        // Exchanging the U of both corners makes it run backwards. The borders swap too, since the
        // box's left edge now shows the image's right margin.
        if (Flip.HasFlag(Flip.Horizontal))
        {
            image = new(image.Texture, image.UvAt(Vector2.UnitX), image.UvAt(Vector2.UnitY));
            border = border with { Left = border.Right, Right = border.Left };
        }
        if (Flip.HasFlag(Flip.Vertical))
        {
            image = new(image.Texture, image.UvAt(Vector2.UnitY), image.UvAt(Vector2.UnitX));
            border = border with { Top = border.Bottom, Bottom = border.Top };
        }

        // The fan ignores borders and stretches the image evenly; at a full amount even a radial
        // fill goes through the slices.
        if (FillAmount < 1 && Fill is Fill.Clockwise or Fill.CounterClockwise)
            AddFan(into, image, rect);
        else
            AddSlices(into, image, rect, border, imageSize);
    }

    private void AddSlices(Geometry into, AtlasImage image, Rect rect, Edges border, Vector2 imageSize)
    {
        Vector2 low = Canvas.Snap(new(border.Left, border.Bottom)),
            high = Canvas.Snap(new(border.Right, border.Top));
        // Borders too wide for the box shrink in proportion instead of overlapping: 20 + 20 in a
        // width of 30 gives 0.75, so 15 each.
        var squeeze = Vector2.Min(Vector2.One, rect.Size / Vector2.Max(low + high, new(0.001f)));
        ReadOnlySpan<Vector2> lines = [rect.Min, rect.Min + low * squeeze, rect.Max - high * squeeze, rect.Max];
        // Taken from the unsqueezed borders, so that a squeezed margin still shows its whole part
        // of the image.
        ReadOnlySpan<Vector2> shares = [Vector2.Zero, low / imageSize, Vector2.One - high / imageSize, Vector2.One];
        var uncovered = Uncovered(rect);
        for (var y = 0; y < 3; y++)
        for (var x = 0; x < 3; x++)
        {
            var slice = Rect.FromMinMax(new(lines[x].X, lines[y].Y), new(lines[x + 1].X, lines[y + 1].Y));
            var shown = slice.Intersect(uncovered);
            // Leaves before the divisions by slice.Size, which is zero where a border is missing.
            if (shown.Width <= 0 || shown.Height <= 0)
                continue;

            Vector2 from = new(shares[x].X, shares[y].Y),
                to = new(shares[x + 1].X, shares[y + 1].Y);
            var uvMin = image.UvAt(Vector2.Lerp(from, to, (shown.Min - slice.Min) / slice.Size));
            var uvMax = image.UvAt(Vector2.Lerp(from, to, (shown.Max - slice.Min) / slice.Size));
            into.Add(new(image.Texture, uvMin, uvMax), shown.Min, shown.Max, Color);
        }
    }

    private Rect Uncovered(Rect rect)
    {
        var hidden = rect.Size * (1 - FillAmount);
        return rect.Inset(
            Fill switch
            {
                Fill.RightToLeft => new(hidden.X, 0, 0, 0),
                Fill.BottomToTop => new(0, hidden.Y, 0, 0),
                Fill.TopToBottom => new(0, 0, 0, hidden.Y),
                _ => new(0, 0, hidden.X, 0),
            }
        );
    }

    private void AddFan(Geometry into, AtlasImage image, Rect rect)
    {
        QuadVertex At(Vector2 share) => new(new(rect.Min + rect.Size * share, 0), image.UvAt(share), Color);
        QuadVertex OnEdge(float angle)
        {
            // Sine goes to x, so angle 0 is the top centre. Dividing by the larger part pushes the
            // point from the circle out to the square: at 45 degrees both become 1, which gives
            // the share (1, 1), the top right corner.
            var (x, y) = MathF.SinCos(Fill == Fill.Clockwise ? angle : -angle);
            return At(new Vector2(x, y) / Math.Max(Math.Abs(x), Math.Abs(y)) / 2 + new Vector2(0.5f));
        }

        var end = FillAmount * MathF.Tau;
        // Each quad spans a quarter turn with the centre and three edge points, an eighth apart so
        // that they meet the box's corners. At 0.3 the second quad starts at 90 degrees and its
        // last two points coincide at 108.
        for (var quarter = 0; quarter < 4 && quarter * 2 * Eighth < end; quarter++)
        {
            var corners = into.Append(image.Texture);
            corners[0] = At(new(0.5f));
            for (var i = 0; i < 3; i++)
                corners[i + 1] = OnEdge(Math.Min(end, (quarter * 2 + i) * Eighth));
        }
    }
}
