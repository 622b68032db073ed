namespace ZV.Engine;

/// <summary>The code that comes with <see cref="VideoEvent.Error"/>.</summary>
public enum VideoError
{
    None = 0,
    LoadFailed = 100,
    DecodeFailed = 200,
}
