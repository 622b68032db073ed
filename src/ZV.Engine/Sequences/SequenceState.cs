namespace ZV.Engine;

/// <summary>
/// Whether a <see cref="Sequence"/> runs. Previewing and scrubbing are for authoring; the game never does either.
/// </summary>
public enum SequenceState
{
    Inactive = 0,
    Playing = 1,
    PreviewPlaying = 2,
    Scrubbing = 3,
    Paused = 4,
}
