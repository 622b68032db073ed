/*
 * Colours the ground and turns it into meshes: grass, cliffs and painted zones from AddSurface,
 * with paving stones on top, and the water sheet from AddWater. ReadColouring fills the colour
 * lists while the constructor reads the map, so they are complete before anything is drawn. Both
 * drawing methods walk the same Triangles, whose diagonals Height follows too, so that things
 * placed by height rest on the visible ground.
 */
using ZV.Engine;

namespace ZV.Content.Art;

internal sealed partial class Ground
{
    private const string WaterMaterial = "Water";
    private const float BeachWidth = 1.3f;
    private const float PatchLength = 13;
    private const float CliffNormal = 0.74f;
    private const float Mottle = 0.028f;
    private const float PavingLift = 0.025f;
    private const float PavingJoint = 0.05f;

    private readonly List<(Zone Zone, Color Color, float Blend)> _tints = [];
    private readonly List<(Zone Zone, Color Color)> _paints = [];
    private readonly List<(Zone Zone, Color Color, float Slab, float Worn)> _pavings = [];
    private Color _grass = Color.Parse("#6fb84a");
    private Color _patches = Color.Parse("#9ccc55");
    private Color _cliff = Color.Parse("#9a958c");
    private Color _sand = Color.Parse("#dccb94");
    private Color _water = Color.Parse("#3fa9d8");

    public void AddSurface(Chunks chunks)
    {
        // Beaches come first in the list and so lie beneath all paint.
        List<(Zone Zone, Color Color)> paints = [.. Waters.Select(zone => (zone.Grown(BeachWidth), _sand)), .. _paints];
        foreach (var triangle in Triangles())
        {
            var middle = (triangle[0] + triangle[1] + triangle[2]) / 3;
            var normal = Vector3.Cross(triangle[1] - triangle[0], triangle[2] - triangle[0]).Normalized;
            // A normal.Y of 0.74 is a slope of about 42 degrees, and steeper faces count as cliff.
            var isCliff = normal.Y < CliffNormal;
            var shade = 1 + Chance.At(middle, _seed) * (isCliff ? Mottle * 3 : Mottle);
            var part = chunks.At(middle).Part("Lit");

            // Holds the pieces of the triangle that no paint has covered yet.
            var rest = new List<Vector3[]> { triangle };
            // Goes from the topmost paint down, each taking its part of what is left, so later
            // lines cover earlier ones without overlapping faces. No corner lies further than
            // about 0.75 of a Cell from the middle, so zones a whole Cell away can be skipped.
            foreach (
                var (zone, color) in Enumerable.Reverse(paints).Where(paint => paint.Zone.Distance(middle.XZ) < Cell)
            )
            {
                rest.ForEach(piece => Fill(Clip(piece, zone, keepInside: true), _ => color));
                rest = rest.ConvertAll(piece => Clip(piece, zone, keepInside: false));
            }
            rest.ForEach(piece => Fill(piece, point => isCliff ? _cliff : GrassAt(point)));

            void Fill(Vector3[] corners, Func<Vector2, Color> colorAt)
            {
                var vertices = Array.ConvertAll(
                    corners,
                    corner => new Vertex(corner, normal, (colorAt(corner.XZ) * shade).WithAlpha(1))
                );
                // Cuts a piece into a fan around its first corner: four corners give 0-1-2 and
                // 0-2-3. A piece that was clipped away has no corners and adds nothing.
                for (var i = 2; i < vertices.Length; i++)
                    part.Add(vertices[0], vertices[i - 1], vertices[i]);
            }
        }
        _pavings.ForEach(paving => Pave(chunks, paving.Zone, paving.Color, paving.Slab, paving.Worn));
    }

    public void AddWater(Chunks chunks)
    {
        foreach (var triangle in Triangles())
        {
            // The distance test keeps hollows on dry land from filling. One low corner is enough,
            // so the sheet runs on beneath the bank and leaves no gap at the shore.
            if (triangle.Any(corner => corner.Y < WaterLevel && Distance(Waters, corner.XZ) < BankWidth))
                chunks
                    .At(triangle[0])
                    .Part(WaterMaterial)
                    .Add(Above(triangle[0]), Above(triangle[1]), Above(triangle[2]));
        }

        Vertex Above(Vector3 bed)
        {
            var shallows = Color.Lerp(_water, Color.White, 0.45f).WithAlpha(0.6f);
            // The ratio is 1 at the bed's full depth and about 0.32 at the water line (-0.55 /
            // -1.7), so deep water is bluer and less transparent.
            var color = Color.Lerp(shallows, _water.WithAlpha(0.88f), Noise.Ease(bed.Y / BedLevel));
            return new(bed with { Y = WaterLevel }, Vector3.Up, color);
        }
    }

