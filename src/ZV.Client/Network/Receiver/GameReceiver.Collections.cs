using GameS2C;
using Shared;

namespace ZV.Network;

// Collections, and the talismans worn and stored.
public sealed partial class GameReceiver
{
    public void Send_CollectionInfo(List<Shared.Collection> collections) =>
        Logic.Collection.Send_CollectionInfo(collections);

    public void Res_ApplyCollection(
        Error_Collection result,
        List<CostData> costs,
        List<ItemData> items,
        List<TalismanData> talismans,
        List<Shared.Collection> collections
    )
    {
        if (result == Error_Collection.SUCCESS)
        {
            Answered(Common.Res_ApplyCollection, ref Req_ApplyCollectionCallback)(costs, items, talismans, collections);
            return;
        }

        AnsweredIfAsked(Common.Res_ApplyCollection, ref Req_ApplyCollectionCallback);
        Logger.error("Res_ApplyCollection 오류 : {0}", result);
        UI.Prompts.EndWait();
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
        if (TalismanSucceeded(result, Res_TalismanListInStorageCallback))
            Res_TalismanListInStorageCallback!(result, worn, stored, equipSize, invenSize);
    }

    public void Send_UpdateTalismanDataList(List<TalismanData> worn, List<TalismanData> stored)
    {
        worn.ForEach(talisman => UpdateTalisman(TalismanStorageType.Equip, talisman));
        stored.ForEach(talisman => UpdateTalisman(TalismanStorageType.Inven, talisman));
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
            talismans.ChangeData(talisman);
        else if (isWorn)
            talismans.AddData(storage, talisman);
        else
            Logic.Talisman.ReceiverTalisman([talisman]);
    }
}
