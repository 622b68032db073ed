using Shared;
using static ZV.Network.GameReceiver;

namespace ZV.Network;

// Offline nothing comes to the server's tab.
public sealed partial class GameSender_Internal
{
    public override void ReqGetMailList(Action? callback)
    {
        var (toHero, toAccount) = (Journal.Mail.List(), OfflineAccount.AccountJournal.Mail.List());
        Park(ref ResGetMailListCallback, callback)
            .ResGetMailList([.. toHero, .. toAccount], new() { First = toHero.Count, Second = toAccount.Count }, []);
    }

    public override void ReqReceiveMail(long mail_idx, Action? callback)
    {
        if (TakeLetters(mail_idx) is [var letter])
            Deliver(letter.Rewards is [var only] && !IsSealed(only) ? ContentsOf(only) : letter.Rewards);
        Park(ref ResReceiveMailCallback, callback).ResReceiveMail();
    }

    public override void ReqReceiveMail_All(List<long> mailIdxs, Action<ErrorResult, List<long>>? callback)
    {
        var (toHero, toAccount) = (Journal.Mail.List(), OfflineAccount.AccountJournal.Mail.List());
        var letters = toHero.Concat(toAccount).Where(letter => mailIdxs.Contains(letter.MailIdx)).ToList();
        List<CostSet> rewards = [];
        // Those that the bag has no room for stay where they are.
        var left = letters.RemoveAll(letter =>
        {
            var sum = CostSets.Sum([.. rewards, .. letter.Rewards]);
            var hasRoom = Parcel.HasRoomFor(sum);
            rewards = hasRoom ? sum : rewards;
            return !hasRoom;
        });
        var taken = letters.ConvertAll(letter => letter.MailIdx);
        TakeLetters([.. taken]);
        if (taken.Count > 0)
            Deliver(rewards);
        Park(ref ResReceiveMailAllCallback, callback)
            .ResReceiveMail_All(
                taken.Count == 0 && left > 0 ? ErrorResult.FAILED_ITEM_STORAGE_SHORTAGE : ErrorResult.SUCCESS,
                taken
            );
    }

    public override void ReqGetServerMailList(Action? callback) =>
        Park(ref ResGetServerMailListCallback, callback).ResGetServerMailList([], 0);

    public override void ReqReceiveServerMail(long mail_idx, Action? callback) =>
        Park(ref ResReceiveServerMailCallback, callback).ResReceiveServerMail();

    public override void ReqReceiveServerMail_All(List<long> mailIdxs, Action<ErrorResult, List<long>>? callback) =>
        Park(ref ResReceiveServerMailAllCallback, callback).ResReceiveServerMail_All(ErrorResult.SUCCESS, []);

    /// <summary>A relic opens only among the relics.</summary>
    private static bool IsSealed(CostSet reward) => Design.GetData_RelicOpenInfo(reward.Param) is not null;

    private static void Mail(List<CostSet> rewards, string title = "") => Journal.SendMail(rewards, title);

    private static List<Shared.MailData> TakeLetters(params long[] letters) =>
        [.. Journal.Mail.Take([.. letters]), .. OfflineAccount.AccountJournal.Mail.Take([.. letters])];

    private void Deliver(List<CostSet> rewards) => _buyItem(ItemUpdateType.Mail, rewards, [], 0, rewards);
}
