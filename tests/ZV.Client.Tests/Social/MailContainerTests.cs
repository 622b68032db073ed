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

    private static MailContainer Mailbox => Me.MailContainer;

    [Fact]
    public void MailExpiresOnceAndStaysListedWhileTheWindowIsOpen()
    {
        Mailbox.AddMailList([
            new()
            {
                MailIdx = 1,
                PostInfoZParamID = 1,
                RemainTime = 3,
            },
            new() { MailIdx = 2, PostInfoZParamID = 1 },
        ]);
        Mailbox.SetMailTotalCount(new() { First = 2 });
        Logic.Mail.OpenMailWindow = true;
        Mailbox.Update(2.5f);
        Assert.False(Mailbox.GetMail(1)!.IsRemove);

        Mailbox.Update(0.5f);
        Assert.Equal(MailRemoveReason.TimeOver, Mailbox.GetMail(1)!.RemoveReason);
        Mailbox.Update(1f);
        Mailbox.ReceiveMail(1);
        Assert.Equal(1, Mailbox.HeroTotalCount);

        Logic.Mail.OpenMailWindow = false;
        Mailbox.Update(1f);
        Assert.Equal(2, Assert.Single(Mailbox.GetMailList(MailType.Hero)).MailIdx);
    }

    [Fact]
    public void AListHoldsTheNewestThirtyOfItsKind()
    {
        Mailbox.AddMailList([
            .. Enumerable
                .Range(1, 45)
                .Select(index => new Shared.MailData { MailIdx = index, BelongsToAccount = index <= 40 }),
        ]);
        Assert.Equal(
            Enumerable.Range(11, 30).Reverse(),
            Mailbox.GetMailList(MailType.Account).Select(mail => (int)mail.MailIdx)
        );
        Assert.Equal(5, Mailbox.GetMailList(MailType.Hero).Count);
    }

    [Theory]
    [InlineData(new[] { 10 }, 0)]
    [InlineData(new[] { 99 }, 0)]
    [InlineData(new[] { 11 }, 1)]
    [InlineData(new[] { 10, 11 }, 1)]
    public void ReceivingAllLeavesALoneBox(int[] items, int taken)
    {
        Mailbox.AddServerMail(
            new() { Rewards = [.. items.Select(item => new CostSet { Type = (byte)CostType.CT_Item, Param = item })] }
        );
        Assert.Equal(taken, Mailbox.GetAllReceiveServerMailList(MailType.Server).Count);
    }

    [Theory]
    [InlineData(3, true, 5)]
    [InlineData(40, false, 40)]
    public void TheServerConfirmsAnAdvertOrRestartsItsWait(int serverSeconds, bool ready, int remaining)
    {
        Mailbox.AdvertiseMail(
            new()
            {
                advertiseData = new() { zparamID = 7, remainTime = 6 },
            }
        );
        Mailbox.Update(1f);
        Mailbox.OnAdvertiseInfo(
            AdvertiseMessage.AD_SUCCESS,
            [new() { zparamID = 8 }, new() { zparamID = 7, remainTime = serverSeconds }]
        );
        Assert.Equal(
            (ready, remaining),
            (Mailbox.checkAdvertiseMailisReady[0], Mailbox.GetAdvertiseMailList()[0].advertiseData.remainTime)
        );
    }
}
