namespace ZV.Content.Art;

/// <summary>Bare triangles, made in rows so that colours and bones can change along the shape.</summary>
public sealed class Shape
{
    /// <param name="Row">May lie between two rows of the recipe.</param>
    public readonly record struct Point(Vector3 Position, float Row);

    /// <summary>Its front is on the side of (B - A) x (C - A).</summary>
    public readonly record struct Face(int A, int B, int C, bool IsCap = false)
    {
        public Face Flipped => this with { B = C, C = B };
    }

    public List<Point> Points { get; private init; } = [];
    public List<Face> Faces { get; private init; } = [];

    public float LastRow => Points.Max(point => point.Row);

    public Vector3 Center => Points.Aggregate(Vector3.Zero, (sum, point) => sum + point.Position) / Points.Count;

    /// <summary>Joins rows of equally many points. A ring's last point is joined to its first.</summary>
    public static Shape Skin(IReadOnlyList<Vector3[]> rows, bool rings = true, bool caps = true, float rowStep = 1)
    {
        var shape = new Shape();
        var width = rows[0].Length;
        foreach (var (index, row) in rows.Index())
            shape.Points.AddRange(row.Select(position => new Point(position, index * rowStep)));
        for (var row = 0; row + 1 < rows.Count; row++)
        for (var i = 0; i < (rings ? width : width - 1); i++)
        {
            var (a, b) = (row * width + i, row * width + (i + 1) % width);
            // The diagonals of the two halves mirror each other, which keeps a symmetric shape so.
            shape.Faces.AddRange(
                i < width / 2
                    ? [new(a, b, b + width), new(a, b + width, a + width)]
                    : [new(a, b, a + width), new(b, b + width, a + width)]
            );
        }
        if (rings && caps)
        {
            shape.Faces.AddRange(Cap(rows[0], 0).Select(face => face.Flipped));
            shape.Faces.AddRange(Cap(rows[^1], (rows.Count - 1) * width));
        }
        return shape.Outward();
    }

    /// <summary>A mirroring matrix leaves the faces pointing out.</summary>
    public Shape Transformed(Matrix4x4 matrix) =>
        new()
        {
            Points = [.. Points.Select(point => point with { Position = Vector3.Transform(point.Position, matrix) })],
            Faces = matrix.GetDeterminant() < 0 ? [.. Faces.Select(face => face.Flipped)] : Faces,
        };

    /// <summary>Every point pushed by chance; points that met still do.</summary>
    public Shape Roughened(float amount, int seed) =>
        new()
        {
            Points =
            [
                .. Points.Select(p => p with { Position = p.Position + Chance.Vector(p.Position, seed) * amount }),
            ],
            Faces = Faces,
        };

    /// <summary>As long as twice the face's area.</summary>
    public Vector3 NormalOf(Face face) =>
        Vector3.Cross(
            Points[face.B].Position - Points[face.A].Position,
            Points[face.C].Position - Points[face.A].Position
        );

    private static IEnumerable<Face> Cap(Vector3[] ring, int first) =>
        Outline.Triangulate(ring).Select(ear => new Face(first + ear.A, first + ear.B, first + ear.C, IsCap: true));

    private Shape Outward()
    {
        var center = Center;
        var volume = Faces.Sum(face => Vector3.Dot(Points[face.A].Position - center, NormalOf(face)));
        return volume >= 0 ? this : new Shape { Points = Points, Faces = [.. Faces.Select(face => face.Flipped)] };
    }
}
