namespace ZV.Engine;

/// <summary>A file that the game reads for itself, as text or as bytes.</summary>
public sealed class TextAsset(byte[] bytes) : Asset
{
    public byte[] Bytes => bytes;

    public string Text => field ??= Decode(bytes);

    internal static string Decode(byte[] bytes) => new StreamReader(new MemoryStream(bytes)).ReadToEnd();
}

internal static class TextAssetLoader
{
    [AssetLoader(".json", ".txt", ".bytes", ".bin")]
    private static TextAsset Load(AssetFile file) => new(file.ReadBytes());
}
