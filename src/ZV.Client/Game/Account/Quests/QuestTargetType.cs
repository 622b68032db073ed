namespace ZV;

/// <summary>What a quest asks the hero to do.</summary>
public enum QuestTargetType
{
    None,
    Talk,
    MoveToGimmick,
    MonsterKill,
    MonsterKillCollect,
    GimmickTouch,
    DungeonBossKill,
    ItemDecompose,
    ItemEnchant,
    ItemBreakLimit,
    ItemPromotion,
    ItemSell,
    ModeClear,
    ModeEnter,
    EnemyAllianceKill,
    DailyQuestClear,
    PortalMove,
    SkillUse,
    ItemUse,
    Tutorial,
}
