/*
 * Fronts the chat feature: server connections, incoming messages, channel display and UI
 * callbacks. The methods hand off to NotBuilt and read neither their arguments nor the properties
 * here, so those properties hold only what callers assign. They are reached through the singleton,
 * so a write by one caller is seen by the next.
 */
namespace ZV;

public class ChatManager : Singleton<ChatManager>
{
    public void DisconnectServer(bool isLeaveWorld) => NotBuilt.Call();

    public void TryConnectChatServer(Action<bool>? callback) => NotBuilt.Call();

    public void ReceivedSendResult(Shared.ErrorResult result) => NotBuilt.Call();

    public void ReceivedMessageNormal(long chatIndex, bool isHistory, Shared.ChatData recvChatData) => NotBuilt.Call();

    public void ReceivedMessageGuild(long chatIndex, bool isHistory, Shared.ChatData recvChatData) => NotBuilt.Call();

    public void ReceivedMessageWhisper(string from_hero_name, long from_hero_idx, string content) => NotBuilt.Call();

    public void TryGuildChatHistorySync(long chatIndex) => NotBuilt.Call();

    public void ChatMessageProud(Item item, int contents) => NotBuilt.Call();

    /// <summary>
    /// Starts false and is not changed by any method here, so it keeps whatever a caller last
    /// wrote.
    /// </summary>
    public bool IsGuildChatHistoryWatting { get; set; }

    public void lateUpdate(float delta_time) => NotBuilt.Call();

    public void CleanUnitHeadupDisplayManager() => NotBuilt.Call();

    public void PrepareUnitHeadupDisplayManager() => NotBuilt.Call();

    public void ResetMap() => NotBuilt.Call();

    public void SendJoinArea() => NotBuilt.Call();

    public void TryConnectServer(Action<bool>? callback) => NotBuilt.Call();

    public UI.UnitChatBubbleManager? BubbleManager { get; set; }

    /// <summary>
    /// An out parameter must be assigned before a normal return, so the body stores the NotBuilt
    /// result in it; the other arguments are not read.
    /// </summary>
    public void ReceivedMessageSystem(
        string content,
        ChatMsgType chatMsgType,
        out string convertedProudMessage,
        int uiDepth
    ) => convertedProudMessage = NotBuilt.Value<string>();

    public void ChatMessageProudPassiveCard(int cardInfoID, float valuation, int value1, int value2) => NotBuilt.Call();

    /// <summary>
    /// Starts empty rather than null, and serverPort starts at 0; the connect methods take only a
    /// callback, so an address cannot be passed to them.
    /// </summary>
    public string serverIP { get; set; } = "";

    public int serverPort { get; set; }

    public void Init() => NotBuilt.Call();

    public bool OpenedChatUI { get; set; }

    public bool IsShowChatType(ChatMsgType type) => NotBuilt.Value<bool>();

    public string GetMessageColor(ChatMsgType type) => NotBuilt.Value<string>();

    public string GetChannelString(ChatMsgType type) => NotBuilt.Value<string>();

    public UserChatMessageType GetUserChatMessageType(ref ChatData chatData) => NotBuilt.Value<UserChatMessageType>();

    public void RegisterCallbackMessageReceived(ChatMsgType type, Action<ChatData> callback) => NotBuilt.Call();

    /// <summary>
    /// The caller names both the type and the delegate, as at registration.
    /// </summary>
    public void UnregisterCallbackMessageReceived(ChatMsgType type, Action<ChatData> callback) => NotBuilt.Call();

    public void RegisterCallbackApplySimpleChatOption(Action callback) => NotBuilt.Call();

    public void RegisterCallbackRefreshSimpleChat(Action callback) => NotBuilt.Call();

    /// <summary>
    /// Takes no delegate, so a caller cannot say which registration it means.
    /// </summary>
    public void UnregisterCallbackApplySimpleChatOption() => NotBuilt.Call();

    public void UnregisterCallbackRefreshSimpleChat() => NotBuilt.Call();
}
