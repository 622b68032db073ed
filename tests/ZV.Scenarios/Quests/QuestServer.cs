/*
 * Picks a quest from the main or daily table by its position and passes it to Logic.Quest as a
 * received list of one entry. Story and Errand differ only in the table they read; both end in
 * Send.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>Hands out the sample's quests, which offline play does not.</summary>
internal static class QuestServer
{
    public static void Story(int row, Shared.QuestState state, int count = 0)
    {
        // The row counts from 0 in the table's own order and is not a quest ID; a row outside the
        // table throws.
        var quest = ZParam.Instance.GetAllData_QuestMain_Verere().Values.ElementAt(row);
        Send(quest.Category, quest.ID, state, count);
    }

    public static void Errand(int row, Shared.QuestState state, int count = 0)
    {
        var quest = ZParam.Instance.GetAllData_QuestDaily_Verere().Values.ElementAt(row);
        Send(quest.Category, quest.ID, state, count);
    }

    private static void Send(int category, int id, Shared.QuestState state, int count) =>
        Logic.Quest.Received_QuestList(
            [
                new HeroQuestData
                {
                    QuestCategory = (byte)category,
                    QuestZParamID = id,
                    State = state,
                    ProgressCount = count,
                },
            ],
            []
        );
}
