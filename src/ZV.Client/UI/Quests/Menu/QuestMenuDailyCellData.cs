namespace ZV.UI;

/// <summary>A daily or repeatable quest in the journal's list.</summary>
public sealed class QuestMenuDailyCellData(SimpleQuestInfo quest, WinQuestMenu.TabType tab) : IReuseCellData
{
    public SimpleQuestInfo SimpleInfo => quest;
    public WinQuestMenu.TabType TabType => tab;

    /// <summary>The quest may be finished at once with a ticket.</summary>
    public bool EnableSuppression { get; init; } = true;
}
