/*
 * Opens the previews, the package popup and the purchase question that shops share. ShowDetail
 * picks the view by the kind of goods. AskAndPay builds on AskToBuy: the purchase itself is an
 * action from the caller, which is started only after the player confirms and, for goods priced in
 * Dia, is handed to Logic.Shop.Pay together with the cost.
 */
using Shared;

namespace ZV.UI;

/// <summary>The boxes and previews that every kind of shop opens over its goods.</summary>
public static class ShopLook
{
    public static void ShowDetail(CostType goodsType, int goodsParam)
    {
        switch (goodsType)
        {
            // Only package boxes stop here; other items fail the condition and go on to the simple
            // view under default.
            case CostType.CT_Item when Design.GetData_Item(goodsParam) is { Sub: IC_Sub_PackageBoxItemBox } package:
                ShowPackage(package);
                break;
            case CostType.CT_Ride:
                OpenPreview()?.InitRide(goodsParam);
                break;
            case CostType.CT_Costume:
                OpenPreview()?.InitCostume(goodsParam);
                break;
            case CostType.CT_Fairy:
                OpenPreview()?.InitFairy(goodsParam);
                break;
            case CostType.CT_Wing:
                // A wing without data opens nothing, and does not go on to the default view
                // either.
                if (Me.WingContainer.GetWingDataByZparamID(goodsParam) is not null)
                    OpenPreview()?.InitWing(goodsParam);
                break;
            default:
                ItemHelper.ShowSimpleView(
                    CurrencyContainer.ConvertToCurrencyType(goodsType, goodsParam),
                    goodsParam,
                    0
                );
                break;
        }
    }

    public static void ClosePackage() => WorldScreen.Popup<ShopPreviewPackage>()?.Close();

    /// <summary>A line below a question that names the delivery fee; empty without one.</summary>
    public static string FeeLine(int fee) =>
        fee > 0 ? $"\n{T_SHOP_DELIVERY_FORMAT.Text(Formats.Grouped(fee)).Tinted(Formats.Gain)}" : "";

    public static MessageBoxShopPurchaseConfirm? AskToBuy(ShopGoodsInfo info, int commission, Action confirmed)
    {
        var box = Prompts.Show<MessageBoxShopPurchaseConfirm>(
            eMessageBox.ShopPurchaseConfirm,
            T_WINDOW_SHOP_ASK_BUY_ITEM_MB_TITLE,
            ""
        );
        // When no box comes up, the action is dropped, nothing is bought, and the caller gets
        // null.
        box?.SetupShopGoods(info, commission);
        box?.SetButtons(confirmed);
        return box;
    }

    /// <summary>Asks, and then buys, or points the way to more diamonds.</summary>
    public static void AskAndPay(ShopGoodsInfo info, int commission, Action buy) =>
        AskToBuy(
            info,
            commission,
            () =>
            {
                // Pay receives the price and the purchase to run; with other prices the purchase
                // starts directly.
                if (SaleRules.IsPricedInDia(info.ShopGoods))
                    Logic.Shop.Pay(new(CurrencyType.Dia, info.ShopGoods.PriceInfo.Amount), buy);
                else
                    buy();
            }
        );

    public static void ShowDiscount(this Sprite sprite, ShopGoods goods)
    {
        // DiscountRate holds the name of a sprite, not a number to reckon with; null or empty
        // means no discount.
        var isDiscounted = !string.IsNullOrEmpty(goods.DiscountRate);
        sprite.SetShown(isDiscounted);
        if (isDiscounted)
            sprite.SpriteName = goods.DiscountRate;
    }

    private static WinShopPreview3DModel? OpenPreview() => WorldScreen.Open<WinShopPreview3DModel>();

    private static void ShowPackage(Data_Item package)
    {
        if (WorldScreen.CreatePopup<ShopPreviewPackage>() is not { } popup)
            return;

        var box = Design.GetData_UnidentifiedItemInfo(package.ID);
        // An item without box data gets the plain preview text, and its rows are then looked up
        // under group 0.
        var offer = box?.IsChoiceReward == 1 ? T_SHOP_CHOICE_PREVIEW_DESC : T_SHOP_GOODS_PREVIEW_DESC;
        popup.Init(package.IconName, Names.Item(package.ID), offer.Text());
        foreach (var row in RewardRows.Of(box?.Group1 ?? 0))
            popup.AddContentsProduct(CurrencyType.Item, row.RewardType, row.RewardParam, row.RewardMin);
    }
}
