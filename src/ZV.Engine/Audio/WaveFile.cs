/*
 * Turns the bytes of a WAV file into an AudioClip. Read checks the RIFF header, has Chunk find the
 * format and the sample data, and accepts only integers of one to four bytes or four-byte floats.
 * Sixteen-bit samples are copied as they are, while the others become floats that AudioClip
 * narrows to sixteen bits.
 */
using System.Runtime.InteropServices;
using static System.Buffers.Binary.BinaryPrimitives;

namespace ZV.Engine;

/// <summary>Reads uncompressed WAV files.</summary>
internal static class WaveFile
{
    private const int Integers = 1;
    private const int Floats = 3;
    private const int Extensible = 0xFFFE;

    public static AudioClip Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("The sound's format is unknown.");

        var format = Chunk(file, "fmt "u8);
        var data = Chunk(file, "data"u8);
        if (format.Length < 16)
            throw new InvalidDataException("The sound's header is cut short.");

        int encoding = ReadUInt16LittleEndian(format);
        // An extensible header keeps the real encoding in the first two bytes of its sub-format,
        // at offset 24, hence the 26 bytes needed.
        if (encoding == Extensible && format.Length >= 26)
            encoding = ReadUInt16LittleEndian(format[24..]);
        int channels = ReadUInt16LittleEndian(format[2..]);
        var rate = ReadInt32LittleEndian(format[4..]);
        var width = ReadUInt16LittleEndian(format[14..]) / 8;
        if (channels == 0 || rate <= 0 || (encoding, width) is not ((Integers, >= 1 and <= 4) or (Floats, 4)))
            throw new InvalidDataException("The sound's samples are of an unknown kind.");

        // Drops an incomplete last frame: 10 bytes of sixteen-bit stereo give 10 / 2 / 2 * 2 = 4
        // samples.
        var count = data.Length / width / channels * channels;
        if (encoding == Integers && width == sizeof(short) && BitConverter.IsLittleEndian)
            return new AudioClip(MemoryMarshal.Cast<byte, short>(data)[..count].ToArray(), channels, rate);

        var samples = new float[count];
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * width, width);
            // Single bytes are unsigned with silence at 128; of wider integers only the top two
            // bytes count, as the clip keeps no more.
            samples[i] =
                encoding == Floats ? ReadSingleLittleEndian(sample)
                : width == 1 ? (sample[0] - 128) / 128f
                : ReadInt16LittleEndian(sample[^2..]) / 32768f;
        }
        return new AudioClip(samples, channels, rate);
    }

    private static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> id)
    {
        for (var rest = file[12..]; rest.Length >= 8; )
        {
            // A size that runs past the end of the file is cut to the bytes that are there.
            var size = (int)Math.Min(ReadUInt32LittleEndian(rest[4..]), rest.Length - 8);
            if (rest.StartsWith(id))
                return rest.Slice(8, size);

            // Chunks are padded to an even length, so one of 5 bytes takes 8 + 5 + 1 = 14.
            rest = rest[Math.Min(8 + size + size % 2, rest.Length)..];
        }
        throw new InvalidDataException("The sound is cut short.");
    }
}
