/*
 * Checks the automatic play of the hero: battle, counter-attack, quests, journeys, a companion and
 * the daily quest run. Tests place monsters or map objects, start something through AutoPlay and
 * let Host.Run move the game on. They then look at Foe, Casts and the hero's position. Brain is
 * whatever auto play is current, and that changes as a counter-attack, a quest or a journey takes
 * over or ends. Quest and LayLinks at the end prepare quests and a small linked map.
 */
using ZV.Auto;
using ZV.UI;

namespace ZV.Tests;

public sealed class AutoPlayTests : PlayTest
{
    private const int Tap = 1;

    /// <summary>
    /// Must be read while an auto play exists; tests that expect none ask GetAutoPlay directly.
    /// </summary>
    private static Auto.Object Brain => AutoPlay.GetAutoPlay()!;
    private Unit? Foe => Hero.getMainTargetUnit().InWorld();

    [Fact]
    public void TheButtonCyclesAndDungeonsKeepTheirOwnSwitch()
    {
        // From Off, one step gives UseSkill. The state without skills is passed over as long as
        // its option is off.
        Assert.Equal([AutoButtonState.UseSkill, AutoButtonState.Off], Taps(Tap, Tap));
        Options.SetOptionValue(GameOptionType.Option_Game_EnableNormalAttackOnly, 1);
        // With the option on there are three states. A step of 0 keeps the current one, and 3
        // steps from WithoutSkill run past the last state and give Off, where a plain cycle would
        // come back to WithoutSkill.
        Assert.Equal(
            [AutoButtonState.UseSkill, AutoButtonState.WithoutSkill, AutoButtonState.WithoutSkill, AutoButtonState.Off],
            Taps(Tap, Tap, 0, 3)
        );

        // The forced switch belongs to dungeons: the button stays inactive here and shows active
        // once the mode is a dungeon.
        AutoPlay.ForceEnableDungeonBattle();
        Assert.False(AutoPlay.IsActiveBattleButton);
        SetMode(GameMode.Type.Dungeon_Single);
        Assert.True(AutoPlay.IsActiveBattleButton);

        static List<AutoButtonState> Taps(params int[] steps) =>
            [
                .. steps.Select(step =>
                {
                    AutoPlay._BattleButtonCallback(step);
                    return AutoPlay.AutoState;
                }),
            ];
    }

    /// <summary>
    /// A class without a tuning row would have no search distance and so find no enemy. The first
    /// value of BattleType is left out.
    /// </summary>
    [Fact]
    public void EveryClassHasItsTuningForEveryKindOfBattle()
    {
        foreach (var heroClass in Design.GetAllData_Hero().Keys)
        {
            Me.CurrentHeroID = (_ID_Hero)heroClass;
            Assert.All(
                Enum.GetValues<BattleType>().Skip(1),
                type => Assert.True(new Property(Category.Battle, type, new(Hero)).SearchingDist > 0)
            );
        }
    }

    /// <summary>
    /// The near enemy is 10 away and the far one about 15.6, so the near one comes first. The hero
    /// has to walk up to fighting range and use both skills besides the normal swing.
    /// </summary>
    [Fact]
    public void AutoBattleFightsOneEnemyAfterAnotherWithSkillsAndSwings()
    {
        Monster near = Enemy(0, 10),
            far = Enemy(-12, 10);
        AutoPlay._BattleButtonCallback(Tap);
        Host.Run(6);
        Assert.Same(near, Foe);
        Assert.InRange(DistanceTo(near), 1, 3.2f);
        Assert.Equal([Swing, Smash, Shout], Casts.Distinct().Order());

        near.makeCorpse();
        Host.Run(5);
        Assert.Same(far, Foe);
        Assert.InRange(DistanceTo(far), 1, 3.2f);

        AutoPlay._BattleButtonCallback(Tap);
        // A second is allowed for an attack already under way; what is cast after that would be a
        // fault of the switch.
        Host.Run(1);
        Casts.Clear();
        Host.Run(2);
        Assert.Empty(Casts);
    }

