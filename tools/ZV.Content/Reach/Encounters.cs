/*
 * Gathers the ids of monsters that maps, dungeons and endless floors bring into play, and of the
 * skills that go with them. The constructors do all the work, so both sets are filled once an
 * instance exists. Visit reads a place's layout and then its script; Meet records the monsters,
 * takes in the skills of their AI and follows the calls that they make through the same script.
 */
using System.Xml.Linq;
using ZParam3;

namespace ZV.Content.Reach;

/// <summary>The monsters that stand somewhere, or are called by one that does, and the skills that they cast.</summary>
internal sealed class Encounters
{
    /// <summary>Area classes, and their attributes that name whom they bring.</summary>
    private static readonly (string Area, string Monsters)[] _spawnAreas =
    [
        ("Area_ServerMonsterSpawn", "monsterList"),
        ("Area_GuildRaidBossSpawn", "raidBossID"),
    ];

    private readonly ContentSurvey _survey;

    public Encounters(ContentSurvey survey)
    {
        _survey = survey;
        // Places that share both layout and script need only one visit.
        foreach (var (layout, script) in Places().Distinct())
            Visit(layout, script);
    }

    /// <summary>Those of a single map.</summary>
    public Encounters(ContentSurvey survey, ZParamData_Ziv.Data_Map map)
    {
        // Looks at this map's own layout and script only, so that a caller can tell which map a
        // monster stands on.
        _survey = survey;
        Visit(map.GimmickPrefab, map.EventSystem);
    }

    public HashSet<int> Monsters { get; } = [];
    public HashSet<int> Skills { get; } = [];

    private IEnumerable<(string Layout, string Script)> Places()
    {
        var data = _survey.Data;
        foreach (var map in data.GetAllData_Map().Values)
            yield return (map.GimmickPrefab, map.EventSystem);
        foreach (var dungeon in data.GetAllData_DungeonInfo().Values)
            yield return (dungeon.GimmickPrefab, dungeon.EventSystem);
        foreach (var floors in data.GetAllData_InfinityBaseInfo().Values)
        {
            foreach (var script in floors.SetMapEvents)
                yield return ("", script);
        }
    }

    private void Visit(string layout, string script)
    {
        // A layout without a document is passed over, and the script is still read. The attribute
        // holds names parted by spaces, so "A B" brings A and B.
        if (_survey.Document($"GameData/MapGimmicks/{layout}.xml") is { } areas)
            foreach (var (area, monsters) in _spawnAreas)
                Meet(
                    XDocument
                        .Parse(areas)
                        .Descendants(area)
                        .SelectMany(one => one.Attribute(monsters)!.Value.Split(' ')),
                    null
                );

        if (_survey.Document($"GameData/MapEvent/{script}.json") is not { } text)
            return;

        var events = new MapScript(text);
        Meet(events.Spawned, events);
        Learn(events.Skills);
    }

    /// <summary>
    /// Without a script, a monster already known is skipped and no calls are followed. With one, it
    /// is examined again, because the tags that it calls are resolved by the script at hand.
    /// </summary>
    private void Meet(IEnumerable<string> monsters, MapScript? script)
    {
        foreach (var id in monsters.Select(_survey.Id).OfType<int>())
        {
            // A boss may call others here than it does elsewhere.
            if (!Monsters.Add(id) && script is null)
                continue;

            var words = SkillsOf(id);
            Learn(words);
            // Words of the AI's script serve as tags here, and those that the map does not
            // register bring nobody. A monster whose tag brings itself is left out, or it would be
            // met again without end.
            if (script is not null)
                Meet(words.SelectMany(script.Called).Where(called => _survey.Id(called) != id), script);
        }
    }

    /// <summary>Learns the skills of a monster's AI, and lists the words of its script.</summary>
    private IReadOnlyList<string> SkillsOf(int monster)
    {
        if (_survey.Data.GetData_Monster(monster) is not { } row)
            return [];

        var (attacks, script) = _survey.MindOf(row);
        Skills.UnionWith(attacks);
        return script;
    }

    /// <summary>
    /// Words without an id are dropped, which lets SkillsOf hand over a script's whole vocabulary.
    /// </summary>
    private void Learn(IEnumerable<string> skills) => Skills.UnionWith(skills.Select(_survey.Id).OfType<int>());
}
