namespace ZV.UI;

/// <summary>Asks which chat channel a link is posted to.</summary>
public sealed class MessageBoxChatChannelSelect : MessageBox
{
    private List<CheckButtonInfo> _checkButtonInfos = [];
    private CheckButtonInfo? _selectedCheckButton;

    public ChatMsgType ChatMegType => _selectedCheckButton?.msgType ?? ChatMsgType.ALLIANCE;

    /// <summary>Posts a link to the channel that the player chooses.</summary>
    public static void ShowFor(_ID_TextTable title, string question, Action<ChatMsgType> post)
    {
        var box = Prompts.Show<MessageBoxChatChannelSelect>(eMessageBox.ChatChannelSelect, title, question);
        box?.Init();
        box?.SetButtons(() => post(box.ChatMegType));
    }

    public void Init()
    {
        foreach (var channel in _checkButtonInfos)
            channel.button.OnTap(() => Choose(channel), replace: true);
        Choose(_checkButtonInfos[0]);
    }

    private void Choose(CheckButtonInfo chosen)
    {
        _selectedCheckButton = chosen;
        _checkButtonInfos.ForEach(channel => channel.selected.SetActive(channel == chosen));
    }

    /// <summary>One channel, with its button and the mark of being chosen.</summary>
    [Authored]
    public sealed class CheckButtonInfo
    {
        public ChatMsgType msgType;
        public SceneObject button = null!;
        public SceneObject selected = null!;
    }
}
