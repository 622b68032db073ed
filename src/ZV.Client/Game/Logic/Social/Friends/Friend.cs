/*
 * Keeps the lists in Me.FriendContainer in step with the server and the friend window. Data comes
 * in through the Receive methods, which sort heroes into the right list, or through a tab change,
 * where Select_Tab leads to RefreshList. That one draws what is held while a PacketChecker lock
 * runs, and otherwise asks for recommendations or connection data first. The container is changed
 * and sorted before RefreshUI, because the window is drawn from it.
 */
using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>
/// Friends, recommendations, requests and search results: keeps the lists, their window and their badges.
/// </summary>
public static partial class Friend
{
    private static List<FriendInfo> Friends => ListOf(FriendState.Friend);
    /// <summary>
    /// Null while the window is closed, in which case callers change only the data.
    /// </summary>
    private static WinFriend? OpenWindow => WorldScreen.IfOpen<WinFriend>();

    public static void prepare() => Me.FriendContainer.Init();

    public static void Update(float elapsed_time) => Me.FriendContainer.Update(elapsed_time);

    public static WinFriend? GetWinFriendUI() => WorldScreen.Window<WinFriend>();

    public static void Select_Tab(WinFriend.TAB_TYPE tab)
    {
        switch (tab)
        {
            case WinFriend.TAB_TYPE.FRIEND:
                RefreshList(FriendState.Friend);
                break;
            case WinFriend.TAB_TYPE.RECOMMEND:
                RefreshList(FriendState.Recommend);
                break;
            case WinFriend.TAB_TYPE.REQUEST:
                RefreshList(FriendState.Request);
                break;
            case WinFriend.TAB_TYPE.BLOCK:
                RefreshBlockList();
                break;
        }
    }

    public static void RecommendListUpdate()
    {
        if (!PacketChecker.Instance.IsLock(PacketCheckType.Friend_UserList_Recommand))
            _reqRecommendData();
    }

    /// <summary>After a reconnection the world fetches the lists anew, so there is nothing to wait for.</summary>
    public static void ResetFriendData(Action? completeCallback) => completeCallback?.Invoke();

    /// <summary>
    /// Two enums share a name: Shared.FriendState is the state in the server's data, and
    /// FriendState names the client's lists. A state other than Accepted goes to the requests.
    /// </summary>
    public static void ReceiveFriendDataList(List<FriendData> friends)
    {
        foreach (var friend in friends)
            Me.FriendContainer.FriendInfoUpdate(
                friend.FriendState == Shared.FriendState.Accepted ? FriendState.Friend : FriendState.Request,
                friend
            );
    }

    public static void ReceiveRecommendList(List<FriendData> heroes)
    {
        // The old recommendations are emptied first, and heroes who are friends already are left
        // out of the new ones.
        Me.FriendContainer.ResetFriendData(FriendState.Recommend);
        Me.FriendContainer.FriendInfoUpdate(
            FriendState.Recommend,
            heroes.FindAll(hero => !Me.FriendContainer.IsFriend(hero.HeroDisplayData.HIDX))
        );
        RefreshConnections(FriendState.Recommend);
    }

    public static void ReceiveNewFriendInfo(FriendData friend_data)
    {
        var hero = friend_data.HeroDisplayData.HIDX;
        // Who asked the player may have been asked at the same time, and accepts.
        if (friend_data.FriendState == Shared.FriendState.Accepted)
            Me.FriendContainer.DeleteFriendInfo(FriendState.Request, hero);
        // Max stands for a hero who is in neither list.
        var known =
            Me.FriendContainer.IsFriend(hero) ? FriendState.Friend
            : Holds(FriendState.Request, hero) ? FriendState.Request
            : FriendState.Max;
        // A hero already listed keeps that list and only has the data updated: a friend whose data
        // says Requested stays a friend. An accepted request was removed above, so it arrives here
        // as Max and becomes Friend. Max with another state stays Max and is ignored.
        var state = (known, friend_data.FriendState) switch
        {
            (FriendState.Max, Shared.FriendState.Accepted) => FriendState.Friend,
            (FriendState.Max, Shared.FriendState.Requested) => FriendState.Request,
            _ => known,
        };
        if (state == FriendState.Max)
            return;

        Me.FriendContainer.FriendInfoUpdate(state, friend_data);
        Me.FriendContainer.SortByLastPlay(state);
        // A friend or a pending request should no longer be recommended.
        Me.FriendContainer.DeleteFriendInfo(FriendState.Recommend, hero);
        SetNewBadge(known == FriendState.Max);
        if (OpenWindow is not { } window)
            return;

        // These two tabs are redrawn whole, which also updates badges and count. The other tabs
        // keep their cells and get only the badges and, outside the block tab, the friend count.
        if (window.CurrentTab is WinFriend.TAB_TYPE.FRIEND or WinFriend.TAB_TYPE.REQUEST)
        {
            RefreshUI(window.CurrentTab == WinFriend.TAB_TYPE.FRIEND ? FriendState.Friend : FriendState.Request, false);
            return;
        }

        RefreshTabBadges(window);
        if (window.CurrentTab != WinFriend.TAB_TYPE.BLOCK)
            window.SetFriendCount(Friends.Count);
    }

    public static void ReceiveDeleteFriend(long deletedFriendIdx)
    {
        Me.FriendContainer.DeleteFriendInfo(deletedFriendIdx);
        RefreshFriendTab();
    }

