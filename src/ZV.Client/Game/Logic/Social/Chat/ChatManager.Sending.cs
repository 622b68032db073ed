using Shared;
using ZV.UI;

namespace ZV;

// The player's own lines. With isNormal the message is typed or macro text; otherwise it is a finished line, such as a
// link.
public sealed partial class ChatManager
{
    private const int Typed = -1;

    private string _sendedMessage = "";
    private ChatMsgType _sendedMsgType;

    public long destWhisperHeroIdx { get; private set; }
    public string destWhisperHeroName { get; private set; } = "";

    /// <summary>Local time until which the player may not chat.</summary>
    public DateTime banTime { get; private set; }

    private static WinChatting? ChatWindow => WorldScreen.Window<WinChatting>();

    public void SetWhisperHero(long heroIdx, string name) =>
        (destWhisperHeroIdx, destWhisperHeroName) = (heroIdx, name);

    public bool IsBan() => banTime >= Time.LocalNow;

    public DateTime GetBadTime() => banTime;

    public void SetBan()
    {
        banTime = Time.LocalNow.AddSeconds(Utility.FullSeconds(Constant(_ID_ShareConstant.CHAT_BAN_KEEP_TIME)));
        TellBan();
    }

    public void ChatMessageNormal(
        string msg,
        bool isNormal,
        int index = Typed,
        Action<string>? sendMessageCallback = null
    ) =>
        Say(
            ChatMsgType.ALLIANCE,
            msg,
            isNormal,
            index,
            line => Sender.ReqAlliance(SelectServerID, MyRealm, line, sendMessageCallback)
        );

    public void ChatMessageField(
        string msg,
        bool isNormal,
        int index = Typed,
        Action<string>? sendMessageCallback = null
    ) =>
        Say(
            ChatMsgType.FIELD,
            msg,
            isNormal,
            index,
            line => Sender.ReqArea(SelectServerID, CurrentMapID, line, sendMessageCallback)
        );

    public void ChatMessageMegaphone(
        string msg,
        bool isNormal,
        int index = Typed,
        Action<string>? sendMessageCallback = null
    ) => Say(ChatMsgType.MEGAPHONE, msg, isNormal, index, line => sendMegaphoneMessage(line, sendMessageCallback));

    public void ChatMessageWhisper(
        string msg,
        bool isNormal,
        int index = Typed,
        Action<string>? sendMessageCallback = null
    )
    {
        // The player may turn to somebody else before the line leaves.
        var target = destWhisperHeroIdx;
        if (target == 0)
            Prompts.Notice(T_WINDOW_CHAT_NOT_EXIST_DEST_WHISPER_USER);
        else
            Say(
                ChatMsgType.WHISPER,
                msg,
                isNormal,
                index,
                line => Sender.ReqWhisper(SelectServerID, target, line, sendMessageCallback)
            );
    }

    /// <summary>False when the player has no guild.</summary>
    public bool ChatMessageGuild(
        string msg,
        bool isNormal,
        int index = Typed,
        Action<string>? sendMessageCallback = null
    )
    {
        var guild = MyGuildIdx;
        if (guild < 1)
        {
            Prompts.Notice(T_WINDOW_CHAT_NOT_JOIN_GUILD);
            return false;
        }

        Say(
            ChatMsgType.GUILD,
            msg,
            isNormal,
            index,
            line => Sender.ReqGuild(SelectServerID, guild, line, sendMessageCallback)
        );
        return true;
    }

    /// <summary>False when the player has no party.</summary>
    public bool ChatMessageParty(
        string msg,
        bool isNormal,
        int index = Typed,
        Action<string>? sendMessageCallback = null
    )
    {
        if (MyPartyEntry is not { partyIDX: var party })
        {
            Prompts.Notice(T_WINDOW_CHAT_NOT_JOIN_PARTY);
            return false;
        }

        Say(
            ChatMsgType.PARTY,
            msg,
            isNormal,
            index,
            line => Sender.ReqParty(SelectServerID, party, line, sendMessageCallback)
        );
        return true;
    }

    /// <summary>A megaphone costs a ticket, so it goes to the game server.</summary>
    public void sendMegaphoneMessage(string content, Action<string>? sendMessageCallback) =>
        Server.ReqMegaphone(
            content,
            (result, items, costs) =>
            {
                ReceivedSendResult(result);
                Logic.Items.updateItems(items, false);
                Logic.Items.updateCurrency(costs, XRL_ACTION_MEGAPHONE);
                if (result != ErrorResult.SUCCESS)
                    return;

                if (UseWebsocket)
                    sendChannelMessage(ChatType.Megaphone, ChannelType.Alliance, _sendedMessage);
                sendMessageCallback?.Invoke("");
            }
        );

    public void ReceivedSendResult(ErrorResult result)
    {
        switch (result)
        {
            case ErrorResult.FAILED_NOT_EXIST_CHAT_USER:
                Prompts.Notice(T_WINDOW_CHAT_NOT_EXIST_DEST_WHISPER_USER);
                SetWhisperHero(0, "");
                ChatWindow?.RefreshWhisperDestName("");
                break;
            case ErrorResult.FAILED_BLOCKED_HERO:
                Prompts.Notice(T_MB_FRIEND_TITLE_BLOCK2, T_MB_MESSAGE_FRIEND_BLOCK_WHISPER2);
                break;
            case ErrorResult.FAILED_CHAT_BAN:
                SetBan();
                break;
        }
    }

    public string ConvertValidContents(string contents)
    {
        Utility.CheckBadWords(contents, false, out var masked);
        return masked;
    }

    public void TellBan() => Prompts.Tell(T_SYSTEM_MESSAGE_CHAT_BAN2, (int)(banTime - Time.LocalNow).TotalSeconds);

    private static string PlainLine(string message, int macro) =>
        LineOf(UserChatMessageType.Noraml)
            .Add(languageTypeKey, Utility.CheckLanguageCode(Device.Language.TwoLetterISOLanguageName))
            .Add(generalChatMacroKey, macro)
            .Add(normalMessageKey, message)
            .ToString();

    private static ChatFields LineOf(UserChatMessageType kind) =>
        new ChatFields().Add(userChatMessageTypeKey, (int)kind);

    private void Say(ChatMsgType channel, string message, bool isNormal, int macro, Action<string> request) =>
        WhenConnected(
            () =>
            {
                var line = isNormal ? PlainLine(message, macro) : message;
                (_sendedMsgType, _sendedMessage) = (channel, line);
                // Who types fast on a slow line loses nothing.
                Network.ResponseLock.Insist(() => request(line));
            },
            () => Prompts.Notice(T_SYSTEM_MESSAGE_CHAT_BAN)
        );
}
