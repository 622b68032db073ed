/*
 * Contract for game requests on costs, dungeon clears, shop goods and beyond-exp restoring, where
 * each result arrives through a required callback.
 */
using Shared;

namespace ZV.Network;

public interface IGameSender
{
    void ReqCostDatas(Action<List<CostData>> costDataCallback);

    void ReqDungeonClearInfos(Action<List<DungeonClearData>> dungeonClearInfoCallback);

    void ReqGetShopGoodsList(List<int> tabIndices, Action<Error_Shop, List<ShopGoods>, List<AdvertiseData>> callback);

    void Req_RestoreBeyondExpList(Action<ErrorResult, List<RestoreBeyondExpData>, List<AdvertiseData>> callback);

    /// <summary>
    /// tableIndex is a long, and the callback returns updated items and costs after the
    /// ErrorResult.
    /// </summary>
    void Req_RestoreBeyondExp(
        long tableIndex,
        RestoreBeyondExpCostType costType,
        Action<ErrorResult, List<ItemData>, List<CostData>> callback
    );
}
