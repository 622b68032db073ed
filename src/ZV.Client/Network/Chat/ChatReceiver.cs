/*
 * Turns the chat server's messages into calls on the chat manager, the notice feed and the
 * callbacks of waiting requests. init hooks a handler to each message of the stub. ChatSender
 * stores a request's callback in a static slot here; the matching answer releases the response
 * lock, takes the callback out of its slot and runs it. There is one slot per kind of answer and
 * no request id, so this pairing relies on the lock letting one request of a kind run at a time.
 */
using ChatS2C;
using Shared;
using ZV.Rmi;

namespace ZV.Network;

/// <summary>
/// Receives the chat server's messages. A handler answers false when nobody is there to show the message.
/// </summary>
public sealed class ChatReceiver : IReceiver
{
    public static Action<ErrorResult>? ResEnterChatCallback;
    public static Action<ErrorResult, ChatConfigData>? ResJoinChatCallback;
    public static Action<string>? ResSendChatcallback;
    public static Action<List<ChatLogData>>? ResGuildChatLogCallback;

    public void init(RmiStub? stub, LoggingCallback logging_callback, LoggingCallback logging_error_callback)
    {
        // Without a stub nothing is hooked up. The cast below demands the chat stub and throws for
        // another type.
        if (stub is null)
            return;

        var s2c = (Stub)stub;
        s2c.ResEnterChat = (_, _, result) => ResEnterChat(result);
        s2c.ResChat = (_, _, result, code) => ResChat(result, code);
        s2c.SendChat = (_, _, line) => SendChat(line);
        s2c.ResWhisperChat = (_, _, result) => ResWhisperChat(result);
        s2c.SendWhisperChat = (_, _, name, heroIdx, content) => SendWhisperChat(name, heroIdx, content);
        s2c.SendSystemChat = (_, _, content) => SendSystemChat(content);
        s2c.SendSystemChatOnlyChatWindow = (_, _, content) => SendSystemChatOnlyChatWindow(content);
        s2c.Res_Join = (_, _, result, config) => ResJoin(result, config);
        s2c.Send_Guild = (_, _, index, line) => SendGuild(index, line);
        s2c.Send_GuildChatIndx = (_, _, index) => SendGuildChatIndx(index);
        s2c.Res_GuildChatLog = (_, _, lines) => ResGuildChatLog(lines);
    }

    public void setSender(ISender sender) { }

    public bool ResEnterChat(ErrorResult result)
    {
        // The lock goes first, so a callback that sends the next request of this kind does not
        // find it still held by this one.
        ResponseLock.Unlock(Common.ResEnterChat);
        Slots.Take(ref ResEnterChatCallback)(result);
        return true;
    }

    public bool ResJoin(ErrorResult result, ChatConfigData config)
    {
        ResponseLock.Unlock(Common.Res_Join);
        Slots.Take(ref ResJoinChatCallback)(result, config);
        return true;
    }

    public bool ResGuildChatLog(List<ChatLogData> lines)
    {
        ResponseLock.Unlock(Common.Res_GuildChatLog);
        Slots.Take(ref ResGuildChatLogCallback)(lines);
        return true;
    }

    public bool ResChat(ErrorResult result, string csCode)
    {
        ResponseLock.Unlock(Common.ResChat);
        // Taken before any test, so that a failed send or an absent chat manager cannot leave the
        // callback behind for a later answer. The slot may be empty, since ReqChat shares this
        // answer but stores no callback.
        var callback = Slots.TryTake(ref ResSendChatcallback);
        if (!ToChat(chat => chat.ReceivedSendResult(result)))
            return false;

        // The chat manager hears of every result, the sender's callback only of a success, with
        // the code the server returned.
        if (result == ErrorResult.SUCCESS)
            callback?.Invoke(csCode);
        return true;
    }

    public bool ResWhisperChat(ErrorResult result)
    {
        // Answers ReqWhisperChat only. A line sent with ReqWhisper is answered through ResChat.
        ResponseLock.Unlock(Common.ResWhisperChat);
        return ToChat(chat => chat.ReceivedSendResult(result));
    }

    public bool SendChat(Shared.ChatData line) => ToChat(chat => chat.ReceivedMessageNormal(0, false, line));

    public bool SendWhisperChat(string fromHeroName, long fromHIDX, string content) =>
        ToChat(chat => chat.ReceivedMessageWhisper(fromHeroName, fromHIDX, content));

    public bool SendGuild(long chatIndex, Shared.ChatData line) =>
        ToChat(chat => chat.ReceivedMessageGuild(chatIndex, false, line));

    public bool SendGuildChatIndx(long chatIndex) => ToChat(chat => chat.TryGuildChatHistorySync(chatIndex));

    public bool SendSystemChat(string content) => ShowNotice(content, onNoticeLine: true);

    public bool SendSystemChatOnlyChatWindow(string content) => ShowNotice(content, onNoticeLine: false);

    internal static bool ShowNotice(string content, bool onNoticeLine)
    {
        // The feed belongs to the current scene object and may be absent; the notice is then
        // dropped and not kept for later.
        if (Here?.SystemMsgDeliverer is not { } feed)
            return false;

        feed.PushNoticeMessageFromServer(content, "", true, onNoticeLine, Config.SystemMessageRemainTime_FromServer);
        return true;
    }

    /// <summary>
    /// Tests Exists before touching Instance, so a message that arrives without a chat manager is
    /// answered with false.
    /// </summary>
    private static bool ToChat(Action<ChatManager> deliver)
    {
        if (!ChatManager.Exists)
            return false;

        deliver(ChatManager.Instance);
        return true;
    }
}
