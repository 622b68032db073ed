/*
 * Keeps the newest chat lines and rebuilds the whole text whenever one arrives or the chat options
 * change. OnStart registers with ChatManager for the kinds in _enableChatMsgTypes, and Remove
 * takes the same registrations back. The filters run when the text is drawn and not when a line is
 * stored, so a changed option also acts on lines already kept.
 */
namespace ZV.UI;

/// <summary>The latest chat lines. A touch opens the chat window.</summary>
public class WigSimpleChatArea(UpdateType type) : Widget(type)
{
    private const int KeptLines = 10;

    private readonly List<ChatData> _chat_data_list = [];
    private SceneObject _objChatInputButton = null!;
    private TextList _textList = null!;
    private List<ChatMsgType> _enableChatMsgTypes = [];

    public WigSimpleChatArea()
        : this(UpdateType.None) { }

    public virtual void OnChatTextReceived(ChatData data)
    {
        if (data.isHistory)
            return;

        _chat_data_list.Add(data);
        // The eleventh line pushes out the oldest. Lines hidden by the filters count too, so fewer
        // than ten may be visible.
        if (_chat_data_list.Count > KeptLines)
            _chat_data_list.RemoveAt(0);
        UpdateChatArea();
    }

    public void UpdateChatArea()
    {
        var shown = _chat_data_list.Where(line =>
            ChatManager.Instance.IsShowChatType(line.messageType) && ChatManager.PassesLanguageFilter(line)
        );
        _textList.Clear();
        _textList.Add(string.Join('\n', shown.Select(Format)));
    }

    public void OnTouchChatInputButton()
    {
        if (WorldScreen.Window(WinID.Chatting) is not { } window)
            return;

        window.addCallbacks(_ => ChatManager.OpenedChatUI = true, _ => ChatManager.OpenedChatUI = false);
        window.Open();
    }

    public void OnSelect(bool selected)
    {
        // Selecting disables the joypad and stops the current control. Deselecting enables the
        // joypad again but does not resume what was stopped.
        WorldScreen.Controls?.SetEnableJoypad(!selected);
        if (selected)
            Control?.stop();
    }

    public override void Remove()
    {
        base.Remove();
        if (ChatManager.Instance is not { } chat)
            return;

        // The kinds and the method must match those registered in OnStart, so the list has to stay
        // unchanged in between. An override of OnChatTextReceived is covered, as the delegate
        // binds to the virtual method.
        _enableChatMsgTypes.ForEach(kind => chat.UnregisterCallbackMessageReceived(kind, OnChatTextReceived));
        chat.UnregisterCallbackApplySimpleChatOption();
        chat.UnregisterCallbackRefreshSimpleChat();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objChatInputButton.OnTap(OnTouchChatInputButton, offset: false);
        _textList.Clear();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (ChatManager.Instance is not { } chat)
            return;

        _enableChatMsgTypes.ForEach(kind => chat.RegisterCallbackMessageReceived(kind, OnChatTextReceived));
        chat.RegisterCallbackApplySimpleChatOption(UpdateChatArea);
        chat.RegisterCallbackRefreshSimpleChat(UpdateChatArea);
    }

    private static string Format(ChatData line)
    {
        var chat = ChatManager.Instance;
        var color = chat.GetMessageColor(line.messageType);
        // These kinds carry the channel's name in place of a sender, and one colour covers the
        // whole line.
        if (line.messageType is ChatMsgType.SYSTEM or ChatMsgType.NOTICE)
            return $"[{chat.GetChannelString(line.messageType)}] {line.srcMessage}".Tinted(color);

        var nameColor = line.isMine ? Config.MiniChatMyNameColor : Config.MiniChatOtherNameColor;
        if (nameColor == "")
            nameColor = color;
        var text =
            chat.GetUserChatMessageType(ref line) == ChatManager.UserChatMessageType.ItemLink
                ? $"[#u]{line.srcMessage}[/u]"
                : line.srcMessage;
        // Name and text are tinted separately, so the sender's name can have a colour of its own.
        return $"[[FF]{line.senderName}[FF]]".Tinted(nameColor) + $" {text}".Tinted(color);
    }
}
