namespace ZV.Toolkit;

/// <summary>How a node answers a canvas that is wider or narrower than the design.</summary>
public enum ScreenRule
{
    /// <summary>Keeps its distance from the left edge.</summary>
    Left,

    /// <summary>Keeps its distance from the right edge.</summary>
    Right,

    /// <summary>Its element grows and shrinks with the canvas.</summary>
    Stretch,

    /// <summary>Is scaled down so that the margins beside it stay, on a narrow canvas.</summary>
    Fit,

    /// <summary>As <see cref="Fit" />, and laid out so much higher that it still reaches as far down.</summary>
    Fill,

    /// <summary>Is scaled down where the canvas is narrower than itself.</summary>
    Within,

    /// <summary>Is scaled up until it leaves no gap at the sides.</summary>
    Cover,
}
