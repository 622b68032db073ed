namespace ZV.UI;

public class MessageBox : Behaviour
{
    public Action? callbackCloseFinshed;

    public void SetCallbackCloseFinished(Action? callback) => NotBuilt.Call();

    public void SetUseBackKey(bool use) => NotBuilt.Call();
}
