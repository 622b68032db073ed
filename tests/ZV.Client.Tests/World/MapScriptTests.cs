/*
 * Runs small map scripts through the event system and checks when their events fire. Load wraps
 * the events in a document that declares the variables n, a and b and a pack of four boars, then
 * initialises the shared Register. Tests post messages or change variables, step some frames so
 * that conditions are evaluated, and read n through Fired. Since Register is a single instance,
 * each Load replaces the script that the other helpers see.
 */
using ZV.Event;

namespace ZV.Tests;

public sealed class MapScriptTests : ModeTest
{
    /// <summary>
    /// Adds 1 to n, so that Fired tells how often the event with this action has run.
    /// </summary>
    private const string Count = "['OperationVariable','n','+','1']";

    /// <summary>
    /// Scripts refer to these areas by name; the group ID 7 is the one that GroupMonsterClear asks
    /// for.
    /// </summary>
    public MapScriptTests() =>
        Place(
            """<Area_Point name="Spot" pos="5 0 5"/><Area_MonsterSpawn name="Den" groupID="7" radius="2" pos="-30 0 -30"/>"""
        );

    private static Register Script => Register.Instance;
    private static int Fired => Script.GetVariableValue("n");

    [Fact]
    public void ParametersConvertOrKeepTheirDefaults()
    {
        Assert.Equal(int.MaxValue, Converted("MAX", 0));
        Assert.Equal(float.MaxValue, Converted("max", 0f));
        // "max" means the largest value for numbers, in any case, but leaves a string at its
        // default.
        Assert.Equal("kept", Converted("max", "kept"));
        Assert.Equal(1250.5f, Converted("1,250.5", 0f));
        Assert.Equal(3, Converted("", 3));
        Assert.True(Converted(" TRUE ", false));
        // Spaces are ignored, but the list ends at the first empty piece, so the 4 after ";;" is
        // lost.
        Assert.Equal([1, 2], Converted<List<int>>(" 1; 2;;4", []));
        Assert.Equal([""], Converted<List<string>>("", []));
        // An enum can be given by its number, here 3; the lower-case name is not recognised and
        // leaves the default.
        Assert.Equal(UnitFilter.Monster, Converted("3", UnitFilter.None));
        Assert.Equal(UnitFilter.None, Converted("myhero", UnitFilter.None));

        static T Converted<T>(string text, T value)
        {
            // The value goes in by reference holding the default, so a text that cannot be
            // converted leaves the default in place.
            Helper.ConvertTo(text, ref value);
            return value;
        }
    }

    /// <summary>
    /// The second value is the path the error must name: "Event[0].Condition_AND[1]" is the second
    /// condition of the first event.
    /// </summary>
    [Theory]
    [InlineData($$"""{'Condition':['Nonsense'],'Action':[{{Count}}]}""", "Event[0].Condition")]
    [InlineData("{'Condition':['CheckCallback',5]}", "Event[0]")]
    [InlineData("{'Condition':['LoadCompleted'],'Action':[['System.String, x']]}", "Event[0].Action[0]")]
    [InlineData("{'Condition':['LoadCompleted'],'Action':[[]]}", "Event[0].Action[0]")]
    [InlineData(
        $$"""{'Condition_AND':[['LoadCompleted'],['Nonsense']],'Action':[{{Count}}]}""",
        "Event[0].Condition_AND[1]"
    )]
    [InlineData("7", "Event[0]")]
    public void AMalformedEntryIsNamedAndTheRestStillRuns(string entry, string place)
    {
        // The malformed entry comes first and a good one second. A final count of exactly 1 shows
        // that the bad entry did not run and did not stop the other.
        Load($$"""{{entry}},{'Condition':['LoadCompleted'],'Action':[{{Count}}]}""");
        Assert.Contains(TakeErrors(), error => error.Contains($"Map script Sample, {place}:"));
        Post(new Message_LoadCompleted());
        Assert.Equal(1, Fired);
    }

    /// <summary>
    /// Each digit is the count after one more of the four kills. With 25 the event fires at the
    /// third kill, when 1 of 4 is left; with 0 it needs all four, and with max the first is enough.
    /// No digit exceeds 1, as the event fires once.
    /// </summary>
    [Theory]
    [InlineData("['MonsterKill','pack','1','0']", "0001")]
    [InlineData("['MonsterKill','pack','1','25']", "0011")]
    [InlineData("['MonsterKill','pack','1','max']", "1111")]
    [InlineData("['GroupMonsterClear','7','50']", "0111")]
    [InlineData("['NoTagMonster','repeat','pack']", "0001")]
    public void KillConditionsFireOnceAtTheirShare(string condition, string fired)
    {
        // Lets the client carry out SpawnMonster itself, so the four boars exist as soon as the
        // message is handled.
        Main.PlayWithoutServer = true;
        Load(
            $$"""
            {'Condition':{{condition}},'Action':[{{Count}}]},
            {'Condition':['LoadCompleted'],'Action':[['SpawnMonster','Den','pack','auto']]}
            """
        );
        Post(new Message_LoadCompleted());

        var seen = "";
        foreach (var monster in Units.Monsters)
        {
            Monsters.corpseProcessAndReserveDisappear(new(monster), Hero.UnitIdx, 0);
            Host.Step(2);
            seen += Fired;
        }
        Assert.Equal(fired, seen);
    }

