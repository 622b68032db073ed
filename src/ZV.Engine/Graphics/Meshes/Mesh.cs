namespace ZV.Engine;

/// <summary>
/// Triangles, which run clockwise when seen from the front. All but positions and indices may be left empty.
/// Assign an array again after changing its content.
/// </summary>
public sealed class Mesh : GraphicsResource
{
    public const int MaxBones = 96;

    private const int ClusterIndices = 64 * 3;

    private Bounds? _bounds;
    private (IndexRange Range, Bounds Bounds)[]? _clusters;

    public Vector3[] Positions
    {
        get;
        set => Change(ref field, value);
    } = [];
    public Vector3[] Normals
    {
        get;
        set => Change(ref field, value);
    } = [];
    public Color32[] Colors
    {
        get;
        set => Change(ref field, value);
    } = [];
    public Vector2[] Uvs
    {
        get;
        set => Change(ref field, value);
    } = [];

    /// <summary>Three for each triangle. Setting them makes the mesh a single sub-mesh.</summary>
    public int[] Indices
    {
        get;
        set
        {
            Change(ref field, value);
            SubMeshes = [new(0, value.Length)];
        }
    } = [];

    /// <summary>The parts that are drawn with a material each.</summary>
    public IndexRange[] SubMeshes { get; set; } = [];

    public BoneWeights[] Weights
    {
        get;
        set
        {
            Change(ref field, value);
            Influences = value
                .Select(each =>
                    each.Shares.Z > 0 ? 4
                    : each.Shares.Y > 0 ? 2
                    : 1
                )
                .DefaultIfEmpty()
                .Max();
        }
    } = [];

    /// <summary>For each bone, from the mesh's space to the bone's as it stood when the mesh was made.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    public BlendShape[] BlendShapes { get; set; } = [];

    /// <summary>The most bones that move one vertex: 0, 1, 2 or 4.</summary>
    public int Influences { get; private set; }

    /// <summary>Counts the changes to vertices and indices.</summary>
    public int Version { get; private set; }

    public Bounds Bounds
    {
        get => _bounds ??= BoundsOf(new IndexRange(0, Indices.Length));
        set => _bounds = value;
    }

    /// <summary>Short runs of triangles with their boxes, for drawing only a small area again.</summary>
    internal (IndexRange Range, Bounds Bounds)[] Clusters => _clusters ??= FindClusters();

    /// <summary>The index of the shape, or -1.</summary>
    public int FindBlendShape(string name) => Array.FindIndex(BlendShapes, shape => shape.Name == name);

    /// <summary>Averages the faces round each vertex: triangles that share no vertices come out flat.</summary>
    public void RecalculateNormals()
    {
        var normals = new Vector3[Positions.Length];
        for (var i = 0; i + 2 < Indices.Length; i += 3)
        {
            var (a, b, c) = (Indices[i], Indices[i + 1], Indices[i + 2]);
            var face = Vector3.Cross(Positions[b] - Positions[a], Positions[c] - Positions[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }
        Normals = Array.ConvertAll(normals, sum => sum == Vector3.Zero ? Vector3.UnitY : Vector3.Normalize(sum));
    }

    /// <summary>Another mesh over the same arrays.</summary>
    public Mesh ShallowCopy() =>
        new()
        {
            Name = Name,
            Positions = Positions,
            Normals = Normals,
            Colors = Colors,
            Uvs = Uvs,
            Indices = Indices,
            SubMeshes = SubMeshes,
            Weights = Weights,
            BindPoses = BindPoses,
            BlendShapes = BlendShapes,
        };

    private void Change<T>(ref T[] array, T[] value)
    {
        array = value;
        _bounds = null;
        _clusters = null;
        Version++;
    }

    private (IndexRange, Bounds)[] FindClusters() =>
        [
            .. Enumerable
                .Range(0, (Indices.Length + ClusterIndices - 1) / ClusterIndices)
                .Select(i => new IndexRange(
                    i * ClusterIndices,
                    Math.Min(ClusterIndices, Indices.Length - i * ClusterIndices)
                ))
                .Select(range => (range, BoundsOf(range))),
        ];

    private Bounds BoundsOf(IndexRange range)
    {
        if (range.Count == 0)
            return default;

        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var index in Indices.AsSpan(range.Start, range.Count))
            (min, max) = (Vector3.Min(min, Positions[index]), Vector3.Max(max, Positions[index]));
        return Bounds.FromMinMax(min, max);
    }
}
