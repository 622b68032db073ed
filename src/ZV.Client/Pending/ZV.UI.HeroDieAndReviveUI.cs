/*
 * Controls the death and revive screen, from showing and hiding to pausing and resuming.
 */
namespace ZV.UI;

/// <summary>
/// Passes UpdateType.None to the ManagedBehaviour base.
/// </summary>
public class HeroDieAndReviveUI() : ManagedBehaviour(UpdateType.None)
{
    public void Resume() => NotBuilt.Call();

    public void Pause() => NotBuilt.Call();

    public void Hide() => NotBuilt.Call();

    public void SetLabelFromExternal(string msg) => NotBuilt.Call();

    /// <summary>
    /// Unset numbers are 0 and the flag is false, so fill in the fields before calling
    /// SetDisplayInfo.
    /// </summary>
    public class DisplayInfo
    {
        public int BtnTypeNormal;
        public bool BtnActiveImmediately;
        public float AutoReviveTimeSec;
        public int HaveReviveCurrentAmount;
        public int ReviveCost;
    }

    public Action<bool>? actionDontRevive { get; set; }

    public void SetDisplayInfo(DisplayInfo info) => NotBuilt.Call();

    public void Show() => NotBuilt.Call();
}
