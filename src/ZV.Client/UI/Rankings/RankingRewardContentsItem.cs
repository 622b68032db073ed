/*
 * Draws a row of the reward list from one of two record types. A battle-power bonus uses the
 * single _bonusStatInfo, while a ranker's buffs use the _statInfo slots. Draw hides both displays
 * first and the matching branch turns on its own, because a reused cell may have shown the other
 * type before.
 */
using RewardCalcMeans = ZParam3.ZParamData_Ziv.RewardCalcMeans;

namespace ZV.UI;

/// <summary>A rank, or a range of ranks, and the stats that it earns. The player's own is green.</summary>
public sealed class RankingRewardContentsItem : RecordCell<IReuseCellData>
{
    private Sprite _rankIcon = null!;
    private Label _rankNum = null!;
    private BonusStatInfo _bonusStatInfo = null!;
    private List<StatInfoSlot> _statInfo = [];

    protected override void Draw(IReuseCellData record)
    {
        _bonusStatInfo.SetShown(false);
        _statInfo.ForEach(slot => slot.SetShown(false));
        if (record is RankingBonusStatCellData bonus)
            ShowBonus(bonus.rankbonusRewardData, bonus.isMyRankdata);
        else if (record is RankerBuffCellData buff)
            ShowBuffs(buff.rankbonusRewardData, buff.isMyRankdata);
    }

    private static Color ColorOf(bool isMine) => Utility.hexToColor(isMine ? Formats.Gain : Formats.White);

    private void ShowBonus(Data_RankBonusReward row, bool isMine)
    {
        // A range of ranks passes its lower end as the place, so 4 to 10 gives 4. A percentage has
        // no single place and passes 0 with its text.
        var (place, text) = (RewardCalcMeans)row.RewardCalcMeans switch
        {
            RewardCalcMeans.RCM_Rank => (row.MinValue, T_RANK_REWARD_RANKING_01.Text(row.MinValue, row.MaxValue)),
            RewardCalcMeans.RCM_Percentage => (0, T_RANK_REWARD_RANKING_02.Text(row.MaxValue)),
            _ => (0, ""),
        };
        ShowRank(place, text, isMine);
        _bonusStatInfo.SetShown(true);
        _bonusStatInfo.SetInfo(row.BattlePowerBonusType, row.Index);
        _bonusStatInfo.SetApplyColor(isMine);
    }

    private void ShowBuffs(Data_RankerBuff row, bool isMine)
    {
        ShowRank(row.Ranker_Number, $"{row.Ranker_Number}", isMine);
        // Zip stops at the shorter side: spare slots stay hidden, and buffs beyond the last slot
        // are not drawn.
        foreach (var (slot, buff) in _statInfo.Zip(row.BuffTypes))
        {
            // A buff without an effect leaves its own slot hidden; the later ones do not move up.
            if (Skill.Property.FirstEffectOf(buff) is not { } effect)
                continue;

            slot.SetShown(true);
            slot.SetInfo((_ID_StatInfo)effect.EffectParam_4, effect.EffectParam_5);
            slot.SetLabelColor(ColorOf(isMine));
        }
    }

    private void ShowRank(int place, string text, bool isMine)
    {
        _rankIcon.ShowPlace(_rankNum, place, text);
        _rankNum.Color = ColorOf(isMine);
    }
}
