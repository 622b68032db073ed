/*
 * Stores numbers and textures in two dictionaries, both keyed by property id. Materials use it for
 * their own values, and shaders for their defaults and globals. The setters replace an earlier
 * value under the same id, and the getters give zero or null for an absent one.
 */
namespace ZV.Engine;

/// <summary>A set of shader property values. On a renderer it overrides the materials without copying them.</summary>
public sealed class PropertyBlock
{
    // A float is kept in X, a colour in all four.
    private readonly Dictionary<PropertyId, Vector4> _numbers = [];
    /// <summary>
    /// A null texture is still an entry: Has then answers true, which is how a shader declares a
    /// texture property without a starting picture.
    /// </summary>
    private readonly Dictionary<PropertyId, Texture?> _textures = [];

    public bool IsEmpty => _numbers.Count == 0 && _textures.Count == 0;

    public bool Has(PropertyId id) => _numbers.ContainsKey(id) || _textures.ContainsKey(id);

    public void SetFloat(PropertyId id, float value) => _numbers[id] = new Vector4(value, 0, 0, 0);

    public void SetVector(PropertyId id, Vector4 value) => _numbers[id] = value;

    public void SetColor(PropertyId id, Color value) => _numbers[id] = value.ToVector();

    public void SetTexture(PropertyId id, Texture? value) => _textures[id] = value;

    public float GetFloat(PropertyId id) => _numbers.GetValueOrDefault(id).X;

    public bool TryGetVector(PropertyId id, out Vector4 value) => _numbers.TryGetValue(id, out value);

    public Texture? GetTexture(PropertyId id) => _textures.GetValueOrDefault(id);

    public void Clear()
    {
        _numbers.Clear();
        _textures.Clear();
    }

    public void CopyFrom(PropertyBlock? other)
    {
        // Without this check, copying a block onto itself would clear it before reading.
        if (other == this)
            return;

        // Old values go first, so the result equals the other block and is no mixture. A null
        // block leaves this one empty.
        Clear();
        if (other is null)
            return;

        foreach (var (id, value) in other._numbers)
            _numbers[id] = value;
        foreach (var (id, texture) in other._textures)
            _textures[id] = texture;
    }
}
