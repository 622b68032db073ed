/*
 * Turns combat events into floating texts, placed over, at the head of or at the near edge of the
 * unit concerned. An event method asks Subject for the unit, drops the event on null, and
 * otherwise fills a text from Take. Texts in use stand in lstPlotted until update finds them
 * hidden and gives them back to the pool. The same update hides this object once the idle timer
 * runs out, and Take shows it again.
 */
using BuffFeature = ZParam3.ZParamData_Ziv.BuffFeature;

namespace ZV.UI;

/// <summary>
/// Shows the hits, heals, evasions and states that concern the player's hero, and recycles their texts.
/// </summary>
public sealed class DamageFlotter() : ManagedBehaviour(UpdateType.Update)
{
    private const int DEFAULT_POOL = 20;
    private const float IdleSeconds = 5;
    private const float WideRadius = 4;
    private const float TallHeight = 5;
    private const float ResistLift = 0.85f;

    [Runtime]
    private Pool<DamageFlot> objectPool = null!;

    /// <summary>
    /// The texts taken from the pool and not yet returned. Take adds to it and update removes from
    /// it.
    /// </summary>
    [Runtime]
    private readonly List<DamageFlot> lstPlotted = [];

    [Runtime]
    private SceneObject _master = null!;
    /// <summary>
    /// Seconds since a text was last taken or given back.
    /// </summary>
    private float _deactvate_timer;

    public bool EnabledFlot { get; set; } = true;

    public void Damaged(
        UnitRef defender,
        int damage,
        bool isCritical,
        bool isFairyAttack,
        bool IsStochasticSkillAttack,
        int elem
    )
    {
        if (Subject(defender) is { } unit)
            Take().ShowMonsterDmg(Above(unit), damage, isCritical, isFairyAttack, IsStochasticSkillAttack, elem);
    }

    public void ReceivedDamage(UnitRef defender, int damage, bool critical)
    {
        if (Subject(defender) is { } unit)
            Take().ShowHeroDmg(HeadOf(unit), damage);
    }

    public void heal(UnitRef unit, int heal, bool isMy, bool isNear, bool isDrain)
    {
        // Drain heals also need the player's option; other heals are shown whatever it says.
        if (Subject(unit) is { } healed && (!isDrain || Options.IsOn(GameOptionType.Option_Game_DisplayDrain)))
            Take().showHeal(HeadOf(healed), heal, isMy, isNear, isDrain);
    }

    public void evade(UnitRef defender)
    {
        if (Subject(defender) is { } unit)
            Take().showEvade(HeadOf(unit), isMy: true);
    }

    public void miss(UnitRef defender)
    {
        // The text stands on the side of the unit that faces the hero and uses the monster
        // picture, while evade uses the hero's.
        if (Subject(defender) is { } unit)
            Take().showEvade(EdgeOf(unit), isMy: false);
    }

    public void allianceResist(UnitRef defender)
    {
        if (Subject(defender) is { } unit)
            Take().showResist(HeadOf(unit) + Vector3.Up * ResistLift, isMy: true);
    }

    public void enemyResist(UnitRef defender)
    {
        if (Subject(defender) is { } unit)
            Take().showResist(EdgeOf(unit) + Vector3.Up * ResistLift, isMy: false);
    }

    public void BuffState(UnitRef defender, BuffFeature buff_Feature)
    {
        if (Subject(defender) is not { } unit)
            return;

        var isMine = IsMyHero(unit);
        var word = buff_Feature switch
        {
            BuffFeature.BF_Stun => isMine ? "Font_StunHero" : "Font_StunMon",
            BuffFeature.BF_Taunt => isMine ? "Font_TauntHero" : "Font_TauntMon",
            BuffFeature.BF_Slience => isMine ? "Font_SilenceHero" : "Font_SilenceMon",
            _ => "",
        };
        Take().ShowBuffState(HeadOf(unit), word);
    }

