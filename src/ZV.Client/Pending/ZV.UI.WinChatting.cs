namespace ZV.UI;

public class WinChatting : WindowBase
{
    public void RefreshMegaphone() => NotBuilt.Call();
}
