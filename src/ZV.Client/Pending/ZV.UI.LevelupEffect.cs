/*
 * Separates normal from awaken level-ups; GetChangeStat may return null.
 */
namespace ZV.UI;

public class LevelupEffect : Behaviour
{
    public void ShowLevelup() => NotBuilt.Call();

    public void ShowAwakenLevelup() => NotBuilt.Call();

    public WigChangeStatContainer? GetChangeStat() => NotBuilt.Value<WigChangeStatContainer?>();
}
