using static ZV.ChatMsgType;

namespace ZV.UI;

// Typed lines, macros, megaphones and links, and the buttons that offer them.
public sealed partial class WinChatting
{
    private const float MACRO_SEND_BUTTON_LOCK_LIMIT = 3;

    // A count in red, as on a badge, says that there are some.
    private const string TicketsColor = "FF494A";

    private SceneObject _objButtonMacroEnable = null!;
    private SceneObject _objButtonMacroDisable = null!;
    private SceneObject _objButtonMapCoord = null!;
    private SceneObject _objButtonItemLink = null!;
    private SceneObject _objButtonMegaphoneEnable = null!;
    private SceneObject _objButtonMegaphoneDisable = null!;
    private SceneObject _objExistMegaphoneIcon = null!;
    private SceneObject _objNotExistMegaphoneIcon = null!;
    private Label _lableEnableMegaphoneCount = null!;
    private Label _lableDisableMegaphoneCount = null!;
    private WigMacroChat _wigMacroChat = null!;

    private FloodGuard _floodGuard = null!;
    private bool _isEnableMegaphone;

    private static int Tickets => Holdings.CountOf(ChatManager.megaphoneTicketItemID);

    /// <summary>In a guild's occupation war only the guild channel is open.</summary>
    private static bool IsOccupationBlock =>
        ModeType == GameMode.Type.RVROccupy && Me.GuildWarContainer is { IsGuildOccupyMode: true };

    /// <param name="index">The general macro that the text is, or -1 for the player's own words.</param>
    public void OnContentSubmit(string? inputedContent, int index)
    {
        if (string.IsNullOrEmpty(inputedContent))
            return;
        if (Chat.IsBan())
        {
            Chat.TellBan();
            return;
        }

        if (_floodGuard.Count(Time.LocalNow))
            Chat.SetBan();
        var text = index < 0 ? Chat.ConvertValidContents(inputedContent) : inputedContent;
        var channel = _isEnableMegaphone ? MEGAPHONE : _currentDisplayChatType;
        Action<string> sent = target => Report(channel, target, text);
        switch (channel)
        {
            case MEGAPHONE when _isEnableMegaphone:
                Chat.ChatMessageMegaphone(text, true, index, sent);
                break;
            case ALLIANCE:
                Chat.ChatMessageNormal(text, true, index, sent);
                break;
            case FIELD:
                Chat.ChatMessageField(text, true, index, sent);
                break;
            case WHISPER:
                Chat.ChatMessageWhisper(text, true, index, sent);
                break;
            case GUILD:
                Chat.ChatMessageGuild(text, true, index, sent);
                break;
            case PARTY:
                Chat.ChatMessageParty(text, true, index, sent);
                break;
        }
    }

    public void OnContentSubmitFromMacro(int index, string contents)
    {
        OnContentSubmit(contents, index);
        _wigMacroChat.LockAllSendButton();
        Postpone(MACRO_SEND_BUTTON_LOCK_LIMIT, _wigMacroChat.ReleaseAllSendButton);
    }

    public void SetEnableMegaphone(bool isEnableMegaphone)
    {
        _isEnableMegaphone = isEnableMegaphone;
        _chatListArea.SetEnableMegaphone(isEnableMegaphone);
    }

    public void RefreshMegaphone()
    {
        var count = Tickets;
        _lableEnableMegaphoneCount.Text = _lableDisableMegaphoneCount.Text = $"x {count}";
        _lableEnableMegaphoneCount.Tint = count > 0 ? TicketsColor : Formats.White;
        _objExistMegaphoneIcon.SetActive(count > 0);
        _objNotExistMegaphoneIcon.SetActive(count < 1);
    }

    private static void Report(ChatMsgType channel, string targetUserId, string text)
    {
        if (ZaltMain.PlayerInfo is not { } player)
            return;

        var channelName = channel switch
        {
            MEGAPHONE => "喇叭",
            ALLIANCE => "联盟",
            FIELD => "地区",
            WHISPER => "悄悄话",
            PARTY => "队伍",
            GUILD => "公会",
            _ => "",
        };
        var (user, name, role) =
            channel == WHISPER ? (targetUserId, Chat.destWhisperHeroName, $"{Chat.destWhisperHeroIdx}") : ("", "", "");
        ChatLogMonitoringManager.Instance?.SendChatLog(
            Main.LoginAuthKey,
            player.Wq_ServerId,
            player.Wq_RoleName,
            player.Wq_RoleId,
            Network.Setting.PublicIP,
            channelName,
            user,
            name,
            role,
            text
        );
    }

