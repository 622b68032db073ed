/*
 * Shows what goods cost and carries out the purchase. ShowPrice sorts them into advert, store
 * purchase, currency or free, and a non-null _advertiseData later tells Buy to claim them through
 * an advert. Otherwise Buy has ShopLook ask the player first, and the request is sent only from
 * the callback.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.GamePointType;

namespace ZV.UI;

// The price, which may be money, currency, an advert or nothing, and paying it.
public sealed partial class ShopGoodsSlot
{
    private const string ADVERTISE_PLAY_ICON_NAME = "ETC/icon_ad_play";
    private Picture _costIcon = null!;
    private Label _price = null!;
    private Label _originalPrice = null!;
    private Table _priceInfoTable = null!;
    private SceneObject _concessionaryPriceInfoObject = null!;
    private AdvertiseData? _advertiseData;

    private void EnableBuying(bool enabled, _ID_TextTable why = T_REFUSED_ADVERT) =>
        _buyButtonObject.SetUsable(enabled, why: why);

    private void ShowPrice(ShopGoodsInfo info, bool isAdGoods)
    {
        var price = info.ShopGoods.PriceInfo;
        _advertiseData =
            isAdGoods && info.Data_ShopGoods is { } row ? Me.ShopDataContainer.GetAdvertiseData(row.ID_AD) : null;
        var isPriced = !info.IsIAPGoods && _advertiseData is null && price.Type != (int)CostType.CT_None;
        // A cell can be drawn again for other goods, so a button that Expired or a refused advert
        // switched off is opened first; ShowAdvert may close it again.
        EnableBuying(true);
        _costIcon.SetShown(isPriced || _advertiseData is not null);
        _concessionaryPriceInfoObject.SetActive(isPriced && info.SalePriceAmount != 0);
        _originalPrice.Text = Formats.Grouped(info.SalePriceAmount);
        if (_advertiseData is not null)
        {
            if (!AdManager.Instance.IsLoadedAd())
                AdManager.Instance.LoadAd();
            _costIcon.ShowIcon(ADVERTISE_PLAY_ICON_NAME);
            ShowAdvert(_advertiseData);
            return;
        }

        if (isPriced)
            _costIcon.ShowCoin(price);
        // Free is what remains: no store purchase, no advert, and a price of type CT_None.
        _price.Text =
            info.IsIAPGoods ? info.DisplayPrice
            : isPriced ? Formats.Grouped(price.Amount)
            : T_WINDOW_CITY_FLIGHT_MAINQUEST_FREE.Text();
        _priceInfoTable.Reposition();
    }

    private void ShowAdvert(AdvertiseData advert)
    {
        EnableBuying(Logic.AdReward.CanWatch(advert));
        // A refusal, if there is one, takes the place of the usual advert text.
        _price.Text = Logic.AdReward.RefusalOf(advert) ?? T_POST_DESC_ADVERTISE.Text();
        _priceInfoTable.Reposition();
    }

    private void Buy()
    {
        if (_currentCellData is not { goodsInfo: { ShopGoods: var goods } info, shopGroupIndex: var group })
            return;

        if (_advertiseData is { } advert)
        {
            Logic.Shop.ReqGetAdvertiseGoods(
                advert,
                goods,
                updated =>
                {
                    // Kept in the container, as this cell may show other goods by now, or later.
                    if (updated is not null)
                        Me.ShopDataContainer.UpdateShopAdGoodsDatas([updated]);
                    // The answer can come when the cell is gone or shows other goods; drawing it
                    // then would put this advert's state on them.
                    if (IsDestroyed || Shown != info)
                        return;

                    // Without an update the cell goes on with the advert it asked about.
                    _advertiseData = updated ?? advert;
                    ShowAdvert(_advertiseData);
                }
            );
            return;
        }

        ShopLook.AskAndPay(
            info,
            info.IsIAPGoods ? 0 : Logic.Shop.DeliveryCharge(goods, group),
            () =>
            {
                // Goods with this price go out with the ID of the NPC in focus, or 0 when there is
                // none; the others need only goods and group.
                if (info.Data_ShopGoods?.PriceParam == (int)GPT_OutLawPoint)
                    Logic.Shop.ReqPurchasShopGoodsOutlaw(
                        NpcManager.Instance.FocusedNpc.InWorld()?.ZParamID ?? 0,
                        goods,
                        group
                    );
                else
                    Logic.Shop.ReqPurchasShopGoods(goods, group);
            }
        );
        // Stands outside the callback, so the package popup is closed whether or not the player
        // goes on to confirm.
        ShopLook.ClosePackage();
    }
}
