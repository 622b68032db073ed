/*
 * Relays the great battle's entry, score board, result, kills and boss damage to Logic.HeadBattle.
 * None of these handlers releases a response lock or takes a callback, including the two named
 * Res_.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>
    /// The controller gets just the map type, hero and unit; the address and zone index stop here.
    /// </summary>
    public void Send_EnterHeadBattle(string ip, int port, int zone_idx, byte mapType, long HIDX, int unit_idx) =>
        Logic.HeadBattle.Received_EnterHeadBattle(mapType, HIDX, unit_idx);

    /// <summary>
    /// The server sends one maximum for the bosses, but the controller takes a list, so the value
    /// is doubled: 500 becomes [500, 500].
    /// </summary>
    public void Res_GreatBattle_Board(
        GreatBattle_ModeState state,
        int remainTime,
        List<IntLongPair> bossHPs,
        long bossMaxHP,
        List<GreatBattle_Board_Rank> ranks
    ) => Logic.HeadBattle.Received_GreatBattle_Board(state, remainTime, bossHPs, [bossMaxHP, bossMaxHP], ranks);

    /// <summary>
    /// Packs the values into one result object, with the mode's Guid kept apart as its own
    /// argument. The object is built by position, so the order must follow its constructor;
    /// neighbouring ints such as the two experience rewards could be swapped unnoticed.
    /// </summary>
    public void Res_GreatBattle_Result(
        string modeGuid,
        byte gameClearType,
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
    ) =>
        Logic.HeadBattle.Received_GreatBattle_Result(
            modeGuid,
            new(
                gameClearType,
                playTimeSec,
                bossHPs,
                myPoint,
                ranks,
                RewardExp,
                RewardBeyondExp,
                Rewards,
                mvpRewardCoin,
                mvpReward,
                isRecruitInvited
            )
        );

    public void Sync_GreatBattle_TargetKill(int deathUnitIDX, int killUnitIDX, List<GreatBattle_Board_Point> updates) =>
        Logic.HeadBattle.Received_Sync_GreatBattle_TargetKill(deathUnitIDX, killUnitIDX, updates);

    public void Sync_GreateBattle_BossDamage(int AttackUnitIDX, long TotalDamage) =>
        Logic.HeadBattle.Sync_GreateBattle_BossDamage(AttackUnitIDX, TotalDamage);
}
