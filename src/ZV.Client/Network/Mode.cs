namespace ZV.Network;

/// <summary>Who runs a map's monsters: the client alone, or the server.</summary>
public enum Mode
{
    None,
    Single,
    Multi,
}
