namespace ZV.UI;

/// <summary>A cell of the battle-power bonus table.</summary>
public sealed class BattlePowerBonusStatItem : RecordCell<BattlePowerBonusStatCellData>
{
    private BonusStatInfo _bonusStatInfo = null!;

    protected override void Draw(BattlePowerBonusStatCellData step)
    {
        var row = step.battlePowerBonusRewardData;
        _bonusStatInfo.SetInfo(row.BattlePowerBonusType, row.Index);
        _bonusStatInfo.SetApplyColor(step.isMyBPBonusData);
    }
}
