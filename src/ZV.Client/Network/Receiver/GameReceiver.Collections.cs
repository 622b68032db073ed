/*
 * Passes collection lists to Logic.Collection and settles requests to apply a collection.
 */
using GameS2C;
using Shared;
using ZV.UI;

namespace ZV.Network;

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

        // On failure the lock is still released and the callback is taken but not run, so it
        // cannot be mistaken for one awaiting a later answer. The wait prompt is then closed here.
        AnsweredIfAsked(Common.Res_ApplyCollection, ref Req_ApplyCollectionCallback);
        Logger.error("Res_ApplyCollection 오류 : {0}", result);
        Prompts.EndWait();
    }
}
