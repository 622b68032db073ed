namespace ZV.UI;

/// <summary>What a band or a title of the war-point ranking earns.</summary>
public sealed class GuildWarPointRankRewardItem : GuildRewardCell<GuildWarPointRankRewardItemCellData>
{
    protected override void Draw(GuildWarPointRankRewardItemCellData cell)
    {
        if (!cell.IsGuildRankData)
            ShowPlace(0, cell.MvpTypeText);
        else if (cell.RankMin == cell.RankMax)
            ShowPlace(cell.RankMin, $"{cell.RankMin}");
        else
            ShowPlace(0, $"{cell.RankMin} - {cell.RankMax}");
        ShowRewards(cell.IsGuildRankData ? cell.RewardID : cell.MvpRankRewardID);
    }
}
