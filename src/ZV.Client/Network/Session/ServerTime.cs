namespace ZV.Network;

/// <summary>The game server's clock, as its connection estimates it.</summary>
public static class ServerTime
{
    public static float Start { get; private set; }

    /// <summary>In seconds.</summary>
    public static float Now => Interface.client<IGame>().serverTime();

    public static void init(float cur_time) => Start = cur_time;
}
