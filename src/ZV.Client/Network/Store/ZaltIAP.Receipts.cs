/*
 * Turns a store's answers into granted goods for payments that come with receipts. A purchase
 * receipt goes to the contents service, and a good reply leads to _transactionFinish and then
 * EndPurchase. Restored receipts wait in RestoreReceiptQueue and take the same path one at a time,
 * each settled reply starting the next, until EndRestore reports. The callbacks must be set before
 * the store answers, since a null one is passed over silently. BeginWait comes before the first
 * request to the service, and EndWait when a reply arrives.
 */
using System.Globalization;
using SharedWeb;
using ZV.Network;
using ZV.Sdk;
using ZV.UI;

namespace ZV;

// For a store that reports receipts: the contents service verifies each and grants the goods, and only then is the
// store's transaction finished. A port sets the callbacks and passes its store's answers to the handlers.
public static partial class ZaltIAP
{
    public static Action<bool>? _InitCallback;
    public static Action<bool>? _ProductListCompletedCallback;
    public static PurchaseCompletedCallback? _PurchaseCompletedCallback;
    public static RestoreCompletedCallback? _RestoreCompletedCallback;

    private static readonly Queue<StoreReceipt> RestoreReceiptQueue = [];
    /// <summary>
    /// Tells EndRestore whether receipts were found; checkAndRestore resets it and a non-empty
    /// restore sets it.
    /// </summary>
    private static bool _exist_restore;

    public static bool IsInitialized { get; private set; }

    public static void _onIAPV4MarketConnectCB(ResultCode result)
    {
        Prompts.EndWait();
        IsInitialized = result == ResultCode.SUCCESS;
        _InitCallback?.Invoke(IsInitialized);
    }

    public static void _onIAPV4ProductInfoCB(ResultCode result, List<IAPProduct> products)
    {
        Prompts.EndWait();
        // The receiver is taken once before the loop, so each product of the list goes to the same
        // one, and a missing receiver drops them.
        var receive = Slots.TryTake(ref _ProductCallback);
        if (result == ResultCode.SUCCESS)
            products.ForEach(product => receive?.Invoke(product));
        else
            Logger.error("IAP : the store did not list its products: {0}", result);
        // Runs after the loop, so the products have been handed over before completion is
        // reported.
        OneShot.Run(ref _ProductListCompletedCallback, result == ResultCode.SUCCESS);
    }

    public static void _onIAPV4Purchase(ResultCode result, StoreReceipt? receipt)
    {
        Prompts.EndWait();
        // SUCCESS without a receipt has nothing to verify, so it joins the refusals and ends the
        // purchase with false.
        if (result == ResultCode.SUCCESS && receipt is not null)
        {
            Prompts.BeginWait();
            _checkReceiptAndRequestItemsToGameServer(receipt, _onRecievedItemsByPurchase);
            return;
        }

        ShowStoreRefusal(result);
        EndPurchase(false);
    }

    public static void _onIAPV4Restore(ResultCode result, List<StoreReceipt>? receipts)
    {
        Prompts.EndWait();
        // With no receipts the restore still succeeds for SUCCESS and NOT_OWNED, while CANCELED,
        // for example, reports false.
        if (result != ResultCode.SUCCESS || receipts is not { Count: > 0 })
        {
            EndRestore(IsListed(result));
            return;
        }

        Prompts.BeginWait();
        RestoreReceiptQueue.Clear();
        receipts.ForEach(RestoreReceiptQueue.Enqueue);
        // Set before the first request, because EndRestore passes it on even when that request is
        // refused.
        _exist_restore = true;
        _restoreReceipt();
    }

    /// <summary>
    /// Only asks the store, and starts no request to the contents service. NOT_OWNED, for example,
    /// gives success true and existRestore false.
    /// </summary>
    public static void checkAndNotRestore(RestoreCompletedCallback? callback) =>
        ListReceipts((result, _) => callback?.Invoke(IsListed(result), result == ResultCode.SUCCESS));

    /// <summary>Finishes every open transaction without asking for its goods.</summary>
    public static void forceTransactionFinish() =>
        ListReceipts(
            (result, receipts) =>
            {
                if (result != ResultCode.SUCCESS || receipts is not { Count: > 0 })
                {
                    EndRestore(IsListed(result));
                    return;
                }

                Sdks.Store.FinishTransactions(
                    [.. receipts.Select(receipt => receipt.product.marketPid)],
                    Prompts.Awaiting<ResultCode>(_ => { })
                );
            }
        );

    private static bool IsListed(ResultCode result) => result is ResultCode.SUCCESS or ResultCode.NOT_OWNED;

    private static void ListReceipts(Action<ResultCode, List<StoreReceipt>?> answered) =>
        Sdks.Store.Restore(Prompts.Awaiting(answered));

