/*
 * Declares the calls the game can make to the chat server, in two kinds. Those named Req are
 * answered, by a result callback, a send callback or the chat manager. Those named Send are
 * notices without an answer, so a caller cannot learn from them whether they arrived.
 */
using Shared;

namespace ZV.Network;

/// <summary>The chat server's requests.</summary>
public interface IChatSender : ISender
{
    void ReqEnterChat(
        long accountIdx,
        long heroIdx,
        string heroName,
        byte allianceType,
        int partyUID,
        long guildUID,
        int zoneZParamID,
        byte langaugeType,
        Action<ErrorResult>? resultCallback
    );
    /// <summary>
    /// Carries the guild, party and area that decide which lines reach this player; the answer also
    /// brings the chat configuration.
    /// </summary>
    void ReqJoin(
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
    );
    void ReqChat(ChatType chat_type, ChannelType channel_type, string content);
    void ReqWhisperChat(string to_hero_name, long to_hero_idx, string content);
    void SendProud(int serverId, byte systemMessageType, long allianceType, string proudContent);
    /// <summary>
    /// In this call and the other channel calls, sendMessageCallback runs on success only, so do
    /// not rely on it to end a wait.
    /// </summary>
    void ReqArea(int serverId, int areaId, string contenet, Action<string>? sendMessageCallback);
    void ReqWhisper(int serverId, long heroIdx, string contenet, Action<string>? sendMessageCallback);
    void ReqAlliance(int serverId, byte alliance, string contenet, Action<string>? sendMessageCallback);
    void ReqParty(int serverId, int partyId, string contenet, Action<string>? sendMessageCallback);
    void ReqGuild(int serverId, long guildId, string contenet, Action<string>? sendMessageCallback);
    void ReqGuildChatLog(int serverId, long guildId, long chatIndex, Action<List<ChatLogData>>? resultCallback);
    /// <summary>
    /// Needed when the party changes after ReqJoin, which gave the server the first one.
    /// </summary>
    void SendJoinParty(int serverId, int partyIdx);
    void SendLeftParty(int serverId);
    void SendJoinGuild(int serverId, long guildIdx);
    void SendLeftGuild(int serverId);
    void SendJoinArea(int serverId, int areaId, Guid modeId);
}
