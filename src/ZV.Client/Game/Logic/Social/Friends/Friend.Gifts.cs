/*
 * Sends and collects friend points, for one friend or for all at once. Each request first checks
 * the local friend data and stops early when there is nothing to do. The server's answers end in
 * Settle, which shows an error or applies the change to the friends and the currency, then redraws
 * the friend list.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Friend points, which friends send each other at intervals.
public static partial class Friend
{
    private static bool ArePointsFull => Me.CurrencyContainer.IsCurrencyFull(CurrencyType.FriendPoint);

    public static void ReceiveAbleFriendPoint(long heroIdx)
    {
        if (Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is not { } friend)
            return;

        friend.IsReceiveAbleFriendPoint = true;
        OpenWindow?.AllCellUpdate();
        RefreshFriendTab();
    }

    public static void ReqSendFriendPoint(long heroIdx)
    {
        // An unknown hero or a remaining time of 1 or more ends here without a message; 0 goes on.
        if (Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is not { SendFriendPointRemainTime: < 1 } friend)
            return;

        Server.ReqSendFriendPoint(
            heroIdx,
            Prompts.Awaiting<Error_Friend, int, int, int>(
                (result, _, points, wait) =>
                {
                    // The hero must leave the list before Settle, because Settle redraws it.
                    if (result != Error_Friend.SUCCESS)
                        Me.FriendContainer.DeleteFriendInfo(FriendState.Friend, heroIdx);
                    Settle(result, points, () => friend.SendFriendPointRemainTime = wait);
                }
            )
        );
    }

    public static void ReqSendGiftAll()
    {
        // One friend who is ready is enough to send the request.
        if (!Friends.Exists(friend => friend.SendFriendPointRemainTime < 1))
            return;

        Server.ReqSendAllFriendPoint(
            Prompts.Awaiting<Error_Friend, int, int>(
                (result, points, wait) =>
                    Settle(result, points, () => Friends.ForEach(friend => friend.SendFriendPointRemainTime = wait))
            )
        );
    }

    public static void ReqReceiveFriendPoint(long heroIdx)
    {
        if (Me.FriendContainer.GetFriendInfoByIndex(heroIdx) is not { IsReceiveAbleFriendPoint: true } friend)
            return;

        if (ArePointsFull)
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_FRIENDPOINT_MAX);
            return;
        }

        Server.ReqReceiveFriendPoint(
            heroIdx,
            Prompts.Awaiting<Error_Friend, int, int>(
                (result, _, points) => Settle(result, points, () => friend.IsReceiveAbleFriendPoint = false)
            )
        );
    }

    public static void ReqReceiveGiftAll()
    {
        // The total all waiting gifts would add: three waiting friends give 3 times
        // FRIEND_POINT_BY_GIFT.
        var waiting = Friends.Count(friend => friend.IsReceiveAbleFriendPoint) * ShareConstants.FRIEND_POINT_BY_GIFT;
        if (waiting == 0)
            return;

        // Reaching the maximum exactly is allowed. With no currency info the comparison with null
        // is false, so the request goes out.
        if (
            Holdings.Of(CurrencyType.FriendPoint) + waiting
            > CurrencyContainer.GetCostTypeInfo(CurrencyType.FriendPoint)?.Max
        )
        {
            Prompts.Tell(T_SYSTEM_MESSAGE_SENDALL_FRIENDPOINT_MAX);
            return;
        }

        Server.ReqReceiveAllFriendPoint(
            Prompts.Awaiting<Error_Friend, int>(
                (result, points) =>
                    Settle(result, points, () => Friends.ForEach(friend => friend.IsReceiveAbleFriendPoint = false))
            )
        );
    }

    /// <summary>
    /// The friend change is passed as an action because it may run only on success. The points go
    /// to SetCurrency as the amount to set.
    /// </summary>
    private static void Settle(Error_Friend result, int points, Action updateFriends)
    {
        if (CheckAnswer(result))
        {
            if (ArePointsFull)
                Prompts.Tell(T_SYSTEM_MESSAGE_FRIENDPOINT_MAX);
            updateFriends();
            Items.SetCurrency(CurrencyType.FriendPoint, points, XRL_ACTION_FRIENDPOINT);
        }
        // Redrawn after a failure as well, so a friend removed by the caller disappears from the
        // window.
        RefreshUI(FriendState.Friend, false);
    }
}
