namespace ZV;

// The kinds with no steps of their own: the server counts, and the client only shows it.

/// <summary>Defeat monsters.</summary>
public sealed class Quest_MonsterKill : QuestBase;

/// <summary>Gather what monsters drop.</summary>
public sealed class Quest_MonsterKillCollect : QuestBase;

/// <summary>Defeat a dungeon's boss.</summary>
public sealed class Quest_DungeonBossKill : QuestBase
{
    protected override bool AnnouncesProgress => false;
}

/// <summary>Take items apart.</summary>
public sealed class Quest_ItemDecompose : QuestBase;

/// <summary>Enchant equipment.</summary>
public sealed class Quest_ItemEnchant : QuestBase;

/// <summary>Break equipment's limit.</summary>
public sealed class Quest_ItemBreakLimit : QuestBase;

/// <summary>Promote equipment.</summary>
public sealed class Quest_ItemPromotion : QuestBase;

/// <summary>Sell items.</summary>
public sealed class Quest_ItemSell : QuestBase;

/// <summary>Clear a game mode.</summary>
public sealed class Quest_ModeClear : QuestBase;

/// <summary>Enter a game mode.</summary>
public sealed class Quest_ModeEnter : QuestBase;

/// <summary>Defeat heroes of the other realm.</summary>
public sealed class Quest_EnemyAllianceKill : QuestBase;

/// <summary>Complete daily quests.</summary>
public sealed class Quest_DailyQuestClear : QuestBase
{
    protected override bool AnnouncesProgress => false;
}

/// <summary>Go through a portal.</summary>
public sealed class Quest_PortalMove : QuestBase
{
    protected override bool AnnouncesProgress => false;
}

/// <summary>Use a skill.</summary>
public sealed class Quest_SkillUse : QuestBase;

/// <summary>Use an item.</summary>
public sealed class Quest_ItemUse : QuestBase;
