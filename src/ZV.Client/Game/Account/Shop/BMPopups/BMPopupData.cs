using Shared;

namespace ZV;

/// <summary>One shop-offer popup: the offer, the player's history with it, and the goods it sells.</summary>
public sealed class BMPopupData
{
    public BMPopupGroupData bmPopupGroupData = new();
    public BMPopupStorage bmPopupStorage = new();
    public ShopGoods shopGoods = new();
    public PopupState currentState;
}
