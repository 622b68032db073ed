/*
 * Looks its sprite up in the current theme at each use and draws it with its bleed, the margin of
 * the image that reaches beyond the element's box.
 */
using System.Diagnostics.CodeAnalysis;

namespace ZV.Toolkit;

/// <summary>Shows a sprite of the theme, or an icon as "icon:Sword". An empty or unknown name draws nothing.</summary>
public class Sprite : ImageElement
{
    [Authored]
    [AllowNull]
    public string SpriteName
    {
        get;
        set => Set(ref field, value ?? "");
    } = "";

    public SpriteStyle? Style => Theme.Current.FindSprite(SpriteName);

    public override Vector2 NaturalSize => Style?.Size ?? default;

    private protected override void Build(Geometry into)
    {
        if (Style is not { } style)
        {
            Theme.Current.ReportMissing(SpriteName);
            return;
        }
        if (Width == 0 || Height == 0)
            return;

        var rect = ImageRect;
        // A sliced sprite keeps its bleed in units; any other scales it with the picture, so 4 on
        // a size of 40 becomes 8 at 80.
        var bleed = Canvas.Snap(style.IsSliced ? new(style.Bleed) : style.Bleed * rect.Size / style.Size);
        var (left, top, right, bottom) = style.Border;
        // The image handed to Add includes the bleed, so the margins that keep their size grow by
        // it too.
        var border = style.IsSliced
            ? new Edges(left + bleed.X, top + bleed.Y, right + bleed.X, bottom + bleed.Y)
            : default;
        var image = style.ImageFor(style.IsSliced ? style.Size : rect.Size, bleed, Canvas.PixelsPerUnit);
        if (Gray)
            into.Style = QuadStyle.Grayscale;
        Add(into, image, new(rect.Min - bleed, rect.Size + 2 * bleed), border, style.Size + 2 * bleed);
    }
}
