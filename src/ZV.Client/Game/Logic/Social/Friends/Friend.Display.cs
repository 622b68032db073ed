/*
 * Draws the friend window's tabs from the container's lists and works out which heroes still count
 * as new. RefreshUI and RefreshBlockUI both go through Fill, which rebuilds or refreshes the cells
 * and then updates the tab badges. A hero is new while missing from the seen list in BadgeManager;
 * UpdateBadgeData overwrites that list when a tab is left.
 */
using ZV.UI;

namespace ZV.Logic;

// The friend window's lists, and the badges for heroes that the player has not seen yet.
public static partial class Friend
{
    private static bool HasNewFriend => HasUnseen(FriendState.Friend, BadgeType.FriendList);
    private static bool HasNewRequest => HasUnseen(FriendState.Request, BadgeType.FriendRequest);

    public static void RefreshUI(FriendState friendState, bool resetScrollPos)
    {
        if (WorldScreen.Main is null)
            Logger.error("친구의 RefreshUI가 호출됬는데 FriendWindow를 가져오는데 실패했다.");
        if (OpenWindow is not { } window)
            return;

        // An earlier draw may have left an empty-list label up, so all are hidden before one is
        // chosen.
        window.HideAllLabel();
        if (Me.FriendContainer.GetFriendInfoList(friendState) is not { } list)
        {
            Logger.error("친구의 RefreshUI가 호출됬는데 FriendContainer에 {0}타입의 데이터가 없다.", friendState);
            return;
        }

        Fill(window, resetScrollPos, HeroesOf(friendState), () => window.AddContentsByList(list));
        // EmptyLabelOf returns the window's method without running it; the second pair of
        // parentheses calls it.
        if (list.Count == 0)
            EmptyLabelOf(window, friendState)();
        if (friendState == FriendState.Request)
            window.SetRequestCount(list.Count);
        window.RefreshGiftButtonUI();
        window.SetFriendCount(Friends.Count);
    }

    public static void RefreshBlockUI(bool resetScrollPos)
    {
        if (OpenWindow is not { } window)
            return;

        var blocked = Me.FriendContainer.GetBlockHeroList();
        window.HideAllLabel();
        // The hero ids serve the refresh path and the callback serves the rebuild path; Fill uses
        // one of them.
        Fill(
            window,
            resetScrollPos,
            blocked.ConvertAll(block => block.HeroDisplayData.HIDX),
            () => window.AddContentsByList(blocked)
        );
        if (blocked.Count == 0)
            window.ShowNoBlockLabel();
        window.SetBlockCount(blocked.Count);
    }

    public static void RefreshBadge() => SetNewBadge(HasNewFriend || HasNewRequest);

    public static void SetNewBadge(bool active) =>
        WorldScreen.Menu?.SetBadge(WinID.Friend, BadgeState.Of(isNew: active));

    /// <summary>The heroes of the tab that was left count as seen.</summary>
    public static void UpdateBadgeData(WinFriend.TAB_TYPE prevTab, bool save)
    {
        // Replacing also forgets heroes who left the list. With 1 and 2 seen and 2 and 3 listed,
        // the seen list becomes 2 and 3, so 1 counts as new on returning.
        if (prevTab == WinFriend.TAB_TYPE.REQUEST)
            BadgeManager.GetDataList(BadgeType.FriendRequest).Replace(HeroesOf(FriendState.Request));
        else if (prevTab == WinFriend.TAB_TYPE.FRIEND)
            BadgeManager.GetDataList(BadgeType.FriendList).Replace(HeroesOf(FriendState.Friend));
        RefreshBadge();
        if (!save)
            return;

        // Both lists are saved, whichever tab was left.
        BadgeManager.SaveData(BadgeType.FriendRequest);
        BadgeManager.SaveData(BadgeType.FriendList);
    }

    /// <summary>
    /// One unseen hero is enough; an empty list gives false.
    /// </summary>
    private static bool HasUnseen(FriendState state, BadgeType seen) =>
        ListOf(state).Exists(friend => !BadgeManager.Contain(seen, friend.HeroIdx));

    private static void RefreshFriendTab()
    {
        if (OpenWindow?.CurrentTab == WinFriend.TAB_TYPE.FRIEND)
            RefreshUI(FriendState.Friend, false);
    }

    private static void RefreshTabBadges(WinFriend window)
    {
        window.SetFriendBadge(HasNewFriend);
        window.SetRequestBadge(HasNewRequest);
    }

    /// <summary>
    /// A rebuild clears the cells and adds them again, while a refresh only hands the ids to the
    /// cells in place. Both end with a cell update and new tab badges.
    /// </summary>
    private static void Fill(WinFriend window, bool rebuild, List<long> heroes, Action addCells)
    {
        if (rebuild)
        {
            window.ClearContents();
            addCells();
        }
        else
        {
            window.RefreshCellDataByHeroIdxList(heroes);
        }
        window.AllCellUpdate();
        RefreshTabBadges(window);
    }

    private static Action EmptyLabelOf(WinFriend window, FriendState state) =>
        state switch
        {
            FriendState.Friend => window.ShowNoFriendLabel,
            FriendState.Recommend => window.ShowNoRecommendLabel,
            FriendState.Request => window.ShowNoRequestLabel,
            _ => window.ShowNoSearchLabel,
        };
}
