namespace ZV;

/// <summary>A road from signing in to knowing the player's accounts.</summary>
public interface LoginModule
{
    /// <param name="listener">When given, it hears of every failure.</param>
    void setup(Action? completed_callback, Network.ReLoginListener? listener = null);
    void refreshServerList();
    void ConnectToContentsServer();
}
