/*
 * Turns the mesh of a node into glTF entries, with one primitive for each part and a skin if
 * vertices name bones of the model. AddMesh settles the list of joints and the space of the
 * vertices, then Primitive writes the attributes to the shared buffer. Mix stores positions in
 * that same list of joints, so AddSkin must write it in the same order. Joints refer to nodes by
 * their place in the model's list, which is also their index in the file.
 */
using System.Text.Json.Nodes;

namespace ZV.Content.Art;

public sealed partial class GltfWriter
{
    /// <summary>A vertex that names no bone follows the top of the skeleton.</summary>
    private static (byte[] Joints, Vector4 Weights) Mix(string bones, List<ModelNode> joints)
    {
        // Weights are shares of the names: a, a and b give a 2/3 and b 1/3. More than
        // BonesPerVertex different names would run past the end of the array; unused slots keep
        // joint 0 with weight 0.
        var names = BoneNames.Split(bones).DefaultIfEmpty(joints[0].Name).ToList();
        var (indices, weights) = (new byte[BonesPerVertex], Vector4.Zero);
        foreach (var (slot, (name, count)) in names.CountBy(name => name).Index())
            (indices[slot], weights[slot]) = (
                (byte)joints.FindIndex(joint => joint.Name == name),
                (float)count / names.Count
            );
        return (indices, weights);
    }

    private void AddMesh(ModelNode node, MeshBuilder mesh, JsonObject nodeEntry)
    {
        var used = mesh.Vertices.Select(vertex => vertex.Bones).Distinct().SelectMany(BoneNames.Split).ToHashSet();
        var joints = _model.Nodes.FindAll(bone => used.Contains(bone.Name));
        if (joints.Count > 0)
        {
            // The skeleton's top comes first, as the joints must have a root in common.
            var top = joints[0];
            while (top.Parent is { } parent)
                top = parent;
            // Distinct keeps the first occurrence, so the top stays at index 0, where Mix looks
            // for its fallback, even if vertices name it too.
            joints = [.. joints.Prepend(top).Distinct()];
            nodeEntry["skin"] = AddSkin(joints);
        }

        // Skinned vertices stay in the model's space, because the inverse bind matrices start from
        // there. A rigid mesh moves into its node's space, as the node's own transform puts it
        // back in place.
        var toNode = joints is [] ? node.ModelToNode : Matrix4x4.Identity;
        var entry = new JsonObject
        {
            ["name"] = node.Name,
            ["primitives"] = new JsonArray([
                .. mesh.Parts.Values.Select(part => Primitive(mesh, part, toNode, joints)),
            ]),
        };
        if (mesh.Morphs.Count > 0)
            entry["extras"] = new JsonObject
            {
                ["targetNames"] = new JsonArray([.. mesh.Morphs.Select(morph => morph.Name)]),
            };
        nodeEntry["mesh"] = Append("meshes", entry);
    }

    private int AddSkin(List<ModelNode> joints) =>
        Append(
            "skins",
            new JsonObject
            {
                ["joints"] = new JsonArray([.. joints.Select(joint => _model.Nodes.IndexOf(joint))]),
                ["inverseBindMatrices"] = _buffer.Matrices([.. joints.Select(InverseBind)]),
            }
        );

    /// <summary>
    /// The counterpart of ModelToNode in the file's axes and scale: first moves the joint to the
    /// origin, then undoes its rotation. It must use the same Length and Turn as the nodes, or the
    /// mesh would be distorted at rest.
    /// </summary>
    private Matrix4x4 InverseBind(ModelNode joint) =>
        Matrix4x4.CreateTranslation(-Length(joint.Position))
        * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Turn(joint.Rotation.AsVector4()).AsQuaternion()));

    private JsonObject Primitive(MeshBuilder mesh, MeshPart part, Matrix4x4 toNode, List<ModelNode> joints)
    {
        var vertices = part.Vertices.ToArray();
        var attributes = new JsonObject
        {
            ["POSITION"] = _buffer.Positions(Each(v => Length(Vector3.Transform(v.Position, toNode)))),
            ["NORMAL"] = _buffer.Vectors(
                Each(v => Direction(Vector3.TransformNormal(v.Normal, toNode))),
                GltfBuffer.OfVertices
            ),
            ["COLOR_0"] = _buffer.Vectors(Each(v => Light(v.Color)), GltfBuffer.OfVertices),
        };
        // The engine reads the second coordinate from the other end.
        if (Array.Exists(vertices, v => v.Foot != default))
            attributes["TEXCOORD_0"] = _buffer.Vectors(Each(v => v.Foot with { Y = 1 - v.Foot.Y }));
        if (joints.Count > 0)
        {
            // Vertices share few combinations of bones, so each distinct text is resolved once.
            var mixes = vertices
                .Select(v => v.Bones)
                .Distinct()
                .ToDictionary(bones => bones, bones => Mix(bones, joints));
            attributes["JOINTS_0"] = _buffer.Joints(Each(v => mixes[v.Bones].Joints));
            attributes["WEIGHTS_0"] = _buffer.Vectors(Each(v => mixes[v.Bones].Weights), GltfBuffer.OfVertices);
        }

        var primitive = new JsonObject
        {
            ["attributes"] = attributes,
            // Mirroring turns the triangles inside out, so two corners swap.
            ["indices"] = _buffer.Indices([.. part.Indices.Chunk(3).SelectMany(t => new[] { t[0], t[2], t[1] })]),
            ["material"] = MaterialIndex(part.Material),
        };
        // Each primitive gets a target for every morph, in the order of "targetNames", because
        // glTF matches names, weights and targets by position.
        if (mesh.Morphs.Count > 0)
            primitive["targets"] = new JsonArray([.. mesh.Morphs.Select(morph => Target(morph.Offset))]);
        return primitive;

        T[] Each<T>(Converter<Vertex, T> value) => Array.ConvertAll(vertices, value);

        // Offsets are differences, not places, so they are flipped and scaled but the node's
        // translation must not be added.
        JsonObject Target(Func<MeshPart, Vertex, Vector3> offset) =>
            new() { ["POSITION"] = _buffer.Positions(Each(v => Length(offset(part, v)))) };
    }

    /// <summary>
    /// The whole text is the key, so one shader with two sets of settings gives two entries. Of "A;
    /// b=1" the entry is named "A", and the extras keep the full text.
    /// </summary>
    private int MaterialIndex(string text)
    {
        if (_materials.TryGetValue(text, out var index))
            return index;

        var entry = new JsonObject
        {
            ["name"] = text.Split(';')[0],
            ["pbrMetallicRoughness"] = new JsonObject { ["metallicFactor"] = 0 },
            ["extras"] = new JsonObject { ["material"] = text },
        };
        return _materials[text] = Append("materials", entry);
    }
}
