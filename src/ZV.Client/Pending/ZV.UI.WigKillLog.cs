/*
 * Routes a kill-log entry through a single NotBuilt call.
 */
namespace ZV.UI;

public class WigKillLog : Widget
{
    /// <summary>
    /// Takes five adjacent strings, so swapped killer and victim arguments still compile; named
    /// arguments avoid that.
    /// </summary>
    public void AddKillLog(
        string IconName_KillMark,
        string IconName_killer,
        string heroName_killer,
        string IconName_dead,
        string heroName_dead
    ) => NotBuilt.Call();
}
