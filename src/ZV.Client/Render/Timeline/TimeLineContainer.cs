/*
 * Caches the parsed tracks of timeline files by file name. PrepareDictionary loads a file at once
 * or in the background, and GetTimeline loads it at once if need be and hands out the shared
 * table. Both ways of loading end in _setTimelineData, which adds an entry after the whole file
 * has been parsed. A file that is missing or cannot be parsed leaves no entry, so the next request
 * tries it again.
 */
using ZV.Timeline;

namespace ZV;

/// <summary>Parses each timeline file once, for all the models that use it.</summary>
public static class TimeLineContainer
{
    private static readonly string[] _heroName = ["Warrior", "Assassin", "Mage"];
    private static readonly Dictionary<string, Dictionary<string, Track>> _timelineDictionary = [];

    /// <summary>False when the file is there already, or is found to be missing.</summary>
    public static bool PrepareDictionary(string fileName, bool async)
    {
        if (_timelineDictionary.ContainsKey(fileName))
            return false;
        if (!async)
            return _setTimelineData(
                fileName,
                ResourceManager.Instance.Load<TextAsset>(Constants.TIMELINE_PATH, fileName)
            );

        ResourceManager.Instance.LoadAsync(
            Constants.TIMELINE_PATH,
            fileName,
            loaded => _setTimelineData(fileName, loaded as TextAsset)
        );
        // Means that the load was requested; the entry is there once the callback has parsed the
        // file.
        return true;
    }

    public static Dictionary<string, Track>? GetTimeline(string fileName)
    {
        PrepareDictionary(fileName, async: false);
        return _timelineDictionary.GetValueOrDefault(fileName);
    }

    public static bool IsExistTimeLineResource(string fileName) =>
        ResourceManager.Instance.IsExist($"{Constants.TIMELINE_PATH}/{fileName}");

    /// <summary>Forgets all but the timelines of the first heroes.</summary>
    public static void Clear()
    {
        foreach (var name in _timelineDictionary.Keys.Except(_heroName).ToArray())
            _timelineDictionary.Remove(name);
    }

    public static int _ConvertEventNameToInt(string name) =>
        Enum.TryParse(name, out TimelineEventType type) ? (int)type : -1;

    private static bool _setTimelineData(string fileName, TextAsset? file)
    {
        // Another load may have filled the entry while this one was under way. The first table
        // stays, since models may already hold it.
        if (file is null || _timelineDictionary.ContainsKey(fileName))
            return false;

        Dictionary<string, Track> tracks = [];
        try
        {
            // The tracks gather in a table of their own, so an error halfway leaves nothing in the
            // cache. A repeated track name makes Add throw an ArgumentException, which rejects the
            // whole file.
            Parser.loadText(new StringReader(file.Text), null, tracks.Add, _ConvertEventNameToInt);
        }
        catch (Exception error)
            when (error is FormatException or OverflowException or ArgumentException or InvalidDataException)
        {
            Logger.error("Timeline parsing error : '{0}' {1}", fileName, error.Message);
            return false;
        }
        return _timelineDictionary.TryAdd(fileName, tracks);
    }
}
