/*
 * Delivers guild lists, active skills and guild data to standing callbacks, and the remaining
 * notices to Logic.Guild. The callbacks are static, so they are shared by all receivers and
 * outlive any one of them.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    // Standing subscriptions: the guild's controller fills them, and handlers never clear them.
    public static Action<GuildData>? Send_UpdateGuildDataCallback;
    /// <summary>
    /// The bool is the list message's last flag.
    /// </summary>
    public static Action<List<GuildData>, bool>? Send_GuildListCallback;
    public static Action<List<ActiveBuffData>>? Send_GuildActiveSkillListCallback;

    /// <summary>
    /// The list may come in several messages; last lets the subscriber know when to stop
    /// collecting.
    /// </summary>
    public void Send_GuildList(List<GuildData> guilds, bool last) => Slots.Peek(Send_GuildListCallback)(guilds, last);

    public void Send_GuildActiveSkillList(List<ActiveBuffData> skills) =>
        Slots.Peek(Send_GuildActiveSkillListCallback)(skills);

    public void Send_UpdateGuildData(GuildData guild) => Slots.Peek(Send_UpdateGuildDataCallback)(guild);

    public void SyncGuildSimpleData(int unitIdx, GuildSimpleData guild) =>
        Logic.Guild.SyncGuildSimpleData(unitIdx, guild);

    public void Send_RefreshGuildinfo() => Logic.Guild.SendRefreshGuildinfo();
}
