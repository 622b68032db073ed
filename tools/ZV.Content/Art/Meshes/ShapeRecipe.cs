/*
 * Turns a tree of recipe lines into a painted mesh. Build starts a new mesh and sends each child
 * through Add, which handles morphs and mirroring, and then AddPlaced, which adds a shape, lays a
 * decal or goes down into a group. On the way Inherit combines each line's options with the
 * Setting of the group round it. The order of lines matters: the first decal or morph fixes the
 * ground that later ones use too. Mesh and ground are fields, so an instance can build only one
 * mesh at a time.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Builds a mesh from the shape lines of a recipe.</summary>
/// <param name="materials">The recipe's materials by name. Any other name is a shader's.</param>
/// <param name="isBone">Null where the mesh has no bones to follow.</param>
public sealed partial class ShapeRecipe(
    IReadOnlyDictionary<string, string> materials,
    Func<string, bool>? isBone = null
)
{
    /// <summary>
    /// Build replaces it and does not clear it, so a mesh handed out earlier stays as it was.
    /// </summary>
    private MeshBuilder _mesh = new();

    /// <summary>What a line inherits from the groups round it.</summary>
    private sealed record Setting(Matrix4x4 Place, Paint Paint, bool Mirrored = false);

    /// <summary>The shapes under a line, which may itself carry a group's options.</summary>
    public MeshBuilder Build(RecipeLine group, string material = "Lit")
    {
        (_mesh, _relief) = (new MeshBuilder(), null);
        var setting = Inherit(group, new Setting(Matrix4x4.Identity, new Paint { Material = material }));
        group.Children.ForEach(line => Add(line, setting));
        return _mesh;
    }

    /// <summary>
    /// Gives the shape before it is placed or painted. Groups, morphs and decals are taken out
    /// earlier, so a misspelt command ends up here and is reported.
    /// </summary>
    private static Shape ReadShape(RecipeLine line) =>
        line.Command switch
        {
            "box" => Shapes.Box(
                line.ToVector(line.Word(0, "a size")),
                line.Number("bevel", 0),
                line.Number("taper", 1)
            ),
            "ball" => Shapes.Ball(
                line.ToVector(line.Word(0, "a radius")),
                ReadSection(line, 8),
                line.Whole("bands", 5, 2)
            ),
            "loft" => Shapes.Loft([.. Rows(line, 2, 5).Select(LevelRing)], ReadSection(line, 8)),
            "tube" => Shapes.Tube(
                [.. Rows(line, 4, 5).Select(row => new Shapes.Ring(new(row), new(row[3], row[^1])))],
                ReadSection(line, 6),
                line.Vector("across") ?? Vector3.Right
            ),
            "plate" => Shapes.Plate(
                Rows(line, 2, 2, fewest: 3).Select(row => new Vector2(row)),
                line.Number("depth", 0.02f),
                line.Number("bevel", 0)
            ),
            _ => throw line.Unknown(),
        };

    // Written y, radius, and then if need be the radius in depth, z and x.
    private static Shapes.Ring LevelRing(float[] row) =>
        new(
            new(row.ElementAtOrDefault(4), row[0], row.ElementAtOrDefault(3)),
            new(row[1], row[Math.Min(2, row.Length - 1)])
        );

    /// <summary>
    /// A full ring needs three sides to enclose anything, while an arc can do with one.
    /// </summary>
    private static Shapes.Section ReadSection(RecipeLine line, int sides) =>
        new(
            line.Whole("sides", sides, line.Text("arc") is null ? 3 : 1),
            line.Number("square", 0),
            line.Text("arc") is { } arc ? new Vector2(line.ToNumbers(arc, 2, 2)) : null,
            line.Whole("curve", 1, 1),
            Caps: !line.Flag("open")
        );

    /// <summary>
    /// Only what stands before the first colon is numbers; Painted reads the rest of the word.
    /// </summary>
    private static List<float[]> Rows(RecipeLine line, int least, int most, int fewest = 2)
    {
        // The answer is not used, so the call counts only for what it does to the line before
        // Words is read. ReadSection asks again for the answer.
        line.Flag("open");
        return line.Words.Count >= fewest
            ? [.. line.Words.Select(word => line.ToNumbers(word.Split(':')[0], least, most))]
            : throw line.Fault($"'{line.Command}' needs {fewest} points or more");
    }

    private void Add(RecipeLine line, Setting outer)
    {
        if (line.Command == "morph")
        {
            AddMorph(line);
            return;
        }
        // A mirrored line is added twice, first as its twin. The mirror goes between the line's
        // own place and the group's, so "at" 0.3 to the right lands 0.3 to the left within that
        // group. A mirror inside a mirrored group turns the flag back.
        if (line.Flag("mirror"))
            AddPlaced(line, new(Matrix4x4.CreateScale(-1, 1, 1) * outer.Place, outer.Paint, !outer.Mirrored));
        AddPlaced(line, outer);
    }

    private void AddPlaced(RecipeLine line, Setting outer)
    {
        var setting = Inherit(line, outer);
        switch (line.Command)
        {
            case "group":
                // Children go through Add again, so each can be mirrored by itself.
                line.Children.ForEach(child => Add(child, setting));
                return;
            case "spot" or "stroke":
                AddDecal(line, setting);
                return;
        }

        var shape = ReadShape(line);
        // Roughened before it is placed, and with the same seed for both copies, so a twin is an
        // exact mirror image.
        if (line.Number("rough") is { } amount)
            shape = shape.Roughened(amount, line.Whole("seed", line.Place.Line));
        _mesh.Add(shape.Transformed(setting.Place), Painted(line, setting));
    }

    private Setting Inherit(RecipeLine line, Setting outer)
    {
        var turn = Quaternion.Euler(line.Vector("rot") ?? default);
        var place = Matrix4x4.Compose(line.Vector("at") ?? default, turn, line.Vector("scale") ?? Vector3.One);
        var color = line.Color("color");
        // A line with its own colour drops the group's fade unless it names one, and a lining is
        // not inherited at all. "faceted" wins over "smooth". Single & and | make sure that both
        // flags are read whatever the first one says.
        var paint = outer.Paint with
        {
            Material = line.Text("mat") is { } name ? MaterialOf(name, line) : outer.Paint.Material,
            Color = color ?? outer.Paint.Color,
            Fade = line.Color("fade") ?? (color is null ? outer.Paint.Fade : null),
            Bones = line.Text("bone") ?? outer.Paint.Bones,
            Smooth = !line.Flag("faceted") & (line.Flag("smooth") | outer.Paint.Smooth),
            Lining = line.Color("lining"),
            Mottle = line.Number("mottle", outer.Paint.Mottle),
        };
        // The line's own place applies first and the group's after it.
        return new Setting(place * outer.Place, paint, outer.Mirrored);
    }

    /// <summary>
    /// The recipe's own names come first and hide a shader of the same name.
    /// </summary>
    private string MaterialOf(string name, RecipeLine line) =>
        materials.GetValueOrDefault(name)
        ?? Shader.Find(name)?.Name
        ?? throw line.Fault($"there is no material '{name}'");

    /// <summary>A row may end in ":#colour" and ":bones", which hold until another row changes them.</summary>
    private Paint Painted(RecipeLine line, Setting setting)
    {
        // Both carry over from word to word. If only the second of three rows has a colour, the
        // list is null, colour, colour, and the null row falls back to the paint's own colour.
        // Each word adds one entry, so the index is the row.
        var (color, bones) = ((Color?)null, (string?)null);
        List<Color?> rowColors = [];
        List<string?> rowBones = [];
        foreach (var word in line.Words)
        {
            foreach (var suffix in word.Split(':').Skip(1))
            {
                if (suffix.StartsWith('#'))
                    color = line.ToColor(suffix);
                else
                    bones = ReadBones(suffix, line, setting);
            }
            rowColors.Add(color);
            rowBones.Add(bones);
        }

        var paint = setting.Paint;
        // With an edge the two colours change places: the sides take the edge's colour and the
        // caps the line's own. Row colours are dropped, as they would win over the edge.
        if (line.Color("edge") is { } edge)
            (paint, rowColors) = (paint with { Color = edge }, []);
        return paint with
        {
            Bones = ReadBones(paint.Bones, line, setting),
            CapColor = line.Text("edge") is null ? null : setting.Paint.Color,
            RowColors = rowColors,
            RowBones = rowBones,
        };
    }

    /// <summary>
    /// Checks the names but returns them unresolved, because an "S " bone depends on the x of each
    /// vertex. Mirroring swaps only names with a side.
    /// </summary>
    private string ReadBones(string text, RecipeLine line, Setting setting)
    {
        var bones = BoneNames.Read(text);
        if (setting.Mirrored)
            bones = BoneNames.Mirrored(bones);
        // At x = 0 an "S " name gives both sides, so both are checked and counted: "S Hand+Spine"
        // becomes R Hand, L Hand and Spine, three bones.
        var names = BoneNames.Split(BoneNames.Resolved(bones, 0)).Distinct().ToList();
        // Without isBone every name is refused, while an empty text has no names and passes.
        if (names.Find(name => isBone?.Invoke(name) != true) is { } unknown)
            throw line.Fault($"there is no bone '{unknown}'");

        return names.Count <= GltfWriter.BonesPerVertex ? bones : throw line.Fault($"'{text}' are too many bones");
    }
}
