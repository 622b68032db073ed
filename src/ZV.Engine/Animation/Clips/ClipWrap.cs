namespace ZV.Engine;

/// <summary>What a clip does at its end.</summary>
public enum ClipWrap
{
    /// <summary>Stops, leaving its last pose.</summary>
    Once,
    Loop,

    /// <summary>Keeps its last pose and counts as still playing.</summary>
    Hold,
}
