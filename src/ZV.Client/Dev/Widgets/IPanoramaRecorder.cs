namespace ZV.UI;

/// <summary>What the on-air indicator needs to know of a panoramic video recorder.</summary>
public interface IPanoramaRecorder
{
    /// <summary>What kind of recording is set up, in words.</summary>
    string KindText { get; }
    bool IsRecording { get; }
}
