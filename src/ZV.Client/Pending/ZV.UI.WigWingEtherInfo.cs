/*
 * Forwards ether amounts, button state and effects to NotBuilt. Button presses are exposed as
 * three static callbacks, for start, interval and finish, shared by all instances.
 */
namespace ZV.UI;

public class WigWingEtherInfo : Widget
{
    /// <summary>
    /// Null until set, like the other two, so invokers must check each one separately.
    /// </summary>
    public static Action<int>? OnPressEtherBtn_Start;

    public static Action<int>? OnPressEtherBtn_Interval;

    public static Action<int>? OnPressEtherBtn_Finish;

    /// <summary>
    /// Takes the current amount before the maximum, after the wing id; all three are ints, so a
    /// mix-up compiles.
    /// </summary>
    public void SetWingEther(int currentWingZParamID, int curEther, int maxEther) => NotBuilt.Call();

    public void SetWingDisable(string msg) => NotBuilt.Call();

    public void DisableWingEther() => NotBuilt.Call();

    public void SetTotalEther(int curEther, int maxEther) => NotBuilt.Call();

    public void SetEtherBadge(bool active) => NotBuilt.Call();

    public void EnableEtherBtn(bool enable) => NotBuilt.Call();

    public void ShowLevelUpFX() => NotBuilt.Call();

    public void ShowChargeFX() => NotBuilt.Call();
}
