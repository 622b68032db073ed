namespace ZV.UI;

/// <summary>A quest mark. Its colour tells the quest's kind, and its shape the quest's state.</summary>
public enum QuestMarkType
{
    Hide,
    YellowQuestion,
    YellowExclamation,
    GrayExclamation,
    GreenExclamation,
    BlueQuestion,
    BlueExclamation,
    GreenQuestion,
    GrayQuestion,
}
