/*
 * Keeps the connection to the chat server and restores it after a loss. A loss or a return from
 * pause only sets a flag; the next update sees it and asks the chat manager to connect. The
 * manager's login result comes back through ReportLogin to whoever reserved the attempt. The
 * connect callback is separate and tells only whether the connection was made, not whether the
 * login succeeded.
 */
using ZV.Rmi;

namespace ZV.Network;

/// <summary>
/// The chat server's connection. When it is lost, the chat manager is quietly asked to connect again.
/// </summary>
public sealed class Chat() : MessageClient<ChatC2S.Proxy, ChatS2C.Stub>("채팅서버", Color.Red), IChat
{
    private bool _reserveTryConnect;
    private Action<bool>? _connect_result_callback;
    private Action<bool>? _login_result_callback;

    public bool IsLogin { get; set; }

    public override bool connect(string ip, int port = 0, Action<bool>? connect_result_callback = null)
    {
        // Without a client the answer is just false: the callback is not stored and will not run.
        if (_client is null)
        {
            Logger.error("채팅 클라이언트가 초기화 되지 않음.");
            return false;
        }

        // Ends the previous connection first, which also clears IsLogin, before the state of the
        // new attempt is set.
        disconnect();
        _connect_result_callback = connect_result_callback;
        _is_waiting_connect = true;
        return _client.Connect(ip, port, Setting.ChatProtocolVersion);
    }

    public override void disconnect()
    {
        base.disconnect();
        IsLogin = false;
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (!_reserveTryConnect)
            return;

        ChatManager.Instance?.TryConnectChatServer(ReportLogin);
        _reserveTryConnect = false;
    }

    public void ReserveTryConnect(Action<bool>? login_result_callback = null)
    {
        _reserveTryConnect = true;
        // Must come before the new callback is stored: it tells the previous waiter that its
        // attempt failed. In the other order the new caller would get that false.
        ReportLogin(false);
        _login_result_callback = login_result_callback;
    }

    public void OnAppPause(bool pause)
    {
        if (pause)
            disconnect();
        else
            ReserveTryConnect();
    }

    public void GameStateLeave() { }

    public override void logging_error(string format, params object?[] args)
    {
        try
        {
            // The finished text goes in as an argument, so braces inside it, say from an
            // exception's message, are not read as placeholders again.
            base.logging_error("{0}", string.Format(format, args));
        }
        catch (FormatException)
        {
            foreach (var argument in args)
                base.logging_error("포맷이 틀리다, {0}", argument);
        }
    }

    protected override void JoinServerComplete(ErrorInfo info)
    {
        _is_waiting_connect = IsLogin = false;
        // Only Success counts as connected; the callback hears of either outcome.
        _connected = info.Kind == ErrorKind.Success;
        _connect_result_callback?.Invoke(_connected);
    }

    protected override void LeaveServer(ErrorInfo info)
    {
        // The connect callback belongs to the lost connection, so it is dropped before the new
        // attempt is reserved.
        _connect_result_callback = null;
        disconnect();
        ReserveTryConnect();
    }

    protected override void Exception(Exception exception) =>
        logging_error("예외!! : {0}  [=> StackTrace :{1}", exception.Message, exception.StackTrace);

    private void ReportLogin(bool success) => OneShot.Run(ref _login_result_callback, success);
}
