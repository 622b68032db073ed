/*
 * Shows the outcome of a deathmatch.
 */
namespace ZV.UI;

public class DeathMatchResult : Widget
{
    /// <summary>
    /// Shared must be spelled out, since plain DeathMatchResult here means this widget.
    /// </summary>
    public void SetResult(Shared.DeathMatchResult deathMatchResult, Action? firstAniStepDonCallback) => NotBuilt.Call();

    public void SetGainGamePint(int gamePoint) => NotBuilt.Call();

    public void SetTimer(float remain_time) => NotBuilt.Call();
}
