namespace ZV.UI;

public sealed class WigMainMenu
{
    public void SetDungeonBadge(BadgeState state) => NotBuilt.Call();
}
