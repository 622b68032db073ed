namespace ZV.Engine;

/// <summary>A set of files by path, and the assets loaded from them so far.</summary>
internal sealed class AssetStore
{
    /// <summary>What lies in it goes by its name alone, so that each layout can lie in its feature's folder.</summary>
    private const string LayoutFolder = "UI/Prefabs/";

    private static readonly Dictionary<string, Loader> _loaders = (
        from each in GameAssemblies.Marked<AssetLoaderAttribute>()
        from extension in each.Mark.Extensions
        select (extension, new Loader(each.Method.ReturnType, each.Method.CreateDelegate<Func<AssetFile, Asset>>()))
    ).ToDictionary(StringComparer.OrdinalIgnoreCase);

    private readonly Dictionary<string, Entry> _byPath = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, List<Entry>> _byKey = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<AssetFile> Files => _byPath.Values.Select(entry => entry.File);

    public static bool CanLoad(AssetFile file) => _loaders.ContainsKey(file.Extension);

    /// <summary>Of two files with one path, the first added counts.</summary>
    public void Add(AssetFile file)
    {
        var entry = new Entry(file, _loaders.GetValueOrDefault(file.Extension));
        var path = Tidy(file.Path);
        if (!_byPath.TryAdd(path, entry))
        {
            var first = _byPath[path].File.Path;
            if (!first.Equals(file.Path, StringComparison.OrdinalIgnoreCase))
                Log.Error($"{file.Path}: {first} has the same name, and layouts are found by their names.");
            return;
        }
        if (entry.Loader is null)
            return;

        var key = Tidy(file.Key);
        if (!_byKey.TryGetValue(key, out var entries))
            _byKey[key] = entries = [];

        // Plain text yields to any other kind of asset under the same key.
        var firstText = entries.FindIndex(other => other.Loader!.Type == typeof(TextAsset));
        entries.Insert(firstText < 0 || entry.Loader.Type == typeof(TextAsset) ? entries.Count : firstText, entry);
    }

    public AssetFile? FindFile(string path) => _byPath.GetValueOrDefault(Tidy(path))?.File;

    public bool Contains(string path) => Candidates(path).Count > 0;

    public Asset? Load(string path, Type type)
    {
        foreach (var entry in Candidates(path))
        {
            var kind = entry.Loader!.Type;
            if (
                (kind.IsAssignableTo(type) || type.IsAssignableTo(kind))
                && entry.Load() is { } asset
                && type.IsInstanceOfType(asset)
            )
                return asset;
        }
        return null;
    }

    /// <summary>
    /// Stops holding one asset, or all. Whoever still has it keeps it, and later loads get the same one.
    /// </summary>
    public void Release(Asset? asset = null)
    {
        foreach (var entry in _byPath.Values)
        {
            if (asset is null || ReferenceEquals(entry.Held, asset))
                entry.Held = null;
        }
    }

    public void DestroyAssets()
    {
        foreach (var entry in _byPath.Values)
            entry.Loaded.DestroyNow();
    }

    private static string Tidy(string path)
    {
        path = path.Replace('\\', '/').Replace("//", "/").TrimStart('/');
        return path.StartsWith(LayoutFolder, StringComparison.OrdinalIgnoreCase)
            ? LayoutFolder + Path.GetFileName(path)
            : path;
    }

    private List<Entry> Candidates(string path) =>
        _byKey.GetValueOrDefault(Tidy(path))
        ?? (_byPath.GetValueOrDefault(Tidy(path)) is { Loader: not null } exact ? [exact] : []);

    private sealed record Loader(Type Type, Func<AssetFile, Asset> Read);

    private sealed class Entry(AssetFile file, Loader? loader)
    {
        private readonly Lock _turn = new();
        private WeakReference<Asset>? _loaded;
        private bool _loading;

        public AssetFile File => file;

        public Loader? Loader => loader;

        public Asset? Held { get; set; }

        public Asset? Loaded => _loaded is not null && _loaded.TryGetTarget(out var asset) ? asset.OrNull() : null;

        /// <summary>
        /// Null while the file is being read, so that one that names its own key gets the next file of that key. Other
        /// threads wait for it.
        /// </summary>
        public Asset? Load()
        {
            using var turn = _turn.EnterScope();
            if (_loading)
                return null;

            Held = Loaded ?? Read();
            return Held;
        }

        private Asset? Read()
        {
            _loading = true;
            try
            {
                var asset = loader!.Read(file);
                asset.Name = file.Name;
                _loaded = new(asset);
                return asset;
            }
            catch (MarkupException error)
            {
                Log.Error(error.Message);
            }
            catch (Exception error)
            {
                Log.Error($"{file.Path} cannot be loaded: {error}");
            }
            finally
            {
                _loading = false;
            }
            return null;
        }
    }
}
