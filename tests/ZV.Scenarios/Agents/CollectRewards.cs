/*
 * Walks one player through the menus that hand out rewards: achievements, agents, the guide,
 * adverts in their own window and in the mail, and the event dungeon. ErrandsAndAdverts is staged
 * as the server, so the replies about agents and adverts are fixed, and its Sent list shows which
 * errands were really requested.
 */
namespace ZV.Scenarios;

/// <summary>
/// Claims an achievement, sends agents out and collects, reads the guide and looks at the adverts on offer.
/// </summary>
public sealed class CollectRewards : Scenario
{
    protected override void Play(Player player)
    {
        ErrandsAndAdverts server = new(player);
        StagedServer.StartInField(player, server);
        player.OpenFromMenu("buttonAchievement");
        player.Picture("achievements");
        // Read before the claim, so the later comparison proves a gain without fixing the size of
        // the reward.
        var rubies = Holdings.Of(CurrencyType.Ruby);
        player.Click("wig_achievement/rewardButton");
        player.Confirm("achieved");
        // A title has a box of its own.
        while (player.CanClick("Button_1"))
            player.Confirm("title");
        Assert.True(Holdings.Of(CurrencyType.Ruby) > rubies);
        player.Click("tabs1");
        player.WaitForText("Regular at the Forge");
        Assert.False(player.CanClick("wig_achievement/rewardButton"));
        player.Tap("objCloseButton");

        player.OpenFromMenu("buttonAgent");
        player.Click("agents0/btnRequest");
        player.Confirm();
        player.Picture("agents");
        player.Click("agents0/touchArea");
        // The staged reply gave this errand four hours to run, so touching the agent brings only a
        // notice.
        player.Confirm(text: "Nothing to Collect");
        // Without diamonds the request ends at the funds notice and is not sent, which is why Sent
        // holds 2 errands below and not 3.
        player.SetFunds(CurrencyType.Dia, 0);
        player.Click("agents1/btnAdditionalRequest");
        player.Confirm("agent-fee");
        player.WaitForText("Not Enough Funds");
        player.Click("Button_2");
        player.SetFunds(CurrencyType.Dia, 100);
        player.Click("agents1/btnAdditionalRequest");
        player.Confirm();
        Assert.Equal(2, server.Sent.Count);
        // Rows count from 0 and kinds from 1, so this is kind 3, the one the staged list marks as
        // done.
        player.Click("agents2/touchArea");
        player.Confirm("agent-back");
        player.Confirm("agent-reward");
        // The staged reward is a stack of 3 tickets; a larger total is accepted in case the bag
        // already held some.
        Assert.True(Holdings.Bag.GetItemTotalCount((int)_ID_Item.Item_Chat_ticket) >= 3);
        player.WaitUntil(() => player.CanClick("agents2/btnAdditionalRequest"));
        player.Picture("agents-after");
        player.Tap("objCloseButton");

        player.OpenFromMenu("buttonAdvice");
        player.Picture("guide", "Walk with W, A, S and D");
        player.ClickText("The Smithy");
        player.ClickText("Promotion");
        player.WaitForText("can be promoted");
        player.Tap("objCloseButton");

        player.Tap("buttonAdReward", "adverts");
        Assert.False(player.CanClick("obj_basicReward_playBtn"));
        player.GoBack();

        player.Click("buttonMail");
        player.Click("tabAccount");
        player.Picture("advert-mail", "Supplies for the Road");
        Assert.False(player.CanClick("ReceiveButton"));
        player.Tap("costSlot", "advert-mail-rewards");
        player.Click("objBtnOK");
        player.GoBack();

        player.OpenFromMenu("buttonEventDungeon");
        // The question box is optional here, so it is confirmed only when it shows.
        if (player.CanClick("Button_1"))
            player.Confirm();
        player.Picture("event-dungeon");
    }
}
