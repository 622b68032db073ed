using System.Collections;

namespace ZV.Event;

/// <summary>
/// Walks a map script. An entry of the wrong shape is reported with its file and place, and left out.
/// </summary>
internal sealed class ScriptDocument(Dictionary<string, object> root, string fileName = "")
{
    public Dictionary<string, object>? Register { get; } =
        root.GetValueOrDefault("Register") as Dictionary<string, object>;

    public void Reject(string place, string reason) =>
        Logger.error("Map script {0}, {1}: {2}.", fileName, place, reason);

    public IEnumerable<(IList Values, string Place)> Declarations(string key) =>
        Elements<IList>(Register?.GetValueOrDefault(key), $"Register.{key}", "an array");

    public IEnumerable<ScriptedEvent> Events() =>
        Elements<Dictionary<string, object>>(root.GetValueOrDefault("Event"), "Event", "an object")
            .Select(entry => new ScriptedEvent(entry.Value, entry.Place));

    /// <summary>The actions, or the members of a composite condition.</summary>
    public IEnumerable<(string[] Entry, string Place)> Entries(ScriptedEvent scripted, string key) =>
        Elements<string[]>(scripted.Members.GetValueOrDefault(key), $"{scripted.Place}.{key}", "an array of strings");

    private IEnumerable<(T Value, string Place)> Elements<T>(object? value, string place, string shape)
    {
        if (value is not IList list)
        {
            if (value is not null)
                Reject(place, "expected an array");
            yield break;
        }

        for (var i = 0; i < list.Count; i++)
        {
            if (list[i] is T element)
                yield return (element, $"{place}[{i}]");
            else
                Reject($"{place}[{i}]", $"expected {shape}");
        }
    }
}