    private static void OnTouchMapCoord()
    {
        if (!InOpenZone || !Logic.Map.IsOurAllianceMap() || Here is not { } world || MyHero is not { } hero)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_IMPOSSIBLE_MOVE);
            return;
        }

        var place = ChatManager.ConvertPositionLinkString(world.CurrentMapResourceID, hero.getPosition());
        MessageBoxChatChannelSelect.ShowFor(
            T_WINDOW_CHAT_POSITION_LINK_CHANNEL_SELECT_TITLE,
            T_WINDOW_CHAT_POSITION_LINK_CHANNEL_SELECT_DESC.Text(place),
            channel => Chat.SendPositionLink(world.CurrentMapResourceID, hero.getPosition(), channel)
        );
    }

    private void SetUpSending()
    {
        _floodGuard = new(Constant(_ID_ShareConstant.CHAT_BAN_COUNT), Constant(_ID_ShareConstant.CHAT_BAN_TIME));
        _chatListArea.SetCallbackContentSubmit(OnContentSubmit);
        _objButtonMacroEnable.OnTap(OnTouchMacro);
        _objButtonMapCoord.OnTap(OnTouchMapCoord);
        _objButtonItemLink.OnTap(OnTouchItemLink);
        _objButtonMegaphoneEnable.OnTap(OnTouchMegaphone, sound: false);
    }

    private void SetInputEnableMode(bool inputEnable)
    {
        var hasBag = inputEnable && !InInfinityTower;
        _objButtonMapCoord.SetUsable(inputEnable, why: T_REFUSED_NO_CHANNEL);
        _objButtonItemLink.SetUsable(hasBag, why: inputEnable ? T_REFUSED_NOT_HERE : T_REFUSED_NO_CHANNEL);
        _objButtonMegaphoneEnable.ShowInsteadOf(_objButtonMegaphoneDisable, hasBag);
    }

    private void RefreshSendButton()
    {
        var tab = _currentDisplayChatType;
        var isOpen = tab == GUILD || !IsOccupationBlock;
        var hasChannel = tab is MEGAPHONE or ALL ? _isEnableMegaphone : tab != SYSTEM;
        var mayTalk = isOpen && !(tab == PARTY && Here?.CurrentMapInfo?.GameModeType == GameMode.Type.OutLawField);
        _chatListArea.SetEnableInputAndSend(
            mayTalk && tab is not (ALL or SYSTEM),
            mayTalk && hasChannel,
            (Shared.ChatState)MyHeroData.ChatState
        );
        RefreshMacroButton(hasChannel, isOpen);
    }

    private void RefreshMacroButton(bool hasChannel, bool isOpen)
    {
        _objButtonMacroEnable.ShowInsteadOf(_objButtonMacroDisable, hasChannel && isOpen);
        if (!hasChannel)
            _wigMacroChat.SetShown(false);
    }

    private void OnTouchMacro()
    {
        _wigMacroChat.SetShown(true);
        _wigMacroChat.InitMacroWidget();
    }

    private void OnTouchMegaphone()
    {
        if (Tickets < 1)
        {
            OnTouchDisableMegaphone();
            return;
        }

        SetEnableMegaphone(!_isEnableMegaphone);
        RefreshSendButton();
    }

    private void OnTouchDisableMegaphone() =>
        Prompts.Ask(T_COMMON_NOTICE, T_WINDOW_CHAT_NOT_ENOUGH_MEGAPHONE_TICKET, GoBuyTickets);

    private void GoBuyTickets()
    {
        Close();
        Enum.TryParse<_ID_ShopBase>(Config.MegaphoneShopID, out var shop);
        Logic.Shop.OpenAt((int)shop, Config.MegaphoneShopTabIndex, Logic.Shop.CashShopIndex);
    }

    private void OnTouchItemLink()
    {
        Close();
        WorldScreen.Window(WinID.Bag)?.addOpenCallback(Logic.Items.OnOpenBagWindowForWeapon);
        WorldScreen.Menu?.OpenMainMenu(WinID.Bag, 0);
    }
}
