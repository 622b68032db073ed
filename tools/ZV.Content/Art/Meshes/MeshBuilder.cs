/*
 * Collects triangles into one MeshPart for each material name. They come singly through
 * AddTriangle, from another builder with a matrix, or from a Shape whose Paint settles colour,
 * normals, bones and an optional back. Each way ends in Part, which makes a part when its material
 * is first used, so parts stand in order of first use. Morphs holds functions that are stored here
 * and not applied to the vertices.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Gathers painted triangles into a part for each material.</summary>
public sealed class MeshBuilder
{
    /// <summary>
    /// Compared with the length of a cross product, which is twice the area. Thinner faces have no
    /// dependable normal and are dropped.
    /// </summary>
    private const float SmallestArea = 1e-9f;
    /// <summary>
    /// Corners that round to the same step of 0.2 mm share one rounded normal.
    /// </summary>
    private const float WeldsPerMetre = 5000;

    // A lining in the very plane of its front would shadow it in stripes.
    private const float ClothThickness = 0.008f;

    public OrderedDictionary<string, MeshPart> Parts { get; } = [];

    /// <summary>Blend shapes, each as the offset of a vertex of a part.</summary>
    public List<(string Name, Func<MeshPart, Vertex, Vector3> Offset)> Morphs { get; } = [];

    public IEnumerable<Vertex> Vertices => Parts.Values.SelectMany(part => part.Vertices);

    public MeshPart Part(string material) =>
        Parts.TryGetValue(material, out var part) ? part : Parts[material] = new MeshPart(material);

    /// <summary>One flat face, whose front is on the side of (b - a) x (c - a).</summary>
    public void AddTriangle(Vector3 a, Vector3 b, Vector3 c, Color color, string material = "Lit")
    {
        var area = Vector3.Cross(b - a, c - a);
        if (area.Length() < SmallestArea)
            return;

        var normal = Vector3.Normalize(area);
        Part(material).Add(new(a, normal, color), new(b, normal, color), new(c, normal, color));
    }

    /// <summary>A copy of another mesh, moved, turned, evenly scaled and tinted.</summary>
    /// <param name="foot">Where a thing stands that fades as a whole.</param>
    public void Add(MeshBuilder other, Matrix4x4 place, Color? tint = null, Vector2? foot = null)
    {
        foreach (var source in other.Parts.Values)
        {
            // The suffix keeps fading triangles in a part of their own, apart from the same
            // material standing still.
            foreach (var (a, b, c) in source.Triangles)
                Part(foot is null ? source.Material : $"{source.Material}/Fades").Add(Placed(a), Placed(b), Placed(c));
        }

        // Normals go through the same matrix as positions, which holds only for even scaling. The
        // corner order is kept, so a mirroring matrix would turn the faces inside out;
        // Shape.Transformed is the one that flips them.
        Vertex Placed(Vertex vertex) =>
            vertex with
            {
                Position = Vector3.Transform(vertex.Position, place),
                Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, place)),
                Color = (Color)vertex.Color * (tint ?? Color.White),
                Foot = foot ?? default,
            };
    }

    public void Add(Shape shape, Paint paint)
    {
        var faces = shape.Faces.FindAll(face => shape.NormalOf(face).Length() > SmallestArea);
        // A lining needs rounded normals even on a faceted shape, because its backs are pushed
        // along them.
        var rounded = paint.Smooth || paint.Lining is not null ? RoundedNormals(shape, faces) : null;
        // At least 1, so that a shape whose points are all in row 0 does not divide by zero.
        var lastRow = Math.Max(shape.LastRow, 1);
        foreach (var face in faces)
        {
            var (a, b, c) = (shape.Points[face.A], shape.Points[face.B], shape.Points[face.C]);
            var flat = Vector3.Normalize(shape.NormalOf(face));
            // Taken once from the sum of the corners, so the whole face has one shade. A mottle of
            // 0.1 gives 0.9 to 1.1, and alpha is left out of it.
            var shade = 1 + paint.Mottle * Chance.At(a.Position + b.Position + c.Position, 0);
            Part(paint.Material).Add(Front(a), Front(b), Front(c));
            // Swapping two corners makes the back face the other way.
            if (paint.Lining is { } lining)
                Part(paint.Material).Add(Back(a), Back(c), Back(b));

            Vertex Front(Shape.Point point)
            {
                // Row colours go by the mean row of the face, so they change sharply from face to
                // face: one between rows 2 and 3 has a mean of 2.33 or 2.67 and takes colour 2.
                // The fade goes by each point's own row and runs smoothly.
                var color =
                    (face.IsCap ? paint.CapColor : null)
                    ?? paint.ColorAt((a.Row + b.Row + c.Row) / 3, point.Row / lastRow);
                // Where faces cancel each other out the sum has no direction, and the flat normal
                // steps in.
                var normal = paint.Smooth && !face.IsCap ? rounded![Weld(point)].Normalized : default;
                return new Vertex(
                    point.Position,
                    normal == default ? flat : normal,
                    (color * shade).WithAlpha(color.A),
                    BoneNames.Resolved(paint.BonesAt(point.Row), point.Position.X)
                );
            }

            Vertex Back(Shape.Point point)
            {
                // Pushed along the rounded normal and not the face's own, so that backs which
                // share a corner stay joined there.
                var (front, outward) = (Front(point), rounded![Weld(point)].Normalized);
                return new(front.Position - outward * ClothThickness, -front.Normal, lining, front.Bones);
            }
        }
    }

    /// <summary>
    /// Sums the normals round each welded corner, unnormalized. Caps are left out, or the rim of a
    /// loft would be shaded as if it bent over the end. Faces without area must be gone already.
    /// </summary>
    private static Dictionary<Vector3, Vector3> RoundedNormals(Shape shape, List<Shape.Face> faces)
    {
        Dictionary<Vector3, Vector3> sums = [];
        foreach (var face in faces.Where(face => !face.IsCap))
        {
            Shape.Point[] corners = [shape.Points[face.A], shape.Points[face.B], shape.Points[face.C]];
            foreach (var (i, corner) in corners.Index())
            {
                // By the corner's angle, so that it does not matter how a quad was cut.
                var angle = Vector3.Angle(
                    (corners[(i + 1) % 3].Position - corner.Position).Normalized,
                    (corners[(i + 2) % 3].Position - corner.Position).Normalized
                );
                sums[Weld(corner)] =
                    sums.GetValueOrDefault(Weld(corner)) + Vector3.Normalize(shape.NormalOf(face)) * angle;
            }
        }
        return sums;
    }

    /// <summary>
    /// Adding zero turns -0 into 0: an x of -0.00005 rounds to -0 and still gets the key of the
    /// middle plane.
    /// </summary>
    private static Vector3 Weld(Shape.Point point) => Vector3.Round(point.Position * WeldsPerMetre) + Vector3.Zero;
}
