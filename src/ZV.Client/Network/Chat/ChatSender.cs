/*
 * Sends chat requests and notices through the RMI proxy. A request passes through Request with the
 * id of the answer it waits for, and ChatReceiver releases that id when the answer comes.
 * Callbacks go into the static slots of ChatReceiver, from where the answer takes them. The lines
 * to an area, hero, alliance, party or guild share SendLine and thus one answer and one slot.
 * Notices about joining or leaving call the proxy directly and leave nothing to wait for.
 */
using ChatS2C;
using Shared;

namespace ZV.Network;

/// <summary>Sends the chat manager's requests. Notices, which have no answer, leave without any test.</summary>
public sealed class ChatSender : MessageSender<ChatC2S.Proxy>, IChatSender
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
    ) =>
        Request(
            Common.ResEnterChat,
            () =>
            {
                // Stored inside the action, not before Request, so a request that is held back
                // does not replace the callback of the one still waiting.
                ChatReceiver.ResEnterChatCallback = resultCallback;
                _c2s.ReqEnterChat(
                    Server,
                    Reliable,
                    new()
                    {
                        AIDX = accountIdx,
                        HIDX = heroIdx,
                        HeroName = heroName,
                        AllianceType = allianceType,
                    }
                );
            }
        );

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
    ) =>
        Request(
            Common.Res_Join,
            () =>
            {
                ChatReceiver.ResJoinChatCallback = resultCallback;
                // The audience tells the server where this player belongs: guild, party, area,
                // alliance and language. Later changes of party, guild or area are told by the
                // Send notices below, without joining again.
                var audience = new AudienceData
                {
                    AIDX = accountIdx,
                    HIDX = heroIdx,
                    GIDX = guildUID,
                    PIDX = partyUID,
                    AreaID = zoneZParamID,
                    HeroName = heroName,
                    AllianceType = allianceType,
                    LanguageType = languageType,
                };
                _c2s.Req_Join(Server, Reliable, serverId, audience);
            }
        );

    /// <summary>
    /// Waits for the same answer as the lines sent by SendLine, so the two block each other. It
    /// stores no callback; the result reaches the chat manager alone.
    /// </summary>
    public void ReqChat(ChatType chat_type, ChannelType channel_type, string content) =>
        Request(Common.ResChat, () => _c2s.ReqChat(Server, Reliable, chat_type, channel_type, content));

    /// <summary>
    /// Has an answer of its own, so unlike ReqWhisper it does not wait for lines on other channels.
    /// </summary>
    public void ReqWhisperChat(string to_hero_name, long to_hero_idx, string content) =>
        Request(Common.ResWhisperChat, () => _c2s.ReqWhisperChat(Server, Reliable, to_hero_name, to_hero_idx, content));

    /// <summary>
    /// A notice: no lock is taken and no result comes back. Its allianceType is a long, where the
    /// other calls use a byte.
    /// </summary>
    public void SendProud(int serverId, byte systemMessageType, long allianceType, string proudContent) =>
        _c2s.SendProud(Server, Reliable, serverId, systemMessageType, allianceType, proudContent);

    /// <summary>
    /// The callback runs only when the server accepts the line, and gets the code from the answer;
    /// a refusal is shown by the chat manager instead.
    /// </summary>
    public void ReqArea(int serverId, int areaId, string contenet, Action<string>? sendMessageCallback) =>
        SendLine(sendMessageCallback, () => _c2s.Req_Area(Server, Reliable, serverId, areaId, contenet));

    /// <summary>
    /// Addresses the receiver by hero index alone, while ReqWhisperChat also sends the name.
    /// </summary>
    public void ReqWhisper(int serverId, long heroIdx, string contenet, Action<string>? sendMessageCallback) =>
        SendLine(sendMessageCallback, () => _c2s.Req_Whisper(Server, Reliable, serverId, heroIdx, contenet));

    public void ReqAlliance(int serverId, byte alliance, string contenet, Action<string>? sendMessageCallback) =>
        SendLine(sendMessageCallback, () => _c2s.Req_Alliance(Server, Reliable, serverId, alliance, contenet));

    public void ReqParty(int serverId, int partyId, string contenet, Action<string>? sendMessageCallback) =>
        SendLine(sendMessageCallback, () => _c2s.Req_Party(Server, Reliable, serverId, partyId, contenet));

    public void ReqGuild(int serverId, long guildId, string contenet, Action<string>? sendMessageCallback) =>
        SendLine(sendMessageCallback, () => _c2s.Req_Guild(Server, Reliable, serverId, guildId, contenet));

    public void ReqGuildChatLog(
        int serverId,
        long guildId,
        long chatIndex,
        Action<List<ChatLogData>>? resultCallback
    ) =>
        Request(
            Common.Res_GuildChatLog,
            () =>
            {
                // The lines come back as a list through this slot. chatIndex goes to the server
                // unchanged, so its meaning is settled between the caller and the server.
                ChatReceiver.ResGuildChatLogCallback = resultCallback;
                _c2s.Req_GuildChatLog(Server, Reliable, serverId, guildId, chatIndex);
            }
        );

    /// <summary>
    /// The server learned the party from ReqJoin; this keeps it up to date when the party changes
    /// afterwards.
    /// </summary>
    public void SendJoinParty(int serverId, int partyIdx) => _c2s.Send_JoinParty(Server, Reliable, serverId, partyIdx);

    public void SendLeftParty(int serverId) => _c2s.Send_LeftParty(Server, Reliable, serverId);

    public void SendJoinGuild(int serverId, long guildIdx) => _c2s.Send_JoinGuild(Server, Reliable, serverId, guildIdx);

    public void SendLeftGuild(int serverId) => _c2s.Send_LeftGuild(Server, Reliable, serverId);

    public void SendJoinArea(int serverId, int areaId, Guid modeId) =>
        _c2s.Send_JoinArea(Server, Reliable, serverId, areaId, modeId);

    // The channels share one answer, so only one line is under way at a time.
    private void SendLine(Action<string>? callback, Action send) =>
        Request(
            Common.ResChat,
            () =>
            {
                // Set just before the line leaves, so the slot holds the callback of the line
                // whose answer comes next. A null callback clears the slot.
                ChatReceiver.ResSendChatcallback = callback;
                send();
            }
        );
}
