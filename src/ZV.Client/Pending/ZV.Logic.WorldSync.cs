/*
 * Forms the static boundary for synchronising heroes and monsters with the game world. Names mark
 * the direction: send and request methods are for outgoing events, while received methods take in
 * data identified by unit or hero indices. Nothing is stored here, since each method passes
 * directly to NotBuilt.
 */
namespace ZV.Logic;

public static class WorldSync
{
    /// <summary>
    /// target_unit may be null, for a skill aimed by position and direction alone.
    /// </summary>
    public static void sendHeroSkillStart(
        UnitRef? target_unit,
        _ID_Skill skill_id,
        int ani_index,
        Vector3 position,
        Vector3 direction
    ) => NotBuilt.Call();

    public static void update(float elapsed_time) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void sendMoveStart() => NotBuilt.Call();

    public static void sendMoveStop() => NotBuilt.Call();

    public static void sendJumpStart() => NotBuilt.Call();

    public static void sendJumpStop() => NotBuilt.Call();

    /// <summary>
    /// Start takes the destination, whereas sendApproachStop takes the current position; both are
    /// Vector3, so mixing them up compiles.
    /// </summary>
    public static void sendApproachStart(Vector3 dest) => NotBuilt.Call();

    public static void sendApproachConvertDash() => NotBuilt.Call();

    public static void sendApproachStop(Vector3 current_position) => NotBuilt.Call();

    public static void sendChangedStanceBattleToNormal() => NotBuilt.Call();

    public static void sendSpecialMoveStart() => NotBuilt.Call();

    public static void sendSpecialMoveStop() => NotBuilt.Call();

    /// <summary>
    /// A second way to end a special move, separate from sendSpecialMoveStop.
    /// </summary>
    public static void sendSpecialMoveStopAndMove() => NotBuilt.Call();

    public static void Send_HeroResearch(Network.Synchronizer.DataType type) => NotBuilt.Call();

    public static void Send_HeroResearchFinish() => NotBuilt.Call();

    /// <summary>
    /// skill_id is a plain int here, not the _ID_Skill used by the sending methods, and the
    /// remaining time is in milliseconds, so 1500 means 1.5 seconds.
    /// </summary>
    public static void receivedHeroSkillCoolTime(
        long hero_idx,
        int skill_id,
        int used_stack_cnt,
        int max_stack_cnt,
        int remainTimeMS
    ) => NotBuilt.Call();

    /// <summary>
    /// Unlike the hero versions, this one takes no target list, just a position.
    /// </summary>
    public static void requestMonsterSkillDamage(
        int attack_id,
        UnitRef caster,
        _ID_Skill skill_id,
        _ID_SkillEffect effect_id,
        _ID_SkillEffect subEffect_id,
        bool is_first_skill_effect,
        Vector3 target_position
    ) => NotBuilt.Call();

    public static void requestHeroSkillDamage(
        int attack_id,
        UnitRef caster,
        _ID_Skill skill_id,
        _ID_SkillEffect effect_id,
        _ID_SkillEffect sub_effect_id,
        bool is_first_skill_effect,
        List<UnitRef> target_list,
        Vector3 target_pos
    ) => NotBuilt.Call();

    /// <summary>
    /// Overload chosen by its first argument: a UnitRef selects this one, an int attack_id the
    /// longer one. It carries a StochasticSkill in place of the attack and effect ids.
    /// </summary>
    public static void requestHeroSkillDamage(
        UnitRef caster,
        _ID_Skill skill_id,
        List<UnitRef> target_list,
        Vector3 target_pos,
        Shared.StochasticSkill stochasticSkill
    ) => NotBuilt.Call();

    public static void sendHeroSkillFinish(_ID_Skill skill_id) => NotBuilt.Call();

    public static void ClearSyncData(UnitRef target) => NotBuilt.Call();

    public static void receivedMonsterTargetChanged(int monster_unit_idx, int target_unit_idx) => NotBuilt.Call();

    public static void receivedMonsterStateChanged(int monster_unit_idx, Shared.UnitAIState state) => NotBuilt.Call();

    public static void sendPrepare() => NotBuilt.Call();

    public static MonsterRef spawnedMonster(Shared.MonsterSpawnData data, bool from_internal) =>
        NotBuilt.Value<MonsterRef>();

    /// <summary>
    /// Accepts a null reference, unlike spawnedMonster, whose return type is non-nullable.
    /// </summary>
    public static void PlayRespawnFX(MonsterRef? reference) => NotBuilt.Call();
}
