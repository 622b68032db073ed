/*
 * Sets up a fixture in which units move and fight without a world. The constructor passes its rows
 * to the base class, adds a model, lays the ground and creates the unit, monster, NPC and trap
 * managers, and then registers Tick for each frame. The spawn helpers go through those managers,
 * so what they return is driven by Tick whenever frames run. The hero, the monsters and the NPC
 * share one generated model named Dummy.
 */
namespace ZV.Tests;

/// <summary>
/// Units on a flat field 100 metres across, with a wall along x = 20 from z = -5 to 5, driven in the world's order but
/// without a world. The monsters "Dummy_Melee" and "Dummy_Boss" and the NPC "Dummy_Npc" are ready to spawn.
/// </summary>
public abstract class UnitTest : AccountTest
{
    protected const float Radius = 0.5f;

    /// <summary>
    /// A defaults entry fills in what the rows after it leave out, and a row may override it:
    /// Dummy_Meek takes Radius 0.5 from the defaults but replaces their AGGRESSIVE with NORMAL.
    /// </summary>
    private const string Rows = """
        Skill:
          - { ID: Dummy_Bite, Type: ST_Instant, AttackType: AT_NORMAL, AttackMaxDist: 2.0, AniName_1: ATTACK1 }
          - { ID: Dummy_Roar, Type: ST_Instant, AttackMaxDist: 10.0, AniName_1: ATTACK1 }
        AIData:
          - defaults: { AttackDelay: 1.0, SearchingDelay: 0.2, SearchingDist: 8.0, PatrolDelay: 900.0, EngageMinDist: 0.7, EngageMaxDist: 1.5, N_AttackID1: Dummy_Bite, N_AttackProbability1: 100% }
          - { ID: Dummy_MeleeAI, AIClass: Melee, EscapeDist: 20.0 }
          - { ID: Dummy_BossAI, AIClass: Boss, AIFile: Dummy }
          - { ID: Dummy_RaidAI, AIClass: RaidBoss }
        Monster:
          - defaults: { BaseModel: Dummy, Scale: 1.0, Radius: 0.5, WalkSpeed: 2.0, Level: 1, BaseStatID: BS_Monster_Normal, Propensity: AGGRESSIVE, Weight: 1 }
          - { ID: Dummy_Melee, Type: MONSTER_NORMAL, AIDataID: Dummy_MeleeAI }
          - { ID: Dummy_Meek, Type: MONSTER_NORMAL, AIDataID: Dummy_MeleeAI, Propensity: NORMAL, DeadType: KEEP_DEAD }
          - { ID: Dummy_Boss, Type: MONSTER_BOSS, AIDataID: Dummy_BossAI }
          - { ID: Dummy_Raid, Type: MONSTER_RAID_BOSS, AIDataID: Dummy_RaidAI }
        Npc:
          - { ID: Dummy_Npc, Name: Porter, BaseModel: Dummy, Scale: 1.0, Radius: 0.5, InteractionRadius: 3.0 }
        """;

    /// <summary>
    /// The clips that the Dummy model offers. ATTACK1 has to stay in step with Rows, where both
    /// skills name it as their animation.
    /// </summary>
    private static readonly string[] _clips =
    [
        "N_IDLE",
        "B_IDLE",
        "N_RUN",
        "B_RUN",
        "N_RUN_loop",
        "B_RUN_loop",
        "N_CHANGE",
        "B_CHANGE",
        "B_HIT",
        "DIE",
        "DIE_loop",
        "ATTACK1",
        "N_JUMP_start",
        "N_JUMP_loop",
        "N_JUMP_end",
        "N_RUNJUMP_start",
        "N_RUNJUMP_loop",
        "N_RUNJUMP_end",
        "SEARCH",
        "Phase_2",
    ];

