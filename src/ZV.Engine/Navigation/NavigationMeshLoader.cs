namespace ZV.Engine;

/// <summary>Reads navigation meshes for the resource store.</summary>
internal static class NavigationMeshLoader
{
    [AssetLoader(NavigationMesh.Extension)]
    public static NavigationMesh Load(AssetFile file) => NavigationMesh.Decode(file.ReadBytes());
}
