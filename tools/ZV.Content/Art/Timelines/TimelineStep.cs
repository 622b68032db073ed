/*
 * Turns timelines into line-based text in which times are frame numbers. Compile builds the whole
 * text of a "timeline" line through Track, Event and Parameter before it stores a file. Names and
 * clips can be lists split by commas: each named file gets the same text, and each clip its own
 * track with the same events.
 */
using System.Globalization;
using System.Text;

namespace ZV.Content.Art;

/// <summary>
/// Compiles *.timeline recipes, which put events on the seconds of clips, to the text form that the game reads.
/// </summary>
public sealed class TimelineStep() : RecipeStep(".timeline")
{
    private const string Folder = "Characters/SetupData/Timeline";
    private const int FramesPerSecond = 60;

    protected override void Compile(List<RecipeLine> lines, JobOutput output)
    {
        foreach (var line in lines)
        {
            if (line.Command != "timeline")
                throw line.Unknown();

            // The empty last entry makes the text end in a line break.
            string[] text = ["Timeline Data", "Version:1.0.0", .. line.Children.SelectMany(Track), "TimelineEnd", ""];
            foreach (var name in line.Word(0, "a name").Split(','))
                output.Files[$"{Folder}/{name}.txt"] = Encoding.UTF8.GetBytes(string.Join('\n', text));
        }
    }

    private static IEnumerable<string> Track(RecipeLine line)
    {
        if (line.Command != "track")
            throw line.Unknown();

        var length = FrameOf(line, 1, "a length");
        // The array is needed when there are several clips. TakeRest gives an event's options only
        // once, so working the events out again for a second clip would lose their parameters.
        string[] events = [.. line.Children.SelectMany(child => Event(child, length))];
        return line.Word(0, "a clip")
            .Split(',')
            .SelectMany<string, string>(clip => [$"Track:{clip}", $"\tTotalFrame:{length}", .. events, "TrackEnd"]);
    }

    private static IEnumerable<string> Event(RecipeLine line, int length)
    {
        if (line.Command != "at")
            throw line.Unknown();

        var frame = FrameOf(line, 0, "a time");
        // Both ends are allowed, so an event may fall on the last frame.
        if (frame < 0 || frame > length)
            throw line.Fault("the time lies outside the clip");

        return
        [
            $"\tEvent:ZV.{line.Word(1, "an event")}",
            $"\t\tFrame:{frame}",
            .. line.TakeRest().SelectMany(option => Parameter(option.Key, option.Value)),
            "\tEventEnd",
        ];
    }

    private static IEnumerable<string> Parameter(string name, string value) =>
        [
            $"\t\tParam:{name}",
            $"\t\t\tValueType:{TypeOf(value).FullName}",
            .. value.Split('|').Select(element => $"\t\t\tValue:{element}"),
            "\t\tParamEnd",
        ];

    /// <summary>
    /// The order decides. "|" comes before the comma, so "1,2|3,4" is a list of strings. The comma
    /// comes before float, whose parser would take "1,2,3" as 123 with thousands separators. And
    /// int comes before float, so "1" is an int and a float must be written "1.0".
    /// </summary>
    private static Type TypeOf(string value) =>
        value switch
        {
            _ when value.Contains('|') => typeof(string[]),
            _ when value.Contains(',') => typeof(Vector3),
            _ when bool.TryParse(value, out _) => typeof(bool),
            _ when int.TryParse(value, CultureInfo.InvariantCulture, out _) => typeof(int),
            _ when float.TryParse(value, CultureInfo.InvariantCulture, out _) => typeof(float),
            _ => typeof(string),
        };

    /// <summary>
    /// Rounds to the nearest frame, as 60 times a decimal fraction is seldom whole: 0.33 seconds is
    /// 19.8, so frame 20.
    /// </summary>
    private static int FrameOf(RecipeLine line, int word, string meaning) =>
        (int)MathF.Round(line.ToNumber(line.Word(word, meaning)) * FramesPerSecond);
}
