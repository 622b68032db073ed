namespace ZV.Network;

/// <summary>
/// The rewards that the guild's quests have left for one hero. Quests and rewards begin anew with each week.
/// </summary>
internal sealed class GuildQuestWeek(QuestBook quests)
{
    private DateTime _week = GameDay.Week;
    private int _rewardsTaken;

    public int RewardsLeft => Constant(_ID_ShareConstant.GUILD_QUEST_OBTAIN_COUNT_MAX) - _rewardsTaken;

    public void CatchUp()
    {
        if (_week == GameDay.Week)
            return;

        (_week, _rewardsTaken) = (GameDay.Week, 0);
        // Those under way go on: the hero may have worked on them since.
        foreach (var id in GuildQuestRow.IDs.Where(id => quests.RecordOf(id)?.State == Shared.QuestState.Completed))
            quests.Drop(id);
    }

    /// <summary>False when none is left.</summary>
    public bool TakeReward()
    {
        if (RewardsLeft <= 0)
            return false;

        _rewardsTaken++;
        return true;
    }
}
