/*
 * Collects stat changes one by one through AddChangedStat, with StartEffect as a separate step.
 */
namespace ZV.UI;

public class WigChangeStatContainer : Widget
{
    public void Init() => NotBuilt.Call();

    public void AddChangedStat(string stat_name, long value) => NotBuilt.Call();

    public void StartEffect() => NotBuilt.Call();
}
