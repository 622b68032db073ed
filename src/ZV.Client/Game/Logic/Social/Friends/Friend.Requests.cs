/*
 * Covers searching for heroes, sending and answering friend requests, and deleting friends.
 * Sending goes through Request, which runs RequestableCheck locally before asking the server; its
 * callers decide how their list changes. The other actions make their own checks, ask the server,
 * then change Me.FriendContainer and redraw the list concerned, in that order, since the window
 * draws what the container holds.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Finding, making and ending friendships.
public static partial class Friend
{
    private const int ShortestSearch = 2;

    public static void RequestFriendByRecommend(long heroIdx) => RequestListed(FriendState.Recommend, heroIdx, "추천");

    public static void RequestFriendBySearch(long heroIdx) => RequestListed(FriendState.Search, heroIdx, "검색한");

    /// <summary>
    /// For a hero met outside the friend window's lists, so the name comes from the caller. The
    /// hero stays in the container on success and is dropped on a block or an error.
    /// </summary>
    public static void RequestFriendToOtherHero(long heroIdx, string name)
    {
        Request(
            heroIdx,
            Drop,
            succeeded =>
            {
                if (succeeded)
                    Prompts.Tell(T_MESSAGE_FRIEND_REQUEST, name);
                else
                    Drop();
            }
        );

        // The server also refuses a request to somebody who is a friend already, and who stays on the list.
        void Drop()
        {
            if (!Me.FriendContainer.IsFriend(heroIdx))
                Me.FriendContainer.DeleteFriendInfo(heroIdx);
            OpenWindow?.AllCellUpdate();
        }
    }

    /// <summary>
    /// Says why a request cannot be sent. The callback hears of the reasons that lie with the other hero.
    /// </summary>
    public static bool RequestableCheck(long heroIdx, Action<Error_Friend>? resultCallback)
    {
        // The first reason that fits wins. When each has blocked the other, the player is told of
        // their own block and the callback is not called. The player's own full list is also kept
        // from the callback.
        if (Me.FriendContainer.IsBlockedHero(heroIdx))
            Prompts.Tell(T_MB_MESSAGE_FRIEND_BLOCK_FRIEND_ADD);
        else if (Me.FriendContainer.IsBlockedMe(heroIdx))
            Refuse(Error_Friend.FAILED_BLOCKED_HERO);
        else if (Me.FriendContainer.IsFullFriend())
            Prompts.Tell(T_MB_MESSAGE_FRIEND_ACCEPT_MAXFRIENDLIMIT);
        else if (Holds(FriendState.Request, heroIdx))
            Refuse(Error_Friend.FAILED_ALREADY_ACCEPTED);
        else
            return true;
        return false;

        void Refuse(Error_Friend reason)
        {
            PacketResult.ShowErrorResult(reason);
            resultCallback?.Invoke(reason);
        }
    }

    /// <summary>
    /// Here friendState is the list the player accepted from; it is the one cleaned and redrawn
    /// afterwards.
    /// </summary>
    public static void AcceptFriend(long heroIdx, FriendState friendState)
    {
        // Checked locally first, so a full list costs no request to the server.
        if (Me.FriendContainer.IsFullFriend())
        {
            Prompts.Tell(T_MB_MESSAGE_FRIEND_ACCEPT_MAXFRIENDLIMIT);
            return;
        }

        Server.ReqAcceptFriendRequest(
            heroIdx,
            Prompts.Awaiting<Error_Friend>(result =>
            {
                // The other hero's list is full, so the request is kept and can be accepted later.
                if (result == Error_Friend.FAILED_NUMBER_OF_FRIENDS_OVER)
                {
                    Prompts.Tell(T_MB_MESSAGE_FRIEND_ACCEPT_MAXFRIEND_TARGET);
                    return;
                }

                if (CheckAnswer(result))
                {
                    // The hero is moved before sorting so that the new friend is placed in order
                    // as well.
                    Me.FriendContainer.ChangeFriendState(FriendState.Request, FriendState.Friend, heroIdx);
                    Me.FriendContainer.SortByLastPlay(FriendState.Friend);
                    Me.FriendContainer.DeleteFriendInfo(friendState, heroIdx);
                }
                else
                {
                    Me.FriendContainer.DeleteFriendInfo(heroIdx);
                }
                RefreshUI(friendState, false);
            })
        );
    }

    public static void DeclineFriend(long heroIdx)
    {
        if (Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is not { } hero)
            return;

        Prompts.Ask(
            T_MB_FRIEND_TITLE_DECLINE,
            $"{hero.Name} {T_MB_MESSAGE_FRIEND_DECLINE.Text()}",
            () =>
                Server.ReqDeclineFriendRequest(
                    heroIdx,
                    Prompts.Awaiting<Error_Friend>(result =>
                    {
                        // The result only decides whether an error is shown; the request leaves
                        // the list either way.
                        CheckAnswer(result);
                        Me.FriendContainer.DeleteFriendInfo(FriendState.Request, heroIdx);
                        RefreshUI(FriendState.Request, false);
                    })
                ),
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );
    }

    public static void DeleteFriend(long heroIdx)
    {
        // The daily limit comes first, so at the limit the player gets that error whoever the hero
        // is. The last branch can use the friend's name because the one before it has ruled out
        // null.
        if (Me.FriendContainer.TodayDeleteCount >= ShareConstants.MAX_DELETE_FRIEND_PER_DAILY)
            PacketResult.ShowErrorResult(Error_Friend.FAILED_DAILY_DELETE_FRIEND_BEYOND);
        else if (Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is not { } friend)
            Logger.error("친구삭제 - 인덱스:{0}의 친구정보를 계정에서 찾을수 없다.", heroIdx);
        else
            Prompts.Ask(
                T_MB_FRIEND_TITLE_DELETE,
                T_MB_MESSAGE_FRIEND_DELETE_TARGET.Text(friend.Name),
                () => Delete(heroIdx),
                yes: T_COMMON_CONFIRM,
                no: T_COMMON_CANCEL
            );
    }

    public static void ReqSearch(string name)
    {
        if (RefusalOf(name) is { } fault)
        {
            Prompts.Notice(T_WINDOW_FRIEND_SEARCHFRIEND, fault);
            return;
        }

        Server.ReqFindFriendByName(
            name,
            Prompts.Awaiting<Error_Friend, List<FriendData>>(
                (result, heroes) =>
                {
                    // After an error the earlier search results stay and are drawn again.
                    if (!CheckAnswer(result))
                    {
                        RefreshUI(FriendState.Search, true);
                        return;
                    }

                    // Old results are cleared first, or the new ones would be added to them.
                    Me.FriendContainer.ClearSearchResult();
                    Me.FriendContainer.FriendInfoUpdate(FriendState.Search, heroes);
                    // The heroes without connection data are ignored here, so they stay in the
                    // results, which are ordered by likeness to the searched name.
                    FetchConnections(
                        FriendState.Search,
                        _ => Me.FriendContainer.SortBySimilarWord(FriendState.Search, name)
                    );
                }
            )
        );
    }

    /// <summary>
    /// Gives the text for the first fault, or null when the name may be searched. The order
    /// matters: null is caught before the length is read, "7" is reported as too short rather than
    /// as starting with a digit, and "1 a" is reported for its space. A lone consonant such as ㄱ is
    /// refused, while a full syllable such as 가 passes that test.
    /// </summary>
    private static _ID_TextTable? RefusalOf(string name) =>
        name switch
        {
            null or "" => T_MB_FRIEND_SEARCH_ERROR_EMPTY,
            { Length: < ShortestSearch } => T_MB_FRIEND_SEARCH_ERROR_SHORT,
            _ when name.Contains(' ') => T_MB_FRIEND_SEARCH_ERROR_USESPACE,
            [>= '0' and <= '9', ..] => T_MB_FRIEND_SEARCH_ERROR_FIRSTWORD,
            _ when name.AsSpan().ContainsAnyInRange('ㄱ', 'ㅎ') => T_MB_FRIEND_SEARCH_ERROR_INITIAL,
            _ when Utility.CheckString(name, CheckValidString.CHECK_VALID_RANGE)
                    == CheckValidString.CHECK_VALID_RANGE => T_MB_FRIEND_SEARCH_ERROR_SPECIALCHARACTERS,
            _ => null,
        };

    private static void Delete(long heroIdx) =>
        Server.ReqDeleteFriend(
            heroIdx,
            Prompts.Awaiting<Error_Friend>(result =>
            {
                if (CheckAnswer(result))
                    Me.FriendContainer.TodayDeleteCount++;
                // The server counted more deletions than the client did, so the local count is
                // raised to the limit. DeleteFriend then refuses the next try without asking the
                // server, and this friend stays listed.
                if (result == Error_Friend.FAILED_DAILY_DELETE_FRIEND_BEYOND)
                    Me.FriendContainer.TodayDeleteCount = ShareConstants.MAX_DELETE_FRIEND_PER_DAILY;
                else
                    Me.FriendContainer.DeleteFriendInfo(heroIdx);
                RefreshUI(FriendState.Friend, false);
            })
        );

    /// <summary>
    /// Sends a request to a hero on the recommend or search list. Whatever the server answers, the
    /// hero then leaves that list; listName only serves the log.
    /// </summary>
    private static void RequestListed(FriendState list, long heroIdx, string listName)
    {
        Request(
            heroIdx,
            Drop,
            succeeded =>
            {
                // The name is read before Drop, which removes the entry that holds it.
                if (succeeded && Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is { } hero)
                    Prompts.Tell(T_MESSAGE_FRIEND_REQUEST, hero.Name);
                else if (succeeded)
                    Logger.error(
                        "{1} 친구(heroIdx : {0})에게 친구 요청을 보냈는데 내 친구컨테이너에 등록된 유저가 아니다.",
                        heroIdx,
                        listName
                    );
                Drop();
            }
        );

        void Drop()
        {
            Me.FriendContainer.DeleteFriendInfo(list, heroIdx);
            RefreshUI(list, false);
        }
    }

    /// <summary>
    /// Checks, then asks the server. onBlocked runs only when the other hero has blocked the
    /// player; after any other local refusal neither action runs. onAnswer gets true only for
    /// SUCCESS, and an error has been shown by then.
    /// </summary>
    private static void Request(long heroIdx, Action onBlocked, Action<bool> onAnswer)
    {
        if (
            !RequestableCheck(
                heroIdx,
                reason =>
                {
                    if (reason == Error_Friend.FAILED_BLOCKED_HERO)
                        onBlocked();
                }
            )
        )
            return;

        Server.ReqSendFriendRequest(heroIdx, Prompts.Awaiting<Error_Friend>(result => onAnswer(CheckAnswer(result))));
    }
}
