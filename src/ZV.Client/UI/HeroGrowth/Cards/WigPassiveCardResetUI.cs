using Shared;
using Cards = ZV.Logic.PassiveCard;

namespace ZV.UI;

/// <summary>Offers four ways to pay for resetting a card's face.</summary>
public sealed class WigPassiveCardResetUI : PassiveCardView
{
    private static readonly Color Lacking = new(1, 0, 0);

    private SceneObject _btnResetDia = null!;
    private Label _labelResetDia = null!;
    private SceneObject _btnResetRuby = null!;
    private Label _labelResetRuby = null!;
    private SceneObject _btnResetGold = null!;
    private Label _labelResetGold = null!;
    private SceneObject _btnResetMagicCard = null!;
    private Label _labelResetMagicCard = null!;

    public void Setup(int cardOrder, int cardDirection, int level)
    {
        (_cardOrder, _cardDirection) = (cardOrder, cardDirection);
        if (CardRows.Costs(level, 1) is not [var row, ..])
        {
            Close();
            return;
        }

        var magicCards = Holdings.CountOf((int)_ID_Item.Material_PassiveMagicCard);
        Offer(_btnResetDia, _labelResetDia, Holdings.Of(CurrencyType.Dia), row.ResetDia);
        Offer(_btnResetRuby, _labelResetRuby, Holdings.Of(CurrencyType.Ruby), row.ResetRuby);
        Offer(_btnResetGold, _labelResetGold, Holdings.Gold, row.ResetGold);
        Offer(_btnResetMagicCard, _labelResetMagicCard, magicCards, row.ResetMagicCard);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnResetDia.OnTap(() => Pay(PassiveCardResetType.Dia));
        _btnResetRuby.OnTap(() => Pay(PassiveCardResetType.Ruby));
        _btnResetGold.OnTap(() => Pay(PassiveCardResetType.Gold));
        _btnResetMagicCard.OnTap(() => Pay(PassiveCardResetType.Item));
    }

    private static void Offer(SceneObject button, Label label, int held, int price)
    {
        Enable(button, held >= price);
        (label.Text, label.Color) = (Formats.Grouped(price), held < price ? Lacking : Color.Black);
    }

    private void Pay(PassiveCardResetType payment)
    {
        Bench.RaiseShield();
        Close();
        Cards.ShowPassiveCardResetFX(_cardOrder, _cardDirection, () => Request(payment));
    }

    private void Request(PassiveCardResetType payment)
    {
        var power = TakeStatsOff();
        Cards.ReqPassiveCardReset(
            _cardOrder,
            _cardDirection,
            payment,
            cards =>
            {
                Manager.Instance.HideShield();
                Cards.UpdateUI(cards, power);
            }
        );
    }
}
