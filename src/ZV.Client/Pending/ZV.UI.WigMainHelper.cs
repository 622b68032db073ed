namespace ZV.UI;

public class WigMainHelper : Widget
{
    public Grid helperGrid = null!;

    public void ShowProgressLoopFX(Predicate<HelperCard_Quest> condition) => NotBuilt.Call();

    public void HideProgressLoopFXAll() => NotBuilt.Call();
}
