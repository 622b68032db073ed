namespace ZV.Engine;

/// <summary>Whether a <see cref="Sequence"/> runs.</summary>
public enum SequenceState
{
    Inactive = 0,
    Playing = 1,
    Paused = 4,
}
