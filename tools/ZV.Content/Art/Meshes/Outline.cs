/*
 * Cuts a flat outline into triangles and moves its sides inward. Both start from Normal, whose
 * direction follows the way the outline turns, so neither cares whether the points run clockwise
 * or not.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Work on flat closed polygons, which may be concave.</summary>
public static class Outline
{
    /// <summary>
    /// Limits how far a sharp corner moves, to about 2.9 times the distance.
    /// </summary>
    private const float SharpestCorner = 0.35f;
    private const float NoArea = 1e-9f;

    /// <summary>Triangles that turn the same way as the outline.</summary>
    public static IEnumerable<(int A, int B, int C)> Triangulate(Vector3[] points)
    {
        var normal = Normal(points);
        List<int> left = [.. Enumerable.Range(0, points.Length)];
        while (left.Count >= 3)
        {
            // Without an ear, as when the points left are in one line, this falls back to index 0.
            // One point goes each round, so the loop ends after n - 2 triangles.
            var ear = Enumerable.Range(0, left.Count).FirstOrDefault(IsEar);
            yield return Corner(ear);
            left.RemoveAt(ear);
        }

        (int, int, int) Corner(int i) => (left[(i + left.Count - 1) % left.Count], left[i], left[(i + 1) % left.Count]);

        float Turn(int a, int b, int c) =>
            Vector3.Dot(Vector3.Cross(points[b] - points[a], points[c] - points[a]), normal);

        bool IsEar(int i)
        {
            // An ear bends outward and has no other remaining point in or on its triangle.
            var (a, b, c) = Corner(i);
            return Turn(a, b, c) > NoArea
                && !left.Except([a, b, c]).Any(p => Turn(a, b, p) >= 0 && Turn(b, c, p) >= 0 && Turn(c, a, p) >= 0);
        }
    }

    /// <summary>The outline with its sides moved inward.</summary>
    public static Vector3[] Inset(Vector3[] points, float distance)
    {
        var normal = Normal(points);
        return
        [
            .. points.Select(
                (point, i) =>
                {
                    var before = Vector3
                        .Cross(normal, point - points[(i + points.Length - 1) % points.Length])
                        .Normalized;
                    var after = Vector3.Cross(normal, points[(i + 1) % points.Length] - point).Normalized;
                    var inward = (before + after).Normalized;
                    // The dot product is the cosine of half the turn. At a square's corner it is
                    // 0.71, so the corner moves 1.41 times the distance and each side exactly
                    // once.
                    return point + inward * distance / Math.Max(Vector3.Dot(inward, after), SharpestCorner);
                }
            ),
        ];
    }

    /// <summary>
    /// Signed areas of a fan from the first point; what lies outside a concave outline cancels out.
    /// An outline without area counts as facing up.
    /// </summary>
    private static Vector3 Normal(Vector3[] points) =>
        points
            .Select((point, i) => Vector3.Cross(point - points[0], points[(i + 1) % points.Length] - points[0]))
            .Aggregate(Vector3.Add)
            is var sum
        && sum != Vector3.Zero
            ? Vector3.Normalize(sum)
            : Vector3.UnitY;
}
