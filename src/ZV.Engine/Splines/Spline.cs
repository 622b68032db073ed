/*
 * Makes a smooth curve through waypoints that can be travelled at an even pace. The constructor
 * cuts each span between two points into 32 steps and sums the straight distances between them
 * into a table. A query searches that table to turn a distance into a fractional step, and the
 * cubic of the span is evaluated there. The points are copied, so a moved waypoint needs a new
 * instance.
 */
namespace ZV.Engine;

/// <summary>A Catmull-Rom curve through points, addressed by the distance travelled along it.</summary>
public sealed class Spline
{
    private const int StepsPerSpan = 32;

    private readonly Vector3[] _points;
    private readonly float[] _distances;

    public Spline(IEnumerable<Vector3> points)
    {
        _points = [.. points];
        // Three points give 2 * 32 + 1 = 65 entries; none or one still gives a single 0 for Length
        // to read.
        _distances = new float[Math.Max(0, _points.Length - 1) * StepsPerSpan + 1];
        for (var step = 1; step < _distances.Length; step++)
            _distances[step] = _distances[step - 1] + Vector3.Distance(AtStep(step - 1), AtStep(step));
    }

    public int PointCount => _points.Length;
    public float Length => _distances[^1];

    public Vector3 PositionAt(float distance) =>
        _points.Length < 2 ? _points.FirstOrDefault() : AtStep(StepAt(distance));

    /// <summary>The index of the last point passed.</summary>
    public int PointAt(float distance) => (int)StepAt(distance) / StepsPerSpan;

    private float StepAt(float distance)
    {
        if (distance >= Length)
            return _distances.Length - 1;
        // Negated so that NaN, too, lands on the start.
        if (!(distance > 0))
            return 0;

        var found = Array.BinarySearch(_distances, distance);
        if (found >= 0)
            return found;

        // The complement is the first larger entry, so the two entries differ and the division is
        // sound. Distance 3 between entries 2 and 4 gives step + 0.5.
        var step = ~found - 1;
        return step + (distance - _distances[step]) / (_distances[step + 1] - _distances[step]);
    }

    private Vector3 AtStep(float step)
    {
        // The very last step would open a span without an end point, so it stays in the last one
        // with t = 1.
        var span = Math.Min((int)step / StepsPerSpan, _points.Length - 2);
        var t = step / StepsPerSpan - span;
        var (from, to) = (_points[span], _points[span + 1]);

        // Tangents are scaled to their span, or a short span beside a long one would loop.
        var length = Vector3.Distance(from, to);
        var (leaving, arriving) = (Heading(span) * length, Heading(span + 1) * length);
        return from
            + leaving * t
            + (3 * (to - from) - 2 * leaving - arriving) * (t * t)
            + (2 * (from - to) + leaving + arriving) * (t * t * t);
    }

    private Vector3 Heading(int point)
    {
        var before = _points[Math.Max(point - 1, 0)];
        var after = _points[Math.Min(point + 1, _points.Length - 1)];
        var way = Vector3.Distance(before, _points[point]) + Vector3.Distance(_points[point], after);
        return way > 0 ? (after - before) / way : Vector3.Zero;
    }
}
