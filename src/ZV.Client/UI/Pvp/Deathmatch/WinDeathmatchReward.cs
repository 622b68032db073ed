namespace ZV.UI;

/// <summary>What each range of ranks earns when a season of the deathmatch ends.</summary>
public sealed class WinDeathmatchReward() : WindowBase(ID), IWindow
{
    private Grid _grid = null!;
    private SceneObject _rewardPrefab = null!;
    private SceneObject _closeButton = null!;

    public static WinID ID => WinID.DeathmatchReward;

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        foreach (var row in Design.GetAllData_DeathMatchReward().Values)
            _rewardPrefab
                .CopyAs<DeathmatchRewardItem>(_grid.Transform)
                .SetReward(
                    row.RewardGroup,
                    StringTable.GetString(
                        TextInfo.DeathMatchReward.Type,
                        TextInfo.DeathMatchReward.Field.Desc,
                        row.Index
                    )
                );
        _grid.Reposition();
    }

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        foreach (
            var row in _grid
                .GetComponentsInChildren<DeathmatchRewardItem>(includeInactive: true)
                .Where(row => row.SceneObject != _rewardPrefab)
        )
            row.SceneObject.DestroyNow();
    }

    public override UIBackShield.DisplayInfo? _GetBackShieldDisplayInfo() => new() { Depth = this.PanelDepth };

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close());
    }
}
