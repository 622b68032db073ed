using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>How a note sounds: a sum of sine waves, or a band of noise round the note's pitch.</summary>
/// <param name="Partials">Each as a multiple of the pitch, and a loudness.</param>
/// <param name="Noise">Above 0 the note is noise; the higher, the narrower its band.</param>
/// <param name="Ring">Seconds in which a note dies to a third; 0 holds it. Higher partials die sooner.</param>
/// <param name="Glide">The pitch at the note's end, as a multiple of that at its start.</param>
internal sealed record Instrument(
    Vector2[] Partials,
    float Noise = 0,
    float Attack = 0.003f,
    float Ring = 0,
    float Release = 0.05f,
    float Glide = 1,
    float Vibrato = 0,
    float Gain = 1
)
{
    private const float VibratoRate = 5.3f;
    private const float HighestPitch = Track.Rate * 0.45f;

    /// <summary>Pitch and loudness are worked out once for this many samples.</summary>
    private const int Block = 16;

    public static Instrument Plain { get; } = new([Vector2.One]);

    /// <summary>This one, but for what the line's options say.</summary>
    public Instrument With(RecipeLine line) =>
        new(
            line.Text("partials") is { } list ? ReadPartials(line, list) : Partials,
            line.Number("noise", Noise),
            Math.Max(line.Number("attack", Attack), 0.001f),
            line.Number("ring", Ring),
            Math.Max(line.Number("release", Release), 0.001f),
            line.Number("glide", Glide) is > 0 and var glide ? glide : throw line.Fault("'glide' must be above 0"),
            line.Number("vibrato", Vibrato),
            Gain * line.Number("gain", 1)
        );

    public float[] Play(float pitch, float held)
    {
        var samples = new float[(int)((held + Release) * Track.Rate) / Block * Block + Block];
        if (Noise > 0)
            AddNoise(samples, pitch, held);
        else
            Array.ForEach(Partials, partial => AddWave(samples, pitch, held, partial.X, partial.Y));
        return samples;
    }

    // "1,0.5,2.76:0.3": the n-th is the n-th harmonic unless it names its own multiple.
    private static Vector2[] ReadPartials(RecipeLine line, string list) =>
        [
            .. list.Split(',')
                .Select(entry => Array.ConvertAll(entry.Split(':'), line.ToNumber))
                .Select((numbers, index) => new Vector2(numbers is [var own, _] ? own : index + 1, numbers[^1])),
        ];

    private void AddWave(float[] samples, float pitch, float held, float multiple, float loudness)
    {
        var (x, y, level) = (1.0, 0.0, 0f);
        for (var start = 0; start < samples.Length; start += Block)
        {
            var time = (float)(start + Block) / Track.Rate;
            var frequency = PitchAt(time, held) * pitch * multiple;
            var next = frequency < HighestPitch ? loudness * LevelAt(time, held, MathF.Sqrt(multiple)) : 0;
            var rise = (next - level) / Block;
            var (sin, cos) = Math.SinCos(Math.Tau * frequency / Track.Rate);
            for (var i = start; i < start + Block; i++)
            {
                (x, y) = (x * cos - y * sin, x * sin + y * cos);
                samples[i] += (float)y * (level += rise);
            }
        }
    }

    private void AddNoise(float[] samples, float pitch, float held)
    {
        var random = new Random((int)pitch);
        var (low, band, level) = (0f, 0f, 0f);
        for (var start = 0; start < samples.Length; start += Block)
        {
            var time = (float)(start + Block) / Track.Rate;
            var tuning = MathF.Tan(MathF.PI * Math.Min(PitchAt(time, held) * pitch, HighestPitch) / Track.Rate);
            var feedback = 1 / (1 + tuning * (tuning + 1 / Noise));

            // A low or narrow band lets little of the noise through.
            var boost = MathF.Sqrt((1 + tuning * tuning) / (tuning * Noise));
            var rise = (LevelAt(time, held, 1) * boost - level) / Block;
            for (var i = start; i < start + Block; i++)
            {
                var passed = feedback * (band + tuning * (random.NextSingle() * 2 - 1 - low));
                (band, low) = (2 * passed - band, low + 2 * tuning * passed);
                samples[i] = passed * (level += rise);
            }
        }
    }

    private float PitchAt(float time, float held) =>
        MathF.Pow(Glide, Math.Min(time / held, 1)) * (1 + Vibrato * MathF.Sin(MathF.Tau * VibratoRate * time));

    private float LevelAt(float time, float held, float haste)
    {
        var left = Maths.Clamp01(1 - (time - held) / Release);
        var decay = Ring > 0 ? MathF.Exp(-Math.Max(time - Attack, 0) * haste / Ring) : 1;
        return Gain * Art.Noise.Ease(time / Attack) * decay * left * left;
    }
}
