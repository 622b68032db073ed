namespace ZV.UI;

/// <summary>A step of the battle-power bonus table, and whether the hero stands on it.</summary>
public sealed class BattlePowerBonusStatCellData(Data_BattlePowerBonusReward row, bool isMine) : IReuseCellData
{
    public Data_BattlePowerBonusReward battlePowerBonusRewardData { get; } = row;
    public bool isMyBPBonusData { get; } = isMine;
}
