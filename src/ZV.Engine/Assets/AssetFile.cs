namespace ZV.Engine;

/// <summary>A file of the content, in a folder or a bundle.</summary>
/// <param name="Path">From the content root, with slashes and its extension.</param>
public sealed record AssetFile(string Path, Func<byte[]> ReadBytes)
{
    /// <summary>The file name without its extension.</summary>
    public string Name => System.IO.Path.GetFileNameWithoutExtension(Path);

    /// <summary>Where it lies on the disk; null in a bundle.</summary>
    public string? DiskPath { get; init; }

    public string Extension => System.IO.Path.GetExtension(Path);

    /// <summary>The path that the asset is asked for by.</summary>
    public string Key => Path[..^Extension.Length];

    public Stream Open() => new MemoryStream(ReadBytes(), writable: false);

    public string ReadText() => TextAsset.Decode(ReadBytes());
}
