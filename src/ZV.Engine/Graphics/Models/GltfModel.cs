/*
 * Builds a tree of dormant objects from the file's scene, then hangs renderers and animation on it
 * and wraps it as a template. Nodes come first, in a pass of their own, because a skin may name
 * joints anywhere in the tree and the clips need the finished map too. An instance serves a single
 * Read, and its dictionaries hold what has been converted so far, so that meshes, materials and
 * images used repeatedly are shared.
 */
using SharpGLTF.Validation;
using Gltf = SharpGLTF.Schema2;

namespace ZV.Engine;

/// <summary>Turns a glTF file into a template, whose root has the file's top nodes as children.</summary>
internal sealed class GltfModel
{
    private readonly Dictionary<Gltf.Node, Transform> _nodes = [];
    /// <summary>
    /// The skin is part of the key because the weights and bind poses in the mesh depend on it.
    /// </summary>
    private readonly Dictionary<(Gltf.Mesh, Gltf.Skin?), Mesh> _meshes = [];
    /// <summary>
    /// The flag is part of the key because ShaderFor may choose differently for a mesh that
    /// deforms. A primitive without a material is cached as well, under null.
    /// </summary>
    private readonly Dictionary<(Gltf.Material?, bool), Material> _materials = [];
    private readonly Dictionary<Gltf.Image, PixelTexture> _textures = [];

    public static Template Read(AssetFile file)
    {
        // Keeps the slash: "a/b/c.glb" gives "a/b/". With no slash, LastIndexOf returns -1 and the
        // folder is empty.
        var folder = file.Path[..(file.Path.LastIndexOf('/') + 1)];
        var reader = Gltf.ReadContext.Create(ReadSibling);
        // Validating a file takes longer than reading it, and is left to ./dev check.
        reader.Validation = ValidationMode.Skip;
        var source = reader.ReadSchema2(file.Open());
        var root = SceneObject.Dormant(file.Name);
        var model = new GltfModel();
        foreach (var node in (source.DefaultScene ?? source.LogicalScenes[0]).VisualChildren)
            model.AddNode(node, root.Transform);
        foreach (var (node, transform) in model._nodes)
        {
            if (node.Mesh is not null)
                model.AddRenderer(node, transform.SceneObject);
        }
        new GltfClips(model._nodes, root).AddPlayer(source);
        var template = new Template(root);
        // The clips can be given their template no earlier than here, as it is made from the
        // finished root. Without an animator there is nothing to mark.
        foreach (var clip in root.GetComponent<Animator>()?.Controller?.Clips ?? [])
            clip.Model = template;
        return template;

        // Only the content can be reached, whatever path the file names.
        ArraySegment<byte> ReadSibling(string name) =>
            Resources.FindFile(folder + Uri.UnescapeDataString(name))?.ReadBytes()
            ?? throw new FileNotFoundException($"There is no file '{name}' beside it.");
    }

    /// <summary>
    /// The order of the cases decides. Transparency comes before two-sidedness, so a material with
    /// both gets "Lit/Transparent", and deforming matters just for lit, opaque, one-sided ones.
    /// Alpha masks count as transparent, being anything but OPAQUE.
    /// </summary>
    private static string ShaderFor(Gltf.Material? source, bool deforms) =>
        source switch
        {
            { Unlit: true, Alpha: not Gltf.AlphaMode.OPAQUE } => "Unlit/Transparent",
            { Unlit: true } => "Unlit",
            { Alpha: not Gltf.AlphaMode.OPAQUE } => "Lit/Transparent",
            { DoubleSided: true } => "Lit/TwoSided",
            _ => deforms ? "Unit" : "Lit",
        };

    private void AddNode(Gltf.Node node, Transform parent)
    {
        var transform = _nodes[node] = SceneObject.Dormant(node.Name ?? $"Node{node.LogicalIndex}").Transform;
        transform.SetParent(parent, keepWorldPose: false);
        var pose = node.LocalTransform.GetDecomposed();
        transform.LocalPosition = GltfSpace.Convert(pose.Translation);
        transform.LocalRotation = GltfSpace.Convert(pose.Rotation);
        // The scale needs no conversion: mirroring in x before and after it cancels out.
        transform.LocalScale = pose.Scale;
        foreach (var child in node.VisualChildren)
            AddNode(child, transform);
    }

    private void AddRenderer(Gltf.Node node, SceneObject target)
    {
        if (!_meshes.TryGetValue((node.Mesh, node.Skin), out var mesh))
            _meshes[(node.Mesh, node.Skin)] = mesh = GltfMesh.Read(node.Mesh, node.Skin);
        // Blend shapes alone also call for the skinned renderer, even with no skin and hence no
        // bones.
        var deforms = node.Skin is not null || mesh.BlendShapes.Length > 0;
        // One material per primitive, in the same order as the sub-meshes that GltfMesh makes of
        // them.
        Material[] materials = [.. node.Mesh.Primitives.Select(primitive => MaterialOf(primitive.Material, deforms))];
        if (!deforms)
        {
            var rigid = target.AddComponent<MeshRenderer>();
            (rigid.Mesh, rigid.Materials) = (mesh, materials);
            return;
        }

        var skinned = target.AddComponent<SkinnedMeshRenderer>();
        (skinned.Mesh, skinned.Materials, skinned.LocalBounds) = (mesh, materials, mesh.Bounds);
        // Bones must match the bind poses by position. A joint outside the scene that was read
        // leaves null in its place, so that later ones don't shift. Without a skin the range is
        // empty and node.Skin is not touched.
        skinned.Bones =
        [
            .. Enumerable
                .Range(0, mesh.BindPoses.Length)
                .Select(i => _nodes.GetValueOrDefault(node.Skin!.GetJoint(i).Joint)),
        ];
        // The first bone stands in if the skin names no skeleton; with no bones either, the root
        // bone is null.
        skinned.RootBone = node.Skin?.Skeleton is { } top
            ? _nodes.GetValueOrDefault(top)
            : skinned.Bones.FirstOrDefault();
    }

    private Material MaterialOf(Gltf.Material? source, bool deforms)
    {
        if (_materials.TryGetValue((source, deforms), out var material))
            return material;

        // A text under "material" in the extras takes precedence over the shader picked from the
        // glTF settings.
        material = _materials[(source, deforms)] = Material.Parse(
            source?.Extras?["material"]?.GetValue<string>() ?? ShaderFor(source, deforms)
        );
        // A name equal to the shader's is taken to mean that none was given, so the glTF
        // material's name replaces it if there is one.
        if (material.Name == material.Shader.Name)
            material.Name = source?.Name ?? material.Name;
        if (source?.FindChannel("BaseColor") is { } surface)
        {
            // Multiplied rather than set, so a colour that the parsed text gave is tinted and not
            // lost.
            material.Color *= GltfSpace.ToColor(surface.Color);
            if (surface.Texture?.PrimaryImage is { } image)
                material.MainTexture = TextureOf(image);
        }
        // A black glow is skipped, which leaves any emission from the parsed text as it was.
        if (source?.FindChannel("Emissive") is { } glow && glow.Color.AsVector3() != Vector3.Zero)
            material.SetColor("_Emission", GltfSpace.ToColor(glow.Color));
        return material;
    }

    private PixelTexture TextureOf(Gltf.Image image)
    {
        if (_textures.TryGetValue(image, out var texture))
            return texture;

        texture = _textures[image] = PixelTexture.Decode(image.Content.Content.Span);
        (texture.Name, texture.Wrap, texture.Mipmaps) = (image.Name ?? "", TextureWrap.Repeat, true);
        return texture;
    }
}
