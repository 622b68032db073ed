namespace ZV;

/// <summary>A reason for music and ambience to fall silent.</summary>
public enum BGMCalmDownType
{
    None,
    CutscenePlay,
    Random,
}
