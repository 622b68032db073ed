namespace ZV.UI;

public class MessageBox : Behaviour
{
    public Action? callbackCloseFinshed;
}
