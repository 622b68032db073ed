using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Claims an achievement, sends agents out, reads the guide and looks at the adverts on offer.</summary>
public sealed class CollectRewards : ShopScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        int first = ZParam.Instance.data_Achievement.Keys.First();
        player.Receiver.Send_UpdateAchievementList([
            new()
            {
                ZParamID = first,
                State = AchievementState.Completed,
                ProgressCount = 5,
            },
        ]);
        player.OpenFromMenu("buttonAchievement", 0);
        Look(player, "achievements");
        int rubies = Funds(CurrencyType.Ruby);
        player.Click("wig_achievement/rewardButton");
        Confirm(player, "achieved");
        Assert.True(Funds(CurrencyType.Ruby) > rubies);
        player.Click("tabs2");
        player.WaitForText("Monster Hunter");
        Assert.False(player.CanClick("wig_achievement/rewardButton"));
        player.Click("objCloseButton");
        player.Wait(1);

        player.OpenFromMenu("buttonAgent", ShopMenu);
        player.Click("agents0/btnRequest");
        Confirm(player);
        Look(player, "agents");
        player.Click("agents0/touchArea");
        Confirm(player, "collect");
        player.Wait(1);
        while (player.CanClick("Button_1"))
            Confirm(player);
        player.Click("objCloseButton");
        player.Wait(1);

        player.OpenFromMenu("buttonAdvice", SystemMenu);
        player.WaitForText("Walk with the keys");
        Look(player, "guide");
        player.ClickText("The Smithy");
        player.ClickText("Promotion");
        player.WaitForText("can be promoted");
        player.Click("objCloseButton");
        player.Wait(1);

        // Only a server has adverts to offer.
        WorldScreen.Window<WinAdReward>(WinID.AdReward)!.Open();
        Look(player, "adverts");
        Assert.False(player.CanClick("obj_basicReward_playBtn"));
        player.Press(Key.Escape);
        player.Wait(1);

        player.OpenFromMenu("buttonEventDungeon", 1);
        Look(player, "event-dungeon");
    }
}
