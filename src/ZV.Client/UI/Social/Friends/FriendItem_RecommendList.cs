namespace ZV.UI;

/// <summary>A recommended or found hero, who can be asked for friendship.</summary>
public sealed class FriendItem_RecommendList : FriendItem
{
    private SceneObject _button_Request = null!;

    protected override void InitButtons() => _button_Request.OnTap(Request);

    private void Request()
    {
        if (Friends.GetFriendStateByIndex(HeroIdx) == FriendState.Recommend)
            Logic.Friend.RequestFriendByRecommend(HeroIdx);
        else
            Logic.Friend.RequestFriendBySearch(HeroIdx);
    }
}
