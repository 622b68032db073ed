/*
 * Accepts or declines a friend request; the base class fills the row, and Bind marks the hero as
 * new until BadgeManager holds a FriendRequest entry for that index.
 */
namespace ZV.UI;

/// <summary>A hero who asks to be the player's friend.</summary>
public sealed class FriendItem_RequestList : FriendItem
{
    private SceneObject _buttonAccept = null!;
    private SceneObject _buttonDecline = null!;
    private BadgeItem _badgeItem = null!;

    protected override void InitButtons()
    {
        _buttonAccept.OnSingleTap(() => Logic.Friend.AcceptFriend(HeroIdx, FriendState.Request));
        _buttonDecline.OnSingleTap(() => Logic.Friend.DeclineFriend(HeroIdx));
    }

    protected override void Bind()
    {
        base.Bind();
        _badgeItem.SetBadge(NewUnlessSeen(BadgeType.FriendRequest));
    }
}
