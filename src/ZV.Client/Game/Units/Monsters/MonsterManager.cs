/*
 * Builds monsters from design rows and runs those that are dead or still to be summoned. A spawn
 * by tag looks up what prepare registered and goes on to the spawn by ID, which creates the unit
 * without AI and then fits it out step by step. Summons wait in a queue that lateUpdate empties
 * after it has dealt with the corpses. The lists for corpses, death records and pending requests
 * are shared with the rest of the class, and clear empties them together.
 */
namespace ZV;

/// <summary>Spawns monsters, and takes them over from the unit manager once they are dead.</summary>
public sealed partial class MonsterManager : Singleton<MonsterManager>
{
    private const string MonsterLayer = "Monster";
    private const string AgentLayer = "Default";
    private const float GroundProbeHeight = 1000;
    private const int NoGroup = -1;

    private readonly Dictionary<string, Event.MonsterRegisterInfo> _monster_list = [];
    private readonly List<SummonSpawnInfo> _spawnMonsterInfoListInSingle = [];
    /// <summary>
    /// Handles of summons that did spawn. They stay after the monster's death, until clear.
    /// </summary>
    private readonly HashSet<int> _summonMonIdxList = [];
    private SceneObject? _moveagent_root;
    private SceneObject? _character_root;

    /// <summary>Takes the monsters that the map's script registers. Of two with one tag the later holds.</summary>
    public void prepare(
        IEnumerable<Event.MonsterRegisterInfo>? monsters,
        SceneObject? moveAgentRoot,
        SceneObject? characterRoot
    )
    {
        _moveagent_root = moveAgentRoot;
        _character_root = characterRoot;
        // Adds to what is registered already; tags from an earlier call stay unless clear has run.
        foreach (var monster in monsters ?? [])
        {
            if (monster.Tag is not null)
                _monster_list[monster.Tag] = monster;
        }
    }

    /// <summary>
    /// Only forgets. Corpses in the list are not made to disappear here, which is the work of
    /// DisappearAllReservedImmediately, and the templates stay until DestroyPool.
    /// </summary>
    public void clear()
    {
        _moveagent_root = null;
        _monster_list.Clear();
        _deadMonInfoList.Clear();
        _spawnMonsterInfoListInSingle.Clear();
        _summonMonIdxList.Clear();
        _disappear_info_list.Clear();
        _spawnPostInfoListInSingle.Clear();
    }

    /// <summary>Spawns the monster that the map's script registered under a tag.</summary>
    public MonsterRef spawn(string tag, int teamIndex, Vector3 position, Vector3 direction, int groupId) =>
        _monster_list.TryGetValue(tag, out var registered)
            ? spawn(
                registered.MonsterID,
                UnitCreator.GET_INSTANT_HANDLE,
                position,
                direction,
                false,
                FactionGroupType.FGT_MOB_1,
                tag,
                teamIndex,
                groupId
            )
            : MonsterRef.Null;

    /// <param name="by_server">The server drives it, and gave no height.</param>
    public MonsterRef spawn(
        _ID_Monster monster_id,
        int unit_idx,
        Vector3 position,
        Vector3 direction,
        bool by_server,
        FactionGroupType faction,
        string? tag = null,
        int teamIndex = 0,
        int groupId = NoGroup
    )
    {
        // Looks for the ground from high above: for a position at height 0 the ray starts at 1000,
        // and where it meets the mesh at 12 the monster stands at 12. If it meets nothing, the
        // position stays as given.
        if (
            by_server
            && Utility.raycastToNavMesh(position + Vector3.Up * GroundProbeHeight, Vector3.Down, float.MaxValue)
                is { } ground
        )
            position = ground.position;

        // The pool flag lets the model be copied from a template instead of being loaded for each
        // monster.
        var reference = UnitCreator.createMonsterWithoutAI(monster_id, unit_idx, faction, null, usePool: true);
        if (reference.InWorld() is not { } monster)
            return MonsterRef.Null;

        var unit = reference.asUnit();
        var row = monster.getMonsterData();
        Here?.SetUnitContainer(unit);
        monster.setPosition(position);
        monster.setDirection(direction, immediate: true);
        // A missing tag is stored as empty, and the death of such a monster is not told to the
        // script.
        monster.setMonsterTag(tag);
        monster.setTeamIndex(teamIndex);
        monster.SetGroupID(groupId);
        monster.setLayer(MonsterLayer);

        var effector = monster.attachBoneEffector();
        if (row.NoHitBoneEffect != 0)
            effector.disableHitEffect();
        // The callback holds the unit's reference and runs whenever the buff manager calls it, not
        // now.
        monster.getBuffManager().SetBuffActiveCallback(() => Logic.ActiveSkill.TargetDebuff(unit));
        if (row.AlwaysAnimate != 0)
            monster.enableAlwaysAnimate();
        monster.setMoveAgent(CreateAgent(monster));
        monster.setSynchronizer(Network.Synchronizer.Creator.create((MonsterType)row.Type, unit));
        // Given last of the parts, so the agent and the synchronizer are already there when the AI
        // is made.
        monster.setAI(AI.Factory.create(row.AIDataID, unit, by_server));
        _SetMonsterName(monster);

        // Comes after the fitting out, so the game mode meets a monster with its place, tag, team,
        // AI and name.
        Here?.getGameMode()?.unitAppear(unit);
        if (InCutscene)
            World.Instance.CutsceneManager!.InitActor_InGameMonster(reference);
        return reference;
    }

