/*
 * Shows one chat channel at a time from the lines that ChatManager stores, and keeps the list in
 * step with messages as they come in. A tap on a tab leads through ShowTab to Refresh, which
 * empties the list, refills it from LinesOf with pooled lines and leaves the layout to the next
 * update. OnOpenWindowDone registers the callbacks with ChatManager and StopListening takes them
 * back, so a callback added to one needs its match in the other. The channel on display is static
 * and outlives the window.
 */
using static ZV.ChatMsgType;

namespace ZV.UI;

/// <summary>The chat window: one channel's lines at a time, and the means to add to them.</summary>
public sealed partial class WinChatting() : WindowBase(ID, UpdateType.Update), IWindow
{
    private const string SpriteNotReadTag = "SpriteNotReadTag";
    private const int LinesMadeAhead = 100;
    private const int SpareLines = 2;

    /// <summary>
    /// Refresh parks the megaphone area here on the SYSTEM and MEGAPHONE tabs and moves it back on
    /// the others; its active state is not touched.
    /// </summary>
    private static readonly Vector3 _outOfSight = new(10000);
    /// <summary>
    /// The channels that the ALL tab merges. MEGAPHONE is left out, and OnRecvChatMessage skips it
    /// on that tab too, so change both together or a line will show on arrival and vanish at the
    /// next refresh.
    /// </summary>
    private static readonly ChatMsgType[] _gathered = [ALLIANCE, FIELD, WHISPER, PARTY, GUILD, SYSTEM, NOTICE];

    // Each map has a window of its own. A line that was begun on the last one still goes to whom it was meant for.
    private static ChatMsgType _currentDisplayChatType;

    private SceneObject _objTabMegaphone = null!;
    private SceneObject _objTabTotal = null!;
    private SceneObject _objTabAlliance = null!;
    private SceneObject _objTabField = null!;
    private SceneObject _objTabWhisper = null!;
    private SceneObject _objTabGuild = null!;
    private SceneObject _objTabParty = null!;
    private SceneObject _objTabSystem = null!;
    private SceneObject _objSimpleMeagphoneChatArea = null!;
    private SceneObject _objEnableChat = null!;
    private SceneObject _objDisableChat = null!;
    private SceneObject _objTemplateChatDisplayInfo = null!;
    private SceneObject _buttonClose = null!;
    private WigChatListArea _chatListArea = null!;

    private readonly List<ChannelTab> _tabs = [];
    private Pool<ChatDisplayInfo> _poolDisplayInfo = null!;
    private Vector3 _originMeagphoneChatAreaPos;
    /// <summary>
    /// Layout work that waits for the next update. Refresh fills it only when it is empty, so
    /// several refreshes before that update share one layout, with the scroll choice of the first.
    /// </summary>
    private Action? _NeedRefreshChatListAreaCallback;

    public static WinID ID => WinID.Chatting;

    private static ChatManager Chat => ChatManager.Instance;

    /// <summary>
    /// With NONE stored, the next opening falls back to ALLIANCE. A window that is already open is
    /// not redrawn.
    /// </summary>
    public static void ResetTab() => _currentDisplayChatType = NONE;

    /// <summary>
    /// Redraws even if the channel is already the current one, which OnTouchTab would ignore.
    /// Opening the window depends on this, as the remembered channel is then equal to the requested
    /// one.
    /// </summary>
    public void ChangeChatTypeForce(ChatMsgType type)
    {
        SetEnableMegaphone(false);
        ShowTab(type);
    }

    public void RefreshWhisperDestName(string name)
    {
        _chatListArea.SetWhisperMode(_currentDisplayChatType == WHISPER);
        _chatListArea.SetWhisperDestName(name);
    }

    /// <summary>
    /// Hooked to LineDropped of the list area. The line goes back under the window at zero before
    /// it is flagged free, so GetFreeItem can hand it out again for another message.
    /// </summary>
    public void ReturnDisplayInfo(ChatDisplayInfo returnInfo)
    {
        returnInfo.Transform.SetParent(Transform, keepWorldPose: false);
        returnInfo.Transform.LocalPosition = Vector3.Zero;
        _poolDisplayInfo.FlagFreeItem(returnInfo);
    }

    public void ToggleShowChatType(ChatMsgType[] msgTypes)
    {
        Chat.ToggleShowChatType(msgTypes);
        // Only the ALL tab is filtered by these choices, so the other tabs have nothing to redraw.
        if (_currentDisplayChatType == ALL)
            Refresh(true);
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        Chat.RegisterCallbackApplyWinChatOption(() => Arrange(false));
        Chat.RegisterCallbackMessageReceived(ALL, OnRecvChatMessage);
        Chat.RegisterCallbackChatListRepose(() => _chatListArea.Reposition(false));
        ChangeChatTypeForce(_currentDisplayChatType == NONE ? ALLIANCE : _currentDisplayChatType);
        ShowConnection();
        ChatManager.OpenedChatUI = true;
        // Copies the stored filter choices into the toggles without notifying, since nothing is
        // being changed here.
        foreach (var tab in _tabs)
            tab.Filter?.Set(Chat.IsShowChatType(tab.Type), notify: false);
    }

