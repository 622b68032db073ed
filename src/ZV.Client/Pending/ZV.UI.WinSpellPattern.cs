/*
 * Routes the spell pattern window's costs, refresh and button state to NotBuilt.
 */
namespace ZV.UI;

public class WinSpellPattern : WindowBase
{
    public void SetCosts() => NotBuilt.Call();

    public void Refresh(bool isChange) => NotBuilt.Call();

    public void SetButtonDisableForFX() => NotBuilt.Call();
}
