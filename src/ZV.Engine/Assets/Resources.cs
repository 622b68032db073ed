namespace ZV.Engine;

/// <summary>
/// The built-in assets, by path without extension and whatever its case. A miss is null; a hit is shared.
/// </summary>
public static class Resources
{
    private static AssetStore _store = new();

    /// <summary>Every file of the mounted folders, including those that no loader reads.</summary>
    public static IEnumerable<AssetFile> Files => _store.Files;

    /// <summary>Replaces the content by these folders. Where two hold the same file, the earlier wins.</summary>
    public static void Mount(params IEnumerable<string> folders)
    {
        _store = new AssetStore();
        foreach (var folder in folders.Where(Directory.Exists))
        {
            foreach (
                var path in Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            )
                Add(
                    new AssetFile(Path.GetRelativePath(folder, path).Replace('\\', '/'), () => File.ReadAllBytes(path))
                    {
                        DiskPath = path,
                    }
                );
        }
    }

    /// <summary>Adds a file that is not on disk.</summary>
    public static void Add(AssetFile file) => _store.Add(file);

    public static bool Exists(string path) => _store.Contains(path);

    /// <summary>The paths of the assets in a folder and below it.</summary>
    public static IEnumerable<string> List(string folder)
    {
        var prefix = folder is "" ? "" : folder.TrimEnd('/') + '/';
        return Files
            .Where(file => file.Path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase) && AssetStore.CanLoad(file))
            .Select(file => file.Key)
            .Distinct();
    }

    public static Asset? Load(string path) => Load<Asset>(path);

    public static T? Load<T>(string path)
        where T : Asset => (T?)_store.Load(path, typeof(T));

    public static AssetOperation<Asset> LoadAsync(string path) => LoadAsync<Asset>(path);

    public static AssetOperation<T> LoadAsync<T>(string path)
        where T : Asset => new(() => Load<T>(path));

    /// <summary>For loaders: an asset that another refers to, from the built-in ones or else an open bundle.</summary>
    public static Asset? Resolve(string path, Type type) =>
        _store.Load(path, type) ?? Bundle.LoadFromAny(path, type) ?? StockAssets.Find(path, type);

    /// <summary>A file by its path with extension, from the built-in ones or else an open bundle.</summary>
    public static AssetFile? FindFile(string path) => _store.FindFile(path) ?? Bundle.FindFileInAny(path);

    /// <summary>Lets an asset go as soon as nothing uses it; whatever still shows it is not disturbed.</summary>
    public static void Unload(Asset? asset)
    {
        if (asset is not null)
            _store.Release(asset);
    }

    /// <summary>Does <see cref="Unload"/> for every asset, in the next frame.</summary>
    public static Operation UnloadUnused()
    {
        var operation = new Operation();
        MainThread.Post(() => _store.Release());
        MainThread.Post(operation.Complete);
        return operation;
    }
}
