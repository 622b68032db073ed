using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResShopMissionAttend(Error_Shop errorResult) => ResponseLock.Unlock(Common.Res_ShopMissionAttend);

    public void SendUpdateShopMissionList(List<ShopMissionData> missions) =>
        Logic.Shop.SendUpdateShopMissionList(missions);

    public void Send_PC_PurchaseShopGoods_Cash(Error_Shop result, ShopGoods goods) =>
        Logic.Shop.ResPurchasShopGoodsCash(result, goods);
}
