namespace ZV;

/// <summary>A reason to ignore the back key.</summary>
public enum LockEscapeKeyType
{
    UIFadingCover,
    SingleDungeon,
    CutscenePlaying,
    CutsceneInGameMode,
    QuestChapter,
    QuestTutorial,
    FieldBossEvent,
    CostumeEnchant,
}
