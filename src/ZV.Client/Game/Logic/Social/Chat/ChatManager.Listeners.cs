using System.Collections;

namespace ZV;

// The widgets that listen, and the channels that they show.
public sealed partial class ChatManager
{
    private readonly Dictionary<ChatMsgType, List<Action<ChatData>>> _recvMsgCallbackDict = [];
    private BitArray showChatType = new((int)ChatMsgType.Max, true);
    private Action? _simple_chat_option_callback;
    private Action? _win_chat_option_callback;
    private Action? _chat_list_repose_callback;
    private Action? _refreshSimpleChatCallback;

    public void RegisterCallbackMessageReceived(ChatMsgType type, Action<ChatData> callback)
    {
        if (_recvMsgCallbackDict.TryGetValue(type, out var listeners) && !listeners.Contains(callback))
            listeners.Add(callback);
    }

    public void UnregisterCallbackMessageReceived(ChatMsgType type, Action<ChatData> callback) =>
        _recvMsgCallbackDict.GetValueOrDefault(type)?.Remove(callback);

    public void RegisterCallbackApplySimpleChatOption(Action callback) => _simple_chat_option_callback ??= callback;

    public void UnregisterCallbackApplySimpleChatOption() => _simple_chat_option_callback = null;

    public void ApplySimpleChatOption() => _simple_chat_option_callback?.Invoke();

    public void RegisterCallbackApplyWinChatOption(Action callback) => _win_chat_option_callback ??= callback;

    public void UnregisterCallbackApplyWinChatOption() => _win_chat_option_callback = null;

    public void ApplyWinChatOption() => _win_chat_option_callback?.Invoke();

    public void RegisterCallbackRefreshSimpleChat(Action callback) => _refreshSimpleChatCallback ??= callback;

    public void UnregisterCallbackRefreshSimpleChat() => _refreshSimpleChatCallback = null;

    public void RefreshSimpleChat() => _refreshSimpleChatCallback?.Invoke();

    public void RegisterCallbackChatListRepose(Action callback) => _chat_list_repose_callback = callback;

    public void UnregisterCallbackChatListRepose() => _chat_list_repose_callback = null;

    public void ChatListRepose() => _chat_list_repose_callback?.Invoke();

    public bool IsShowChatType(ChatMsgType type) => showChatType[(int)type];

    public void ToggleShowChatType(params ChatMsgType[] types)
    {
        foreach (var type in types)
            showChatType[(int)type] ^= true;
        ApplySimpleChatOption();
    }

    /// <summary>Drops the channels' listeners, as the next map's widgets register afresh. The lines stay.</summary>
    public void ResetMap()
    {
        foreach (var listeners in _recvMsgCallbackDict.Values)
            listeners.Clear();
    }
}
