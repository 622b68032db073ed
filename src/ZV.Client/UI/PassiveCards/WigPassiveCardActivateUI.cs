using Cards = ZV.Logic.PassiveCard;

namespace ZV.UI;

/// <summary>Asks for the price of activating a card's face.</summary>
public sealed class WigPassiveCardActivateUI : PassiveCardView
{
    private SceneObject _btnActivate = null!;
    private List<PassiveCardPopupCostSlot> _passiveCardPopupCostSlotList = [];

    public void SetCostInfo(int cardOrder, int cardDirection)
    {
        (_cardOrder, _cardDirection) = (cardOrder, cardDirection);
        Enable(
            _btnActivate,
            CardRows.Face(cardOrder, cardDirection) is { } row
                && PassiveCardPopupCostSlot.ShowPrice(_passiveCardPopupCostSlotList, CardPrices.ForActivation(row))
        );
    }

    public override void RefreshPrice() => SetCostInfo(_cardOrder, _cardDirection);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnActivate.OnTap(Activate);
    }

    private static void Finish()
    {
        Manager.Instance.LowerShield();
        BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_ActivePassiveCardSkill);
    }

    private void Activate()
    {
        Manager.Instance.RaiseShield();
        Cards.ReqPassiveCardActivation(
            _cardOrder,
            _cardDirection,
            cards =>
            {
                Close();
                Cards.UpdateUI(cards);
                Cards.ShowPassiveCardActivateFX(_cardOrder, _cardDirection, Finish);
            }
        );
    }
}
