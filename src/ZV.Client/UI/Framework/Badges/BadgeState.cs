namespace ZV.UI;

/// <summary>What a badge shows: nothing, the dot for something new, or the dot for something to do.</summary>
public enum BadgeState
{
    Hide,
    New,
    Always,
}
