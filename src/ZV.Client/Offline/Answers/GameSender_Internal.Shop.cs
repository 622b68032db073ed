/*
 * Answers the shop requests on the client itself: the Req methods build a result from design data
 * and the journal and pass it to the matching Res method of the receiver, in most cases on the
 * next frame. Goods lists come from two design tables, turned into ShopGoods by Goods and
 * CashGoods. A purchase for game currency runs through Purchase, which settles the payment first
 * and only then records the count, the event goals and the pass. LimitsOf chooses the record for
 * that count, and Goods reads the same record when the next list is built, so the two must keep
 * using it together.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.GuildActiveEnchantType;
using static ZV.Network.GameReceiver;
using GoodsLabelType = ZParam3.ZParamData_Ziv.GoodsLabelType;

namespace ZV.Network;

public sealed partial class GameSender_Internal
{
    /// <summary>
    /// Handed on as the shop group of peddler purchases, where Purchase uses it for nothing but the
    /// delivery charge.
    /// </summary>
    private const int PeddlerShopGroup = 1;

    /// <summary>The market's level in the hero's guild.</summary>
    private static int MarketLevel =>
        Design
            .GetData_GuildActiveEnchant(
                Me.GuildContainer.GetGuildActiveEnchantDatas()
                    .Find(enchant => (int)enchant.enchantType == (int)GAE_Shop)
                    ?.CurGAEnchantZParamID
                    ?? 0
            )
            ?.EnchantLevel
        ?? 0;

    /// <summary>
    /// The tabs are resolved inside the next frame's action, so the list reflects the purchases and
    /// the market level of that moment.
    /// </summary>
    public override void ReqGetShopGoodsList(
        List<int> tabIndices,
        Action<Error_Shop, List<ShopGoods>, List<AdvertiseData>>? callback
    ) =>
        NextFrame(() =>
        {
            // Callbacks for this answer wait in a queue instead of the single slot that Park
            // fills, so several requests can be open at once. A null callback is queued too, which
            // keeps one entry for each answer, and the entry has to be in place before the
            // receiver is called.
            ResGetShopGoodsListCallback.Enqueue(callback);
            _receiver.ResGetShopGoodsList(Error_Shop.SUCCESS, _GetShopGoodsList(tabIndices), []);
        });

    /// <summary>
    /// Indices found in neither design table are dropped, so the answer can be shorter than the
    /// list asked for. IsOnSale is not applied here, unlike in the tab lists.
    /// </summary>
    public override void ReqGetShopGoodsListByIndex(
        List<int> shopGoodsIndex,
        ResGetShopGoodsListByIndexCallbackDelegate? callback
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
        ResPurchasShopGoodsCallbackDelegate? callback
    ) =>
        NextFrame(() =>
        {
            // The purchase is carried out whether or not a callback was given; the callback
            // decides only about the answer below.
            var result = Purchase(shopGoods, shopGroup, out var toMail);
            // Peddler purchases arrive here with a null callback, and for them ResPurchasShopGoods
            // is not called.
            if (callback is not null)
                Park(ref ResPurchasShopGoodsCallback, callback).ResPurchasShopGoods(result, toMail, shopGoods);
        });

    public override void ReqPurchasePeddlerShopGoods(ShopGoods shopGoods) =>
        ReqPurchasShopGoods(shopGoods, PeddlerShopGroup, null);

    public override void ReqPurchasShopGoods_Cash(
        ShopGoods shopGoods,
        ResPurchasShopGoodsCashCallbackDelegate? callback
    ) =>
        NextFrame(() =>
            Park(ref ResPurchasShopGoodsCashCallback, callback).ResPurchasShopGoods_Cash(Error_Shop.SUCCESS, shopGoods)
        );

    public override void ReqGetShopMissionList(
        List<int> shopGoodsGroupIndices,
        ResGetShopMissionListCallbackDelegate? callback
    ) =>
        NextFrame(() =>
            Park(ref ResGetShopMissionListCallback, callback)
                .ResGetShopMissionList(Journal.Passes.List(shopGoodsGroupIndices))
        );

    public override void ReqShopMissionAttend() => NextFrame(() => _receiver.ResShopMissionAttend(Error_Shop.SUCCESS));

    public override void Req_CheckShopMissionRewardable(Action<bool>? callback) =>
        Park(ref Res_CheckShopMissionRewardableCallback, callback).Res_CheckShopMissionRewardable(false);

    public override void Req_CH_PayRoleInfo(Action<PayRoleInfoMessage, CH_PayRoleInfo>? callback) =>
        Park(ref Res_CH_PayRoleInfoCallback, callback).Res_CH_PayRoleInfo(PayRoleInfoMessage.SUCCESS, new());

    /// <summary>Some goods wait for the guild's market to grow, and some for the outlaws' day or night.</summary>
    private static bool IsOnSale(Data_ShopGoods row) =>
        row.IsDisplay != 0
        && row.GuildActiveLevel_Min <= MarketLevel
        && (
            row.AppearanceTime == 0
            || Mode<GameMode.OutLawField>() is not { EnvironmentType: not GameMode.EnvironmentType.None and var hour }
            || row.AppearanceTime == (int)hour
        );

    /// <summary>What the label promises: a stock that runs out, or a sale that ends with the day.</summary>
    private static SellLimitType SellLimitOf(Data_ShopGoods row) =>
        (GoodsLabelType)row.GoodsLabel switch
        {
            GoodsLabelType.GLT_LIMITED => SellLimitType.SLT_Server,
            GoodsLabelType.GLT_EVENT => SellLimitType.SLT_Time,
            _ => SellLimitType.SLT_NoneType,
        };

    /// <summary>A stock runs out for all heroes together, and some goods are limited for the account.</summary>
    private static PurchaseLimits LimitsOf(ShopGoods goods) =>
        SaleRules.IsAccountWide(goods) || goods.SellLimitType == (byte)SellLimitType.SLT_Server
            ? OfflineAccount.AccountJournal.Purchases
            : Journal.Purchases;

    /// <summary>
    /// Turns a design row into the goods the client shows. The purchase count and the remaining
    /// stock or time depend on fields set in the initializer, so they are filled in afterwards.
    /// </summary>
    private static ShopGoods Goods(Data_ShopGoods row, bool offerwall)
    {
        ShopGoods goods = new()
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
            BuyAttribution = (byte)row.BuyAttribution,
            GoodsInfo = CostSets.Of(row.GoodsType, row.GoodsParam, row.GoodsAmount),
            PriceInfo = CostSets.Of(row.PriceType, row.PriceParam, row.PriceAmount),
            BuyLimitType = (byte)row.BuyLimitType,
            BuyLimitValue1 = row.BuyLimitValue1,
            MileageAmount = row.MileageAmount,
            SellLimitType = (byte)SellLimitOf(row),
        };
        // Needs SellLimitType from the initializer, because LimitsOf uses it to choose between the
        // account's record and the hero's.
        goods.BuyLimitUserCount = LimitsOf(goods).CountOf(row.Index);
        // Holds the seconds left of the day for a timed sale and the pieces left for a limited
        // stock: with a BuyLimitValue1 of 10 and 3 already bought, 7 remain. Other goods get 0.
        goods.SellLimitValue2 = SellLimitOf(row) switch
        {
            SellLimitType.SLT_Time => GameDay.SecondsLeft,
            SellLimitType.SLT_Server => row.BuyLimitValue1 - goods.BuyLimitUserCount,
            _ => 0,
        };
        return goods;
    }

    /// <summary>
    /// Cash goods carry a product ID and an empty price. They get no sell limit and no purchase
    /// count, so LimitsOf is not consulted for them.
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
            GoodsInfo = CostSets.Of(row.GoodsType, row.GoodsParam, row.GoodsAmount),
            PriceInfo = new(),
            BuyLimitType = (byte)row.BuyLimitType,
            BuyLimitValue1 = row.BuyLimitValue1,
        };

    /// <summary>
    /// Tabs are listed in the order asked for, and within a tab the goods for game currency come
    /// before the cash goods. Cash goods need only their display flag; the market level and the
    /// outlaws' hour are not checked for them.
    /// </summary>
    private static List<ShopGoods> _GetShopGoodsList(IEnumerable<int> tabs) =>
        [
            .. tabs.SelectMany(tab =>
                Design
                    .GetAllData_ShopGoods()
                    .Values.Where(row => row.TabIndex == tab && IsOnSale(row))
                    .Select(row => Goods(row, row.isOfferwall == 1))
                    .Concat(
                        Design
                            .GetAllData_InAppPurchaseGoods()
                            .Values.Where(row => row.TabIndex == tab && row.IsDisplay != 0)
                            .Select(CashGoods)
                    )
            ),
        ];

    /// <summary>
    /// The table of ordinary goods is searched first, so an index present in both tables gives the
    /// ordinary goods. An unknown index gives null.
    /// </summary>
    private static ShopGoods? FindGoods(int index) =>
        Design.GetData_ShopGoods(index) is { } row ? Goods(row, offerwall: false)
        : Design.GetData_InAppPurchaseGoods(index) is { } cash ? CashGoods(cash)
        : null;

    /// <summary>
    /// Until _buyItem returns a parcel nothing is recorded, so a payment that fails leaves limits,
    /// goals and passes as they were. The goods object passed in is updated in place and is the one
    /// sent back with the answer.
    /// </summary>
    private Error_Shop Purchase(ShopGoods goods, int shopGroup, out bool toMail)
    {
        toMail = false;
        // Real money is the store's business.
        if (goods.ProductID != "")
            return Error_Shop.FAILED_NEED_BILLING;

        var price = goods.PriceInfo;
        var fee = Logic.Shop.DeliveryCharge(goods, shopGroup);
        // Goods that open themselves are replaced by what is inside them. The same list goes to
        // _buyItem a second time as its last argument, which is null for ordinary goods.
        List<CostSet> contents = goods.IsAutoOpen ? ContentsOf(goods.GoodsInfo) : [goods.GoodsInfo];
        // Mileage is granted as one more item of the same purchase, so it is not given when the
        // payment fails.
        var bonus = CostSets.Of(CurrencyType.Mileage, goods.MileageAmount);
        if (
            _buyItem(ItemUpdateType.Shop, [.. contents, bonus], [price], fee, goods.IsAutoOpen ? contents : null)
            is not { } parcel
        )
            return Error_Shop.FAILED_LACK_COST_USE_CONTENTS;

        // Contents that found no place in the parcel are what makes the answer speak of mail.
        toMail = parcel.Unplaced.Count > 0;
        LimitsOf(goods).Take(goods.Index, goods.BuyLimitType);
        // The journal has just counted this purchase, but the caller's object was filled earlier,
        // so its count is raised by hand to agree.
        goods.BuyLimitUserCount++;
        Mail(Journal.EventGoals.Bought(goods.Index));
        _receiver.Send_EventPurchaseGoodsCumulate(GameDay.SecondsLeftOfWeek, Journal.EventGoals.List(), []);
        // Goods without a row in this table, or with a group of 0 or less, belong to no pass. For
        // the others the pass is entered in the journal before PayPasses runs over it.
        if (Design.GetData_ShopGoods(goods.Index)?.GroupIndex is > 0 and var pass)
        {
            Journal.Passes.Buy(pass);
            Journal.PayPasses();
        }
        // Brings the caller's object in line with what Goods would now work out: a remaining stock
        // of 7 becomes 6.
        if (goods.SellLimitType == (byte)SellLimitType.SLT_Server)
            (goods.SellLimitValue1, goods.SellLimitValue2) = (0, goods.SellLimitValue2 - 1);
        return Error_Shop.SUCCESS;
    }
}
