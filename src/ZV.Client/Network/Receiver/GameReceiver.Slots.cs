using GameS2C;
using Shared;

namespace ZV.Network;

// The slots that no regular request declares, and the handlers of those that are more than "invoke and clear".
public sealed partial class GameReceiver
{
    public static Action<ErrorResult, int>? ResEnterGameCallback;
    public static Action<Error_MoveZone, SubError_MoveZone, int>? ResMoveZoneCallback;

    /// <summary>Filled by whatever expects a zone to be loaded next; the last one wins.</summary>
    public static Action<HeroData>? Send_ServerLoadCompleteCallback;

    /// <summary>Takes the items, the slice's index, its length and the total.</summary>
    public static Action<List<ItemData>, int, int, int>? Send_ItemListInInventorySlice_Callback;
    public static Action? Res_ItemListInInventoryCallback;
    public static Action<string>? ReqLoadTransportCallback;

    public static readonly Queue<Action<
        Error_Shop,
        List<ShopGoods>,
        List<AdvertiseData>
    >?> ResGetShopGoodsListCallback = [];
    public static readonly Queue<Action<Error_Shop, List<ShopGoods>>?> ResGetShopGoodsListOutlawCallback = [];

    // Standing subscriptions: controllers fill them, and handlers never clear them.
    public static Action<List<ItemData>>? Send_UpdateItemDataListCallback;
    public static Action<GuildData>? Send_UpdateGuildDataCallback;
    public static Action<List<GuildData>, bool>? Send_GuildListCallback;
    public static Action<List<ActiveBuffData>>? Send_GuildActiveSkillListCallback;

    public delegate void ResPurchasShopGoodsCallbackDelegate(Error_Shop error_result, bool toMail, ShopGoods shopGoods);
    public delegate void ResPurchasShopGoodsCashCallbackDelegate(Error_Shop error_result, ShopGoods shopGoods);
    public delegate void ResGetShopMissionListCallbackDelegate(List<ShopMissionData> shopMissionDatas);
    public delegate void ResGetShopGoodsListByIndexCallbackDelegate(
        Error_Shop error_result,
        List<ShopGoods> shopGoodsLis
    );
    public delegate void ResPurchasShopGoodsOutlawCallbackDelegate(
        Error_Shop error_result,
        bool toMail,
        ShopGoods shopGoods
    );

    public void Send_ItemListInInventorySlice(List<ItemData> items, int slice, int length, int total) =>
        Slots.Peek(Send_ItemListInInventorySlice_Callback)(items, slice, length, total);

    public void ResItemListInInventory(List<ItemData> items)
    {
        const int NoSlice = -1;
        ResponseLock.Unlock(Common.Res_ItemListInInventory);
        var receive = Slots.Take(ref Send_ItemListInInventorySlice_Callback);
        var complete = Slots.Take(ref Res_ItemListInInventoryCallback);
        receive(items, NoSlice, NoSlice, NoSlice);
        complete();
    }

    public void ResGetShopGoodsList(Error_Shop result, List<ShopGoods> goods, List<AdvertiseData> adverts)
    {
        ResponseLock.Unlock(Common.Res_GetShopGoodsList);
        if (ResGetShopGoodsListCallback.TryDequeue(out var callback))
            callback?.Invoke(result, goods, adverts);
    }

    public void ResGetShopGoodsListOutlaw(Error_Shop result, List<ShopGoods> goods)
    {
        ResponseLock.Unlock(Common.Res_GetShopGoodsListOutlaw);
        if (ResGetShopGoodsListOutlawCallback.TryDequeue(out var callback))
            callback?.Invoke(result, goods);
    }

    /// <summary>
    /// Left in its queue, the callback of a lost answer would get the next request's, and so on for ever.
    /// </summary>
    internal static void DropQueuedCallbacks()
    {
        ResGetShopGoodsListCallback.Clear();
        ResGetShopGoodsListOutlawCallback.Clear();
    }
}
