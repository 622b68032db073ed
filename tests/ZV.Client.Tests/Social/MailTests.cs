/*
 * Follows mails through the mail logic from arrival to receipt, with Deliver playing the server's
 * notice of a new mail. Requests show up in Sent and get their reply through Answer. The
 * InventorySize currency sets how much room there is, which decides whether a mail containing an
 * item can be taken.
 */
using Shared;
using ZV.Logic;
using ZV.Network;

namespace ZV.Tests;

public sealed class MailTests : SocialTest
{
    private static CostSet Gold => CostSets.Of(CurrencyType.Gold, 10);

    private CostSet Potion => CostSets.Of((int)CostType.CT_Item, Id("Consume_Potion_1"), 1);

    [Fact]
    public void AMailIsAnnouncedOnceAndTakenWhenThereIsRoom()
    {
        Deliver(1, Gold, Potion);
        // The same index delivered twice is one mail, so the feed announces it once.
        Deliver(1, Gold, Potion);
        Assert.Equal(["You have new mail."], TakeFeed());
        // Without room the potion holds back the whole mail, gold included, and no request leaves
        // the client.
        Give(CurrencyType.InventorySize, 0);
        Mail.ReqReceiveMail(1, null);
        Assert.Empty(Sent);

        Give(CurrencyType.InventorySize, 5);
        Mail.ReqReceiveMail(1, null);
        Answer("ReqReceiveMail");
        Assert.Equal((0, true), (Me.MailContainer.HeroTotalCount, Me.MailContainer.GetMail(1)!.IsRemove));
    }

    [Fact]
    public void TakingAllLeavesWhatHasNoRoomAndFetchesAgain()
    {
        // No mail has been delivered yet, so the failure message appears instead of a request.
        Mail.ReqReceiveMail_All(MailType.Hero);
        Confirm(T_WINDOW_MAIL_ALLRECEIVE_FAIL);
        Give(CurrencyType.InventorySize, 0);
        Deliver(1, Potion);
        Mail.ReqReceiveMail_All(MailType.Hero);
        Confirm(T_WINDOW_MAIL_POPUP_RECEIPT_FAIL_1);

        Deliver(2, Gold);
        Mail.ReqReceiveMail_All(MailType.Hero);
        // Mail 1 holds a potion that has no room, so only the gold of mail 2 is asked for.
        Assert.Equal([2], (List<long>)Sent[^1].Arguments[0]!);
        // The shortage reply makes the client fetch the mail list again, which is the last request
        // seen.
        Answer("ReqReceiveMail_All", ErrorResult.FAILED_ITEM_STORAGE_SHORTAGE, ListOf(2L));
        Assert.Equal("ReqGetMailList", Sent[^1].Name);
    }

    [Fact]
    public void RewardsReachTheBagAndThePurse()
    {
        Mail.ReceiverResult(Total(CurrencyType.Gold, 70), [Record("Consume_Potion_1", 3)], [], [], [], [], [], []);
        Assert.Equal((70, 3), (Holdings.Gold, Bag.GetItemTotalCount(Id("Consume_Potion_1"))));
    }

    private void Deliver(long idx, params CostSet[] rewards) =>
        Mail.Send_NewMailInfo(
            new()
            {
                MailIdx = idx,
                PostInfoZParamID = Id("Post_Supplies"),
                RemainTime = 99,
                Rewards = [.. rewards],
            }
        );
}
