/*
 * Lists the guild's quests and counts down to their renewal. Init winds the timer and requests the
 * quests, and Refresh winds it again and draws the list it is given. On each update the timer
 * ticks, writing its label through _ResetTimer, and the quests are requested again when Tick
 * returns true.
 */
namespace ZV.UI;

/// <summary>The guild's quests, with the time until they are renewed.</summary>
public sealed class WigGuildQuest : Widget
{
    private readonly QuestResetTimer _resetTimer;
    private UIReuseGrid reuseGrid = null!;
    private Label noticeMessage = null!;
    private Label _labelResetTime = null!;
    private Label _labelRewardRemainCount = null!;

    public WigGuildQuest()
        : base(UpdateType.Update) => _resetTimer = new(_ResetTimer);

    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }

    public void Init()
    {
        WindTimer();
        Logic.Quest.RefreshGuildQuest();
    }

    public void Refresh(List<SimpleQuestInfo> simpleInfoList)
    {
        WindTimer();
        noticeMessage.SetShown(simpleInfoList.Count == 0);
        // Each quest is paired with the guild's record of the same id, and QuestData is null where
        // there is none.
        reuseGrid.SetItems(
            simpleInfoList.Select(quest => new QuestMenuGuildCellData
            {
                SimpleQuestInfo = quest,
                QuestData = Me
                    .GuildContainer.GetGuildQuestList()
                    .Find(record => record.GuildQuestZParamID == quest.QuestZParamID),
            }),
            scroll: true
        );
        _labelRewardRemainCount.Text = T_DESC_REWARD_OBTAIN_COUNT.Text(
            Me.GuildContainer.GetGuildQuestRewardRemainCount(),
            Constant(_ID_ShareConstant.GUILD_QUEST_OBTAIN_COUNT_MAX)
        );
    }

    public void Clear() => reuseGrid.SetItems([]);

    public override void update(float elapsed_time)
    {
        if (_resetTimer.Tick(elapsed_time))
            Logic.Quest.RefreshGuildQuest();
    }

    /// <summary>
    /// The expiry is compared with UTC, and the difference is negative once it has passed.
    /// </summary>
    private void WindTimer() => _resetTimer.Wind((Me.GuildContainer.ExpireTime_GuildQuest - Time.UtcNow).TotalSeconds);

    private void _ResetTimer(double seconds)
    {
        // A time already past is shown as zero. 90061 seconds become 1 day, 1 hour, 1 minute and 1
        // second.
        var left = TimeSpan.FromSeconds(Math.Max(0, seconds));
        _labelResetTime.Text = T_DIVISON_TIMER_01.Text(left.Days, left.Hours, left.Minutes, left.Seconds);
    }
}
