namespace ZV.Network.Synchronizer;

/// <summary>The kinds of synchronisation record. The members ending in None and Max only bound their groups.</summary>
public enum DataType
{
    None = -1,

    Hero_None,
    Hero_Prepare,
    Hero_MoveStart,
    Hero_Move,
    Hero_MoveStop,
    Hero_JumpStart,
    Hero_JumpStop,
    Hero_ApproachStart,
    Hero_ApproachConvertDash,
    Hero_ApproachStop,
    Hero_ChangedStance_BattleToNormal,
    Hero_SpecialMoveStart,
    Hero_SpecialMoveStop,
    Hero_SpecialMoveStopAndMove,
    Hero_Research_Normal,
    Hero_Research_Destroy,
    Hero_Research_Mount,
    Hero_Research_Finish,
    Hero_Max,

    Monster_None = 100,
    Monster_PatrolPointChanged,
    Monster_StateChanged,
    Monster_TargetChanged,
    Monster_EngagePosition,
    Monster_EngageSkillStart,
    Monster_EscapePoint,
    Monster_Max,

    RaidBoss_None = 200,
    RaidBoss_PhaseChanged,
    RaidBoss_Max,

    Skill_None = 300,
    Skill_Start,
    Skill_Start_Full,
    Skill_Start_AniIndex,
    Skill_Start_Direction,
    Skill_Start_StackCnt,
    Skill_Start_AniIndex_Direction,
    Skill_Start_AniIndex_StackCnt,
    Skill_Start_Direction_StackCnt,
    Skill_Start_Simple,
    Skill_Start_Stochastic,
    Skill_Finish,
    Skill_Max,
}
