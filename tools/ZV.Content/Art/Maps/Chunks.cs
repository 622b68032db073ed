namespace ZV.Content.Art;

/// <summary>
/// Scenery gathered into a mesh for each square of the map, so that what is out of sight can be left out.
/// </summary>
internal sealed class Chunks(float side)
{
    private readonly SortedDictionary<(int X, int Z), MeshBuilder> _meshes = [];

    public IEnumerable<MeshBuilder> Meshes => _meshes.Values;

    public MeshBuilder At(Vector3 place)
    {
        var square = ((int)MathF.Floor(place.X / side), (int)MathF.Floor(place.Z / side));
        return _meshes.TryGetValue(square, out var mesh) ? mesh : _meshes[square] = new();
    }

    public Model ToModel()
    {
        var model = new Model();
        foreach (var (index, mesh) in Meshes.Where(mesh => mesh.Vertices.Any()).Index())
            model.Nodes.Add(new ModelNode($"Chunk{index}") { Mesh = mesh });
        return model;
    }
}
