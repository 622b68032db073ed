/*
 * Forwards a single call to NotBuilt that shows the UI with a fixed camera.
 */
namespace ZV.UI;

public class WinCityFlight : WindowBase
{
    public void ShowUIandCamFixed() => NotBuilt.Call();
}
