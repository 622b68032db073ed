/*
 * Creates monsters, NPCs, traps and fairy dummies. For the first three it fills a UnitDescription,
 * lets UnitManager.appear build and register the unit, and then sets speed, faction and other
 * properties on the result. The dummy takes no description and stays unregistered. Monster handles
 * come from the caller; the rest are drawn from one falling counter, which locally made heroes
 * share, so their handles do not collide. A missing monster or NPC row is logged and gives a Null
 * reference.
 */
namespace ZV;

/// <summary>Turns design rows and server records into units.</summary>
public static partial class UnitCreator
{
    /// <summary>
    /// Used for monster types without an entry in the table below. Its null distances leave the
    /// monster's LOD distances as they are.
    /// </summary>
    private static readonly MonsterLook _normalLook = new(Constants.NORMAL_RIM_COLOR, Constants.NORMAL_RIM_POWER, null);

    /// <summary>
    /// Each distance pair is ordered low detail first, then visible, as ApplyLook passes them on by
    /// position.
    /// </summary>
    private static readonly Dictionary<MonsterType, MonsterLook> _monsterLooks = new()
    {
        [MonsterType.MONSTER_ELITE] = new(
            Constants.ELITE_RIM_COLOR,
            Constants.ELITE_RIM_POWER,
            (Constants.ELITE_MON_LOW_DISTANCE, Constants.ELITE_MON_VISIBLE_DISTANCE)
        ),
        [MonsterType.MONSTER_BOSS] = new(
            Constants.BOSS_RIM_COLOR,
            Constants.BOSS_RIM_POWER,
            (Constants.BOSS_MON_LOW_DISTANCE, Constants.BOSS_MON_VISIBLE_DISTANCE)
        ),
        [MonsterType.MONSTER_RAID_BOSS] = new(
            Constants.RAID_BOSS_RIM_COLOR,
            Constants.RAID_BOSS_RIM_POWER,
            (Constants.RAID_BOSS_MON_LOW_DISTANCE, Constants.RAID_BOSS_MON_VISIBLE_DISTANCE)
        ),
        [MonsterType.MONSTER_FIELD_BOSS] = new(
            Constants.FIELD_BOSS_RIM_COLOR,
            Constants.FIELD_BOSS_RIM_POWER,
            (Constants.FIELD_BOSS_MON_LOW_DISTANCE, Constants.FIELD_BOSS_MON_VISIBLE_DISTANCE)
        ),
    };

    /// <summary>
    /// Lowered before it is returned, so the first handle is -1 and the next -2. Each read of
    /// GET_INSTANT_HANDLE uses up a number, so a creator that needs its handle twice must keep it,
    /// as createNpc does in the description.
    /// </summary>
    private static int _instant_handle;

    /// <summary>
    /// A new handle for a unit that the client makes itself. The server's are positive, these negative.
    /// </summary>
    public static int GET_INSTANT_HANDLE => --_instant_handle;

    /// <summary>The monster manager adds the AI.</summary>
    public static MonsterRef createMonsterWithoutAI(
        _ID_Monster monster_id,
        int unit_idx,
        FactionGroupType faction,
        ModelLoadCompleteCallback? callback,
        bool usePool
    )
    {
        if (Design.GetData_Monster(monster_id) is not { } row)
        {
            Logger.error("There is no Monster row {0}.", monster_id);
            return MonsterRef.Null;
        }

        var description = new UnitDescription
        {
            Name = Names.Monster(row.ID),
            InstantIdx = unit_idx,
            ZParamID = row.ID,
            ModelFileName = row.BaseModel,
            TimelineFileName = row.Timeline,
            Radius = row.Radius.Unscaled(),
            Scale = row.Scale.Unscaled(),
            UsePool = usePool,
        };
        var reference = UnitManager
            .Instance.appear(unit_idx, UnitType.Monster, description, true, callback)
            .asMonster();
        // appear returns Null when the handle is taken, and the unit that holds it is then left
        // untouched.
        if (reference.InWorld() is not { } monster)
            return MonsterRef.Null;

        monster.setRotateSpeed(Config.MonsterRotateSpeed);
        monster.setFaction(faction);
        monster.setLevel(row.Level, calc: true);
        // The monster gets a clone, so that changes to its stat stay out of the object that
        // Prepare returned.
        monster.setStat(UnitStatContainer.Prepare(row).clone());
        ApplyLook(monster, row);
        return reference;
    }

    /// <summary>
    /// Draws a fresh handle, so the result of appear is used without the check that
    /// createMonsterWithoutAI needs for a handle from its caller.
    /// </summary>
    public static NpcRef createNpc(_ID_Npc npc_id, ModelLoadCompleteCallback? callback)
    {
        if (Design.GetData_Npc(npc_id) is not { } row)
        {
            Logger.error("There is no Npc row {0}.", npc_id);
            return NpcRef.Null;
        }

        var description = new UnitDescription
        {
            Name = Names.Npc(row.ID),
            InstantIdx = GET_INSTANT_HANDLE,
            ZParamID = row.ID,
            ModelFileName = row.BaseModel,
            Radius = row.Radius.Unscaled(),
            Scale = row.Scale.Unscaled(),
        };
        var reference = UnitManager
            .Instance.appear(description.InstantIdx, UnitType.Npc, description, true, callback)
            .asNpc();
        var npc = reference.get();
        npc.SetNpcData(row);
        npc.setRotateSpeed(Config.NpcRotateSpeed);
        npc.setFaction(FactionGroupType.FGT_NPC_1);
        foreach (var job in row.JobIDs)
            npc.AddJob((_ID_NpcJob)job);
        return reference;
    }

    /// <summary>
    /// A trap has no design row: name and handle are all it is described by, and it is loaded
    /// synchronously, unlike monsters and NPCs.
    /// </summary>
    public static TrapRef createTrap(string name)
    {
        var description = new UnitDescription { Name = name, InstantIdx = GET_INSTANT_HANDLE };
        var trap = UnitManager
            .Instance.appear(description.InstantIdx, UnitType.Trap, description, false, null)
            .asTrap();
        trap.get().setRotateSpeed(Config.NpcRotateSpeed);
        trap.get().setFaction(FactionGroupType.FGT_MOB_1);
        return trap;
    }

    /// <summary>The dummy lives for as long as something holds a reference to it.</summary>
    public static UnitRef createFairy_For_Dummy(UnitRef ownerHero) =>
        UnitManager.Instance.appear_fairy_dummy(GET_INSTANT_HANDLE, UnitType.Pet, ownerHero);

    /// <summary>
    /// Sets rim and LOD by monster type. An elite whose row has AlwaysAnimate 1 still gets the
    /// elite rim, but its LOD distances are not changed and distance LOD is turned off if the model
    /// is loaded.
    /// </summary>
    private static void ApplyLook(Monster monster, Data_Monster row)
    {
        var look = _monsterLooks.GetValueOrDefault((MonsterType)row.Type, _normalLook);
        monster.AlwaysAnimate = row.AlwaysAnimate != 0;
        if (!monster.AlwaysAnimate && look.Distances is var (lowDetail, visible))
            monster.ChangeLodDistance(lowDetail, visible);
        monster.SetRim(look.RimColor, look.RimPower);
        // Monsters load asynchronously, so the model may not be there yet. In that case LOD is not
        // switched here, though AlwaysAnimate is already set on the monster.
        if (monster.isLoadCompleted())
            monster.EnableDistanceLod(!monster.AlwaysAnimate);
    }

    private sealed record MonsterLook(Color RimColor, float RimPower, (float LowDetail, float Visible)? Distances);
}
