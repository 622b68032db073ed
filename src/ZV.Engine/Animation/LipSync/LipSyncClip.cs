namespace ZV.Engine;

/// <summary>A spoken line: its sound and the shapes of the mouth.</summary>
public sealed class LipSyncClip : Asset
{
    public AudioClip? Sound { get; set; }

    /// <summary>In order of time. As text: "0.1 ah, 0.3 oh 60, 0.5 Rest".</summary>
    public List<LipSyncMark> Marks { get; set; } = [];
}
