namespace ZV.UI;

public class WinCollectionDetail : WindowBase
{
    public void Refresh() => NotBuilt.Call();
}
