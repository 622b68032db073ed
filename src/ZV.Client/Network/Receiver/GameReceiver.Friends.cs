/*
 * Settles friend requests and relays friend changes to Logic.Friend. Requested lists and pushed
 * lists share one path: the answer handlers run the waiting callback, then call the matching Send_
 * method, which strips blank entries before delivery.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetFriendInfo(List<FriendData> friends)
    {
        // The callback runs before the list is delivered, so it must not read the new friends from
        // Logic.Friend.
        Answered(Common.Res_GetFriendInfo, ref ResGetFriendInfoCallback)();
        Send_FriendDataList(friends);
    }

    public void Send_FriendDataList(List<FriendData> friends) =>
        Logic.Friend.ReceiveFriendDataList(WithoutBlanks(friends));

    public void ResGetRecommendFriendInfo(List<FriendData> heroes, int remainTime)
    {
        // The remaining time reaches the callback alone; the heroes follow separately through the
        // shared path.
        Answered(Common.Res_GetRecommendFriendInfo, ref ResGetRecommendFriendInfoCallback)(remainTime);
        Send_RecommendFriendDataList(heroes);
    }

    public void Send_RecommendFriendDataList(List<FriendData> heroes) =>
        Logic.Friend.ReceiveRecommendList(WithoutBlanks(heroes));

    public void ResSendFriendPoint(Error_Friend result, long friendIdx, int points, int remainTime) =>
        Answered(Common.Res_SendFriendPoint, ref ResSendFriendPointCallback)(
            result,
            (int)friendIdx,
            points,
            remainTime
        );

    public void ResReceiveFriendPoint(Error_Friend result, long friendIdx, int points) =>
        Answered(Common.Res_ReceiveFriendPoint, ref ResReceiveFriendPointCallback)(result, (int)friendIdx, points);

    public void Send_ReceiveAbleFriendPoint(long friendIdx) => Logic.Friend.ReceiveAbleFriendPoint(friendIdx);

    public void Send_DeleteFriend(long friendIdx) => Logic.Friend.ReceiveDeleteFriend(friendIdx);

    public void Send_NewFriendInfo(FriendData friend) => Logic.Friend.ReceiveNewFriendInfo(friend);

    public void SendBlockHero(bool block, long heroIdx) => Logic.Friend.SendBlockHero(block, heroIdx);

    /// <summary>
    /// Drops entries without a valid hero index: 0 is removed, 1 is kept. It edits the received
    /// list itself and returns that same list, not a copy.
    /// </summary>
    private static List<FriendData> WithoutBlanks(List<FriendData> heroes)
    {
        heroes.RemoveAll(hero => hero.HeroDisplayData.HIDX < 1);
        return heroes;
    }
}
