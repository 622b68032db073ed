/*
 * Head battle status for two teams, addressed by a left-team flag, with a shared timer.
 */
namespace ZV.UI;

public class WigHeadBattle_HeadStatus : Widget
{
    /// <summary>
    /// Takes the percentage as well as both raw values, so the caller must keep them consistent.
    /// </summary>
    public void ChangeHp(bool leftTeam, float percentValue, long currentHp, long maxHp) => NotBuilt.Call();

    public void SetPortrait(bool leftTeam, string spriteName) => NotBuilt.Call();

    public void SetInitTimer(int sec) => NotBuilt.Call();

    public void StartTimer() => NotBuilt.Call();

    public void StopTimer() => NotBuilt.Call();

    public void ActiveImmnueTimeInfo(bool active) => NotBuilt.Call();

    public void PrintImmnueTimeInfo(int remainTime) => NotBuilt.Call();
}
