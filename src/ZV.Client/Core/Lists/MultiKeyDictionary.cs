namespace ZV;

/// <summary>A dictionary of dictionaries that takes both keys at once.</summary>
public class MultiKeyDictionary<K1, K2, V> : Dictionary<K1, Dictionary<K2, V>>
    where K1 : notnull
    where K2 : notnull
{
    public new IEnumerable<V> Values => base.Values.SelectMany(inner => inner.Values);

    public V this[K1 key1, K2 key2]
    {
        get => ContainsKey(key1, key2) ? this[key1][key2] : throw new ArgumentOutOfRangeException(nameof(key2));
        set
        {
            if (!TryGetValue(key1, out var inner))
                this[key1] = inner = [];
            inner[key2] = value;
        }
    }

    /// <summary>Replaces a value that is already there.</summary>
    public void Add(K1 key1, K2 key2, V value) => this[key1, key2] = value;

    public bool ContainsKey(K1 key1, K2 key2) => TryGetValue(key1, out var inner) && inner.ContainsKey(key2);
}

/// <summary>
/// A dictionary that takes three keys at once. Reading under an unknown first key gives the default value.
/// </summary>
public class MultiKeyDictionary<K1, K2, K3, V> : Dictionary<K1, MultiKeyDictionary<K2, K3, V>>
    where K1 : notnull
    where K2 : notnull
    where K3 : notnull
{
    public V? this[K1 key1, K2 key2, K3 key3]
    {
        get => TryGetValue(key1, out var inner) ? inner[key2, key3] : default;
        set
        {
            if (!TryGetValue(key1, out var inner))
                this[key1] = inner = [];
            inner[key2, key3] = value!;
        }
    }

    public void Add(K1 key1, K2 key2, K3 key3, V value) => this[key1, key2, key3] = value;

    public bool ContainsKey(K1 key1, K2 key2, K3 key3) =>
        TryGetValue(key1, out var inner) && inner.ContainsKey(key2, key3);
}