    [Fact]
    public void ItTakesUpTheFightAgainByItselfUnlessTheHeroMayNotAct()
    {
        AutoPlay._BattleButtonCallback(Tap);
        AutoPlay.StopAll(false);
        // While the controller is disabled, the restart time may pass without a restart. It comes
        // after the controller has been enabled again.
        Controller.disable();
        Host.Run(Config.AutoPlayBattleRestartTime + 1);
        Assert.False(Brain.IsEnabled());

        Controller.enable();
        Host.Run(Config.AutoPlayBattleRestartTime + 1);
        Assert.True(Brain.IsEnabled());
    }

    [Fact]
    public void WithoutSkillsItOnlySwings()
    {
        Enemy(0, 4);
        Options.SetOptionValue(GameOptionType.Option_Game_EnableNormalAttackOnly, 1);
        // Two steps from Off lead straight to WithoutSkill.
        AutoPlay._BattleButtonCallback(2);
        Host.Run(3);
        Assert.Equal([Swing], Casts.Distinct());
    }

    /// <summary>
    /// The enemy at -38 is not attacked from the start. Four seconds of steering bring the hero
    /// closer, without a single cast, and auto battle then searches from the new position instead
    /// of going back.
    /// </summary>
    [Fact]
    public void TheJoystickHasItsWayAndAutoBattleResumesWhereItIsLetGo()
    {
        var beyondSight = Enemy(-38, 0);
        AutoPlay._BattleButtonCallback(Tap);
        Host.Step(3);

        Steer(Vector3.Left);
        Host.Run(4);
        Assert.Equal(-4 * Hero.getMoveSpeed(), Hero.getPosition().X, 0.6f);
        Assert.Empty(Casts);

        Steer(Vector3.Zero);
        Host.Run(6);
        Assert.Same(beyondSight, Foe);
        Assert.NotEmpty(Casts);
    }

    /// <summary>
    /// The player's held button takes precedence: the brain goes to Nothing, but the normal attack
    /// it stands back for goes on.
    /// </summary>
    [Fact]
    public void AHeldAttackButtonKeepsSwingingWhileTheBrainStandsBack()
    {
        Enemy(0, 11);
        AutoPlay._BattleButtonCallback(Tap);
        Host.Run(0.2f);

        Controller.PressQuickslot(QuickslotID._0);
        Host.Run(3);

        Assert.Equal(HighState.Type.Nothing, Brain.CurrentStateType());
        Assert.True(Controller.isStartedNormalAttack());
    }

    [Fact]
    public void InATownItRests()
    {
        Enemy(0, 2);
        // Set before auto battle starts; the enemy is just 2 away, so nothing but the town keeps
        // the hero from attacking.
        TheWorld.IsInTown = true;
        AutoPlay._BattleButtonCallback(Tap);
        Host.Run(2);
        Assert.Empty(Casts);
    }

    /// <summary>
    /// The taunter is farther away than the bystander, and even a forced touch on the bystander may
    /// not change the target. Under the taunt the hero uses normal swings and no skills.
    /// </summary>
    [Fact]
    public void ATauntLocksTargetAndSkillsUntilItEndsEvenWhileTheBrainIsOff()
    {
        Monster bystander = Enemy(0, 2),
            taunter = Enemy(0, -6);
        AutoPlay._BattleButtonCallback(Tap);
        Brain.message(new Message_StartTaunt { Target = new(taunter) });
        Brain.message(new Message_TouchTarget { Target = new(bystander), ForceTarget = true });
        Host.Run(3);
        Assert.Same(taunter, Foe);
        Assert.Equal([Swing], Casts.Distinct());

        // The end of the taunt arrives after battle was switched off and must still release the
        // lock, or it would remain for the next fight.
        AutoPlay.DisableBattle();
        Brain.message(new Message_FinishTaunt());
        Assert.False(Brain.IsTargetLocked());
    }

