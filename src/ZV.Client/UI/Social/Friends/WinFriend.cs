/*
 * Shows four lists of heroes in one reusable grid, with search, sorting and gift buttons.
 * Select_Tab empties the grid, swaps in the row template of the tab and hands over to
 * Logic.Friend, which supplies the rows, counts and empty texts through the public methods here.
 * Opening and reconnecting both go through Reload, which selects the remembered tab afresh. The
 * update method only follows the wait before recommendations can be asked for again.
 */
using ZV.Network;

namespace ZV.UI;

/// <summary>Friends, recommended heroes, requests and blocked heroes, a tab each. The controller fills it.</summary>
public sealed class WinFriend() : WindowBase(ID, UpdateType.Update), IConnectListner, IWindow
{
    private const int MaxRequestsCounted = 999;

    private static readonly PacketCheckType[] _throttles =
    [
        PacketCheckType.Friend_ConnectData_Friend,
        PacketCheckType.Friend_ConnectData_Recommand,
        PacketCheckType.Friend_ConnectData_Request,
        PacketCheckType.Friend_ConnectData_Search,
        PacketCheckType.Friend_UserList_Recommand,
    ];

    // Both in the order of the tabs.
    private List<SceneObject> _tabs = [];
    private List<SceneObject> _cellTemplates = [];

    private UIReuseGrid ReuseGrid = null!;
    private Label FriendCountNameLabel = null!;
    private Label FriendCountLabel = null!;
    private Label RequestCountLabel = null!;
    private Label UpdateTimerLabel = null!;
    private TextInput SearchInput = null!;
    private BadgeItem FriendBadge = null!;
    private BadgeItem RequestBadge = null!;
    private SceneObject _noEntries = null!;
    private Label _noEntriesLabel = null!;
    private SceneObject LastplaySortBtn = null!;
    private Sprite LastPlaySortIcon = null!;
    private SceneObject _sendButton = null!;
    private SceneObject _receiveButton = null!;
    private SceneObject _updateButton = null!;
    private SceneObject _confirmButton = null!;

    private string _inputString = "";
    private int? _shownWait;

    public static WinID ID => WinID.Friend;

    /// <summary>
    /// From FRIEND on, the order must match _tabs and _cellTemplates, as both are reached by the
    /// distance from FRIEND: FRIEND is 0 and BLOCK is 3. NONE means that no tab is selected.
    /// </summary>
    public enum TAB_TYPE
    {
        NONE,
        FRIEND,
        RECOMMEND,
        REQUEST,
        BLOCK,
    }

    public TAB_TYPE CurrentTab { get; private set; }

    public void Select_Tab(TAB_TYPE tab)
    {
        if (tab == CurrentTab || tab == TAB_TYPE.NONE)
            return;

        // Concerns the tab being left, so it has to run before CurrentTab changes.
        Logic.Friend.UpdateBadgeData(CurrentTab, false);
        CurrentTab = tab;
        ClearContents();
        ReuseGrid.RemoveCellAll();
        // Set between removing the old cells and InitData, so that the grid is set up again with
        // the row kind of the new tab.
        ReuseGrid.m_ScrollViewPrefab = _cellTemplates[tab - TAB_TYPE.FRIEND];
        ReuseGrid.InitData();
        if (tab == TAB_TYPE.RECOMMEND)
            ResetSearch();
        Logic.Friend.Select_Tab(tab);
    }

    public void ClearContents() => ReuseGrid.Rewind();

    public void AddContentsByList(List<FriendInfo> friends) =>
        RefreshCellDataByHeroIdxList(friends.ConvertAll(friend => friend.HeroIdx));

    public void AddContentsByList(List<Shared.BlockedData> blocks) =>
        RefreshCellDataByHeroIdxList(blocks.ConvertAll(block => block.HeroDisplayData.HIDX));

