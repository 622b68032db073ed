/*
 * Prices a new roll of the current page and carries it from tap to request. Offers ties each kind
 * of cost to its button, label and question, and SetCosts fills the buttons from it. A tap runs
 * Seal, which hands the price to the shop with ConfirmSeal as the follow-up; that shows a box
 * whose button sends the request. Page, level and pins come from the window's own state, so
 * Refresh must have set them before prices are shown.
 */
using Shared;

namespace ZV.UI;

// The four ways to pay for a new roll.
public sealed partial class WinSpellPattern
{
    private SceneObject _currencyDia = null!;
    private SceneObject _currencyGold = null!;
    private SceneObject _currencyRuby = null!;
    private SceneObject _currencyPatternStone = null!;
    private Label _costDia = null!;
    private Label _costGold = null!;
    private Label _costRuby = null!;
    private Label _costPatternStone = null!;

    private Offer[] Offers =>
        [
            new(SpellPatternCost.Dia, CurrencyType.Dia, _currencyDia, _costDia, WINDOW_SPELLPATTERN_USE_DIA),
            new(SpellPatternCost.Gold, CurrencyType.Gold, _currencyGold, _costGold, WINDOW_SPELLPATTERN_USE_GOLD),
            new(SpellPatternCost.Ruby, CurrencyType.Ruby, _currencyRuby, _costRuby, WINDOW_SPELLPATTERN_USE_RUBY),
            new(
                SpellPatternCost.Item,
                CurrencyType.Item,
                _currencyPatternStone,
                _costPatternStone,
                WINDOW_SPELLPATTERN_USE_STONE
            ),
        ];

    public void SetCosts()
    {
        // Without a row for the page the buttons keep what they last showed.
        if (Design.GetData_SpellPatternPage(_currentPage) is not { } page)
        {
            Logger.error(
                "마법문양 각인 Cost에 대한 데이터가 없다 _currentPage : {0}는 테이블에 없는 값이다.",
                _currentPage
            );
            return;
        }
        foreach (var offer in Offers)
        {
            var price = SpellPatternPrices.ForSeal(page, offer.Kind, _imprintLevel, Pins);
            // With all stones pinned a roll would change nothing, so the buttons are blocked with
            // that reason.
            offer.Button.SetUsable(!PinIsFull(), why: T_MESSAGE_BOX_NOT_SPELLPATTERN_ALLFIXED);
            offer
                .Button.GetComponentInChildren<Picture>(includeInactive: true)
                ?.ShowIcon(GoodsLook.Of(offer.Currency, page.ItemID)?.Icon);
            offer.Cost.ShowNeed(AmountOf(price), price.IsAffordable);
        }
    }

    /// <summary>
    /// A price with exactly one material is shown as that material's count; with none or several,
    /// Money is shown.
    /// </summary>
    private static int AmountOf(Price price) => price.Materials is [var stones] ? stones.Count : price.Money;

    private void Seal(Offer offer)
    {
        if (_isDisable || Design.GetData_SpellPatternPage(_currentPage) is not { } page)
            return;

        // Worked out again at the tap, because pins and level may have changed since the labels
        // were filled.
        var price = SpellPatternPrices.ForSeal(page, offer.Kind, _imprintLevel, Pins);
        Logic.Shop.Pay(
            price,
            () => ConfirmSeal(offer, page.ItemID, AmountOf(price)),
            shortage: T_MESSAGE_BOX_NOT_SPELLPATTERN_ENOUGH_MONEY
        );
    }

    private void ConfirmSeal(Offer offer, int itemID, int price)
    {
        // Only stones that are not locked can be lost, so only they call for the stronger warning.
        // A stone without a design row has a null grade, which compares as false and doesn't
        // count.
        var risky = _spellPatternData.Stones.Exists(stone =>
            !stone.IsLock && Design.GetData_SpellPattern(stone.ZParamID)?.Grade >= Config.SpellPatternCautionGrade
        );
        var notice = risky ? WINDOW_SPELLPATTERN_USE_NOTICE_CAUTION : WINDOW_SPELLPATTERN_USE_NOTICE;
        var box = Prompts.Show<MessageBoxSpellPatternSeal>(eMessageBox.SpellPatternSeal, T_SPELLPATTERN_SEAL_NAME, "");
        box?.Init(offer.Currency, itemID, price, $"{notice.Text()}\n{offer.Question.Text()}");
        box?.SetButtons(() => Logic.SpellPattern.ReqTurnSpellPatternData((byte)_currentPage, offer.Kind, null));
    }

    private sealed record Offer(
        SpellPatternCost Kind,
        CurrencyType Currency,
        SceneObject Button,
        Label Cost,
        _ID_TextTable Question
    );
}
