using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_GuildList(List<GuildData> guilds, bool last) => Slots.Peek(Send_GuildListCallback)(guilds, last);

    public void Send_GuildActiveSkillList(List<ActiveBuffData> skills) =>
        Slots.Peek(Send_GuildActiveSkillListCallback)(skills);

    public void Send_UpdateGuildData(GuildData guild) => Slots.Peek(Send_UpdateGuildDataCallback)(guild);

    public void SyncGuildSimpleData(int unitIdx, GuildSimpleData guild) =>
        Logic.Guild.SyncGuildSimpleData(unitIdx, guild);

    public void Send_RefreshGuildinfo() => Logic.Guild.SendRefreshGuildinfo();

    public void Send_ReservedTerritoryEnter() => Logic.GuildTerritory.Send_ReservedTerritoryEnter();

    public void Send_ShowGuidePopup(ServerGuidePopupType type)
    {
        switch (type)
        {
            case ServerGuidePopupType.CANNOT_INTO_GUILDTERRITORY_IS_NOT_GUILDMEMBER:
                UI.Prompts.Notice(T_GUILD_TERRITORY_MEMBERS_ONLY);
                break;
            case ServerGuidePopupType.GUILD_LEVEL_SHORTAGE:
                UI.Prompts.Notice(T_GUILD_TERRITORY_LEVEL_TOO_LOW);
                break;
            case >= ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_1
            and <= ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_3:
                var stage = (int)type - (int)ServerGuidePopupType.GUILD_RAID_BOSS_DEATH_MESSAGE_1 + 1;
                Send_GuildRaidMessage((byte)stage, GuildRaidState.Dead);
                break;
        }
    }
}
