/*
 * Draws one raid boss of the guild's territory, counts down to its return and offers a reset for
 * diamonds. Draw copies the boss, its reset terms and the remaining time into fields; update works
 * from these and refreshes the text and the button at intervals of CheckSeconds. A tap asks about
 * the price and then requests the spawn.
 */
namespace ZV.UI;

/// <summary>A raid boss with its reward and the time until it returns, which diamonds can cut short.</summary>
public sealed class GuildRaidBossItem() : RecordCell<GuildRaidBossCellData>(UpdateType.Update)
{
    private const float FadeSeconds = 0.15f;
    private const float CheckSeconds = 1;

    private Label _name = null!;
    private Label _level = null!;
    private Label _resetCount = null!;
    private Label _remainderResetTime = null!;
    private SceneObject _bossResetButton = null!;
    private Picture _bossTexture = null!;
    private ItemSlot _itemSlot = null!;
    private GuildRaidBossInfo? _bossInfo;
    /// <summary>
    /// Starts from the received figure less the time since it came: 600 seconds received 45 seconds
    /// ago start at 555.
    /// </summary>
    private double _remain_sec;
    private Ticker _check_timer = Ticker.Due;
    private int _diaPrice;
    private int _resetLockTime;
    /// <summary>
    /// The level that the stage requires, not the guild's own; it is named when the door is locked.
    /// </summary>
    private int _guildLevel;

    public override void update(float elapsed_time)
    {
        // Runs before the early return, so that the countdown loses no time between checks.
        _remain_sec -= elapsed_time;
        if (_bossInfo is not { } boss || !_check_timer.Ticks(elapsed_time, CheckSeconds))
            return;

        var isLocked = _IsClosedDoor(boss.StageStep);
        (_remainderResetTime.Text, _remainderResetTime.Tint) =
            isLocked ? (T_WINDOW_GUILDRAID_SPAWN_LOCKED.Text(), Formats.Lacking)
            : _remain_sec <= 0 ? (T_WINDOW_GUILDRAID_SPAWN.Text(), Formats.Gain)
            : (Utility.GetRemainTime((int)_remain_sec), Formats.White);

        // A grey button may still ask, so that the server can say why not.
        var mayAsk = !isLocked && _remain_sec > 0 && boss.Data.ResetCount != 0;
        // The time left must exceed the lock time: with a lock of 300 seconds, a boss with 301
        // left can be reset and one with 300 cannot.
        _bossResetButton.SetUsable(
            mayAsk && _remain_sec > _resetLockTime && boss.Data.ResetPossible,
            ButtonFace.Accent,
            explains: mayAsk,
            why: isLocked ? T_GUILDRAID_LEVEL_FAIL.Text(_guildLevel) : T_REFUSED_NO_BOSS_RESET
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _bossResetButton.OnTap(_ClickReset);
    }

    protected override void Draw(GuildRaidBossCellData cell)
    {
        var boss = cell.BossInfo;
        var stage = Logic.GuildTerritory.StageAt(boss.StageStep);
        var reset = Design.GetData_GuildRaidReset(stage?.ResetID ?? 0);
        (_bossInfo, _resetLockTime, _diaPrice) = (boss, reset?.ResetLockTime ?? 0, ServicePrices.ForGuildBoss(reset));
        _guildLevel = stage?.OpenStageGuildLevel ?? 0;
        _bossTexture.ShowArt(reset?.ResetMonsterImage ?? "");
        if (Design.GetData_Monster(boss.Data.RaidBossID) is { } monster)
            (_name.Text, _level.Text) = (Names.Monster(monster.ID), T_LOBBY_LEVEL.Text(monster.Level));
        _resetCount.Text = T_WINDOW_GUILDRAID_REMAINDER_RESET_COUNT.Text(boss.Data.ResetCount);
        (_remain_sec, _check_timer) = (
            boss.Data.RemainTimeSec - (Time.UtcNow - boss.ReceivedTime).TotalSeconds,
            Ticker.Due
        );
        _itemSlot.EmptySlot();
        _itemSlot.ShowReward(CostType.CT_Item, stage?.Reward ?? 0);
        // Unusable until update has checked the door and the time for this boss.
        _bossResetButton.SetUsable(false, ButtonFace.Accent);
        GetComponent<Element>()!.Alpha = 0;
        AlphaTween.Begin(SceneObject, FadeSeconds, 1);
    }

    /// <summary>
    /// A stage without a door of its own counts as open. With a door for stage 3 at guild level 10,
    /// it is closed at level 9, and also at level 10 while the current stage is 2.
    /// </summary>
    private static bool _IsClosedDoor(int stage)
    {
        var raid = Me.GuildTerritoryContainer.GuildRaidInfo;
        return Event
            .Register.Instance.GetActionList()
            .OfType<Event.Action_GuildRaidDoorNoty>()
            .Any(door =>
                door.GetStageStep() == stage && (raid.GuildLevel < door.GetGuildLevel() || raid.CurrentStage < stage)
            );
    }

    private void _ClickReset()
    {
        if (_bossInfo is { } boss)
            Prompts.AskPrice(
                T_WINDOW_GUILDRAID_SUMMON_BOSS,
                T_MB_GUILDRAID_RESET_CONFIRM_DESC.Text(),
                new(CurrencyType.Dia, _diaPrice),
                () => Logic.GuildTerritory.Req_ForceSpawnGuildRaidBoss(boss.Data.RaidBossID, _name.Text)
            );
    }
}
