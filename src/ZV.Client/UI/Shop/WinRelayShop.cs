/*
 * Lists the shops linked by one shop group, along with the currencies that the group displays.
 * Init chooses the group, and Fill draws it, at once if the window is active and otherwise from
 * OnOpenWindow. Outside code reports a purchase through IsSuccessPurchas, and OnCloseWindow then
 * plays an effect on the hero, unless another window was opened meanwhile.
 */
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
        SetWindowTitleName(TextInfo.ShopGroup.GroupName.Of(shopGroupIndex));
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
        // When another window was opened, the purchase flag survives this close, so the effect can
        // still play at a later one unless Init clears it first.
        if (IsSuccessPurchas && openOtherWindowID == WinID.NONE && MyHero is { } hero)
        {
            FXHelper.Take(Celebration, eFxLodLevel.High, force: true)?.setParent(hero.getRootObject());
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
            group
                .Links.Where(link => link != 0)
                .Select(link => new RelayShopSlotCellData
                {
                    shopBaseID = link,
                    currentShopGroupIndex = group.Index,
                    relayShopUniqueID = UniqueID,
                })
        );

        ShowPurses(group);
    }

    private void ShowPurses(Data_ShopGroup group)
    {
        // Types and parameters are paired by position, and pairs that convert to None drop out, so
        // the displays are filled without gaps.
        var currencies = group
            .DisplayCostTypes.Zip(
                group.DisplayCostParams,
                (type, param) => CurrencyContainer.ConvertToCurrencyType((CostType)type, param)
            )
            .Where(currency => currency != CurrencyType.None)
            .ToList();
        // The LINQ method is called by name because List's own Reverse would turn the field itself
        // around and return nothing. The copy hands the displays over from last to first.
        Enumerable
            .Reverse(_currencyDisplay)
            .ToList()
            .Fill(currencies, (purse, currency) => purse.SetCurrencyType(currency));
    }

    public sealed class RelayShopSlotCellData : IReuseCellData
    {
        public int shopBaseID;
        public int currentShopGroupIndex;
        public int relayShopUniqueID;
    }
}
