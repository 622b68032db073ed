namespace ZV.UI;

/// <summary>A request for a message box.</summary>
/// <param name="ButtonCount">The highest button number that is shown.</param>
public sealed record MessageBoxInfo(
    string? TitleName,
    string? Desc,
    eMessageBox BoxType,
    string SoundName,
    int ButtonCount,
    int Depth,
    bool UseBackKey = false
);
