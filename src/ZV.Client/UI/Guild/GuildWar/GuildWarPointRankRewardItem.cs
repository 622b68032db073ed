namespace ZV.UI;

/// <summary>What a band or a title of the war-point ranking earns.</summary>
public sealed class GuildWarPointRankRewardItem : RankRewardCell<GuildWarPointRankRewardItemCellData>
{
    protected override void Draw(GuildWarPointRankRewardItemCellData cell)
    {
        if (cell.IsGuildRankData)
            ShowPlaces(cell.RankMin, cell.RankMax);
        else
            ShowPlace(0, cell.MvpTypeText);
        ShowRewards(cell.IsGuildRankData ? cell.RewardID : cell.MvpRankRewardID);
    }
}
