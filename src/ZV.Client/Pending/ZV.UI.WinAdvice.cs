/*
 * Forwards an advice link to NotBuilt along with the window id to return to.
 */
namespace ZV.UI;

public class WinAdvice : WindowBase
{
    public void QuickLink(int adviceID, WinID returnWinID) => NotBuilt.Call();
}
