/*
 * Builds a Model from the child lines of a recipe, taken in order. Build sends each line to the
 * method for its command and leaves unknown commands to ClipRecipe. A parent named in a line is
 * looked up among the nodes added so far, so it must come earlier. Materials outlive a call to
 * Build, so later models on the same instance see them too.
 */
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Builds models from the lines under "model": bones, meshes, components and clips.</summary>
public sealed class ModelRecipe
{
    private readonly Dictionary<string, string> _materials = [];

    public IReadOnlyDictionary<string, string> Materials => _materials;

    /// <summary>Reads "material name Shader property=value...".</summary>
    public void AddMaterial(RecipeLine line)
    {
        var shader =
            Shader.Find(line.Word(1, "a name and a shader"))
            ?? throw line.Fault($"there is no shader '{line.Words[1]}'");
        // Gives a text such as "Shader; a=1; b=2", whose part before the first semicolon
        // GltfWriter takes as the material's name. A repeated name replaces the earlier text.
        var settings = line.TakeRest().Select(setting => $"{setting.Key}={setting.Value}");
        _materials[line.Words[0]] = string.Join("; ", settings.Prepend(shader.Name));
    }

    public Model Build(RecipeLine recipe)
    {
        var model = new Model { Scale = recipe.Number("scale", 1), Player = recipe.Text("player") };
        var clips = new ClipRecipe(model, recipe.Number("motion", 1));
        foreach (var line in recipe.Children)
        {
            switch (line.Command)
            {
                case "material":
                    AddMaterial(line);
                    break;
                case "bone":
                    AddBone(model, line, null, mirrored: false);
                    break;
                case "mesh":
                    AddMesh(model, line);
                    break;
                case "component":
                    model.Components.Add(ReadComponent(line));
                    break;
                default:
                    clips.Add(line);
                    break;
            }
        }
        // Bones alone are not enough, and a mesh counts only if it has a part.
        return model.Clips.Count > 0 || model.Nodes.Exists(node => node.Mesh?.Parts.Count > 0)
            ? model
            : throw recipe.Fault("the model has neither shapes nor clips");
    }

    private static void AddBone(Model model, RecipeLine line, ModelNode? parent, bool mirrored)
    {
        // Adds the mirrored copy with its whole subtree first, then goes on with the bone itself.
        // Below a mirrored bone the flag has no further effect, which also ends the recursion.
        if (line.Flag("mirror") && !mirrored)
            AddBone(model, line, parent, mirrored: true);

        parent = ParentOf(model, line) ?? parent;
        var name = BoneNames.Read(line.Word(0, "a name"));
        var side = new Vector3(mirrored ? -1 : 1, 1, 1);
        // A place of (2, 1, 0) mirrors to (-2, 1, 0), and angles of (10, 20, 30) to (10, -20,
        // -30). Both are in the model's space, so the parent's rotation is not added; without a
        // place the bone sits on its parent.
        var bone = new ModelNode(mirrored ? BoneNames.Mirrored(name) : name, parent)
        {
            Position = line.Words is [_, var place] ? line.ToVector(place) * side : parent?.Position ?? default,
            Rotation = Quaternion.Euler((line.Vector("rot") ?? default) * side * side.X),
        };
        // Must come before the children, as the model's list keeps parents first.
        AddNode(model, bone, line);
        foreach (var child in line.Children)
        {
            if (child.Command == "component")
                bone.Components.Add(ReadComponent(child));
            else
                AddBone(model, child.Command == "bone" ? child : throw child.Unknown(), bone, mirrored);
        }
    }

    /// <summary>
    /// Names must be unique, because parents and joints are found by name and the first match wins.
    /// </summary>
    private static void AddNode(Model model, ModelNode node, RecipeLine line) =>
        model.Nodes.Add(model.Find(node.Name) is null ? node : throw line.Fault($"there is already a '{node.Name}'"));

    private static ModelNode? ParentOf(Model model, RecipeLine line) =>
        line.Text("parent") is { } name
            ? model.Find(BoneNames.Read(name)) ?? throw line.Fault($"there is no bone '{name}'")
            : null;

    private static ModelComponent ReadComponent(RecipeLine line) => new(line.Word(0, "a class"), line.TakeRest());

    private void AddMesh(Model model, RecipeLine line)
    {
        // Only nodes that exist by now and hold no mesh pass as bones.
        var mesh = new ShapeRecipe(_materials, name => model.Find(name) is { Mesh: null }).Build(line);
        var parent = ParentOf(model, line);
        // The writer keeps skinned vertices in the model's space but moves others into their
        // node's, so a mesh cannot do both.
        if (parent is not null && mesh.Vertices.Any(vertex => vertex.Bones != ""))
            throw line.Fault("a mesh either has a parent or follows bones");

        AddNode(
            model,
            new ModelNode(line.Word(0, "a name"), parent) { Position = parent?.Position ?? default, Mesh = mesh },
            line
        );
    }
}
