using GameS2C;
using Shared;

namespace ZV.Network;

public sealed partial class GameReceiver
{
    public void ResGetMailList(List<Shared.MailData> mails, IntPair totalCount, List<AdvertiseMailData> adverts)
    {
        ResponseLock.Unlock(Common.Res_GetMailList);
        Logic.Mail.ReceiverMailDataList(mails, adverts, totalCount);
        Slots.Take(ref ResGetMailListCallback)();
    }

    public void ResGetServerMailList(List<Shared.ServerMailData> mails, int totalCount)
    {
        ResponseLock.Unlock(Common.Res_GetServerMailList);
        Logic.Mail.ReceiverServerMailDataList(mails, totalCount);
        Slots.Take(ref ResGetServerMailListCallback)();
    }

    public void Send_NewMailInfo(Shared.MailData mail) => Logic.Mail.Send_NewMailInfo(mail);

    public void Send_NewServerMailInfo(Shared.ServerMailData mail) => Logic.Mail.Send_NewServerMailInfo(mail);
}