    public override void OnCloseWindow()
    {
        _wigMacroChat.SetShown(false);
        base.OnCloseWindow();
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        StopListening();
        _chatListArea.Clear();
    }

    public override void OnEscapeKeyByListner()
    {
        // Escape closes an open main menu first; the window gets the key only when there is no
        // menu to close.
        if (WigMainMenu.IsMenuOpen && WorldScreen.Menu is { } menu)
            menu.CloseMainMenu();
        else
            base.OnEscapeKeyByListner();
    }

    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() => null;

    public override void update(float elapsed_time)
    {
        ShowConnection();
        OneShot.Run(ref _NeedRefreshChatListAreaCallback);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // MEGAPHONE and ALL pass no filtered types and so get no filter toggle. The SYSTEM toggle
        // switches NOTICE along with it, because the two share a tab.
        AddTab(_objTabMegaphone, MEGAPHONE);
        AddTab(_objTabTotal, ALL);
        AddTab(_objTabAlliance, ALLIANCE, ALLIANCE);
        AddTab(_objTabField, FIELD, FIELD);
        AddTab(_objTabWhisper, WHISPER, WHISPER);
        AddTab(_objTabGuild, GUILD, GUILD);
        AddTab(_objTabParty, PARTY, PARTY);
        AddTab(_objTabSystem, SYSTEM, SYSTEM, NOTICE);
        _buttonClose.OnTap(() => Close());
        // Has to be read before the first Refresh, which may move the area out of sight and so
        // lose the place to return to.
        _originMeagphoneChatAreaPos = _objSimpleMeagphoneChatArea.Transform.LocalPosition;
        SetUpSending();

        _chatListArea.LineDropped = ReturnDisplayInfo;
        ChatDisplayInfo.ColliderPaddingY = 2 * _chatListArea.GetTablePaddingY();
        // The smaller number wins: a display count of 50 gives 52 lines at the start, one of 300
        // gives 100, with the limit then at 302.
        _poolDisplayInfo = new(CreateLine, Math.Min(LinesMadeAhead, Config.ChatDisplayCount + SpareLines));
        _poolDisplayInfo.SetLimitSize(Config.ChatDisplayCount + SpareLines);
    }

    protected override void OnDestroy()
    {
        // A window destroyed while it is still shown has not been through OnCloseWindowDone, so
        // its callbacks are taken back here, unless the manager has gone first.
        if (this.IsShown() && ChatManager.Instance is not null)
            StopListening();
        base.OnDestroy();
    }

    /// <summary>
    /// NOTICE has no tab of its own: its lines belong to SYSTEM, both when a tab is chosen and when
    /// a message arrives.
    /// </summary>
    private static ChatMsgType TabOf(ChatMsgType type) => type == NOTICE ? SYSTEM : type;

    /// <summary>
    /// Merged tabs are sorted by server time, and a missing list counts as empty. The sort is
    /// stable, so at equal times the source order decides: notices at 10 and 30 with system lines
    /// at 20 and 30 give 10, 20, 30 (notice), 30 (system). The inner call with NOTICE takes the
    /// default branch, so the recursion ends after one step.
    /// </summary>
    private static IEnumerable<ChatData> LinesOf(ChatMsgType tab) =>
        tab switch
        {
            ALL => _gathered
                .Where(Chat.IsShowChatType)
                .SelectMany(type => Chat.GetListChatDataInfoWithOutHistroy(type) ?? [])
                .OrderBy(line => line.recvServerTime),
            SYSTEM => LinesOf(NOTICE)
                .Concat(Chat.GetListChatDataInfo(SYSTEM) ?? [])
                .OrderBy(line => line.recvServerTime),
            _ => Chat.GetListChatDataInfo(tab) ?? [],
        };

    private void StopListening()
    {
        Chat.UnregisterCallbackMessageReceived(ALL, OnRecvChatMessage);
        Chat.UnregisterCallbackApplyWinChatOption();
        Chat.UnregisterCallbackChatListRepose();
        ChatManager.OpenedChatUI = false;
    }

    private ChatDisplayInfo CreateLine()
    {
        var line = _objTemplateChatDisplayInfo.CopyAs<ChatDisplayInfo>(Transform);
        line.SceneObject.Name = nameof(ChatDisplayInfo);
        return line;
    }

