/*
 * Collects an element's quads in drawing order, together with runs that say how many successive
 * quads share a texture and a style. PanelDrawing walks both in step, so the run counts must add
 * up to the number of quads; Append keeps this by growing both.
 */
namespace ZV.Toolkit;

/// <summary>The quads of one element in its own space, in runs that each share a texture and a style.</summary>
internal sealed class Geometry
{
    public QuadList Quads { get; } = new();
    public List<(Texture Texture, QuadStyle Style, int Count)> Runs { get; } = [];

    /// <summary>Applies to the quads added from now on.</summary>
    public QuadStyle Style { get; set; }

    public void Clear()
    {
        Quads.Clear();
        Runs.Clear();
        Style = QuadStyle.Normal;
    }

    public Span<QuadVertex> Append(Texture texture)
    {
        // Only the last run can grow, which keeps the drawing order: textures A, A, B, A give runs
        // of 2, 1 and 1.
        if (Runs is [.., var last] && ReferenceEquals(last.Texture, texture) && last.Style == Style)
            Runs[^1] = last with { Count = last.Count + 1 };
        else
            Runs.Add((texture, Style, 1));
        return Quads.Append(1);
    }

    public void Add(in AtlasImage image, Vector2 min, Vector2 max, Color32 color) => Add(image, min, max, color, color);

    public void Add(in AtlasImage image, Vector2 min, Vector2 max, Color32 bottom, Color32 top)
    {
        var corners = Append(image.Texture);
        // Clockwise from the bottom left.
        corners[0] = new(new(min, 0), image.UvMin, bottom);
        corners[1] = new(new(min.X, max.Y, 0), new(image.UvMin.X, image.UvMax.Y), top);
        corners[2] = new(new(max, 0), image.UvMax, top);
        corners[3] = new(new(max.X, min.Y, 0), new(image.UvMax.X, image.UvMin.Y), bottom);
    }

    public void AddSolid(Vector2 min, Vector2 max, Color32 color) => Add(Atlas.White, min, max, color);
}
