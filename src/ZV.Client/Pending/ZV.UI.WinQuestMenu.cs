namespace ZV.UI;

public class WinQuestMenu : WindowBase
{
    public void UpdateContentsVersionUIs() => NotBuilt.Call();
}
