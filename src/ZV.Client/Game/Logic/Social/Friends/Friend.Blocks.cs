/*
 * Keeps the two block lists in Me.FriendContainer, heroes the player blocked and heroes who
 * blocked the player, and answers questions about them. A change runs from ReqBlockHero's question
 * through _reqBlockHero to the server, and the container and the open tab follow the answer.
 * RefreshBlockList serves the block tab and fetches the list only when the container's timer
 * allows it.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Blocking, which shuts off chat, whispers, parties and friend requests in both directions.
public static partial class Friend
{
    public static void ReqBlockedHeroes(Action? callback) =>
        Server.ReqBlockedHeroes(
            Prompts.Awaiting<List<BlockedData>>(blocks =>
            {
                // The answer is the full list, so the old entries go first; otherwise they would
                // mix with the new ones.
                Me.FriendContainer.ClearBlockList();
                Me.FriendContainer.AddBlockList(blocks);
                callback?.Invoke();
            })
        );

    /// <summary>
    /// The callback runs only after the player confirms and the server reports success.
    /// </summary>
    public static void ReqBlockHero(bool block, long heroIdx, string name, Action? callback) =>
        Prompts.Ask(
            T_MB_FRIEND_TITLE_BLOCK2,
            (block ? T_MB_MESSAGE_FRIEND_BLOCK : T_MB_MESSAGE_FRIEND_BLOCK_RELEASE).Text(name),
            () =>
            {
                // The limit is checked after the confirmation and only for blocking, so a full
                // list can still be shortened.
                if (block && Me.FriendContainer.GetBlockHeroList().Count >= SharedConstants.MAX_BLOCKED_HERO)
                    Prompts.Notice(T_MB_FRIEND_TITLE_BLOCK2, T_MB_MESSAGE_FRIEND_BLOCK_FULL);
                else
                    _reqBlockHero(block, heroIdx, callback);
            },
            yes: T_COMMON_CONFIRM,
            no: T_COMMON_CANCEL
        );

    public static void SendBlockHero(bool block, long fromHeroIdx) =>
        Me.FriendContainer.UpdateBlockMeList(block, fromHeroIdx);

    /// <summary>
    /// True, with a box that says which way, when the player and the hero are blocked from each other.
    /// </summary>
    public static bool RefusesBlocked(long heroIdx, _ID_TextTable blockedByMe, _ID_TextTable blockedByThem)
    {
        // When both have blocked each other, the player's own block decides the text.
        var byMe = Me.FriendContainer.IsBlockedHero(heroIdx);
        if (!byMe && !Me.FriendContainer.IsBlockedMe(heroIdx))
            return false;

        Prompts.Notice(T_MB_FRIEND_TITLE_BLOCK2, byMe ? blockedByMe : blockedByThem);
        return true;
    }

    private static void RefreshBlockList()
    {
        // False means the list already held is shown without asking the server.
        if (!Me.FriendContainer.RefreshBlockTimer())
        {
            RefreshBlockUI(true);
            return;
        }

        ReqBlockedHeroes(() =>
        {
            // Sorting comes before the redraw, since the cells are rebuilt in list order.
            Me.FriendContainer.SortBlockList();
            RefreshBlockUI(true);
        });
    }

    private static void _reqBlockHero(bool block, long heroIdx, Action? callback) =>
        Server.ReqBlockHero(
            block,
            heroIdx,
            Prompts.Awaiting<Error_Remote, BlockedData>(
                (result, entry) =>
                {
                    var succeeded = result == Error_Remote.SUCCESS;
                    if (succeeded && block)
                        Me.FriendContainer.AddBlock(entry);
                    else
                        Me.FriendContainer.RemoveBlock(heroIdx);
                    // The tab is redrawn before the error is shown, so it matches the container
                    // after a failure too.
                    if (OpenWindow?.CurrentTab == WinFriend.TAB_TYPE.BLOCK)
                        RefreshBlockUI(false);

                    if (!succeeded)
                    {
                        PacketResult.ShowErrorResult(result);
                        return;
                    }

                    Me.FriendContainer.AddBlockCoolTime(heroIdx);
                    callback?.Invoke();
                }
            )
        );
}
