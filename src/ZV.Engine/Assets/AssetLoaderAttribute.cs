namespace ZV.Engine;

/// <summary>
/// Marks <c>static SomeAsset Load(AssetFile file)</c>, in a static class, as the reader of files with these
/// extensions (".png"). The store names the asset after the file, and logs what the method throws.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AssetLoaderAttribute(params string[] extensions) : Attribute
{
    public IReadOnlyList<string> Extensions => extensions;
}
