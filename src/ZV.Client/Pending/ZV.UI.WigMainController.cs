namespace ZV.UI;

public class WigMainController : Behaviour
{
    public void startSpecialMoveCooltime() => NotBuilt.Call();
}
