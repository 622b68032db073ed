/*
 * Puts the main hero under the real controller and auto-play on a small field made of its own
 * design rows. The constructor loads those rows first, then sets up world and mode, the skill
 * container, the controller and finally auto-play, each of which uses what came before. One frame
 * callback then drives them all, fed by the joystick direction that Steer stores. Tests place
 * targets with Enemy and read the skills the hero executed from Casts.
 */
using ZV.Skill;

namespace ZV.Tests;

/// <summary>
/// The main hero under its controller and auto-play, on a field in play. Slot 0 swings, slot 1 is a smash that needs
/// closing in, and slot 2 a shout that does not. Posts and stumps are enemies that never move.
/// </summary>
public abstract class PlayTest : WorldTest
{
    /// <summary>
    /// These ids are pinned by the numbers in Rows, such as "Test_Meadow 9001", and must be changed
    /// together with them.
    /// </summary>
    protected const _ID_Map Meadow = (_ID_Map)9001;
    protected const _ID_Skill Swing = (_ID_Skill)7001,
        Smash = (_ID_Skill)7002,
        Shout = (_ID_Skill)7003;

    /// <summary>
    /// The defaults row of a table supplies the fields that its other rows leave out. Apart from
    /// the id, Smash differs from Shout only in its Dash, and Swing is the one marked AT_NORMAL.
    /// </summary>
    private const string Rows = """
        Skill:
          - defaults: { Type: ST_Instant, OwnerHero: H_Warrior, AniName_1: ATTACK1, AttackMaxDist: 2.0, AutoAttackDist: 2.0, Revocable: 1 }
          - { ID: Test_Swing 7001, AttackType: AT_NORMAL, Dash: 1 }
          - { ID: Test_Smash 7002, Dash: 1, Cooltime: 60.0 }
          - { ID: Test_Shout 7003, Cooltime: 60.0 }
        Monster:
          - defaults: { BaseModel: Dummy, Scale: 1.0, Radius: 0.5, Level: 1, BaseStatID: BS_Monster_Normal, Type: MONSTER_NORMAL, AIDataID: AI_Scarecrow }
          - { ID: Test_Post }
          - { ID: Test_Stump 7011 }
        Npc:
          - { ID: Test_Porter, Name: Porter, BaseModel: Dummy, Scale: 1.0, Radius: 0.5, InteractionRadius: 3.0, InteractionStopRadius: 2.0 }
        Map:
          - { ID: Test_Meadow 9001, Type: MT_Field, SceneName: Tiny }
        QuestMain_Verere:
          - defaults: { StartMapID: 9001, TargetMapID: 9001, CompleteMapID: 9001, TargetValue: 5, CompleteNpcID: Test_Porter }
          - { ID: 1, TargetType: QTT_MonsterKill, TargetZParamID: Test_Stump }
          - { ID: 2, TargetType: QTT_DungeonBossKill, TargetZParamID: 404 }
          - { ID: 3, TargetType: QTT_MoveToGimmick, TargetZParamID: GM_Waypoint }
        """;

    protected PlayTest()
    {
        // Has to come before the lines below that refer to the map and skills of these rows.
        UseDesign(Rows);
        Main.PlayWithoutServer = true;
        Target.setupRelationData();
        SkillLearnData.setup(0, true);
        SkillLearnData.selectCurrent(_ID_Hero.H_Warrior);
        AniMoveDataHolder._createSingleton(Constants.ANIMOVE_DATA_PATH, nameof(AniMoveDataHolder));
        CurveDataContainer._createSingleton(CurveDataContainer.Folder, nameof(CurveDataContainer));

        TheWorld.CurrentMapInfo = new() { ResourceID = (int)Meadow, MapType = MapType.Field };
        TheWorld.SystemMsgDeliverer = new();
        TheWorld.LoadCompleted = TheWorld.NowPlaying = true;
        SetMode(GameMode.Type.Field);
        Hero.setFaction(FactionGroupType.FGT_PC_1);
        // Every skill reported by the hero's callback lands in Casts, in the order of execution.
        Hero.SetSkillExecuteCallback(Casts.Add);

        // Slot 0 is the normal attack and is not in this list, so index 0 holds slot 1 (Smash) and
        // index 1 holds slot 2 (Shout). The zeros leave the other slots empty.
        List<int> slots = [(int)Smash, (int)Shout, 0, 0, 0, 0, 0, 0];
        Skills = PropertyContainer.Create(
            _ID_Hero.H_Warrior,
            [new() { ZParamID = (int)Smash, Level = 1 }, new() { ZParamID = (int)Shout, Level = 1 }],
            slots
        );
        // Leaves Swing as the only normal attack. This must precede handing the list to the
        // controller, or slot 0 could swing something else.
        Skills.getNormalAttackList().RemoveAll(attack => attack.ID != Swing);
        Skills.UpdateQuickSlotList(slots);
        TheWorld.ChangeMainSkillPropertyContainer(Skills);

        HeroController._createSingleton();
        Controller.setControllUnit(TheWorld.getMainHero());
        Controller.setNormalAttackSkill(Skills.getNormalAttackList());
        // AutoPlay reads this property, so it must be assigned before Init is called.
        TheWorld.AutoPlayManager = new();
        AutoPlay.Init();
        // The order within a frame counts: joystick, controller, skills, then auto-play. What
        // auto-play decides therefore meets the controller's update in the next frame at the
        // earliest.
        EachFrame(delta =>
        {
            if (Joystick != Vector3.Zero)
                Controller.move(Joystick);
            Controller.update(delta);
            Skills.update(delta);
            AutoPlay.update(delta);
        });
    }

    protected static HeroController Controller => HeroController.Instance;
    protected static AutoPlayManager AutoPlay => TheWorld.AutoPlayManager;
    protected PropertyContainer Skills { get; }
    protected List<_ID_Skill> Casts { get; } = [];
    private Vector3 Joystick { get; set; }

    protected static void SetMode(GameMode.Type mode) => TheWorld._gamemode = GameMode.Factory.create(mode);

    /// <summary>Holds the joystick that way; zero lets it go.</summary>
    protected void Steer(Vector3 direction)
    {
        // A direction is only stored here, and the frame callback passes it on in each frame while
        // it is held. Letting go stops the controller at once, because the callback skips a zero
        // direction.
        Joystick = direction;
        if (direction == Vector3.Zero)
            Controller.stop();
    }

    /// <summary>
    /// Waits until the monster has loaded before stopping its AI, so the caller gets one that is
    /// ready and stands still.
    /// </summary>
    protected Monster Enemy(float x, float z, string name = "Test_Post")
    {
        var monster = SpawnMonster(name, At(x, z));
        Host.RunUntil(monster.isLoadCompleted);
        monster.stopAI();
        return monster;
    }

    /// <summary>
    /// Measures between the two positions, without taking off the radii, such as the 0.5 of a post.
    /// </summary>
    protected float DistanceTo(Unit unit) => Vector3.Distance(Hero.getPosition2D(), unit.getPosition2D());
}
