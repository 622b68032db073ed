namespace ZV.UI;

/// <summary>A cell of the battle-power bonus table.</summary>
public sealed class BattlePowerBonusStatItem : UIReuseScrollViewCell
{
    private BonusStatInfo _bonusStatInfo = null!;

    public override void UpdateData(IReuseCellData cellData)
    {
        _bonusStatInfo.SceneObject.SetActive(cellData is BattlePowerBonusStatCellData);
        if (cellData is not BattlePowerBonusStatCellData { battlePowerBonusRewardData: var row } step)
            return;

        _bonusStatInfo.SetInfo(row.BattlePowerBonusType, row.Index);
        _bonusStatInfo.SetApplyColor(step.isMyBPBonusData);
    }
}
