namespace ZV.UI;

public class HeroDieAndReviveUI() : ManagedBehaviour(UpdateType.None)
{
    public void Hide() => NotBuilt.Call();

    public void SetLabelFromExternal(string msg) => NotBuilt.Call();
}
