using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Claims an achievement, sends agents out and collects, reads the guide and looks at the adverts on offer.</summary>
public sealed class CollectRewards : ShopScenario
{
    protected override void Play(Player player)
    {
        ErrandsAndAdverts server = new(player);
        StagedServer.StartInField(player, server);
        player.OpenFromMenu("buttonAchievement");
        Look(player, "achievements");
        var rubies = Funds(CurrencyType.Ruby);
        player.Click("wig_achievement/rewardButton");
        Confirm(player, "achieved");
        // A title has a box of its own.
        while (player.CanClick("Button_1"))
            Confirm(player, "title");
        Assert.True(Funds(CurrencyType.Ruby) > rubies);
        player.Click("tabs1");
        player.WaitForText("Regular at the Forge");
        Assert.False(player.CanClick("wig_achievement/rewardButton"));
        player.Click("objCloseButton");
        player.Wait(1);

        player.OpenFromMenu("buttonAgent");
        player.Click("agents0/btnRequest");
        Confirm(player);
        Look(player, "agents");
        player.Click("agents0/touchArea");
        player.WaitForText("Nothing to Collect");
        Confirm(player);
        SetFunds(CurrencyType.Dia, 0);
        player.Click("agents1/btnAdditionalRequest");
        Confirm(player, "agent-fee");
        player.WaitForText("Not Enough Funds");
        player.Click("Button_2");
        SetFunds(CurrencyType.Dia, 100);
        player.Click("agents1/btnAdditionalRequest");
        Confirm(player);
        Assert.Equal(2, server.Sent.Count);
        player.Click("agents2/touchArea");
        Confirm(player, "agent-back");
        player.Wait(1);
        Confirm(player, "agent-reward");
        Assert.True(Holdings.Bag.GetItemTotalCount((int)_ID_Item.Item_Chat_ticket) >= 3);
        player.WaitUntil(() => player.CanClick("agents2/btnAdditionalRequest"));
        Look(player, "agents-after");
        player.Click("objCloseButton");
        player.Wait(1);

        player.OpenFromMenu("buttonAdvice");
        player.WaitForText("Walk with the keys");
        Look(player, "guide");
        player.ClickText("The Smithy");
        player.ClickText("Promotion");
        player.WaitForText("can be promoted");
        player.Click("objCloseButton");
        player.Wait(1);

        player.Click("buttonAdReward");
        player.Wait(1);
        Look(player, "adverts");
        Assert.False(player.CanClick("obj_basicReward_playBtn"));
        player.Press(Key.Escape);
        player.Wait(1);

        player.Click("buttonMail");
        player.Click("tabAccount");
        player.WaitForText("Supplies for the Road");
        Look(player, "advert-mail");
        Assert.False(player.CanClick("ReceiveButton"));
        player.Click("costSlot");
        Look(player, "advert-mail-rewards");
        player.Click("objBtnOK");
        player.Press(Key.Escape);
        player.Wait(1);

        player.OpenFromMenu("buttonEventDungeon");
        if (player.CanClick("Button_1"))
            Confirm(player);
        Look(player, "event-dungeon");
    }
}
