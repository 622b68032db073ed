/*
 * Shows a shop whose tabs are plain shelves of goods, on top of what ShopWindow provides.
 * ShowContent fills the goods list for a tab of type STT_NoneType; for another type it hides the
 * list and logs an error. The close button is wired in OnCreate.
 */
namespace ZV.UI;

/// <summary>The shop of a merchant in a village or the outlaw field.</summary>
public sealed class WinPopupShop() : ShopWindow(ID, UpdateType.None), IWindow
{
    private SceneObject _buttonClose = null!;

    public static WinID ID => WinID.PopupShop;

    protected override bool DimsScreen => true;

    protected override void ShowContent(Data_ShopTab tab)
    {
        var hasShelves = CurrentTabType == ShopTabType.STT_NoneType;
        _goodsListObject.SetActive(hasShelves);
        if (!hasShelves)
        {
            Logger.error("마을 상점에서 UI 갱신(RefreshAll)시점에 보면 안되는 탭타입 발생: {0}", CurrentTabType);
            return;
        }

        // A mismatch between an outlaw shop and the game mode is logged without stopping, so the
        // goods are filled either way.
        if (
            (_ID_ShopBase)CurrentShopID
                is >= _ID_ShopBase.ShopBase_OutLawShop_01
                    and <= _ID_ShopBase.ShopBase_OutLawShop_04
            && ModeType != GameMode.Type.OutLawField
        )
            Logger.error("무법지대 상점이 열렸는데, 현재 GameModeType이 {0}이다!!", ModeType);
        FillGoods(tab, showsHours: true);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _buttonClose.OnTap(() => Close());
    }
}
