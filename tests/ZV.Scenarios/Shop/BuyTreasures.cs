/*
 * Buys its way through the cash shop and then the premium shop, resetting the diamonds before each
 * part so that every check starts from a known sum. Goods are picked by their place on the shelf,
 * so the numbers depend on the order of the shop's data. TurnCards is shared by the three box
 * purchases and leaves the result screen open for the caller to draw again or exit. Moving the
 * host's date stands in for waiting days for the daily gift.
 */
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>
/// Turns the cards of boxes, previews companions and buys a mount, and goes through the premium shop.
/// </summary>
public sealed class BuyTreasures : Scenario
{
    /// <summary>
    /// The number of the tab whose badge is read before and after the griffin is bought.
    /// </summary>
    private const int CompanionsTab = 13;

    protected override void Play(Player player)
    {
        player.StartInField();
        player.SetFunds(CurrencyType.Dia, 2000);
        player.OpenFromMenu("buttonCashShop");
        player.Picture("shops");
        player.ClickText("Treasures");
        player.Picture("treasures");
        player.Tap("randomRateInfoButtonObject", "rates");
        player.GoBack();
        player.ClickGoods(6, "detailButtonObject");
        player.Picture("package");
        player.Click("objBtnOK");

        player.ClickGoods(3);
        player.Click("Button_1");
        // While the cards are being dealt.
        player.Wait(0.5f);
        // Turning all the cards must not be possible until they lie on the table; TurnCards then
        // waits for that.
        Assert.False(player.CanClick("button_allopen"));
        TurnCards(player, "five");
        player.Tap("Card0", "card-detail");
        player.GoBack();
        player.Click("button_again");
        player.Confirm("again");
        TurnCards(player, "five-more");
        player.Click("button_exit");
        // The box and its repeat cost 140 each, so 1720 of the 2000 diamonds must be left.
        Assert.Equal(2000 - 2 * 140, Holdings.Of(CurrencyType.Dia));
        player.ClickGoods(4);
        player.Confirm();
        TurnCards(player, "eleven");
        player.Click("button_exit");
        player.ClickGoods(8, "detailButtonObject");
        player.Picture("choice", "Choose one of the following.");
        player.Click("objBtnOK");

        player.ClickText("Companions");
        // Only the details of the first four companions are opened here; nothing is bought yet.
        for (var place = 0; place < 4; place++)
        {
            player.ClickGoods(place, "detailButtonObject");
            player.Picture($"preview-{place}");
            // It comes with the wings' second promotion.
            Assert.False(player.Sees("Boss Damage"));
            player.Click("objBtnOK");
        }

        player.ClickTab(1);
        player.ClickGoods(0, "detailButtonObject");
        player.Picture("preview-costume");
        player.Click("objBtnOK");
        player.ClickTab(0);

        // With no diamonds the purchase gets as far as the confirmation and is then refused. The
        // same goods are bought below with 300.
        player.SetFunds(CurrencyType.Dia, 0);
        player.ClickGoods(2);
        player.Confirm();
        player.WaitForText("Not Enough Funds");
        player.Click("Button_2");
        player.SetFunds(CurrencyType.Dia, 300);
        player.ClickGoods(2);
        player.Confirm();
        player.Confirm();
        player.WaitForText("Owned");
        // Buying the companion must also equip it, without a further step.
        Assert.True(Me.FairyContainer.EquippedFairyInfo is not null);

        // The shop points out the griffin to those who can pay for it, until they own it.
        player.SetFunds(CurrencyType.Dia, 2000);
        // The badge is given a moment to follow the new balance before it is read.
        player.Wait(1.5f);
        Assert.Equal(BadgeState.Always, SaleTexts.BadgeOfTabs(CompanionsTab));
        player.ClickGoods(3);
        player.Confirm();
        player.Confirm();
        // The hero may well have diamonds left, so it is owning the griffin that must clear the
        // badge.
        Assert.Equal(BadgeState.Hide, SaleTexts.BadgeOfTabs(CompanionsTab));
        player.Tap("objCloseButton");

        player.OpenFromMenu("buttonPremiumShop");
        player.ClickText("Presents");
        player.ClickGoods(0);
        player.Confirm();
        player.Confirm();
        player.Picture("gifts", "Today: 0/1");
        // Three days pass at once. The counter must go from 0/1 to 1/1, and "Daily Gift" may
        // appear just once, not once for each day.
        player.Host.StartDate += TimeSpan.FromDays(3);
        player.Picture("gifts-days-later", "Today: 1/1");
        Assert.Single(player.Texts(), "Daily Gift");
        player.ClickText("Presents");
        player.ClickText("Bundle");
        player.Picture("bundle");
        player.Click("groupHeader");
        player.ClickText("Passes");
        player.Picture("pass");
        player.ClickText("Payback");
        player.Picture("payback");

        // Nothing in the game opens this box yet.
        var (gold, item) = ((int)CostType.CT_Gold, (int)CostType.CT_Item);
        // The box is shown and filled directly. The first two groups of three numbers describe 500
        // gold and 3 chat tickets; the last group is all zeros and stands for no reward.
        Prompts
            .Show<MessageBoxIAPGoodsMissionRewardResult>(
                eMessageBox.IAPGoodsMissionRewardResult,
                T_COMMON_NOTICE,
                "Your rewards have arrived."
            )!
            .SetInfo(gold, 0, 500, item, (int)_ID_Item.Item_Chat_ticket, 3, 0, 0, 0);
        player.Confirm("mission-reward");
    }

    /// <summary>
    /// Waits until the cards have been dealt, turns them all, and takes a picture before and after.
    /// The shot name must differ between calls so that the pictures can be told apart.
    /// </summary>
    private static void TurnCards(Player player, string shot)
    {
        player.WaitUntil(() => player.CanClick("button_allopen"));
        player.Shot($"{shot}-closed");
        // One press may not turn everything, so it is repeated while the button stays clickable.
        // The limit of five keeps a stuck button from looping forever.
        for (var press = 0; press < 5 && player.CanClick("button_allopen"); press++)
            player.Tap("button_allopen");

        player.Picture(shot);
        // The cards must stay on show after the last press, since callers go on to click
        // button_again or button_exit.
        Assert.True(RandomOpenUI.IsOpen);
    }
}
