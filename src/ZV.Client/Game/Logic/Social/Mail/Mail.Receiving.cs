using Shared;
using ZV.UI;

namespace ZV.Logic;

// Taking what a mail holds. The rewards come in a notice of their own, before or after the answer.
public static partial class Mail
{
    /// <summary>The box that the awaited rewards come out of, when the mail holds nothing else.</summary>
    private static Data_UnidentifiedItemInfo? _openPackage;

    /// <summary>The awaited rewards are to be listed on the result panel.</summary>
    private static bool _mailRecPopup;

    /// <summary>The analytics action of the next reward's currencies.</summary>
    public static int Mail_Recv_ActionID { get; set; }

    public static void ReqReceiveMail(long mail_idx, Action? completedCallback) =>
        Receive(
            Me.MailContainer.GetMail(mail_idx),
            Server.ReqReceiveMail,
            Me.MailContainer.ReceiveMail,
            completedCallback
        );

    public static void ReqReceiveServerMail(long mail_idx, Action? completedCallback) =>
        Receive(
            Me.MailContainer.GetServerMail(mail_idx),
            Server.ReqReceiveServerMail,
            Me.MailContainer.ReceiveServerMail,
            completedCallback
        );

    public static void ReqReceiveMail_All(MailType givenType)
    {
        var fromServer = givenType == MailType.Server;
        List<MailEntry> offered = fromServer
            ? [.. Me.MailContainer.GetAllReceiveServerMailList(givenType)]
            : [.. Me.MailContainer.GetAllReceiveMailList(givenType)];
        var indexes = GetEnableMailList(offered).ConvertAll(mail => mail.MailIdx);
        if (indexes.Count == 0)
        {
            Prompts.Notice(offered.Count == 0 ? T_WINDOW_MAIL_ALLRECEIVE_FAIL : T_WINDOW_MAIL_POPUP_RECEIPT_FAIL_1);
            return;
        }

        (_mailRecPopup, _openPackage) = (true, null);
        var answered = Prompts.Awaiting<ErrorResult, List<long>>(
            (result, received) => OnReceivedAll(fromServer, result, received.Count, offered.Count)
        );
        if (fromServer)
            Server.ReqReceiveServerMail_All(indexes, answered);
        else
            Server.ReqReceiveMail_All(indexes, answered);
    }

    /// <summary>The mails whose every reward has room.</summary>
    public static List<T> GetEnableMailList<T>(List<T> mails)
        where T : MailEntry =>
        mails.FindAll(mail =>
            mail.Rewards.Select(CurrencyContainer.ConvertToCurrencyType)
                .All(type =>
                    type == CurrencyType.Item ? !Holdings.IsBagFull : !Me.CurrencyContainer.IsCurrencyFull(type)
                )
        );

    /// <summary>True, with a box that says so, when a reward has no room.</summary>
    public static bool CheckAndPopupInventoryFull(CurrencyType costType, int itemID)
    {
        if (costType != CurrencyType.Item)
            return Items.RefusesRewardOverflow(costType);
        if (Design.GetData_Item(itemID) is not { } item)
            return false;

        Items.CheckMailOpenData(item, out var isFull, out var warning);
        if (isFull)
            Prompts.Notice(warning);
        return isFull;
    }

    public static void ReceiverResult(
        List<CostData> costs,
        List<ItemData> items,
        List<Shared.WingData> wings,
        List<RideData> rides,
        List<CostumeData> costumes,
        List<FairyData> fairyDatas,
        List<CostSet> uiResults,
        List<TalismanData> talismanDatas
    )
    {
        var (package, listed) = (_openPackage, _mailRecPopup);
        (_openPackage, _mailRecPopup) = (null, false);
        var opensOnScreen = package is { IsMailOpenType: not 0 };

        foreach (var item in items)
            XRLLog.Item(Design.GetData_Item(item.ZParamID), XRL_ACTION_MAIL_RECEIVE, item.ItemStack);
        new Grants(costs, items, wings, rides, costumes, fairyDatas).Apply(
            (_ID_XRL_Action_ID)Mail_Recv_ActionID,
            goodItemPopup: !opensOnScreen
        );

        if (opensOnScreen)
            Items.OpenRandomUI(package!.StartGrade, uiResults, items);
        else if (package is not null && talismanDatas.Count > 0)
            ShowContents()?.SetTalisman(talismanDatas);
        else if (package is not null)
            ShowContents()?.SetData(uiResults, items.Count > 0 ? items : null);
        else if (listed)
            WorldScreen.CreatePopup<MailReceiveResult>(Constants.DEPTH_MESSAGE_BOX)?.SetList(uiResults);
    }

    private static MessageBoxItemList? ShowContents() =>
        Prompts.ListItems(T_COMMON_NOTICE, T_WINDOW_RELIC_GET_ITEM, Constants.FX_UI_Antiquity_Open);

    /// <summary>Checks for room, and settles how the rewards will be shown.</summary>
    private static bool PrepareFor(List<CostSet> rewards)
    {
        (_mailRecPopup, _openPackage) = (false, null);
        if (
            rewards.Exists(reward =>
                CheckAndPopupInventoryFull(CurrencyContainer.ConvertToCurrencyType(reward), reward.Param)
            )
        )
            return false;

        _mailRecPopup = rewards.Count > 1;
        if (rewards is [var only] && CurrencyContainer.ConvertToCurrencyType(only) == CurrencyType.Item)
            _openPackage = Design.GetData_UnidentifiedItemInfo(only.Param);
        return true;
    }

    private static void Receive(
        MailEntry? mail,
        Action<long, Action?> request,
        Action<long> markReceived,
        Action? completed
    )
    {
        if (mail is null || !PrepareFor(mail.Rewards))
            return;

        request(
            mail.MailIdx,
            Prompts.Awaiting(() =>
            {
                markReceived(mail.MailIdx);
                RefreshBadgeAndButton(false);
                if (OpenWindow is not null)
                    completed?.Invoke();
                else if (completed is not null)
                    WorldScreen.Popup<RandomOpenUI>()?.HideCameraControlArea();
                LabelResult(T_WINDOW_MAIL_RECEIVE_RESULT_TITLE, T_WINDOW_MAIL_RECEIVE_RESULT_DESC);
            })
        );
    }

    private static void OnReceivedAll(bool fromServer, ErrorResult result, int received, int offered)
    {
        var isShort = result == ErrorResult.FAILED_ITEM_STORAGE_SHORTAGE;
        if (isShort ? received == 0 : result != ErrorResult.SUCCESS)
        {
            _mailRecPopup = false;
            if (isShort)
                Prompts.Notice(
                    Holdings.IsJewelBoxFull ? T_MESSAGE_BOX_FULLINVENTORY_JEWELLERY : T_SYSTEM_MESSAGE_FULLINVENTORY
                );
            else
                Logger.error(
                    fromServer ? "통합 우편 모두 받기 실패, errorResult:{0}" : "우편 모두 받기 실패, errorResult:{0}",
                    result
                );
            return;
        }

        LabelResult(
            T_WINDOW_MAIL_ALLRECEIVE_RESULT_TITLE,
            received == offered ? T_WINDOW_MAIL_ALLRECEIVE_RESULT_TEXT_1 : T_WINDOW_MAIL_ALLRECEIVE_RESULT_TEXT_2
        );
        if (fromServer)
            RequestGetServerMailList(RefreshUI);
        else
            RequestGetMailList(RefreshUI);
    }

    private static void LabelResult(_ID_TextTable title, _ID_TextTable text) =>
        WorldScreen.Popup<MailReceiveResult>()?.SetText(title.Text(), text.Text());
}