    /// <summary>
    /// A condition that has come true is remembered for the round. For a, a, b, a, b, AND fires at
    /// each b, when both have been met. OR fires at the first a; the second a is ignored, b
    /// completes the round, and the next a fires again.
    /// </summary>
    [Theory]
    [InlineData("Condition_AND", "0 0 1 1 2")]
    [InlineData("Condition_OR", "1 1 1 2 2")]
    public void CompositesWorkInRounds(string kind, string fired)
    {
        Load(
            $$"""
            {
              '{{kind}}':[['CompareVariable','repeat','a','1'],['CompareVariable','repeat','b','1']],
              'Action':[{{Count}}]
            }
            """
        );
        // Each name is set to 1 and straight back to 0, so the condition is true just in passing.
        Assert.Equal(fired, string.Join(' ', "aabab".Select(name => Set($"{name}", 1, 0))));
    }

    [Fact]
    public void AfterFiringEveryComparedVariableMustComeBack()
    {
        Load($$"""{'Condition':['CompareVariable','repeat','a;b','0;2'],'Action':[{{Count}}]}""");
        // Setting b to 2 fires, as a is 0 already. Moving b away and back is not enough, because a
        // has not left its value; once a has also gone to 1 and back to 0, the event fires again.
        Assert.Equal([1, 1, 2], [Set("b", 2), Set("b", 3, 2), Set("a", 1, 0)]);
    }

    /// <summary>
    /// Dividing by zero gives 0 and overflow wraps instead of throwing, even for int.MinValue / -1.
    /// 7 % 2 gives 0, not the remainder 1.
    /// </summary>
    [Theory]
    [InlineData(7, "/", -7, -1)]
    [InlineData(7, "/", 0, 0)]
    [InlineData(int.MinValue, "/", -1, int.MinValue)]
    [InlineData(int.MaxValue, "+", 1, int.MinValue)]
    [InlineData(7, "%", 2, 0)]
    public void ArithmeticWraps(int start, string sign, int operand, int result)
    {
        Load(
            $$"""{'Condition':['LoadCompleted'],'Action':[['SetVariable','n','{{start}}'],['OperationVariable','n','{{sign}}','{{operand}}']]}"""
        );
        Post(new Message_LoadCompleted());
        Assert.Equal(result, Fired);
    }

