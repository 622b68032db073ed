using Shared;
using ZV.Rmi;

namespace ZV.Network;

/// <summary>The chat server of offline play, which echoes every line to its sender.</summary>
public sealed class ChatSender_Internal : Sender, IChatSender
{
    private ChatReceiver _receiver = null!;

    private static string OwnName => MyHeroData.HeroName;

    public override void init(RmiProxy? proxy, IsConnected connected_callback, LoggingCallback logging_callback) =>
        logging_callback("Internal ChatSender Initialized !!!");

    public override void setReceiver(IReceiver receiver) => _receiver = (ChatReceiver)receiver;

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
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            ChatReceiver.ResEnterChatCallback = resultCallback;
            _receiver.ResEnterChat(ErrorResult.SUCCESS);
        });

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
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            ChatReceiver.ResJoinChatCallback = resultCallback;
            _receiver.ResJoin(ErrorResult.SUCCESS, null!);
        });

    public void ReqChat(ChatType chat_type, ChannelType channel_type, string content) =>
        Echo(chat_type, channel_type, content);

    public void ReqWhisperChat(string to_hero_name, long to_hero_idx, string content) =>
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            _receiver.ResWhisperChat(ErrorResult.SUCCESS);
            _receiver.SendWhisperChat(OwnName, 0, content);
        });

    public void ReqArea(int serverId, int areaId, string contenet, Action<string>? sendMessageCallback) =>
        Echo(ChatType.Normal, ChannelType.Field, contenet);

    public void ReqWhisper(int serverId, long heroIdx, string contenet, Action<string>? sendMessageCallback) =>
        Echo(ChatType.Whisper, ChannelType.None, contenet);

    public void ReqAlliance(int serverId, byte alliance, string contenet, Action<string>? sendMessageCallback) =>
        Echo(ChatType.Normal, ChannelType.Alliance, contenet);

    public void ReqParty(int serverId, int partyId, string contenet, Action<string>? sendMessageCallback) =>
        Echo(ChatType.Normal, ChannelType.Party, contenet);

    public void ReqGuild(int serverId, long guildId, string contenet, Action<string>? sendMessageCallback) =>
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            _receiver.ResChat(ErrorResult.SUCCESS, "");
            _receiver.SendGuild(0, OwnLine(ChatType.Normal, ChannelType.Guild, contenet));
        });

    public void ReqGuildChatLog(
        int serverId,
        long guildId,
        long chatIndex,
        Action<List<ChatLogData>>? resultCallback
    ) =>
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            ChatReceiver.ResGuildChatLogCallback = resultCallback;
            _receiver.ResGuildChatLog([]);
        });

    public void SendProud(int serverId, byte systemMessageType, long allianceType, string proudContent) { }

    public void SendJoinParty(int serverId, int partyIdx) { }

    public void SendLeftParty(int serverId) { }

    public void SendJoinGuild(int serverId, long guildIdx) { }

    public void SendLeftGuild(int serverId) { }

    public void SendJoinArea(int serverId, int areaId, Guid modeId) { }

    private static Shared.ChatData OwnLine(ChatType type, ChannelType channel, string content) =>
        new()
        {
            ChatType = type,
            ChannelType = channel,
            FromHIDX = MyHeroData.HIDX,
            FromHeroName = OwnName,
            Content = content,
        };

    private void Echo(ChatType type, ChannelType channel, string content) =>
        CoroutineDelegate.Instance.nextFrame(() =>
        {
            _receiver.ResChat(ErrorResult.SUCCESS, "");
            _receiver.SendChat(OwnLine(type, channel, content));
        });
}
