/*
 * Spawns monsters and passes the server's messages on to them. Patrol, target, escape, engage,
 * skill start and phase messages go through Order, which finds the living monster, brings its AI
 * into the fitting state and then gives the record to the synchronizer. Skill positions and
 * targets go through Aim straight to the skill in progress, either right after its start or from
 * later updates that name the same skill. A message for a monster that is not found alive has no
 * effect.
 */
using System.Collections;
using Shared;
using DataType = ZV.Network.Synchronizer.DataType;
using SizeType = ZParam3.ZParamData_Ziv.SizeType;
using SkillEffectApplyScope = ZParam3.ZParamData_Ziv.SkillEffectApplyScope;

namespace ZV.Logic;

public static partial class WorldSync
{
    public static MonsterRef spawnedMonster(MonsterSpawnData data, bool from_internal)
    {
        // An ID without a row in the design table spawns nothing and gives the null reference.
        if (Design.GetData_Monster(data.ZParamID) is not { } row)
            return MonsterRef.Null;

        var monster = MonsterManager.Instance.spawn(
            (_ID_Monster)row.ID,
            data.UnitIdx,
            Utility.ConvertPos_XZToVector(data.Position),
            data.Direction,
            !from_internal,
            (FactionGroupType)data.FactionGroupType
        );
        // The first state goes straight to the synchronizer, so a monster that spawns as Corpse is
        // given that state too, which receivedMonsterStateChanged would drop.
        monster.InWorld()?.getSynchronizer()?.receive(DataType.Monster_StateChanged, (int)data.State, 0f);
        return monster;
    }

    public static void PlayRespawnFX(MonsterRef? reference)
    {
        if (reference.Living() is not { } monster || !monster.IsShow())
            return;

        // A size outside these three leaves the effect null, and nothing is played.
        var effect = (SizeType)monster.getMonsterData().SizeType switch
        {
            SizeType.Size_Small => Constants.FX_MonterSpawn_Small,
            SizeType.Size_Normal => Constants.FX_MonterSpawn_Normal,
            SizeType.Size_Large => Constants.FX_MonterSpawn_Large,
            _ => null,
        };
        if (effect is not null)
            FXHelper.startFX(effect, monster.getCenter(), eFxLodLevel.High, false);
    }

    public static void receivedMonsterStateChanged(int monster_unit_idx, UnitAIState state) =>
        receivedMonsterStateChanged(UnitManager.Instance.getUnit(monster_unit_idx).asMonster(), state);

    public static void receivedMonsterStateChanged(MonsterRef monster, UnitAIState state)
    {
        // Corpse is not passed on from here, and the other states reach only a living monster.
        if (state != UnitAIState.Corpse)
            monster.Living()?.getSynchronizer()?.receive(DataType.Monster_StateChanged, (int)state, 0f);
    }

    /// <summary>
    /// The values are positional: the last position, the new position, then the time.
    /// </summary>
    public static void receivedMonsterPatrolData(UnitMoveSyncData data) =>
        Order(
            data.UnitIdx,
            UnitAIState.Patrol,
            DataType.Monster_PatrolPointChanged,
            Utility.ConvertPos_XZToVector(data.LastPosition),
            Utility.ConvertPos_XZToVector(data.Position),
            data.TimeMS
        );

    public static void receivedMonsterTargetChanged(int monster_unit_idx, int target_unit_idx)
    {
        // An unknown target drops the whole order, so the monster is not put into Engage either.
        if (UnitWith(target_unit_idx) is { } target)
            Order(monster_unit_idx, UnitAIState.Engage, DataType.Monster_TargetChanged, new UnitRef(target));
    }

    public static void receivedMonsterEscapePosition(int monster_unit_idx, Vector3 position, int timeMs) =>
        Order(
            monster_unit_idx,
            UnitAIState.Escape,
            DataType.Monster_EscapePoint,
            Utility.ConvertPos_XZToVector(position),
            timeMs
        );

    public static void receivedMonsterEngagePosition(MonsterEngagePositionData data) =>
        Order(
            data.MonsterUnitIdx,
            UnitAIState.Engage,
            DataType.Monster_EngagePosition,
            Utility.ConvertPos_XZToVector(data.Position),
            data.TimeMS
        );

