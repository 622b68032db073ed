using static ZV.UI.GuildLook;

namespace ZV.UI;

/// <summary>The guild's quests, with the time until they are renewed.</summary>
public sealed class WigGuildQuest() : Widget(UpdateType.Update)
{
    private const float ExpiredReloadDelay = 2;
    private const float RenewedReloadDelay = 0.5f;

    private UIReuseGrid reuseGrid = null!;
    private Label noticeMessage = null!;
    private Label _labelResetTime = null!;
    private Label _labelRewardRemainCount = null!;
    private int _old_time = int.MaxValue;
    private double _remainder_time;
    private float _startResetTimer;

    public static Action<SimpleQuestInfo>? TrackButtonCallback { get; set; }

    public void Init()
    {
        _remainder_time = (Guilds.ExpireTime_GuildQuest - Time.UtcNow).TotalSeconds;
        Logic.Quest.RefreshGuildQuest();
    }

    public void Refresh(List<SimpleQuestInfo> simpleInfoList)
    {
        _remainder_time = (Guilds.ExpireTime_GuildQuest - Time.UtcNow).TotalSeconds;
        _ResetTimer(_remainder_time);
        noticeMessage.SetShown(simpleInfoList.Count == 0);
        reuseGrid.SetItems(
            simpleInfoList.Select(quest => new QuestMenuGuildCellData
            {
                SimpleQuestInfo = quest,
                QuestData = Guilds.GetGuildQuestList().Find(record => record.GuildQuestZParamID == quest.QuestZParamID),
            }),
            scroll: true
        );
        _labelRewardRemainCount.Text = T_DESC_REWARD_OBTAIN_COUNT.Text(
            Guilds.GetGuildQuestRewardRemainCount(),
            Design.GetData_ShareConstant(_ID_ShareConstant.GUILD_QUEST_OBTAIN_COUNT_MAX)?.Value ?? 0
        );
    }

    public void Clear() => reuseGrid.SetItems([]);

    public override void update(float elapsed_time)
    {
        _remainder_time = Math.Max(0, _remainder_time - elapsed_time);
        var seconds = (int)_remainder_time;
        if (seconds != _old_time)
        {
            if (seconds == 0)
                _startResetTimer = ExpiredReloadDelay;
            else if (seconds > _old_time)
                _startResetTimer = RenewedReloadDelay;
            _old_time = seconds;
            _ResetTimer(seconds);
        }
        if (_startResetTimer <= 0)
            return;

        _ResetTimer(0);
        _startResetTimer -= elapsed_time;
        if (_startResetTimer <= 0)
            Logic.Quest.RefreshGuildQuest();
    }

    private void _ResetTimer(double seconds)
    {
        var left = TimeSpan.FromSeconds(Math.Max(0, seconds));
        _labelResetTime.Text = T_DIVISON_TIMER_01.Text(left.Days, left.Hours, left.Minutes, left.Seconds);
    }
}
