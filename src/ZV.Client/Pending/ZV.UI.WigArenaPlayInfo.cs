/*
 * Arena play display in which score and crown are set per alliance, and both starting and stopping
 * the timer take seconds.
 */
namespace ZV.UI;

public class WigArenaPlayInfo : Widget
{
    public void SetScore(AllianceType alliance, int score) => NotBuilt.Call();

    public void SetCrown(AllianceType alliance) => NotBuilt.Call();

    public void StartTimer(int seconds) => NotBuilt.Call();

    public void StopTimer(int seconds) => NotBuilt.Call();
}
