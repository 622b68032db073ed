/*
 * Receives the outlaw shop's goods and news of the outlaw field. Goods go to the callbacks waiting
 * in a queue, and the field news goes straight to the outlaw field logic.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    /// <summary>
    /// Answers are matched to requests by order alone, so each request must add one entry; a null
    /// keeps the place of a request that needs no callback.
    /// </summary>
    public static readonly Queue<Action<Error_Shop, List<ShopGoods>>?> ResGetShopGoodsListOutlawCallback = [];

    public delegate void ResPurchasShopGoodsOutlawCallbackDelegate(
        Error_Shop error_result,
        bool toMail,
        ShopGoods shopGoods
    );

    public void ResGetShopGoodsListOutlaw(Error_Shop result, List<ShopGoods> goods)
    {
        ResponseLock.Unlock(Common.Res_GetShopGoodsListOutlaw);
        // With an empty queue the answer only releases the lock.
        if (ResGetShopGoodsListOutlawCallback.TryDequeue(out var callback))
            callback?.Invoke(result, goods);
    }

    public void Send_OutlawField_StayRemainTime(uint remainTimeSec) =>
        Logic.OutLawField._Receive_OutlawField_Reset_RemainTime(remainTimeSec);

    public void Send_OutlawField_LeaveZone(int zonezparamID) =>
        Logic.OutLawField._Receive_OutlawField_LeaveZone(zonezparamID);

    /// <summary>
    /// The change is signed, so it can also express a loss.
    /// </summary>
    public void Send_OutlawField_OutlawPoint(uint outlawPoint, int changedPoint) =>
        Logic.OutLawField._Receive_OutlawField_OutlawPoint(outlawPoint, changedPoint);

    public void Send_OutlawField_OutlawMessage(Outlaw_Message messageType, int Value) =>
        Logic.OutLawField._Receive_OutlawField_Message(messageType, Value);
}
