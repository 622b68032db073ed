/*
 * Loads resources by bundle path or typed JSON; either load may yield null, so check results.
 */
namespace ZV;

public class ResourceManager
{
    public static ResourceManager Instance => NotBuilt.Value<ResourceManager>();

    public object? Load(string bundleFullPath, bool forceUnload) => NotBuilt.Value<object?>();

    public T? LoadJson<T>(string path, string fileName) => NotBuilt.Value<T?>();
}
