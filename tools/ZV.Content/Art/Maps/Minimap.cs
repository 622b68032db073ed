/*
 * Draws the map's triangles in software into a grid twice as fine as the picture, keeping the
 * highest surface at each sample. Draw then averages each block of samples into one pixel, blends
 * it towards a dark colour beyond the land and encodes a PNG. The sample grids belong to the
 * instance and are not reset, so each picture needs a Minimap of its own.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>A map seen from straight above, north up, with all beyond its land dimmed.</summary>
internal sealed class Minimap(Ground ground)
{
    private const int Side = 512;
    private const int SamplesAcross = 2;
    private const int FineSide = Side * SamplesAcross;
    private const float DimmingWidth = 3;
    private const float Dimming = 0.55f;

    private static readonly Vector3 _light = Vector3.Normalize(new(-0.5f, 0.8f, 0.4f));
    private static readonly Color _outside = Color.Parse("#1b2430");

    private readonly Color[] _colors = new Color[FineSide * FineSide];
    /// <summary>
    /// Starts at the lowest float, so that the first surface over a sample is accepted whatever its
    /// height.
    /// </summary>
    private readonly float[] _heights = [.. Enumerable.Repeat(float.MinValue, FineSide * FineSide)];

    public byte[] Draw(IEnumerable<MeshBuilder> meshes)
    {
        foreach (var (a, b, c) in meshes.SelectMany(mesh => mesh.Parts.Values).SelectMany(part => part.Triangles))
            Fill(a, b, c);

        var picture = new PixelTexture(Side, Side);
        for (var y = 0; y < Side; y++)
        for (var x = 0; x < Side; x++)
        {
            var sum = Color.Clear;
            // Walks the 2 by 2 samples under one pixel: for x = 3, y = 5 and i = 3 it reads column
            // 7 of row 11.
            for (var i = 0; i < SamplesAcross * SamplesAcross; i++)
                sum += _colors[
                    (y * SamplesAcross + i / SamplesAcross) * FineSide + x * SamplesAcross + i % SamplesAcross
                ];
            var beyond = Ground.Distance(
                ground.Land,
                ground.Min + new Vector2(x + 0.5f, y + 0.5f) * ground.Size / Side
            );
            var color = Color.Lerp(
                sum * (1f / (SamplesAcross * SamplesAcross)),
                _outside,
                Dimming * Noise.Ease(beyond / DimmingWidth)
            );
            picture.SetPixel(x, y, color.WithAlpha(1));
        }
        return picture.EncodePng();
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private void Fill(Vertex a, Vertex b, Vertex c)
    {
        var (p, q, r) = (ToPixels(a), ToPixels(b), ToPixels(c));
        // Twice the signed area. Triangles wound the other way are skipped, and so are those seen
        // edge-on, whose zero area would be divided by below.
        var area = Cross(q - p, r - p);
        if (area >= 0)
            return;

        // One brightness for the whole triangle, taken from its first corner: 0.45 when turned
        // from the light, up to 1.1 when facing it.
        var light = 0.45f + 0.65f * Math.Max(Vector3.Dot(a.Normal, _light), 0);
        var min = Vector2.Max(Vector2.Min(p, Vector2.Min(q, r)), Vector2.Zero);
        var max = Vector2.Min(Vector2.Max(p, Vector2.Max(q, r)), new(FineSide - 1));
        for (var y = (int)min.Y; y <= max.Y; y++)
        for (var x = (int)min.X; x <= max.X; x++)
        {
            var point = new Vector2(x + 0.5f, y + 0.5f);
            // The weights of a, b and c at this sample, which add up to 1. A negative one means
            // that the sample lies outside the triangle.
            var shares =
                new Vector3(Cross(q - point, r - point), Cross(r - point, p - point), Cross(p - point, q - point))
                / area;
            var height = Vector3.Dot(shares, new(a.Position.Y, b.Position.Y, c.Position.Y));
            if (shares.X < 0 || shares.Y < 0 || shares.Z < 0 || height <= _heights[y * FineSide + x])
                continue;

            _heights[y * FineSide + x] = height;
            _colors[y * FineSide + x] =
                ((Color)a.Color * shares.X + (Color)b.Color * shares.Y + (Color)c.Color * shares.Z) * light;
        }
    }

    private Vector2 ToPixels(Vertex vertex) => (vertex.Position.XZ - ground.Min) / ground.Size * FineSide;
}
