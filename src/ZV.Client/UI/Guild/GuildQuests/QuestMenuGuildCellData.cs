namespace ZV.UI;

/// <summary>A guild quest in the guild's list.</summary>
public sealed class QuestMenuGuildCellData : IReuseCellData
{
    public Shared.GuildQuestData? QuestData { get; set; }
    public SimpleQuestInfo? SimpleQuestInfo { get; set; }
}
