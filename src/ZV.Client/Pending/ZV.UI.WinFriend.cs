/*
 * Fronts the friend window: list contents, empty-list labels, counts and badges go to NotBuilt,
 * while the current tab is stored here. Each empty case has its own label call, and one call hides
 * them all.
 */
namespace ZV.UI;

public class WinFriend : WindowBase
{
    public enum TAB_TYPE
    {
        NONE,
        FRIEND,
        RECOMMEND,
        REQUEST,
        BLOCK,
    }

    /// <summary>
    /// Starts as NONE (0). Setting it only stores the value, so contents and labels need their own
    /// calls.
    /// </summary>
    public TAB_TYPE CurrentTab { get; set; }

    public void HideAllLabel() => NotBuilt.Call();

    public void ClearContents() => NotBuilt.Call();

    public void AllCellUpdate() => NotBuilt.Call();

    /// <summary>
    /// Overloaded by element type; a bare null argument is ambiguous between the two and will not
    /// compile without a cast.
    /// </summary>
    public void AddContentsByList(List<FriendInfo> friends) => NotBuilt.Call();

    public void AddContentsByList(List<Shared.BlockedData> blocks) => NotBuilt.Call();

    /// <summary>
    /// Identifies cells by hero index, unlike AllCellUpdate, which takes no selection.
    /// </summary>
    public void RefreshCellDataByHeroIdxList(List<long> heroIdxList) => NotBuilt.Call();

    public void ShowNoFriendLabel() => NotBuilt.Call();

    public void ShowNoRecommendLabel() => NotBuilt.Call();

    public void ShowNoRequestLabel() => NotBuilt.Call();

    public void ShowNoSearchLabel() => NotBuilt.Call();

    public void ShowNoBlockLabel() => NotBuilt.Call();

    public void SetFriendCount(int count) => NotBuilt.Call();

    public void SetBlockCount(int count) => NotBuilt.Call();

    public void SetRequestCount(int count) => NotBuilt.Call();

    public void SetFriendBadge(bool active) => NotBuilt.Call();

    public void SetRequestBadge(bool active) => NotBuilt.Call();

    public void RefreshGiftButtonUI() => NotBuilt.Call();
}
