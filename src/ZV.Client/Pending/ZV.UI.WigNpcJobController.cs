namespace ZV.UI;

public class WigNpcJobController : Widget
{
    public bool isEnabled => NotBuilt.Value<bool>();

    public void OpenOneNpcJob() => NotBuilt.Call();
}
