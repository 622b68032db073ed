/*
 * Holds the guild's quests twice, as the server's list in Me.GuildContainer and as quests of type
 * Guild in Me.QuestContainer. Lists come from a request, from Receive_GuildQuestList or with the
 * answer to a registration, retrieval or cancellation, and they pass through ReplaceQuests, which
 * drops the former copies and builds new ones. Season numbers decide whether the quest tab may
 * stay open: StoreSeason and ReceiveQuestAnswer call LeaveQuestTab when no season is running. The
 * widget and the helper card are refreshed after the data is replaced, since they are built from
 * it.
 */
using Shared;
using ZV.UI;
using static Shared.GuildQuestMessage;

namespace ZV.Logic;

// The guild's quests. Each is mirrored among the player's own, where the quest logic treats it like any other.
public static partial class Guild
{
    /// <summary>
    /// A season number below this means that no season is running; it is not stored, and the quest
    /// tab is left.
    /// </summary>
    private const int FirstSeason = 1;

    /// <summary>
    /// Null while the window is not open, so the calls made through it are then skipped.
    /// </summary>
    private static WinGuildActive? ActivityWindow => WorldScreen.IfOpen<WinGuildActive>();

    public static void Req_GuildQuestList(bool isInit, Action? callback) =>
        Server.Req_GuildQuestList(
            Prompts.Awaiting<List<GuildQuestData>, int, byte, int, byte>(
                (quests, secondsToReset, rewardsLeft, season, _) =>
                {
                    // A list the player asked for is not news, so its quests are restored without
                    // being announced.
                    ReplaceQuests(quests, showMessage: false, isInit);
                    StoreSeason(secondsToReset, rewardsLeft, season);
                    callback?.Invoke();
                }
            )
        );

    public static void Receive_GuildQuestList(
        List<GuildQuestData> guildQuestDatas,
        int resetRemainTimeSec,
        byte rewardRemainCount,
        int seasonIDX,
        byte guildPointDistribute
    )
    {
        // Unlike the requested list, this one may announce changes: quests that are new or in
        // another state go through their live steps.
        ReplaceQuests(guildQuestDatas, showMessage: true);
        StoreSeason(resetRemainTimeSec, rewardRemainCount, seasonIDX);
        RefreshGuildQuestWidget();
        Quest.RefreshHelperCard();
    }

    public static void Receive_GuildQuest_Message(GuildQuestMessage message, int value)
    {
        // The value is the quest's ZParamID. Messages without a case here are ignored.
        switch (message)
        {
            case GUILD_QUEST_MESSAGE_RETRIEVEED_QUEST_RESET:
                Prompts.Notice(T_POPUP_DESC_GUILD_QUEST_RECALL_03.Text(GuildQuestRow.Of(value)?.Title));
                ActivityWindow?.Close();
                break;
            case GUILD_QUEST_MESSAGE_RETRIEVEED_QUEST:
                Prompts.Notice(
                    T_COMMON_GUILD_QUEST,
                    T_POPUP_DESC_GUILD_QUEST_RECALL_02.Text(GuildQuestRow.Of(value)?.TitleWithMap)
                );
                break;
            // If the quest is not among the player's own, the guard fails and nothing happens.
            case GUILD_QUEST_MESSAGE_COMPLETE_QUEST when Me.QuestContainer.Find(QuestType.Guild, value) is { } quest:
                // The quest is done, so auto-play has no goal left.
                if (Quest.IsAutoPlaying(quest.GetSimpleInfo()))
                    AutoPlay?.DisableQuest(true);
                Quest.QuestCompleteByUI(quest, showWindow: true, showCompleteButton: true);
                break;
        }
    }

