/*
 * Holds the last dungeon values passed to SetGuildDungeonInfo, beside an open flag that
 * SetGuildDungeonState sets on its own. Neither call updates the other's part, so a change in both
 * needs both calls.
 */
namespace ZV;

/// <summary>The dungeon that the guild has opened.</summary>
public sealed class GuildDungeonContainer
{
    public const int GUILD_DUNGEON_REWARD_MAX = 2;
    public const int GUILD_DUNGEON_ENTERABLE_LEVEL = 11;

    public int OpenedGuildDungeonID { get; private set; }
    public int RemainTime { get; private set; }
    public int GuildTributePoint { get; private set; }
    public int RewardCount { get; private set; }
    public int EnterCount { get; private set; }
    public bool IsOpen { get; private set; }

    public void SetGuildDungeonInfo(int dungeonID, int remainTime, int tributePoint, int rewardCount, int enterCount)
    {
        OpenedGuildDungeonID = dungeonID;
        RemainTime = remainTime;
        GuildTributePoint = tributePoint;
        RewardCount = rewardCount;
        EnterCount = enterCount;
    }

    public void SetGuildDungeonState(bool openState) => IsOpen = openState;

    /// <summary>
    /// Compares ids only and ignores IsOpen; while no dungeon is opened, asking for id 0 gives
    /// true.
    /// </summary>
    public bool IsOpenedGuildDungeon(int dungeonID) => dungeonID == OpenedGuildDungeonID;

    /// <summary>
    /// Goes by the id, where 0 means none, and not by IsOpen.
    /// </summary>
    public bool AreThereAnyGuildDungeonOpen() => OpenedGuildDungeonID != 0;
}
