/*
 * Exercises the current account's mail container directly, with no server involved: mails enter
 * through its own methods, and time passes only when a test calls Update with a number of seconds.
 * The constructor narrows the design tables to one post and two items, so the indexes 1, 10 and 11
 * in the tests refer to those rows. Covered are expiry, the length of a list, the choice of mails
 * when all are received, and the confirmation of advertised mails.
 */
using Shared;

namespace ZV.Tests;

public sealed class MailContainerTests : AccountTest
{
    public MailContainerTests() =>
        TestDesign.UseOnly(
            """
            PostInfo: [{ ID: 1 }]
            Item: [{ ID: 10, MiddleCategory: IC_Middle_RandomizeBox }, { ID: 11, MiddleCategory: IC_Middle_Potion }]
            """
        );

    [Fact]
    public void MailExpiresOnceAndStaysListedWhileTheWindowIsOpen()
    {
        Me.MailContainer.AddMailList([
            new()
            {
                MailIdx = 1,
                PostInfoZParamID = 1,
                RemainTime = 3,
            },
            new() { MailIdx = 2, PostInfoZParamID = 1 },
        ]);
        Me.MailContainer.SetMailTotalCount(new() { First = 2 });
        Logic.Mail.OpenMailWindow = true;
        Me.MailContainer.Update(2.5f);
        Assert.False(Me.MailContainer.GetMail(1)!.IsRemove);

        // 2.5 and 0.5 add up to the RemainTime of 3, so mail 1 expires here; while the window is
        // open it is only marked and can still be found.
        Me.MailContainer.Update(0.5f);
        Assert.Equal(MailRemoveReason.TimeOver, Me.MailContainer.GetMail(1)!.RemoveReason);
        Me.MailContainer.Update(1f);
        // The expiry already lowered the total from 2 to 1, so neither a further update nor
        // receiving the dead mail may lower it again.
        Me.MailContainer.ReceiveMail(1);
        Assert.Equal(1, Me.MailContainer.HeroTotalCount);

        // Once the window is closed the next update drops the marked mail; mail 2 has no
        // RemainTime and stays.
        Logic.Mail.OpenMailWindow = false;
        Me.MailContainer.Update(1f);
        Assert.Equal(2, Assert.Single(Me.MailContainer.GetMailList(MailType.Hero)).MailIdx);
    }

    [Fact]
    public void AListHoldsTheNewestThirtyOfItsKind()
    {
        // Mails 1 to 40 belong to the account and 41 to 45 to the hero. Thirty account mails
        // remain, 40 down to 11, and the hero's five do not count against them.
        Me.MailContainer.AddMailList([
            .. Enumerable
                .Range(1, 45)
                .Select(index => new Shared.MailData { MailIdx = index, BelongsToAccount = index <= 40 }),
        ]);
        Assert.Equal(
            Enumerable.Range(11, 30).Reverse(),
            Me.MailContainer.GetMailList(MailType.Account).Select(mail => (int)mail.MailIdx)
        );
        Assert.Equal(5, Me.MailContainer.GetMailList(MailType.Hero).Count);
    }

    /// <summary>
    /// Item 10 is a random box, 11 a potion, and 99 has no row. A box alone is left behind, but a
    /// potion beside it makes the mail eligible.
    /// </summary>
    [Theory]
    [InlineData(new[] { 10 }, 0)]
    [InlineData(new[] { 99 }, 0)]
    [InlineData(new[] { 11 }, 1)]
    [InlineData(new[] { 10, 11 }, 1)]
    public void ReceivingAllLeavesALoneBox(int[] items, int taken)
    {
        Me.MailContainer.AddServerMail(
            new() { Rewards = [.. items.Select(item => new CostSet { Type = (byte)CostType.CT_Item, Param = item })] }
        );
        Assert.Equal(taken, Me.MailContainer.GetAllReceiveServerMailList(MailType.Server).Count);
    }

    [Theory]
    [InlineData(3, true, 5)]
    [InlineData(40, false, 40)]
    public void TheServerConfirmsAnAdvertOrRestartsItsWait(int serverSeconds, bool ready, int remaining)
    {
        Me.MailContainer.AdvertiseMail(
            new()
            {
                advertiseData = new() { zparamID = 7, remainTime = 6 },
            }
        );
        // One of the 6 seconds passes, leaving 5. A server value of 3 confirms the advert and 5
        // stays; 40 means it is not ready, and the wait restarts at 40. The entry for 8 matches
        // nothing held here.
        Me.MailContainer.Update(1f);
        Me.MailContainer.OnAdvertiseInfo(
            AdvertiseMessage.AD_SUCCESS,
            [new() { zparamID = 8 }, new() { zparamID = 7, remainTime = serverSeconds }]
        );
        Assert.Equal(
            (ready, remaining),
            (
                Me.MailContainer.checkAdvertiseMailisReady[0],
                Me.MailContainer.GetAdvertiseMailList()[0].advertiseData.remainTime
            )
        );
    }
}
