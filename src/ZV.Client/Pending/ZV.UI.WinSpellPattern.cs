namespace ZV.UI;

public class WinSpellPattern : WindowBase
{
    public void SetCosts() => NotBuilt.Call();
}
