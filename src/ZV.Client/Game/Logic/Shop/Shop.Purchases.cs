/*
 * Sends purchases to the server and sorts its answers. The ordinary and outlaw requests pass
 * through BeginPurchase, which refuses goods that would overflow a currency, then clears the
 * pending grants and records the shop group. The server's answers come to the matching Res
 * methods, which report a refusal, hand goods that need billing to the store, or pass a success on
 * to _ResPurchasShopGoods. SetResultPurchasItems must therefore run after BeginPurchase and before
 * the success is handled, or its grants are lost. Adverts take a separate route that uses none of
 * this shared state.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Buying for currency, for outlaw points, for money through the store, and for watching an advert.
public static partial class Shop
{
    /// <summary>
    /// Holds what the current purchase gave until _ResPurchasShopGoods takes it. It is replaced
    /// whole and never added to.
    /// </summary>
    private static Grants _grants = new();
    /// <summary>
    /// The group of the last purchase that BeginPurchase accepted. OpenBoxes reads it to price a
    /// repeat purchase and to send it to the same group.
    /// </summary>
    private static int _groupIndex;
    /// <summary>
    /// Tells _ResPurchasShopGoods whether to mark the relay window's purchase as successful.
    /// </summary>
    private static bool _usingRelayShop;

    /// <summary>What buying through that group adds to the price; its rate is in hundredths of a percent.</summary>
    public static int DeliveryCharge(ShopGoods goods, int groupIndex) =>
        (int)((float)goods.PriceInfo.Amount * (Design.GetData_ShopGroup(groupIndex)?.DeliveryValue ?? 0) / 100 / 100);

    /// <summary>
    /// Replaces the pending grants with a new set, so a second call before the success is handled
    /// discards the first. Null lists are accepted.
    /// </summary>
    public static void SetResultPurchasItems(
        List<CostData>? costs,
        List<ItemData>? items,
        List<Shared.WingData>? wings,
        List<RideData>? rides,
        List<CostumeData>? costumes,
        List<FairyData>? fairyDatas,
        List<CostSet>? uiResults
    ) => _grants = new(costs, items, wings, rides, costumes, fairyDatas, uiResults);

    public static void ReqPurchasShopGoods(ShopGoods shopGoods, int groupIndex)
    {
        if (!BeginPurchase(shopGoods, groupIndex))
            return;

        // A group that is not in the data gives null here, and null > 0 is false, so it counts as
        // having no delivery rate.
        _usingRelayShop = Design.GetData_ShopGroup(groupIndex)?.DeliveryValue > 0;
        Server.ReqPurchasShopGoods(
            shopGoods,
            groupIndex,
            new(Prompts.Awaiting<Error_Shop, bool, ShopGoods>(ResPurchasShopGoods))
        );
    }

    /// <summary>
    /// Payback tabs with a known goods row ask for that row's missions first and finish the
    /// purchase in the callback, so the windows are refreshed once the missions have been
    /// requested. Other successes finish at once.
    /// </summary>
    public static void ResPurchasShopGoods(Error_Shop error_result, bool toMail, ShopGoods shopGoods)
    {
        // This code is tested ahead of the other failures because it does not end the purchase:
        // the goods go on to the store and no failure is shown.
        if (error_result == Error_Shop.FAILED_NEED_BILLING)
            IAPManager.Instance.Purchase(shopGoods);
        else if (error_result != Error_Shop.SUCCESS)
            ShowFailure($"{HandleRefusal(error_result).Text()}({error_result})");
        else if (
            TabTypeOf(shopGoods.TabIndex) == ShopTabType.STT_Mission_Payback
            && Design.GetData_ShopGoods(shopGoods.Index) is { } row
        )
            RequestMissions([row.GroupIndex], () => _ResPurchasShopGoods(toMail, shopGoods));
        else
            _ResPurchasShopGoods(toMail, shopGoods);
    }

    /// <summary>
    /// Works as ReqPurchasShopGoods does, but also names the NPC and leaves _usingRelayShop
    /// untouched.
    /// </summary>
    public static void ReqPurchasShopGoodsOutlaw(int npcZParamID, ShopGoods shopGoods, int shopGroupIdx)
    {
        if (BeginPurchase(shopGoods, shopGroupIdx))
            Server.ReqPurchasShopGoodsOutlaw(
                npcZParamID,
                shopGoods,
                shopGroupIdx,
                new(Prompts.Awaiting<Error_Shop, bool, ShopGoods>(ResPurchasShopGoodsOutlaw))
            );
    }

    public static void ResPurchasShopGoodsOutlaw(Error_Shop error_result, bool toMail, ShopGoods shopGoods)
    {
        if (error_result == Error_Shop.SUCCESS)
        {
            _ResPurchasShopGoods(toMail, shopGoods);
            return;
        }

        if (error_result == Error_Shop.FAILED_NEED_BILLING)
            IAPManager.Instance.Purchase(shopGoods);
        // HandleRefusal has no text of its own for FAILED_NOT_SELL_ITEM and would give the default
        // one, so that code is picked out first and told as an expired shop.
        ShowFailure(
            (
                error_result == Error_Shop.FAILED_NOT_SELL_ITEM
                    ? T_COMMON_OUTLAWSHOP_EXPIRY
                    : HandleRefusal(error_result)
            ).Text()
        );
    }

    public static void ReqPurchasShopGoodsCash(ShopGoods shopGoods) =>
        Server.ReqPurchasShopGoods_Cash(
            shopGoods,
            new(Prompts.Awaiting<Error_Shop, ShopGoods>(ResPurchasShopGoodsCash))
        );

    /// <summary>The server has delivered a store purchase, which may come unasked.</summary>
    public static void ResPurchasShopGoodsCash(Error_Shop error_result, ShopGoods shopGoods)
    {
        // Ended here because this answer can also arrive without a request that was wrapped in
        // Prompts.Awaiting.
        Prompts.EndWait();
        IAPManager.Instance?.ConfirmDelivery();
        // Goods on a tab with missions handle the result only inside the missions callback.
        // Without a matching in-app row there is no group to ask for, so the result is handled
        // directly.
        if (HasMissions(shopGoods.TabIndex) && Design.GetData_InAppPurchaseGoods(shopGoods.Index) is { } row)
            RequestMissions(
                [row.GroupIndex],
                () =>
                {
                    ResPurchasShopGoods(error_result, false, shopGoods);
                    // The pattern also matches when no shop window is open, so the goods are
                    // reloaded then too. Only an open shop with its group tab selected skips it.
                    if (ShownShop is not { IsGroupTabSelected: true })
                        ReqGetShopGoodsCallback();
                }
            );
        else
            ResPurchasShopGoods(error_result, false, shopGoods);

        // Runs straight after the branch above, without waiting for the missions callback.
        if (error_result == Error_Shop.SUCCESS)
            Mail.RefreshBadgeAndButton(true);
    }

    /// <summary>Reports the paying hero to the regional channel.</summary>
    public static void ReqCHPayRoleInfo(ZaltPlayerInfo.WqInfoType type, Action<bool>? payCallback) =>
        Server.Req_CH_PayRoleInfo(
            (message, role) =>
            {
                if (message == PayRoleInfoMessage.SUCCESS)
                {
                    // The role is stored on the player before the plugin is called, because the
                    // plugin receives that player. Without a player both steps are skipped, yet
                    // the callback still hears true.
                    if (ZaltMain.PlayerInfo is { } player)
                    {
                        player.SetWqRoleInfo(role);
                        Wq.WqPluginManager.SetRoleInfo(player, type);
                    }
                    payCallback?.Invoke(true);
                }
                else if (message == PayRoleInfoMessage.FAILED_FAILED)
                {
                    Logger.error("CN - Req_CH_PayRoleInfo 요청 실패. {0}", message);
                    // The notice appears only when a caller waits for the outcome; otherwise the
                    // failure is just logged.
                    if (payCallback is not null)
                        Prompts.Notice($"{T_MB_PURCHASE_CANCELED.Text()} \n PayRoleInfo Message : {message}");
                    payCallback?.Invoke(false);
                }
            }
        );

    /// <param name="callback">Gets the advert's new state, or null when it could not be played.</param>
    public static void ReqGetAdvertiseGoods(
        AdvertiseData advertiseData,
        ShopGoods shopGoods,
        Action<AdvertiseData?>? callback
    )
    {
        // Checked before the advert starts, so that nobody watches one for a currency that has no
        // room.
        if (RefusesGoodsOverflow(shopGoods))
            return;

        // Watching yields a serial key, which the end request sends back together with the goods'
        // parameter to claim the reward. The last argument is the path for an advert that could
        // not be played, and it gives the callback null.
        AdReward.Watch(
            advertiseData,
            eAdType.Shop,
            T_POPUP_DESC_AD_SKIP_01,
            serialKey =>
                AdReward.Req_EndAdvertise(
                    advertiseData,
                    serialKey,
                    [shopGoods.GoodsInfo.Param],
                    (message, updated) =>
                    {
                        Prompts.EndWait();
                        if (message == AdvertiseMessage.AD_SUCCESS)
                            Prompts.Notice(T_POPUP_DESC_ADVERTISE_GET_REWARD);
                        else
                            AdReward.ShowError(message);
                        // Called for a refused reward as well as a granted one, so the caller gets
                        // whatever state the server sent.
                        callback?.Invoke(updated);
                    }
                ),
            () => callback?.Invoke(null)
        );
    }

    /// <summary>
    /// Turns the goods into the currency that they grant and lets Items.RefusesFull judge it. True
    /// means that the purchase must stop.
    /// </summary>
    private static bool RefusesGoodsOverflow(ShopGoods goods) =>
        Items.RefusesFull(
            CurrencyContainer.ConvertToCurrencyType(goods.GoodsInfo),
            T_MB_MESSAGE_TITLE_BUY_COSTOVER,
            T_MB_MESSAGE_DONT_BUY_COSTOVER
        );

    /// <summary>
    /// The overflow check comes first, so a refused purchase leaves the earlier grants and group as
    /// they were. Clearing the grants keeps the last purchase's items from being applied to this
    /// one.
    /// </summary>
    private static bool BeginPurchase(ShopGoods goods, int groupIndex)
    {
        if (RefusesGoodsOverflow(goods))
            return false;

        (_grants, _groupIndex) = (new(), groupIndex);
        return true;
    }

    /// <summary>Reloads goods that turn out to be stale, and gives the text for the player.</summary>
    private static _ID_TextTable HandleRefusal(Error_Shop refusal)
    {
        // Only these two refusals mean that the goods on show are out of date; a lack of currency,
        // for example, needs no reload.
        if (refusal is Error_Shop.FAILED_DATA_EXPIRED or Error_Shop.FAILED_EVENT_OFF)
            ReloadShownShop();
        return refusal switch
        {
            Error_Shop.FAILED_DATA_EXPIRED => T_SHOP_BUY_FAIL_DATA_EXPIRED,
            Error_Shop.FAILED_EVENT_OFF => T_MB_EVENTSHOP_ENDMESSAGE,
            Error_Shop.FAILED_LACK_COST_USE_CONTENTS => T_SHOP_BUY_FAIL_LACK_COST_USE_CONTENTS,
            _ => T_SHOP_BUY_FAIL_DEFAULT_MESSAGE,
        };
    }

    private static void ShowFailure(string text)
    {
        Prompts.Notice(T_SHOP_BUY_FAIL_TITEL, text);
        // A repeat purchase starts from the box-opening screen, so a failure has to close that
        // screen as well.
        Items.CloseRandomUI();
    }
}