    /// <summary>
    /// Needs CounterAttackFlag. Against a hero of the same faction no auto play is created.
    /// </summary>
    [Fact]
    public void ACounterAttackEndsWithItsTargetAndIsNeverAimedAtAFriend()
    {
        AutoPlayManager.CounterAttackFlag = true;
        var friend = SpawnHero(At(1, 0));
        friend.setFaction(FactionGroupType.FGT_PC_1);
        AutoPlay.EnableCounterAttack(new(Hero), new(friend));
        Assert.Null(AutoPlay.GetAutoPlay());

        // This enemy stands about 4.2 away and the attacker 6, so choosing the nearest would pick
        // the wrong one. It is still alive when the attacker dies, and the counter-attack must end
        // without turning to it.
        Enemy(3, 3);
        var attacker = Enemy(0, -6);
        AutoPlay.EnableCounterAttack(new(Hero), new(attacker));
        Host.Run(2);
        Assert.Same(attacker, Foe);
        Assert.NotEmpty(Casts);

        attacker.makeCorpse();
        Host.Run(1);
        Assert.Null(AutoPlay.GetAutoPlay());
    }

    /// <summary>
    /// The quest leads to the waypoint at z = -30. The hit changes the brain's category to
    /// CounterAttack, and after the attacker's death the hero has to reach the waypoint without
    /// another click.
    /// </summary>
    [Fact]
    public void AHitDuringAQuestsResearchPutsTheQuestAsideUntilTheAttackerIsDead()
    {
        Place("""<Gimmick_Waypoint name="@1_Hill" pos="0 0 -30" gimmickID="GM_Waypoint" radius="2"/>""");
        var attacker = Enemy(0, 2);
        AutoPlay.QuestHelperClick(Quest(3));
        Controller.StartResearch(1, At(0, 1), "SEARCH", 0, null);

        AutoPlay.EnableCounterAttack(new(Hero), new(attacker));
        Host.Run(1);
        Assert.Equal(Category.CounterAttack, Brain.GetCategory());

        attacker.makeCorpse();
        Host.Run(9);
        AssertNear(At(0, -30), Hero.getPosition(), 0.9f);
    }

    /// <summary>
    /// Here auto battle was on before the research. After the counter-attack it must go on by
    /// itself and take the next enemy, 8 away.
    /// </summary>
    [Fact]
    public void AHitDuringAResearchLeavesAutoBattleOn()
    {
        AutoPlay._BattleButtonCallback(Tap);
        Host.Run(1);
        Controller.StartResearch(1, At(0, 1), "SEARCH", 0, null);
        var attacker = Enemy(0, 2);
        AutoPlay.EnableCounterAttack(new(Hero), new(attacker));
        Host.Run(2);
        Assert.Same(attacker, Foe);

        attacker.makeCorpse();
        var next = Enemy(0, 8);
        Host.Run(4);
        Assert.Same(next, Foe);
    }

    /// <summary>
    /// The quest's monster stands near its spawn area at x = 40, and another enemy at (3, 3) is
    /// close to the hero from the start. Passing it by shows that the quest picks targets by kind
    /// and not by distance.
    /// </summary>
    [Fact]
    public void AKillQuestPassesOtherMonstersByForItsOwnAndASecondTapStopsIt()
    {
        Place("""<Area_ServerMonsterSpawn name="Stumps" pos="40 0 0" monsterList="7011"/>""");
        Enemy(3, 3);
        var wanted = Enemy(42, 2, "Test_Stump");
        var quest = Quest(1);

        AutoPlay.QuestHelperClick(quest);
        Host.Run(12);
        Assert.Same(wanted, Foe);
        Assert.NotEmpty(Casts);

        // Switching battle on must not displace a running quest. A second click on the same quest
        // stops it.
        AutoPlay.EnableBattle();
        Assert.True(AutoPlay.IsEnabledQuest());
        AutoPlay.QuestHelperClick(quest);
        Assert.False(AutoPlay.IsEnabledQuest());
    }

