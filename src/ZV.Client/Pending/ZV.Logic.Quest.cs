/*
 * Groups quest requests, UI actions and progress queries, including portals and gimmicks tied to
 * quests. Queries answer with a return value, while requests return void, and some of them take an
 * optional callback. No quest progress is stored in this class.
 */
namespace ZV.Logic;

public static class Quest
{
    public static bool IsCompletedMainQuest(int mainQuestZParamId) => NotBuilt.Value<bool>();

    public static void ShowUncompletedQuestMessage(int mainQuestZParamId) => NotBuilt.Call();

    /// <summary>
    /// showWindow and showAcceptButton are separate switches, so every combination can be passed.
    /// </summary>
    public static void QuestAcceptByUI(QuestBase quest, bool showWindow, bool showAcceptButton) => NotBuilt.Call();

    public static void QuestCompleteByUI(QuestBase quest, bool showWindow, bool showCompleteButton) => NotBuilt.Call();

    public static void Req_NpcTalk(QuestType questType, int questZParamId) => NotBuilt.Call();

    public static void Init() => NotBuilt.Call();

    public static void Req_HeroQuestList(Action? callback) => NotBuilt.Call();

    public static void ResearchButtonCallback() => NotBuilt.Call();

    public static bool IsFirstMainQuestReady() => NotBuilt.Value<bool>();

    public static bool IsSingleEventCompleted() => NotBuilt.Value<bool>();

    public static void ExecutePortalSkill() => NotBuilt.Call();

    /// <summary>
    /// The callback takes a bool, unlike Req_HeroQuestList, whose callback has no arguments.
    /// </summary>
    public static void Req_Gimmick(QuestTargetType targetType, Gimmick gimmick, Action<bool>? callback) =>
        NotBuilt.Call();

    public static void prepare() => NotBuilt.Call();

    public static void OnClickInvasionPortal(SimpleQuestInfo simpleInfo) => NotBuilt.Call();

    /// <summary>
    /// simpleInfo may be null here, but OnClickInvasionPortal declares it non-null.
    /// </summary>
    public static void RefreshProgressDailyHelperCard(SimpleQuestInfo? simpleInfo) => NotBuilt.Call();

    /// <summary>
    /// Returns a QuestState like the one passed in, so callers must use the result; the argument
    /// itself is not changed.
    /// </summary>
    public static QuestState CheckQuestStateForUI(QuestTargetType targetType, QuestState state) =>
        NotBuilt.Value<QuestState>();
}
