/*
 * Covers the payment layer with two fakes in place of the server and the store. ShopServer answers
 * the goods request that IAPManager.Init makes, and ReceiptStore both verifies receipts and
 * records which purchases were finished. Both are registered through Interface before the code
 * under test asks for them, and they answer inside the call, while the test steps the host before
 * reading a result.
 */
using ZV.Network;
using ZV.Sdk;

namespace ZV.Tests;

public sealed class PaymentTests()
    : ClientTest(
        """
        ShopBase: [{ ID: Shop_Test, TabIDs: "9003,9005" }]
        InAppPurchaseGoods:
          - { Index: 9101, TabIndex: 9005, ProductID: gems, Desc: Gems }
          - { Index: 9102, TabIndex: 9003 }
          - { Index: 9103, TabIndex: 9005 }
          - { Index: 9104, TabIndex: 9009 }
        """
    )
{
    [Fact]
    public void ProductsComeFromTheGameServerAndAPaymentOnADesktopFails()
    {
        var shop = new ShopServer();
        Interface.register<IGameSender>(shop);
        IAPManager._createSingleton();
        IAPManager.Instance.Init(null);

        // The range filter keeps to this test's rows. Tab 9005 is asked for once although two
        // goods use it, and 9009 is left out because ShopBase does not list it.
        Assert.Equal([9005, 9003], shop.Tabs.Where(tab => tab is > 9000 and < 9010));
        // The empty goods in the reply must not become a product. The title comes from the design
        // row's Desc, the price from the server's amount of 1280.
        var product = Assert.Single(IAPManager.Instance.Products.Values);
        Assert.Equal(("Gems", "1,280元"), (product.title, product.displayPrice));

        // Nullable, so that a callback that never came fails Assert.False instead of passing as a
        // refusal.
        bool? isPaid = null;
        ZaltMain.PlayerInfo = new();
        ZaltIAP.purchase("gems", "Gems", 1280, (success, _, _, _, _, _) => isPaid = success);
        Host.Step();
        Assert.False(isPaid);
    }

    [Fact]
    public void ARestoreVerifiesEachReceiptAndStopsAtTheFirstRefusal()
    {
        var store = new ReceiptStore();
        Sdks.Store = store;
        Account._createSingleton();
        Interface.register<IContentsSender>(store);
        (bool, bool)? outcome = null;
        ZaltIAP._RestoreCompletedCallback = (success, found) => outcome = (success, found);

        string[] products = ["good", "forged", "later"];
        ZaltIAP._onIAPV4Restore(
            ResultCode.SUCCESS,
            [.. products.Select(id => new StoreReceipt(SharedWeb.StoreType.GOOGLE, new() { marketPid = id }, ""))]
        );
        Host.Step(3);

        // Receipts go in order: "good" is verified and finished, "forged" is refused, and "later"
        // is not finished. The outcome reports failure, yet also that there were receipts.
        Assert.Equal(["good"], store.Finished);
        Assert.Equal((false, true), outcome);
    }

    private sealed class ShopServer : SilentGameSender
    {
        public List<int> Tabs { get; private set; } = [];

        public override void ReqGetShopGoodsList(
            List<int> tabIndices,
            Action<Shared.Error_Shop, List<Shared.ShopGoods>, List<Shared.AdvertiseData>>? callback
        )
        {
            // Keeps the requested tabs for the test, then replies before returning.
            Tabs = tabIndices;
            callback!(
                default,
                [
                    new(),
                    new()
                    {
                        Index = 9101,
                        ProductID = "gems",
                        PriceInfo = new() { Amount = 1280 },
                    },
                ],
                []
            );
        }
    }

    private sealed class ReceiptStore : ContentsSender, IStore
    {
        public List<string> Finished { get; } = [];

        /// <summary>
        /// The restore test does not use this answer, since it hands its receipts straight to the
        /// restore callback.
        /// </summary>
        public void Restore(Action<ResultCode, List<StoreReceipt>?> answered) => answered(ResultCode.NOT_OWNED, null);

        public void FinishTransactions(IReadOnlyList<string> productIds, Action<ResultCode> answered)
        {
            Finished.AddRange(productIds);
            answered(ResultCode.SUCCESS);
        }

        /// <summary>
        /// Sends the product id back and refuses "forged" alone; other ids get the default result
        /// code.
        /// </summary>
        public override void ReqBuyFromGoogle(
            string playerID,
            long nAccountIDX,
            int nLoginKey,
            long nHeroIDX,
            byte btStoreType,
            string pid,
            string purchaseBypassInfo,
            string currency,
            string price,
            Action<SharedWeb.ResBuyFrom>? callback
        ) =>
            callback!(
                new()
                {
                    ZALTMarketPID = pid,
                    ErrorResult = pid == "forged" ? SharedWeb.BillingResultCode.Failed : default,
                }
            );
    }
}
