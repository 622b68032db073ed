namespace ZV;

/// <summary>The kinds of quest a hero can hold.</summary>
public enum QuestType
{
    None,
    Main,
    Sub,
    Daily,
    Repeat,
    Event,
    Guild,
    DungeonAuto = 10,
}
