namespace ZV;

/// <summary>One stat line of an item.</summary>
public sealed class ItemStatInfo(_ID_StatInfo statType, int value)
{
    public _ID_StatInfo _type = statType;
    public int _value = value;

    public ItemStatInfo(int statType, int value)
        : this((_ID_StatInfo)statType, value) { }

    /// <summary>A line that only fills a slot of the item's popup.</summary>
    public static ItemStatInfo Empty() => new(STAT_None, 0);

    public (string Name, string Value) Texts() => _type.Texts(_value);

    public void Deconstruct(out _ID_StatInfo type, out int value) => (type, value) = (_type, _value);
}
