/*
 * Answers the shop requests locally: it builds goods lists from the design tables, settles
 * purchases and passes the results to the receiver. Most requests defer their work through
 * NextFrame and register the callback before the matching Res method is called. Shop and event
 * shop purchases both go through _buyItem, which checks the prices against what the player holds
 * and only then calls Deliver. Goods are rebuilt from their rows on each listing, so purchase
 * counts are kept in _boughtCounts and copied back in by Goods.
 */
using Shared;
using static ZV.Network.GameReceiver;
using SellLimitType = ZParam3.ZParamData_Ziv.SellLimitType;

namespace ZV.Network;

// The shop, the event shop and the exchanges.
public sealed partial class GameSender_Internal
{
    private const int OutlawPriceParam = 6;
    private const int PeddlerShopGroup = 1;
    /// <summary>
    /// The divisor for DeliveryValue, which makes that value a rate in ten-thousandths: 500 is 5
    /// percent.
    /// </summary>
    private const int WholeFeeRate = 10000;

    public override void ReqGetShopGoodsList(
        List<int> tabIndices,
        Action<Error_Shop, List<ShopGoods>, List<AdvertiseData>>? callback
    ) =>
        NextFrame(() =>
        {
            ResGetShopGoodsListCallback.Enqueue(callback);
            _receiver.ResGetShopGoodsList(Error_Shop.SUCCESS, _GetShopGoodsList(tabIndices), []);
        });

    public override void ReqGetShopGoodsListOutlaw(int npcZParamID, Action<Error_Shop, List<ShopGoods>>? callback) =>
        NextFrame(() =>
        {
            // The price parameter only picks the tabs. The list then holds all displayed goods of
            // those tabs, whatever their price. Distinct is needed because _GetShopGoodsList would
            // repeat the goods of a tab named twice.
            var tabs = Design
                .GetAllData_ShopGoods()
                .Values.Where(row => row.PriceParam == OutlawPriceParam)
                .Select(row => row.TabIndex)
                .Distinct();
            ResGetShopGoodsListOutlawCallback.Enqueue(callback);
            _receiver.ResGetShopGoodsListOutlaw(Error_Shop.SUCCESS, _GetShopGoodsList(tabs));
        });

