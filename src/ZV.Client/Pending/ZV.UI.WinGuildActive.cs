/*
 * Forwards guild activity tab changes and refreshes to NotBuilt.
 */
namespace ZV.UI;

public class WinGuildActive : WindowBase
{
    public enum GuildActiveTabType
    {
        /// <summary>
        /// Set to -1 so that GuildWar is 0, which also makes GuildWar the default, not None.
        /// </summary>
        None = -1,
        GuildWar,
        Quest,
        Tribute,
    }

    public GuildActiveTabType CurrentTab { get; set; }

    public void ChangeTab(GuildActiveTabType tab) => NotBuilt.Call();

    /// <summary>
    /// Stored separately from CurrentTab: setting one leaves the other unchanged.
    /// </summary>
    public GuildActiveTabType CurrTab { get; set; }

    public void Refresh() => NotBuilt.Call();

    public void RefreshReserve() => NotBuilt.Call();
}
