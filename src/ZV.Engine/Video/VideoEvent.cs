namespace ZV.Engine;

/// <summary>What a <see cref="VideoPlayer"/> reports.</summary>
public enum VideoEvent
{
    FirstFrameReady,
    Started,
    FinishedPlaying,
    SubtitleChanged,
    Error,
}
