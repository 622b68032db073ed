using System.Globalization;
using ZV.Network;
using ZV.Sdk;
using ZV.WebSocketMessage;

namespace ZV.Tests;

public sealed class PlatformTests()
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
    public void RegionsOfTheCountryComeFirstThenThoseOfEarlierOnesThenTheWhiteList()
    {
        Preferences.SetString(Constants.PLAYER_PREFS__CONNECTED_REGIONS, "JP;");
        (Setting.PublicIP, Setting.WhiteIPList) = ("10.0.0.1", ["10.0.0.1"]);
        var box = new ServerRegionGroupBox();
        box.InitData([
            new() { RegionCode = "WhiteList", zparamIDList = [300] },
            new() { RegionCode = "Others", zparamIDList = [200] },
            new() { RegionCode = "CN", zparamIDList = [100, 101] },
        ]);

        Assert.Equal([100, 101, 200, 300], box.GetValidDisplayServerID());
        Assert.Equal("JP;CN;", Preferences.GetString(Constants.PLAYER_PREFS__CONNECTED_REGIONS));

        box.InitData(null);
        var region = Design.GetData_LoginServerRegion(box.FindCurrentLobbyRegionID())!;
        Assert.NotNull(ZParam.GetServerListInfoData(0, region.ZaltServerID));
    }

    [Theory]
    [InlineData("""{"BuildNumber":110,"Time":"03/04/2020 10:00:00"}""", 2020)]
    [InlineData("""{"BuildNumber":109,"Time":"03/04/2020 10:00:00"}""", 2026)]
    [InlineData("damaged", 2026)]
    public void OnlyThisBuildsInstallTimeIsKept(string record, int year)
    {
        Directory.CreateDirectory(Application.DataFolder);
        File.WriteAllText(Path.Combine(Application.DataFolder, "install_time"), record);
        InstallTime.Load();

        Assert.Equal(year, InstallTime.Time.Year);
    }

    [Fact]
    public void TheInstallTimeOutlivesAChangeOfLanguage()
    {
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("de-DE");
        InstallTime.Load();
        var (installed, day) = (InstallTime.Time, TimeSpan.FromDays(1));
        Host.StartDate += day;
        CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("th-TH");
        InstallTime.Load();

        Assert.Equal(installed, InstallTime.Time);
    }

    [Fact]
    public void PagesOpenInTheBrowserAndOneUnderTheGamesButtonsStaysOpenUntilClosed()
    {
        List<string> events = [];
        ZaltPromotion.showNews(opened => events.Add($"{opened}"), () => events.Add("closed"));
        WebviewManager.ShowUrlFullScreen("file:///etc/passwd", "");
        Host.Step();
        Assert.Equal(["True", "closed", "False"], events);

        ZaltPromotion.showProbabilityPopup();
        Host.Step(5);
        Assert.True(ZaltPromotion.LoadedRandomInfo);
        WebviewManager.CloseWebView();
        Host.Step();
        Assert.False(ZaltPromotion.LoadedRandomInfo);
        Assert.Equal(["https", "https"], Host.OpenedUrls.Select(url => url.Scheme));
    }

    [Fact]
    public void ProductsComeFromTheGameServerAndAPaymentOnADesktopFails()
    {
        var shop = new ShopServer();
        Interface.register<IGameSender>(shop);
        IAPManager._createSingleton();
        IAPManager.Instance.Init(null);

        Assert.Equal([9005, 9003], shop.Tabs.Where(tab => tab is > 9000 and < 9010));
        var product = Assert.Single(IAPManager.Instance.Products.Values);
        Assert.Equal(("Gems", "1,280元"), (product.title, product.displayPrice));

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

        Assert.Equal(["good"], store.Finished);
        Assert.Equal((false, true), outcome);
    }

    [Fact]
    public void EveryChatMessageOfAFrameIsLookedAt()
    {
        var socket = new SceneObject("Socket");
        var handler = socket.AddComponent<MessageHandler>();
        socket.AddComponent<MessageReceiver>();

        handler.OnData([], """{"message_type":"First"}""", false);
        handler.OnData([1, 2], null, true);
        handler.OnData([], """{"message_type":"Second"}""", false);
        Host.Step(2);

        Assert.Collection(
            TakeErrors(),
            first => Assert.Contains("First", first),
            second => Assert.Contains("Second", second)
        );
    }

    private sealed class ShopServer : SilentGameSender
    {
        public List<int> Tabs { get; private set; } = [];

        public override void ReqGetShopGoodsList(
            List<int> tabIndices,
            Action<Shared.Error_Shop, List<Shared.ShopGoods>, List<Shared.AdvertiseData>>? callback
        )
        {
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

        public void Restore(Action<ResultCode, List<StoreReceipt>?> answered) => answered(ResultCode.NOT_OWNED, null);

        public void FinishTransactions(IReadOnlyList<string> productIds, Action<ResultCode> answered)
        {
            Finished.AddRange(productIds);
            answered(ResultCode.SUCCESS);
        }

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
