using GameS2C;
using Shared;

namespace ZV.Network;

/// <summary>Sends the game's requests. The regular ones are generated; here are those marked "custom".</summary>
public sealed partial class GameSender : MessageSender<GameC2S.Proxy>, IGameSender
{
    /// <summary>Requests travel alike in every mode.</summary>
    public void changeMode(Mode mode) { }

    public void ReqEnterGame(
        long accountIDX,
        long hero_idx,
        int zoneZParamID,
        Action<ErrorResult, int>? callback,
        Action<HeroData>? ServerLoadCompleteCallback
    ) =>
        Request(
            Common.Res_EnterGame,
            () =>
            {
                GameReceiver.ResEnterGameCallback = callback;
                GameReceiver.Send_ServerLoadCompleteCallback = ServerLoadCompleteCallback;
                var client = new ClientInfo
                {
                    market = (byte)ZParamData_Ziv.MarketType.MT_ONE,
                    languageType = (byte)Config.LanguageType,
                    zaltCountry = ZaltUtil.getCountryCode(),
                    playerId = ZaltMain.PlayerInfo?.playerIDText ?? "",
                    did = ZaltMain.PlayerInfo?.did ?? "",
                };
                _c2s.Req_EnterGame(Server, Reliable, accountIDX, hero_idx, zoneZParamID, client, Me.LoginKey);
            }
        );

    public void Req_MoveZone(
        int zoneZParamID,
        MoveZoneType move_type,
        Action<Error_MoveZone, SubError_MoveZone, int>? move_zone_callback,
        Action<HeroData>? ServerLoadCompleteCallback
    ) =>
        Request(
            Common.Res_MoveZone,
            () =>
            {
                GameReceiver.ResMoveZoneCallback = move_zone_callback;
                GameReceiver.Send_ServerLoadCompleteCallback = ServerLoadCompleteCallback;
                _c2s.Req_MoveZone(Server, Reliable, zoneZParamID, move_type);
            }
        );

    public void ReqItemListInInventory(
        Action<List<ItemData>, int, int, int>? send_item_list_ininventory_callback,
        Action? res_item_list_ininventory_callback
    ) =>
        Request(
            Common.Res_ItemListInInventory,
            () =>
            {
                GameReceiver.Send_ItemListInInventorySlice_Callback = send_item_list_ininventory_callback;
                GameReceiver.Res_ItemListInInventoryCallback = res_item_list_ininventory_callback;
                _c2s.Req_ItemListInInventory(Server, Reliable);
            }
        );

    /// <summary>The server finds a stack by what it holds, not by its index.</summary>
    public void ReqSellItem(long sell_item_idx, int sell_item_stack, byte npc_zparam_id)
    {
        if (Holdings.Bag?.GetItemByIdx(sell_item_idx) is not { } item)
        {
            Logger.error("The item to sell, {0}, is not in the bag.", sell_item_idx);
            return;
        }

        Request(
            Common.Res_SellItem,
            () =>
                _c2s.Req_SellItem_Stackable(
                    Server,
                    Reliable,
                    item.ZParamID,
                    item.EnchantLV,
                    item.DBData.BreakCount,
                    sell_item_stack,
                    npc_zparam_id
                )
        );
    }

    public void ReqGetShopGoodsList(
        List<int> tabIndices,
        Action<Error_Shop, List<ShopGoods>, List<AdvertiseData>>? callback
    ) =>
        Request(
            Common.Res_GetShopGoodsList,
            () =>
            {
                _c2s.Req_GetShopGoodsList(Server, Reliable, tabIndices);
                GameReceiver.ResGetShopGoodsListCallback.Enqueue(callback);
            }
        );

    public void ReqGetShopGoodsListOutlaw(int npcZParamID, Action<Error_Shop, List<ShopGoods>>? callback) =>
        Request(
            Common.Res_GetShopGoodsListOutlaw,
            () =>
            {
                _c2s.Req_GetShopGoodsListOutlaw(Server, Reliable, npcZParamID);
                GameReceiver.ResGetShopGoodsListOutlawCallback.Enqueue(callback);
            }
        );

    // The protocol has no messages for these four.
    public void TEST_SendRespawnRaidBoss(byte mapType, int zoneLinkId, int zone_idx, long monsterLinkId) { }

    public void TEST_SendDeactivateRaidBoss(byte mapType, int zoneLinkId, int zone_idx, long monsterLinkId) { }

    public void ReqPeddlerShopInfo(int shopBaseID) { }

    public void ReqPurchasePeddlerShopGoods(ShopGoods shopGoods) { }
}
