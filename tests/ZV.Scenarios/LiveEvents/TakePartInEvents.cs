/*
 * Plays one visit to the events, from the picture and the check-in reward met on arrival to an
 * event window opened under a slow server. Play goes through the window's pages in order, reading
 * Me.EventContainer and the hero's holdings to check that claims arrived, with LookAtWeek as a
 * detour. MeetOffer then deals with a shop offer outside the window, so it runs only once the
 * window has closed. AskAsAnEventOpens comes last because it hands StagedServer a LateServer,
 * which holds back the attendance answer.
 */
using Shared;
using ZV.Network;
using ZV.UI;
using static ZParam3.ZParamData_Ziv;

namespace ZV.Scenarios;

/// <summary>
/// Checks in on arrival, visits every page of the event window and claims what is due; then meets an offer.
/// </summary>
public sealed class TakePartInEvents : Scenario
{
    protected override void Play(Player player)
    {
        StagedServer.StartInField(player, new Campaigns());
        player.Picture("special", "Seven nights of lanterns");
        player.Click("btn_window_touch");
        player.Confirm("special-reward", "You received the reward for Day 3.");

        var events = Me.EventContainer;
        player.OpenFromMenu("buttonEvent");
        // The count is read just before the tap, so the check measures this claim alone: 100
        // rubies before must be 120 after.
        var rubies = Holdings.Of(CurrencyType.Ruby);
        player.Tap("month_slot_10", "attendance");
        Assert.Equal(rubies + 20, Holdings.Of(CurrencyType.Ruby));
        LookAtWeek(player);

        player.ClickText("Play Time");
        player.Picture("play-time");
        player.Click("slot_list1");
        player.WaitUntil(() => events.GetConnectedTimeDataList().TrueForAll(step => step.Rewarded));
        player.ClickText("Pioneer's Trail");
        player.Click("mission_slot_0/missionButton");
        player.Wait(2);
        player.Picture("missions");
        // The click on the mission's button must both mark the mission as received and leave the
        // page's own button disabled.
        Assert.Equal(AchievementState.Received, events.GetMissionSyncData(1, 2, 1)!.State);
        Assert.False(player.CanClick("eventButton"));
        player.ClickText("Rest Reward");
        player.Picture("rest");

        var token = Player.IdOf("Material_Event_Token");
        // The stall must take all three tokens in one exchange, since the count is expected to be
        // 0 afterwards.
        player.Receive(token, 3);
        player.ClickText("Festival Stall");
        player.Click("exchangeEnableButton");
        player.Confirm("exchange");
        player.Confirm("exchanged");
        player.Picture("stall");
        Assert.Equal(0, Holdings.CountOf(token));

        player.ClickText("Change Realm");
        player.Picture("realm");
        player.Click("Tab_EventType_PurchaseGoods_0");
        player.Picture("goals", "Buy small potions");
        player.ClickText("Hero Boost");
        player.Picture("boost");
        player.Click("receiveMainRewardBtnObj");
        player.Confirm(text: "for the boost");
        player.Click("Tab_EventType_Coupon_0");
        player.Tap("btn_couponNum", "coupon");
        player.ConfirmWith("LANTERN");
        player.Confirm(text: "Coupon redeemed");
        player.Drag(player.PointOf("Tab_EventType_Coupon_0"), player.PointOf("Tab_EventType_Offline_0"));
        player.Wait(1);
        player.ClickText("Power Ranking");
        player.Picture("ranking");
        player.Tap("rankingRewardBtnObj", "ranking-rewards");

        player.GoBack();
        // The window may still be closing after GoBack, and the next steps open others from the
        // menu, so its end is awaited first.
        player.WaitUntil(() => !WorldScreen.Window<WinEvent>()!.IsActive());
        MeetOffer(player);
        AskAsAnEventOpens(player);
    }

