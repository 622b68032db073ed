/*
 * Collects a newcomer's gifts and checks them against the balances read at the start. The order
 * matters to the sums: the mail is emptied first, then the check-in adds to the same gold, and the
 * coupon's letter is counted in a mailbox already known to be empty.
 */
using Shared;

namespace ZV.Scenarios;

/// <summary>
/// What a new hero finds waiting: mail, the day's check-in, missions that playing completes, and a coupon.
/// </summary>
public sealed class NewcomersGifts : Scenario
{
    protected override void Play(Player player)
    {
        player.StartAsNewcomer(level: 5);
        var (gold, diamonds) = (Holdings.Gold, Holdings.Of(CurrencyType.Dia));
        player.OpenFromMenu("buttonMail");
        player.Picture("mail");
        player.Click("allReceiveButton");
        player.Picture("collected", "Mail Collected");
        player.Click("btnOk");
        player.Tap("tabAccount", "gift");
        player.Click("allReceiveButton");
        player.WaitForText("Mail Collected");
        player.Click("btnOk");
        Assert.Equal((gold + 300, diamonds + 10), (Holdings.Gold, Holdings.Of(CurrencyType.Dia)));
        Assert.Equal((0, 0), (Me.MailContainer.HeroTotalCount, Me.MailContainer.AccountTotalCount));

        player.OpenFromMenu("buttonEvent");
        player.Picture("check-in");
        player.Tap("month_slot_0");
        // Measured from the starting gold: 300 from the mail and 2,000 from the check-in.
        Assert.Equal(gold + 2300, Holdings.Gold);

        player.ClickText("Pioneer's Trail");
        player.Picture("missions");
        player.Click("mission_slot_0/missionButton");
        player.WaitUntil(() => Me.EventContainer.GetMissionSyncData(1, 1, 1)!.State == AchievementState.Received);
        // The second mission must stay open, so claiming the first does not touch its neighbour.
        Assert.Equal(AchievementState.Proceeding, Me.EventContainer.GetMissionSyncData(1, 1, 2)!.State);

        player.Click("Tab_EventType_Coupon_0");
        player.Click("btn_couponNum");
        player.ConfirmWith("nothing");
        player.WaitForText("That coupon code is not valid.");
        player.ConfirmWith("lantern");
        player.Confirm(text: "Coupon redeemed");
        // The count was zero after the mail was collected, so this one letter is the coupon's
        // gift.
        Assert.Equal(1, Me.MailContainer.HeroTotalCount);
    }
}
