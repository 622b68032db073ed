namespace ZV.UI;

/// <summary>The kinds of dialogue box.</summary>
public enum eTalkBoxType
{
    Bubble,
    MiniPortrait,
    Portrait,
    Quest,
    CutScene,
    Model,
    TutorialMiniPortrait,
}
