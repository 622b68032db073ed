namespace ZV.Network;

/// <summary>The chat client of offline play, which needs no connection to count as logged in.</summary>
public sealed class Chat_Internal() : OfflineMessageClient("채팅서버"), IChat
{
    public bool IsLogin
    {
        get => true;
        set { }
    }

    public override bool connect(string ip, int port = 0, Action<bool>? connecting_callback = null) => false;

    public void ReserveTryConnect(Action<bool>? login_result_callback = null) => login_result_callback?.Invoke(false);
}
