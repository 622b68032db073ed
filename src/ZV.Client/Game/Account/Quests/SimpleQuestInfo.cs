/*
 * Identifies a quest by type and ID together; the state can change and plays no part in
 * comparisons.
 */
namespace ZV;

/// <summary>Names a quest and carries its state.</summary>
public sealed class SimpleQuestInfo(QuestType questType, int zparamId)
{
    public QuestType QuestType { get; } = questType;
    public int QuestZParamID { get; } = zparamId;
    public QuestState QuestState { get; set; }

    /// <summary>
    /// True only once the goal is reached, and not for side quests, which are missing from the list
    /// of types.
    /// </summary>
    public bool IsActiveBadge =>
        QuestState == QuestState.Achieve
        && QuestType is QuestType.Main or QuestType.Daily or QuestType.Repeat or QuestType.Event or QuestType.Guild;

    public bool IsSame(QuestType questType, int zparamId) => QuestType == questType && QuestZParamID == zparamId;

    public bool IsSame(SimpleQuestInfo? compareInfo) =>
        compareInfo is not null && IsSame(compareInfo.QuestType, compareInfo.QuestZParamID);
}
