namespace ZV.UI;

/// <summary>
/// The mailbox, with a tab each for the hero's, the account's and the server's mail. The controller fills it.
/// </summary>
public sealed class WinMail() : WindowBase(ID), IWindow
{
    private const float TEXT_EMPTY_NORMAL_Y_POS = -18;
    private const float TEXT_EMPTY_ADVERTIS_EXIST_Y_POS = -50;

    private SceneObject _tabHero = null!;
    private SceneObject _tabAccount = null!;
    private SceneObject _tabServer = null!;
    private SceneObject AllReceiveButton = null!;
    private UIReuseGrid MailSlotGrid = null!;
    private UIReuseGrid AdvertiseMailSlotGrid = null!;
    private UIReuseGrid WithAdMailSlotGrid = null!;
    private SceneObject WithAdvertiseMailData = null!;
    private SceneObject WithoutAdvertiseMailData = null!;
    private SceneObject TextEmpty = null!;
    private Label LabelCount = null!;
    private BadgeItem BadgePersonal = null!;
    private BadgeItem BadgeAccount = null!;
    private BadgeItem BadgeServer = null!;

    public static WinID ID => WinID.Mail;

    public MailType CurrentTab { get; private set; }

    public void SelectTab(MailType tab)
    {
        if (tab == CurrentTab)
            return;

        CurrentTab = tab;
        Logic.Mail.RefreshUI();
    }

    public void ClearAllCell()
    {
        MailSlotGrid.Rewind();
        AdvertiseMailSlotGrid.Rewind();
        WithAdMailSlotGrid.Rewind();
    }

    public void AddMailList(List<MailData> mails) => Fill(MailSlotGrid, mails);

    public void AddServerMailList(List<ServerMailData> mails) => Fill(MailSlotGrid, mails);

    public void AddAdvertiseMailList(List<Shared.AdvertiseMailData> adverts, List<MailData> mails)
    {
        AdvertiseMailSlotGrid.SetItems(
            adverts.Select(advert => new AdvertiseMailCellData { advertisZparamID = advert.PostInfoZParamID })
        );
        Fill(WithAdMailSlotGrid, mails);
    }

    public void UIRefresh()
    {
        var hasAdverts = AdvertiseMailSlotGrid.MaxCellData > 0;
        WithAdvertiseMailData.ShowInsteadOf(WithoutAdvertiseMailData, hasAdverts);
        TextEmpty.Transform.SetLocalPositionY(hasAdverts ? TEXT_EMPTY_ADVERTIS_EXIST_Y_POS : TEXT_EMPTY_NORMAL_Y_POS);
    }

    public void RefreshRemainCount() =>
        LabelCount.Text = T_POST_DESC_KEEP_GUIDE.Text(Me.MailContainer.GetMailCount(CurrentTab));

    public void ButtonEnable(bool enable) =>
        AllReceiveButton.SetUsable(enable, ButtonFace.Accent, why: T_REFUSED_NOTHING_TO_TAKE);

    public void SetBadgePersonal(BadgeState state) => BadgePersonal.SetBadge(state);

    public void SetBadgeAccount(BadgeState state) => BadgeAccount.SetBadge(state);

    public void SetBadgeServerMail(BadgeState state) => BadgeServer.SetBadge(state);

    public void OnTouchAllReceiveButton()
    {
        Logic.Mail.Mail_Recv_ActionID = (int)XRL_ACTION_MAIL_RECEIVE;
        Logic.Mail.ReqReceiveMail_All(CurrentTab);
    }

    public override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Logic.Mail.OpenWinMail();
    }

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        Logic.Mail.OpenMailWindow = false;
        ClearAllCell();
        WorldScreen.QuickSlotBar?.RefreshIconAndStack();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tabHero.HookTab(() => SelectTab(MailType.Hero));
        _tabAccount.HookTab(() => SelectTab(MailType.Account));
        _tabServer.HookTab(() => SelectTab(MailType.Server));
        AllReceiveButton.OnTap(OnTouchAllReceiveButton);
    }

    private void Fill(UIReuseGrid grid, IReadOnlyList<MailEntry> mails)
    {
        grid.SetItems(
            mails.Select(mail => new MailCellData { MailIndex = mail.MailIdx, isServerMail = mail is ServerMailData })
        );
        TextEmpty.SetActive(mails.Count == 0);
        RefreshRemainCount();
    }
}
