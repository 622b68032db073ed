using System.Buffers.Binary;

namespace ZV.Rmi;

/// <summary>The unit of the stream: the body's length in four bytes, the kind in one, then the body.</summary>
internal readonly record struct Frame(FrameKind Kind, byte[] Body)
{
    public const int MaxBodySize = 4 << 20;
    public const int HeaderSize = sizeof(uint) + sizeof(FrameKind);

    public static byte[] Encode(FrameKind kind, ReadOnlySpan<byte> body = default)
    {
        var bytes = new byte[HeaderSize + body.Length];
        BinaryPrimitives.WriteInt32LittleEndian(bytes, body.Length);
        bytes[sizeof(uint)] = (byte)kind;
        body.CopyTo(bytes.AsSpan(HeaderSize));
        return bytes;
    }

    public static async ValueTask<Frame> ReadAsync(Stream stream, CancellationToken cancel)
    {
        var header = new byte[HeaderSize];
        await stream.ReadExactlyAsync(header, cancel);
        var size = BinaryPrimitives.ReadUInt32LittleEndian(header);
        if (size > MaxBodySize)
            throw new InvalidDataException($"A frame of {size} bytes is over the limit.");

        var body = new byte[size];
        if (size > 0)
            await stream.ReadExactlyAsync(body, cancel);
        return new((FrameKind)header[sizeof(uint)], body);
    }
}
