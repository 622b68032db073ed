/*
 * Gives the options window a parameterless Refresh, which goes to NotBuilt.
 */
namespace ZV.UI;

public class WinOptions : WindowBase
{
    public void Refresh() => NotBuilt.Call();
}
