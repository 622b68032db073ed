namespace ZV.Engine;

/// <summary>How a sound grows quieter with distance.</summary>
public enum AudioRolloff
{
    /// <summary>Halves with each doubling of the distance, up to the farthest.</summary>
    Logarithmic,

    /// <summary>Evenly, to silence at the farthest distance.</summary>
    Linear,
}
