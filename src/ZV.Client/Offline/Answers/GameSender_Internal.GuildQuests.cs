/*
 * Runs the guild quests: lists them, takes and drops them in Journal.Quests, and settles them when
 * they are done. Requests change the journal first and queue a reply that rebuilds the list from
 * it. Registration also gives the journal FinishGuildQuest, which pays the hero, credits the guild
 * and pushes the new list through TellGuildQuests without being asked. GuildQuests brings the
 * weekly state up to date, so it has to run before RewardsLeft is read.
 */
using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Shared by the requested list and the pushed one, which must agree.
    /// </summary>
    private const int GuildSeason = 1;
    private const byte GuildShare = 50;

    /// <summary>
    /// GuildQuests is the first argument and so is evaluated first; its CatchUp has run by the time
    /// RewardsLeft is read.
    /// </summary>
    public override void Req_GuildQuestList(Action<List<GuildQuestData>, int, byte, int, byte>? callback) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestListCallback, callback)
                .Res_GuildQuestList(
                    GuildQuests(),
                    GameDay.SecondsLeftOfWeek,
                    (byte)Journal.GuildQuests.RewardsLeft,
                    GuildSeason,
                    GuildShare
                )
        );

    public override void Req_GuildQuestRegist(
        int guildQuestZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, int, List<GuildQuestData>, int>? callback
    )
    {
        Journal.Quests.Take(guildQuestZParamID);
        // Assigned and not added, so taking a second quest does not make a finished one settle
        // twice.
        Journal.GuildQuestAchieved = FinishGuildQuest;
        NextFrame(() =>
            Park(ref Res_GuildQuestRegistCallback, callback)
                .Res_GuildQuestRegist(GuildQuestMessage.GUILD_QUEST_SUCCESS, 0, GuildQuests(), seasonIDX)
        );
    }

    public override void Req_GuildQuestRetrieve(
        int questZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, List<GuildQuestData>, int>? callback
    )
    {
        // Dropped before the list is rebuilt, so the quest can appear as Ready again in the reply.
        Journal.Quests.Drop(questZParamID);
        NextFrame(() =>
            Park(ref Res_GuildQuestRetrieveCallback, callback)
                .Res_GuildQuestRetrieve(GuildQuestMessage.GUILD_QUEST_SUCCESS, GuildQuests(), seasonIDX)
        );
    }

    public override void Req_GuildQuestCancel(
        int questZParamID,
        int seasonIDX,
        Action<GuildQuestMessage, List<GuildQuestData>, int>? callback
    )
    {
        Journal.Quests.Drop(questZParamID);
        NextFrame(() =>
            Park(ref Res_GuildQuestCancelCallback, callback)
                .Res_GuildQuestCancel(GuildQuestMessage.GUILD_QUEST_SUCCESS, GuildQuests(), seasonIDX)
        );
    }

    public override void Req_GuildQuestPointDistributeChange(
        byte guildPointDistribute,
        Action<GuildQuestMessage, byte>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_GuildQuestPointDistributeChangeCallback, callback)
                .Res_GuildQuestPointDistributeChange(GuildQuestMessage.GUILD_QUEST_SUCCESS, guildPointDistribute)
        );

    /// <summary>
    /// Starts from all IDs in GuildQuestRow and looks up a record for each. No record means Ready,
    /// a completed one Completed, and any other state Progress.
    /// </summary>
    private static List<GuildQuestData> GuildQuests()
    {
        Journal.GuildQuests.CatchUp();
        return
        [
            .. GuildQuestRow.IDs.Select(id =>
                Journal.Quests.RecordOf(id) is { } taken
                    ? new GuildQuestData
                    {
                        GuildQuestZParamID = id,
                        ProgressCount = taken.ProgressCount,
                        State =
                            taken.State == Shared.QuestState.Completed
                                ? GuildQuestState.Completed
                                : GuildQuestState.Progress,
                        QuestproceedHeroIDX = MyHeroData.HIDX,
                        QuestproceedHeroName = MyHeroData.HeroName,
                    }
                    : new() { GuildQuestZParamID = id, State = GuildQuestState.Ready }
            ),
        ];
    }

    /// <summary>The guild gets its points, and the hero its reward for as long as there are any left.</summary>
    private void FinishGuildQuest(int id)
    {
        // It counts for the week in which it is done.
        Journal.GuildQuests.CatchUp();
        // Stops here if the journal has no such quest to complete, so rewards and points are not
        // given for it.
        if (Journal.Quests.Complete(id) is not { } quest)
            return;

        // The order of the conditions matters: without a reward left, nothing is looked up or
        // paid. The guild still gets its points.
        if (Journal.GuildQuests.TakeReward() && Design.GetData_QuestReward(quest.RewardIndex) is { } reward)
            Pay(reward);
        // An ID without a row adds 0 points.
        Journal.Guild.Data.GuildActivePoint += GuildQuestRow.Of(id)?.GuildPoints ?? 0;
        TellGuildQuests(GuildQuests());
        _receiver.Send_GuildQuest_Message(GuildQuestMessage.GUILD_QUEST_MESSAGE_COMPLETE_QUEST, id);
    }

    /// <summary>
    /// Sends an empty list on purpose. GuildQuests would list the dropped quests as Ready and so
    /// offer them again.
    /// </summary>
    private void EndGuildQuests()
    {
        Journal.Quests.DropGuildQuests();
        TellGuildQuests([]);
    }

    /// <summary>
    /// The caller builds the list before this runs, so when it comes from GuildQuests, RewardsLeft
    /// is already up to date.
    /// </summary>
    private void TellGuildQuests(List<GuildQuestData> quests) =>
        _receiver.Send_GuildQuestList(
            quests,
            GameDay.SecondsLeftOfWeek,
            (byte)Journal.GuildQuests.RewardsLeft,
            GuildSeason,
            GuildShare
        );
}
