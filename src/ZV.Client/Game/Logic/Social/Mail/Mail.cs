using Shared;
using ZV.Network;
using ZV.UI;

namespace ZV.Logic;

/// <summary>The mailbox: fetches the lists, takes in new mail and keeps the badges and the window in step.</summary>
public static partial class Mail
{
    /// <summary>The window shows fetched lists. Until it closes, taken and expired mail stays listed.</summary>
    public static bool OpenMailWindow { get; set; }

    private static WinMail? OpenWindow => WorldScreen.IfOpen<WinMail>();

    public static void Update(float elapsed_time) => Me.MailContainer.Update(elapsed_time);

    public static WinMail? GetWinMailUI() => WorldScreen.Window<WinMail>();

    public static void OpenWinMail()
    {
        PacketChecker.Instance.SendUnlessLocked(
            PacketCheckType.Mail,
            () => RequestGetMailList(() => RequestGetServerMailList(Show)),
            instead: Show
        );

        static void Show()
        {
            OpenMailWindow = true;
            RefreshUI();
        }
    }

    public static void RequestGetMailList(Action callback) => Server.ReqGetMailList(Prompts.Awaiting(callback));

    public static void RequestGetServerMailList(Action callback) =>
        Server.ReqGetServerMailList(Prompts.Awaiting(callback));

    public static void ReceiverMailDataList(
        List<Shared.MailData> mail_data_list,
        List<AdvertiseMailData> advertiseMailDataList,
        IntPair totalCount
    )
    {
        Me.MailContainer.DumpMail = false;
        Me.MailContainer.AddAdvertiseMailList(advertiseMailDataList);
        Me.MailContainer.AddMailList(mail_data_list);
        Me.MailContainer.SetMailTotalCount(totalCount);
    }

    public static void ReceiverServerMailDataList(List<Shared.ServerMailData> mail_data_list, int totalCount)
    {
        Me.MailContainer.DumpMail = false;
        Me.MailContainer.AddServerMailList(mail_data_list);
        Me.MailContainer.SetServerMailTotalCount(totalCount);
    }

    public static void Send_NewMailInfo(Shared.MailData mail_data)
    {
        if (Me.MailContainer.GetMail(mail_data.MailIdx) is not null)
            return;

        Me.MailContainer.AddMail(mail_data);
        if (mail_data.BelongsToAccount)
            Me.MailContainer.AccountTotalCount++;
        else
            Me.MailContainer.HeroTotalCount++;
        TellOfNew(mail_data.PostInfoZParamID, tab => (tab != MailType.Hero) == mail_data.BelongsToAccount);
    }

    public static void Send_NewServerMailInfo(Shared.ServerMailData mail_data)
    {
        if (Me.MailContainer.GetServerMail(mail_data.MailIdx) is not null)
            return;

        Me.MailContainer.AddServerMail(mail_data);
        Me.MailContainer.ServerTotalCount++;
        TellOfNew(mail_data.PostInfoZParamID, _ => true);
    }

    public static void RefreshUI()
    {
        if (GetWinMailUI() is not { } window)
            return;

        window.ClearAllCell();
        var tab = window.CurrentTab;
        if (tab == MailType.Server)
            window.AddServerMailList(Me.MailContainer.GetServerMailList(tab));
        else if (
            tab == MailType.Account
            && ContentsGate.IsOffered(ContentName.CN_Advertise)
            && Me.MailContainer.GetAdvertiseMailList() is [_, ..] adverts
        )
            window.AddAdvertiseMailList(adverts, Me.MailContainer.GetMailList(tab));
        else
            window.AddMailList(Me.MailContainer.GetMailList(tab));
        window.UIRefresh();
        RefreshBadgeAndButton(false);
    }

    /// <param name="dumpMail">Mail is known to be waiting, though no list has shown it yet.</param>
    public static void RefreshBadgeAndButton(bool dumpMail)
    {
        static bool Holds(MailType type) => Me.MailContainer.GetMailCount(type) > 0;

        if (Me.MailContainer is null)
            return;

        Me.MailContainer.DumpMail |= dumpMail;
        if (WorldScreen.Menu is not { } menu)
            return;

        var badge = BadgeState.Of(awaits: Me.MailContainer.DumpMail || Enum.GetValues<MailType>().Any(Holds));
        menu.SetBadge(WinID.Mail, badge);
        Logic.RefreshUI.MailBadge?.Invoke(badge);
        if (OpenWindow is not { } window)
            return;

        window.SetBadgePersonal(BadgeState.Of(awaits: Holds(MailType.Hero)));
        window.SetBadgeAccount(BadgeState.Of(awaits: Holds(MailType.Account)));
        window.SetBadgeServerMail(BadgeState.Of(awaits: Holds(MailType.Server)));
        window.ButtonEnable(Holds(window.CurrentTab));
        window.RefreshRemainCount();
    }

    private static void TellOfNew(int postInfoID, Predicate<MailType> concernsTab)
    {
        if (Design.GetData_PostInfo(postInfoID) is { NoticeMessage: not 0 } post)
            Prompts.Tell((_ID_TextTable)post.NoticeMessage);
        SoundHelper.startSound(Constants.NEW_MAIL_ARRIVE_SOUND_NAME);
        RefreshBadgeAndButton(false);
        if (OpenMailWindow && OpenWindow is { } window && concernsTab(window.CurrentTab))
            RefreshUI();
    }
}
