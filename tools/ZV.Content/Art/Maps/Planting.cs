/*
 * Turns recipe lines into placed props, which gather in Placed. Place, Row and Ring put their
 * props exactly where told, while Scatter tries random points and keeps those that pass its tests
 * for land, water, slope and room. What was placed or kept clear earlier limits a later Scatter,
 * so the order of calls matters.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Sets props on the ground: one by one, in rows, or scattered where there is room.</summary>
internal sealed class Planting(Ground ground, IReadOnlyDictionary<string, Prop> props)
{
    private const int TriesForEach = 40;
    private const float ClumpLength = 15;
    /// <summary>
    /// The greatest change of height over one unit of ground, a slope of about 48 degrees.
    /// </summary>
    private const float SteepestDrop = 1.1f;

    private readonly List<(Vector2 Center, float Radius)> _taken = [];
    private readonly List<Zone> _clearings = [];

    public List<PlacedProp> Placed { get; } = [];

    /// <summary>Only foliage will be scattered there.</summary>
    public void KeepClear(Zone zone) => _clearings.Add(zone);

    public void Place(RecipeLine line)
    {
        var prop = PropsOf(line)[0];
        var points = Zone.PointsOf(line);
        if (points is [])
            throw line.Fault("'place' needs a point");

        foreach (var point in points)
        {
            // A given 'y' replaces the height of the ground, so a prop can be raised or sunk.
            var position = ground.On(point) with { Y = line.Number("y") ?? ground.Height(point) };
            Add(new(prop, position, MapMarkup.TurnOf(line, point), line.Number("size", 1)));
        }
    }

    /// <summary>Evenly from point to point, each with its X along the way.</summary>
    public void Row(RecipeLine line)
    {
        var (kinds, points) = (PropsOf(line), Zone.PointsOf(line));
        // The lower limit keeps a gap of zero or less out of the division below.
        var gap = Math.Max(line.Number("gap", 2), 0.1f);
        foreach (var (from, to) in points.Zip(points.Skip(1)))
        {
            // The gap is stretched to fill the stretch evenly: 9 units with a gap of 2 give 4
            // copies, 2.25 apart, the first 1.125 from the start. Even a very short stretch gets
            // one copy.
            var count = Math.Max((int)MathF.Round(Vector2.Distance(from, to) / gap), 1);
            var turn = float.RadiansToDegrees(MathF.Atan2(from.Y - to.Y, to.X - from.X));
            for (var i = 0; i < count; i++)
            {
                var position = ground.On(Vector2.Lerp(from, to, (i + 0.5f) / count));
                // The kind hangs on the position, not on a running random number. The remainder
                // keeps the index in range should the value reach 1.
                var kind = kinds[(int)(Math.Abs(Chance.At(position, 0)) * kinds.Length) % kinds.Length];
                Add(new(kind, position, turn, line.Number("size", 1)));
            }
        }
    }

    /// <summary>Evenly round a circle, or the arc of one, each facing the middle.</summary>
    public void Ring(RecipeLine line)
    {
        var (kinds, circle, count) = (PropsOf(line), Zone.Read(line), line.Whole("count", 8, 1));
        var arc = line.ToNumbers(line.Text("arc") ?? "0,360", 2, 2);
        for (var i = 0; i < count; i++)
        {
            // Half steps keep the first and last copy of a full circle apart: 8 copies stand at
            // 22.5, 67.5 and so on to 337.5 degrees. Adding 180 below turns each to the middle.
            var angle = float.Lerp(arc[0], arc[1], (i + 0.5f) / count);
            var point = circle.Points[0] + (Quaternion.Euler(0, angle, 0) * Vector3.Forward).XZ * circle.Radius;
            Add(new(kinds[i % kinds.Length], ground.On(point), angle + 180, line.Number("size", 1)));
        }
    }

    public void Scatter(RecipeLine line)
    {
        var kinds = PropsOf(line);
        var zone = Zone.PointsOf(line) is [] ? Zone.Rectangle(ground.Center, new(ground.Size), 0) : Zone.Read(line);
        var (sizes, clumps) = (line.ToNumbers(line.Text("size") ?? "0.8,1.25", 1, 2), line.Number("clumps", 0));
        // Distances to the land are negative inside it. The default range thus means anywhere on
        // land, and a positive upper bound lets props stand outside.
        var beyond = line.Text("beyond") is { } span ? line.ToNumbers(span, 2, 2) : [float.MinValue, 0];
        var shore = line.Text("shore") is { } band ? line.ToNumbers(band, 2, 2) : null;
        var (count, away) = (line.Whole("count", 10), line.Number("away", 0));
        // Unless given, the seed comes from the count and the letters of the line, so the same
        // line scatters alike on each run, while changing its count or words moves everything.
        var seed = line.Whole("seed", count + line.Words.Sum(word => word.Sum(letter => letter)));
        var (random, min, max) = (new Random(seed), zone.Min, zone.Max);

        // A count of 10 allows 400 tries. When they run out, fewer copies are placed and no fault
        // is raised.
        for (var tries = count * TriesForEach; tries > 0 && count > 0; tries--)
        {
            // The order of the random draws is part of the result: adding or moving one changes
            // the layouts of existing maps.
            var point = min + (max - min) * new Vector2(random.NextSingle(), random.NextSingle());
            var (prop, size) = (kinds[random.Next(kinds.Length)], float.Lerp(sizes[0], sizes[^1], random.NextSingle()));
            var water = Ground.Distance(ground.Waters, point);
            // A 'clumps' of 0 sets the noise threshold at -1 and 1 sets it at 0.5, so higher
            // values leave fewer, denser patches. A 'shore' range replaces the usual distance from
            // water, which is what allows props in it.
            if (
                zone.Distance(point) > 0
                || Noise.At(point, ClumpLength, seed) < clumps * 1.5f - 1
                || (shore is null ? water < prop.Room * size + 1.5f : !Within(water, shore))
                || !Within(Ground.Distance(ground.Land, point), beyond)
                || !HasRoom(prop, point, prop.Room * size, away)
            )
                continue;

            var position = ground.On(point);
            if (water < 0)
                position.Y = Math.Max(position.Y, Ground.WaterLevel);
            Add(new(prop, position, random.NextSingle() * 360, size));
            count--;
        }

        static bool Within(float value, float[] range) => value >= range[0] && value <= range[1];
    }

    /// <summary>
    /// Foliage ignores the clearings and may reach under the outer 30 percent of a neighbour's
    /// radius; other props need both radii free.
    /// </summary>
    private bool HasRoom(Prop prop, Vector2 point, float room, float away) =>
        Ground.Distance(ground.Bare, point) > room + away + 0.2f
        && Math.Abs(ground.Height(point + Vector2.UnitX) - ground.Height(point)) < SteepestDrop
        && Math.Abs(ground.Height(point + Vector2.UnitY) - ground.Height(point)) < SteepestDrop
        && (prop.IsFoliage || Ground.Distance(_clearings, point) > room + away)
        && _taken.TrueForAll(other =>
            Vector2.Distance(other.Center, point) > (prop.IsFoliage ? other.Radius * 0.7f : other.Radius + room)
        );

    private void Add(PlacedProp placed)
    {
        Placed.Add(placed);
        // Foliage takes up no room, so plants may stand close together and never block a later
        // prop.
        if (!placed.Prop.IsFoliage)
            _taken.Add((placed.Position.XZ, placed.Prop.Room * placed.Size));
    }

    private Prop[] PropsOf(RecipeLine line) =>
        line.Words.TakeWhile(word => !word.Contains(',')).ToArray() is [_, ..] names
            ? Array.ConvertAll(
                names,
                name => props.GetValueOrDefault(name) ?? throw line.Fault($"there is no prop '{name}'")
            )
            : throw line.Fault($"'{line.Command}' needs a prop");
}
