namespace ZV.UI;

public class WinPartyQuickMessage : WindowBase
{
    public void UpdateRemainTime() => NotBuilt.Call();
}
