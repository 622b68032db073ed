using static ZV.InPlay;

namespace ZV.UI;

/// <summary>The mailbox, with a tab each for the hero's, the account's and the server's mail. The controller fills it.</summary>
public sealed class WinMail() : WindowBase(WinID.Mail)
{
    private const float TEXT_EMPTY_NORMAL_Y_POS = -18;
    private const float TEXT_EMPTY_ADVERTIS_EXIST_Y_POS = -50;

    private SceneObject _tabHero = null!;
    private SceneObject _tabAccount = null!;
    private SceneObject _tabServer = null!;
    private SceneObject _allReceiveButton = null!;
    private UIReuseGrid _mailSlotGrid = null!;
    private UIReuseGrid _advertiseMailSlotGrid = null!;
    private UIReuseGrid _withAdMailSlotGrid = null!;
    private SceneObject _withAdvertiseMailData = null!;
    private SceneObject _withoutAdvertiseMailData = null!;
    private SceneObject _textEmpty = null!;
    private Label _labelCount = null!;
    private BadgeItem _badgePersonal = null!;
    private BadgeItem _badgeAccount = null!;
    private BadgeItem _badgeServer = null!;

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
        _mailSlotGrid.Rewind();
        _advertiseMailSlotGrid.Rewind();
        _withAdMailSlotGrid.Rewind();
    }

    public void AddMailList(List<MailData> mails) => Fill(_mailSlotGrid, mails);

    public void AddServerMailList(List<ServerMailData> mails) => Fill(_mailSlotGrid, mails);

    public void AddAdvertiseMailList(List<Shared.AdvertiseMailData> adverts, List<MailData> mails)
    {
        _advertiseMailSlotGrid.SetItems(
            adverts.Select(
                (advert, i) => new AdvertiseMailCellData { Index = i, advertisZparamID = advert.PostInfoZParamID }
            )
        );
        Fill(_withAdMailSlotGrid, mails);
    }

    public void UIRefresh()
    {
        bool hasAdverts = _advertiseMailSlotGrid.MaxCellData > 0;
        _withAdvertiseMailData.SetActive(hasAdverts);
        _withoutAdvertiseMailData.SetActive(!hasAdverts);
        _textEmpty.Transform.LocalPosition = _textEmpty.Transform.LocalPosition with
        {
            Y = hasAdverts ? TEXT_EMPTY_ADVERTIS_EXIST_Y_POS : TEXT_EMPTY_NORMAL_Y_POS,
        };
    }

    public void RefreshRemainCount() =>
        _labelCount.Text = StringTable.GetString(T_POST_DESC_KEEP_GUIDE, Me.MailContainer.GetMailCount(CurrentTab));

    public void ButtonEnable(bool enable) => _allReceiveButton.SetInviting(enable);

    public void SetBadgePersonal(BadgeState state) => _badgePersonal.SetBadge(state);

    public void SetBadgeAccount(BadgeState state) => _badgeAccount.SetBadge(state);

    public void SetBadgeServerMail(BadgeState state) => _badgeServer.SetBadge(state);

    public void OnTouchAllReceiveButton()
    {
        Logic.Mail.Mail_Recv_ActionID = (int)_ID_XRL_Action_ID.XRL_ACTION_MAIL_RECEIVE;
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
        WorldScreen.Widget<WigItemQuickslot>()?.RefreshIconAndStack();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tabHero.OnTabChosen(() => SelectTab(MailType.Hero));
        _tabAccount.OnTabChosen(() => SelectTab(MailType.Account));
        _tabServer.OnTabChosen(() => SelectTab(MailType.Server));
        _allReceiveButton.OnTap(OnTouchAllReceiveButton);
    }

    private void Fill(UIReuseGrid grid, IReadOnlyList<MailEntry> mails)
    {
        grid.SetItems(
            mails.Select(
                (mail, i) =>
                    new MailCellData
                    {
                        Index = i,
                        MailIndex = mail.MailIdx,
                        isServerMail = mail is ServerMailData,
                    }
            )
        );
        _textEmpty.SetActive(mails.Count == 0);
        RefreshRemainCount();
    }
}
