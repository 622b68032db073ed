namespace ZV.Scenarios;

/// <summary>
/// Takes the first wings off and on, charges them to their last level, promotes them, and follows another pair to its
/// shop.
/// </summary>
public sealed class Wings : Scenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        Assert.Equal(Me.CurrentHeroList[0].BattlePower, MainHero.Power);
        Assert.NotNull(MyHero!.GetWingObject());
        var wing = Me.WingContainer.GetWingDataByGroupID(1)!;
        player.SetFunds(CurrencyType.Ether, 1200);
        player.Receive("Skyborn Feather", 10);
        player.OpenFromMenu("buttonWing");
        player.Shot("opened");
        player.Click("wingSlotGrid/Wing: 0x0");
        player.Click("equipBtn");
        player.WaitUntil(() => !wing.IsEquipped);
        player.Click("equipBtn");
        player.WaitUntil(() => wing.IsEquipped);
        player.Click("statItem1");
        player.WaitForText("Unlocks when the wings reach");
        player.Click("closePopupArea");

        player.Click("promotionBtn");
        player.Click("left_transform/promotionBtn");
        player.WaitForText("Reach the maximum level first.");
        player.Click("open_buttons0");
        player.Wait(3);
        player.Shot("promotion");
        player.GoBack();

        player.ClickAt(player.PointOf("etherBtn"), heldSeconds: 10);
        player.WaitUntil(() => wing.IsMaxLevel && Holdings.Of(CurrencyType.Ether) == 200);
        player.Click("displayWingBtn");
        player.WaitUntil(() => Me.WingContainer.DISPLAY_WING_ID != 0);
        player.Click("TotalEffect/openBtn");
        player.Wait(2);
        player.Shot("charged");

        player.Click("promotionBtn");
        player.Click("left_transform/promotionBtn");
        player.WaitForText("Wings Promoted");
        player.Wait(3);
        player.Shot("promoted");
        player.Click("okBtn");
        player.WaitForText("Greater Wings of Dawn");
        player.Click("objCloseButton");
        player.Press(Key.A, heldSeconds: 1.5f);
        player.Shot("field");
        Assert.NotNull(MyHero.GetWingObject());

        player.OpenFromMenu("buttonWing");
        player.ClickText("All");
        player.ClickText("Not owned");
        player.Click("wingSlotGrid/Wing: 0x0");
        player.Wait(2);
        player.Shot("unowned");
        player.Click("AcquisitionBtn");
        player.Shot("sources");
        player.Click("goto_contents_button");
        player.WaitForText("Roan Courser");
    }
}
