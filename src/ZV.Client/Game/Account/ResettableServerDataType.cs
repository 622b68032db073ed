namespace ZV;

/// <summary>The server data that is loaded again on every map change.</summary>
public enum ResettableServerDataType
{
    Quest,
    Party,
    OpenEvent,
    DailyResetTime,
    ChattiingServer,
    ShopMission,
    TimeKey,
    CollaboEvent,
    InfinityTowerClearInfo,
    DungeonClear,
    EventProb,
    GuildQuest,
    Max,
}