    private void AddTab(SceneObject node, ChatMsgType type, params ChatMsgType[] filtered)
    {
        node.Part<Label>("LabelButton").Tint = type == ALL ? Formats.White : Chat.GetMessageColor(type);
        node.OnTap(() => OnTouchTab(type), offset: false);
        var filter = filtered.Length > 0 ? node.Part<Toggle>("Filter") : null;
        filter?.SceneObject.OnTap(() => ToggleShowChatType(filtered), offset: false);
        _tabs.Add(
            new(
                type,
                node.Part<Sprite>("SpriteDecoActive"),
                node.Part<Sprite>(SpriteNotReadTag),
                node.Part<Label>("LabelNotReadCount"),
                filter
            )
        );
    }

    private void OnTouchTab(ChatMsgType type)
    {
        if (type != _currentDisplayChatType)
            ShowTab(type);
    }

    private void ShowTab(ChatMsgType type)
    {
        _currentDisplayChatType = TabOf(type);
        foreach (var tab in _tabs)
            tab.Mark.Enabled = tab.Type == _currentDisplayChatType;
        // These two tabs cannot be written to, as Refresh also turns their input off, so the macro
        // panel has no use there.
        if (_currentDisplayChatType is SYSTEM or ALL)
            _wigMacroChat.SetShown(false);
        Refresh(true);
    }

    private void Refresh(bool forceInitScrollPosition)
    {
        _chatListArea.Clear();
        _objSimpleMeagphoneChatArea.Transform.LocalPosition = _currentDisplayChatType is SYSTEM or MEGAPHONE
            ? _outOfSight
            : _originMeagphoneChatAreaPos;
        foreach (var line in LinesOf(_currentDisplayChatType))
            AddNewChatDataToList(line);
        _NeedRefreshChatListAreaCallback ??= () => Arrange(forceInitScrollPosition);

        // Comes after the loop above, because adding a line marks its message as read and the
        // counts should reflect that.
        RefreshNotReadCount();
        SetInputEnableMode(_currentDisplayChatType is not (ALL or SYSTEM));
        RefreshWhisperDestName(Chat.destWhisperHeroName);
        RefreshMegaphone();
        RefreshSendButton();
    }

    private void Arrange(bool showNewest)
    {
        _chatListArea.ApplyLanguageFilter();
        _chatListArea.Reposition(showNewest);
    }

    private void AddNewChatDataToList(ChatData newData)
    {
        var line = _poolDisplayInfo.GetFreeItem();
        line.Init(newData);
        // Being put in the list is what counts as read, whether or not the player scrolls to the
        // line.
        newData.alreadyRead = true;
        line.SetChatData();
        _chatListArea.AddDisplayInfo(line);
    }

    private void OnRecvChatMessage(ChatData recvInfo)
    {
        var type = recvInfo.messageType;
        // The first whisper from someone else picks its sender as the one to answer, but a
        // destination already set is kept. This stands before the IsActive check, so it also
        // happens while the window is inactive.
        if (type == WHISPER && !recvInfo.isMine && string.IsNullOrEmpty(Chat.destWhisperHeroName))
            Chat.SetWhisperHero(recvInfo.refHeroIdx, recvInfo.senderName);
        RefreshWhisperDestName(Chat.destWhisperHeroName);
        if (!IsActive())
            return;

        // The player's own megaphone line coming back shows that it was sent, so megaphone mode
        // ends here.
        if (type == MEGAPHONE && recvInfo.isMine)
        {
            SetEnableMegaphone(false);
            RefreshMegaphone();
            RefreshSendButton();
        }

        if (_currentDisplayChatType == ALL && type == MEGAPHONE)
            return;
        // The ALL tab asks the filter about the exact type, so NOTICE is checked as itself; the
        // other tabs compare by tab, so NOTICE passes on SYSTEM.
        if (_currentDisplayChatType == ALL ? Chat.IsShowChatType(type) : TabOf(type) == _currentDisplayChatType)
        {
            AddNewChatDataToList(recvInfo);
            // A history line is filtered but not laid out here. Other lines are laid out at once,
            // and only the player's own asks to show the newest.
            if (recvInfo.isHistory)
                _chatListArea.ApplyLanguageFilter();
            else
                Arrange(recvInfo.isMine);
        }

        RefreshNotReadCount();
    }

    private void RefreshNotReadCount()
    {
        foreach (var tab in _tabs)
        {
            // ALL repeats lines that other tabs count, so its own count is fixed at 0 and its
            // badge stays hidden.
            var unread = tab.Type == ALL ? 0 : Chat.GetNotReadCount(tab.Type);
            tab.Badge.SetShown(unread > 0);
            tab.Unread.Text = $"{unread}";
        }
    }

    private void ShowConnection()
    {
        var isConnected = Chat.IsEnableChat();
        _objEnableChat.ShowInsteadOf(_objDisableChat, isConnected);
    }

    private sealed record ChannelTab(ChatMsgType Type, Sprite Mark, Sprite Badge, Label Unread, Toggle? Filter);
}
