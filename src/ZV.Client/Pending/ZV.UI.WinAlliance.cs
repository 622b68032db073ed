/*
 * Forwards alliance refreshes and the current tab read to NotBuilt.
 */
namespace ZV.UI;

public class WinAlliance : WindowBase
{
    /// <summary>
    /// Passes no tab, so handlers must read CurrentTab themselves.
    /// </summary>
    public static Action? ChangedTabCallback;

    public enum eTabType
    {
        Info,
        Rank,
        RewardRanker,
        RewardNoneRanker,
    }

    public eTabType CurrentTab => NotBuilt.Value<eTabType>();

    public void Refresh() => NotBuilt.Call();
}
