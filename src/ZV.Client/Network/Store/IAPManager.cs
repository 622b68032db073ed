/*
 * Runs real-money purchases for the shop on top of ZaltIAP. Init empties Products, opens the store
 * layer and requests the products, which AddProduct files by marketPid as they arrive. Purchase
 * first reports the role info, then Pay starts the payment, and a paid one enters AwaitDelivery.
 * There _awaitsDelivery and a timer decide whether the player is warned, unless ConfirmDelivery
 * has cleared the flag in time.
 */
using Shared;
using ZV.UI;

namespace ZV;

/// <summary>The shop's way to real money: the products' prices, unfinished purchases and paying.</summary>
public sealed class IAPManager : Singleton<IAPManager>
{
    // The game server learns of the payment from the channel, and then delivers.
    private const float DeliverySeconds = 5;

    private bool _isInit;
    private bool _awaitsDelivery;

    /// <summary>
    /// By product id. It fills when the game server answers, after <see cref="Init"/> has called back.
    /// </summary>
    public Dictionary<string, IAPProduct> Products { get; } = [];

    public bool IsInit() => _isInit;

    /// <summary>
    /// The callback carries no outcome, so a caller reads IsInit for that. After a failure _isInit
    /// stays false and the next call tries again.
    /// </summary>
    public void Init(Action? callback)
    {
        if (_isInit)
        {
            callback?.Invoke();
            return;
        }

        // Entries of an earlier attempt are dropped here, since AddProduct refuses an id that is
        // already present.
        Products.Clear();
        ZaltIAP.init(success =>
        {
            _isInit = success;
            if (success)
                ZaltIAP.requestProducts(AddProduct, _ => callback?.Invoke());
            else
                callback?.Invoke();
        });
    }

    public void CheckAndRestore(Action? callback)
    {
        if (!_isInit)
        {
            callback?.Invoke();
            return;
        }

        ZaltIAP.checkAndRestore(
            (success, restored) =>
            {
                if (success && restored)
                    NoticeBox.Show(T_IAP_RESTORED);
                callback?.Invoke();
            }
        );
    }

    /// <summary>The server has delivered the goods, so the player need not be warned.</summary>
    public void ConfirmDelivery() => _awaitsDelivery = false;

    public void Purchase(ShopGoods shopGoods) =>
        Logic.Shop.ReqCHPayRoleInfo(
            ZaltPlayerInfo.WqInfoType.CHARACTER_ENTER,
            reported =>
            {
                // Payment starts only after the role info has been reported; otherwise the
                // purchase ends here without a notice from this class.
                if (reported)
                    Pay(shopGoods);
            }
        );

    private void Pay(ShopGoods goods) =>
        ZaltIAP.purchase(
            goods.ProductID,
            Logic.Shop.GetGoodsName(goods),
            goods.PriceInfo.Amount,
            (success, _, _, transactionId, _, _) =>
            {
                if (success)
                    AwaitDelivery(goods, transactionId);
                else
                    CoroutineDelegate.Instance.nextFrame(() => NoticeBox.Show(T_IAP_CANCELED));
            }
        );

    private void AwaitDelivery(ShopGoods goods, string transactionId)
    {
        // An index without a design row is logged under the name "0".
        var name = Design.GetData_ShopGoods(goods.Index)?.Desc ?? "0";
        XRLLog.Purchase(transactionId, $"{goods.Index}", name, goods.PriceInfo.Amount);
        Prompts.BeginWait();
        _awaitsDelivery = true;
        CoroutineDelegate.Instance.startTimer(
            DeliverySeconds,
            () =>
            {
                // ConfirmDelivery may have cleared the flag within the 5 seconds; then no warning
                // is shown.
                if (!_awaitsDelivery)
                    return;

                Prompts.EndWait();
                NoticeBox.Show(T_IAP_UNCONFIRMED);
            }
        );
    }

    private void AddProduct(IAPProduct product)
    {
        if (!Products.TryAdd(product.marketPid, product))
            Logger.error(
                "IAPManager 상품 리스트에 marketPid가 {0} 값이 이미 존재한다. 상품명 : {1}",
                product.marketPid,
                product.title
            );
    }
}
