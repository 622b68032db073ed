/*
 * Checks the rules that ask whether monsters, skills and tables of a game are ever met. The
 * constructor writes a tiny game to a temporary folder, with design rows, map files, boss scripts
 * and one client source file, in which each monster and skill can be reached. Each test then
 * changes or adds a file, and Faults runs all the rules again over the folder. What is reported
 * therefore comes from that one change.
 */
using ZV.Content.Reach;

namespace ZV.Content.Tests;

/// <summary>A small game in which everything is met, until something is taken away.</summary>
public sealed class ReachTests : IDisposable
{
    private readonly string _home = Directory.CreateTempSubdirectory("zv-reach").FullName;

    /// <summary>
    /// Each monster is met by a different route. The gimmick file spawns Hare, the map event spawns
    /// King under the name Boss, and King's script calls Court, which the event file registers as
    /// Page. Kick is cast through AI_Hare and Decree by an event action.
    /// </summary>
    public ReachTests()
    {
        Write(
            "content/design/game.yaml",
            """
            Map: [{ ID: Meadow, GimmickPrefab: Meadow, EventSystem: Meadow }]
            Monster:
              - { ID: Hare, AIDataID: AI_Hare }
              - { ID: King, AIDataID: AI_King }
              - { ID: Page, AIDataID: AI_Hare }
            AIData:
              - { ID: AI_Hare, N_AttackID1: Kick }
              - { ID: AI_King, AIFile: King }
            Skill:
              - defaults: { CasterType: SCT_Monster }
              - { ID: Kick }
              - { ID: Decree }
            """
        );
        Write(
            "content/GameData/MapGimmicks/Meadow.xml",
            """<Node><Area_ServerMonsterSpawn monsterList="Hare" /></Node>"""
        );
        Write("content/GameData/BossAI/King.json", """{ "Variables": [["String", "Calls", "Court"]] }""");
        Write(
            "content/GameData/MapEvent/Meadow.json",
            """
            {
              "Register": { "Monster": [["Boss", "King", 1], ["Court", "Page", 2]] },
              "Event": [{ "Action": [["SpawnMonster", "Throne", "Boss", "1"], ["ExecuteSkill", "Boss", "Decree"]] }]
            }
            """
        );
        Write("src/ZV.Client/Game.cs", "Design.GetData_Skill(1); Design.GetAllData_Monster();");
    }

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Fact]
    public void AGameWhereEverythingIsMetGivesNoFault() => Assert.Empty(Faults());

    /// <summary>
    /// The last value lists the expected faults in order, split at the bar. Without the spawn
    /// action King is lost, and Page with him, because only King calls her. Replacing Hare by Page
    /// costs Hare alone, since Page shares AI_Hare and so still casts Kick. The Npc case fails the
    /// other way round: the client reads a table for which the design has no rows.
    /// </summary>
    [Theory]
    [InlineData("content/GameData/MapGimmicks/Meadow.xml", "Hare", "Page", "brings Hare")]
    [InlineData("content/GameData/MapEvent/Meadow.json", "SpawnMonster", "OpenDoor", "brings King|brings Page")]
    [InlineData("content/GameData/BossAI/King.json", "Court", "Nobody", "brings Page")]
    [InlineData("content/GameData/MapEvent/Meadow.json", "Decree", "Kick", "casts Decree")]
    [InlineData(
        "content/design/game.yaml",
        "GimmickPrefab: Meadow, EventSystem: Meadow",
        "Name: Meadow",
        "Hare|King|Page|Kick|Decree"
    )]
    [InlineData("src/ZV.Client/Game.cs", "GetAllData_Monster", "GetAllData_Npc", "reads Npc")]
    public void WhatIsTakenAwayIsMissed(string file, string there, string instead, string missed)
    {
        var path = Path.Combine(_home, file);
        File.WriteAllText(path, File.ReadAllText(path).Replace(there, instead));

        var faults = Faults();
        // The counts are compared first because Zip stops at the shorter list and would hide a
        // surplus or missing fault.
        Assert.Equal(missed.Split('|').Length, faults.Count);
        Assert.All(missed.Split('|').Zip(faults), pair => Assert.Contains(pair.First, pair.Second));
    }

    /// <summary>
    /// With an empty script King no longer calls Page, and her excuse covers that fault. Hare is
    /// still met, so his excuse is itself the one fault left.
    /// </summary>
    [Fact]
    public void AnExcuseSilencesOneFaultAndMustBeNeeded()
    {
        Write("content/GameData/BossAI/King.json", "{}");
        Write("content/unmet.txt", "Page = he is on leave\nHare = it hides");

        Assert.Contains("Hare needs no excuse", Assert.Single(Faults()));
    }

    /// <summary>
    /// The choice in the table name makes two quests, one hunting on Meadow and one on Moor. Hare
    /// lives only on Meadow, so just the second is at fault.
    /// </summary>
    [Fact]
    public void AQuestOfBothRealmsNeedsItsMonsterInEach()
    {
        Write(
            "content/design/quests.yaml",
            """
            Map: [{ ID: Moor }]
            QuestMain_(Verere|Zedezure): [{ ID: Hunt, TargetType: QTT_MonsterKill, TargetZParamID: Hare, TargetMapID: (Meadow|Moor) }]
            """
        );

        Assert.Contains("Hunt hunts Hare, which is not on Moor", Assert.Single(Faults()));
    }

    private List<string> Faults() =>
        [.. ReachRule.Check(new(Path.Combine(_home, "content")), ReachRule.All).Select(fault => fault.Message)];

    /// <summary>
    /// Replaces a file that is already there, which lets a test overwrite what the constructor
    /// wrote.
    /// </summary>
    private void Write(string file, string text)
    {
        var path = Path.Combine(_home, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
