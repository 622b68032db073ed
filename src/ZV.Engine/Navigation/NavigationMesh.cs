using System.Text.Json;

namespace ZV.Engine;

/// <summary>Walkable triangles, each in an area. Triangles that share two corner positions are neighbours.</summary>
public sealed class NavigationMesh : Asset
{
    public const string Extension = ".navmesh";

    private static readonly JsonSerializerOptions _json = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    private readonly Vector3[] _vertices;
    private readonly int[] _indices;
    private readonly byte[] _areas;

    /// <param name="areas">One for each triangle; null makes all of it "Walkable".</param>
    public NavigationMesh(Vector3[] vertices, int[] indices, byte[]? areas = null, float agentRadius = 0)
    {
        areas ??= new byte[indices.Length / 3];
        if (indices.Length != areas.Length * 3 || areas.Any(area => area >= Navigation.MaxAreas))
            throw new ArgumentException("Each triangle needs three indices and an area from 0 to 31.");
        if (!vertices.All(Geometry.IsFinite) || indices.Any(index => (uint)index >= vertices.Length))
            throw new ArgumentException("A vertex is missing or not finite.");

        (_vertices, _indices, _areas, AgentRadius) = (vertices, indices, areas, agentRadius);
    }

    public ReadOnlySpan<Vector3> Vertices => _vertices;
    public ReadOnlySpan<int> Indices => _indices;
    public ReadOnlySpan<byte> Areas => _areas;
    public int TriangleCount => _areas.Length;

    /// <summary>How far the mesh keeps from walls; obstacles are grown by as much.</summary>
    public float AgentRadius { get; }

    /// <exception cref="InvalidDataException">The data is no navigation mesh.</exception>
    public static NavigationMesh Decode(ReadOnlySpan<byte> file)
    {
        try
        {
            var stored = JsonSerializer.Deserialize<Stored>(file, _json) ?? throw new JsonException("It is empty.");
            return new NavigationMesh(
                [.. stored.Vertices.Chunk(3).Select(xyz => new Vector3(xyz))],
                stored.Indices,
                [.. stored.Areas],
                stored.AgentRadius
            );
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            throw new InvalidDataException($"The navigation mesh is damaged: {error.Message}", error);
        }
    }

    /// <summary>The contents of a <see cref="Extension"/> file.</summary>
    public byte[] Encode() =>
        JsonSerializer.SerializeToUtf8Bytes(
            new Stored(AgentRadius, [.. _vertices.SelectMany(v => new[] { v.X, v.Y, v.Z })], _indices, [.. _areas]),
            _json
        );

    private sealed record Stored(float AgentRadius, float[] Vertices, int[] Indices, List<byte> Areas);
}
