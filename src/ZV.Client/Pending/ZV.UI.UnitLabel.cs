namespace ZV.UI;

public class UnitLabel : Behaviour
{
    public void ShowLabel() => NotBuilt.Call();

    public void HideLabel() => NotBuilt.Call();
}
