/*
 * Parses all cues once, at construction, and finds the line for a moment by walking them in file
 * order. Where cues overlap, the earlier one in the file wins.
 */
using System.Text.RegularExpressions;

namespace ZV.Engine;

/// <summary>The timed lines of an SRT file. Blocks that cannot be read are passed over.</summary>
internal sealed partial class Subtitles
{
    private readonly List<(float Start, float End, string Text)> _cues = [];

    public Subtitles(string text)
    {
        // The pattern knows only \n as a line break. A cue's text runs until the first blank line.
        foreach (Match cue in Cue.Matches(text.ReplaceLineEndings("\n")))
            _cues.Add((Seconds(cue.Groups["start"]), Seconds(cue.Groups["end"]), cue.Groups["text"].Value.Trim()));
    }

    [GeneratedRegex(
        @"(?<start>([0-9]{1,2}:){2}[0-9]{2}[,.][0-9]{3}) *--> *(?<end>([0-9]{1,2}:){2}[0-9]{2}[,.][0-9]{3}).*(?<text>(\n.*\S.*)*)"
    )]
    private static partial Regex Cue { get; }

    public string At(float time)
    {
        foreach (var cue in _cues)
        {
            // The end is exclusive, so a cue starting right then takes over.
            if (time >= cue.Start && time < cue.End)
                return cue.Text;
        }
        return "";
    }

    private static float Seconds(Group stamp)
    {
        // 00:01:02,500 splits into 0, 1, 2 and 500, which makes 62.5 seconds.
        int[] fields = [.. stamp.Value.Split(':', ',', '.').Select(int.Parse)];
        return fields[0] * 3600 + fields[1] * 60 + fields[2] + fields[3] / 1000f;
    }
}
