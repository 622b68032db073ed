/*
 * Turns a Model into the bytes of a binary glTF file. Write sends the nodes and then the clips
 * through AddNode and AddClip, which append entries to the JSON in _file and data to _buffer; the
 * scene and the tables of the buffer follow, and Pack joins both halves. A node's index in the
 * file is its index in the model's list, so every node needs exactly one entry, in that order. An
 * instance serves one model, as its state only grows.
 */
using System.Text;
using System.Text.Json.Nodes;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Writes a model as binary glTF, whose X runs the other way and whose colours are linear.</summary>
public sealed partial class GltfWriter
{
    public const string Extension = ".glb";
    public const int BonesPerVertex = 4;

    private const int FormatVersion = 2;
    /// <summary>
    /// The file header takes 12 bytes (magic, version, total length) and each of the two chunk
    /// headers 8 (length, type).
    /// </summary>
    private const int HeadersLength = 28;

    private readonly Model _model;
    private readonly GltfBuffer _buffer = new();
    private readonly JsonObject _file = new()
    {
        ["asset"] = new JsonObject { ["version"] = "2.0" },
        ["scene"] = 0,
    };
    private readonly Dictionary<string, int> _materials = [];

    public static byte[] Write(Model model) => new GltfWriter(model).Write();

    private GltfWriter(Model model) => _model = model;

    private static byte[] Pack(string json, byte[] data)
    {
        // Chunks must end on a multiple of four, so spaces fill up the JSON: 13 characters become
        // 16. ASCII is enough because the serializer escapes other characters by default, which
        // also makes characters and bytes equal in number.
        var text = Encoding.ASCII.GetBytes(json.PadRight((json.Length + 3) & ~3));
        return
        [
            .. "glTF"u8,
            .. BitConverter.GetBytes(FormatVersion),
            .. BitConverter.GetBytes(HeadersLength + text.Length + data.Length),
            .. BitConverter.GetBytes(text.Length),
            .. "JSON"u8,
            .. text,
            .. BitConverter.GetBytes(data.Length),
            .. "BIN\0"u8,
            .. data,
        ];
    }

    private static Vector3 Direction(Vector3 vector) => vector with { X = -vector.X };

    /// <summary>
    /// Mirroring X reverses turns about Y and Z but not those about X: (0, 0.6, 0, 0.8) becomes (0,
    /// -0.6, 0, 0.8).
    /// </summary>
    private static Vector4 Turn(Vector4 turn) => Vector4.Normalize(turn with { Y = -turn.Y, Z = -turn.Z });

    private static Vector4 Light(Color color) => new(Light(color.R), Light(color.G), Light(color.B), color.A);

    /// <summary>
    /// The sRGB curve to linear light: 0.5 becomes about 0.214. Results of the power branch are
    /// capped at 1, and alpha does not pass through here.
    /// </summary>
    private static float Light(float shown) =>
        shown <= 0.04045f ? shown / 12.92f : Math.Min(MathF.Pow((shown + 0.055f) / 1.055f, 2.4f), 1);

    private byte[] Write()
    {
        _model.Nodes.ForEach(AddNode);
        _model.Clips.ForEach(AddClip);
        var scene = new JsonObject { ["nodes"] = ChildrenOf(null) };
        if (_model.Player is { } player)
            scene["extras"] = new JsonObject { ["player"] = player };
        Append("scenes", scene);
        // The length is copied here, so all data must be in the buffer by now.
        Append("buffers", new JsonObject { ["byteLength"] = _buffer.Bytes.Count });
        (_file["accessors"], _file["bufferViews"]) = (_buffer.Accessors, _buffer.Views);
        return Pack(_file.ToJsonString(), [.. _buffer.Bytes]);
    }

    /// <summary>
    /// Creates the list on first use, so a model without clips or skins has no such list in its
    /// file.
    /// </summary>
    private int Append(string list, JsonObject entry)
    {
        var entries = (_file[list] ??= new JsonArray()).AsArray();
        entries.Add(entry);
        return entries.Count - 1;
    }

    /// <summary>
    /// Indices come from the model, not from entries written so far, so a node can list children
    /// that are yet to be added. Null gives the roots.
    /// </summary>
    private JsonArray ChildrenOf(ModelNode? parent) =>
        [.. _model.Nodes.Index().Where(each => each.Item.Parent == parent).Select(each => (JsonNode)each.Index)];

    private void AddNode(ModelNode node)
    {
        var turn = Turn(node.LocalRotation.AsVector4());
        var entry = new JsonObject
        {
            ["name"] = node.Name,
            ["translation"] = GltfBuffer.Array(Length(node.LocalPosition)),
            ["rotation"] = new JsonArray(turn.X, turn.Y, turn.Z, turn.W),
        };
        // glTF does not allow an empty list of children, so a leaf leaves it out.
        if (ChildrenOf(node) is { Count: > 0 } children)
            entry["children"] = children;
        if (node.Mesh is { Parts.Count: > 0 } mesh)
            AddMesh(node, mesh, entry);
        Append("nodes", entry);
    }

    private void AddClip(ModelClip clip)
    {
        JsonArray channels = [],
            samplers = [];
        foreach (var (node, property, samples) in clip.Tracks)
        {
            // Scales have no direction or length, so they alone are written unchanged.
            var output = property switch
            {
                ModelClip.Property.Translation => _buffer.Vectors([.. samples.Select(v => Length(v.AsVector3()))]),
                ModelClip.Property.Rotation => _buffer.Vectors([.. samples.Select(Turn)]),
                _ => _buffer.Vectors([.. samples.Select(v => v.AsVector3())]),
            };
            // Spreads the samples from 0 to the clip's length: five samples over 2 seconds fall at
            // 0, 0.5, 1, 1.5 and 2. A single sample would divide by zero. Tracks with equally many
            // samples share one accessor.
            var input = _buffer.Times([.. samples.Select((_, i) => clip.Length * i / (samples.Length - 1))]);
            var target = new JsonObject
            {
                ["node"] = _model.Nodes.IndexOf(node),
                ["path"] = $"{property}".ToLowerInvariant(),
            };
            channels.Add(new JsonObject { ["sampler"] = samplers.Count, ["target"] = target });
            samplers.Add(new JsonObject { ["input"] = input, ["output"] = output });
        }
        var entry = new JsonObject
        {
            ["name"] = clip.Name,
            ["channels"] = channels,
            ["samplers"] = samplers,
        };
        if (clip.Loops)
            entry["extras"] = new JsonObject { ["loop"] = true };
        Append("animations", entry);
    }

    private Vector3 Length(Vector3 vector) => Direction(vector) * _model.Scale;
}
