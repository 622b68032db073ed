using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public static readonly Queue<Action<
        Error_Shop,
        List<ShopGoods>,
        List<AdvertiseData>
    >?> ResGetShopGoodsListCallback = [];

    public delegate void ResPurchasShopGoodsCallbackDelegate(Error_Shop error_result, bool toMail, ShopGoods shopGoods);
    public delegate void ResPurchasShopGoodsCashCallbackDelegate(Error_Shop error_result, ShopGoods shopGoods);
    public delegate void ResGetShopMissionListCallbackDelegate(List<ShopMissionData> shopMissionDatas);
    public delegate void ResGetShopGoodsListByIndexCallbackDelegate(
        Error_Shop error_result,
        List<ShopGoods> shopGoodsLis
    );

    public void ResGetShopGoodsList(Error_Shop result, List<ShopGoods> goods, List<AdvertiseData> adverts)
    {
        ResponseLock.Unlock(Common.Res_GetShopGoodsList);
        if (ResGetShopGoodsListCallback.TryDequeue(out var callback))
            callback?.Invoke(result, goods, adverts);
    }

    public void ResShopMissionAttend(Error_Shop errorResult) => ResponseLock.Unlock(Common.Res_ShopMissionAttend);

    public void SendUpdateShopMissionList(List<ShopMissionData> missions) =>
        Logic.Shop.SendUpdateShopMissionList(missions);

    public void Send_PC_PurchaseShopGoods_Cash(Error_Shop result, ShopGoods goods) =>
        Logic.Shop.ResPurchasShopGoodsCash(result, goods);
}
