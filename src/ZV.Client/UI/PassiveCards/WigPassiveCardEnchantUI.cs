/*
 * Lets the player choose how many levels to raise one face of a card, then requests the raise.
 * SetData stores the face and its level, and RefreshPrice limits the counter to what can be paid
 * for. The counter hands each choice to _SetCostInfo, which keeps the count and shows its price.
 * Enchant closes the view and starts the effect, whose callback is Request; the reply then updates
 * the cards and opens the result.
 */
using Cards = ZV.Logic.PassiveCard;

namespace ZV.UI;

/// <summary>Raises a card's face by as many levels as the player chooses and can pay for.</summary>
public sealed class WigPassiveCardEnchantUI : PassiveCardView
{
    private SceneObject _btnEnchant = null!;
    private Label _labelDesc = null!;
    private WigCounter _wigEnchantCounter = null!;
    private List<PassiveCardPopupCostSlot> _passiveCardPopupCostSlotList = [];

    private int _initLevel;
    private int _currentEnchnatCount = 1;

    public void SetData(int level, int cardOrder, int cardDirection)
    {
        (_initLevel, _cardOrder, _cardDirection) = (level, cardOrder, cardDirection);
        _labelDesc.Text = T_MB_MESSAGE_PASSIVE_CARD_ENCHANT_INFO.Text(level, Cards.GetMaxPassiveCardLevel());
        _wigEnchantCounter.SetOnClickBtnCallback(_SetCostInfo);
        // Must come before RefreshPrice, which passes this count to the counter; otherwise the
        // last card's choice would carry over.
        _currentEnchnatCount = 1;
        RefreshPrice();
    }

    public override void RefreshPrice()
    {
        // Enumerable.Range throws on a negative count, so a level above the maximum counts as none
        // left.
        var levelsLeft = Math.Max(Cards.GetMaxPassiveCardLevel() - _initLevel, 0);
        // Counts up until the first price that can't be paid. With 3 levels left, and 1 and 2
        // affordable but not 3, the result is 2.
        var affordable = Enumerable.Range(1, levelsLeft).TakeWhile(_CheckCosts).Count();
        // The upper limit stays at 1 even when nothing is affordable, so the range never runs from
        // 1 to 0.
        _wigEnchantCounter.Set_MinMax(1, Math.Max(affordable, 1), _currentEnchnatCount);
    }

    public void SetEnableButtonEnchant(bool bEnchant) => Enable(_btnEnchant, bEnchant);

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnEnchant.OnTap(Enchant);
    }

    private bool _CheckCosts(int count) => CardPrices.ForEnchant(_initLevel, count).IsAffordable;

    private void _SetCostInfo(int count)
    {
        _currentEnchnatCount = count;
        var price = CardPrices.ForEnchant(_initLevel, count);
        SetEnableButtonEnchant(PassiveCardPopupCostSlot.ShowPrice(_passiveCardPopupCostSlotList, price));
    }

    private void Enchant()
    {
        // The shield stays up through the effect and the request; the reply callback in Request
        // lowers it.
        Manager.Instance.RaiseShield();
        Close();
        Cards.ShowPassiveCardEnchantFX(_cardOrder, _cardDirection, _currentEnchnatCount > 1, Request);
    }

    private void Request()
    {
        Cards.ReqPassiveCardEnchant(
            _cardOrder,
            _cardDirection,
            _currentEnchnatCount,
            (results, cards) =>
            {
                Manager.Instance.LowerShield();
                Cards.UpdateUI(cards);
                Cards.OpenPassiveCardEnchantResultUI(_cardOrder, _cardDirection, _initLevel, results);
                Cards.CheckProudPassiveCard(_cardOrder, _cardDirection);
                if (cards.Find(card => card.CardOrder == _cardOrder && card.Direction == _cardDirection) is { } raised)
                    BMPopupManager.Instance.CheckBMPopup(BMActiveType.BM_UpgradePassiveCardSkill, raised);
            }
        );
    }
}