    /// <summary>
    /// Neither quest finds its goal on this map. The hero starts at (10, 10) and not at the origin,
    /// so that a walk to an unset position of zero would be noticed.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AQuestWhoseMonsterOrGateIsNotOnTheMapStopsWhereItIs(int id)
    {
        PutHero(10, 10);
        AutoPlay.QuestHelperClick(Quest(id));
        Assert.True(AutoPlay.IsEnabledQuest());

        Host.Run(1);

        Assert.False(AutoPlay.IsEnabledQuest());
        AssertNear(At(10, 10), Hero.getPosition());
    }

    /// <summary>
    /// An achieved quest leads to its NPC. Moving by joystick cancels it, and a new click takes it
    /// up again, ending 1.5 to 2 away from the NPC, where the quest auto play switches itself off.
    /// </summary>
    [Fact]
    public void AnAchievedQuestWalksToItsNpcUnlessTheJoystickIsTaken()
    {
        var porter = NpcManager
            .Instance.SpawnNpc("porter", (_ID_Npc)Id("Test_Porter"), At(-10, 0), Vector3.Zero, AllianceType.None)
            .get();
        var quest = Quest(1);
        Me.QuestContainer.Find(quest)!.Achieve(5);
        AutoPlay.QuestHelperClick(quest);
        Host.Run(0.3f);
        Controller.move(Vector3.Right);
        Assert.False(AutoPlay.IsEnabledQuest());
        Controller.stop();
        Host.Step(2);

        AutoPlay.QuestHelperClick(quest);
        Host.Run(4);

        Assert.InRange(DistanceTo(porter), 1.5f, 2);
        Assert.False(AutoPlay.IsEnabledQuest());
    }

    /// <summary>
    /// The callback gets true on arrival and false when the joystick interrupts the second journey.
    /// The list shows that each journey reports once.
    /// </summary>
    [Fact]
    public void AJourneyGoesRoundTheWallAndReportsOnceHowItEnded()
    {
        LayLinks();
        List<bool> reports = [];
        AutoPlay.CreateNavMove(Meadow, At(30, 0), "Well", 1, false, reports.Add);
        Host.Run(9);
        AssertNear(At(30, 0), Hero.getPosition(), 1.1f);

        AutoPlay.CreateNavMove(Meadow, At(0, 0), "Home", 1, false, reports.Add);
        Host.Run(0.5f);
        Controller.move(Vector3.Right);

        Assert.Equal([true, false], reports);
        Assert.Null(AutoPlay.GetAutoPlay());
    }

    /// <summary>
    /// The gate is inactive, so the hero reaches the portal at x = -10 but cannot pass to the map
    /// 9002.
    /// </summary>
    [Fact]
    public void AJourneyThatEndsAtAClosedPortalHasNotArrived()
    {
        LayLinks();
        Place<Area_Point>("""<Area_Point name="Gate"/>""").deactivate();
        TheWorld.AddPortalInfo(new() { AreaName = "Gate", PortalPosition = At(-10, 0) });
        bool? reached = null;

        AutoPlay.CreateNavMove(Meadow, At(0, 0), "Wood", 1, false, result => reached = result);
        // The goal is moved to the other map after the journey was created, which makes the portal
        // part of the way.
        Brain.GetDestNavPointInfo()!.MapID = (_ID_Map)9002;
        Host.Run(4);

        // Fails on null as well, so the callback must have been called.
        Assert.False(reached);
        AssertNear(At(-10, 0), Hero.getPosition(), 2.1f);
    }

    /// <summary>
    /// Up to about 10 the text is "nearby". Above that, halves go to the even number, so 10.5 gives
    /// 10 and 11.5 gives 12. From a kilometre on, one decimal is kept: 1449 gives 1.4.
    /// </summary>
    [Theory]
    [InlineData(9.4, "nearby")]
    [InlineData(10.5, "10 m")]
    [InlineData(11.5, "12 m")]
    [InlineData(999, "999 m")]
    [InlineData(1449, "1.4 km")]
    public void TheBannerRoundsTheWayLeft(double distance, string expected)
    {
        var (number, unit) = AutoPlayManager.DescribeDistance(distance);
        Assert.Equal(expected, number + unit);
    }

