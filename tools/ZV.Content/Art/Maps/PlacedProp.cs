/*
 * Derives from a prop's pose and size what its copy covers, carries and looks like.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>One copy of a prop.</summary>
internal sealed record PlacedProp(Prop Prop, Vector3 Position, float Turn, float Size)
{
    public Matrix4x4 Place => Matrix4x4.Compose(Position, Quaternion.Euler(0, Turn, 0), new Vector3(Size));

    public Zone? Footprint =>
        Prop.Solid switch
        {
            [var radius] => new Zone([Position.XZ], radius * Size),
            [var width, var depth] => Zone.Rectangle(Position.XZ, new Vector2(width, depth) * Size, Turn),
            _ => null,
        };

    /// <summary>
    /// Worked out once at construction, unlike Footprint, so a copy made using "with" would keep
    /// the old deck.
    /// </summary>
    public Zone? Deck { get; } = Prop.Deck is { } deck ? Zone.Rectangle(Position.XZ, deck * Size, Turn) : null;

    /// <summary>
    /// White, shifted by the position: Shade moves all channels alike, Hue only red.
    /// </summary>
    public Color Tint => Color.FromVector(new(Vector3.One + Shade + Hue, 1));

    private Vector3 Shade => new(Chance.At(Position, 1) * Prop.Vary);
    private Vector3 Hue => Vector3.UnitX * Chance.At(Position, 2) * Prop.Vary;
}
