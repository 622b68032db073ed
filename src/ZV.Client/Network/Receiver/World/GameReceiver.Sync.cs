/*
 * Hands replicated actions of heroes and monsters to Logic.WorldSync, whose static members are
 * imported and called below by bare name. Hero movement and interaction go through
 * receivedMoveSyncData and skill starts through receivedHeroSkillStartData, with a DataType that
 * tells the shared method which payload it has been given. Monster messages have a method of their
 * own apiece. Nothing is looked up, checked or kept here: unit indices go on as they came, and
 * other numbers are at most cast to enums.
 */
using Shared;
using ZV.Network.Synchronizer;
using static ZV.Logic.WorldSync;

namespace ZV.Network;

// What other heroes and the server's monsters do, passed on to be replayed.
public sealed partial class GameReceiver
{
    /// <summary>
    /// The tag must be changed together with the payload type, as the shared method gets both and
    /// the two have to agree.
    /// </summary>
    public void Sync_HeroSyncData_Prepare(int unitIdx, SyncPrepare data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_Prepare, data);

    public void Sync_HeroSyncData_MoveStart(int unitIdx, SyncMoveStart data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_MoveStart, data);

    public void Sync_HeroSyncData_Move(int unitIdx, SyncMove data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_Move, data);

    public void Sync_HeroSyncData_MoveStop(int unitIdx, SyncMoveStop data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_MoveStop, data);

    public void Sync_HeroSyncData_JumpStart(int unitIdx, SyncJumpStart data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_JumpStart, data);

    public void Sync_HeroSyncData_JumpStop(int unitIdx, SyncJumpStop data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_JumpStop, data);

    public void Sync_HeroSyncData_ApproachStart(int unitIdx, SyncApproachStart data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_ApproachStart, data);

    public void Sync_HeroSyncData_ApproachConvertDash(int unitIdx, SyncApproachConvertDash data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_ApproachConvertDash, data);

    public void Sync_HeroSyncData_ApproachStop(int unitIdx, SyncApproachStop data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_ApproachStop, data);

    public void Sync_HeroSyncData_ChangedStance_BattleToNormal(int unitIdx, SyncChangedStance_BattleToNormal data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_ChangedStance_BattleToNormal, data);

    public void Sync_HeroSyncData_SpecialMoveStart(int unitIdx, SyncSpecialMoveStart data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_SpecialMoveStart, data);

    public void Sync_HeroSyncData_SpecialMoveStop(int unitIdx, SyncSpecialMoveStop data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_SpecialMoveStop, data);

    /// <summary>
    /// Passed on as one event with its own tag, not split into a stop and a move, so both halves
    /// reach the shared method together.
    /// </summary>
    public void Sync_HeroSyncData_SpecialMoveStopAndMove(int unitIdx, SyncSpecialMoveStopAndMove data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_SpecialMoveStopAndMove, data);

    /// <summary>
    /// The interaction messages take the movement path too, under tags named Research: this one
    /// becomes Hero_Research_Normal.
    /// </summary>
    public void Sync_HeroSyncData_InteractionResearch(int unitIdx, SyncInteractionResearch data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_Research_Normal, data);

    public void Sync_HeroSyncData_InteractionDestroy(int unitIdx, SyncInteractionDestroy data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_Research_Destroy, data);

    public void Sync_HeroSyncData_InteractionMount(int unitIdx, SyncInteractionMount data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_Research_Mount, data);

    public void Sync_HeroSyncData_InteractionFinish(int unitIdx, SyncInteractionFinish data) =>
        receivedMoveSyncData(unitIdx, DataType.Hero_Research_Finish, data);

    /// <summary>
    /// The skill start variants differ in payload type and tag, not in handling. A new variant
    /// needs a handler here and a DataType that receivedHeroSkillStartData knows.
    /// </summary>
    public void Sync_HeroSkillStartData_Full(int unitIdx, HeroSkillStartData_Full data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_Full, data);

    public void Sync_HeroSkillStartData_AniIndex(int unitIdx, HeroSkillStartData_AniIndex data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_AniIndex, data);