    [Fact]
    public void ASubHeroKeepsToTheMainHerosSide()
    {
        var companion = SpawnHero(At(-15, 0));
        companion.SubHero = true;
        companion.setFaction(FactionGroupType.FGT_PC_1);
        // The companion gets a controller of its own, so that its AI does not steer the player's
        // hero. It starts 15 away and must close up to at most 3.5.
        var controller = new HeroController();
        controller.setControllUnit(new(companion));
        companion.SetSubAI(Auto.Factory.CreateSubHero(new(companion), Skills, controller));
        companion.GetSubAI()!.Enable();

        Host.Run(6);

        Assert.InRange(DistanceTo(companion), 0.5f, 3.5f);
    }

    /// <summary>
    /// Both quests are handed over at the start. Taking the first out of the container moves the
    /// run on to the second, and the joystick ends the whole run.
    /// </summary>
    [Fact]
    public void TheDailyRunMovesOnWhenAQuestIsAchievedAndEndsWhenOneIsStopped()
    {
        Place("""<Area_ServerMonsterSpawn name="Stumps" pos="40 0 0" monsterList="7011"/>""");
        var performer = ResourceManager.Instance.Load<AutoProgressDailyQuestPerformer>(
            "UI/Prefabs/UIPrefab_AutoProgressQuestPerformer"
        )!;
        SimpleQuestInfo first = Quest(1),
            second = Quest(3);
        performer._Init(null, [first, second]);
        Host.Run(0.5f);
        Assert.True(first.IsSame(Brain.GetSimpleQuestInfo()));

        Me.QuestContainer.Remove(Me.QuestContainer.Find(first)!);
        Host.Run(0.5f);
        Assert.True(second.IsSame(Brain.GetSimpleQuestInfo()) && AutoPlay.IsEnabledQuest());

        Controller.move(Vector3.Left);
        Host.Run(0.2f);
        // The local variable was not reassigned, so == null tells that the object was destroyed,
        // while "is null" asks whether the reference itself was cleared.
        Assert.True(performer == null && AutoPlay._autoProgressDailyPerformer is null);
    }

    /// <summary>
    /// Creates a main quest and brings it to progress in the required order, Ready before
    /// ProgressStart. Quest 1 asks for a monster, 2 for a gate and 3 for a waypoint.
    /// </summary>
    private static SimpleQuestInfo Quest(int id)
    {
        var quest = Me.QuestContainer.Create(QuestType.Main, id)!;
        quest.Ready(quest.CurrentQuestData);
        quest.ProgressStart();
        return quest.GetSimpleInfo();
    }

    /// <summary>The whole field is one section, with a portal to the map 9002 at x = -10.</summary>
    private static void LayLinks()
    {
        // The sample content is dropped before the small tables and files take its place. The
        // section file has 100 × 100 equal cells to match the collider's 100 by 100. The link data
        // is read last, since Init needs those files, and ChangeMap then selects the map on which
        // the journeys begin.
        DropSampleContent();
        TestDesign.UseOnly(
            "Map: [{ ID: Meadow 9001, Type: MT_Field, SceneName: Tiny }, { ID: Wood 9002, Type: MT_Field, SceneName: Tiny }]"
        );
        AddContent(
            "MiniMap/Colliders/Tiny_Collider.xml",
            """<MapCollider><BoxCollider name="mapSizeCollider" scale="100 1 100"/></MapCollider>"""
        );
        AddContent("GameData/MapData/SectionData/Section_Tiny.bytes", new string('\u0001', 100 * 100));
        AddContent(
            "GameData/MapData/LinkData/WorldLinkData.json",
            """{ "9001": { "PortalList": [{ "LinkedMapID": 9002, "PortalPositionX": -10, "PortalPositionZ": 0 }] }, "9002": {} }"""
        );
        TheWorld._worldLinkData = new();
        TheWorld._worldLinkData.Init();
        TheWorld._worldLinkData.ChangeMap(Meadow);
    }
}
