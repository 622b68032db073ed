/*
 * Holds one score entry per player for the great battle's boards. Entries are created on demand by
 * EntryOf, replaced by PlayPointDataUpdate and dropped when the unit leaves. Damage to the enemy
 * head arrives separately through BossDamageUpdate, so the two kinds of update must not erase each
 * other. The list is in descending order only right after PlayPointDataSortByTotalPoint.
 */
using Shared;
using static ZV.GameMode.ModeSteps;
using PointInfo = ZV.Logic.HeadBattle.PointInfo;

namespace ZV.GameMode;

public sealed partial class HeadBattle
{
    private readonly List<PointInfo> _currentPlayerPointList = [];

    /// <summary>What the result screen shows.</summary>
    public sealed record ResultInfo(
        int gameClearType,
        int playTimeSec,
        List<IntLongPair> bossHPs,
        GreatBattle_Board_Point myPoint,
        List<GreatBattle_Board_Rank> ranks,
        int RewardExp,
        int RewardBeyondExp,
        List<CostSet> Rewards,
        int mvpRewardCoin,
        CostSet mvpReward,
        bool isRecruitInvited
    );

    public PointInfo? GetPointInfoData(int unitIdx) => _currentPlayerPointList.Find(entry => entry.UnitIdx == unitIdx);

    /// <summary>
    /// An entry whose unit cannot be found, or is neither friend nor foe, is in neither team's
    /// list.
    /// </summary>
    public List<PointInfo> GetPointDataTeamList(bool myTeam) =>
        _currentPlayerPointList.FindAll(entry =>
            UnitWith(entry.UnitIdx) is { } unit && (myTeam ? IsOnOurSide(unit) : IsEnemy(unit))
        );

    /// <summary>Takes the new counts, and keeps the damage already dealt to the enemy's head.</summary>
    public void PlayPointDataUpdate(PointInfo updatePointData)
    {
        if (GetPointInfoData(updatePointData.UnitIdx) is { } old)
            updatePointData.TotalBossDamage = old.TotalBossDamage;
        // The old entry must be read before this removal, or its head damage would be lost. The
        // new entry goes to the end, so any earlier sorting no longer holds.
        PlayPointDataRemove(updatePointData.UnitIdx);
        _currentPlayerPointList.Add(updatePointData);
    }

    public void PlayPointDataRemove(int unitIdx) =>
        _currentPlayerPointList.RemoveAll(entry => entry.UnitIdx == unitIdx);

    public void PlayPointDataSortByTotalPoint() =>
        _currentPlayerPointList.Sort((a, b) => b.GetTotalPoint().CompareTo(a.GetTotalPoint()));

    /// <summary>
    /// TotalDamage is a running total and replaces the old value. With an enemy head of 1000
    /// health, a total of 1200 is kept as 1000. The cap is set by ChangeHp when it handles the
    /// enemy's head.
    /// </summary>
    public void BossDamageUpdate(int AttackUnitIDX, long TotalDamage) =>
        EntryOf(AttackUnitIDX).TotalBossDamage = Math.Min(TotalDamage, _otherTeamBossMaxHP);

    private PointInfo EntryOf(int unitIdx) =>
        _currentPlayerPointList.GetOrAdd(entry => entry.UnitIdx == unitIdx, () => new(new() { UnitIDX = unitIdx }));
}
