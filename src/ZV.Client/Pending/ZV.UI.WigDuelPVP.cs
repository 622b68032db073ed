/*
 * Duel display with a timer and a result effect; hiding the timer is separate from stopping it.
 */
namespace ZV.UI;

public class WigDuelPVP : Widget
{
    /// <summary>
    /// Win is 0, so a default value reads as Win.
    /// </summary>
    public enum ResultType
    {
        Win,
        Lose,
        Draw,
    }

    public void StartTimer(int remainSecond) => NotBuilt.Call();

    public void StopTimer() => NotBuilt.Call();

    public void TryHideTimer() => NotBuilt.Call();

    public void TryShowTimer() => NotBuilt.Call();

    public void ShowResultEffect(ResultType resultType) => NotBuilt.Call();
}
