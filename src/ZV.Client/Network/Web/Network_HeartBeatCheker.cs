namespace ZV.Network;

/// <summary>
/// Times the lobby's heartbeat. The contents service has no request for it, so one falls due and stays so.
/// </summary>
public sealed class Network_HeartBeatCheker(IContentsSender contentsSender, Action<int>? callbackHeatBeatInvalid)
{
    private const float CheckIntervalSeconds = 5;

    private Ticker _elapsedTime;

    public enum State
    {
        None,
        WaitResponse,
        Invalid,
    }

    public State CurrentState { get; private set; }
    public IContentsSender? ContentsServer { get; private set; } = contentsSender;
    public Action<int>? InvalidCallback { get; private set; } = callbackHeatBeatInvalid;

    public void Update(float deltaTime)
    {
        if (CurrentState == State.None && _elapsedTime.Ticks(deltaTime, CheckIntervalSeconds))
            CurrentState = State.WaitResponse;
    }

    public void Release() => (ContentsServer, InvalidCallback) = (null, null);
}
