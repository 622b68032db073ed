namespace ZV.UI;

/// <summary>The rewards of the guild war's ranking.</summary>
public sealed class WigGuildWarReward : GuildRewardList
{
    protected override IEnumerable<IReuseCellData> Rows =>
        Design
            .GetAllData_GuildWarReward()
            .Values.Select(row => new GuildWarRankRewardItemCellData { RewardIndex = row.Index });
}
