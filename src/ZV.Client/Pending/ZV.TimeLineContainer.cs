/*
 * Prepares and looks up timeline tracks by file name; GetTimeline may return null, so check it
 * before passing the dictionary to Timeline.System.initializeFromTrackData.
 */
namespace ZV;

public static class TimeLineContainer
{
    public static bool PrepareDictionary(string fileName, bool async) => NotBuilt.Value<bool>();

    public static Dictionary<string, Timeline.Track>? GetTimeline(string fileName) =>
        NotBuilt.Value<Dictionary<string, Timeline.Track>?>();

    public static bool IsExistTimeLineResource(string fileName) => NotBuilt.Value<bool>();

    public static void Clear() => NotBuilt.Call();
}
