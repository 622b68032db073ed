namespace ZV.Desktop;

/// <summary>How a window appears.</summary>
public enum WindowMode
{
    Windowed,
    FullScreen,

    /// <summary>Never shown: for taking pictures, which are drawn at the finest quality whatever that costs.</summary>
    Hidden,
}
