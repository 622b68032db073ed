using System.Runtime.CompilerServices;
using GameS2C;
using Shared;
using ZV.UI;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public bool Res_TalismanMoveItem(TalismanMessage result, List<TalismanData> talismans)
    {
        ResponseLock.Unlock(Common.Res_TalismanMoveItem);
        if (talismans.Count > 0 && CheckTalismanAnswer(result, Res_TalismanMoveItemCallback))
            Res_TalismanMoveItemCallback!(result, talismans);
        return talismans.Count > 0;
    }

    public bool Res_TalismanExtendStorage(
        TalismanMessage result,
        short equipSize,
        short invenSize,
        List<CostData> costs
    )
    {
        ResponseLock.Unlock(Common.Res_TalismanExtendStorage);
        if (costs.Count > 0 && CheckTalismanAnswer(result, Res_TalismanExtendStorageCallback))
            Res_TalismanExtendStorageCallback!(result, costs, equipSize, invenSize);
        return costs.Count > 0;
    }

    public void Res_TalismanListInStorage(
        TalismanMessage result,
        List<TalismanData> worn,
        List<TalismanData> stored,
        short equipSize,
        short invenSize
    )
    {
        ResponseLock.Unlock(Common.Res_TalismanListInStorage);
        if (CheckTalismanAnswer(result, Res_TalismanListInStorageCallback))
            Res_TalismanListInStorageCallback!(result, worn, stored, equipSize, invenSize);
    }

    public void Send_UpdateTalismanDataList(List<TalismanData> worn, List<TalismanData> stored)
    {
        worn.ForEach(talisman => UpdateTalisman(TalismanStorageType.Equip, talisman));
        stored.ForEach(talisman => UpdateTalisman(TalismanStorageType.Inven, talisman));
    }

    private static bool CheckTalismanAnswer(
        TalismanMessage result,
        Delegate? callback,
        [CallerMemberName] string message = ""
    )
    {
        if (result == TalismanMessage.TALISMAN_SUCCESS && callback is not null)
            return true;

        Logger.error("{0} 패킷에서 서버 오류 : {1}", message, result);
        Prompts.EndWait();
        return false;
    }

    private static void UpdateTalisman(TalismanStorageType storage, TalismanData talisman)
    {
        var talismans = Me.TalismanContainer;
        var isWorn = storage == TalismanStorageType.Equip;
        var isKnown = (isWorn ? talismans.GetEquipList() : talismans.GetInvenList()).Exists(known =>
            known.ItemIdx == talisman.ItemIdx
        );

        if (talisman.StackCount == 0)
        {
            if (isKnown)
                talismans.RemoveData(storage, talisman.ItemIdx);
        }
        else if (isKnown)
        {
            talismans.ChangeData(talisman);
        }
        else if (isWorn)
        {
            talismans.AddData(storage, talisman);
        }
        else
        {
            Logic.Talisman.ReceiverTalisman([talisman]);
        }
    }
}