    /// <summary>
    /// Shows that the event window stays shut until the attendance answer arrives. The tap alone
    /// must not open it; the answer is then delivered by hand through the receiver, and even an
    /// empty list must be enough to open it.
    /// </summary>
    private static void AskAsAnEventOpens(Player player)
    {
        player.CloseAll();
        player.OpenFromMenu("buttonMail");
        player.Wait(20);
        // The swap comes after the long wait, so whatever the game asks for meanwhile is still
        // answered as before.
        StagedServer.Take(new LateServer());
        player.Tap("buttonEvent");
        Assert.False(WorldScreen.Window<WinEvent>()!.IsActive());
        player.Receiver.ResGetEventAttendInfos([]);
        player.WaitUntil(() => WorldScreen.Window<WinEvent>()!.IsActive());
    }

    /// <summary>
    /// Meets the same offer twice: inside the shop, where the purchase is given up at the question,
    /// and from the list button, where it is confirmed but not paid. The unpaid offer must remain
    /// the single entry of the list.
    /// </summary>
    private static void MeetOffer(Player player)
    {
        const string Pitch = "Everything a young hero needs";
        player.Wait(1);
        player.OpenFromMenu("buttonPremiumShop");
        player.Picture("lone-offer", Pitch);
        player.Tap("UIPrefab_BMPopup/buyButton", "offer-question");
        player.Click("Button_2");
        player.Click("UIPrefab_BMPopup/closeButton");
        // The pitch is also what identifies the second offer below, so the first must be gone or
        // its text could be mistaken for the new one.
        player.WaitUntil(() => !player.Sees(Pitch));
        player.Tap("objCloseButton");

        player.Click("buttonBMPopupList");
        player.Picture("offer", Pitch);
        player.Click("bmPopup/closeButton");
        player.WaitUntil(() => !player.Sees(Pitch));

        player.Click("buttonBMPopupList");
        player.Click("bmPopup/buyButton");
        player.Confirm();
        player.Picture("offer-unpaid", "The payment was not completed.");
        Assert.Single(BMPopupManager.Instance.GetBMpopupDatasInList());
    }

    /// <summary>No kind of event uses the week's page, so it is laid over the open one.</summary>
    private static void LookAtWeek(Player player)
    {
        var pages = player.Find("widgetsTrans")!;
        var month = pages.GetComponentInChildren<WigMonth>()!.SceneObject;
        // The week's page is hidden at this point, so the search has to include inactive objects
        // to find it.
        var week = Utility.findChildComponent<WigWeekly>(pages, "widgetPrefabs10", includeInactive: true)!;
        month.SetActive(false);
        week.SceneObject.SetActive(true);
        week.SetInfo("A Week of Gifts", "Come back every day.");
        player.Picture("week");
        Assert.Equal(7, week.GetComponentsInChildren<EventSlot>().Length);
        // The month's page is put back as it was, because Play goes on from the open window.
        week.SceneObject.SetActive(false);
        month.SetActive(true);
    }

    /// <summary>Brings news of the check-ins just before they are asked for, and lets one request for them through.</summary>
    private sealed class LateServer
    {
        public static void ReqGetAllianceMoveEvent(Action<EventAllianceMove>? callback)
        {
            // The news is sent before the callback, so the opening of the event reaches the
            // receiver while the caller is still waiting for this answer.
            Interface.receiver<GameReceiver>().Send_OnOffEvent((byte)EventType.EventType_RegularAttend, true);
            callback?.Invoke(new());
        }

        /// <summary>
        /// Keeps the callback without calling it, which leaves the answer to the scenario. A
        /// request made while the lock is held is dropped: its callback is neither stored nor
        /// called.
        /// </summary>
        public static void ReqGetEventAttendInfos(Action<List<EventAttendData>>? callback)
        {
            if (!ResponseLock.Lock(GameS2C.Common.Res_GetEventAttendInfos))
                GameReceiver.ResGetEventAttendInfosCallback = callback;
        }
    }
}
