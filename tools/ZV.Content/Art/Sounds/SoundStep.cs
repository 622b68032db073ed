/*
 * Turns sound recipes into WAV files and the markup that refers to them. Compile takes the lines
 * in order, keeping instruments by name and handing them to a Score for each sound. A sound can
 * therefore use only instruments above it, and redefining one affects only later sounds.
 * SoundListStep shares the constants and IsSound, so that its lists match the templates written
 * here.
 */
using System.Xml.Linq;
using ZV.Engine;

namespace ZV.Content.Art;

/// <summary>Compiles the *.sound recipes: each sound into a WAV file and a template that plays it.</summary>
public sealed class SoundStep() : RecipeStep(Extension)
{
    internal const string Extension = ".sound";
    internal const string Templates = "Sound/Prefabs";

    /// <summary>Heard from where it happens in the world.</summary>
    internal const string Effect = "effect";
    internal const string Signal = "signal";
    internal const string Music = "music";

    protected override void Compile(List<RecipeLine> lines, JobOutput output)
    {
        Dictionary<string, Instrument> instruments = [];
        foreach (var line in lines)
        {
            if (line.Command == "instrument")
                instruments[line.Word(0, "a name")] = Instrument.Plain.With(line);
            else
                AddSound(IsSound(line) ? line : throw line.Unknown(), instruments, output);
        }
    }

    internal static bool IsSound(RecipeLine line) => line.Command is Effect or Signal or Music;

    private static void AddSound(RecipeLine line, Dictionary<string, Instrument> instruments, JobOutput output)
    {
        // The first name also names the clip. "effect hit hit2" writes one WAV file, hit.wav, and
        // two templates that play it.
        var clip = $"Sound/{line.Word(0, "a name")}";
        var peak = line.Number("peak", 0.5f);
        // Without "loop" the number is null and the comparison false, so it passes. The least loop
        // of 0.01 seconds is about 240 frames, which keeps ToWave from dividing by 0 frames.
        if (peak is <= 0 or > 1 || line.Number("loop") < 0.01f)
            throw line.Fault("'peak' must lie above 0 and up to 1, and 'loop' above 0");

        output.Files[clip + ".wav"] = new Score(line, instruments)
            .Play()
            .ToWave(peak, line.Number("hall", 0), line.Number("loop"), channels: line.Command == Music ? 2 : 1);
        var source = new XElement(
            nameof(AudioSource),
            new XAttribute(nameof(AudioSource.Clip), clip),
            new XAttribute(nameof(AudioSource.SpatialBlend), line.Command == Effect ? 1 : 0),
            new XAttribute(
                nameof(AudioSource.Priority),
                line.Command switch
                {
                    Music => 0,
                    Signal => 64,
                    _ => 128,
                }
            )
        );
        foreach (var name in line.Words)
            output.AddMarkup($"{Templates}/{name}", source);
    }
}
