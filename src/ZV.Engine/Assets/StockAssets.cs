namespace ZV.Engine;

/// <summary>Assets that a path can name although no file holds just them.</summary>
internal static class StockAssets
{
    private const string Folder = "Stock/";

    /// <summary>
    /// A stock texture or mesh, such as "Stock/Ring", a model's first mesh, or a material written out.
    /// </summary>
    public static Asset? Find(string path, Type type)
    {
        if (type == typeof(Material))
            return Shader.Find(path.Split(';')[0].Trim()) is null ? null : Material.Parse(path);
        if (path.StartsWith(Folder, StringComparison.Ordinal))
        {
            var stock = (Asset?)StockTextures.Find(path[Folder.Length..]) ?? StockMeshes.Find(path[Folder.Length..]);
            return type.IsInstanceOfType(stock) ? stock : null;
        }
        return type == typeof(Mesh) && Resources.Resolve(path, typeof(Template)) is Template model
            ? model.Root.GetComponentInChildren<MeshRenderer>(includeInactive: true)?.Mesh
            : null;
    }
}
