using System.IO.Compression;

namespace ZV.Engine;

/// <summary>An open zip of content files, each under its content path.</summary>
public sealed class Bundle
{
    private static readonly List<Bundle> _open = [];

    private readonly ZipArchive _zip;
    private readonly AssetStore _store = new();

    static Bundle() => Frame.Resetting += () => _open.ToList().ForEach(bundle => bundle.Close());

    public string Name { get; }

    public bool IsOpen => _open.Contains(this);

    public IEnumerable<string> AssetNames => _store.Files.Where(AssetStore.CanLoad).Select(file => file.Key);

    /// <summary>Null when the file is missing or is no bundle.</summary>
    public static Bundle? Open(string path)
    {
        try
        {
            // Read whole, so that the patcher may replace the file while the bundle is open.
            var bundle = new Bundle(Path.GetFileName(path), new ZipArchive(new MemoryStream(File.ReadAllBytes(path))));
            _open.Add(bundle);
            return bundle;
        }
        catch (Exception error)
            when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"The bundle {path} cannot be opened: {error.Message}");
            return null;
        }
    }

    public static AssetOperation<Bundle> OpenAsync(string path) => new(() => Open(path));

    /// <summary>Packs files into a bundle. The same files always give the same bytes.</summary>
    public static byte[] Pack(params IEnumerable<AssetFile> files)
    {
        var packed = new MemoryStream();
        using (var zip = new ZipArchive(packed, ZipArchiveMode.Create))
        {
            foreach (var file in files)
            {
                var entry = zip.CreateEntry(file.Path);
                entry.LastWriteTime = new DateTime(2000, 1, 1);
                using var stream = entry.Open();
                stream.Write(file.ReadBytes());
            }
        }
        return packed.ToArray();
    }

    public Asset? Load(string name) => Load<Asset>(name);

    /// <summary>An asset by its content path or its bare file name.</summary>
    public T? Load<T>(string name)
        where T : Asset => (T?)Load(name, typeof(T));

    public AssetOperation<Asset> LoadAsync(string name) => new(() => Load(name));

    /// <summary>Assets already taken from the bundle stay usable unless they are destroyed with it.</summary>
    public void Close(bool destroyAssets = false)
    {
        if (destroyAssets)
            _store.DestroyAssets();
        _store.Release();
        _open.Remove(this);
        _zip.Dispose();
    }

    internal static Asset? LoadFromAny(string name, Type type) =>
        _open.Select(bundle => bundle.Load(name, type)).FirstOrDefault(asset => asset is not null);

    internal static AssetFile? FindFileInAny(string path) =>
        _open.Select(bundle => bundle._store.FindFile(path)).FirstOrDefault(file => file is not null);

    private Bundle(string name, ZipArchive zip)
    {
        (Name, _zip) = (name, zip);
        foreach (var entry in zip.Entries)
            _store.Add(new AssetFile(entry.FullName, () => Read(entry)));
    }

    private static byte[] Read(ZipArchiveEntry entry)
    {
        using var stream = entry.Open();
        var bytes = new MemoryStream();
        stream.CopyTo(bytes);
        return bytes.ToArray();
    }

    private Asset? Load(string name, Type type)
    {
        if (!IsOpen)
            return null;

        var key = _store.Contains(name)
            ? name
            : AssetNames.FirstOrDefault(each => each.EndsWith($"/{name}", StringComparison.OrdinalIgnoreCase));
        return key is null ? null : _store.Load(key, type);
    }
}
