/*
 * Receives guild quest lists, messages and rewards. Each handler releases the response lock for
 * its own message before passing the data on, to Logic.Guild or, for costs and items, to
 * Logic.Items.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_GuildQuestList(
        List<GuildQuestData> quests,
        int secondsToReset,
        byte rewardsLeft,
        int season,
        byte distribution
    )
    {
        ResponseLock.Unlock(Common.Send_GuildQuestList);
        Logic.Guild.Receive_GuildQuestList(quests, secondsToReset, rewardsLeft, season, distribution);
    }

    public void Send_GuildQuest_Message(GuildQuestMessage message, int value)
    {
        ResponseLock.Unlock(Common.Send_GuildQuest_Message);
        Logic.Guild.Receive_GuildQuest_Message(message, value);
    }

    public void Send_GuildQuest_UpdateCostNItemDatas(
        List<CostData> costs,
        List<ItemData> items,
        int addedPoints,
        int totalPoints
    )
    {
        ResponseLock.Unlock(Common.Send_GuildQuest_UpdateCostNItemDatas);
        // Currency is updated before the items and tagged as a guild quest action. The point
        // values are not used in this step.
        Logic.Items.updateCurrency(costs, XRL_ACTION_GUILD_QUEST, 0);
        Logic.Items.updateItems(items, true);
    }
}
