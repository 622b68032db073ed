using Shared;
using static ZParam3.ZParamData_Ziv.GamePointType;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    private const int OutlawGoodsItem = (int)_ID_Item.Random_Relic_01;
    private const int HalfDaySeconds = 600;
    private const int OutlawStaySeconds = 3600;

    /// <summary>The visit whose time runs, and when it began.</summary>
    private static (GameMode.OutLawField? Visit, float Start) _outlawStay;

    public override void Req_OutlawField_Time(Action<bool, uint>? callback) =>
        NextFrame(() =>
        {
            var (halfDays, passed) = Math.DivRem((int)Time.Now, HalfDaySeconds);
            Park(ref Res_OutlawField_TimeCallback, callback)
                .Res_OutlawField_Time(isDay: halfDays % 2 == 0, (uint)(HalfDaySeconds - passed));
        });

    public override void Req_OutlawField_StayRemainTime(Action<Outlaw_Message, uint>? callback) =>
        NextFrame(() =>
        {
            // Each visit has its own hour. The client asks again as the last minutes pass.
            var visit = Mode<GameMode.OutLawField>();
            if (visit is null || visit != _outlawStay.Visit)
            {
                _outlawStay = (visit, Time.Now);
                if (visit is not null)
                    After(OutlawStaySeconds, () => _receiver.Send_OutlawField_LeaveZone((int)_ID_Map.WM_Wilds));
            }

            var passed = (int)(Time.Now - _outlawStay.Start);
            Park(ref Res_OutlawField_StayRemainTimeCallback, callback)
                .Res_OutlawField_StayRemainTime(
                    Outlaw_Message.OUTLAW_SUCCESS,
                    (uint)Math.Max(0, OutlawStaySeconds - passed)
                );
        });

    public override void Req_OutlawField_OutlawPoint(Action<uint>? callback) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_OutlawPointCallback, callback)
                .Res_OutlawField_OutlawPoint((uint)Holdings.Of(CurrencyType.OutLawPoint))
        );

    // Points stay in the purse, so a hero who leaves has exchanged none.
    public override void Req_OutlawField_Latest_Exchange_Point(Action<List<OutlawFieldExchangeItem>>? callback) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_Latest_Exchange_PointCallback, callback)
                .Res_OutlawField_Latest_Exchange_Point(
                    OfflineAccount.IsReadyHero
                        ?
                        [
                            new()
                            {
                                latestExchangePastTimeMin = 60,
                                outlawFieldPoint = 100,
                                CostType = (byte)CostType.CT_Item,
                                ItemZParamID = OutlawGoodsItem,
                                ItemCount = 2,
                                ItemMaxChangeCount = 9999,
                            },
                        ]
                        : []
                )
        );

    public override void Req_OutlawField_Point_Exchanged_Item_Info(
        Action<List<OutlawFieldPointExchangeItemInfo>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_OutlawField_Point_Exchanged_Item_Info_PointCallback, callback)
                .Res_OutlawField_Point_Exchanged_Item_Info([
                    new()
                    {
                        CostType = (byte)CostType.CT_Item,
                        ItemZParamID = OutlawGoodsItem,
                        ItemCount = OfflineAccount.IsReadyHero ? 5 : 0,
                        ItemMaxChangeCount = 1000,
                    },
                    new()
                    {
                        CostType = (byte)CostType.CT_Gold,
                        ItemCount = OfflineAccount.IsReadyHero ? 1 : 0,
                        ItemMaxChangeCount = 9999,
                    },
                ])
        );

    public override void ReqGetShopGoodsListOutlaw(int npcZParamID, Action<Error_Shop, List<ShopGoods>>? callback) =>
        NextFrame(() =>
        {
            var tabs = Design
                .GetAllData_ShopGoods()
                .Values.Where(row => row.PriceParam == (int)GPT_OutLawPoint)
                .Select(row => row.TabIndex)
                .Distinct();
            ResGetShopGoodsListOutlawCallback.Enqueue(callback);
            _receiver.ResGetShopGoodsListOutlaw(Error_Shop.SUCCESS, _GetShopGoodsList(tabs));
        });

    public override void ReqPurchasShopGoodsOutlaw(
        int npcZParamID,
        ShopGoods shopGoods,
        int shopGroup,
        ResPurchasShopGoodsOutlawCallbackDelegate? callback
    ) =>
        NextFrame(() =>
        {
            var result = Purchase(shopGoods, shopGroup, out var toMail);
            // The price leaves the purse with the reply.
            var change = -shopGoods.PriceInfo.Amount;
            if (result == Error_Shop.SUCCESS)
                TellOutlawPoints(Plus(CurrencyType.OutLawPoint, change), change);
            Park(ref ResPurchasShopGoodsOutlawCallback, callback).ResPurchasShopGoodsOutlaw(result, toMail, shopGoods);
        });
}