    public static void Req_GuildQuestRegist(int guildQuestZParamID, int send_seasonIDX, Action<int>? callback) =>
        Server.Req_GuildQuestRegist(
            guildQuestZParamID,
            send_seasonIDX,
            (message, waitSeconds, quests, season) =>
            {
                // The callback runs only if the quest was accepted in a running season. The wait
                // matters just for the refusal text: 93780 seconds read as 1 day, 2 hours and 3
                // minutes.
                if (ReceiveQuestAnswer(message, quests, season, TimeSpan.FromSeconds(waitSeconds)))
                    callback?.Invoke(guildQuestZParamID);
            }
        );

    /// <summary>The master takes a quest back from the member who holds it.</summary>
    public static void Req_GuildQuestRetrieve(int questZParamID, int send_seasonIDX) =>
        Server.Req_GuildQuestRetrieve(
            questZParamID,
            send_seasonIDX,
            (message, quests, season) => ReceiveQuestAnswer(message, quests, season)
        );

    public static void Req_GuildQuestCancel(int questZParamID, int send_seasonIDX) =>
        Server.Req_GuildQuestCancel(
            questZParamID,
            send_seasonIDX,
            (message, quests, season) => ReceiveQuestAnswer(message, quests, season)
        );

    public static void RefreshGuildQuestWidget()
    {
        // The widget is refreshed only while the activity window is open.
        if (ActivityWindow is not null)
            WorldScreen.Widget<WigGuildQuest>()?.Refresh(Quest.Create_GuildQuestMenuList());
    }

    private static bool ReceiveQuestAnswer(
        GuildQuestMessage message,
        List<GuildQuestData> quests,
        int season,
        TimeSpan wait = default
    )
    {
        // Success alone is not enough, as the season must be running too. Sorting follows the
        // replacement because the guild quests were taken out and created anew.
        if (message == GUILD_QUEST_SUCCESS && season >= FirstSeason)
        {
            ReplaceQuests(quests, showMessage: false);
            Me.QuestContainer.Sort();
            Me.GuildContainer.SetGuildQuestSeasonIDX(season);
            RefreshGuildQuestWidget();
            Quest.RefreshHelperCard();
            return true;
        }

        // GUILD_QUEST_SUCCESS gets this far only with a season below 1, so here it also means that
        // the season has ended.
        var seasonIsOver =
            message
            is GUILD_QUEST_SUCCESS
                or GUILD_QUEST_FAILED_SEASON_MISMATCH
                or GUILD_QUEST_MESSAGE_RETRIEVEED_QUEST_RESET;
        if (seasonIsOver)
            Prompts.Notice(T_DESC_GUILD_QUEST_RESET_01);
        else
            Prompts.Notice(T_COMMON_GUILD_QUEST, QuestRefusalText(message).Text(wait.Days, wait.Hours, wait.Minutes));
        // A mismatch closes the tab whatever the number. Another refusal leaves it open in season
        // 4, but not when the season is 0.
        if (seasonIsOver || season < FirstSeason)
            LeaveQuestTab();
        return false;
    }

    private static void StoreSeason(int secondsToReset, int rewardsLeft, int season)
    {
        // The seconds left become a fixed moment: 3600 received at 10:00 UTC are stored as 11:00.
        // This and the reward count are stored even if no season is running.
        Me.GuildContainer.ExpireTime_GuildQuest = Time.UtcNow.AddSeconds(secondsToReset);
        Me.GuildContainer.SetGuildQuestRewardRemainCount(rewardsLeft);
        if (season >= FirstSeason)
            Me.GuildContainer.SetGuildQuestSeasonIDX(season);
        else
            LeaveQuestTab();
    }

    private static void LeaveQuestTab()
    {
        // The comparison with true also covers a missing main screen, where the left side is null.
        if (WorldScreen.Main?.GetWindowManager().IsRegisterWindow(WinID.GuildActive) != true)
            return;

        // The open window is closed first; the tab is then set to GuildWar, so that the window no
        // longer stands on the quests.
        ActivityWindow?.Close();
        WorldScreen.Window<WinGuildActive>()?.CurrTab = WinGuildActive.GuildActiveTabType.GuildWar;
    }

