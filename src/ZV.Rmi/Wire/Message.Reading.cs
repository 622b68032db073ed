using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace ZV.Rmi;

// A read that finds too few bytes gives zero and stays where it is, so a peer may leave trailing values out.
public sealed partial class Message
{
    /// <summary>The longest list that is filled up with zero values when the message ends too early.</summary>
    public const int MaxUnbackedCount = 64;

    private int _position;

    public int Position
    {
        get => _position;
        set
        {
            ArgumentOutOfRangeException.ThrowIfNegative(value);
            ArgumentOutOfRangeException.ThrowIfGreaterThan(value, Length);
            _position = value;
        }
    }

    public int Remaining => Length - _position;

    private ReadOnlySpan<byte> Unread => Bytes[_position..];

    public bool TryReadId(out MessageId id)
    {
        var found = TryRead(out ushort number);
        id = (MessageId)number;
        return found;
    }

    public bool TryRead<T>(out T value)
        where T : unmanaged
    {
        if (!MemoryMarshal.TryRead(Unread, out value))
            return false;
        if (typeof(T) == typeof(bool))
            value = Unsafe.BitCast<bool, T>(Unread[0] != 0);
        _position += Unsafe.SizeOf<T>();
        return true;
    }

    public T Read<T>()
        where T : unmanaged
    {
        // A vector that is cut short keeps the coordinates that did arrive.
        if (typeof(T) == typeof(Vector3))
            return Unsafe.BitCast<Vector3, T>(new Vector3(Read<float>(), Read<float>(), Read<float>()));

        TryRead(out T value);
        return value;
    }

    /// <exception cref="InvalidDataException">The length is negative or over the limit.</exception>
    public string ReadString()
    {
        var size = ReadCount();
        if (size is < 0 or > MaxStringLength)
            throw new InvalidDataException($"A string cannot be {size} bytes long.");
        if (size > Remaining)
            return "";

        var text = Encoding.Unicode.GetString(Unread[..size]);
        _position += size;
        return text;
    }

    /// <summary>Reads the length of a list whose elements take at least the given number of bytes each.</summary>
    /// <exception cref="InvalidDataException">The list is long and the message cannot hold it.</exception>
    public int ReadElementCount(int elementSize)
    {
        var count = ReadCount();
        if (count > MaxUnbackedCount && count > Remaining / Math.Max(elementSize, 1))
            throw new InvalidDataException($"{Remaining} bytes cannot hold a list of {count} elements.");

        return count;
    }

    public bool TryReadCount(out long count)
    {
        if (SimplePacketMode)
            return TryRead(out count);

        var bytes = Unread[..Math.Min(Remaining, MaxCountBytes)];
        long magnitude = 0;
        for (var i = 0; i < bytes.Length; i++)
        {
            var isLast = (bytes[i] & ContinuesBit) == 0;
            var mask = (isLast ? NegativeBit : ContinuesBit) - 1;
            magnitude |= (long)(bytes[i] & mask) << (i * CountBitsPerByte);
            if (!isLast)
                continue;

            count = (bytes[i] & NegativeBit) != 0 ? ~magnitude : magnitude;
            _position += i + 1;
            return true;
        }
        count = 0;
        return false;
    }

    private int ReadCount() => TryReadCount(out var count) ? (int)count : 0;
}