    /// <summary>
    /// Cuts a face along a zone's edge, which gives paint a clean outline however coarse the ground is.
    /// </summary>
    private static Vector3[] Clip(Vector3[] corners, Zone zone, bool keepInside)
    {
        // Ten halvings narrow the crossing down to 1/1024 of the edge.
        const int Halvings = 10;
        List<Vector3> kept = [];
        foreach (var (i, corner) in corners.Index())
        {
            var next = corners[(i + 1) % corners.Length];
            if (IsInside(corner) == keepInside)
                kept.Add(corner);
            // An edge is cut only where its two ends differ, and the crossing follows the kept
            // corner, so the corners stay in order round the face.
            if (IsInside(corner) == IsInside(next))
                continue;

            // Ordering the ends by inside and outside, whatever keepInside says, finds the same
            // point for both halves, so they meet without a crack.
            var (inner, outer) = IsInside(corner) ? (corner, next) : (next, corner);
            for (var step = 0; step < Halvings; step++)
            {
                var middle = (inner + outer) / 2;
                (inner, outer) = IsInside(middle) ? (middle, outer) : (inner, middle);
            }
            kept.Add(inner);
        }
        return [.. kept];

        bool IsInside(Vector3 point) => zone.Distance(point.XZ) < 0;
    }

    private void ReadColouring(RecipeLine line)
    {
        if (line.Command == "colours")
        {
            (_grass, _patches) = (line.Color("grass") ?? _grass, line.Color("patches") ?? _patches);
            (_cliff, _sand) = (line.Color("cliff") ?? _cliff, line.Color("sand") ?? _sand);
            _water = line.Color("water") ?? _water;
            return;
        }

        var (zone, color) = (
            Zone.Read(line),
            line.Color("color") ?? throw line.Fault($"'{line.Command}' needs a color")
        );
        // A tint only shades the grass, so it returns before the zone is added to Bare.
        if (line.Command == "tint")
        {
            _tints.Add((zone, color, line.Number("blend", 10)));
            return;
        }

        Bare.Add(zone);
        // The least slab of 0.3 still leaves a stone 0.2 wide between its joints, and keeps Pave
        // from dividing by zero.
        if (line.Command == "pave")
            _pavings.Add((zone, color, Math.Max(line.Number("slab", 1.4f), 0.3f), line.Number("worn", 0)));
        else
            _paints.Add((zone, color));
        if (line.Command == "road")
            Roads.Add(Zone.PointsOf(line));
    }

    private IEnumerable<Vector3[]> Triangles()
    {
        for (var z = 0; z < Cells; z++)
        for (var x = 0; x < Cells; x++)
        {
            // All four triples run the same way round, so that their cross product points up.
            // AddSurface relies on this when it tells cliffs by normal.Y.
            var (a, b, c, d) = (Corner(x, z), Corner(x, z + 1), Corner(x + 1, z + 1), Corner(x + 1, z));
            yield return RisesToTheRight(x, z) ? [a, b, c] : [a, b, d];
            yield return RisesToTheRight(x, z) ? [a, c, d] : [b, c, d];
        }

        Vector3 Corner(int x, int z) => new(Min.X + x * Cell, _heights[x, z], Min.Y + z * Cell);
    }

    /// <summary>
    /// Tints are laid on in the order of their lines. Each is strongest within its zone and fades
    /// out over its blend distance.
    /// </summary>
    private Color GrassAt(Vector2 point) =>
        _tints.Aggregate(
            Color.Lerp(_grass, _patches, Noise.Ease(0.45f + 0.7f * Noise.At(point, PatchLength, _seed + 3))),
            (below, tint) => Color.Lerp(tint.Color, below, Noise.Ease(tint.Zone.Distance(point) / tint.Blend))
        );

    private void Pave(Chunks chunks, Zone zone, Color color, float slab, float worn)
    {
        // Rounding starts the loops on whole numbers, which the row % 2 below needs to tell odd
        // rows from even ones.
        var (first, last) = (Vector2.Round(zone.Min / slab) - Vector2.One, zone.Max / slab);
        for (var row = first.Y; row <= last.Y; row++)
        for (var column = first.X; column <= last.X; column++)
        {
            // Odd rows shift by half a slab, as in brickwork: with slabs of 1.4, column 2 of row 3
            // is centred on (3.5, 4.2).
            var center = new Vector2(column + row % 2 / 2, row) * slab;
            var place = On(center);
            // The centre must lie 0.45 of a slab inside the edge, so stones hardly stick out. The
            // chance is brought from -1..1 to 0..1 and compared with worn, so a higher worn leaves
            // out more stones.
            if (zone.Distance(center) > -slab * 0.45f || (Chance.At(place, _seed + 4) + 1) / 2 < worn)
                continue;

            // Each corner takes its own ground height, so a stone follows the slope, and the lift
            // keeps it from flickering against the ground beneath.
            var corners = Array.ConvertAll(
                Zone.Rectangle(center, new(slab - 2 * PavingJoint), 0).Points,
                corner => On(corner + Chance.Vector(corner.WithZ(), _seed).XY * PavingJoint) + Vector3.Up * PavingLift
            );
            var stone = (color * (1 + 0.07f * Chance.At(place, _seed))).WithAlpha(1);
            chunks.At(place).AddTriangle(corners[0], corners[2], corners[1], stone);
            chunks.At(place).AddTriangle(corners[0], corners[3], corners[2], stone);
        }
    }
}
