/*
 * Keeps textures in a cache with a count of users, so that a texture in use is shared and is
 * unloaded when its last user gives it back. A cached request looks in _texture_list before
 * loading, and a hit adds a reference; on a miss, a file is loaded or a theme sprite drawn, and
 * the result is registered. Callers give back the texture itself, and KeyOf finds its entry. The
 * unmanaged, material and mesh methods go straight to Resources and leave the counts alone.
 */
namespace ZV;

public sealed partial class ResourceManager
{
    private const string IconFolder = "icons";
    private const string FallbackIcon = "icons/item/tempicon";
    private const int DrawnIconPixels = 128;
    private const string UITextureFolder = "UI/Textures";
    private const string MinimapFolder = "MiniMap";

    /// <summary>
    /// Ignores case because icon paths are lowered, while UI and minimap paths keep the caller's
    /// case.
    /// </summary>
    private readonly Dictionary<string, TextureRef> _texture_list = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The cached icons, UI textures and minimaps, by path.</summary>
    public IReadOnlyDictionary<string, TextureRef> TextureList => _texture_list;

    /// <summary>Set by every change of the cache, and cleared by whoever displays it.</summary>
    public bool IsTextureRefCountChange { get; set; }

    public Texture? GetIcon(string subPath, string iconName) => GetIcon(CombinePathAndAsset(subPath, iconName));

    /// <summary>
    /// The icon file, else the theme sprite of that name, else the placeholder. Give it back with
    /// <see cref="unloadTexture"/>.
    /// </summary>
    public Texture? GetIcon(string iconSubPathAndName)
    {
        // For "Item/Sword" the key is "icons/item/sword". Without such a file, DrawIcon looks for
        // a sprite "Item/Sword" and then for "Sword".
        var path = CombinePathAndAsset(IconFolder, iconSubPathAndName).ToLowerInvariant();
        // The placeholder is cached under its own path, so missing icons share one entry and one
        // count.
        return FindIcon(path, iconSubPathAndName) ?? FindIcon(FallbackIcon, FallbackIcon);
    }

    /// <summary>Without a file of that name, the theme's sprite at its own size.</summary>
    public Texture? GetUITexture(string textureName)
    {
        var path = CombinePathAndAsset(UITextureFolder, textureName);
        // The last GetCached runs only when there is neither a known file nor a sprite; if its
        // Find fails as well, Missed is raised.
        return IsExist(path)
            ? GetCached(path)
            : _getRegisteredTexture(path) ?? Register(path, Draw(textureName)) ?? GetCached(path);
    }

    public Texture? GetMinimap(string minimap_name) => GetCached(CombinePathAndAsset(MinimapFolder, minimap_name));

    public void GetUITextureByAsync(string textureName, Action<Texture?> completeCallback)
    {
        var path = CombinePathAndAsset(UITextureFolder, textureName);
        // The cache is checked again on arrival, since another request may have filled the entry
        // meanwhile; registering over it would reset the count to 1 and forget the other users.
        if (_getRegisteredTexture(path) is { } cached)
            completeCallback(cached);
        else
            LoadAsync(path, asset => completeCallback(_getRegisteredTexture(path) ?? Register(path, asset as Texture)));
    }

    /// <summary>Not cached; give it back with <see cref="UnloadUnmanagedTexture"/>.</summary>
    public Texture? GetUnmanagedUITexture(string textureName) =>
        (IsExist(CombinePathAndAsset(UITextureFolder, textureName)) ? null : Draw(textureName))
        ?? Find<Texture>(UITextureFolder, textureName, false);

    public void UnloadUnmanagedTexture(Texture? texture) => Resources.Unload(texture);

    public void addLoadedTexture(Texture texture)
    {
        var key = KeyOf(texture) ?? texture.Name;
        _ = _getRegisteredTexture(key) ?? Register(key, texture);
    }

    /// <summary>Gives back one reference. A texture that is not cached is left alone.</summary>
    public void unloadTexture(Texture? texture)
    {
        if (texture is null)
            return;

        IsTextureRefCountChange = true;
        // After two gets the count is 2: the first return lowers it to 1 and stops here, the
        // second reaches 0 and unloads.
        if (KeyOf(texture) is not { } key || --_texture_list[key].RefCount > 0)
            return;

        _texture_list.Remove(key);
        Resources.Unload(texture);
    }

    /// <summary>
    /// Ignores the counts. A texture given back afterwards has no entry any more, so unloadTexture
    /// leaves it alone.
    /// </summary>
    public void unloadAllTextures()
    {
        foreach (var entry in _texture_list.Values)
            Resources.Unload(entry.Texture);
        _texture_list.Clear();
        IsTextureRefCountChange = true;
    }

    public void unloadMaterial(Material? material, bool with_texture)
    {
        if (with_texture)
            Resources.Unload(material?.MainTexture);
        material.DestroyNow();
    }

    public void unloadTextureFromMaterial(Material material, string property_name)
    {
        if (material.HasProperty(property_name))
            Resources.Unload(material.GetTexture(property_name));
    }

    public void unloadMesh(SceneObject asset)
    {
        foreach (var renderer in asset.GetComponentsInChildren<MeshRenderer>())
            Resources.Unload(renderer.Mesh);
    }

    /// <summary>The theme's sprite of that name, as icons show it. It is painted once for all who keep it.</summary>
    public static Texture? DrawIcon(string name) =>
        (Theme.Current.FindSprite(name) ?? Theme.Current.FindSprite(Path.GetFileName(name)))?.ToTexture(
            DrawnIconPixels
        );

    /// <summary>
    /// The longer side sets the size: a sprite of 200 by 64 is drawn with 200.
    /// </summary>
    private static Texture? Draw(string spriteName) =>
        Theme.Current.FindSprite(spriteName) is { } sprite
            ? sprite.ToTexture((int)Math.Max(sprite.Size.X, sprite.Size.Y))
            : null;

    private Texture? FindIcon(string path, string name) => IsExist(path) ? GetCached(path) : GetDrawnIcon(path, name);

    private Texture? GetDrawnIcon(string path, string name) =>
        _getRegisteredTexture(path) ?? Register(path, DrawIcon(name));

    /// <summary>
    /// Compares by reference through the whole cache. Null when no entry holds this very object, as
    /// the default pair has a null key.
    /// </summary>
    private string? KeyOf(Texture texture) =>
        _texture_list.Find(entry => ReferenceEquals(entry.Value.Texture, texture)).Key;

    private Texture? GetCached(string path) =>
        _getRegisteredTexture(path)
        ?? Register(path, Find<Texture>(Utility.GetDirectoryName(path), Path.GetFileName(path), false));

    private Texture? _getRegisteredTexture(string key)
    {
        // An entry whose texture equals null counts as a miss, and a successful Register then
        // replaces it.
        if (!_texture_list.TryGetValue(key, out var entry) || entry.Texture == null)
            return null;

        entry.RefCount++;
        IsTextureRefCountChange = true;
        return entry.Texture;
    }

    private Texture? Register(string key, Texture? texture)
    {
        if (texture is null)
            return null;

        // The count starts at 1 for the caller who receives this texture; a lookup after it would
        // count that caller twice.
        _texture_list[key] = new TextureRef(texture);
        IsTextureRefCountChange = true;
        return texture;
    }

    /// <summary>A cached texture and the number of its users.</summary>
    public sealed class TextureRef(Texture texture)
    {
        public Texture Texture { get; } = texture;

        public int RefCount { get; internal set; } = 1;
    }
}
