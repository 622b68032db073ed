/*
 * Reads the JSON of a map's events into the monsters behind each tag, the actions, and the skills
 * that those actions set off. The constructor resolves everything but the spawned monsters, which
 * are looked up by tag on demand. "Register" and "Event" must be present, while a list missing
 * inside them counts as empty.
 */
using System.Text.Json;

namespace ZV.Content.Reach;

/// <summary>What a map's script brings into play.</summary>
internal sealed class MapScript
{
    private static readonly string[] _spawning = ["SpawnMonster", "SpawnMonsterRandom"];

    private readonly ILookup<string, string> _monstersByTag;

    public MapScript(string text)
    {
        using var document = JsonDocument.Parse(text);
        var register = document.RootElement.GetProperty("Register");
        var groups = Entries(register, "MonsterGroupList").ToLookup(entry => entry[0], entry => entry[1]);
        // A random group brings in all its members, since any may come: with the tag T on group G,
        // and A and B in G, T leads to both A and B.
        _monstersByTag = Entries(register, "Monster")
            .Select(entry => (Tag: entry[0], Monster: entry[1]))
            .Concat(
                from entry in Entries(register, "MonsterRandomGroup")
                from monster in groups[entry[1]]
                select (Tag: entry[0], Monster: monster)
            )
            .ToLookup(entry => entry.Tag, entry => entry.Monster);
        Actions =
        [
            .. document.RootElement.GetProperty("Event").EnumerateArray().SelectMany(entry => Entries(entry, "Action")),
        ];
        var traps = Entries(register, "Trap").ToLookup(entry => entry[0], entry => entry[2]);
        // Needs Actions to be set first. A trap action names a tag in its third value, and the
        // trap's register entry holds the skill in its own third value.
        Skills =
        [
            .. Actions.Where(action => action[0] == "ExecuteSkill").Select(action => action[2]),
            .. Actions.Where(action => action[0] == "SpawnTrap").SelectMany(action => traps[action[2]]),
        ];
    }

    public IReadOnlyList<string[]> Actions { get; }

    /// <summary>The skills that it has monsters and traps cast.</summary>
    public IReadOnlyList<string> Skills { get; }

    public IEnumerable<string> Spawned =>
        Actions.Where(action => _spawning.Contains(action[0])).SelectMany(action => Called(action[2]));

    /// <summary>The monsters that come when a boss calls for a tag.</summary>
    public IEnumerable<string> Called(string tag) => _monstersByTag[tag];

    /// <summary>
    /// The sequence is lazy and reads from the document, so it must be used up before the
    /// constructor disposes of that. Numbers become text as well.
    /// </summary>
    private static IEnumerable<string[]> Entries(JsonElement parent, string key) =>
        parent.TryGetProperty(key, out var list)
            ? list.EnumerateArray().Select(entry => entry.EnumerateArray().Select(value => $"{value}").ToArray())
            : [];
}
