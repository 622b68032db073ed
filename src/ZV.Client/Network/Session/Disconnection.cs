using ZV.Rmi;
using ZV.UI;
using static ZV.Network.DisconnectedPostProcessing;
using Sector = ZV.UI.MessageBoxErrorLogOK.Sector;

namespace ZV.Network;

/// <summary>Turns a broken or silent connection into a message box and a way back to a safe state.</summary>
public static class Disconnection
{
    private static float _waitPacketTimer;
    private static string _timeout_message = "";
    private static DisconnectionMsg _disconnectionMsg;

    /// <summary>The player is being told this text, and confirming it will have this consequence.</summary>
    internal static event Action<string, DisconnectedPostProcessing>? Reported;
    internal static bool IsWaitingForPacket => _waitPacketTimer > 0;

    /// <param name="timeout_msg">Empty for the standard text.</param>
    public static void StartWaitPacketTimer(string timeout_msg = "")
    {
        _timeout_message = timeout_msg;
        _waitPacketTimer = Main.IsIgnoreTimeout ? float.MaxValue : Setting.ConnectWaitingTime;
    }

    public static void StopWaitPacketTimer() => _waitPacketTimer = 0;

    public static void update(float elasped_time)
    {
        if (_waitPacketTimer <= 0)
            return;

        _waitPacketTimer -= elasped_time;
        if (_waitPacketTimer <= 0)
            Execute(DisconnectionMsg.ResponsePacket_Timeout, Escape_CurrentState);
    }

    public static void Execute(DisconnectionMsg msg, DisconnectedPostProcessing postProcessing)
    {
        StopWaiting(forceLoadCancel: false);
        _disconnectionMsg = msg;
        ShowBox(TextOf(msg), postProcessing)?.SetErrorLog(Sector.Disconnection_Dev, msg);
    }

    /// <summary>The kinds that have a text of their own also have their own follow-up.</summary>
    public static void Execute(ErrorKind error, DisconnectedPostProcessing postProcessing)
    {
        StopWaiting(forceLoadCancel: false);
        var (text, followUp) = error switch
        {
            ErrorKind.TcpConnectFailure or ErrorKind.RecoveryFailed => (T_MESSAGE_BOX_CONNECT_FAIL, Go_TitleState),
            ErrorKind.ClosedByServer => (T_MESSAGE_BOX_DISCONNECT_FROM_REMOTE, Go_CI),
            ErrorKind.ClosedLocally => (T_MESSAGE_BOX_DISCONNECT_FROM_LOCAL, Go_TitleState),
            _ => (T_MESSAGE_BOX_BAD_CONNECT_STATE, postProcessing),
        };
        ShowBox(text.Text(), followUp)?.SetErrorLog(Sector.Disconnection_Rmi, error);
    }

    public static void ExecuteExpel(
        _ID_TextTable text_id,
        DisconnectedPostProcessing postProcessing,
        Shared.ClientExpelReason expel_reason,
        string comment
    )
    {
        StopWaiting(forceLoadCancel: true);
        ShowBox(text_id.Text(), postProcessing)?.SetErrorLog(Sector.Disconnection_Rmi, (int)expel_reason, comment);
    }

    private static string TextOf(DisconnectionMsg msg) =>
        msg == DisconnectionMsg.ResponsePacket_Timeout && !string.IsNullOrEmpty(_timeout_message)
            ? _timeout_message
            : (
                msg switch
                {
                    DisconnectionMsg.Lobby_ConnectFail => T_MESSAGE_BOX_LOBBY_CONNECT_FAIL,
                    DisconnectionMsg.World_ConnectFail => T_MESSAGE_BOX_WORLD_CONNECT_FAIL,
                    DisconnectionMsg.ResponsePacket_Timeout => T_MESSAGE_BOX_RESPONSE_PACKET_TIMEOUT,
                    DisconnectionMsg.CS_Version_Difference => T_MB_MESSAGE_DIFFERENT_VERSION_CS,
                    DisconnectionMsg.Reconnection_Fail => T_MB_MESSAGE_FAIL_RECONNECT_TO_SERVER,
                    DisconnectionMsg.Disconnected_While_Loading => T_MESSAGE_BOX_CANT_RECONNECTION_WHILE_LOADING,
                    _ => T_MESSAGE_BOX_BAD_CONNECT_STATE,
                }
            ).Text();

    private static void StopWaiting(bool forceLoadCancel)
    {
        ResponseLock.UnlockAll();
        Loading.Instance?.LoadCancel(forceLoadCancel);
        Ui?.IgnoreHideResponse = false;
        Prompts.EndWait();
        Here?.StopPlaying();
    }

    private static MessageBoxErrorLogOK? ShowBox(string text, DisconnectedPostProcessing postProcessing)
    {
        Reported?.Invoke(text, postProcessing);
        var box = MessageBoxManager.Instance?.Show<MessageBoxErrorLogOK>(
            T_MESSAGE_BOX_NETWORK_TITLE.Text(),
            text,
            eMessageBox.ErrorLogOK,
            buttonCount: 1,
            depth: Constants.DEPTH_NETWORK_MESSAGE_BOX
        );
        box?.OnDismissed(() => _PostProcessing(postProcessing));
        return box;
    }

    private static void _PostProcessing(DisconnectedPostProcessing postProcessing)
    {
        switch (postProcessing)
        {
            case Go_CI:
                Main.Restart();
                break;
            case Go_TitleState:
                Logic.MaintenancePopup.gotoTitle();
                break;
            case Go_CharacterState:
                if (!World.Exists)
                    Loading.Instance?.LoadCancel();
                GameStateManager.Instance.changeState(GameState.Type.Character);
                break;
            case Escape_CurrentState:
                _EscapeCurrentState();
                break;
        }
    }

    private static void _EscapeCurrentState()
    {
        if (!GameStateManager.Exists)
        {
            Logger.error("_EscapeCurrentState() 하려는데, GameStateManager.Instance 가 null 이다.");
            return;
        }

        switch (GameStateManager.Instance.current?._type)
        {
            case null or GameState.Type.None or GameState.Type.CI or GameState.Type.Prepare or GameState.Type.Title:
                break;
            case GameState.Type.World when World.Exists:
                if (_disconnectionMsg == DisconnectionMsg.ResponsePacket_Timeout)
                    Interface.disconnect<IGame>();
                World.Instance.exit();
                break;
            default:
                Interface.disconnect<ILogin>();
                Interface.disconnect<IContents>();
                Interface.disconnect<IGame>();
                ChatManager.Instance?.DisconnectServer(false);
                Loading.Instance?.LoadCancel();
                GameStateManager.Instance.changeState(GameState.Type.Title);
                break;
        }
    }
}
