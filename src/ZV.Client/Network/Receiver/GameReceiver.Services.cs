using GameS2C;
using Shared;
using ZParam3;

namespace ZV.Network;

// Notices of the shop, live events and channels, and the server's own housekeeping.
public sealed partial class GameReceiver
{
    private const float MaxConnectionReportDelay = 3;

    public void SendUpdateShopMissionList(List<ShopMissionData> missions) =>
        Logic.Shop.SendUpdateShopMissionList(missions);

    public void Send_PC_PurchaseShopGoods_Cash(Error_Shop result, ShopGoods goods) =>
        Logic.Shop.ResPurchasShopGoodsCash(result, goods);

    public void Send_BMPopupData(List<BMPopupGroupData> offers) => Logic.BMPopups.SendBMPopupData(offers);

    public void Send_BMPopupStorageData(BMPopupStorage offer) => Logic.BMPopups.SendBMPopupStorageData(offer);

    public void Send_AdvertiseSkipData(AdvertiseSkipData data) => Logic.AdReward.Send_AdvertiseSkipData(data);

    public void Send_OpenEvent(OpenEventData data) => Logic.GameModeCommon.Received_OpenEvent(data);

    public void Send_UpdateEventMissionSyncDataList(List<EventMissionSyncData> missions) =>
        Logic.Events.Send_UpdateEventMissionSyncDataList(missions);

    public void Send_EventPurchaseGoodsCumulate(
        int remainSeconds,
        List<PurchaseGoodsCumulate> purchases,
        List<int> completed
    ) => Logic.Events.Send_EventPurchaseGoodsCumulate(remainSeconds, purchases, completed);

    public void Send_AllianceMoveEvent(EventAllianceMove info) => Logic.Events.SendAllianceMoveEvent(info);

    public void Send_UpdateChannelInfo(int zoneID, ushort current, List<ChannelInfo> channels) =>
        Logic.Channel.ReceiveUpdateChannelInfo(zoneID, current, channels);

    public void Send_InfoOfDynamicChannelZones(string info) =>
        ResponseLock.Unlock(Common.Send_InfoOfDynamicChannelZones);

    public void Send_OnOffEvent(byte eventType, bool isOn)
    {
        if (eventType == (byte)ZParamData_Ziv.EventType.EventType_HotTimeBuff)
            Logic.GameModeCommon.Req_GetEventHotTImeBuffInfo();
        Logic.Events.Send_OnOffEvent(eventType, isOn);
    }

    /// <summary>Every client gets this at once, so each waits a moment of its own before it reports.</summary>
    public void Send_CheckConnEvent() =>
        CoroutineDelegate.Instance.startTimer(Rng.Range(0, MaxConnectionReportDelay), ReportConnection);

    // Shapes that a server sends for debugging. They are accepted, and not drawn.
    public void Draw_Circle(float radius) { }

    public void Draw_Arc(float radius, float angle) { }

    public void Draw_Rectangle(List<Vector3> corners) { }

    public void Draw_Point(Vector3 position) { }

    private static void ReportConnection()
    {
        var me = Me;
        Interface
            .sender<IContentsSender>()
            .ReqConnEvent(
                me.AccountIDX,
                me.LoginKey,
                me.ConnectedHeroIdx,
                ZaltMain.PlayerInfo?.playerIDText ?? "",
                _ => { }
            );
    }
}