    /// <summary>Heroes who are listed already keep their order; newcomers go to the end.</summary>
    public void RefreshCellDataByHeroIdxList(List<long> heroIdxList)
    {
        // With 5, 3, 9 listed and 9, 7, 3 given, Intersect keeps 3, 9 in their listed order and
        // Union adds 7, which gives 3, 9, 7. Both are set operations, so a repeated index yields
        // one row.
        var listed = ReuseGrid.GetAllCellData().OfType<FriendCellData>().Select(cell => cell.HeroIdx);
        ReuseGrid.ChangeItem([
            .. listed.Intersect(heroIdxList).Union(heroIdxList).Select(hero => new FriendCellData { HeroIdx = hero }),
        ]);
        AllCellUpdate();
    }

    public void AddContents(long heroIdx) => ReuseGrid.AddItem(new FriendCellData { HeroIdx = heroIdx }, true);

    public void DeleteContents(long heroIdx) =>
        ReuseGrid.RemoveItem(ReuseGrid.GetAllCellData().FindLast(cell => (cell as FriendCellData)?.HeroIdx == heroIdx));

    public void AllCellUpdate() => ReuseGrid.UpdateAllCellData();

    public void UpdateContentsVersionUIs()
    {
        if (CurrentTab == TAB_TYPE.FRIEND)
            AllCellUpdate();
    }

    /// <summary>
    /// Looks at all friends in the container, not just the rows in view. A missing list counts as
    /// no friends, which disables both buttons. Rows call this when their own wait runs out.
    /// </summary>
    public void RefreshGiftButtonUI()
    {
        var friends = Me.FriendContainer.GetFriendInfoList(FriendState.Friend) ?? [];
        _sendButton.SetUsable(
            friends.Exists(friend => friend.SendFriendPointRemainTime < 1),
            ButtonFace.Accent,
            why: friends.Count == 0 ? T_FRIENDWIN_NO_FRIENDS : T_REFUSED_NO_GIFT_TO_SEND
        );
        _receiveButton.SetUsable(
            friends.Exists(friend => friend.IsReceiveAbleFriendPoint),
            ButtonFace.Accent,
            why: T_REFUSED_NOTHING_TO_TAKE
        );
    }

    /// <summary>
    /// Friends and blocked heroes share one caption and one count label, so the later of the two
    /// calls is what shows.
    /// </summary>
    public void SetFriendCount(int count) =>
        ShowCount(T_TEXT_FRIEND_FRIENDCOUNT, count, Holdings.Of(CurrencyType.FriendMember));

    public void SetBlockCount(int count) =>
        ShowCount(T_TEXT_FRIEND_BLOCKCOUNT, count, SharedConstants.MAX_BLOCKED_HERO);

    /// <summary>
    /// 999 is written as it is, 1000 and above as 999+.
    /// </summary>
    public void SetRequestCount(int count) =>
        RequestCountLabel.Text = count > MaxRequestsCounted ? $"{MaxRequestsCounted}+" : $"{count}";

    public void ShowNoFriendLabel() => ShowEmpty(T_FRIENDWIN_NO_FRIENDS);

    public void ShowNoRecommendLabel() => ShowEmpty(T_FRIENDWIN_NO_RECOMMENDED);

    public void ShowNoRequestLabel() => ShowEmpty(T_FRIENDWIN_NO_REQUESTS);

    public void ShowNoSearchLabel() => ShowEmpty(T_FRIENDWIN_NONE_FOUND);

    public void ShowNoBlockLabel() => ShowEmpty(T_FRIENDWIN_NONE_BLOCKED);

    public void HideAllLabel() => _noEntries.SetActive(false);

    public void SetFriendBadge(bool active) => FriendBadge.SetBadge(isNew: active);

    public void SetRequestBadge(bool active) => RequestBadge.SetBadge(isNew: active);

    public void ResetSearch() => SearchInput.Text = _inputString = "";

    /// <summary>
    /// Text over the limit is replaced by the last accepted text. Should that assignment raise
    /// Changed again, the restored text is within the limit and the second call ends in the other
    /// branch.
    /// </summary>
    public void OnChangeInputFieldValue(string text)
    {
        if (Utility.GetStringCount(text) > Config.NickNameLimit)
            SearchInput.Text = _inputString;
        else
            _inputString = text;
    }

