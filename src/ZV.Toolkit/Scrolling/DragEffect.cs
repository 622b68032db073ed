namespace ZV.Toolkit;

/// <summary>What a scroll view does once it is let go.</summary>
public enum DragEffect
{
    None,
    Momentum,
    MomentumAndSpring,
}
