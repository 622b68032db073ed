/*
 * Routes mode messages to the logic of the mode being played. Where modes share a message,
 * ModeType decides: MultiRaid gets its own handler and whatever else is running falls to
 * GuildDungeon. Nothing is kept here, so a message is judged by the mode that is current when it
 * arrives.
 */
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Send_KillAssistInfo(int kill_unit_idx, List<int> assist_datas)
    {
        if (IsOccupyMode())
            Logic.RVROccupy.Received_KillAssistInfo(kill_unit_idx, assist_datas);
    }

    public void Sync_ModeState(byte mapType, byte state, int remainSec)
    {
        // The mode is told by the message's map type here, not by ModeType; states of other map
        // types are ignored.
        if (mapType == (byte)DesignMapType.MT_GreatBattle)
            Logic.HeadBattle.Received_Sync_ModeState(state, remainSec);
    }

    public void Sync_ObjectHP(int objectIDX, long hp, long maxHp) =>
        Logic.HeadBattle.Received_Sync_ObjectHP(objectIDX, hp, maxHp);

    public void Send_ModeStart(byte zone_type, int zone_idx, int play_time)
    {
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ReceivedModeStart(zone_type, zone_idx, play_time);
        else
            Logic.GuildDungeon.ReceivedModeStart(zone_type, zone_idx, play_time);
    }

    public void Send_ModeCurrentState(byte map_type, int zone_idx, byte zone_state, int total_time, int elapsed_time)
    {
        // MultiRaid takes the state even without a world, while GuildDungeon needs one.
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ReceivedModeCurrentState(map_type, zone_idx, zone_state, total_time, elapsed_time);
        else if (Here is not null)
            Logic.GuildDungeon.ReceivedModeCurrentState(map_type, zone_idx, zone_state, total_time, elapsed_time);
    }

    public void Send_State_GimmickList(List<GimmickState> gimmickList)
    {
        // Released before the branch, so either mode frees the request.
        ResponseLock.Unlock(GameS2C.Common.Send_State_GimmickList);
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.ReceivedMultiGimmckState(gimmickList);
        else
            Logic.GuildDungeon.ReceivedMultiGimmickState(gimmickList);
    }

    public void Send_CostRevialCount(int revivalCnt)
    {
        if (ModeType == GameMode.Type.MultiRaid)
            Logic.MultiRaid.SetUsedCashReveiveCount(revivalCnt);
        else
            Logic.GuildDungeon.SetUsedCashReveiveCount(revivalCnt);
    }
}
