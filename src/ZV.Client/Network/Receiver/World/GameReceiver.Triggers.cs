/*
 * Carries out the server's commands on doors, units and the running mode. Most of it is passed
 * straight on; the teleport is done here, since the player's own hero needs its control halted
 * around the move.
 */
using Shared;

namespace ZV.Network;

// What the server's side of a map does to its doors, its units and its mode.
public sealed partial class GameReceiver
{
    public void Send_TriggerCommand_Door(string sDoorName, bool bOnOff) =>
        Logic.GameModeCommon.Received_MultiDoorSet(sDoorName, bOnOff, formField: false);

    public void Send_State_DoorList(List<DoorState> doorList)
    {
        // A door list that arrives before the map has loaded is dropped.
        if (Here is { LoadCompleted: true })
            Logic.GameModeCommon.Received_MultiDoorList(doorList);
    }

    public void Send_TriggerCommand_Teleport(int objectIDX, Vector3 position)
    {
        if (!UnitManager.Exists)
            return;

        if (UnitWith(objectIDX) is not { } unit)
        {
            Logger.error("텔레포트 처리하는데 objectIdx {0} 인 유닛이 메니저 상 없다.", objectIDX);
        }
        else if (objectIDX != Me.CurrentUnitIdx)
        {
            unit.setPosition(position, immediatlyUpdate: true);
        }
        else if (Control is { } control)
        {
            // Control is stopped and disabled before the move, so that no running movement carries
            // on from the old place, and comes back a frame later. It is read anew then, because
            // it may be gone by that time.
            control.stop();
            control.disable();
            unit.setPosition(position, immediatlyUpdate: true);
            CoroutineDelegate.Instance.nextFrame(() => Control?.enable());
        }
    }

    public void Send_ModePauseState(byte MapType, bool bPause, int nLeftTime, int nConnectWaitTime) =>
        Logic.GameModeCommon.Receive_ModePauseState((DesignMapType)MapType, bPause, nLeftTime, nConnectWaitTime);

    public void Sync_ModeEnterCompleted(byte mapType) => Here?.getGameMode()?.ModeEnterCompleted(mapType);

    public void Sync_ObjectPosData(List<PosSyncData> datas) => Logic.Arena.Sync_ObjectPosData(datas);

    public void Send_ActiveAncientPower(int objectIDX, bool active, int remainMSec) =>
        Logic.Heroes.Receive_ActiveAncientPower(objectIDX, active, remainMSec);
}
