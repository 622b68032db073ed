/*
 * Serves products and payments through the game server and WqPluginManager, without a store
 * connection. requestProducts keeps the receiver in _ProductCallback and asks for the goods of the
 * in-app tabs; the reply reaches AnnounceProducts, which describes each item and hands it to that
 * receiver. purchase looks up the design row and the signed-in player, then reports the channel's
 * status through its callback.
 */
using Shared;
using ZV.Sdk;
using ZV.Wq;

namespace ZV;

/// <summary>
/// The store layer. In this edition the products come from the game server, and the regional channel is paid.
/// </summary>
public static partial class ZaltIAP
{
    private const int Canceled = -36;

    private static Action<IAPProduct>? _ProductCallback;

    public delegate void PurchaseCompletedCallback(
        bool success,
        string requestPid,
        string zaltPid,
        string transaction_id,
        int statusCode,
        string logMsg
    );

    public delegate void RestoreCompletedCallback(bool success, bool existRestore);

    /// <summary>The channel needs no store connection.</summary>
    public static void init(Action<bool>? callback, bool without_loading_indicator = false) => callback?.Invoke(true);

    /// <summary>Reports completion at once; the products follow when the game server answers.</summary>
    public static void requestProducts(Action<IAPProduct>? productCallback, Action<bool>? completedCallback)
    {
        // Must be stored before the request, because the reply reads the field and not a
        // parameter.
        _ProductCallback = productCallback;
        setProductList();
        completedCallback?.Invoke(true);
    }

    public static void setProductList()
    {
        // TabIDs is a comma-separated list in which empty entries are skipped: "3,,7" gives 3 and
        // 7.
        var shopTabs = Design
            .GetAllData_ShopBase()
            .Values.SelectMany(shop => shop.TabIDs.Split(',', StringSplitOptions.RemoveEmptyEntries))
            .Select(Utility.IntParse);
        // Intersect also removes repeats: in-app tabs 7, 7 and 9 against shop tabs 3 and 7 ask for
        // tab 7 alone.
        var tabs = Design.GetAllData_InAppPurchaseGoods().Values.Select(goods => goods.TabIndex).Intersect(shopTabs);
        Server.ReqGetShopGoodsList([.. tabs], (_, goods, _) => AnnounceProducts(goods));
    }

    /// <summary>The channel leaves no receipts to restore.</summary>
    public static void checkAndRestore(RestoreCompletedCallback? callback)
    {
        _exist_restore = false;
        RestoreReceiptQueue.Clear();
        callback?.Invoke(success: true, existRestore: false);
    }

    public static void purchase(string pid, string item_name, double price, PurchaseCompletedCallback? callback)
    {
        // Only SDKListener.Success counts as paid; another status is passed on as it came, with
        // success false.
        void Report(int status, string message) =>
            callback?.Invoke(status == SDKListener.Success, pid, "", "", status, message);

        var goods = Design.GetAllData_InAppPurchaseGoods().Values.FirstOrDefault(row => row.ProductID == pid);
        if (goods is not null && ZaltMain.PlayerInfo is { } player)
        {
            WqPluginManager.Pay(pid, item_name, price, goods.Rate, goods.GameGold, player, Report);
            return;
        }

        Logger.error("The product {0} cannot be paid for: it has no in-app goods row, or nobody is signed in.", pid);
        Report(Canceled, "");
    }

    public static bool isEnablePurchase() => ZaltMain.PlayerInfo?.isSigned(ProviderType.GOOGLE) == true;

    private static void AnnounceProducts(List<ShopGoods> list)
    {
        foreach (var goods in list)
        {
            // Goods without a product id are skipped, since purchase finds its row by that id. A
            // null from Describe fails the pattern and skips the item too.
            if (goods.ProductID.Length == 0 || Describe(goods) is not var (title, description))
                continue;

            _ProductCallback?.Invoke(
                new()
                {
                    marketPid = goods.ProductID,
                    price = goods.PriceInfo.Amount,
                    displayPrice = $"{goods.PriceInfo.Amount:N0}元",
                    title = title,
                    productDescription = description,
                }
            );
        }
    }

    private static (string Title, string Description)? Describe(ShopGoods goods)
    {
        // The in-app row has precedence. Without one, the goods must be on a cash tab and have a
        // shop row of their own; a missing tab counts as not cash.
        if (Design.GetData_InAppPurchaseGoods(goods.Index) is { } inApp)
            return (inApp.Desc, inApp.GoodsDesc);

        var isCash = Design.GetData_ShopTab(goods.TabIndex)?.IsCash ?? 0;
        if (isCash == 1 && Design.GetData_ShopGoods(goods.Index) is { } row)
            return (row.Desc, row.GoodsAccount);

        Logger.error(
            "IAP : 상품인덱스 {0} -> IsCash가 {1}이다. 해당하는 InAppPurchaseGoods가 없다.",
            goods.Index,
            isCash
        );
        return null;
    }
}
