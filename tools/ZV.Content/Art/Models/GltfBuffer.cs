/*
 * Gathers the arrays of a glTF file into one run of bytes, along with the accessors and views that
 * describe them. The typed methods choose the element layout and go through Add, which appends the
 * data or returns the index of an equal accessor stored before. Accessors and views grow in step,
 * one view to each accessor.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace ZV.Content.Art;

/// <summary>
/// The binary half of a glTF file. Each method gives the index of an accessor; equal data is stored once.
/// </summary>
internal sealed class GltfBuffer
{
    public const int OfVertices = 34962;

    private const int OfIndices = 34963;
    private const int ByteType = 5121;
    private const int IntType = 5125;
    private const int FloatType = 5126;

    private readonly Dictionary<string, int> _known = [];

    public List<byte> Bytes { get; } = [];
    public JsonArray Accessors { get; } = [];
    public JsonArray Views { get; } = [];

    public int Indices(int[] values) => Add(values, "SCALAR", IntType, OfIndices);

    /// <summary>
    /// Packs four bytes into one uint, so that one array element is one VEC4 and "count" equals the
    /// number of vertices. The bytes keep their order when Add views them as memory again.
    /// </summary>
    public int Joints(byte[][] values) =>
        Add([.. values.Select(four => BitConverter.ToUInt32(four))], "VEC4", ByteType, OfVertices);

    public int Matrices(Matrix4x4[] values) => Add(values, "MAT4", FloatType, null);

    public int Vectors(Vector4[] values, int? target = null) => Add(values, "VEC4", FloatType, target);

    public int Vectors(Vector3[] values, int? target = null) => Add(values, "VEC3", FloatType, target);

    public int Vectors(Vector2[] values) => Add(values, "VEC2", FloatType, OfVertices);

    /// <summary>
    /// An empty array makes Aggregate throw, so a part needs at least one vertex.
    /// </summary>
    public int Positions(Vector3[] values) =>
        Bounded(
            Vectors(values, OfVertices),
            Array(values.Aggregate(Vector3.Min)),
            Array(values.Aggregate(Vector3.Max))
        );

    /// <summary>
    /// Takes the first and last value as the bounds, so the times must ascend and must not be
    /// empty.
    /// </summary>
    public int Times(float[] values) => Bounded(Add(values, "SCALAR", FloatType, null), [values[0]], [values[^1]]);

    public static JsonArray Array(Vector3 value) => [value.X, value.Y, value.Z];

    private int Bounded(int accessor, JsonArray min, JsonArray max)
    {
        (Accessors[accessor]!["min"], Accessors[accessor]!["max"]) = (min, max);
        return accessor;
    }

    private int Add<T>(T[] values, string type, int componentType, int? target)
        where T : struct
    {
        var bytes = MemoryMarshal.AsBytes(values.AsSpan());
        // Type, component type and target belong to the key, since equal bytes with another layout
        // or use need an accessor of their own.
        var key = $"{type} {componentType} {target} {Convert.ToHexString(SHA256.HashData(bytes))}";
        if (!_known.TryAdd(key, Accessors.Count))
            return _known[key];

        var view = new JsonObject
        {
            ["buffer"] = 0,
            ["byteOffset"] = Bytes.Count,
            ["byteLength"] = bytes.Length,
        };
        if (target is not null)
            view["target"] = target;
        Accessors.Add(
            new JsonObject
            {
                ["bufferView"] = Views.Count,
                ["componentType"] = componentType,
                ["count"] = values.Length,
                ["type"] = type,
            }
        );
        Views.Add(view);
        // No padding is needed: each element type passed in is a multiple of four bytes long, so
        // the next offset stays aligned.
        Bytes.AddRange(bytes);
        return Accessors.Count - 1;
    }
}