    protected UnitTest()
        : base(Rows)
    {
        // Each clip lasts half a second, so a change here shifts the timing of whatever waits for
        // an animation to end.
        var clips = string.Concat(_clips.Select(name => $"""<clip name="{name}" length="0.5"/>"""));
        var model = $"""<Animator name="Dummy"><controller><clips>{clips}</clips></controller></Animator>""";
        AddContent($"{Constants.MONSTER_MODEL_PATH}/Dummy.xml", model);
        AddContent($"{Constants.NPC_MODEL_PATH}/Dummy.xml", model);
        LayGround();

        UnitStat.initCorrectionData();
        Target.setupRelationData();
        UnitManager._createSingleton();
        MonsterManager._createSingleton();
        NpcManager._createSingleton();
        TrapManager._createSingleton();
        // Registered last, because Tick reaches the managers through their Instance and needs them
        // to exist.
        EachFrame(Tick);
    }

    protected static UnitManager Units => UnitManager.Instance;
    protected static MonsterManager Monsters => MonsterManager.Instance;

    protected static Vector3 At(float x, float z) => new(x, 0, z);

    /// <summary>
    /// The tolerance is a distance in metres, so the default accepts a unit that stops within 5
    /// centimetres of the expected point.
    /// </summary>
    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.05f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, but it is {actual}.");

    /// <summary>A level-1 warrior with a stand-in model, a move agent and a formation.</summary>
    protected static Hero SpawnHero(Vector3 position)
    {
        // Read once into a local, so that both indexes in the description and the call to appear
        // carry the same handle.
        var handle = UnitCreator.GET_INSTANT_HANDLE;
        var description = new UnitDescription
        {
            InstantIdx = handle,
            DBUniqueIdx = handle,
            ZParamID = (int)_ID_Hero.H_Warrior,
            Radius = Radius,
            Scale = 1,
        };
        var reference = Units.appear(handle, UnitType.Hero, description, false, null);
        var hero = reference.asHero().get();
        hero.getStat().setup(1, _ID_BaseStat.BS_Warrior, with_calc: true);
        hero.InitModel(ResourceManager.Instance.Load<SceneObject>(Constants.NPC_MODEL_PATH, "Dummy")!);
        hero.setPosition(position);
        hero.setMoveAgent(MoveAgentCreator.create(Radius, null, reference, "Default"));
        hero.attachEncircleFormation();
        hero.initUnitState();
        return hero;
    }

    /// <summary>
    /// The name is looked up as a design row's id, so it has to be one of the Monster rows above or
    /// of the sample's.
    /// </summary>
    protected Monster SpawnMonster(string name, Vector3 position, bool byServer = false, string? tag = null) =>
        Monsters
            .spawn(
                (_ID_Monster)Id(name),
                UnitCreator.GET_INSTANT_HANDLE,
                position,
                Vector3.Forward,
                byServer,
                FactionGroupType.FGT_MOB_1,
                tag
            )
            .get();

    protected _ID_Skill SkillNamed(string name) => (_ID_Skill)Id(name);

    private static void LayGround()
    {
        var ground = new SceneObject("Ground") { Layer = Layers.Find("Terrain") };
        // The box is one metre thick and centred half a metre down, so its top face lies at y = 0,
        // the height that At gives.
        var box = ground.AddComponent<BoxCollider>();
        (box.Center, box.Size) = (Vector3.Down / 2, new Vector3(100, 1, 100));
        // The wall is a hole in the navigation mesh from x = 19 to 21. No collider is added for it
        // here, so it stops path finding and not physics.
        ground.AddComponent<NavigationSurface>().Mesh = new NavigationMeshBuilder()
            .Walk(NavigationMeshBuilder.Rectangle(-50, -50, 50, 50))
            .Block(NavigationMeshBuilder.Rectangle(19, -5, 21, 5))
            .Build();
    }

    /// <summary>
    /// The order matters: units that have disappeared are cleared first, monsters and NPCs then
    /// decide before the units move, and the late updates come after all movement.
    /// </summary>
    private static void Tick(float delta)
    {
        Units.cleanupDisappeared();
        Monsters.update(delta);
        NpcManager.Instance.update(delta);
        Units.update(delta);
        Units.fixedUpdate(delta);
        Units.lateUpdate(delta);
        Monsters.lateUpdate(delta);
        TrapManager.Instance.lateUpdate(delta);
    }
}
