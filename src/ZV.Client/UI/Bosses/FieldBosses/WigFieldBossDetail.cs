/*
 * Presents the boss handed to Show and keeps it for the timer and the two move buttons, which pass
 * its map and monster to the parent WinFieldBoss. Show draws everything once; after that update
 * redraws only the time, when a whole second has passed. Until the first Show there is no boss,
 * and update does nothing.
 */
namespace ZV.UI;

/// <summary>The chosen boss: where and when it appears, what it drops, and two ways to it.</summary>
public sealed class WigFieldBossDetail() : Widget(UpdateType.Update)
{
    private Picture _bossTexture = null!;
    private Label _nameAndLevel = null!;
    private Label _spawnPos = null!;
    private Label _spawnRemainTime = null!;
    private Label _rewardLevelLimit = null!;
    private UIReuseGrid _grid_reward = null!;
    private SceneObject _go_reward_bossCoin = null!;
    private SceneObject _walkMoveButton = null!;
    private SceneObject _teleportMoveButton = null!;
    private BossEventInfo? _eventInfo;
    private SecondsCountdown _countdown;

    /// <summary>
    /// Gives 0 while no boss has been shown.
    /// </summary>
    public int GetBossEventID() => _eventInfo?.BossEventID ?? 0;

    public void Show(BossEventInfo eventInfo)
    {
        (_eventInfo, _countdown) = (eventInfo, new(eventInfo.SecondsLeft));
        _bossTexture.ShowIcon(eventInfo.ZParamData.ImageName);
        _nameAndLevel.Text =
            $"{T_LOBBY_LEVEL.Text(eventInfo.Monster().ShowLevel)} {Names.Monster(eventInfo.MonsterZParamID)}";
        _spawnPos.Text = Names.Map(eventInfo.MapZParamID);
        ShowDrops(eventInfo);
        ShowTimer(eventInfo);
    }

    public override void update(float elapsed_time)
    {
        if (_eventInfo is not null && _countdown.Tick(elapsed_time))
            ShowTimer(_eventInfo);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The handlers read _eventInfo when tapped, so they follow the boss shown last, and they
        // need Show to have run before a tap.
        _walkMoveButton.OnTap(() =>
            GetComponentInParent<WinFieldBoss>()?.MoveToBoss(_eventInfo!.MapZParamID, _eventInfo.MonsterZParamID)
        );
        _teleportMoveButton.OnTap(() =>
            GetComponentInParent<WinFieldBoss>()?.TeleportToBoss(_eventInfo!.MapZParamID, _eventInfo.MonsterZParamID)
        );
    }

    private void ShowDrops(BossEventInfo boss)
    {
        var drops = boss.DropsForMe();
        // The boss names a single reward row, and that row's group brings in all the others. A
        // hero too far from the boss's level, or a missing row, gives an empty list.
        var rewards =
            drops && Design.GetData_RewardGroupInfo(boss.ZParamData.Reward) is { } first
                ? RewardRows.Of(first.Group)
                : [];
        // Only items go into the grid, so currencies in the group are left out.
        _grid_reward.ShowPrizes([
            .. rewards
                .Where(row => row.RewardType == (int)CostType.CT_Item)
                .Select(row => new RaidPrize(row.RewardParam)),
        ]);
        _rewardLevelLimit.SetShown(!drops);
        // Must follow ShowPrizes, as it reads how many cells the grid now holds. The coin stands
        // in whenever no item is listed, which includes a hero outside the level limit.
        _go_reward_bossCoin.SetActive(_grid_reward.MaxCellData == 0);
    }

    private void ShowTimer(BossEventInfo boss)
    {
        var left = _countdown.Seconds;
        // Unlike the list row, this has no separate form for the last hour: a boss is either fresh
        // or shown with the general remaining time.
        _spawnRemainTime.Text = boss.HasJustSpawned(left) ? boss.SinceSpawnText(left) : Utility.GetRemainTime(left);
    }
}
