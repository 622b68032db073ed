namespace ZV.Network;

/// <summary>
/// Stands in for a message server's connection; the server's clock is the time that it has been pumped for.
/// </summary>
public abstract class OfflineMessageClient(string serverName) : OfflineClient(serverName)
{
    private float _time;

    public string IP { get; set; } = "";
    public int Port { get; set; }
    public int ZoneIdx { get; set; }

    public override void update(float elapsed_time) => _time += elapsed_time;

    public override float serverTime() => _time;

    public void OnAppPause(bool pause) { }

    public virtual void GameStateLeave() { }
}
