namespace ZV.Toolkit;

/// <summary>What a panel does with content beyond its region.</summary>
public enum Clipping
{
    None,

    /// <summary>Cuts it off, fading over the panel's softness.</summary>
    Soft,

    /// <summary>Shows it; the region only bounds scrolling.</summary>
    ConstrainOnly,
}
