/*
 * Forwards the badge query and content version updates to NotBuilt.
 */
namespace ZV.UI;

public class WinDungeonSelect : WindowBase
{
    public bool IsActiveBadge() => NotBuilt.Value<bool>();

    public void UpdateContentsVersionUIs() => NotBuilt.Call();
}