    public void Sync_HeroSkillStartData_Direction(int unitIdx, HeroSkillStartData_Direction data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_Direction, data);

    public void Sync_HeroSkillStartData_StackCnt(int unitIdx, HeroSkillStartData_StackCnt data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_StackCnt, data);

    public void Sync_HeroSkillStartData_AniIndex_Direction(int unitIdx, HeroSkillStartData_AniIndex_Direction data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_AniIndex_Direction, data);

    public void Sync_HeroSkillStartData_AniIndex_StackCnt(int unitIdx, HeroSkillStartData_AniIndex_StackCnt data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_AniIndex_StackCnt, data);

    public void Sync_HeroSkillStartData_Direction_StackCnt(int unitIdx, HeroSkillStartData_Direction_StackCnt data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_Direction_StackCnt, data);

    public void Sync_HeroSkillStartData_Simple(int unitIdx, HeroSkillStartData_Simple data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_Simple, data);

    /// <summary>
    /// Shares the path of the hero skill starts, so a change to receivedHeroSkillStartData affects
    /// this message as well.
    /// </summary>
    public void Sync_StochasticSkillStart(int unitIdx, StochasticSkill_Start data) =>
        receivedHeroSkillStartData(unitIdx, DataType.Skill_Start_Stochastic, data);

    /// <summary>
    /// The cooldown is addressed by hero index, a long, and not by the unit index that the skill
    /// starts use. The remaining time is passed on in milliseconds, unconverted.
    /// </summary>
    public void Sync_HeroSkillCoolTime(long heroIdx, int skillID, int stack, int maxStack, int remainMs) =>
        receivedHeroSkillCoolTime(heroIdx, (_ID_Skill)skillID, stack, maxStack, remainMs);

    /// <summary>
    /// The unit index alone picks the hero; heroIdx is not passed on.
    /// </summary>
    public void Sync_HeroSkillFinishData(long heroIdx, int unitIdx, HeroSkillFinishData data) =>
        receivedHeroSkillFinish(unitIdx, data);

    /// <summary>
    /// No unit is named, so the called method gets the skill and the reason and must know for
    /// itself whose skill it was.
    /// </summary>
    public void Sync_HeroSkillStart_Failed(int skillID, FAILED_Skill result) =>
        Receive_HeroSkillStart_Failed((_ID_Skill)skillID, result);

    /// <summary>
    /// The cast does not check the range: a byte with no matching UnitAIState is passed on as that
    /// bare number.
    /// </summary>
    public void Send_Monster_State(int unitIdx, byte state) => receivedMonsterStateChanged(unitIdx, (UnitAIState)state);

    public void Send_Monster_Move(UnitMoveSyncData data) => receivedMonsterPatrolData(data);

    /// <summary>
    /// The angle stays a byte here; turning it into a direction is left to the called method.
    /// </summary>
    public void Send_Mob_SetDirection(int unitIdx, byte angle) => receivedMonsterSetDirection(unitIdx, angle);

    public void Send_Monster_ChangeTarget(int unitIdx, int targetIdx) =>
        receivedMonsterTargetChanged(unitIdx, targetIdx);

    public void Send_Monster_Escape(int unitIdx, Vector3 position, int timeMs) =>
        receivedMonsterEscapePosition(unitIdx, position, timeMs);

    /// <summary>
    /// Handled one at a time in list order; an empty list does nothing.
    /// </summary>
    public void Send_Monster_Engage_Position(List<MonsterEngagePositionData> positions) =>
        positions.ForEach(receivedMonsterEngagePosition);

    public void Send_Monster_StartSkill_Server(MonsterEngageAttackData data) => receivedMonsterSkillStart(data);

    public void Send_Monster_UpdatePositionsSkill_Server(MonsterEngageAttackData_UpdatePositions data) =>
        receivedMonsterSkillUpdatePositions(data);

    public void Send_Monster_UpdateTargetsSkill_Server(MonsterEngageAttackData_UpdateTargets data) =>
        receivedMonsterSkillUpdateTargets(data);
}
