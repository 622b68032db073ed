/*
 * Runs the token shops and the rewards for repeated purchases. An exchange clears _grants, sends
 * the request, and on success CompleteExchange shows and applies whatever SetResultPurchasItems
 * has stored in between. Cumulative purchases are separate: a query updates progress and badge,
 * while a push only prepares EventPurchaseGoodsCumulateCallback for later. Shop badges are worked
 * out from the container, so they are checked after its purchase data has changed.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv.EventType;

namespace ZV.Logic;

// Events about spending: shops that take event tokens, and rewards for buying the same goods several times.
public static partial class Events
{
    /// <summary>
    /// Shows a reward for repeated purchases; whoever finishes showing the purchase runs and clears it.
    /// </summary>
    public static Action? EventPurchaseGoodsCumulateCallback;

    /// <summary>
    /// What the latest exchange brought. It is shared between the message that delivers the goods
    /// and the answer that completes the exchange, so it holds one exchange at a time.
    /// </summary>
    private static Grants _grants = new();

    /// <summary>
    /// Searches by the EventID column, not by the table's key; the first matching row wins, and
    /// null means there is none.
    /// </summary>
    public static Data_EventShop? FindZParamEventShopByEventID(int eventID) =>
        Design.GetAllData_EventShop().Values.FirstOrDefault(row => row.EventID == eventID);

    public static void ReqGetEventShopInfo(Action? callback) =>
        Server.ReqGetEventShopInfo(
            Prompts.Awaiting<List<IntPair>, List<EventShopGoods>>(
                (remainTimes, goods) =>
                {
                    Me.EventContainer.UpdateEvnetShopInfo(remainTimes, goods);
                    // Runs before the badges and the redraw, so a callback sees new shop data but
                    // badges from before.
                    callback?.Invoke();
                    CheckBadge_Shop();
                    RedrawShops();
                }
            )
        );

    public static void CheckBadge_Shop()
    {
        foreach (var (eventID, shop) in Me.EventContainer.EventShopInfos)
            SetBadge(EventType_Shop, eventID, shop.IsBuyAble);
        RefreshBadge();
    }

    /// <summary>
    /// Replaces the whole set instead of adding to it, so a second call before the exchange
    /// completes discards the first.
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

    public static void ReqPurchasEventShopGoods(EventShopGoods eventShopGoods)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType(
            (CostType)eventShopGoods.GoodsType,
            eventShopGoods.GoodsParam
        );
        // A refusal ends here, before _grants is cleared and before anything is sent.
        if (Items.RefusesFull(currency, T_WINDOW_EVENT_EXCHANGE_COSTOVER_TITLE, T_WINDOW_EVENT_EXCHANGE_COSTOVER_DESC))
            return;

        // Cleared before sending, so that goods from an earlier exchange can't be applied again if
        // this one brings none.
        _grants = new();
        Server.ReqPurchasEventShopGoods(
            eventShopGoods,
            Prompts.Awaiting<Error_Event, bool, EventShopGoods>(
                (result, toMail, goods) =>
                {
                    // Other failures show nothing here and leave shop data as it was.
                    if (result == Error_Event.SUCCESS)
                        CompleteExchange(goods, toMail);
                    else if (result == Error_Event.FAILED_EVENT_OFF)
                        NoticeEnd();
                }
            )
        );
    }

    public static void ReqGetPurchaseGoodsCumulate(Action? callback) =>
        Server.Req_GetEventPurchaseGoodsCumulate(
            (result, secondsLeft, records) =>
            {
                // Some callers have begun a wait.
                Prompts.EndWait();
                // Clearing the records also hides the badge, as no stack is left for the check
                // below. An answer with any other result but no records keeps the old progress and
                // expiry time.
                if (result == Error_Event.FAILED_EVENT_OFF)
                {
                    Me.EventContainer.ClearPurchaseGoodsEventInfo();
                }
                else if (records is not null)
                {
                    Me.EventContainer.UpdatePurchaseGoodsEventInfo(records);
                    Me.EventContainer.ExpireTime_CumulateEvent = Time.UtcNow.AddSeconds(secondsLeft);
                }

                // Full means exactly equal: 3 of 3 lights the badge, 2 of 3 doesn't. A stack
                // without a design row has nothing to equal and never counts.
                var anyFull = Me.EventContainer.PurchaseGoodsCumulateInfos.Any(stack =>
                    stack.Value.Progress == Design.GetData_PurchaseGoodsEvent(stack.Key)?.PurchaseStack
                );
                SetBadge(EventType_PurchaseGoods, 0, anyFull, BadgeState.New);
                callback?.Invoke();
            }
        );

    /// <summary>The progress itself is left to the next request, which may now go out at once.</summary>
    public static void Send_EventPurchaseGoodsCumulate(
        int eventRemainTimeSec,
        List<PurchaseGoodsCumulate> purchaseGoodsCumulateLists,
        List<int> completeIndexLists
    )
    {
        // Lifts the pause RefreshEventData keeps between requests, so the next refresh fetches the
        // new progress instead of just running its callback.
        PacketChecker.Instance.UnLock(PacketCheckType.Event_PurchaseGoods);
        // Only the first completed index gets a reward display. An empty list sets null, which
        // also drops a display left from before. The design row is looked up when the action runs,
        // not here.
        EventPurchaseGoodsCumulateCallback = completeIndexLists is [var first, ..]
            ? () => ShowCumulateReward(Design.GetData_PurchaseGoodsEvent(first))
            : null;
    }

    private static void RedrawShops()
    {
        foreach (var shop in Me.EventContainer.GetCurrentEvents().FindAll(info => info.EventType == EventType_Shop))
            RefreshUICallback?.Invoke(EventType_Shop, shop.EventID);
    }

    private static void CompleteExchange(EventShopGoods goods, bool toMail)
    {
        // Goods sent by mail are not opened on the spot, so even auto-open goods get the plain
        // completion box then.
        if (goods.IsAutoOpen && !toMail)
        {
            Items.OpenRandomUI(Items.StartGradeOf(goods.GoodsParam), _grants.Shown ?? [], _grants.Items);
        }
        else
        {
            var box = Prompts.Show<MessageBoxEventShopExchangeComplete>(
                eMessageBox.EventShopExchangeComplete,
                T_WINDOW_ITEMCHANGE_DONE_TITLE,
                ""
            );
            box?.SetupEventShopGoods(goods);
            box?.setDesc(T_WINDOW_ITEMCHANGE_DONE_DESC);
            Items.CloseRandomUI();
        }

        // Goes by IsAutoOpen alone: auto-open goods get no item popup, even when they went to the
        // mail.
        _grants.Apply(XRL_ACTION_PRODUCT_BUY, goodItemPopup: !goods.IsAutoOpen);
        // Before the badge, which goes by the new purchase count.
        WorldScreen.IfOpen<WinEvent>()?.UpdatePurchasEventShopGoods(goods);
        // Works from the purchase count updated just above; the redraw follows so that the tabs
        // match the badge.
        CheckBadge_Shop();
        RedrawShops();
    }

    private static void ShowCumulateReward(Data_PurchaseGoodsEvent? row)
    {
        // The index comes from the server, so the local table may have no row for it; that is
        // logged and nothing is shown.
        if (row is null)
        {
            Logger.error("누적 구매 이벤트의 보상 데이터가 존재하지 않음");
            return;
        }

        // The branches are tried in order, and a kind that fits none shows nothing. The currency
        // test compares enum values, so it depends on their order: any kind up to CT_SkillPoint
        // passes, and CT_Mileage is named separately.
        var kind = (CostType)row.RewardType;
        if (kind == CostType.CT_None)
            Logger.error(
                "구매 누적 획득 보상 아이템 idx - {0}의 PurchaseGoodsEvent ZParam 데이터의 RewardType이 {1}이다.",
                row.Index,
                kind
            );
        else if (kind == CostType.CT_Item && Design.GetData_Item(row.RewardParam) is { } item)
            RewardBox<MessageBoxShopPurchaseComplete>(eMessageBox.ShopPurchaseComplete)?.SetupItemInfo(item);
        else if (
            kind is <= CostType.CT_SkillPoint or CostType.CT_Mileage
            && CurrencyContainer.GetCostTypeInfo(kind, row.RewardParam) is { } cost
        )
            RewardBox<MessageBoxItemConfirm>(eMessageBox.ItemConfirm)
                ?.SetInfo(CurrencyContainer.ConvertToCurrencyType(kind, cost.SubType), cost.ID, row.RewardValue);

        // Gives both kinds of box the same title, text and single button. If no box comes back,
        // the caller's set-up step is skipped.
        static T? RewardBox<T>(eMessageBox kind)
            where T : MessageBox =>
            Prompts.Show<T>(
                kind,
                T_WINDOW_TITLE_GET_ADDITONAL_REWARD,
                T_WINDOW_DESC_GET_ADDITONAL_REWARD.Text(),
                buttonCount: 1
            );
    }
}
