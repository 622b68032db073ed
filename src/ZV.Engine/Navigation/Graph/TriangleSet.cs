/*
 * Gathers mesh triangles in world space, then cuts obstacle footprints out of them. Adding welds
 * equal positions into one numbered vertex and turns the triangles one way round, because
 * NavigationGraph links two triangles only where they run the same vertex pair in opposite
 * directions. A cut affects only the triangles present by then, so surfaces must be added first.
 * Vertices are appended and never removed, which keeps the numbers held by triangles valid.
 */
namespace ZV.Engine;

/// <summary>Triangles on shared vertices while they are gathered and cut, before they become a graph.</summary>
internal sealed class TriangleSet
{
    // A vertex this close to a cut counts as lying on it, which avoids slivers.
    private const float CutTolerance = 2e-3f;

    /// <summary>
    /// Matches exactly equal positions only; vertices made by a cut are not entered here.
    /// </summary>
    private readonly Dictionary<Vector3, int> _vertexNumbers = [];

    public List<Vector3> Vertices { get; } = [];
    public List<Triangle> Triangles { get; } = [];

    public void Add(NavigationMesh mesh, Matrix4x4 toWorld)
    {
        var numbers = new int[mesh.Vertices.Length];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = Weld(Vector3.Transform(mesh.Vertices[i], toWorld));

        for (var i = 0; i < mesh.TriangleCount; i++)
        {
            var (a, b, c) = (
                numbers[mesh.Indices[i * 3]],
                numbers[mesh.Indices[i * 3 + 1]],
                numbers[mesh.Indices[i * 3 + 2]]
            );
            // Measured after the transform, so a mirrored mesh is turned right too. Corners (0,0),
            // (1,0), (0,1) give 1 and keep their order; zero means no area from above, and the
            // triangle is dropped.
            var turn = Planar.ExactSide(At(a), At(b), At(c));
            if (turn != 0)
                Triangles.Add(turn > 0 ? new Triangle(a, b, c, mesh.Areas[i]) : new Triangle(a, c, b, mesh.Areas[i]));
        }
    }

    /// <summary>Removes what lies in the footprint, splitting neighbours too so that all edges still pair up.</summary>
    public void Cut(Footprint footprint)
    {
        var outline = footprint.Outline();
        for (var side = 0; side < outline.Length; side++)
        {
            var (from, to) = (outline[side], outline[(side + 1) % outline.Length]);
            Dictionary<(int, int), int> splits = [];
            foreach (var triangle in Triangles.Where(t => Overlaps(t, footprint, outline)))
            {
                for (var i = 0; i < 3; i++)
                    SplitEdge(triangle[i], triangle[(i + 1) % 3], from, to, splits);
            }
            // Goes over the whole set, as a neighbour outside the footprint must split at the same
            // vertex; halves appended on the way are visited later.
            for (var i = 0; i < Triangles.Count && splits.Count > 0; i++)
            {
                while (Divide(i, splits)) { }
            }
        }
        // The splits leave no overlapping triangle well across a side, so its centre can decide
        // for the whole.
        Triangles.RemoveAll(triangle => Overlaps(triangle, footprint, outline) && IsCovered(triangle, outline));
    }

    private static bool Separates(ReadOnlySpan<Vector2> polygon, ReadOnlySpan<Vector2> points)
    {
        // Needs a counterclockwise polygon, whose inside is positive. Points on an edge count as
        // outside, so shapes that merely touch are separate.
        for (var i = 0; i < polygon.Length; i++)
        {
            var allOutside = true;
            foreach (var point in points)
                allOutside &= Planar.ExactSide(polygon[i], polygon[(i + 1) % polygon.Length], point) <= 0;
            if (allOutside)
                return true;
        }
        return false;
    }

    private static float Depth(Vector2 from, Vector2 to, Vector2 point) =>
        (float)Planar.ExactSide(from, to, point) / Vector2.Distance(from, to);

    private static (int, int) Key(int a, int b) => a < b ? (a, b) : (b, a);

    private void SplitEdge(int a, int b, Vector2 from, Vector2 to, Dictionary<(int, int), int> splits)
    {
        var depthA = Depth(from, to, At(a));
        var depthB = Depth(from, to, At(b));
        // Splits only when the ends lie clearly on opposite sides. Depths 3 and -1 put the new
        // vertex 3/4 of the way from a to b, height included.
        if (Math.Min(depthA, depthB) >= -CutTolerance || Math.Max(depthA, depthB) <= CutTolerance)
            return;
        // The key ignores direction, so the second triangle on this edge reuses the vertex.
        if (splits.TryAdd(Key(a, b), Vertices.Count))
            Vertices.Add(Vertices[a] + (Vertices[b] - Vertices[a]) * (depthA / (depthA - depthB)));
    }

    private bool Divide(int index, Dictionary<(int, int), int> splits)
    {
        var triangle = Triangles[index];
        for (var i = 0; i < 3; i++)
        {
            var (a, b, c) = (triangle[i], triangle[(i + 1) % 3], triangle[(i + 2) % 3]);
            if (!splits.TryGetValue(Key(a, b), out var middle))
                continue;

            Triangles[index] = new Triangle(a, middle, c, triangle.Area);
            Triangles.Add(new Triangle(middle, b, c, triangle.Area));
            return true;
        }
        return false;
    }

    private bool Overlaps(Triangle triangle, Footprint footprint, Vector2[] outline)
    {
        var (a, b, c) = (Vertices[triangle.A], Vertices[triangle.B], Vertices[triangle.C]);
        // Compares the whole height range, so a long slope may be split here, while its pieces are
        // tested again before removal.
        if (Math.Max(a.Y, Math.Max(b.Y, c.Y)) < footprint.Bottom || Math.Min(a.Y, Math.Min(b.Y, c.Y)) > footprint.Top)
            return false;

        ReadOnlySpan<Vector2> corners = [a.XZ, b.XZ, c.XZ];
        return !Separates(outline, corners) && !Separates(corners, outline);
    }

    private bool IsCovered(Triangle triangle, Vector2[] outline) =>
        !Separates(outline, [(At(triangle.A) + At(triangle.B) + At(triangle.C)) / 3]);

    private int Weld(Vector3 position)
    {
        if (_vertexNumbers.TryAdd(position, Vertices.Count))
            Vertices.Add(position);
        return _vertexNumbers[position];
    }

    private Vector2 At(int vertex) => Vertices[vertex].XZ;

    public readonly record struct Triangle(int A, int B, int C, byte Area)
    {
        public int this[int corner] =>
            corner switch
            {
                0 => A,
                1 => B,
                _ => C,
            };
    }
}