    private static void ShowStoreRefusal(ResultCode result)
    {
        _ID_TextTable? text = result switch
        {
            ResultCode.NOT_SUPPORTED => T_IAP_NOT_SUPPORTED,
            ResultCode.CANCELED => T_IAP_CANCELED,
            ResultCode.NEED_RESTORE => T_IAP_NEED_RESTORE,
            ResultCode.IN_PROGRESS => T_IAP_IN_PROGRESS,
            _ => null,
        };
        // A result without a text of its own falls back to the publisher error, which is given the
        // code. Of the known ones, only CANCELED is titled as a notice and not as an error.
        if (text is { } known)
            NoticeBox.Show(known, result == ResultCode.CANCELED ? T_COMMON_NOTICE : T_MESSAGE_BOX_ERROR_TITLE);
        else
            NoticeBox.ShowPublisherError(T_IAP_UNCONFIRMED, result);
    }

    /// <summary>
    /// Shared by purchase and restore, which differ in the callback they pass. The invariant
    /// culture keeps a price such as 0.99 from becoming 0,99 on a device with another number
    /// format.
    /// </summary>
    private static void _checkReceiptAndRequestItemsToGameServer(StoreReceipt receipt, Action<ResBuyFrom> callback) =>
        Interface
            .sender<IContentsSender>()
            .ReqBuyFromGoogle(
                ZaltMain.PlayerInfo?.playerIDText ?? "",
                Me.AccountIDX,
                Me.LoginKey,
                Me.ConnectedHeroIdx,
                (byte)receipt.type,
                receipt.product.marketPid,
                receipt.bypassInfo,
                receipt.product.currency,
                receipt.product.price.ToString(CultureInfo.InvariantCulture),
                callback
            );

    private static void _onRecievedItemsByPurchase(ResBuyFrom reply)
    {
        Prompts.EndWait();
        if (reply.ErrorResult == BillingResultCode.Success)
        {
            // The service has accepted the receipt by now, so the store may close the transaction;
            // success is reported once that has worked.
            _transactionFinish(
                reply.ZALTMarketPID,
                finished =>
                {
                    if (finished)
                        EndPurchase(true, reply.ZALTMarketPID, reply.ZALTTransactionID);
                }
            );
            return;
        }

        // The transaction stays open, so the receipt comes back at the next restore.
        Logger.error(
            "IAP : 영수증 검증 요청 및 아이템 요청 : 실패 PID:{0}, {1}-{2}",
            reply.ZALTMarketPID,
            reply.ErrorResult,
            reply.ZALTResult
        );
        NoticeBox.ShowPublisherError(T_IAP_RECEIPT_REFUSED, reply.ErrorResult);
        EndPurchase(false, reply.ZALTMarketPID);
    }

    private static void _onRecievedItemsByRestore(ResBuyFrom reply)
    {
        Prompts.EndWait();
        // These results settle a receipt, so its transaction is finished and the queue goes on.
        // Any other result stops the whole restore.
        if (
            reply.ErrorResult
            is BillingResultCode.Success
                or BillingResultCode.DuplicateTransactionID
                or BillingResultCode.PurchaseCancelState
                or BillingResultCode.DisCordPurchaseConditions
        )
        {
            _transactionFinish(
                reply.ZALTMarketPID,
                _ =>
                {
                    // The finish result is ignored here, so one unfinished transaction does not
                    // hold up the rest. With two receipts, the first leaves a count of 1 and
                    // schedules the second, which leaves 0 and ends the restore.
                    if (RestoreReceiptQueue.Count > 0)
                        CoroutineDelegate.Instance.nextFrame(_restoreReceipt);
                    else
                        EndRestore(true);
                }
            );
            return;
        }

        // The remaining receipts are dropped unprocessed, and their transactions are not finished
        // here.
        RestoreReceiptQueue.Clear();
        EndRestore(false);
    }

    private static void _restoreReceipt()
    {
        if (RestoreReceiptQueue.TryDequeue(out var receipt))
            _checkReceiptAndRequestItemsToGameServer(receipt, _onRecievedItemsByRestore);
        else
            EndRestore(true);
    }

    private static void _transactionFinish(string product_id, Action<bool> callback) =>
        Sdks.Store.FinishTransactions(
            [product_id],
            Prompts.Awaiting<ResultCode>(result =>
            {
                if (result != ResultCode.SUCCESS)
                    Logger.error("IAP : the transaction of {0} was not finished.", product_id);
                callback(result == ResultCode.SUCCESS);
            })
        );

    private static void EndPurchase(bool success, string productId = "", string transactionId = "") =>
        Slots.TryTake(ref _PurchaseCompletedCallback)?.Invoke(success, productId, "", transactionId, Canceled, "");

    private static void EndRestore(bool success) =>
        Slots.TryTake(ref _RestoreCompletedCallback)?.Invoke(success, _exist_restore);
}
