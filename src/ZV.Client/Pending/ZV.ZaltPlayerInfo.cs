/*
 * Reads the player's account values from NotBuilt.
 */
namespace ZV;

public sealed class ZaltPlayerInfo
{
    public bool Dev => NotBuilt.Value<bool>();

    public string playerToken => NotBuilt.Value<string>();

    public string did => NotBuilt.Value<string>();

    public long playerId => NotBuilt.Value<long>();

    /// <summary>
    /// Stored separately from the numeric playerId, so setting one does not update the other.
    /// </summary>
    public string playerIDText = "";
}
