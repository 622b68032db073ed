namespace ZV;

/// <summary>
/// Who keeps a unit out of target searches. The values lie far below the buff ids, which share their table.
/// </summary>
public enum UnitExcludeKey
{
    None = int.MinValue,
    GameModeEnd,
    EnemyInSafeZone,
    HighState_Spawn,
    HighState_Deactivate_Remote,
    SpecialMove,
    SKILL_Meruem_TeleportAttack,
    SKILL_Beast_RampageAttack,
    SKILL_Beast_RockAttack,
    SKILL_SoulAbyss_RushAttack,
    SKILL_SoulAbyss_AmbushAttack,
    SKILL_SoulAbyss_PhantomStrike,
    SKILL_SoulAbyss_Teleport,
    SKILL_FleshGolem_Summon,
    SKILL_GodScrap_Guillotine,
    SKILL_IronJaw_JumpAttack,
    SKILL_IronJaw_MoveTo,
    SKILL_IronJaw_MultiRush,
    SKILL_Brand,
    RTT_Unit,
}
