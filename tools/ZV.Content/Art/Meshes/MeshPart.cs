/*
 * Holds triangles as an index list over distinct vertices, three indices to a triangle. Add fills
 * the list and Triangles reads it back in the same order.
 */
namespace ZV.Content.Art;

/// <summary>The triangles of one material. Equal vertices are shared.</summary>
public sealed class MeshPart(string material)
{
    private readonly Dictionary<Vertex, int> _known = [];

    public string Material => material;
    public List<Vertex> Vertices { get; } = [];
    public List<int> Indices { get; } = [];

    public IEnumerable<(Vertex A, Vertex B, Vertex C)> Triangles =>
        Indices.Chunk(3).Select(corners => (Vertices[corners[0]], Vertices[corners[1]], Vertices[corners[2]]));

    public void Add(Vertex a, Vertex b, Vertex c)
    {
        foreach (var vertex in (ReadOnlySpan<Vertex>)[a, b, c])
        {
            // Count is the index the vertex is about to get, so it is noted before the vertex is
            // added. Adding to Vertices elsewhere would put _known out of step.
            if (_known.TryAdd(vertex, Vertices.Count))
                Vertices.Add(vertex);
            Indices.Add(_known[vertex]);
        }
    }
}
