/*
 * Shows a boss with a running timer and passes taps on to the parent WinFieldBoss. Draw starts the
 * countdown from the boss's remaining seconds, and update redraws the timer as the seconds change.
 * When the boss stops being fresh, the row asks once for a refresh of the boss UI.
 */
namespace ZV.UI;

/// <summary>A boss's row: how long ago it appeared, or when it will again.</summary>
public sealed class FieldBossInfoItem() : RecordCell<FieldBossInfoCellData>(UpdateType.Update)
{
    private Label _name = null!;
    private Label _level = null!;
    private Label _remainTime = null!;
    private Picture _bossTexture = null!;
    private SceneObject _selectedFrame = null!;
    private SceneObject _moveButton = null!;
    private SecondsCountdown _countdown;
    private bool _currently_spawned;

    public BossEventInfo? EventInfo { get; private set; }

    public override void update(float elapsed_time)
    {
        // The order matters: ShowTimer also writes the label, so it must run on each changed
        // second, and only after Tick has moved the countdown.
        if (EventInfo is null || !_countdown.Tick(Time.UnscaledDelta) || ShowTimer(EventInfo) || !_currently_spawned)
            return;

        // Cleared first, so that the refresh is asked for once and not again on each later second.
        _currently_spawned = false;
        Logic.FieldBoss.RefreshUI();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneObject.OnTap(_ClickInfo, offset: false);
        _moveButton.OnTap(_ClickMove, offset: false);
    }

    protected override void Draw(FieldBossInfoCellData cell)
    {
        var boss = EventInfo = cell.BossEventInfo;
        _selectedFrame.SetActive(cell.Selected);
        _bossTexture.ShowIcon(boss.ZParamData.MiniImageName);
        (_name.Text, _level.Text) = (Names.Monster(boss.MonsterZParamID), T_LOBBY_LEVEL.Text(boss.Monster().ShowLevel));
        // Must be set before ShowTimer, which reads it.
        _countdown = new(boss.SecondsLeft);
        _currently_spawned = ShowTimer(boss);
    }

    private void _ClickInfo() => GetComponentInParent<WinFieldBoss>()?.ShowBossDatail(EventInfo!);

    private void _ClickMove() =>
        GetComponentInParent<WinFieldBoss>()?.MoveToBoss(EventInfo!.MapZParamID, EventInfo.MonsterZParamID);

    /// <returns>The boss has just appeared.</returns>
    private bool ShowTimer(BossEventInfo boss)
    {
        var left = _countdown.Seconds;
        var isFresh = boss.HasJustSpawned(left);
        // A fresh boss shows the time since it appeared. Otherwise 3599 seconds still read as
        // minutes and seconds, while 3600 and more go to the general format.
        _remainTime.Text =
            isFresh ? boss.SinceSpawnText(left)
            : left < TimeSpan.SecondsPerHour ? BossClock.InMinutes(T_FIELDBOSS_REMAIN_SPAWN_TIME, left)
            : Utility.GetRemainTime(left);
        return isFresh;
    }
}
