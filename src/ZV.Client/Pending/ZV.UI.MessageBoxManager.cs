namespace ZV.UI;

public class MessageBoxManager : SingletonMB<MessageBoxManager>
{
    public MessageBox? GetTop() => NotBuilt.Value<MessageBox?>();

    public bool OnTouchBackButton() => NotBuilt.Value<bool>();

    public void Destroy() => NotBuilt.Call();

    public MessageBox? Show(
        string title,
        string desc,
        eMessageBox type,
        string soundName,
        int buttonCount,
        bool useBackKey,
        int depth
    ) => NotBuilt.Value<MessageBox?>();
}