    /// <summary>
    /// Indices found in neither goods table come back from FindGoods as null and are dropped, so
    /// the answer can be shorter than the request.
    /// </summary>
    public override void ReqGetShopGoodsListByIndex(
        List<int> shopGoodsIndex,
        GameReceiver.ResGetShopGoodsListByIndexCallbackDelegate? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGetShopGoodsListByIndexCallback, callback)
                .ResGetShopGoodsListByIndex(
                    Error_Shop.SUCCESS,
                    [.. shopGoodsIndex.Select(FindGoods).OfType<ShopGoods>()]
                )
        );

    public override void ReqPurchasShopGoods(
        ShopGoods shopGoods,
        int shopGroup,
        GameReceiver.ResPurchasShopGoodsCallbackDelegate? callback
    ) =>
        NextFrame(() =>
        {
            var price = shopGoods.PriceInfo;
            // The cast comes first so that the product is computed as a long and cannot overflow
            // an int. Division drops the remainder: a rate of 500 on a price of 2000 gives 100,
            // but on a price of 19 it gives 0. An unknown shop group means no fee.
            var fee = (long)(Design.GetData_ShopGroup(shopGroup)?.DeliveryValue ?? 0) * price.Amount / WholeFeeRate;
            // Goods that open at once are replaced by what DrawBoxes returns, so the contents are
            // delivered rather than the box. The last argument has Deliver receive them as goods
            // to show as well.
            var bought = _buyItem(
                ItemUpdateType.Shop,
                shopGoods.IsAutoOpen ? DrawBoxes(shopGoods.GoodsInfo) : [shopGoods.GoodsInfo],
                [price],
                fee,
                shopGoods.IsAutoOpen
            );
            if (bought)
            {
                // The count is raised on the caller's object and stored under the goods index, so
                // both this instance and the ones Goods builds later carry it.
                _boughtCounts[shopGoods.Index] = ++shopGoods.BuyLimitUserCount;
                // For goods limited per server, a purchase lowers the second value by one, for
                // example from 5 to 4, and sets the first to 0.
                if (shopGoods.SellLimitType == (byte)SellLimitType.SLT_Server)
                    (shopGoods.SellLimitValue1, shopGoods.SellLimitValue2) = (0, shopGoods.SellLimitValue2 - 1);
            }
            // Without a callback no purchase answer is sent, whether or not it succeeded; the
            // peddler shop takes this path.
            if (callback is not null)
                Park(ref ResPurchasShopGoodsCallback, callback)
                    .ResPurchasShopGoods(
                        bought ? Error_Shop.SUCCESS : Error_Shop.FAILED_LACK_COST_USE_CONTENTS,
                        false,
                        shopGoods
                    );
        });

    public override void ReqPurchasePeddlerShopGoods(ShopGoods shopGoods) =>
        ReqPurchasShopGoods(shopGoods, PeddlerShopGroup, null);

    /// <summary>
    /// Success is answered without calling _buyItem, so no price is checked and no delivery is made
    /// here.
    /// </summary>
    public override void ReqPurchasShopGoods_Cash(
        ShopGoods shopGoods,
        GameReceiver.ResPurchasShopGoodsCashCallbackDelegate? callback
    ) =>
        NextFrame(() =>
            Park(ref ResPurchasShopGoodsCashCallback, callback).ResPurchasShopGoods_Cash(Error_Shop.SUCCESS, shopGoods)
        );

    /// <summary>
    /// Goods from the outlaw list can be viewed, but buying them is answered with a refusal and
    /// leaves the counts and balances untouched.
    /// </summary>
    public override void ReqPurchasShopGoodsOutlaw(
        int npcZParamID,
        ShopGoods shopGoods,
        int shopGroup,
        GameReceiver.ResPurchasShopGoodsOutlawCallbackDelegate? callback
    ) =>
        NextFrame(() =>
            Park(ref ResPurchasShopGoodsOutlawCallback, callback)
                .ResPurchasShopGoodsOutlaw(Error_Shop.FAILED_NOT_SELL_ITEM, false, shopGoods)
        );

    /// <summary>
    /// This answers inside the call instead of through NextFrame, so the receiver has been called
    /// by the time it returns.
    /// </summary>
    public override void Req_BMPopupDataByStorage(
        Action<BMPopupMessage, List<BMPopupGroupData>, List<BMPopupStorage>>? callback
    ) =>
        Park(ref Res_BMPopupDataByStorageCallback, callback)
            .Res_BMPopupDataByStorage(BMPopupMessage.BMPOPUP_SUCCESS, [], []);

    public override void Req_BMPopupOpen(
        List<int> bmPopupGroupIndexList,
        List<int> itemGoodsID,
        Action<BMPopupMessage, List<BMPopupStorage>, List<ShopGoods>>? callback
    ) =>
        NextFrame(() =>
            Park(ref Res_BMPopupOpenCallback, callback).Res_BMPopupOpen(BMPopupMessage.BMPOPUP_NON_DATA, [], [])
        );

    /// <summary>
    /// The missions of the requested groups are reported as completed, whatever the player has
    /// done. Groups without rows add nothing.
    /// </summary>
    public override void ReqGetShopMissionList(
        List<int> shopGoodsGroupIndices,
        GameReceiver.ResGetShopMissionListCallbackDelegate? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGetShopMissionListCallback, callback)
                .ResGetShopMissionList(
                    ZParam
                        .FindDataList(
                            Design.GetAllData_PrimiumShopMissionList(),
                            row => shopGoodsGroupIndices.Contains(row.InAppPurchaseGoodsGroupIndex)
                        )
                        .ConvertAll(row => new ShopMissionData
                        {
                            Index = row.Index,
                            State = AchievementState.Completed,
                        })
                )
        );

    public override void ReqShopMissionAttend() => NextFrame(() => _receiver.ResShopMissionAttend(Error_Shop.SUCCESS));

    public override void Req_CheckShopMissionRewardable(Action<bool>? callback) =>
        Park(ref Res_CheckShopMissionRewardableCallback, callback).Res_CheckShopMissionRewardable(true);

    public override void Req_CH_PayRoleInfo(Action<PayRoleInfoMessage, CH_PayRoleInfo>? callback) =>
        Park(ref Res_CH_PayRoleInfoCallback, callback).Res_CH_PayRoleInfo(PayRoleInfoMessage.SUCCESS, new());

    public override void ReqGetEventShopInfo(Action<List<IntPair>, List<EventShopGoods>>? callback) =>
        NextFrame(() =>
            Park(ref ReqGetEventShopInfoCallback, callback)
                .ResGetEventShopInfo(
                    [
                        .. Design
                            .GetAllData_EventShop()
                            .Values.Select(row => new IntPair { First = row.EventID, Second = 10000 }),
                    ],
                    [.. Design.GetAllData_EventShopGoods().Values.Select(EventGoods)]
                )
        );

    public override void ReqPurchasEventShopGoods(
        EventShopGoods goods,
        Action<Error_Event, bool, EventShopGoods>? callback
    ) =>
        NextFrame(() =>
        {
            var bought = _buyItem(
                ItemUpdateType.EventShop,
                [Lot(goods.GoodsType, goods.GoodsParam, goods.GoodsAmount)],
                goods.PriceInfos,
                0
            );
            // Only a paid purchase registers the callback and answers it. When a price cannot be
            // met the player gets the refusal message and the callback is not used.
            if (bought)
                Park(ref ReqPurchasEventShopGoodsCallback, callback)
                    .ResPurchasEventShopGoods(Error_Event.SUCCESS, false, goods);
            else
                Refuse(T_OFFLINE_CANNOT_PAY);
        });

    /// <summary>
    /// Type is narrowed to a byte, so the table value has to fit into 0 to 255.
    /// </summary>
    private static CostSet Lot(int type, int param, int amount) =>
        new()
        {
            Type = (byte)type,
            Param = param,
            Amount = amount,
        };

    /// <summary>
    /// Tabs keep the order in which they were asked for; within one, ordinary goods come before
    /// cash goods. Rows with IsDisplay 0 are left out here, whereas FindGoods does not look at that
    /// flag.
    /// </summary>
    private List<ShopGoods> _GetShopGoodsList(IEnumerable<int> tabs) =>
        [
            .. tabs.SelectMany(tab =>
                ZParam
                    .FindDataList(Design.GetAllData_ShopGoods(), row => row.TabIndex == tab && row.IsDisplay != 0)
                    .Select(row => Goods(row, row.isOfferwall == 1))
                    .Concat(
                        ZParam
                            .FindDataList(
                                Design.GetAllData_InAppPurchaseGoods(),
                                row => row.TabIndex == tab && row.IsDisplay != 0
                            )
                            .Select(CashGoods)
                    )
            ),
        ];

    /// <summary>
    /// The ordinary goods table is asked first, so its row wins if an index is in both tables.
    /// </summary>
    private ShopGoods? FindGoods(int index) =>
        Design.GetData_ShopGoods(index) is { } row ? Goods(row, offerwall: false)
        : Design.GetData_InAppPurchaseGoods(index) is { } cash ? CashGoods(cash)
        : null;

    private ShopGoods Goods(Data_ShopGoods row, bool offerwall) =>
        new()
        {
            Index = row.Index,
            TabIndex = row.TabIndex,
            TabOrder = (byte)row.TabOrder,
            Label = (byte)row.GoodsLabel,
            ProductID = "",
            DiscountRate = "",
            IsOfferwall = offerwall,
            IsAutoOpen = row.IsAutoOpen == 1,
            BuyAbleHero = row.BuyableHero,
            BuyLimitUserCount = _boughtCounts.GetValueOrDefault(row.Index),
            GoodsInfo = Lot(row.GoodsType, row.GoodsParam, row.GoodsAmount),
            PriceInfo = Lot(row.PriceType, row.PriceParam, row.PriceAmount),
            BuyLimitType = (byte)row.BuyLimitType,
            BuyLimitValue1 = row.BuyLimitValue1,
        };

    /// <summary>
    /// PriceInfo stays an empty CostSet because these rows are identified by ProductID and bring no
    /// price of their own into the list.
    /// </summary>
    private static ShopGoods CashGoods(Data_InAppPurchaseGoods row) =>
        new()
        {
            Index = row.Index,
            TabIndex = row.TabIndex,
            TabOrder = (byte)row.TabOrder,
            Label = (byte)row.GoodsLabel,
            ProductID = row.ProductID,
            DiscountRate = row.DiscountRate,
            GoodsInfo = Lot(row.GoodsType, row.GoodsParam, row.GoodsAmount),
            PriceInfo = new(),
            BuyLimitType = (byte)row.BuyLimitType,
            BuyLimitValue1 = row.BuyLimitValue1,
        };

    /// <summary>
    /// One cost group can have several rows, and each becomes a price that _buyItem demands
    /// together with the others.
    /// </summary>
    private static EventShopGoods EventGoods(Data_EventShopGoods row) =>
        new()
        {
            Index = row.Index,
            EventID = row.EventID,
            ViewOrder = (byte)row.ViewOrder,
            GoodsType = (byte)row.GoodsType,
            GoodsParam = row.GoodsParam,
            GoodsAmount = row.GoodsAmount,
            BuyableUnion = (byte)row.BuyableUnion,
            BuyableHero = row.BuyableHero,
            IsAutoOpen = row.IsAutoOpen == 1,
            PriceInfos = ZParam
                .FindDataList(Design.GetAllData_EventShopGoodsCost(), cost => cost.CostGroupID == row.CostGroupID)
                .ConvertAll(cost => Lot(cost.PriceType, cost.PriceParam, cost.PriceAmount)),
        };

    /// <summary>Sends the notice that hands over the goods and takes the prices; false when one cannot be paid.</summary>
    private bool _buyItem(
        ItemUpdateType shop,
        List<CostSet> goods,
        List<CostSet> prices,
        long fee,
        bool showsGoods = false
    )
    {
        // Summed by kind, as the goods and a price may be of the same one and an entry is a total.
        OrderedDictionary<(CurrencyType Kind, int ItemID), (long Gain, long Price)> sums = [];
        // Rides, wings, costumes and fairies are kept out of the sums, as they are neither a
        // balance nor a stack here. They still reach Deliver through the goods list.
        foreach (
            var lot in goods.Where(lot =>
                KindOf(lot).Item1
                    is not (CurrencyType.Ride or CurrencyType.Wing or CurrencyType.Costume or CurrencyType.Fairy)
            )
        )
            sums[KindOf(lot)] = (sums.GetValueOrDefault(KindOf(lot)).Gain + lot.Amount, 0);
        foreach (var price in prices)
        {
            var (gain, due) = sums.GetValueOrDefault(KindOf(price));
            // The fee is added to every price in the list, so a caller with several prices would
            // charge it several times; the event shop passes 0.
            sums[KindOf(price)] = (gain, due + price.Amount + fee);
        }

        List<CostData> costs = [];
        List<ItemData> items = [];
        // Kind 0 is skipped, so a price that converts to it costs nothing and cannot fail the
        // purchase.
        foreach (var ((kind, itemID), (gain, due)) in sums.Where(sum => sum.Key.Kind != 0))
        {
            // The full price must be held beforehand; the gain does not count towards it. With 100
            // held, a price of 150 is refused even if the goods bring 200 of the same currency.
            if (kind == CurrencyType.Item ? !Holds(itemID, due) : Me.getCurrency(kind) < due)
                return false;

            // Only the net change is booked. An item gained 3 times and priced at 5 has 2 taken;
            // gained 5 times and priced at 3, it has 2 added. The net gain is cast to int and must
            // fit into it.
            if (kind != CurrencyType.Item)
                costs.Add(Changed(kind, gain - due));
            else if (gain <= due)
                items.AddRange(Take(itemID, due - gain));
            else
                items.AddRange(Gains(itemID, (int)(gain - due)));
        }
        // Reached only once all sums have passed the check, so a price that fails late in the loop
        // leaves nothing delivered.
        Deliver(shop, goods, costs, items, showsGoods ? goods : []);
        return true;

        // Items are keyed by their ID, while other kinds use 0, so that all lots of one currency
        // fall into a single sum whatever their Param.
        static (CurrencyType, int) KindOf(CostSet lot) =>
            CurrencyContainer.ConvertToCurrencyType(lot) is var kind && kind == CurrencyType.Item
                ? (kind, lot.Param)
                : (kind, 0);
    }

    /// <summary>
    /// A stackable item already held yields an entry with the new total, so 7 held and 3 gained
    /// gives 10. An item not held, or one that does not stack, becomes a new entry with just the
    /// count.
    /// </summary>
    private static ItemData Gained(int itemID, int count) =>
        Bag.GetItemByZParam(itemID) is { MaxStackCount: > 1 } held
            ? WithStack(held, held.ItemStack + count)
            : NewItem(itemID, count);
}
