/*
 * Forwards shield and item registration calls to NotBuilt.
 */
namespace ZV.UI;

public class WinExchange : WindowBase
{
    /// <summary>
    /// A raw int starting at 0; no enum or range check guards it.
    /// </summary>
    public int _tabCategory;

    public void SetShield(bool enable) => NotBuilt.Call();

    public void RegisterItem(Item item) => NotBuilt.Call();
}
