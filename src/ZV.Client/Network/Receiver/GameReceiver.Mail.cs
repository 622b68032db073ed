/*
 * Delivers mail lists and single new mails to the mail logic. For a requested list the callback is
 * taken first and run last, so whoever asked finds the mails already handed over.
 */
using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetMailList(List<Shared.MailData> mails, IntPair totalCount, List<AdvertiseMailData> adverts)
    {
        var done = Answered(Common.Res_GetMailList, ref ResGetMailListCallback);
        // The logic takes the adverts before the count, the reverse of the packet.
        Logic.Mail.ReceiverMailDataList(mails, adverts, totalCount);
        done();
    }

    public void ResGetServerMailList(List<Shared.ServerMailData> mails, int totalCount)
    {
        var done = Answered(Common.Res_GetServerMailList, ref ResGetServerMailListCallback);
        Logic.Mail.ReceiverServerMailDataList(mails, totalCount);
        done();
    }

    public void Send_NewMailInfo(Shared.MailData mail) => Logic.Mail.Send_NewMailInfo(mail);

    public void Send_NewServerMailInfo(Shared.ServerMailData mail) => Logic.Mail.Send_NewServerMailInfo(mail);
}
