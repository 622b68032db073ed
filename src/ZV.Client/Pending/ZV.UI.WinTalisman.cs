/*
 * Routes the talisman grid and a change of TalismanData to NotBuilt.
 */
namespace ZV.UI;

public class WinTalisman : WindowBase
{
    public void BuildHaveItemGrid() => NotBuilt.Call();

    public void ChangeData(Shared.TalismanData talismanData) => NotBuilt.Call();
}
