namespace ZV.UI;

/// <summary>A hero who asks to be the player's friend.</summary>
public sealed class FriendItem_RequestList : FriendItem
{
    private SceneObject _button_Accept = null!;
    private SceneObject _button_Decline = null!;
    private BadgeItem _badgeItem = null!;

    protected override void InitButtons()
    {
        _button_Accept.OnTap(() => Logic.Friend.AcceptFriend(HeroIdx, FriendState.Request));
        _button_Decline.OnTap(() => Logic.Friend.DeclineFriend(HeroIdx));
    }

    protected override void Bind()
    {
        base.Bind();
        _badgeItem.SetBadge(NewUnlessSeen(BadgeType.FriendRequest));
    }
}
