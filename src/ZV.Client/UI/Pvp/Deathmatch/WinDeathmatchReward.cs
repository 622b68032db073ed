/*
 * Builds one line per row of the deathmatch reward table each time the window opens, and closes on
 * a tap of the close button.
 */
namespace ZV.UI;

/// <summary>What each range of ranks earns when a season of the deathmatch ends.</summary>
public sealed class WinDeathmatchReward() : WindowBase(ID), IWindow
{
    private Grid _grid = null!;
    private DeathmatchRewardItem _rewardPrefab = null!;
    private SceneObject _closeButton = null!;

    public static WinID ID => WinID.DeathmatchReward;

    protected override bool DimsScreen => true;

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // The reward comes from the row's RewardGroup, while the rank text is found by its Index.
        _grid.Fill(
            _rewardPrefab,
            Design.GetAllData_DeathMatchReward().Values,
            (line, row) => line.SetReward(row.RewardGroup, TextInfo.DeathMatchReward.Desc.Of(row.Index))
        );
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => Close());
    }
}
