/*
 * Takes guild notices to the guild, guild war, territory and dungeon logic. The dungeon and quest
 * messages first release the ResponseLock kept under their message ID, so the lock is freed even
 * if the logic then throws. Full guild data goes to a callback in a slot instead, and quest costs
 * and items go to the item logic. Guide popups show a notice or, for a raid boss's death, re-enter
 * the raid message handler.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

// Notices about the guild, its wars, raids and quests.
public sealed partial class GameReceiver
{
    /// <summary>
    /// Peek leaves the callback in its slot, so one registration serves repeated updates. With none
    /// registered, this throws.
    /// </summary>
    public void Send_UpdateGuildData(GuildData guild) => Slots.Peek(Send_UpdateGuildDataCallback)(guild);

    public void SyncGuildSimpleData(int unitIdx, GuildSimpleData guild) =>
        Logic.Guild.SyncGuildSimpleData(unitIdx, guild);

    public void Send_RefreshGuildinfo() => Logic.Guild.SendRefreshGuildinfo();

    public void Send_Apply_Guild_Contents(Guild_Contents contents, bool apply) =>
        Logic.GuildWar.Received_Apply_Guild_Contents(contents, apply);

    public void Send_Matching_Guild_Contents(Guild_Contents contents, Error_GuildWar error) =>
        Logic.GuildWar.Receive_Matching_Guild_Contents(contents, error);

    public void Send_GuildRaidInfo(Error_GuildRaidInfo error, GuildRaidInfo info) =>
        Logic.GuildTerritory.Receive_GuildRaidInfo(error, info);

    public void Send_ReservedTerritoryEnter() => Logic.GuildTerritory.Send_ReservedTerritoryEnter();

    public void Send_GuildRaidMessage(byte stage, GuildRaidState state) =>
        Logic.GuildTerritory.Receive_GuildRaidMessage(stage, state);

    public void Send_GuildDungeonRaidResult(GuildDungeonResult result)
    {
        ResponseLock.Unlock(Common.Send_GuildDungeonRaidResult);
        Logic.GuildDungeon.ReceivedGuildDungeonResult(result);
    }

    public void Send_GuildRaidOpenInfo(GuildDungeonOpenType openType, string heroName, int dungeonID)
    {
        ResponseLock.Unlock(Common.Send_GuildRaidOpenInfo);
        Logic.GuildDungeon.ReceivedGuildRaidOpenInfo(openType, heroName, dungeonID);
    }

    public void Send_GuildQuestList(
        List<GuildQuestData> quests,
        int secondsToReset,
        byte rewardsLeft,
        int season,
        byte distribution
    )
    {
        ResponseLock.Unlock(Common.Send_GuildQuestList);
        Logic.Guild.Receive_GuildQuestList(quests, secondsToReset, rewardsLeft, season, distribution);
    }

    public void Send_GuildQuest_Message(GuildQuestMessage message, int value)
    {
        ResponseLock.Unlock(Common.Send_GuildQuest_Message);
        Logic.Guild.Receive_GuildQuest_Message(message, value);
    }

    public void Send_GuildQuest_UpdateCostNItemDatas(
        List<CostData> costs,
        List<ItemData> items,
        int addedPoints,
        int totalPoints
    )
    {
        ResponseLock.Unlock(Common.Send_GuildQuest_UpdateCostNItemDatas);
        // Currency and items are two separate stores, so both calls are needed to bring the
        // player's holdings up to date.
        Logic.Items.updateCurrency(costs, XRL_ACTION_GUILD_QUEST, 0);
        Logic.Items.updateItems(items, true);
    }

    public void Send_ShowGuidePopup(ServerGuidePopupType type)
    {
        // A type with no case here is ignored without a notice.
        switch (type)
        {
            case ServerGuidePopupType.CANNOT_INTO_GUILDTERRITORY_IS_NOT_GUILDMEMBER:
                UI.Prompts.Notice(T_COMMON_NOTICE, T_GUILD_TERRITORY_MEMBERS_ONLY);
                break;
            case ServerGuidePopupType.GUILD_LEVEL_SHORTAGE:
                UI.Prompts.Notice(T_COMMON_NOTICE, T_GUILD_TERRITORY_LEVEL_TOO_LOW);
                break;
            // The offset from MESSAGE_1 plus one is the stage: MESSAGE_1 gives 1, and the value
            // two above it gives 3. The enum values must therefore stay consecutive and in stage
            // order.
            case >= ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_1
            and <= ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_3:
                var stage = (int)type - (int)ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_1 + 1;
                // Calling the handler directly gives a boss death the same treatment as a raid
                // message with the state Dead.
                Send_GuildRaidMessage((byte)stage, GuildRaidState.Dead);
                break;
        }
    }
}
