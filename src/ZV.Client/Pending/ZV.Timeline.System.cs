/*
 * Runs named tracks and reports events through a callback.
 */
namespace ZV.Timeline;

/// <summary>
/// Inside this namespace System means this class, so write global::System for the framework
/// namespace.
/// </summary>
public class System
{
    public bool initializeFromTrackData(Dictionary<string, Track> tracks, Action<Event> callback, Animator animator) =>
        NotBuilt.Value<bool>();

    public void update() => NotBuilt.Call();

    public void changedTrack(string name, bool loop, string? actual_name) => NotBuilt.Call();

    public void ExecuteTrack(string name) => NotBuilt.Call();
}
