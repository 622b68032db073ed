/*
 * Joins two design tables into one reward list, guild ranks first and MVP rewards after them. Both
 * become the same cell type: guild rows set IsGuildRankData and a range of ranks, while MVP rows
 * leave that flag unset and carry a text and a single rank.
 */
namespace ZV.UI;

/// <summary>The rewards of the guilds' war-point ranking, then those of its best players.</summary>
public sealed class WigGuildWarPointRankReward : GuildRewardList
{
    protected override IEnumerable<IReuseCellData> Rows =>
        [
            .. Design
                .GetAllData_GuildAllianceBattleReward()
                .Values.Select(row => new GuildWarPointRankRewardItemCellData
                {
                    IsGuildRankData = true,
                    RankMin = row.Rankmin,
                    RankMax = row.RankMax,
                    RewardID = row.RewardID,
                }),
            .. Design
                .GetAllData_MVPReward()
                .Values.Select(row => new GuildWarPointRankRewardItemCellData
                {
                    MvpTypeText = TextInfo.MVPReward.Desc.Of(row.Index),
                    MvpRank = row.Rank,
                    MvpRankRewardID = row.RewardID,
                }),
        ];
}
