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
        player.WaitForText("Nothing to Collect");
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
        player
            .Find("tabGroupPages0")!
            .GetComponent<WigAdRewardGrowthMatApply>()!
            .ShowOffers(
                AdvertiseMessage.AD_SUCCESS,
                [Offer(AdvertiseChoiceType.CAT_Base, 1), Offer(AdvertiseChoiceType.CAT_Choice, 2)]
            );
        Look(player, "adverts");
        Assert.False(player.CanClick("obj_basicReward_playBtn"));
        player.Press(Key.Escape);
        player.Wait(1);

        player.OpenFromMenu("buttonEventDungeon", 1);
        if (player.CanClick("Button_1"))
            Confirm(player);
        Look(player, "event-dungeon");
    }

    private static AdvertiseChoiceData Offer(AdvertiseChoiceType type, int group) =>
        new()
        {
            advertiseData = new() { advertiseChoiceType = (byte)type, maxCount = 3 },
            RewardGroupIndex = group,
        };
}
