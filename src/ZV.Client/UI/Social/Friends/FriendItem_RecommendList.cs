namespace ZV.UI;

/// <summary>A recommended or found hero, who can be asked for friendship.</summary>
public sealed class FriendItem_RecommendList : FriendItem
{
    private SceneObject _buttonRequest = null!;

    protected override void InitButtons() => _buttonRequest.OnSingleTap(Request);

    private void Request()
    {
        if (Me.FriendContainer.GetFriendStateByIndex(HeroIdx) == FriendState.Recommend)
            Logic.Friend.RequestFriendByRecommend(HeroIdx);
        else
            Logic.Friend.RequestFriendBySearch(HeroIdx);
    }
}
