/*
 * Hooks for friend lists, blocked heroes, badges and frame updates, without local state.
 */
namespace ZV.Logic;

public static class Friend
{
    public static void Update(float elapsed_time) => NotBuilt.Call();

    public static void ReqBlockedHeroes(Action? callback) => NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void RefreshBlockUI(bool resetScroll) => NotBuilt.Call();

    public static void RefreshUI(FriendState state, bool resetScroll) => NotBuilt.Call();

    /// <summary>
    /// Takes the same list type as ReceiveRecommendList, so the compiler cannot catch a list sent
    /// to the wrong handler.
    /// </summary>
    public static void ReceiveFriendDataList(List<Shared.FriendData> datas) => NotBuilt.Call();

    public static void ReceiveRecommendList(List<Shared.FriendData> datas) => NotBuilt.Call();

    public static void RefreshBadge() => NotBuilt.Call();
}
