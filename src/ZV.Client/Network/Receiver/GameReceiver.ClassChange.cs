/*
 * Handles the second class change: the answer to the player's own request releases its lock, while
 * the notice names a unit and needs no lock.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void Res_ChangeSecondClass(Error_ChangeSecondClass error, List<ItemData> itemDatas, List<CostData> costDatas)
    {
        // Released whatever the error, so a refused change does not leave the lock held.
        ResponseLock.Unlock(Common.Res_ChangeSecondClass);
        Logic.ChangeClass.Received_ChangeSecondClass(error, itemDatas, costDatas);
    }

    public void Send_ChangeSecondClass(int unitIdx, int classID) =>
        Logic.ChangeClass.Received_Send_ChangeSecondClass(unitIdx, classID);
}
