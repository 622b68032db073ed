using System.Runtime.InteropServices;
using System.Text;

namespace ZV.Rmi;

/// <summary>The bytes of one message: written at the end, read from a position that moves forward.</summary>
public sealed partial class Message
{
    /// <summary>The most code units that a written string, and the most bytes that a read one, may have.</summary>
    public const int MaxStringLength = 1 << 20;

    private const int InitialCapacity = 64;
    private const int MaxCountBytes = 10;
    private const int CountBitsPerByte = 7;
    private const int ContinuesBit = 0x80;
    private const int NegativeBit = 0x40;

    private byte[] _bytes;

    public Message() => _bytes = new byte[InitialCapacity];

    /// <summary>Reads from <paramref name="bytes"/> without copying them.</summary>
    public Message(byte[] bytes)
    {
        _bytes = bytes;
        Length = bytes.Length;
    }

    /// <summary>Whether counts travel as plain 64-bit numbers instead of in the compact form.</summary>
    public bool SimplePacketMode { get; set; }

    public int Length { get; private set; }

    public ReadOnlySpan<byte> Bytes => _bytes.AsSpan(0, Length);

    public void WriteId(MessageId id) => Write((ushort)id);

    /// <summary>
    /// Writes a number, truth value, enumeration, vector or GUID. Their memory layout is their wire form, since every
    /// machine that the game runs on is little-endian.
    /// </summary>
    public void Write<T>(T value)
        where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value));
        bytes.CopyTo(Append(bytes.Length));
    }

    public void Write(string text)
    {
        ArgumentNullException.ThrowIfNull(text);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(text.Length, MaxStringLength);
        var size = text.Length * sizeof(char);
        WriteCount(size);
        Encoding.Unicode.GetBytes(text, Append(size));
    }

    /// <summary>Writes seven bits to a byte, lowest first; the last byte holds the sign and six bits.</summary>
    public void WriteCount(long count)
    {
        if (SimplePacketMode)
        {
            Write(count);
            return;
        }

        var magnitude = count < 0 ? ~count : count;
        for (; magnitude >= NegativeBit; magnitude >>= CountBitsPerByte)
            Write((byte)(magnitude | ContinuesBit));
        Write((byte)(count < 0 ? magnitude | NegativeBit : magnitude));
    }

    private Span<byte> Append(int size)
    {
        if (Length + size > _bytes.Length)
            Array.Resize(ref _bytes, Math.Max(Length + size, _bytes.Length * 2));
        Length += size;
        return _bytes.AsSpan(Length - size, size);
    }
}
