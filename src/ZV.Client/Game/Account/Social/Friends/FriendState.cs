namespace ZV;

/// <summary>The social list that holds a hero; <see cref="Max"/> stands for none.</summary>
public enum FriendState
{
    Friend,
    Recommend,
    Request,
    Search,
    Max,
}