    public static void OpenWhisperUI(long heroIdx)
    {
        if (Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is { } friend)
            Whisper(heroIdx, friend.Name);
        else
            Logger.error("오류 - 친구로 등록되지 않은유저에게 귓말시도");
    }

    /// <summary>
    /// Opens the chat on a whisper to that hero; false, after saying why, when one has blocked the other.
    /// </summary>
    public static bool Whisper(long heroIdx, string name)
    {
        // Checked before the chat is touched, so a refusal leaves the whisper target and the open
        // channel as they were.
        if (RefusesBlocked(heroIdx, T_MB_MESSAGE_FRIEND_BLOCK_WHISPER, T_MB_MESSAGE_FRIEND_BLOCK_WHISPER2))
            return false;

        ChatManager.Instance?.SetWhisperHero(heroIdx, name);
        var chat = WorldScreen.IfOpen<WinChatting>() ?? WorldScreen.Open<WinChatting>();
        chat?.ChangeChatTypeForce(ChatMsgType.WHISPER);
        return true;
    }

    public static void InviteFriend(long heroIdx) => Party.RequestInviteToParty(heroIdx, null);

    /// <summary>
    /// The Logic prefix is needed, since plain RefreshUI means this class's own method.
    /// </summary>
    public static void ShowSubMenu(long heroIdx, string name) =>
        Logic.RefreshUI.OtherHeroMenu(heroIdx, name, OtherHeroMenu.Pivot.Center);

    /// <summary>
    /// Each of the four lists has its own lock, so refreshing one does not hold back another.
    /// RefreshList tests the lock that FetchConnections sets, and both must get the type from here.
    /// </summary>
    public static PacketCheckType ConvertPacketTypeByFriendState(FriendState state) =>
        state switch
        {
            FriendState.Friend => PacketCheckType.Friend_ConnectData_Friend,
            FriendState.Recommend => PacketCheckType.Friend_ConnectData_Recommand,
            FriendState.Request => PacketCheckType.Friend_ConnectData_Request,
            FriendState.Search => PacketCheckType.Friend_ConnectData_Search,
            _ => PacketCheckType.None,
        };

    /// <summary>
    /// A missing list becomes a new empty one. Callers can loop over it without a null check, but
    /// changes made to that empty list are lost.
    /// </summary>
    private static List<FriendInfo> ListOf(FriendState state) => Me.FriendContainer.GetFriendInfoList(state) ?? [];

    private static List<long> HeroesOf(FriendState state) => ListOf(state).ConvertAll(friend => friend.HeroIdx);

    private static bool Holds(FriendState state, long heroIdx) =>
        Me.FriendContainer.GetFriendInfo(state, heroIdx) is not null;

    private static void RefreshList(FriendState state)
    {
        // While the lock holds, the tab is drawn from the data already here. Recommendations not
        // yet loaded are asked for; every other case only refreshes connection data.
        if (PacketChecker.Instance.IsLock(ConvertPacketTypeByFriendState(state)))
            RefreshUI(state, true);
        else if (state == FriendState.Recommend && !Me.FriendContainer.InitRecommendData)
            _reqRecommendData();
        else
            RefreshConnections(state);
    }

    /// <summary>
    /// The answer carries only the seconds to lock further requests; the heroes themselves enter
    /// the list through ReceiveRecommendList.
    /// </summary>
    private static void _reqRecommendData() =>
        Server.ReqGetRecommendFriendInfo(
            Prompts.Awaiting<int>(seconds =>
            {
                PacketChecker.Instance.Lock(PacketCheckType.Friend_UserList_Recommand, seconds);
                RefreshUI(FriendState.Recommend, true);
            })
        );

    // A hero of whom the server knows nothing has been deleted.
    private static void RefreshConnections(FriendState state) =>
        FetchConnections(
            state,
            unknown =>
            {
                ListOf(state).RemoveAll(friend => unknown.Contains(friend.HeroIdx));
                Me.FriendContainer.SortByLastPlay(state);
            }
        );

    /// <summary>
    /// Asks where the heroes of a list are. The list is then arranged, given the heroes that got no answer, and shown.
    /// </summary>
    private static void FetchConnections(FriendState state, Action<HashSet<long>> arrange)
    {
        // The ids are fixed when the question is sent, so a hero added while waiting is not
        // mistaken for one without an answer.
        var asked = HeroesOf(state);
        // With nobody to ask about, no request is sent and no lock is set; the redraw shows the
        // empty label.
        if (asked.Count == 0)
        {
            RefreshUI(state, true);
            return;
        }

        Server.ReqGetConnectDatas(
            asked,
            Prompts.Awaiting<List<HeroConnectData>>(connections =>
            {
                PacketChecker.Instance.Lock(ConvertPacketTypeByFriendState(state));
                Me.FriendContainer.ConnectDataUpdate(state, connections);
                // With 1, 2 and 3 asked and 1 and 3 answered, arrange gets 2. It runs before the
                // redraw so that removals and order show.
                arrange([.. asked.Except(connections.Select(connection => connection.HIDX))]);
                RefreshUI(state, true);
            })
        );
    }

    /// <summary>Shows an answer's error.</summary>
    private static bool CheckAnswer(Error_Friend result)
    {
        if (result != Error_Friend.SUCCESS)
            PacketResult.ShowErrorResult(result);
        return result == Error_Friend.SUCCESS;
    }
}
