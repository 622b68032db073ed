namespace ZV.Logic;

public static class Quest
{
    public static bool IsCompletedMainQuest(int mainQuestZParamId) => NotBuilt.Value<bool>();

    public static void ShowUncompletedQuestMessage(int mainQuestZParamId) => NotBuilt.Call();

    public static void QuestAcceptByUI(QuestBase quest, bool showWindow, bool showAcceptButton) => NotBuilt.Call();

    public static void QuestCompleteByUI(QuestBase quest, bool showWindow, bool showCompleteButton) => NotBuilt.Call();

    public static void Req_NpcTalk(QuestType questType, int questZParamId) => NotBuilt.Call();
}
