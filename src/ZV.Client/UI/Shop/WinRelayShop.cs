namespace ZV.UI;

/// <summary>Lists the shops of a group.</summary>
public sealed class WinRelayShop() : WindowBase(ID), IWindow
{
    private const string Celebration = "FX_CM_LevelUp";
    private UIReuseGrid _reuseGridItemList = null!;
    private List<WigNewCurrencyUI> _currencyDisplay = [];
    private WinID openOtherWindowID;
    private Data_ShopGroup? _dataShopGroup;

    public static WinID ID => WinID.RelayShop;

    public bool IsSuccessPurchas { get; set; }

    public void Init(int shopGroupIndex)
    {
        _dataShopGroup = Design.GetData_ShopGroup(shopGroupIndex);
        IsSuccessPurchas = false;
        SetWindowTitleName(
            StringTable.GetString(TextInfo.ShopGroup.Type, TextInfo.ShopGroup.Field.GroupName, shopGroupIndex)
        );
        if (IsActive())
            Fill();
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Fill();
    }

    public override void OnOpenOtherWindow(WindowBase openOtherWnd) => openOtherWindowID = openOtherWnd.GetID();

    public override void OnCloseWindow()
    {
        base.OnCloseWindow();
        if (IsSuccessPurchas && openOtherWindowID == WinID.NONE && MyHero is { } hero)
        {
            FXContainer.Instance?.getFX(Celebration, eFxLodLevel.High, true)?.setParent(hero.getRootObject());
            IsSuccessPurchas = false;
        }
        openOtherWindowID = WinID.NONE;
    }

    private void Fill()
    {
        if (_dataShopGroup is not { } group)
            return;

        _winFrame?.SetHelpAdviceIDSetter(() => (_ID_Advice)group.Advice);
        _reuseGridItemList.SetItems(
            Logic
                .Shop.ShopsOf(group)
                .Where(link => link != 0)
                .Select(
                    (link, i) =>
                        new RelayShopSlotCellData
                        {
                            Index = i,
                            shopBaseID = link,
                            currentShopGroupIndex = group.Index,
                            relayShopUniqueID = UniqueID,
                        }
                )
        );

        ShowPurses(group);
    }

    private void ShowPurses(Data_ShopGroup group)
    {
        List<CurrencyType> currencies =
        [
            CurrencyContainer.ConvertToCurrencyType((CostType)group.DisplayCostType1, group.DisplayCostParam1),
            CurrencyContainer.ConvertToCurrencyType((CostType)group.DisplayCostType2, group.DisplayCostParam2),
            CurrencyContainer.ConvertToCurrencyType((CostType)group.DisplayCostType3, group.DisplayCostParam3),
            CurrencyContainer.ConvertToCurrencyType((CostType)group.DisplayCostType4, group.DisplayCostParam4),
        ];
        currencies.RemoveAll(currency => currency == CurrencyType.None);
        foreach (var (i, purse) in Enumerable.Reverse(_currencyDisplay).Index())
        {
            purse.SetShown(i < currencies.Count);
            if (i < currencies.Count)
                purse.SetCurrencyType(currencies[i]);
        }
    }

    public sealed class RelayShopSlotCellData : IReuseCellData
    {
        public int shopBaseID;
        public int currentShopGroupIndex;
        public int relayShopUniqueID;
    }
}
