namespace ZV;

/// <summary>The short lock on a guild's join button after the player has asked to join.</summary>
public sealed class JoinButtonDelayInfo
{
    public bool isDelay;

    /// <summary>Seconds counted so far.</summary>
    public float delay;
    public Action? callback { get; set; }
}
