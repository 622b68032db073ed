/*
 * Turns content files into textures, materials, models and sounds, with the extension in each
 * AssetLoader attribute choosing the method. The loaders of pictures, materials, models and sounds
 * hand Read two functions, one that decodes and one that builds a placeholder. A render target is
 * made straight from its size, and a malformed size throws to the caller.
 */
namespace ZV.Engine;

/// <summary>Reads pictures, materials, models and sounds. A damaged file is logged and gives a placeholder.</summary>
internal static class MediaLoaders
{
    [AssetLoader(".png", ".jpg", ".jpeg", ".webp")]
    private static PixelTexture LoadTexture(AssetFile file) =>
        Read(file, () => PixelTexture.Decode(file.ReadBytes()), MissingTexture);

    /// <summary>The file holds a size, such as "512x512".</summary>
    [AssetLoader(".target")]
    private static RenderTexture LoadRenderTexture(AssetFile file) =>
        file.ReadText().Split('x') is [var width, var height]
            ? new RenderTexture(int.Parse(width), int.Parse(height), depth: true)
            : throw new FormatException("A render texture is written as its size, such as 512x512.");

    [AssetLoader(".material")]
    private static Material LoadMaterial(AssetFile file) =>
        Read(file, () => Material.Parse(file.ReadText()), MissingMaterial);

    [AssetLoader(".glb", ".gltf")]
    private static Template LoadModel(AssetFile file) => Read(file, () => GltfModel.Read(file), MissingModel);

    /// <summary>
    /// The placeholder is 4800 zero samples in one channel, a tenth of a second of silence;
    /// AudioSource starts no voice for a clip without frames.
    /// </summary>
    [AssetLoader(".wav", ".ogg")]
    private static AudioClip LoadSound(AssetFile file) =>
        Read(
            file,
            () => AudioClip.Decode(file.ReadBytes()),
            () => new(new float[Mixer.SampleRate / 10], 1, Mixer.SampleRate)
        );

    /// <summary>
    /// Fetching the bytes happens inside the read function, so a file that cannot be read also ends
    /// in the placeholder.
    /// </summary>
    private static T Read<T>(AssetFile file, Func<T> read, Func<T> placeholder)
    {
        try
        {
            return read();
        }
        catch (Exception error)
        {
            Log.Error($"{file.Path} cannot be loaded: {error.Message}");
            return placeholder();
        }
    }

    private static PixelTexture MissingTexture()
    {
        // The pixels are copied into a new texture, so writing to one placeholder leaves the stock
        // picture alone.
        var texture = new PixelTexture(StockTextures.Missing.Width, StockTextures.Missing.Height);
        StockTextures.Missing.Pixels.CopyTo(texture.Pixels);
        return texture;
    }

    private static Material MissingMaterial() => new(Shader.Lit) { Color = Color.Magenta };

    private static Template MissingModel()
    {
        var root = SceneObject.Dormant("Missing");
        var renderer = root.AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.Material) = (StockMeshes.Cube, MissingMaterial());
        return new Template(root);
    }
}
