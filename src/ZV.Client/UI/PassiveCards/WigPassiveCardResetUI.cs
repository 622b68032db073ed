/*
 * Shows the price of resetting a card's face in diamonds, rubies, gold or a material, and requests
 * the reset with the payment tapped. Setup stores the face and makes the four offers; RefreshPrice
 * repeats it with the stored values. Pay closes the view and starts the effect, whose callback
 * sends the request, and the reply updates the cards.
 */
using Shared;
using Cards = ZV.Logic.PassiveCard;

namespace ZV.UI;

/// <summary>Offers four ways to pay for resetting a card's face.</summary>
public sealed class WigPassiveCardResetUI : PassiveCardView
{
    private SceneObject _btnResetDia = null!;
    private Label _labelResetDia = null!;
    private SceneObject _btnResetRuby = null!;
    private Label _labelResetRuby = null!;
    private SceneObject _btnResetGold = null!;
    private Label _labelResetGold = null!;
    private SceneObject _btnResetMagicCard = null!;
    private Label _labelResetMagicCard = null!;
    private int _level;

    public void Setup(int cardOrder, int cardDirection, int level)
    {
        (_cardOrder, _cardDirection, _level) = (cardOrder, cardDirection, level);
        Offer(_btnResetDia, _labelResetDia, CardPrices.ForReset(level, PassiveCardResetType.Dia));
        Offer(_btnResetRuby, _labelResetRuby, CardPrices.ForReset(level, PassiveCardResetType.Ruby));
        Offer(_btnResetGold, _labelResetGold, CardPrices.ForReset(level, PassiveCardResetType.Gold));
        Offer(_btnResetMagicCard, _labelResetMagicCard, CardPrices.ForReset(level, PassiveCardResetType.Item));
    }

    public override void RefreshPrice() => Setup(_cardOrder, _cardDirection, _level);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnResetDia.OnTap(() => Pay(PassiveCardResetType.Dia));
        _btnResetRuby.OnTap(() => Pay(PassiveCardResetType.Ruby));
        _btnResetGold.OnTap(() => Pay(PassiveCardResetType.Gold));
        _btnResetMagicCard.OnTap(() => Pay(PassiveCardResetType.Item));
    }

    /// <summary>
    /// Shows one way to pay. A price with exactly one material shows that material's count, so 3 of
    /// one item reads 3; with no material or several, the money is shown. An offer that can't be
    /// paid keeps its price on view, in the colour for an unmet need, but its button is disabled.
    /// </summary>
    private void Offer(SceneObject button, Label label, Price? price)
    {
        // A missing price for even one payment closes the whole view, though Setup still goes on
        // to the remaining offers.
        if (price is null)
        {
            Close();
            return;
        }

        Enable(button, price.IsAffordable);
        (label.Text, label.Color) = (
            Formats.Grouped(price.Materials is [var cards] ? cards.Count : price.Money),
            price.IsAffordable ? Color.Black : Formats.MetColor(false)
        );
    }

    private void Pay(PassiveCardResetType payment)
    {
        // Raised before the view closes and lowered only in the reply, so it spans both the effect
        // and the request.
        Manager.Instance.RaiseShield();
        Close();
        Cards.ShowPassiveCardResetFX(_cardOrder, _cardDirection, () => Request(payment));
    }

    private void Request(PassiveCardResetType payment)
    {
        Cards.ReqPassiveCardReset(
            _cardOrder,
            _cardDirection,
            payment,
            cards =>
            {
                Manager.Instance.LowerShield();
                Cards.UpdateUI(cards);
            }
        );
    }
}
