/*
 * Keeps hero and account mail in one list and server mail in another, with the three totals set
 * apart from them, so adding a mail does not raise a total. Update turns frame time into whole
 * seconds, counts both lists down and marks mails whose time has run out. Receiving and expiring
 * both go through MarkForRemoval, which lowers the matching total once and leaves the mail in its
 * list. A later Update drops marked mails while the mail window is closed. The list getters
 * filter, sort and cap what is shown.
 */
using Shared;

namespace ZV;

/// <summary>The player's mailbox: hero, account and server mail, counted down until it expires.</summary>
public sealed partial class MailContainer
{
    private readonly List<MailData> _mailList = [];
    private readonly List<ServerMailData> _serverMailList = [];
    /// <summary>
    /// Shared by both mail lists, so replacing either list restarts the count for both.
    /// </summary>
    private WholeSeconds _seconds;

    public int HeroTotalCount { get; set; }
    public int AccountTotalCount { get; set; }
    public int ServerTotalCount { get; set; }

    /// <summary>Mail is waiting that no list has shown yet.</summary>
    public bool DumpMail { get; set; }

    public void AddMailList(List<Shared.MailData> mailDataList)
    {
        _seconds = default;
        _mailList.Clear();
        mailDataList.ForEach(AddMail);
    }

    public void AddMail(Shared.MailData mailData) => _mailList.Add(new(mailData));

    public void AddServerMailList(List<Shared.ServerMailData> mailDataList)
    {
        _seconds = default;
        _serverMailList.Clear();
        mailDataList.ForEach(AddServerMail);
    }

    public void AddServerMail(Shared.ServerMailData mailData) => _serverMailList.Add(new(mailData));

    /// <summary>
    /// First is the hero total and Second the account total; the server total is set on its own.
    /// </summary>
    public void SetMailTotalCount(IntPair totalCount) =>
        (HeroTotalCount, AccountTotalCount) = (totalCount.First, totalCount.Second);

    public void SetServerMailTotalCount(int totalCount) => ServerTotalCount = totalCount;

    /// <summary>
    /// An unknown index gives a null mail, which MarkForRemoval ignores. The mail stays in the
    /// list, marked, until Update drops it.
    /// </summary>
    public void ReceiveMail(long mailIdx) => MarkForRemoval(GetMail(mailIdx), MailRemoveReason.Receive);

    public void ReceiveServerMail(long mailIdx) => MarkForRemoval(GetServerMail(mailIdx), MailRemoveReason.Receive);

    public MailData? GetMail(long mailIdx) => _mailList.Find(mail => mail.MailIdx == mailIdx);

    public ServerMailData? GetServerMail(long mailIdx) => _serverMailList.Find(mail => mail.MailIdx == mailIdx);

    public List<MailData> GetMailList(MailType type) => Newest(_mailList, type);

    public List<ServerMailData> GetServerMailList(MailType type) => Newest(_serverMailList, type);

    /// <summary>
    /// The filter runs after GetMailList has capped the list, so a bulk receive covers just the
    /// newest mails in view and not those beyond the cap.
    /// </summary>
    public List<MailData> GetAllReceiveMailList(MailType type) => GetMailList(type).FindAll(IsReceivedInBulk);

    public List<ServerMailData> GetAllReceiveServerMailList(MailType type) =>
        GetServerMailList(type).FindAll(IsReceivedInBulk);

    public int GetMailCount(MailType type)
    {
        // With undefined values turned away here, the default arm of the switch can only mean
        // Server.
        if (Enum.IsDefined(type))
            return type switch
            {
                MailType.Hero => HeroTotalCount,
                MailType.Account => AccountTotalCount,
                _ => ServerTotalCount,
            };

        Logger.error("메일 컨테이너에서 메일개수 얻으려는데 알 수 없는 메일 타입이 왔다. type : {0} ", type);
        return 0;
    }

    public void Update(float elapsed_time)
    {
        // Frames are gathered until at least one whole second has passed, because RemainTime is
        // counted in whole numbers.
        var seconds = _seconds.After(elapsed_time);
        if (seconds < 1)
            return;

        // The single | is needed: with || an expiry in the first list would skip the countdown of
        // the second.
        var anyExpired = CountDown(_mailList, seconds) | CountDown(_serverMailList, seconds);
        CountDownAdverts(seconds);

        // Rows must not vanish under the player's finger.
        if (!Logic.Mail.OpenMailWindow)
        {
            _mailList.RemoveAll(mail => mail.IsRemove);
            _serverMailList.RemoveAll(mail => mail.IsRemove);
        }
        // Runs after the removal, and also when the window is open, since the totals have already
        // changed by then.
        if (anyExpired)
            Logic.Mail.RefreshBadgeAndButton(dumpMail: false);
    }

    public void Clear()
    {
        _mailList.Clear();
        _serverMailList.Clear();
        _seconds = default;
    }

    /// <summary>
    /// Treats a higher MailIdx as newer. The result is a new list, so callers may change it freely,
    /// but the mails in it are the mailbox's own objects.
    /// </summary>
    private static List<T> Newest<T>(List<T> mails, MailType type)
        where T : MailEntry =>
        [
            .. mails
                .Where(mail => mail.Type == type)
                .OrderByDescending(mail => mail.MailIdx)
                .Take(ShareConstants.MAX_MAIL_VIEW_COUNT),
        ];

    // A mail that holds just a box is taken on its own, so that the box can be opened on screen.
    private static bool IsReceivedInBulk(MailEntry mail) =>
        !mail.IsRemove
        && !(mail.Rewards is [var only] && (CostType)only.Type == CostType.CT_Item && IsBoxOrUnknown(only.Param));

    /// <summary>
    /// An item with no design row gives null and counts as a box, so a mail holding just that item
    /// is left out of the bulk receive.
    /// </summary>
    private static bool IsBoxOrUnknown(int itemID) =>
        Design.GetData_Item(itemID)?.Middle is null or IC_Middle_RandomizeBox or IC_Middle_PackageBox;

    /// <summary>
    /// Returns whether a mail expired in this pass. With 3 seconds left, a step of 2 leaves 1 and
    /// the mail stays; a further step of 1 leaves 0 and it is marked TimeOver.
    /// </summary>
    private bool CountDown<T>(List<T> mails, int seconds)
        where T : MailEntry
    {
        var anyExpired = false;
        foreach (var mail in mails)
        {
            if (mail.NoTimeLimit)
                continue;

            mail.RemainTime -= seconds;
            // A mail already marked, such as one received while the window is open, keeps its
            // reason and does not set off another badge refresh.
            if (mail.RemainTime >= 1 || mail.IsRemove)
                continue;

            MarkForRemoval(mail, MailRemoveReason.TimeOver);
            anyExpired = true;
        }
        return anyExpired;
    }

    /// <summary>
    /// Lowers the total of the mail's type on the first mark only. A second mark still replaces the
    /// reason, so a mail that timed out and is then received ends as Receive.
    /// </summary>
    private void MarkForRemoval(MailEntry? mail, MailRemoveReason reason)
    {
        // A mail that expired while the request for it was under way has been counted already.
        switch (mail)
        {
            case { IsRemove: false, Type: MailType.Hero }:
                HeroTotalCount--;
                break;
            case { IsRemove: false, Type: MailType.Account }:
                AccountTotalCount--;
                break;
            case { IsRemove: false, Type: MailType.Server }:
                ServerTotalCount--;
                break;
        }
        // Must follow the switch, because setting the reason makes IsRemove true and the total
        // would then not be lowered. A null mail passes through both without effect.
        mail?.RemoveReason = reason;
    }
}