    public static void receivedMonsterSkillStart(MonsterEngageAttackData data)
    {
        var position = Utility.ConvertPos_XZToVector(data.Position);
        // The record goes first, because the skill read next is the one in progress after it.
        // Without a current skill the two lists have nowhere to go.
        var monster = Order(
            data.MonsterUnitIdx,
            UnitAIState.Engage,
            DataType.Monster_EngageSkillStart,
            data.SkillZParamID,
            position,
            data.Direction
        );
        if (monster?.getCurrentSkill() is not { } skill)
            return;

        // For this scope the monster is put at the sent position before the list is handed over. A
        // skill without a first effect compares as null, and the monster stays where it is.
        if (
            data.SkillPosLists.Count > 0
            && Skill.Property.FirstEffectOf((int)skill.getID())?.ApplyScope
                == (int)SkillEffectApplyScope.SEAS_TargetPosLine
        )
            monster.setPosition(position);
        Aim(skill, Skill.SyncDataType.ActionPositionList, data.SkillPosLists);
        Aim(skill, Skill.SyncDataType.ActionTargetUnitList, data.TargetUnitIdxLists);
    }

    /// <summary>
    /// The update must name the skill in progress. One that arrives after the monster has turned to
    /// a different skill finds no match in RunningSkill and is dropped, so it cannot aim the wrong
    /// skill.
    /// </summary>
    public static void receivedMonsterSkillUpdatePositions(MonsterEngageAttackData_UpdatePositions data) =>
        Aim(
            RunningSkill(data.MonsterUnitIdx, data.SkillZParamID),
            Skill.SyncDataType.ActionPositionList,
            data.SkillPosLists
        );

    public static void receivedMonsterSkillUpdateTargets(MonsterEngageAttackData_UpdateTargets data) =>
        Aim(
            RunningSkill(data.MonsterUnitIdx, data.SkillZParamID),
            Skill.SyncDataType.ActionTargetUnitList,
            data.TargetUnitIdxLists
        );

    /// <summary>
    /// A phase change also brings the monster into Engage, since Order sets that state first when
    /// the AI is in another.
    /// </summary>
    public static void receivedMonsterPhaseChanged(int monster_unit_idx, int phase) =>
        Order(monster_unit_idx, UnitAIState.Engage, DataType.RaidBoss_PhaseChanged, phase);

    /// <summary>
    /// Changes only the StartDir of the AI, without a record or a change of state. Nothing is
    /// assigned when the monster or its AI is missing.
    /// </summary>
    public static void receivedMonsterSetDirection(int monster_unit_idx, byte direction) =>
        LivingMonster(monster_unit_idx)?.getAI()?.Property.StartDir = Utility.ConvertDir_ByteToVector(direction);

    /// <summary>
    /// Null for a unit that is not living and for one that is not a Monster, which lets callers
    /// chain with a null check.
    /// </summary>
    private static Monster? LivingMonster(int unitIdx) => UnitManager.Instance.getUnit(unitIdx).Living() as Monster;

    private static Skill.Object? RunningSkill(int unitIdx, int skillID) =>
        LivingMonster(unitIdx)?.getCurrentSkill() is { } skill && (int)skill.getID() == skillID ? skill : null;

    /// <summary>Hands a monster a record, having first put its AI in the state that takes such records.</summary>
    private static Monster? Order(int unitIdx, UnitAIState state, DataType type, params object?[] values)
    {
        if (LivingMonster(unitIdx) is not { } monster)
            return null;

        // The state is sent only when it differs, so repeated orders do not set it again. A
        // monster without an AI compares as null, hence as different, and gets the state each
        // time. The cast relies on both enums using the same numbers.
        if (monster.getAI()?.currentStateType() != (AI.HighState.Type)state)
            receivedMonsterStateChanged(new MonsterRef(monster), state);
        // The monster is returned even if it has no synchronizer; null means that no living
        // monster was found.
        monster.getSynchronizer()?.receive(type, values);
        return monster;
    }

    private static void Aim(Skill.Object? skill, Skill.SyncDataType type, IList marks)
    {
        // The list is wrapped as one value and not spread out. An empty list is not sent, so it
        // does not clear earlier marks.
        if (marks.Count > 0)
            skill?.receivedSyncData(type, [marks]);
    }
}
