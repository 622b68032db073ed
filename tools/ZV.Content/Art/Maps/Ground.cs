/*
 * Builds a grid of corner heights from a map recipe and answers what height the ground has at a
 * point. The constructor reads the lines first, gathering zones and a list of height features, and
 * only then runs Shape for each corner. Features apply in the order of their lines, each working
 * on the height left by those before. Zones have no such order, since the rim and the water look
 * them up when the heights are computed.
 */
namespace ZV.Content.Art;

/// <summary>
/// The lie of the land: a square of heights, with the parts that can be walked on and those under water.
/// </summary>
internal sealed partial class Ground
{
    public const float WaterLevel = -0.55f;
    private const float BedLevel = -1.7f;
    private const float BankWidth = 1.2f;
    private const float SlopeToTheBed = 3.5f;
    private const float ValleyWidth = 10;
    private const float RollLength = 21;
    private const float CragLength = 11;

    private readonly float[,] _heights;
    private readonly int _seed;
    private readonly List<Func<Vector2, float, float>> _features = [];

    public Ground(RecipeLine map)
    {
        Size = map.Whole("size", 120, 8);
        Center = map.Text("centre") is { } center ? Vector2.Round(new(map.ToNumbers(center, 2, 2))) : default;
        // Rounds to whole cells, so Cell may differ from what was asked: a size of 100 with cells
        // of 3 gives 33 cells of about 3.03.
        Cells = Math.Max((int)MathF.Round(Size / Math.Max(map.Number("cell", 3), 0.5f)), 1);
        _seed = map.Whole("seed", 1);
        foreach (var line in map.Children.Where(line => Commands.Contains(line.Command)))
            Read(line);
        if (Land is [])
            throw map.Fault("the map has no 'land'");

        // One more corner than cells each way, as neighbouring cells share theirs.
        _heights = new float[Cells + 1, Cells + 1];
        for (var z = 0; z <= Cells; z++)
        for (var x = 0; x <= Cells; x++)
            _heights[x, z] = Shape(Min + new Vector2(x, z) * Cell);
    }

    /// <summary>
    /// The constructor passes over lines that are not listed here. A new command needs a case in
    /// Read as well, or ReadColouring will take it for a kind of paint.
    /// </summary>
    public static string[] Commands { get; } =
    ["land", "roll", "rim", "hill", "level", "water", "colours", "tint", "paint", "road", "pave"];

    public int Size { get; }
    public Vector2 Center { get; }
    public int Cells { get; }
    public float Cell => (float)Size / Cells;
    public Vector2 Min => Center - new Vector2(Size / 2f);

    public List<Zone> Land { get; } = [];
    public List<Zone> Waters { get; } = [];

    /// <summary>The points that each road was drawn through.</summary>
    public List<Vector2[]> Roads { get; } = [];

    /// <summary>Roads, yards and paving, where nothing is scattered.</summary>
    public List<Zone> Bare { get; } = [];

    /// <summary>
    /// Negative inside a zone. With no zones it is float.MaxValue, so a map without water counts as
    /// far from any shore.
    /// </summary>
    public static float Distance(List<Zone> zones, Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var zone in zones)
            nearest = Math.Min(nearest, zone.Distance(point));
        return nearest;
    }

    /// <summary>The height of the very triangles that are drawn.</summary>
    public float Height(Vector2 point)
    {
        // Points off the map take the height of its edge, and the small margin keeps x + 1 and z +
        // 1 within the array.
        var place = Vector2.Clamp((point - Min) / Cell, Vector2.Zero, new(Cells - 0.001f));
        var (x, z) = ((int)place.X, (int)place.Y);
        var (u, v) = (place.X - x, place.Y - z);
        var (near, far) = (x, x + 1);
        // A cell cut the other way is treated as its mirror image, so one formula serves both
        // diagonals.
        if (!RisesToTheRight(x, z))
            (u, near, far) = (1 - u, far, near);
        var third = u > v ? _heights[far, z] : _heights[near, z + 1];
        // The three weights add up to 1: at u = 0.75 and v = 0.25 they are 0.25, 0.5 and 0.25.
        return _heights[near, z] * (1 - Math.Max(u, v))
            + third * Math.Abs(u - v)
            + _heights[far, z + 1] * Math.Min(u, v);
    }

    public Vector3 On(Vector2 point) => new(point.X, Height(point), point.Y);

    /// <summary>Which diagonal cuts the cell; by chance, so that no pattern shows.</summary>
    private bool RisesToTheRight(int x, int z) => Chance.At(new(x, 0, z), _seed) > 0;

    private void Read(RecipeLine line)
    {
        switch (line.Command)
        {
            case "land":
                Land.Add(Zone.Read(line));
                break;
            case "roll":
                var swell = line.ToNumber(line.Word(0, "a height"));
                _features.Add((point, height) => height + swell * Noise.At(point, RollLength, _seed));
                break;
            case "rim":
                AddRim(line.ToNumber(line.Word(0, "a height")), line.Number("slope", 20));
                break;
            case "hill" or "level":
                var (zone, top, slope) = (Zone.Read(line), line.Number("height", 0), line.Number("slope", 10));
                var adds = line.Command == "hill";
                // Over ground at 1, a height of 4 gives 5 in the middle of a hill but 4 on a
                // level, and both fade into what was below over the slope.
                _features.Add(
                    (point, height) =>
                        float.Lerp(adds ? height + top : top, height, Noise.Ease(zone.Distance(point) / slope))
                );
                break;
            case "water":
                Waters.Add(Zone.Read(line));
                break;
            default:
                ReadColouring(line);
                break;
        }
    }

    /// <summary>
    /// The rise starts half a cell outside the land and is complete after the slope: with cells of
    /// 3 and a slope of 20, 21.5 units out. Two layers of noise then make the top uneven.
    /// </summary>
    private void AddRim(float top, float slope) =>
        _features.Add(
            (point, height) =>
                height
                + top
                    * Noise.Ease((Distance(Land, point) - Cell / 2) / slope)
                    * (
                        1
                        + 0.35f * Noise.At(point, CragLength * 2.5f, _seed + 1)
                        + 0.2f * Noise.At(point, CragLength, _seed + 2)
                    )
        );

    private float Shape(Vector2 point)
    {
        var height = _features.Aggregate(0f, (below, feature) => feature(point, below));
        var shore = Distance(Waters, point) - BankWidth;
        // Both sides reach 0 at the bank's edge, so they join without a step. Land regains its
        // full height 10 units further out, and the bed is at its deepest 3.5 units further in,
        // whatever the features say.
        return shore > 0 ? height * Noise.Ease(shore / ValleyWidth) : BedLevel * Noise.Ease(-shore / SlopeToTheBed);
    }
}
