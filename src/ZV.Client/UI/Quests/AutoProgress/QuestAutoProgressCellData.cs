namespace ZV.UI;

/// <summary>A daily quest that may be chosen for an automatic run.</summary>
public sealed class QuestAutoProgressCellData(SimpleQuestInfo quest) : IReuseCellData
{
    public SimpleQuestInfo SimpleInfo => quest;

    /// <summary>The design allows the quest to be played automatically.</summary>
    public bool EnableAutoProgress { get; init; }

    /// <summary>Chosen for the run.</summary>
    public bool IsAutoProgress { get; set; }

    /// <summary>The run is at this quest now.</summary>
    public bool IsAutoProcessing { get; init; }
    public bool EnableTouchButton { get; init; }
}
