/*
 * Lists the field bosses and holds the player's two choices, the order and the reward filter,
 * without applying either itself. A tap flips one choice, redraws both controls and calls
 * RefreshBoss on the parent WinFieldBoss. That window reads the two properties, sorts and filters
 * the bosses, and hands the result back through Refresh.
 */
namespace ZV.UI;

/// <summary>The list of field bosses, with its order and its filter.</summary>
public sealed class WigFieldBossInfo : Widget
{
    private UIReuseGrid _reuseGrid = null!;
    private SceneObject _filterButton = null!;
    private Label _filterLabel = null!;
    private SceneObject _checkButton = null!;
    private SceneObject _checkIcon = null!;
    private SceneObject _noBosses = null!;

    /// <summary>Otherwise by the time until they appear.</summary>
    public bool SortsByLevel { get; private set; } = true;

    public bool GetEarnableRewardsChecked { get; private set; } = true;

    public string GetFilterLabelText =>
        (SortsByLevel ? T_FIELDBOSS_FILTER_LEVEL : T_FIELDBOSS_FILTER_REMAIN_TIME).Text();

    public void Refresh(List<BossEventInfo> infoList)
    {
        // Bosses with an OrderList of 0 are dropped here, so the notice below must go by the
        // grid's count: a list of two such bosses still counts as empty.
        _reuseGrid.SetItems(
            infoList.Where(boss => boss.ZParamData.OrderList != 0).Select(boss => new FieldBossInfoCellData(boss))
        );
        _noBosses.SetActive(_reuseGrid.MaxCellData == 0);
    }

    public void SetCurrEventBossInfo(BossEventInfo? bossEventInfo) =>
        _reuseGrid.Select<FieldBossInfoCellData>(cell => cell.BossEventInfo == bossEventInfo);

    protected override void OnCreate()
    {
        base.OnCreate();
        ShowChoices();
        _filterButton.OnTap(() => Choose(!SortsByLevel, GetEarnableRewardsChecked));
        _checkButton.OnTap(() => Choose(SortsByLevel, !GetEarnableRewardsChecked), offset: false);
    }

    private void Choose(bool byLevel, bool earnable)
    {
        (SortsByLevel, GetEarnableRewardsChecked) = (byLevel, earnable);
        ShowChoices();
        GetComponentInParent<WinFieldBoss>()?.RefreshBoss();
    }

    private void ShowChoices()
    {
        _filterLabel.Text = GetFilterLabelText;
        _checkIcon.SetActive(GetEarnableRewardsChecked);
    }
}
