using ZV.Engine;

namespace ZV.Content.Art;

// Decals, which are drawn in X and Y and laid on the mesh from the front, and blend shapes.
public sealed partial class ShapeRecipe
{
    private const float LayerHeight = 0.0009f;
    private const float FirstLayer = 2;

    // Taken at the first decal, so that decals lie on the shapes and not on each other.
    private Relief? _relief;

    private Relief Ground => _relief ??= new Relief(_mesh.Parts.Values.SelectMany(part => part.Triangles));

    /// <summary>An ellipse whose rows run from the middle out, with what is above "top" cut off.</summary>
    private static Shape Spot(RecipeLine line)
    {
        var radius = line.ToNumbers(line.Word(0, "a radius"), 1, 2);
        var (sides, bands, top) = (
            line.Whole("sides", 10, 3),
            line.Whole("bands", 1, 1),
            line.Number("top", float.MaxValue)
        );
        return Shape.Skin([.. Enumerable.Range(0, bands + 1).Select(band => Ring((float)band / bands))], caps: false);

        Vector3[] Ring(float size) =>
            [
                .. Enumerable
                    .Range(0, sides)
                    .Select(side => float.SinCosPi(2f * side / sides))
                    .Select(turn =>
                        new Vector3(turn.SinPi * radius[0], Math.Min(turn.CosPi * radius[^1], top), 0) * size
                    ),
            ];
    }

    /// <summary>A brush stroke through points of x, y and half its width.</summary>
    private static Shape Stroke(RecipeLine line)
    {
        var path = Shapes.Curved(
            [.. Rows(line, 3, 3).Select(row => new Shapes.Ring(new(row[0], row[1], 0), new(row[2])))],
            line.Whole("curve", 2, 1)
        );
        return Shape.Skin([.. path.Select(Across)], rings: false);

        Vector3[] Across(Shapes.Ring point, int i)
        {
            var along = path[Math.Min(i + 1, path.Count - 1)].Center - path[Math.Max(i - 1, 0)].Center;
            var side = Vector3.Cross(along, Vector3.Forward).Normalized * point.Radius.X;
            return [point.Center - side, point.Center + side];
        }
    }

    private void AddDecal(RecipeLine line, Setting setting)
    {
        var shape = (line.Command == "spot" ? Spot(line) : Stroke(line)).Transformed(setting.Place);
        var (paint, lastRow) = (setting.Paint, shape.LastRow);
        var lift = (line.Number("layer", 0) + FirstLayer) * LayerHeight;
        var laid = shape.Points.ConvertAll(point =>
        {
            var ground = Ground.At(point.Position.XY) ?? throw line.Fault($"the {line.Command} is beside the mesh");
            var color = paint.ColorAt(0, point.Row / lastRow);
            return ground with { Position = ground.Position + Vector3.Forward * lift, Color = color };
        });
        foreach (var face in shape.Faces.Where(face => shape.NormalOf(face).Z != 0))
        {
            var front = shape.NormalOf(face).Z > 0 ? face : face.Flipped;
            _mesh.Part(paint.Material).Add(laid[front.A], laid[front.B], laid[front.C]);
        }
    }

    /// <summary>
    /// Moves, scales and turns what is round a point on the right half, and the same mirrored on the left. With "only",
    /// just the decals of those materials change, sliding over the ground. With "both", it is a "Min" and a "Max"
    /// shape.
    /// </summary>
    private void AddMorph(RecipeLine line)
    {
        var both = line.Flag("both");
        var name = line.Word(0, "a name");
        var (center, reach) = (line.Vector("at") ?? default, line.Vector("reach") ?? Vector3.One);
        var (move, scale, turn) = (
            line.Vector("move") ?? default,
            line.Vector("scale") ?? Vector3.One,
            line.Vector("rot") ?? default
        );
        var only = line.Text("only")?.Split(',').Select(material => MaterialOf(material, line)).ToHashSet();
        var ground = Ground;
        foreach (var (suffix, sign) in both ? new[] { ("Min", -1), ("Max", 1) } : [("", 1)])
        {
            var change = Matrix4x4.Compose(
                move * sign,
                Quaternion.Euler(turn * sign),
                Vector3.One + (scale - Vector3.One) * sign
            );
            _mesh.Morphs.Add((name + suffix, (part, vertex) => Offset(change, part, vertex.Position)));
        }

        Vector3 Offset(Matrix4x4 change, MeshPart part, Vector3 position)
        {
            var from = position with { X = Math.Abs(position.X) } - center;
            var hold = Maths.SmoothStep(0, 1, 2 - 2 * (from / reach).Length());
            if (hold == 0 || only?.Contains(part.Material) == false)
                return Vector3.Zero;

            var offset = (Vector3.Transform(from, change) - from) * hold;
            offset.X *= Math.Sign(MathF.Round(position.X, 4));
            if (only is not null)
                offset.Z += ground.At((position + offset).XY)?.Position.Z - ground.At(position.XY)?.Position.Z ?? 0;
            return offset;
        }
    }
}
