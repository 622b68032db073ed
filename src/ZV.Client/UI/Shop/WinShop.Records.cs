/*
 * Carries the data that WinShop hands to its list cells, with no logic of its own. A group record
 * brings its own click callback, which lets the same kind of cell open a group in the list and
 * close it as the header.
 */
namespace ZV.UI;

// What the cells of the shop's lists are drawn from.
public sealed partial class WinShop
{
    public sealed class ShopTabSlotCellData : IReuseCellData
    {
        public int tabID;
        public bool isDisable;
    }

    public sealed class ShopTabGroupCellData : IReuseCellData
    {
        public int tabGroupID;
        /// <summary>
        /// Narrowed by BuildTabs to tabs that the current shop has, so it can be empty.
        /// </summary>
        public List<int> belongID = [];
        public Action<ShopTabGroupCellData>? onClickCallback { get; set; }
    }

    public sealed class ShopGoodsSlotCellData : IReuseCellData
    {
        public ShopGoodsInfo? goodsInfo;
        public int shopGroupIndex;
        public bool isAbleRenewal;
        public bool isAdGoods;
        public int AppearanceTime;
    }

    public sealed class ShopMissionSlotCellData(Data_PrimiumShopMissionList row) : IReuseCellData
    {
        public readonly Data_PrimiumShopMissionList zparamData = row;
    }
}