    /// <summary>Queues a summons for the end of the frame, when no one is walking the units.</summary>
    public void _reserveSpawn(_ID_Monster monster_id, string? tag, Vector3 position, Vector3 direction, int count)
    {
        // A zero direction asks for a random one. It is drawn once for the request, so all of its
        // monsters face the same way.
        if (direction == Vector3.Zero)
            direction = Rng.Heading;
        _spawnMonsterInfoListInSingle.Add(new(monster_id, tag, position, direction, count));
    }

    /// <summary>
    /// Stays true for a summons that has died, as long as the map is not cleared.
    /// </summary>
    public bool IsSummonMonster(int unit_idx) => _summonMonIdxList.Contains(unit_idx);

    public void _executeMezImmune(MonsterRef monster)
    {
        // The monster is both caster and target.
        var unit = monster.asUnit();
        Skill.Executor.execute(
            unit,
            CastingInfo.createForceTarget(unit, unit),
            _ID_Skill.SKILL_Monster_MezImmune,
            startCoolTime: true,
            stop_moving: false,
            Skill.Object.EffectProcessType.Self,
            0,
            null
        );
    }

    public void update(float elapsed_time)
    {
        // Walks corpses only, and leaves their timers to lateUpdate. Going backwards keeps the
        // index valid if an entry goes meanwhile.
        for (var i = _disappear_info_list.Count - 1; i >= 0; i--)
            _disappear_info_list[i].TargetMonster.update(elapsed_time);
    }

    public void lateUpdate(float elapsed_time)
    {
        LateUpdateCorpses(elapsed_time);
        SpawnSummons();
    }

    private static void _SetMonsterName(Monster monster)
    {
        // Only a row with OpenName 1 shows a name, and a Title above 0 adds the title to it.
        if (monster.getMonsterData() is not { } row)
            Logger.error("[Monster 이름 설정] 유효하지 않은 Monster Data!!");
        else if (row.OpenName == 1)
            UnitWorld.ShowName(monster, row.Title > 0 ? StringTable.GetString(row.Title) : null);
    }

    private MoveAgent CreateAgent(Monster monster)
    {
        var agent = MoveAgentCreator.create(monster.getRadius(), _moveagent_root, new UnitRef(monster), AgentLayer);
        agent.setSpeed(monster.getMoveSpeed());
        // Any Collision value but 0 gives the agent the high priority.
        agent.collidePriority(
            monster.getMonsterData().Collision != 0 ? MoveAgent.CollidePriority.High : MoveAgent.CollidePriority.Low
        );
        agent.obstacleAvoidType(AvoidanceQuality.NoObstacleAvoidance);
        return agent;
    }

    private void SpawnSummons()
    {
        // Count is read anew at each turn, so a summons queued by a spawn in this loop is still
        // handled before the list is cleared; a foreach would throw there.
        for (var i = 0; i < _spawnMonsterInfoListInSingle.Count; i++)
        {
            var summons = _spawnMonsterInfoListInSingle[i];
            for (var n = 0; n < summons.Count; n++)
            {
                var handle = UnitCreator.GET_INSTANT_HANDLE;
                // Team and group are left at their defaults, 0 and NoGroup.
                var summoned = spawn(
                    summons.ID,
                    handle,
                    summons.spawnPos,
                    summons.spawnDir,
                    false,
                    FactionGroupType.FGT_MOB_1,
                    summons.Tag
                );
                // A spawn that failed leaves no handle behind, so IsSummonMonster answers only for
                // monsters that came into being.
                if (Ref.check(summoned))
                    _summonMonIdxList.Add(handle);
            }
        }
        _spawnMonsterInfoListInSingle.Clear();
    }

    private sealed record SummonSpawnInfo(_ID_Monster ID, string? Tag, Vector3 spawnPos, Vector3 spawnDir, int Count);
}