    public void destroyAll()
    {
        // Pool and list are emptied together, otherwise update would hand texts back to a pool
        // that has already been cleared.
        objectPool.Clear();
        lstPlotted.Clear();
    }

    public override void update(float elapsed_time)
    {
        _deactvate_timer += elapsed_time;
        // Runs backwards, so that RemoveAt does not shift entries still to be visited.
        for (var i = lstPlotted.Count - 1; i >= 0; i--)
        {
            if (lstPlotted[i].IsShown())
                continue;

            // A returned text restarts the idle time, so it counts from the last text to vanish
            // and not just from the last hit.
            _deactvate_timer = 0;
            objectPool.FlagFreeItem(lstPlotted[i]);
            lstPlotted.RemoveAt(i);
        }
        if (_deactvate_timer > IdleSeconds)
            this.SetShown(false);
    }

    protected override void OnCreate()
    {
        this.GetOrAddComponent<Panel>();
        _master = Hud.LoadMaster("UIPrefab_DamageFlot", Transform);
        objectPool = new(CreateItem, DEFAULT_POOL);
        objectPool.SetLimitSize(DEFAULT_POOL);
    }

    /// <summary>
    /// A bone position of zero is taken to mean that the unit has no such bone, and the unit's own
    /// position is used instead.
    /// </summary>
    private static Vector3 PointOf(Unit unit, DummyBone.DummyBoneType bone) =>
        unit.getDummyPosition(bone) is var point && point != Vector3.Zero ? point : unit.getPosition();

    private static Vector3 HeadOf(Unit unit) => PointOf(unit, DummyBone.DummyBoneType.Headup);

    // The numbers of a giant are brought down and forward to where the hero strikes it.
    private static Vector3 Above(Unit unit)
    {
        var foot = unit.getPosition();
        var height = HeightOf(unit);
        if (MyHero is not { } hero)
            return foot + Vector3.Up * height;
        // On level ground, a unit of radius 6 with the hero 10 away gets its numbers 6 nearer to
        // the hero. At a radius of 4 or less they stay over the unit's position.
        if (unit.getRadius() > WideRadius)
            foot += (hero.getPosition() - foot).Flat.Normalized * unit.getRadius();
        // Both heights include the configured offset. With a height of 9 for the unit and 2 for
        // the hero the number stands at 2; a unit of height 5 or less keeps its own.
        return foot + Vector3.Up * (height > TallHeight ? HeightOf(hero) : height);

        static float HeightOf(Unit unit) =>
            UnitTagManager.GetUnitTagHeight(new UnitRef(unit)) + Config.DamageFlotterOffset;
    }

    private static Vector3 EdgeOf(Unit unit)
    {
        // Without a hero the unit's own head serves as the eye, so a point still results.
        var eye = HeadOf(MyHero ?? unit);
        // The centre is raised to the height of the eye, which makes the step towards the hero
        // level. With a radius of 2 the text stands 2 from the centre, at the height of the hero's
        // head.
        var middle = PointOf(unit, DummyBone.DummyBoneType.Center) with { Y = eye.Y };
        return middle + (eye - middle).Normalized * unit.getRadius();
    }

    /// <summary>
    /// The common gate for the event methods: null when texts are switched off, during a cutscene,
    /// or when the unit is not in the world.
    /// </summary>
    private Unit? Subject(UnitRef unit) => EnabledFlot && !InCutscene ? unit.InWorld() : null;

    private DamageFlot CreateItem() => _master.Instantiate(Transform).GetComponent<DamageFlot>()!;

    /// <summary>
    /// Gets a free text, wakes this object and resets the idle timer. The item has to enter
    /// lstPlotted, since update returns to the pool just what it finds there.
    /// </summary>
    private DamageFlot Take()
    {
        _deactvate_timer = 0;
        this.SetShown(true);
        lstPlotted.Add(objectPool.GetFreeItem());
        return lstPlotted[^1];
    }
}
