/*
 * Collects rendered notes with their start times and mixes them into a 16-bit WAV file. ToWave
 * sums the notes, adds the hall for each ear, folds the result into the loop and scales it to the
 * wanted peak. Only then does Encode write the header and samples. At least one note must have
 * been added before ToWave is called.
 */
using System.Runtime.InteropServices;

namespace ZV.Content.Art;

/// <summary>The notes of one sound added up, and from them its WAV file.</summary>
internal sealed class Track
{
    public const int Rate = 24000;

    private const float HallTailSeconds = 1.4f;
    /// <summary>
    /// Must stay below 1, or the echoes would not die away.
    /// </summary>
    private const float HallFeedback = 0.8f;
    private const float HallDamping = 0.35f;
    private const float Diffusion = 0.5f;

    // In samples, and prime to each other so that the echoes never line up. Each ear has a slightly different hall.
    private static readonly int[] _echoes = [887, 1021, 1153, 1301];
    private static readonly int[] _diffusers = [241, 83];
    private const int EarSpread = 46;

    private readonly List<(float[] Samples, int Start)> _notes = [];

    public bool IsEmpty => _notes.Count == 0;

    /// <summary>
    /// The time must not be negative, as it becomes an index into the mix.
    /// </summary>
    public void Add(float[] note, float time) => _notes.Add((note, (int)(time * Rate)));

    /// <param name="peak">The loudest sample, up to 1.</param>
    /// <param name="hall">How much reverberation is mixed in.</param>
    /// <param name="loop">
    /// The length after which the sound repeats; what rings on past it is heard at the start.
    /// </param>
    public byte[] ToWave(float peak, float hall, float? loop, int channels)
    {
        // Room for the note that ends last, and for the hall to ring out after it.
        var dry = new float[
            _notes.Max(note => note.Start + note.Samples.Length) + (hall > 0 ? (int)(HallTailSeconds * Rate) : 0)
        ];
        foreach (var (note, start) in _notes)
        {
            for (var i = 0; i < note.Length; i++)
                dry[start + i] += note[i];
        }

        var frames = loop is { } seconds ? (int)(seconds * Rate) : dry.Length;
        var mixed = new float[frames * channels];
        for (var ear = 0; ear < channels; ear++)
        {
            var wet = hall > 0 ? Reverberation(dry, ear * EarSpread) : dry;
            // Channels are interleaved. With a loop of 2 seconds, or 48000 frames, sample 60000 is
            // added to frame 12000; a loop longer than the notes ends in silence.
            for (var i = 0; i < dry.Length; i++)
                mixed[i % frames * channels + ear] += dry[i] + wet[i] * hall;
        }

        // Brings the largest swing, up or down, to the peak, so gains matter only relative to each
        // other within a sound. The small minimum avoids dividing by 0 when all is silent.
        var scale = peak * short.MaxValue / Math.Max(Math.Max(mixed.Max(), -mixed.Min()), 1e-6f);
        return Encode(Array.ConvertAll(mixed, sample => (short)(sample * scale)), channels);
    }

    private static float[] Reverberation(float[] dry, int spread)
    {
        var wet = new float[dry.Length];
        // The echoes run side by side on the dry sound. A pulse of 1 comes back from the first,
        // without spread, at sample 887 as 0.25 and at 1774 as 0.13, since 0.65 * 0.8 of it is fed
        // back.
        foreach (var delay in _echoes)
        {
            var (line, dulled) = (new float[delay + spread], 0f);
            for (var i = 0; i < dry.Length; i++)
            {
                ref var echo = ref line[i % line.Length];
                // Each slot holds what was stored one line length ago, so it must be read before
                // it is overwritten below.
                wet[i] += echo / _echoes.Length;
                dulled = echo + (dulled - echo) * HallDamping;
                echo = dry[i] + dulled * HallFeedback;
            }
        }
        // These run one after the other on the wet sound itself. A pulse of 1 becomes -0.5 at once
        // and 0.75 one line length later, which blurs the separate echoes.
        foreach (var delay in _diffusers)
        {
            var line = new float[delay + spread];
            for (var i = 0; i < dry.Length; i++)
            {
                ref var echo = ref line[i % line.Length];
                var fed = wet[i] + echo * Diffusion;
                (wet[i], echo) = (echo - fed * Diffusion, fed);
            }
        }
        return wet;
    }

    private static byte[] Encode(short[] samples, int channels)
    {
        // The bytes between the RIFF size field and the samples: 4 for "WAVE", 8 + 16 for the
        // format chunk and 8 for the head of the data chunk.
        const int HeaderBytes = 36;
        const int FormatBytes = 16;
        const short Integers = 1;
        var data = MemoryMarshal.AsBytes(samples.AsSpan());
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(HeaderBytes + data.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(FormatBytes);
        // The argument's type sets the width of a field, so the shorts here and below must stay
        // shorts.
        writer.Write(Integers);
        writer.Write((short)channels);
        writer.Write(Rate);
        writer.Write(Rate * channels * sizeof(short));
        writer.Write((short)(channels * sizeof(short)));
        writer.Write((short)(sizeof(short) * 8));
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.ToArray();
    }
}
