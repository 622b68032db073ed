using System.Security.Cryptography;
using System.Text.Json;

namespace ZV.Engine;

/// <summary>Lists a set of bundles with their hashes and dependencies. It travels in a bundle of its own.</summary>
public sealed class BundleManifest : Asset
{
    /// <summary>What to ask the manifest's bundle for.</summary>
    public const string AssetName = "Manifest";

    internal const string Extension = ".manifest";

    private static readonly JsonSerializerOptions _json = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    private readonly Dictionary<string, Entry> _bundles = new(StringComparer.OrdinalIgnoreCase);

    public IReadOnlyCollection<string> BundleNames => _bundles.Keys;

    public void Add(string name, byte[] packed, params string[] dependencies) =>
        _bundles[name] = new Entry(Convert.ToHexStringLower(SHA256.HashData(packed)), dependencies);

    /// <summary>Null for a bundle that is not listed.</summary>
    public string? HashOf(string name) => _bundles.GetValueOrDefault(name)?.Hash;

    /// <summary>Direct and indirect, each once.</summary>
    public IReadOnlyList<string> DependenciesOf(string name)
    {
        List<string> found = [name];
        for (var i = 0; i < found.Count; i++)
        {
            var direct = _bundles.GetValueOrDefault(found[i])?.Dependencies ?? [];
            found.AddRange([.. direct.Except(found, StringComparer.OrdinalIgnoreCase)]);
        }
        return found[1..];
    }

    /// <summary>The manifest as a file for <see cref="Bundle.Pack"/>.</summary>
    public AssetFile ToFile() => new(AssetName + Extension, () => JsonSerializer.SerializeToUtf8Bytes(_bundles, _json));

    internal static BundleManifest Read(AssetFile file)
    {
        var manifest = new BundleManifest();
        foreach (
            var (name, entry) in JsonSerializer.Deserialize<Dictionary<string, Entry>>(file.ReadText(), _json) ?? []
        )
            manifest._bundles[name] = entry;
        return manifest;
    }

    private sealed record Entry(string Hash, string[] Dependencies);
}

internal static class BundleManifestLoader
{
    [AssetLoader(BundleManifest.Extension)]
    private static BundleManifest Load(AssetFile file) => BundleManifest.Read(file);
}
