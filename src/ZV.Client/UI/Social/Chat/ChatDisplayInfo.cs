/*
 * Shows one chat message in one of two looks, chosen by whether the player sent it. Init stores
 * the message and picks the look, and SetChatData then writes the texts and sizes the line;
 * UpdateDate can renew the time alone. Touches on the name or the text count only where they hit a
 * link, and lead to the other hero's menu or to ChatLinks.
 */
using static ZV.ChatManager.UserChatMessageType;

namespace ZV.UI;

/// <summary>One line of the chat window. Its sender's name and its links can be touched.</summary>
public sealed class ChatDisplayInfo : Behaviour
{
    /// <summary>
    /// Added to the height of the printed text to give the height of the whole line.
    /// </summary>
    private const int FrameHeight = 40;
    private const int NameSlack = 5;

    private ChatDisplayUI _mine = null!;
    private ChatDisplayUI _other = null!;
    private ChatData? _currentRecvChatData;

    /// <summary>Closes the gaps between lines, so that a drag there scrolls too.</summary>
    public static float ColliderPaddingY { get; set; }

    /// <summary>
    /// Falls back to the other look while no message is stored.
    /// </summary>
    private ChatDisplayUI _currentChatDisplayUIInfo => _currentRecvChatData is { isMine: true } ? _mine : _other;

    public ChatData? GetChatData() => _currentRecvChatData;

    public long GetChatIndex() => _currentRecvChatData?.chatIndex ?? 0;

    /// <summary>
    /// Day of the month, or -1 without a message, which equals no real day.
    /// </summary>
    public int GetDay() => _currentRecvChatData?.recvServerTime.Day ?? -1;

    /// <summary>
    /// Writes no text; until SetChatData follows, the labels keep what they had.
    /// </summary>
    public void Init(ChatData recvChatData)
    {
        _currentRecvChatData = recvChatData;
        _mine.ShowInsteadOf(_other, recvChatData.isMine);
    }

    public void SetChatData()
    {
        if (_currentRecvChatData is not { } line)
            return;

        // The text has to be set before the size is calculated, because the height comes from the
        // printed text.
        _SetLabel(line);
        UpdateDate();
        _CalculateWidgetSize();
    }

    public void UpdateDate()
    {
        if (_currentRecvChatData is { } line)
            _currentChatDisplayUIInfo.sendTimeLabel.Text = Utility.GetDateTimeStep2(line.recvServerTime);
    }

    public void UpdataWidgetCollider()
    {
        _currentChatDisplayUIInfo.nameLabel.GetComponent<TouchBox>()?.Padding = new(NameSlack / 2f);
        GetComponent<TouchBox>()?.Padding = new(0, ColliderPaddingY / 2);
    }

    protected override void OnCreate()
    {
        // Both looks are hooked once, as Init may switch between them for each message.
        foreach (var ui in (ChatDisplayUI[])[_mine, _other])
        {
            ui.nameLabel.SceneObject.OnTap(_OnClickName, offset: false, sound: false);
            ui.backgroundSprite.SceneObject.OnTap(_OnClickMessage, offset: false, sound: false);
        }
    }

    /// <summary>
    /// The first matching arm wins, so the player's own whisper names its receiver before the
    /// general case for own lines. Only other heroes' names become links, which is what
    /// _OnClickName looks for.
    /// </summary>
    private static string NameOf(ChatData line) =>
        line switch
        {
            { isMine: true, messageType: ChatMsgType.WHISPER } => $"To. {line.destHeroName}",
            { isMine: true } => line.senderName,
            { messageType: ChatMsgType.SYSTEM or ChatMsgType.NOTICE } => "",
            _ => $"[url={ChatManager.heroIDXKey}{line.refHeroIdx}]{line.senderName}[/url]",
        };

    private void _SetLabel(ChatData line)
    {
        var (chat, ui) = (ChatManager.Instance, _currentChatDisplayUIInfo);
        var text = chat.GetUserChatMessageType(ref line) is ItemLink or SpellPatternLink
            ? $"[#u]{line.srcMessage}[/u]"
            : line.srcMessage;
        ui.messageLabel.Text = text.Tinted(chat.GetMessageColor(line.messageType));
        ui.nameLabel.Text = NameOf(line);
        if (Config.ChatNameColor != "")
            ui.nameLabel.Tint = Config.ChatNameColor;
    }

    private void _CalculateWidgetSize()
    {
        var ui = _currentChatDisplayUIInfo;
        // The cast drops the fraction: a printed height of 37.6 gives 37 + 40 = 77. The line
        // itself takes the same height, so that the list leaves room for the whole background.
        ui.backgroundSprite.Height = (int)ui.messageLabel.PrintedSize.Y + FrameHeight;
        GetComponent<Element>()!.Height = ui.backgroundSprite.Height;
    }

    private void _OnClickName()
    {
        // The hero must be known and not the player's own, and the touch must hit the link itself,
        // since the touch box is padded beyond the name.
        if (
            _currentRecvChatData is { refHeroIdx: not 0 } line
            && !IsMyHero(line.refHeroIdx)
            && _currentChatDisplayUIInfo.nameLabel.LinkAt(Pointer.HitPoint) is not null
        )
            Logic.RefreshUI.OtherHeroMenu(line.refHeroIdx, line.senderName, OtherHeroMenu.Pivot.Center);
    }

    private void _OnClickMessage()
    {
        // System lines are left out even if they contain a link; a touch beside a link does
        // nothing.
        if (
            _currentRecvChatData is { messageType: not ChatMsgType.SYSTEM } line
            && _currentChatDisplayUIInfo.messageLabel.LinkAt(Pointer.HitPoint) is { } url
        )
            ChatLinks.Follow(url, line);
    }
}
