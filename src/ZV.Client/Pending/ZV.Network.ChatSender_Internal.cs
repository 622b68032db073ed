/*
 * Implements IChatSender on top of Sender, covering chat entry, messages by audience, the guild
 * chat log and membership changes. Each method forwards to NotBuilt and returns void. Replies can
 * therefore reach the caller only through the nullable callbacks, which some methods lack
 * altogether.
 */
using Shared;

namespace ZV.Network;

public class ChatSender_Internal : Sender, IChatSender
{
    public void ReqEnterChat(
        long accountIdx,
        long heroIdx,
        string heroName,
        byte allianceType,
        int partyUID,
        long guildUID,
        int zoneZParamID,
        byte langaugeType,
        Action<ErrorResult>? resultCallback
    ) => NotBuilt.Call();

    /// <summary>
    /// Takes the same identity data as ReqEnterChat plus a leading serverId, and its callback also
    /// delivers a ChatConfigData.
    /// </summary>
    public void ReqJoin(
        int serverId,
        long accountIdx,
        long heroIdx,
        string heroName,
        byte allianceType,
        int partyUID,
        long guildUID,
        int zoneZParamID,
        byte languageType,
        Action<ErrorResult, ChatConfigData>? resultCallback
    ) => NotBuilt.Call();

    public void ReqChat(ChatType chat_type, ChannelType channel_type, string content) => NotBuilt.Call();

    public void ReqWhisperChat(string to_hero_name, long to_hero_idx, string content) => NotBuilt.Call();

    /// <summary>
    /// allianceType is a long here but a byte in the other methods, so a byte argument widens
    /// silently.
    /// </summary>
    public void SendProud(int serverId, byte systemMessageType, long allianceType, string proudContent) =>
        NotBuilt.Call();

    /// <summary>
    /// This and the four methods after it share one shape: server, recipient key, text and a string
    /// callback. Recipient keys are int or long, so an int guild or hero id also compiles.
    /// </summary>
    public void ReqArea(int serverId, int areaId, string contenet, Action<string>? sendMessageCallback) =>
        NotBuilt.Call();

    public void ReqWhisper(int serverId, long heroIdx, string contenet, Action<string>? sendMessageCallback) =>
        NotBuilt.Call();

    public void ReqAlliance(int serverId, byte alliance, string contenet, Action<string>? sendMessageCallback) =>
        NotBuilt.Call();

    public void ReqParty(int serverId, int partyId, string contenet, Action<string>? sendMessageCallback) =>
        NotBuilt.Call();

    public void ReqGuild(int serverId, long guildId, string contenet, Action<string>? sendMessageCallback) =>
        NotBuilt.Call();

    /// <summary>
    /// Log entries arrive through resultCallback, since the method itself returns nothing.
    /// </summary>
    public void ReqGuildChatLog(
        int serverId,
        long guildId,
        long chatIndex,
        Action<List<ChatLogData>>? resultCallback
    ) => NotBuilt.Call();

    public void SendJoinParty(int serverId, int partyIdx) => NotBuilt.Call();

    /// <summary>
    /// Names no party, in contrast to SendJoinParty; the guild pair follows the same pattern.
    /// </summary>
    public void SendLeftParty(int serverId) => NotBuilt.Call();

    public void SendJoinGuild(int serverId, long guildIdx) => NotBuilt.Call();

    public void SendLeftGuild(int serverId) => NotBuilt.Call();

    public void SendJoinArea(int serverId, int areaId, Guid modeId) => NotBuilt.Call();
}
