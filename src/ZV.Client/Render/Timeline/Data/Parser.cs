/*
 * Turns timeline files into tracks of events, from a text or a binary form. The text form is left
 * to TextForm, while loadBinary walks nested counts of tracks, events, parameters and values. Both
 * create events through Create, fill them with setParam, and number them from the system's
 * LastestHandle, which restarts at 0 with each load.
 */
namespace ZV.Timeline;

/// <summary>Reads timeline files. A damaged one throws; one of another kind or version gives false.</summary>
public static partial class Parser
{
    public const string BIN_HEADER = "Timeline";
    public const string TXT_HEADER = "Timeline Data";

    private const string CreationFailure = "Timeline parsing error : '{0}' 이벤트 클래스 생성 실패!!";

    /// <summary>The only classes that a file can name.</summary>
    private static readonly Dictionary<string, Type> _eventClasses = Enum.GetValues<TimelineEventType>()
        .Where(kind => kind != TimelineEventType.None)
        .Select(kind => typeof(Event).Assembly.GetType($"ZV.{kind}", throwOnError: true)!)
        .ToDictionary(type => type.FullName!);

    public static bool loadText(
        TextReader reader,
        System? system,
        Action<string, Track>? actionTrackParsed,
        Func<string, int>? actionEventTypeToInt
    ) => new TextForm(reader, system, actionTrackParsed, actionEventTypeToInt).Read();

    public static bool loadBinary(BinaryReader reader, System system)
    {
        if (reader.ReadString() != BIN_HEADER || global::System.Version.Parse(reader.ReadString()) != System.VERSION)
            return false;

        system.LastestHandle = 0;
        for (var tracks = reader.ReadInt32(); tracks > 0; tracks--)
        {
            var track = new Track { Name = reader.ReadString(), FrameCount = reader.ReadInt32() };
            for (var events = reader.ReadInt32(); events > 0; events--)
            {
                // An unknown class ends the whole load here, unlike in the text form. Tracks
                // completed before it are already in the system.
                if (ReadEvent(reader, system) is not { } evt)
                    return false;

                track.addEvent(evt);
            }
            system.addTrack(track.Name, track);
        }
        return true;
    }

    /// <summary>
    /// Names are full ones, such as "ZV.Shake". Each enum name but None needs a class in that
    /// namespace, or building the table throws.
    /// </summary>
    private static Event? Create(string className) =>
        _eventClasses.TryGetValue(className, out var type) ? (Event?)Activator.CreateInstance(type) : null;

    private static Event? ReadEvent(BinaryReader reader, System system)
    {
        // The tuple reads its fields in file order. The first number is read only to move past it,
        // as the handle comes from the system's counter.
        var (_, frame, className) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadString());
        if (Create(className) is not { } evt)
        {
            Logger.error(CreationFailure, className);
            return null;
        }

        (evt.Handle, evt.Frame) = (system.LastestHandle++, frame);
        for (var parameters = reader.ReadInt32(); parameters > 0; parameters--)
        {
            var info = new ParamInfo { Name = reader.ReadString(), Type = reader.ReadString() };
            for (var values = reader.ReadInt32(); values > 0; values--)
                info.Values.Add(reader.ReadBytes(reader.ReadInt32()));
            // The values are read in full before setParam may ignore them, so the reader stands at
            // the next parameter either way.
            evt.setParam(info);
        }
        return evt;
    }
}