    public void OnDisconnectedGameServer() { }

    public void OnReconnectedGameServer()
    {
        // The throttles are lifted before the data is reset, so that waits from before the
        // disconnection do not hold back the new requests.
        Array.ForEach(_throttles, PacketChecker.Instance.UnLock);
        Logic.Friend.ResetFriendData(() =>
        {
            // The answer may come after the window has closed, and then there is nothing to
            // reload.
            if (IsActive())
                Reload();
        });
    }

    public override void OnOpenWindowDone()
    {
        base.OnOpenWindowDone();
        Reload();
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        // CurrentTab is kept on closing, so the next opening returns to the same tab.
        Logic.Friend.UpdateBadgeData(CurrentTab, true);
        ClearContents();
    }

    public override void update(float elapsed_time)
    {
        var remaining = PacketChecker.Instance.GetRemainTime(PacketCheckType.Friend_UserList_Recommand);
        // Null stands for no wait. The label and button are touched only when this value changes,
        // so a second call with 4 left does nothing, while 3 redraws.
        int? wait = remaining > 0 ? (int)remaining : null;
        if (wait == _shownWait)
            return;

        _shownWait = wait;
        UpdateTimerLabel.Text = wait is { } seconds ? Utility.GetRecordTimeStringFromSec(seconds) : "";
        _updateButton.SetUsable(wait is null, why: T_REFUSED_WAIT);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (i, tab) in _tabs.Index())
            tab.HookTab(() => Select_Tab(TAB_TYPE.FRIEND + i));
        _sendButton.OnTap(Logic.Friend.ReqSendGiftAll);
        _receiveButton.OnTap(Logic.Friend.ReqReceiveGiftAll);
        _updateButton.OnTap(Logic.Friend.RecommendListUpdate);
        _confirmButton.OnTap(Search);
        LastplaySortBtn.OnTap(FlipSort, offset: false);
        SearchInput.Changed = OnChangeInputFieldValue;
        SearchInput.Submitted = _ => Search();
    }

    private void Reload()
    {
        var tab = CurrentTab == TAB_TYPE.NONE ? TAB_TYPE.FRIEND : CurrentTab;
        // Select_Tab ignores the tab that is already current; clearing it first makes the same tab
        // load again.
        CurrentTab = TAB_TYPE.NONE;
        Select_Tab(tab);
    }

    private void ShowCount(_ID_TextTable caption, int count, long limit) =>
        (FriendCountNameLabel.Text, FriendCountLabel.Text) = (caption.Text(), Formats.OutOf(count, limit));

    private void ShowEmpty(_ID_TextTable text)
    {
        _noEntries.SetActive(true);
        _noEntriesLabel.Text = text.Text();
    }

    private void Search()
    {
        if (Utility.HasSpecialCharacter(_inputString))
            Prompts.Notice(T_MB_MESSAGE_CANT_CREATE_BADNAME);
        else
            Logic.Friend.ReqSearch(_inputString);
    }

    /// <summary>
    /// The sort direction is kept by the friend container, and its new value picks the icon.
    /// </summary>
    private void FlipSort()
    {
        var friends = Me.FriendContainer;
        LastPlaySortIcon.SpriteName = friends.ChangeLastPlaySort() ? "icon_movemark_2" : "icon_movemark_3";
        // On the block tab the direction and icon still flip, but no list is sorted.
        if (CurrentTab == TAB_TYPE.BLOCK)
            return;

        var state = CurrentTab switch
        {
            TAB_TYPE.RECOMMEND => FriendState.Recommend,
            TAB_TYPE.REQUEST => FriendState.Request,
            _ => FriendState.Friend,
        };
        friends.SortByLastPlay(state);
        // The recommend tab also lists heroes found by a search, who are held under a state of
        // their own, so both lists are sorted.
        if (state == FriendState.Recommend)
            friends.SortByLastPlay(FriendState.Search);
        Logic.Friend.RefreshUI(state, true);
    }
}
