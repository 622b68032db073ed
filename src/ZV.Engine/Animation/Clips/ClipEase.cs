namespace ZV.Engine;

/// <summary>How a track gets from one key to the next.</summary>
public enum ClipEase
{
    Linear,

    /// <summary>Jumps when the next key is reached.</summary>
    Step,

    /// <summary>Starts slowly.</summary>
    In,

    /// <summary>Ends slowly.</summary>
    Out,
    InOut,
}
