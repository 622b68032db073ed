using NVorbis;

namespace ZV.Engine;

/// <summary>A sound, decoded whole.</summary>
/// <param name="samples">The channels interleaved.</param>
public sealed class AudioClip(short[] samples, int channels, int sampleRate) : Asset
{
    private const float FullScale = 32768;

    /// <param name="samples">From -1 to 1, the channels interleaved. They are kept in sixteen bits.</param>
    public AudioClip(ReadOnlySpan<float> samples, int channels, int sampleRate)
        : this(Narrow(samples), channels, sampleRate) { }

    public int Channels => channels;
    public int SampleRate => sampleRate;
    public int FrameCount => samples.Length / channels;

    /// <summary>In seconds.</summary>
    public float Length => (float)FrameCount / sampleRate;

    /// <summary>A clip is whole from the moment it exists.</summary>
    public bool IsLoaded => true;

    public float this[int frame, int channel] => samples[frame * channels + channel] / FullScale;

    /// <summary>Reads a WAV or Ogg file.</summary>
    /// <exception cref="InvalidDataException">The data is neither.</exception>
    public static AudioClip Decode(byte[] file) =>
        file.AsSpan().StartsWith("OggS"u8) ? DecodeOgg(file) : WaveFile.Read(file);

    private static short[] Narrow(ReadOnlySpan<float> samples)
    {
        var narrow = new short[samples.Length];
        for (var i = 0; i < narrow.Length; i++)
            narrow[i] = short.CreateSaturating(samples[i] * FullScale);
        return narrow;
    }

    private static AudioClip DecodeOgg(byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        List<float> samples = [];
        var block = new float[reader.Channels * 4096];
        while (reader.ReadSamples(block, 0, block.Length) is > 0 and var count)
            samples.AddRange(block.AsSpan(0, count));
        return new AudioClip([.. samples], reader.Channels, reader.SampleRate);
    }
}
