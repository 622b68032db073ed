namespace ZV;

/// <summary>The checksum of zip entries, which the library's reader does not compare by itself.</summary>
internal struct Crc32
{
    private const uint Polynomial = 0xEDB88320;

    private static readonly uint[] _table = [.. Enumerable.Range(0, 256).Select(index => Remainder((uint)index))];

    public uint Value { get; private set; }

    public void Add(ReadOnlySpan<byte> bytes)
    {
        var state = ~Value;
        foreach (var b in bytes)
            state = _table[(byte)state ^ b] ^ (state >> 8);
        Value = ~state;
    }

    private static uint Remainder(uint value)
    {
        for (var bit = 0; bit < 8; bit++)
            value = (value >> 1) ^ ((value & 1) * Polynomial);
        return value;
    }
}
