/*
 * Forwards item work calls to NotBuilt, from registering an item to receiving a result, and stores
 * the tab and a busy flag.
 */
namespace ZV.UI;

public class WinItemWork : WindowBase
{
    public enum eTabCategory
    {
        Enchant,
        BreakLimit,
        Promotion,
        Succession,
        UniqueCraft,
        EnchantPlus,
        /// <summary>
        /// Equals 6, the number of tabs before it; add new tabs above it to keep that true.
        /// </summary>
        Max,
    }

    public eTabCategory _curr_tabCategory;

    /// <summary>
    /// Starts false; anyone may set it, and the setter does nothing more.
    /// </summary>
    public bool IsDoingWork { get; set; }

    public void SetShield(bool enable) => NotBuilt.Call();

    public void Refresh(bool resetScroll) => NotBuilt.Call();

    public void OnReceiveResult(bool result, Action? fxDoneCallback) => NotBuilt.Call();

    public void SetItemCategoryTab(ItemMiddleCategory middleCategory, bool uniqueCraft) => NotBuilt.Call();

    public void RegisterItem(Item item) => NotBuilt.Call();
}
