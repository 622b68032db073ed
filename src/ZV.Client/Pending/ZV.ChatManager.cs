namespace ZV;

public class ChatManager : Singleton<ChatManager>
{
    public void DisconnectServer(bool isLeaveWorld) => NotBuilt.Call();
}
