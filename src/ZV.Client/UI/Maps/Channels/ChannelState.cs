namespace ZV.UI;

/// <summary>How crowded a channel is.</summary>
public enum ChannelState
{
    SMOOTH,
    NORMAL,
    CONGESTION,
    SATURATION,
}
