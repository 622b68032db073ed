using ZV.UI;

namespace ZV.Network;

/// <summary>
/// All that a broken connection asks of the world, in one place, so that it can be tested without a map.
/// </summary>
internal class SessionWorld
{
    public static SessionWorld Current { get; set; } = new();

    public virtual bool Exists => World.Exists;

    public virtual bool WasLoading => Here?.DisconnectedWhileLoading == true;

    /// <summary>Only open zones can be entered again from the start.</summary>
    public virtual bool AllowsRelogin => State is not null && InOpenZone;

    private static GameState_World? State => GameStateManager.Instance?.current as GameState_World;

    public virtual void Announce(string message) => Prompts.Announce(message);

    public virtual void Freeze()
    {
        World.Instance.OnDisconnectedGameServer();
        Ui?.IgnoreHideResponse = true;
    }

    public virtual void Resume() => Here?.OnReConnectedGameServer();

    public virtual void Relogin(Network_Reconnector reconnector)
    {
        ChatManager.Instance?.DisconnectServer(false);
        World.Instance.AutoReconnEnterZone = true;
        Me.LastZoneZParamID = CurrentMapID;
        State!.RunRelogin(reconnector);
        State.onConnectedGameServer(true);
    }

    public void CancelRelogin() => State?.ReleaseReloginListner();
}
