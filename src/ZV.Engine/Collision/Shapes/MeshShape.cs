/*
 * Sweeps a ray or sphere against triangles by letting a BoxTree search for the lowest SweepQuery
 * score, which is the distance travelled to a triangle. Set replaces the corners and the tree
 * together, because the triangle numbers that the tree returns index the corner array in threes.
 */
namespace ZV.Engine;

/// <summary>
/// A surface of triangles. It has no inside: casts meet front faces only, and skip those they start on.
/// </summary>
internal sealed class MeshShape : Shape
{
    // Closes the cracks that rounding leaves between neighbouring triangles.
    private const float SeamMargin = 2e-4f;

    private Vector3[] _corners = [];
    private BoxTree _tree = new([]);

    /// <param name="corners">Three for each triangle, clockwise when seen from the front.</param>
    public void Set(Vector3[] corners)
    {
        _corners = corners;
        _tree = new BoxTree(_corners);
        (Min, Max) = (_tree.Min, _tree.Max);
    }

    /// <summary>
    /// Leaves the start to Score, which rejects single triangles; true here would make a cast
    /// ignore the whole mesh.
    /// </summary>
    public override bool Touches(Vector3 center, float radius) => false;

    public override bool Sweep(
        Vector3 origin,
        Vector3 direction,
        float radius,
        float maxDistance,
        out float distance,
        out Vector3 normal
    )
    {
        // Goes in as the limit and comes back as the winning score, so it holds the hit distance
        // once a triangle is found.
        distance = maxDistance;
        normal = default;
        var query = new SweepQuery(_corners, origin, direction, Geometry.Invert(direction), radius);
        var triangle = _tree.FindBest(query, ref distance);
        if (triangle < 0)
            return false;

        var (a, b, c) = (_corners[triangle * 3], _corners[triangle * 3 + 1], _corners[triangle * 3 + 2]);
        var center = origin + direction * distance;
        normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
        if (radius > 0)
            normal = NormalOr(center - Geometry.ClosestOnTriangle(center, a, b, c), normal);
        return true;
    }

    private readonly struct SweepQuery(
        Vector3[] corners,
        Vector3 origin,
        Vector3 direction,
        Vector3 inverse,
        float radius
    ) : BoxTree.IQuery
    {
        public float Estimate(Vector3 min, Vector3 max) =>
            Geometry.RayToBox(origin, inverse, min - new Vector3(radius), max + new Vector3(radius));

        public float Score(int triangle)
        {
            var (a, b, c) = (corners[triangle * 3], corners[triangle * 3 + 1], corners[triangle * 3 + 2]);
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            var approach = -Vector3.Dot(direction, normal);
            // Turns away back faces, edge-on triangles and, since their normal is NaN, triangles
            // without area.
            if (!(approach > 0))
                return float.PositiveInfinity;

            // A sphere of radius 0.5 whose centre is 3 above a floor travels (3 - 0.5) / 1 = 2.5
            // straight down, or 5 at an approach of 0.5.
            var toFace = (Vector3.Dot(origin - a, normal) - radius) / approach;
            if (toFace >= 0 && Geometry.IsOverTriangle(origin + direction * toFace, a, b, c, normal, SeamMargin))
                return toFace;
            if (radius == 0 || Vector3.Distance(origin, Geometry.ClosestOnTriangle(origin, a, b, c)) <= radius)
                return float.PositiveInfinity;

            // A sphere that misses the face can still catch the rim; the capsules round the edges
            // cover the corners too.
            return Math.Min(ToEdge(a, b), Math.Min(ToEdge(b, c), ToEdge(c, a)));
        }

        private float ToEdge(Vector3 a, Vector3 b) => Geometry.RayToCapsule(origin, direction, a, b, radius);
    }
}
