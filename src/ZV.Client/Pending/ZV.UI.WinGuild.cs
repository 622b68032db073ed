/*
 * Forwards guild tab setup, the creation effect and three badge updates to NotBuilt.
 */
namespace ZV.UI;

public class WinGuild : WindowBase
{
    /// <summary>
    /// Belongs to one window instance, so set it again on a new one; null until then.
    /// </summary>
    public Action? guildDungeonOpenCallback { get; set; }

    public void InitTab() => NotBuilt.Call();

    public void ShowCreateSuccessFX() => NotBuilt.Call();

    public void SetBadgeGuildInfo(BadgeState state) => NotBuilt.Call();

    public void SetBadgeGuildMember(BadgeState state) => NotBuilt.Call();

    public void SetBadgeGuildManager(BadgeState state) => NotBuilt.Call();
}
