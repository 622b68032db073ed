using Shared;

namespace ZV;

// Filters what arrives, and keeps it by channel.
public sealed partial class ChatManager
{
    private readonly Dictionary<ChatMsgType, List<ChatData>> _recvChatDataDict = [];

    public void ReceivedMessageNormal(long chatIndex, bool isHistory, Shared.ChatData recvChatData)
    {
        var channel = ChannelOf(recvChatData);
        if (channel == ChatMsgType.NONE || IsRefused(recvChatData.FromHIDX, channel))
            return;

        var line = CreateLine(channel, recvChatData.Content);
        (line.refHeroIdx, line.senderName) = (recvChatData.FromHIDX, PlayerText.Literal(recvChatData.FromHeroName));
        (line.chatIndex, line.isHistory) = (chatIndex, isHistory);
        line.isMine = IsMyHero(line.refHeroIdx);
        line.alreadyRead = line.isMine || isHistory;
        AddPlayerLine(line);
    }

    public void ReceivedMessageGuild(long chatIndex, bool isHistory, Shared.ChatData recvChatData)
    {
        _chatSeverGuildChatHistoryMaxIndex = Math.Max(_chatSeverGuildChatHistoryMaxIndex, chatIndex);
        ReceivedMessageNormal(chatIndex, isHistory, recvChatData);
    }

    public void ReceivedMessageWhisper(string from_hero_name, long from_hero_idx, string content)
    {
        if (IsRefused(from_hero_idx, ChatMsgType.WHISPER))
            return;

        Logger.debug("recv whisper:{0} {1} {2}", from_hero_name, from_hero_idx, content);
        var line = CreateLine(ChatMsgType.WHISPER, content);
        (line.refHeroIdx, line.senderName) = (from_hero_idx, PlayerText.Literal(from_hero_name));
        AddPlayerLine(line);
    }

    /// <param name="convertedProudMessage">
    /// The text as it is kept: a notice may be a boast that had to be put into words.
    /// </param>
    public void ReceivedMessageSystem(
        string content,
        ChatMsgType chatMsgType,
        out string convertedProudMessage,
        int uiDepth = Constants.DEPTH_WORLD_MAIN
    )
    {
        var line = CreateLine(chatMsgType, content);
        line.UIDepth = uiDepth;
        if (chatMsgType == ChatMsgType.NOTICE)
            ConvertProudContentsToSystemMessage(ref line);
        convertedProudMessage = line.srcMessage;
        if (!string.IsNullOrEmpty(line.srcMessage))
            AddLine(line);
    }

    /// <summary>The kept list itself, oldest first.</summary>
    public List<ChatData>? GetListChatDataInfo(ChatMsgType type) => _recvChatDataDict.GetValueOrDefault(type);

    public List<ChatData>? GetListChatDataInfoWithOutHistroy(ChatMsgType type) =>
        GetListChatDataInfo(type)?.FindAll(line => !line.isHistory);

    public ChatData? GetChatDataFromHeroIdx(ChatMsgType type, long heroIdx) =>
        GetListChatDataInfo(type)?.Find(line => line.refHeroIdx == heroIdx);

    public int GetNotReadCount(ChatMsgType type) =>
        type == ChatMsgType.SYSTEM
            ? Unread(ChatMsgType.SYSTEM).Count() + Unread(ChatMsgType.NOTICE).Count()
            : Unread(type).Count(PassesLanguageFilter);

    /// <summary>The player reads the language that a line is written in.</summary>
    public static bool PassesLanguageFilter(ChatData line)
    {
        var isKnown = Options.TranslateLanguageType(line.languageType, out var language);
        return (Config.LanguageFilter & (1 << (int)language)) != 0
            || (!isKnown && line.languageType == Config.MyLanguageCode);
    }

    internal static ChatData CreateLine(ChatMsgType channel, string content) =>
        new()
        {
            messageType = channel,
            srcMessage = content,
            recvServerTime = Time.LocalNow,
            recvClientTime = Time.UtcNow,
            languageType = Options.TransCurLanguageTypeToISO639Code(),
        };

    private static ChatMsgType ChannelOf(Shared.ChatData line) =>
        (line.ChatType, line.ChannelType) switch
        {
            (ChatType.Megaphone, _) => ChatMsgType.MEGAPHONE,
            (ChatType.Whisper, _) => ChatMsgType.WHISPER,
            (ChatType.Normal, ChannelType.Party) => ChatMsgType.PARTY,
            (ChatType.Normal, ChannelType.Guild) => ChatMsgType.GUILD,
            (ChatType.Normal, ChannelType.Alliance) => ChatMsgType.ALLIANCE,
            (ChatType.Normal, _) => ChatMsgType.FIELD,
            _ => ChatMsgType.NONE,
        };

    // A line that is still under way when the world is left finds no block list, and nobody to read it.
    private static bool IsRefused(long sender, ChatMsgType channel) =>
        Me.FriendContainer?.IsBlockedHero(sender) != false
        || (
            channel == ChatMsgType.WHISPER
            && Logic.Heroes.CheckGameOptionType(sender, GameOptionType.Option_Game_Whisper)
        );

    private IEnumerable<ChatData> Unread(ChatMsgType type) =>
        GetListChatDataInfo(type)?.Where(line => !line.alreadyRead) ?? [];

    private void AddPlayerLine(ChatData line)
    {
        if (line.messageType == ChatMsgType.WHISPER)
        {
            if (line.isMine)
                line.destHeroName = destWhisperHeroName;
            else if (destWhisperHeroName == "")
                SetWhisperHero(line.refHeroIdx, line.senderName);
        }
        if (ParseUserChatMessage(line))
            AddLine(line);
    }

    private void AddLine(ChatData line)
    {
        AddNewChatData(line);
        Notification(line.messageType, line);
    }

    private void AddNewChatData(ChatData line)
    {
        if (GetListChatDataInfo(line.messageType) is not { } lines)
            return;

        // Lines of other channels have no number, and each guild has numbers of its own.
        var isOlder = line.isHistory && lines is [var first, ..] && first.chatIndex > line.chatIndex;
        lines.Insert(isOlder ? 0 : lines.Count, line);
        if (lines.Count >= Config.ChatDisplayCount)
            lines.RemoveAt(0);
        if (line.isHistory)
            return;

        var all = _recvChatDataDict[ChatMsgType.ALL];
        all.Add(line);
        if (all.Count > Config.ChatDisplayCount)
            all.RemoveAt(0);
    }

    private void Notification(ChatMsgType type, ChatData line)
    {
        // A listener may add or remove listeners.
        var listeners = _recvMsgCallbackDict.GetValueOrDefault(type);
        for (var i = 0; i < listeners?.Count; i++)
            listeners[i](line);

        if (type == ChatMsgType.MEGAPHONE)
            SoundHelper.startSound(Constants.MEGAPHON_SOUND_NAME);
        if (type != ChatMsgType.ALL)
            Notification(ChatMsgType.ALL, line);
    }
}
