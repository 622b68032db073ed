/*
 * Answers whether main and sub quests are done, running or ready, for other code to gate on. The
 * two completion checks share IsCompleted, which compares the index of the asked quest's row with
 * that of the current quest in its line; the other main quest checks compare with CurrentMainQuest
 * directly. RowOf and CurrentMainQuest log what they cannot find, and the checks then answer
 * false. Id 0 or a disabled Main.EnableQuest makes the completion and progress checks answer true,
 * once IsCompleted has found a usable connection.
 */
using ZV.UI;

namespace ZV.Logic;

// Main and sub quests are lines: whatever stands before the current quest is done.
public static partial class Quest
{
    private const string NoMainRow = "체크하려는 메인퀘스트를 zparam 에서 찾을 수 없다, mainQuestZParamId:{0}";

    /// <summary>What the player's realm goes through alone before the world opens.</summary>
    public static Data_WorldSingleEventCaseTable? SingleEvent =>
        Design
            .GetAllData_WorldSingleEventCaseTable()
            .Values.FirstOrDefault(row => row.AllianceType == (int)Me.CurrentAlliance);

    public static bool IsCompletedMainQuest(int mainQuestZParamId) =>
        IsCompleted(mainQuestZParamId, QuestType.Main, NoMainRow, "체크하려는 메인퀘스트의 Index값이 0이다.");

    public static bool IsCompletedSubQuest(int subQuestZParamId) =>
        IsCompleted(
            subQuestZParamId,
            QuestType.Sub,
            "체크하려는 서브퀘스트를 zparam 에서 찾을 수 없다, subQuestZParamId:{0}",
            "체크하려는 서브퀘스트의 Index값이 0이다."
        );

    /// <summary>Whether the player's realm has that main or sub quest.</summary>
    public static bool Exists(int id) => Realms.MainQuest(id) is not null;

    public static bool IsProgressMainQuest(int mainQuestZParamId, bool includeAchieveState)
    {
        // No quest to wait for, or quests switched off, counts as in progress.
        if (mainQuestZParamId == 0 || !Main.EnableQuest)
            return true;

        // An id without a row is logged and refused before the current quest is looked at.
        return RowOf(mainQuestZParamId, NoMainRow) is not null
            && CurrentMainQuest() is { } current
            && current.QuestZParamID == mainQuestZParamId
            && (
                current.QuestState == QuestState.Progress
                || (includeAchieveState && current.QuestState == QuestState.Achieve)
            );
    }

    /// <summary>
    /// A PrevID of 0 marks the head of the main line. With quests switched off this is false,
    /// unlike the completion and progress checks.
    /// </summary>
    public static bool IsFirstMainQuestReady() =>
        Main.EnableQuest
        && CurrentMainQuest() is { } current
        && RowOf(current.QuestZParamID, NoMainRow) is { PrevID: 0 }
        && current.QuestState == QuestState.Ready;

    /// <summary>A realm without such an event has nothing left to finish.</summary>
    public static bool IsSingleEventCompleted() =>
        SingleEvent is not { } opening || IsCompletedMainQuest(opening.EndConditionValue1);

    /// <summary>
    /// Only sub quests that IsInHand accepts use up a place, and reaching the limit already counts
    /// as full.
    /// </summary>
    public static bool IsSubQuestFull() =>
        Held.Count(quest => quest.GetQuestType() == QuestType.Sub && IsInHand(quest))
        >= SharedConstants.QUEST_SUBQUEST_MAX_START_COUNT;

    /// <summary>A talk quest is achieved as soon as it starts, but the player still has to go and talk.</summary>
    public static QuestState CheckQuestStateForUI(QuestTargetType targetType, QuestState state) =>
        targetType == QuestTargetType.Talk && state == QuestState.Achieve ? QuestState.Progress : state;

    public static void ShowUncompletedQuestMessage(int mainQuestZParamId)
    {
        // For an id the realm does not have, the message still appears, with number and title left
        // blank.
        var info = Exists(mainQuestZParamId)
            ? Me.QuestContainer.CreateQuestInfo(QuestType.Main, mainQuestZParamId)
            : null;
        Prompts.Tell(T_SYSTEM_MESSAGE_MUST_COMPLETE_QUEST, $"{info?.QuestNum} {info?.Title}");
    }

    private static bool IsCompleted(int id, QuestType line, string noRow, string noIndex)
    {
        // Comes before the shortcut for id 0, so during a lost connection even that answers false.
        if (Here is null or { DisconnectedWhileLoading: true })
            return false;
        if (id == 0 || !Main.EnableQuest)
            return true;
        if (RowOf(id, noRow) is not { } row)
            return false;
        // An index of 0 would lie below every positive current index and make the quest look
        // completed, so it is refused.
        if (row.Index == 0)
        {
            Logger.error(noIndex);
            return false;
        }

        var current =
            line == QuestType.Main
                ? Me.QuestContainer.FindCurrentMainQuestInfo(out var index)
                : Me.QuestContainer.FindCurrentSubQuestInfo(out index);
        // With the current quest at index 7, a row at 5 is completed and one at 9 is not. The
        // current quest itself counts only once its state is Completed. Without a current quest
        // nothing counts as completed.
        return current is not null
            && (current.QuestZParamID == id ? current.QuestState == QuestState.Completed : row.Index < index);
    }

    private static SimpleQuestInfo? CurrentMainQuest()
    {
        var current = Me.QuestContainer.FindCurrentMainQuestInfo(out _);
        if (current is null)
            Logger.error("현재 진행중인 메인퀘스트를 찾을 수 없다");
        return current;
    }

    private static Data_QuestMain? RowOf(int id, string noRow)
    {
        // Serves both lines, as main and sub quests share the table. The id fills {0} of the
        // caller's text.
        var row = Realms.MainQuest(id);
        if (row is null)
            Logger.error(noRow, id);
        return row;
    }
}
