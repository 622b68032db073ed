/*
 * Routes the power save window's setup, hero level and phone status updates to NotBuilt.
 */
namespace ZV.UI;

public class WinPowerSave : WindowBase
{
    public void Init() => NotBuilt.Call();

    public void refreshLevelAndExp(HeroRef hero) => NotBuilt.Call();

    public void RefreshPowersaveModePhoneUI(bool forceSet) => NotBuilt.Call();
}