    private static void ReplaceQuests(List<GuildQuestData> quests, bool showMessage, bool isInit = false)
    {
        Me.GuildContainer.SetGuildQuestList(quests);
        // FindAll makes a list of its own, so removing the quests does not disturb the loop. It is
        // also needed afterwards, as IsNews compares the new states with the former ones.
        var former = Me.QuestContainer.GetQuestList().FindAll(quest => quest.GetQuestType() == QuestType.Guild);
        former.ForEach(Me.QuestContainer.Remove);
        _Set_GuildQuestData_to_HeroQuestData(quests, isInit, IsNews);

        // A quest is news if it was not held in this very state before. Quest 5 going from
        // Progress to Progress is none, from Progress to Completed is. Progress within one state
        // is therefore not announced.
        bool IsNews(int id, QuestState state) =>
            showMessage && !former.Exists(quest => quest.GetQuestZParamID() == id && quest.GetState() == state);
    }

    private static void _Set_GuildQuestData_to_HeroQuestData(
        List<GuildQuestData> list,
        bool isInit,
        Func<int, QuestState, bool> isNews
    )
    {
        foreach (var source in list)
        {
            // The server data and the quest object use different enums, so both values are chosen
            // together. States not listed become None in the data but Completed in the quest.
            var (wire, state) = source.State switch
            {
                GuildQuestState.Ready => (Shared.QuestState.Ready, QuestState.Ready),
                GuildQuestState.Progress => (Shared.QuestState.Progress, QuestState.Progress),
                GuildQuestState.Completed => (Shared.QuestState.Completed, QuestState.Completed),
                _ => (Shared.QuestState.None, QuestState.Completed),
            };
            var data = new HeroQuestData
            {
                QuestCategory = (byte)QuestType.Guild,
                QuestZParamID = source.GuildQuestZParamID,
                ProgressCount = source.ProgressCount,
                State = wire,
            };
            // Only the first load also registers the data with the container; later lists just
            // create the quests.
            if (isInit)
                Me.QuestContainer.AddServerData(data);
            // A quest that cannot be created is skipped, and the rest of the list still goes
            // through.
            if (Me.QuestContainer.Create(QuestType.Guild, data.QuestZParamID) is not { } quest)
                continue;

            // Without news, state and count are set in one step. News takes the route of a quest
            // that changes during play, where progress has to be started before its count is
            // passed on.
            if (!isNews(data.QuestZParamID, state))
            {
                quest.Restore(state, data.ProgressCount);
            }
            else if (state == QuestState.Ready)
            {
                quest.Ready(data);
            }
            else if (state == QuestState.Completed)
            {
                quest.Completed();
            }
            else
            {
                quest.ProgressStart();
                quest.Progress(data.ProgressCount);
            }
        }
    }

    /// <summary>
    /// Covers the refusals that are not about the season. The caller passes days, hours and minutes
    /// to whichever text is chosen.
    /// </summary>
    private static _ID_TextTable QuestRefusalText(GuildQuestMessage result) =>
        result switch
        {
            GUILD_QUEST_FAILED_CAN_NOT_UNDER_HUNDRED_LEVEL => T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_01,
            GUILD_QUEST_FAILED_ALREADY_CLEARED_QUEST => T_DESC_GUILD_QUEST_ALREADY_CLEARED,
            GUILD_QUEST_FAILED_CAN_NOT_NEWBIE_GUILD_MEMBER => T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_02,
            GUILD_QUEST_FAILED_CAN_NOT_GET_MORE_QUEST => T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_03,
            GUILD_QUEST_FAILED_ALREADY_PROGRESS_QUEST => T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_04,
            GUILD_QUEST_FAILED_NOT_GUILD_MEMBER => T_DESC_GUILD_QUEST_OBTAIN_IMPOSSIBLE_05,
            GUILD_QUEST_FAILED_GUILD_MASTER_CAN_RETRIEVE => T_DESC_GUILD_QUEST_RECALL_IMPOSSIBLE_01,
            _ => T_DESC_UNKNOWN_ERROR,
        };
}
