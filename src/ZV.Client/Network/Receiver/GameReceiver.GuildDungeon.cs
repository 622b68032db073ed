/*
 * Relays guild raid and guild dungeon messages to Logic.GuildTerritory and Logic.GuildDungeon, and
 * turns the server's guide popups into prompts or raid messages. The dungeon result and the raid
 * opening release a response lock although they are named as notices.
 */
using GameS2C;
using Shared;
using ZV.UI;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_GuildRaidInfo(Error_GuildRaidInfo error, GuildRaidInfo info) =>
        Logic.GuildTerritory.Receive_GuildRaidInfo(error, info);

    public void Send_GuildRaidMessage(byte stage, GuildRaidState state) =>
        Logic.GuildTerritory.Receive_GuildRaidMessage(stage, state);

    public void Send_GuildDungeonRaidResult(GuildDungeonResult result)
    {
        // The lock is keyed by this message's own ID, so the release must keep naming the same
        // message as the handler.
        ResponseLock.Unlock(Common.Send_GuildDungeonRaidResult);
        Logic.GuildDungeon.ReceivedGuildDungeonResult(result);
    }

    public void Send_GuildRaidOpenInfo(GuildDungeonOpenType openType, string heroName, int dungeonID)
    {
        ResponseLock.Unlock(Common.Send_GuildRaidOpenInfo);
        Logic.GuildDungeon.ReceivedGuildRaidOpenInfo(openType, heroName, dungeonID);
    }

    public void Send_ReservedTerritoryEnter() => Logic.GuildTerritory.Send_ReservedTerritoryEnter();

    /// <summary>
    /// Types not listed here are ignored without a prompt or a log entry.
    /// </summary>
    public void Send_ShowGuidePopup(ServerGuidePopupType type)
    {
        switch (type)
        {
            case ServerGuidePopupType.CANNOT_INTO_GUILDTERRITORY_IS_NOT_GUILDMEMBER:
                Prompts.Notice(T_GUILD_TERRITORY_MEMBERS_ONLY);
                break;
            case ServerGuidePopupType.GUILD_LEVEL_SHORTAGE:
                Prompts.Notice(T_GUILD_TERRITORY_LEVEL_TOO_LOW);
                break;
            case >= ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_1
            and <= ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_3:
                var stage = (int)type - (int)ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_1 + 1;
                // The stage counts from one: GUILD_RAID_BOSS_DEATH_MESSAGE_1 gives 0 + 1 = 1, and
                // a type two above it gives 3. This reuses the raid message path, so a boss death
                // looks the same whichever message reports it.
                Send_GuildRaidMessage((byte)stage, GuildRaidState.Dead);
                break;
        }
    }
}