    [Fact]
    public void ADelayedChangeYieldsToAnotherAndStoppingEndsTheEvent()
    {
        Load(
            $$"""
            {'Condition':['LoadCompleted'],'Action':[['OperationVariable','n','+','1','1'],['OperationVariable','n','+','1','1']]},
            {'Condition':['ModeEnd'],'Action':[['StopEventSystem'],{{Count}}]}
            """
        );
        Post(new Message_LoadCompleted());
        // Both additions are due after 1 second, but the later one replaces the earlier, so n is 1
        // and not 2.
        Host.Run(1.2f);
        // StopEventSystem comes before the count in the same event, so the count is no longer
        // carried out.
        Post(new Message_ModeEnd());
        Assert.Equal(1, Fired);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AChangeDueWhileDisconnectedWaitsAndGoesWithItsMap(bool leavesMap)
    {
        var mode = EnterDungeon();
        Load("{'Condition':['LoadCompleted'],'Action':[['SetVariable','n','5','1']]}");
        Post(new Message_LoadCompleted());
        mode.OnDisconnectedGameServer();
        // The change was due after 1 second; 2 seconds offline must neither apply it nor lose it.
        Host.Run(2);
        Assert.Equal(0, Fired);

        if (leavesMap)
        {
            Script.ClearAll();
            // An empty script declares n again at 0, so a leftover change from the old map would
            // show up as 5.
            Load("");
        }
        MyHeroData.HP = 1;
        mode.OnReConnectedGameServer();
        Host.Run(1.2f);
        Assert.Equal(leavesMap ? 0 : 5, Fired);
    }

    [Fact]
    public void WhatComesTrueWhileDisconnectedFiresAfterwards()
    {
        var mode = EnterDungeon();
        Load($$"""{'Condition':['ModeEnd'],'Action':[{{Count}}]}""");
        mode.OnDisconnectedGameServer();
        Post(new Message_ModeEnd());
        Assert.Equal(0, Fired);

        MyHeroData.HP = 1;
        // No frame runs between this call and the assertion: the missed event fires within the
        // reconnect itself.
        mode.OnReConnectedGameServer();
        Assert.Equal(1, Fired);
    }

    [Fact]
    public void InAServersDungeonAnEventWaitsForItsSpawn()
    {
        EnterDungeon();
        // The count stands before the spawn, yet n stays 0 until the spawn is reported done: the
        // event is held back as a whole.
        Load($$"""{'Condition':['LoadCompleted'],'Action':[{{Count}},['SpawnMonster','Spot','pack','1']]}""");

        // As when the connection is lost and comes back.
        Script.StopEventSystem();
        Script.ResumeEventSystem();
        Post(new Message_LoadCompleted());
        Assert.Equal((0, 0), (Fired, Units.Monsters.Count));
        Assert.Contains("spawn", Sent);

        // One report for each of the four boars; the event is released once, not four times.
        for (var monster = 0; monster < 4; monster++)
            Script.DoneActionForDelayExec(Script.GetConditionList()[0], Script.GetActionList()[1]);
        Assert.Equal(1, Fired);
    }

    [Fact]
    public void ASpawnThatTheClientMakesItselfReleasesItsEventOnce()
    {
        EnterDungeon();
        // With a random group declared, the client creates the boars without waiting for a report,
        // and the four of them release the event a single time.
        Load(
            $$"""{'Condition':['LoadCompleted'],'Action':[['SpawnMonster','Den','pack','1'],{{Count}}]}""",
            ",'MonsterRandomGroup':[['any',1,1]]"
        );
        Post(new Message_LoadCompleted());
        Assert.Equal((1, 4), (Fired, Units.Monsters.Count));
    }

    [Fact]
    public void APortalWaitsOutTheArrivalAndRefusesTheOtherRealm()
    {
        Place(
            """<Area_TriggerPortal name="Home" portalID="1" pos="40 0 0"><BoxCollider/></Area_TriggerPortal><Area_TriggerPortal name="Abroad" pos="45 0 0"><BoxCollider/></Area_TriggerPortal>"""
        );
        // The events repeat, so the first, refused entry does not use them up.
        Load(
            """
            {'Condition':['EnterArea','Home','MyHero','repeat'],'Action':[['ChangeMap','Home','WM_Grass_01','']]},
            {'Condition':['EnterArea','Abroad','MyHero','repeat'],'Action':[['ChangeMap','Abroad','WM_B_Grass_01','']]}
            """
        );
        // Entering Home right after loading sends nothing. After 5 seconds the same area works,
        // while Abroad is still refused because its map belongs to the other realm.
        Enter("Home");
        Host.Run(5);
        Enter("Abroad");
        Assert.Empty(Sent);

        Enter("Home");
        Assert.Equal(["portal"], Sent);

        void Enter(string area) => Post(new Message_EnterArea { AreaObjName = area, TriggerUnit = new(Hero) });
    }

    [Theory]
    [InlineData(
        "WM_Grass_01",
        "Aldwin Poppy Borrin Tansy Wren Corwen Maren",
        "Dungeon: Mossy Hollow, To The Drill Ground, To The Wilds"
    )]
    [InlineData("WM_B_Grass_01", "", "Dungeon: Mossy Hollow, To The Wilds")]
    public void TheWorldMapFindsAFieldsPeopleAndItsWaysForTheHerosRealmWithoutLoadingIt(
        string name,
        string people,
        string ways
    )
    {
        var gimmicks = ResourceManager.Instance.Load<SceneObject>("GameData/MapGimmicks", name)!;
        var markers = Logic.Map.MarkersOf(Design.GetData_Map(Id(name))!, gimmicks).ToLookup(marker => marker.Type);
        Assert.Equal(
            people,
            string.Join(' ', markers[UI.eMapObjectType.Npc].Select(marker => marker.Name.Split(' ')[^1]))
        );
        Assert.Equal(ways, string.Join(", ", markers[UI.eMapObjectType.Portal].Select(marker => marker.Name).Order()));
        // No actions are registered, which shows that the markers came from the map's data without
        // its script being started.
        Assert.Empty(Script.GetActionList());
    }

    /// <summary>
    /// Scripts are written with single quotes and converted before parsing, so their texts cannot
    /// contain an apostrophe. Extra declarations must begin with a comma, as they are pasted after
    /// the monster list.
    /// </summary>
    private static void Load(string events, string declarations = "")
    {
        var document = $$"""
            {
              'Register':{'Variable':[['n',0],['a',0],['b',0]],'Monster':[['pack','M_Boar',4]]{{declarations}}},
              'Event':[{{events}}]
            }
            """;
        Script.Init(Json.ParseObject(document.Replace('\'', '"'))!, "Sample");
        Monsters.prepare(Script.getMonsterList(), null, null);
        Script.PostCreate();
    }

    /// <summary>
    /// Steps three frames after posting, so that conditions and actions have run when the caller
    /// reads the result.
    /// </summary>
    private void Post<T>(T message)
        where T : Message
    {
        MessageCenter.Instance.Post(null, message);
        Host.Step(3);
    }

    /// <summary>
    /// Changes the variable through all values with no frame between them, and returns the count
    /// after two frames.
    /// </summary>
    private int Set(string name, params int[] values)
    {
        Array.ForEach(values, value => Script.ChangeVariableAndPostMessage(name, value));
        Host.Step(2);
        return Fired;
    }
}
