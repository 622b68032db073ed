/*
 * Drives recovery from a lost game connection as a small state machine stepped by update.
 * CreateReconnector hooks the client's events and freezes the world; update then counts down to
 * each connection try, whose result arrives through JoinCompleted. A successful join leads to a
 * resume request or a full relogin, and a failed one to another wait or to giving up. Each ending
 * goes through _ReconnectionDone or Release, which set ReconnectDone, and the failures that are
 * reported also lead back to the title state.
 */
using Shared;
using ZV.Rmi;

namespace ZV.Network;

/// <summary>
/// Holds the world still after a lost connection, connects again and asks the server to resume the session.
/// </summary>
public sealed class Network_Reconnector
{
    private const int MAX_OVER_COUNT = 2;
    private const float RetrySeconds = 2;

    // Tries beyond the maximum, across reconnectors, since the last map was loaded.
    private static int _overTryCount;

    private readonly RmiClient _client;
    private readonly string _IP;
    private readonly int _port;
    private Action<ErrorKind>? _resultHandler;
    private State _currentState = State.WaitingNextTry;
    private int _currentRetryCount;
    /// <summary>
    /// Only the wait before the first try comes from the configuration; each try resets it to
    /// RetrySeconds.
    /// </summary>
    private float _nextReconnectionTryTime = Config.NextReconnectionTryTime;
    /// <summary>
    /// Null while no resume answer is awaited.
    /// </summary>
    private float? _answerTimeLeft;

    public enum State
    {
        None,
        ResponseWaiting,
        WaitingNextTry,
        ReconnectDone,
    }

    private static SessionWorld Zone => SessionWorld.Current;

    /// <summary>Takes over the client's join and leave events until the result is reported.</summary>
    public static Network_Reconnector CreateReconnector(
        RmiClient client,
        string IP,
        int Port,
        Action<ErrorKind> resultHandler
    )
    {
        var reconnector = new Network_Reconnector(client, IP, Port, resultHandler);
        client.JoinCompleted = (info, _) => reconnector._RejoinServerComplete(info.Kind);
        client.Left = info => reconnector.OnLeaveServerFromGame(info.Kind);
        if (Zone.Exists)
        {
            Zone.Freeze();
            Zone.Announce(T_SYSTEM_MESSAGE_DISCONNECT_SERVER.Text());
        }
        return reconnector;
    }

    public static void ResetOverCount() => _overTryCount = 0;

    public void update(float deltaTime)
    {
        // The countdown sits behind the state check, so time spent waiting for a join result does
        // not shorten the next wait.
        if (_currentState == State.WaitingNextTry && (_nextReconnectionTryTime -= deltaTime) <= 0)
            _TrySocketReconnect();
        // Subtracting from null gives null, and null <= 0 is false, so this does nothing until
        // AskToResume sets the time. _ReconnectionDone clears it again, so one timeout is reported
        // once.
        if ((_answerTimeLeft -= deltaTime) <= 0)
            OnLeaveServerFromGame(ErrorKind.TimeOut);
    }

    public bool IsDone() => _currentState == State.ReconnectDone;

    /// <summary>
    /// Ends without reporting a result or disconnecting. A resume answer that comes later is
    /// dropped by the IsDone check.
    /// </summary>
    public void Release() => (_currentState, _resultHandler, _answerTimeLeft) = (State.ReconnectDone, null, null);

    public void ReloginFail(bool timeOut) =>
        GiveUp(timeOut ? DisconnectionMsg.ResponsePacket_Timeout : DisconnectionMsg.Reconnection_Fail);

    private static void GiveUp(DisconnectionMsg message)
    {
        Zone.CancelRelogin();
        Disconnection.Execute(message, DisconnectedPostProcessing.Go_TitleState);
    }

    private Network_Reconnector(RmiClient client, string ip, int port, Action<ErrorKind> resultHandler) =>
        (_client, _IP, _port, _resultHandler) = (client, ip, port, resultHandler);

    private void _TrySocketReconnect()
    {
        // Counted before connecting, so the first try is number 1 in both the announcement and the
        // comparisons with the maximum.
        if (++_currentRetryCount > Config.MaxReconnectionTryCount)
            _overTryCount++;

        (_currentState, _nextReconnectionTryTime) = (State.ResponseWaiting, RetrySeconds);
        _client.Connect(_IP, _port, Setting.GameProtocolVersion);
        Zone.Announce(T_SYSTEM_MESSAGE_RECONNECT_SERVER.Text(_currentRetryCount));
    }

    private void _RejoinServerComplete(ErrorKind result)
    {
        // A world that was still loading when the connection broke cannot be resumed, so even a
        // successful join ends here, with its own message.
        if (Zone.WasLoading)
            _InternalFailAfterRejoin(DisconnectionMsg.Disconnected_While_Loading);
        else if (Loading.Instance?.IsShow() == true || !TryGoOn(result))
            _InternalFailAfterRejoin(DisconnectionMsg.Reconnection_Fail);
    }

    private bool TryGoOn(ErrorKind result)
    {
        // With a maximum of 3, failed tries 1 and 2 return true and update tries again; the third
        // returns false and the caller gives up, replacing the waiting state set here.
        if (result != ErrorKind.Success)
        {
            _currentState = State.WaitingNextTry;
            return _currentRetryCount < Config.MaxReconnectionTryCount;
        }
        if (!Zone.Exists || Me?.CurrentHeroData is null || _overTryCount >= MAX_OVER_COUNT)
            return false;

        // Within the maximum the old session is resumed. Beyond it the player enters again from
        // the start, provided that the server gave no reason for expulsion and the zone allows it.
        if (_currentRetryCount <= Config.MaxReconnectionTryCount)
            AskToResume();
        else if (Setting.ExpelCode == ClientExpelReason.None && Zone.AllowsRelogin)
            Relogin();
        else
            return false;

        return true;
    }

    private void AskToResume()
    {
        _answerTimeLeft = Setting.ConnectWaitingTime;
        Server.SendReConnectionRequest(Me.AccountIDX, _OnRecvReconnectionSuccess);
    }

    private void Relogin()
    {
        // Success keeps the new connection open, which the relogin goes on to use. The relogin
        // gets this object so that a later failure can still reach ReloginFail.
        _ReconnectionDone(ErrorKind.Success);
        Disconnection.StopWaitPacketTimer();
        Zone.Relogin(this);
    }

    private void _OnRecvReconnectionSuccess(HeroData heroData)
    {
        // The answer may come after a timeout or Release, when the session must not be revived.
        if (IsDone())
            return;

        // The fresh hero data is in place before the result handler and the world's resumption
        // run.
        Me.CurrentHeroData = heroData;
        _ReconnectionDone(ErrorKind.Success);
        Zone.Resume();
    }

    private void OnLeaveServerFromGame(ErrorKind reason)
    {
        _ReconnectionDone(reason);
        ReloginFail(timeOut: reason == ErrorKind.TimeOut);
    }

    private void _InternalFailAfterRejoin(DisconnectionMsg message)
    {
        // Any result but Success disconnects, so a join that succeeded but cannot be used is
        // closed too.
        _ReconnectionDone(ErrorKind.ClosedLocally);
        GiveUp(message);
    }

    private void _ReconnectionDone(ErrorKind result)
    {
        (_currentState, _answerTimeLeft) = (State.ReconnectDone, null);
        if (result != ErrorKind.Success)
            _client.Disconnect();
        _resultHandler?.Invoke(result);
    }
}
