using Shared;
using ZV.UI;
using CostType = ZParam3.ZParamData_Ziv.CostType;

namespace ZV.Logic;

public static partial class FieldBoss
{
    public static void Req_GetShopGoodsList(int shopID, Action? callback)
    {
        Me.ShopDataContainer.Clear();
        Prompts.BeginWait();
        Server.ReqGetShopGoodsList(
            [.. Design.GetData_ShopBase(shopID)?.TabIDs.Split(',').Select(Utility.IntParse) ?? []],
            (error, goods, adverts) =>
            {
                Prompts.EndWait();
                if (error != 0)
                    Logger.error("상점리스트 요청 결과 실패{0}", error);
                Shop.UpdateShopGoodsList(goods, true, adverts);
                callback?.Invoke();
            }
        );
    }

    private static void _ItemBuyClickCallback(FieldBossShopCellData cellData)
    {
        var goods = cellData.ShopGoodsInfo;
        var box = Prompts.Show<MessageBoxShopPurchaseConfirm>(
            eMessageBox.ShopPurchaseConfirm,
            T_WINDOW_SHOP_ASK_BUY_ITEM_MB_TITLE,
            ""
        );
        box?.SetupShopGoods(goods, 0);
        box?.setButtonInfo(MessageBox.ButtonType._1, () => Shop.ReqPurchasShopGoods(goods.ShopGoods, 0));
        WorldScreen.Main?.GetUI<ShopPreviewPackage>()?.Close();
    }

    private static void _ItemDetailClickCallback(CostType goodsType, int goodsParam)
    {
        var currency = CurrencyContainer.ConvertToCurrencyType(goodsType, goodsParam);
        switch (goodsType)
        {
            case CostType.CT_Item
                when Design.GetData_Item(goodsParam)
                    is { SubCategory: (int)ItemSubCategory.IC_Sub_PackageBoxItemBox } package:
                PreviewPackage(package, currency);
                break;
            case CostType.CT_Ride:
                OpenModelPreview()?.InitRide(goodsParam);
                break;
            case CostType.CT_Costume:
                OpenModelPreview()?.InitCostume(goodsParam);
                break;
            case CostType.CT_Fairy:
                OpenModelPreview()?.InitFairy(goodsParam);
                break;
            case CostType.CT_Wing:
                if (Me.WingContainer.GetWingDataByZparamID(goodsParam) is not null)
                    OpenModelPreview()?.InitWing(goodsParam);
                break;
            default:
                ItemHelper.ShowSimpleView(
                    currency,
                    goodsParam,
                    0,
                    true,
                    WinID.NONE,
                    Constants.DEPTH_ITEM_TOOLTIP,
                    null
                );
                break;
        }
    }

    private static WinShopPreview3DModel? OpenModelPreview()
    {
        var window = WorldScreen.Window<WinShopPreview3DModel>(WinID.ShopPreview3DModel);
        window?.Open();
        return window;
    }

    private static void PreviewPackage(Data_Item package, CurrencyType currency)
    {
        if (WorldScreen.Main?.CreateUI<ShopPreviewPackage>("UIPrefab_ShopPreviewPackage") is not { } panel)
            return;

        panel.Init(package.IconName, Names.Item(package.ID), T_SHOP_GOODS_PREVIEW_DESC.Text());
        var group = ZParam.FindData(Design.data_UnidentifiedItemInfo, row => row.ItemID == package.ID)?.Group1;
        foreach (var reward in ZParam.FindDataList(Design.data_RewardGroupInfo, row => row.Group == group))
            panel.AddContentsProduct(currency, reward.RewardType, reward.RewardParam, reward.RewardMin);
    }
}
