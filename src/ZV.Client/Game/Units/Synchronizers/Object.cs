namespace ZV.Network.Synchronizer;

/// <summary>The way by which the server's records reach a unit, and the player's hero reports to the server.</summary>
public interface Object
{
    void update(float elapsed_time);

    void send(DataType data_type, params object?[] args);

    void receive(DataType data_type, params object?[] args);

    /// <summary>The unit has become a corpse.</summary>
    void dead();

    /// <summary>Drops what is still to be played.</summary>
    void clear();
}
