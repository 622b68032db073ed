/*
 * Turns the program's arguments into an immutable record, in one of two forms. Six or more
 * arguments, the first starting with a digit, are a launcher's positional list and return at once;
 * anything else is read word by word as options, each replacing part of the record with a copy.
 * Faulty input ends in a StartupException that names the option, folder or size at fault.
 */
using ZV.Engine;

namespace ZV.Desktop;

/// <summary>The program's options.</summary>
public sealed record CommandLine(
    HostOptions Host,
    WindowMode Mode = WindowMode.Windowed,
    bool Online = false,
    bool ReadyHeroes = false,
    string[]? Launcher = null
)
{
    public const string Usage = """
        Options:
          --online         play against real servers instead of offline
          --ready-heroes   give the offline account a grown hero of each class
          --size WxH       the window's size (1280x720)
          --fullscreen     fill the screen
          --content DIR    use this content instead of the sample game; may be repeated, the first winning
          --data DIR       keep the player's files here
        A launcher may instead pass: WIDTH HEIGHT FULLSCREEN LOBBY PORT ACCOUNT [LOGFOLDER]
        """;

    private const int LargestSide = 16384;

    /// <exception cref="StartupException">An option is unknown or its value is faulty.</exception>
    public static CommandLine Parse(IEnumerable<string> args)
    {
        // These defaults stand unless replaced below; the seed is drawn anew on each parse.
        var line = new CommandLine(
            new HostOptions { DataFolder = HostOptions.UserDataFolder, Seed = Random.Shared.Next() }
        );
        // Fewer than six words fall through to the options, where a bare number is refused as
        // unknown.
        if (args.ToArray() is [[>= '0' and <= '9', ..], _, _, _, _, _, ..] launcher)
        {
            var size = ParseSize($"{launcher[0]}x{launcher[1]}");
            return line with
            {
                Host = line.Host with { Width = size.Width, Height = size.Height },
                Online = true,
                Launcher = launcher,
            };
        }

        // A queue lets an option take its value from the words before the loop sees it.
        var words = new Queue<string>(args);
        List<string> content = [];
        while (words.TryDequeue(out var option))
        {
            switch (option)
            {
                case "--online":
                    line = line with { Online = true };
                    break;
                case "--ready-heroes":
                    line = line with { ReadyHeroes = true };
                    break;
                case "--fullscreen":
                    line = line with { Mode = WindowMode.FullScreen };
                    break;
                case "--size":
                    var (width, height) = ParseSize(ValueOf(option));
                    line = line with { Host = line.Host with { Width = width, Height = height } };
                    break;
                case "--content":
                    // Folders add up in the order given, whereas a repeated --size or --data
                    // replaces the earlier value.
                    content.Add(ValueOf(option));
                    break;
                case "--data":
                    line = line with { Host = line.Host with { DataFolder = ValueOf(option) } };
                    break;
                default:
                    throw new StartupException($"There is no option '{option}'.\n{Usage}");
            }
        }

        // Checked after the loop, so a faulty option is reported before a missing folder.
        if (content.Find(folder => !Directory.Exists(folder)) is { } missing)
            throw new StartupException($"There is no folder '{missing}'.");

        // Without --content the ContentFolders of HostOptions stay as they were.
        return content is [] ? line : line with { Host = line.Host with { ContentFolders = content } };

        string ValueOf(string option) =>
            words.TryDequeue(out var value) ? value : throw new StartupException($"{option} needs a value.");
    }

    /// <summary>
    /// A side that isn't a number becomes 0 and fails the range, as does one above 16384. "800X600"
    /// gives 800 and 600, while "800" and "1x2x3" fail because the pattern wants exactly two sides.
    /// </summary>
    public static (int Width, int Height) ParseSize(string text) =>
        text.Split('x', 'X').Select(side => int.TryParse(side, out var pixels) ? pixels : 0).ToArray()
            is [> 0 and <= LargestSide and var width, > 0 and <= LargestSide and var height]
            ? (width, height)
            : throw new StartupException($"'{text}' is not a size such as 1280x720.");
}
