using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Checks in on arrival, visits every page of the event window and claims what is due; then meets an offer.</summary>
public sealed class TakePartInEvents : ShopScenario
{
    protected override void Play(Player player)
    {
        StagedServer.StartInField(player, new Campaigns());
        player.WaitForText("Seven nights of lanterns");
        Look(player, "special");
        player.Click("btn_window_touch");
        player.WaitForText("You received the reward for Day 3.");
        Confirm(player, "special-reward");

        var events = Me.EventContainer;
        player.OpenFromMenu("buttonEvent");
        var rubies = Funds(CurrencyType.Ruby);
        player.Click("month_slot_10");
        player.Wait(1);
        Look(player, "attendance");
        Assert.Equal(rubies + 20, Funds(CurrencyType.Ruby));
        LookAtWeek(player);

        player.ClickText("Play Time");
        Look(player, "play-time");
        player.Click("slot_list1");
        player.WaitUntil(() => events.GetConnectedTimeDataList().TrueForAll(step => step.Rewarded));
        player.ClickText("Pioneer's Trail");
        player.Click("mission_slot_0/missionButton");
        player.Wait(2);
        Look(player, "missions");
        Assert.Equal(AchievementState.Received, events.GetMissionSyncData(1, 2, 1)!.State);
        Assert.False(player.CanClick("eventButton"));
        player.ClickText("Rest Reward");
        Look(player, "rest");

        var token = QuestSteps.Id("Material_Event_Token");
        Holdings.Bag.AddItem(
            new Item(
                new()
                {
                    ItemIdx = 1_000_000,
                    ZParamID = token,
                    ItemStack = 3,
                }
            )
        );
        player.ClickText("Festival Stall");
        player.Click("exchangeEnableButton");
        Confirm(player, "exchange");
        Confirm(player, "exchanged");
        Look(player, "stall");
        Assert.Equal(0, Holdings.CountOf(token));

        player.ClickText("Change Realm");
        Look(player, "realm");
        player.Click("Tab_EventType_PurchaseGoods_0");
        player.WaitForText("Buy small potions");
        Look(player, "goals");
        player.ClickText("Hero Boost");
        Look(player, "boost");
        player.Click("receiveMainRewardBtnObj");
        player.WaitForText("for the boost");
        Confirm(player);
        player.Click("Tab_EventType_Coupon_0");
        player.Click("btn_couponNum");
        Look(player, "coupon");
        player.Click("tbConfirm");
        player.Type("LANTERN");
        Confirm(player);
        player.WaitForText("Coupon redeemed");
        Confirm(player);
        player.Drag(player.PointOf("Tab_EventType_Coupon_0"), player.PointOf("Tab_EventType_Offline_0"));
        player.Wait(1);
        player.ClickText("Power Ranking");
        Look(player, "ranking");
        player.Click("rankingRewardBtnObj");
        Look(player, "ranking-rewards");

        player.Press(Key.Escape);
        player.WaitUntil(() => !WorldScreen.Window<WinEvent>()!.IsActive());
        MeetOffer(player);
    }

    private static void MeetOffer(Player player)
    {
        const string Pitch = "Everything a young hero needs";
        player.Wait(1);
        player.OpenFromMenu("buttonPremiumShop");
        player.WaitForText(Pitch);
        Look(player, "lone-offer");
        player.Click("UIPrefab_BMPopup/buyButton");
        Look(player, "offer-question");
        player.Click("Button_2");
        player.Click("UIPrefab_BMPopup/closeButton");
        player.WaitUntil(() => !player.Sees(Pitch));
        player.Click("objCloseButton");
        player.Wait(1);

        player.Click("buttonBMPopupList");
        player.WaitForText(Pitch);
        Look(player, "offer");
        player.Click("bmPopup/closeButton");
        player.WaitUntil(() => !player.Sees(Pitch));

        player.Click("buttonBMPopupList");
        player.Click("bmPopup/buyButton");
        Confirm(player);
        player.WaitForText("The payment was not completed.");
        Look(player, "offer-unpaid");
        Assert.Single(BMPopupManager.Instance.GetBMpopupDatasInList());
    }

    /// <summary>No kind of event uses the week's page, so it is laid over the open one.</summary>
    private static void LookAtWeek(Player player)
    {
        var pages = player.Find("widgetsTrans")!;
        var month = pages.GetComponentInChildren<WigMonth>()!.SceneObject;
        var week = Utility.findChildComponent<WigWeekly>(pages, "widgetPrefabs10", includeInactive: true)!;
        month.SetActive(false);
        week.SceneObject.SetActive(true);
        week.SetInfo("A Week of Gifts", "Come back every day.");
        Look(player, "week");
        Assert.Equal(7, week.GetComponentsInChildren<EventSlot>().Length);
        week.SceneObject.SetActive(false);
        month.SetActive(true);
    }
}
