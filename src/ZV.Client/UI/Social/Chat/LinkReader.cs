namespace ZV.UI;

/// <summary>
/// Walks the fields of a link. Links come from other players, so neither their length nor their counts are trusted.
/// </summary>
internal sealed class LinkReader(string url)
{
    private readonly string[] _fields = url.Split(ChatFields.Separator);
    private int _next;

    /// <summary>False once more was asked for than the link holds.</summary>
    public bool IsSound { get; private set; } = true;

    public bool IsAt(string key) => _next < _fields.Length && _fields[_next].Contains(key);

    public string Text(string key)
    {
        if (_next < _fields.Length)
            return _fields[_next++].Replace(key, "").TrimStart(':');

        IsSound = false;
        return "";
    }

    public int Number(string key) => ChatFields.ToInt(Text(key));

    public float Real(string key) => ChatFields.Real(Text(key), key);

    /// <summary>A count, and then that many entries.</summary>
    public List<T> Counted<T>(string countKey, Func<int, T> read)
    {
        var count = Number(countKey);
        IsSound &= count <= _fields.Length - _next;
        List<T> entries = [];
        while (IsSound && entries.Count < count)
            entries.Add(read(entries.Count));
        return entries;
    }
}
