using Shared;
using ZV.Rmi;
using ZV.UI;

namespace ZV.Network;

/// <summary>
/// The game server's connection: it sends the heartbeat and decides what follows when the connection ends.
/// </summary>
public sealed class Game() : MessageClient<GameC2S.Proxy, GameS2C.Stub>("게임서버", LOG_COLOR), IGame
{
    /// <summary>Sends the heartbeat from a thread of its own, so that a long frame cannot hold it up.</summary>
    public static bool WITH_PING_THREAD;

    private static readonly Color LOG_COLOR = Color.Parse("#EC6817FF");

    private Action<bool>? _connecting_callback;
    private Network_Reconnector? _reconnector;
    private int _reconnectProcessCount;
    private float _send_ping_interval;
    private PingThread? _currentPingThread;

    public override void init()
    {
        base.init();
        _client!.Error = info => Logger.error("게임 서버 => 에러!! : {0}", info.Comment);
    }

    public override bool connect(string ip, int port = 0, Action<bool>? connecting_callback = null)
    {
        if (_client is null)
        {
            Logger.error("게임 클라이언트가 초기화 되지 않음.");
            return false;
        }
        if (_connected && _is_waiting_connect)
            return false;

        _connecting_callback = connecting_callback;
        _is_waiting_connect = true;
        XRLLog.GameServerIP = ip;
        return _client.Connect(ip, port, Setting.GameProtocolVersion);
    }

    public override void disconnect()
    {
        base.disconnect();
        _TerminatePingThread();
    }

    public void ForceDisconnect() => disconnect();

    public void ChangeServer(string ip, int port, Action<bool>? callback)
    {
        disconnect();
        connect(ip, port, callback);
    }

    public override void update(float elapsed_time)
    {
        base.update(elapsed_time);
        if (_connected && !WITH_PING_THREAD)
            Beat(Time.UnscaledDelta);
        if (_reconnector is not { } reconnector)
            return;

        _client!.Pump();
        reconnector.update(Time.UnscaledDelta);
        ReleaseFinishedReconnector();
    }

    /// <summary>The latest round trip, in milliseconds.</summary>
    public int GetPing() => _client?.RoundTripMilliseconds ?? 0;

    public bool IsTryReconnecting() => _reconnector is not null;

    public void OnAppPause(bool pause) { }

    public void GameStateLeave()
    {
        if (_reconnector is not null)
            ReleaseReconnector();
        _TerminatePingThread();
    }

    protected override void JoinServerComplete(ErrorInfo info)
    {
        _is_waiting_connect = false;
        _connected = info.Kind == ErrorKind.Success;
        if (_connected)
            _reconnectProcessCount = 0;
        else
            Disconnection.Execute(info.Kind, DisconnectedPostProcessing.Escape_CurrentState);
        _connecting_callback?.Invoke(_connected);
        StartPingThread();
    }

    protected override void LeaveServer(ErrorInfo info)
    {
        _connecting_callback = null;
        _is_waiting_connect = _connected = false;
        _TerminatePingThread();

        // The resumed connection may break in the very pump that resumed it.
        ReleaseFinishedReconnector();

        if (!SessionWorld.Current.Exists)
            Disconnection.Execute(DisconnectionMsg.World_ConnectFail, DisconnectedPostProcessing.Go_TitleState);
        else if (info.Kind == ErrorKind.ClosedByServer)
            ReportExpel();
        else if (_reconnectProcessCount > 0)
            Disconnection.Execute(DisconnectionMsg.Reconnection_Fail, DisconnectedPostProcessing.Go_TitleState);
        else if (_reconnector is null)
            RecoverFromLoss();
    }

    protected override void Exception(Exception exception) =>
        Logger.error("게임 서버 => 예외!! : {0}  [=> StackTrace :{1}", exception.Message, exception.StackTrace);

    private static void ReportExpel()
    {
        var text = Setting.ExpelCode switch
        {
            ClientExpelReason.DuplicateLogin => T_DUPLILOGIN_POPUP_DESC1,
            ClientExpelReason.NotMatchServerNClientTime => T_SYSTEM_MESSAGE_HACK_KICKED,
            ClientExpelReason.LeaveGuildAtTerritory => T_MB_IS_NOT_MY_GUILDTERRITORY,
            ClientExpelReason.HeroBan => T_DESC_HERO_BAN_EXIT,
            _ => T_MESSAGE_BOX_DISCONNECT_FROM_REMOTE,
        };
        var followUp =
            Setting.ExpelCode == ClientExpelReason.HeroBan
                ? DisconnectedPostProcessing.Go_CharacterState
                : DisconnectedPostProcessing.Go_TitleState;
        Disconnection.ExecuteExpel(text, followUp, Setting.ExpelCode, Setting.ExpelComment);
        Setting.clearExpelInfo();
    }

    private void RecoverFromLoss()
    {
        if (Logic.Map.IsPrepareChangeFieldByPortal)
        {
            Prompts.EndWait();
            Logic.PacketResult.ShowErrorResult(Error_MoveZone.FAILED_DISCORD_USER_STATE, () => Here?.exit());
        }
        else
        {
            _reconnectProcessCount++;
            _reconnector = Network_Reconnector.CreateReconnector(_client!, IP, Port, _ReconnectionTryResult);
        }
        Here?.StopPlaying();
    }

    private void _ReconnectionTryResult(ErrorKind result)
    {
        ListenToConnection();
        _connected = result == ErrorKind.Success;
        if (!_connected)
            return;

        _reconnectProcessCount = 0;
        StartPingThread();
    }

    private void ReleaseFinishedReconnector()
    {
        if (_reconnector?.IsDone() == true)
            ReleaseReconnector();
    }

    private void ReleaseReconnector()
    {
        _reconnector!.Release();
        _reconnector = null;
        ListenToConnection();
    }

    private void Beat(float elapsed)
    {
        _send_ping_interval -= elapsed;
        if (_send_ping_interval > 0)
            return;

        _send_ping_interval += Setting.GameServerSendPingInterval;
        SendPing();
    }

    private void SendPing() => _c2s!.Send_Ping(HostId.Server, CallContext.FastEncrypted, TimeKey.Delta);

    private void StartPingThread()
    {
        if (WITH_PING_THREAD && _connected)
            _currentPingThread ??= new PingThread(SendPing);
    }

    private void _TerminatePingThread()
    {
        _currentPingThread?.Dispose();
        _currentPingThread = null;
    }
}
