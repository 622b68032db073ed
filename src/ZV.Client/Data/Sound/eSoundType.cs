namespace ZV;

/// <summary>The channel that a sound plays on.</summary>
public enum eSoundType
{
    None,
    BGM,
    Ambient,
    SFX,
}
