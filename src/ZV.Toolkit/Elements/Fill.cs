namespace ZV.Toolkit;

/// <summary>The way an image is uncovered as its fill amount grows.</summary>
public enum Fill
{
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Round the middle, from twelve o'clock.</summary>
    Clockwise,
    CounterClockwise,
}
