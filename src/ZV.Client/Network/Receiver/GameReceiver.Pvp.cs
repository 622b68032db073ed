using Shared;

namespace ZV.Network;

// Notices of the occupation war, the arena, the great battle and duels.
public sealed partial class GameReceiver
{
    public void SendEnterOccupy(
        string ip,
        int port,
        int zone_idx,
        byte mapType,
        long HIDX,
        int unit_idx,
        Guild_Contents contents
    ) => Logic.RVROccupy.Received_EnterOccupy(ip, port, mapType, HIDX, unit_idx, contents);

    public void Send_KillAssistInfo(int kill_unit_idx, List<int> assist_datas)
    {
        if (IsOccupationBattle())
            Logic.RVROccupy.Received_KillAssistInfo(kill_unit_idx, assist_datas);
    }

    public void Send_Occupy_Update_Red_Unit(int unit_idx, bool bShow) =>
        Logic.RVROccupy.Received_Occupy_Update_Red_Unit(unit_idx, bShow);

    public void Send_Occupy_Sys_Role_Info(List<Occupy_RoleInfo> verere, List<Occupy_RoleInfo> zivaradi) =>
        Logic.RVROccupy.Received_OccupySysRoleInfo(verere, zivaradi);

    public void Send_Occupy_Leader_Require_ToLeader(long requireHIDX) =>
        Logic.RVROccupy.Received_Occupy_Leader_Require_ToLeader(requireHIDX);

    public void Send_Occupy_PlayingInfo(
        ErrorResult result,
        List<OccupyResult> realms,
        List<GimmickSimpleData> objects
    ) => Logic.RVROccupy.Received_Occupy_PlayingInfo(result, realms, objects);

    public void Send_Occupy_BombAttack(int nUnitIDX, int nGimmickIdx, int nTargetZParamID, Vector3 position) =>
        Logic.RVROccupy.Received_BombAttack(nUnitIDX, nGimmickIdx, nTargetZParamID, position);

    public void Send_Occupy_Result(string Guid, List<OccupyResult> realms, int playTimeSec, Guild_Contents contents) =>
        Logic.RVROccupy.Received_Occupy_Result(Guid, realms, playTimeSec, contents);

    public void Send_Occupy_KillLog(long killHIDX, long deathHIDX) =>
        Logic.RVROccupy.Receive_KillLog(killHIDX, deathHIDX);

    public void Send_Arena_Progress_State(Arena_ModeState nState, int nRemainSec) =>
        Logic.Arena.Received_Arena_Progress_State(nState, nRemainSec);

    public void SendArenaScore(byte alliance_type, int Score) => Logic.Arena.Received_ArenaScore(alliance_type, Score);

    public void Send_Arena_Result(string Guid, List<ArenaResult> teams, int playTimeSec) =>
        Logic.Arena.Received_Arena_Result(Guid, teams, playTimeSec);

    public void Send_Arena_PlayingInfo(List<ArenaResult> teams) => Logic.Arena.Received_Arena_PlayingInfo(teams);

    public void Send_Arena_ConnectState(long HIDX, ConnectState state) =>
        Logic.Arena.Receive_Arena_PlayerConnectState(HIDX, state);

    public void Send_EnterHeadBattle(string ip, int port, int zone_idx, byte mapType, long HIDX, int unit_idx) =>
        Logic.HeadBattle.Received_EnterHeadBattle(mapType, HIDX, unit_idx);

    public void Sync_ModeState(byte mapType, byte state, int remainSec)
    {
        if (mapType == (byte)ZParamData_Ziv.MapType.MT_GreatBattle)
            Logic.HeadBattle.Received_Sync_ModeState(state, remainSec);
    }

    public void Res_GreatBattle_Board(
        GreatBattle_ModeState state,
        int remainTime,
        List<IntLongPair> bossHPs,
        long bossMaxHP,
        List<GreatBattle_Board_Rank> ranks
    ) => Logic.HeadBattle.Received_GreatBattle_Board(state, remainTime, bossHPs, [bossMaxHP, bossMaxHP], ranks);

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

    public void Sync_ObjectHP(int objectIDX, long hp, long maxHp) =>
        Logic.HeadBattle.Received_Sync_ObjectHP(objectIDX, hp, maxHp);

    public void Send_HeroDuelInvite(long inviteHIDX) => Logic.DuelPVP.SendHeroDuelInvite(inviteHIDX);

    public void Send_HeroDuelStart(
        Error_HeroDuel result,
        float x,
        float z,
        int milliseconds,
        long FirstHIDX,
        long SecondHIDX
    ) => Logic.DuelPVP.SendHeroDuelStart(result, x, z, milliseconds, FirstHIDX, SecondHIDX);

    public void Send_HeroDuelEnd(bool isDraw, long WinHIDX, long LoseHIDX) =>
        Logic.DuelPVP.SendHeroDuelEnd(isDraw, WinHIDX, LoseHIDX);

    public void Send_HeroDuel_Message(HeroDuel_Message messageType, int Value) =>
        Logic.DuelPVP.SendHeroDuelMessage(messageType, Value);
}
