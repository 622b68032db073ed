using Shared;
using ZV.UI;

namespace ZV.Scenarios;

/// <summary>Visits every page of the event window and claims what is due; then a special check-in and an offer.</summary>
public sealed class TakePartInEvents : ShopScenario
{
    protected override void Play(Player player)
    {
        player.StartInField();
        var events = Account.Instance.EventContainer;
        player.OpenFromMenu("buttonEvent", SystemMenu);
        int rubies = Funds(CurrencyType.Ruby);
        player.Click("month_slot_10");
        player.Wait(1);
        Look(player, "attendance");
        Assert.Equal(rubies + 20, Funds(CurrencyType.Ruby));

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

        SetFunds(CurrencyType.Gold, 1000);
        player.ClickText("Festival Stall");
        player.Click("exchangeEnableButton");
        Confirm(player, "exchange");
        Confirm(player, "exchanged");
        Look(player, "stall");
        Assert.Equal(0, Funds(CurrencyType.Gold));

        player.ClickText("Change Realm");
        Look(player, "realm");
        player.Click("allianceMoveButton");
        Look(player, "realm-question");
        player.Press(Key.Escape);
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
        player.Click("Tab_EventType_PowerRanking_1");
        Look(player, "ranking");
        player.Click("rankingRewardBtnObj");
        Look(player, "ranking-rewards");

        events.ExpireTime_CumulateEvent = Time.UtcNow.AddDays(3);
        events.UpdatePurchaseGoodsEventInfo([
            new()
            {
                EventIndex = 1,
                Progress = 2,
                CountResetRemainTimeSec = 9000,
            },
            new() { EventIndex = 2, GetCount = 2 },
        ]);
        // Offline, this page's tab would fetch an empty list, so the page is shown directly.
        Logic.Events.ClearAndCreateUICallback!();
        player.Wait(1);
        var window = WorldScreen.Window<WinEvent>(WinID.Event)!;
        var goals = window._getWigEvents(ZParam3.ZParamData_Ziv.EventType.EventType_PurchaseGoods, 0)!;
        player.Find("widgetsTrans")!.GetComponentInChildren<WigMonth>()!.SceneObject.SetActive(false);
        goals.SceneObject.SetActive(true);
        goals.Refresh(true);
        player.WaitForText("Buy small potions");
        Look(player, "goals");
        player.Press(Key.Escape);
        player.WaitUntil(() => !window.IsActive());

        var special = WorldScreen.Window<WinEventSpecial>(WinID.EventSpecial)!;
        special.SetInputData(
            new()
            {
                EventID = 1,
                First = true,
                AttendCount = 2,
                NextAttendRemainTime = 7200,
                Rewards = [.. Enumerable.Repeat(new CostSet(), 7)],
            },
            true
        );
        special.Open();
        Look(player, "special");
        player.Click("btn_window_touch");
        player.WaitForText("You received the reward for Day 3.");
        Confirm(player, "special-reward");

        BMPopupManager.Instance.UpdatePopupData(
            [
                new()
                {
                    bmPopupGroupData = new()
                    {
                        index = 1,
                        popupID = ZParam.Instance.data_BMPopup.Keys.First(),
                        maintain = 60,
                        onOff = true,
                    },
                    bmPopupStorage = new()
                    {
                        index = 1,
                        lastUpdateUnixTime = (int)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds,
                    },
                    shopGoods = new()
                    {
                        Index = 9001,
                        ProductID = "head_start",
                        BuyLimitType = 1,
                        BuyLimitValue1 = 1,
                    },
                    currentState = PopupState.InList,
                },
            ],
            false
        );
        WorldScreen.Window<WinBMPopupList>(WinID.BMPopupList)!.Open();
        player.WaitForText("Everything a young hero needs");
        Look(player, "offer");
        player.Click("bmPopup/closeButton");
        player.WaitUntil(() => !player.Sees("Everything a young hero needs"));
    }
}
