namespace ZV.Toolkit;

/// <summary>The directions that a scroll view moves in.</summary>
public enum ScrollMovement
{
    Horizontal,
    Vertical,
    Unrestricted,
    Custom,
}
