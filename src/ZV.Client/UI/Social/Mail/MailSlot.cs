/*
 * Shows one mail, from either the player's own or the server's container, and collects its
 * rewards. Draw finds the mail and Show fills the row, ending in ShowState, which sets everything
 * that depends on whether the mail is open, taken or expired. From then on lateUpdate counts the
 * time down and the answer to a collect request marks the mail as taken; both go back through
 * ShowState.
 */
using Shared;

namespace ZV.UI;

/// <summary>One mail: what it says, what it holds, how long it keeps, and the button that collects it.</summary>
public sealed class MailSlot() : RecordCell<MailCellData>(UpdateType.LateUpdate)
{
    private Picture LetterIconTexture = null!;
    private Label MailTypeLabel = null!;
    private Label CostInfoLabel = null!;
    private Label RemainTimeLabel = null!;
    private ItemSlot _costSlot = null!;
    private SceneObject MoreObj = null!;
    private Label MoreLabel = null!;
    private SceneObject ReceiveButton = null!;
    private Label ButtonLabel = null!;
    private SceneObject Dim = null!;

    private MailEntry? _mail;
    private Data_PostInfo? _post;
    private bool _isOpen;
    private bool _timeOver;
    private int _shownTime;

    /// <summary>
    /// Follows _isOpen, so that flag has to be set before ShowState draws the icon.
    /// </summary>
    private string LetterIcon => (_isOpen ? _post?.Icon_O : _post?.Icon_N) ?? "";
    private string PostTitle => StringTable.GetString(_post?.PostTitle ?? (int)T_POST_TITLE_16);

    public override void lateUpdate(float elapsed_time)
    {
        // Passes over a row without a mail, a mail without a time limit, and one already taken or
        // expired.
        if (_mail is not { NoTimeLimit: false } mail || _isOpen || _timeOver)
            return;

        if (mail.RemainTime < 1)
        {
            // Setting the flag makes the check above stop later calls, so the expiry is handled
            // once.
            _timeOver = true;
            ShowState();
            Logic.Mail.RefreshBadgeAndButton(false);
        }
        else if (mail.RemainTime != _shownTime)
        {
            ShowTime(mail);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        MoreObj.OnTap(ShowCostInfo, offset: false);
        ReceiveButton.OnTap(OnTouchReceiveButton);
    }

    protected override void Draw(MailCellData cell)
    {
        // The flag decides which container is searched, so the index alone does not identify a
        // mail.
        if (cell.isServerMail && Me.MailContainer.GetServerMail(cell.MailIndex) is { Data: var notice } serverMail)
            Show(serverMail, notice.PostInfoZParamID, notice.Title, notice.Message);
        else if (!cell.isServerMail && Me.MailContainer.GetMail(cell.MailIndex) is { Data: var letter } mail)
            Show(mail, letter.PostInfoZParamID, letter.Title, letter.Message);
    }

    private void Show(MailEntry mail, int postID, string title, string message)
    {
        (_mail, _post) = (mail, Design.GetData_PostInfo(postID));
        _isOpen = mail.RemoveReason == MailRemoveReason.Receive;
        _timeOver = mail.RemoveReason == MailRemoveReason.TimeOver;

        var holdsSeveral = mail.Rewards.Count > 1;
        // The mail's own title comes first. Without one, several rewards get the general title and
        // a single reward the title of its post entry.
        var standardTitle = holdsSeveral ? T_POST_TITLE_16.Text() : PostTitle;
        MailTypeLabel.Text = string.IsNullOrEmpty(title) ? standardTitle : title;
        CostInfoLabel.Text = string.IsNullOrEmpty(message) ? Describe(mail.Rewards) : message;
        ShowReward(mail.Rewards.FirstOrDefault());
        MoreObj.SetActive(holdsSeveral);
        // With four rewards the slot shows the first and this reads +3. With one or none, MoreObj
        // is hidden.
        MoreLabel.Text = $"+{mail.Rewards.Count - 1}";
        ShowState();
    }

    /// <summary>
    /// Only a mail with exactly one reward and a post entry gets a text with name and amount; none,
    /// several or a missing entry give the default text.
    /// </summary>
    private string Describe(List<CostSet> rewards) =>
        rewards is [var reward] && _post is not null
            ? StringTable.GetString(
                _post.PostDesc,
                GoodsLook.Of(CurrencyContainer.ConvertToCurrencyType(reward), reward.Param)?.Name,
                Formats.Grouped(reward.Amount)
            )
            : T_POST_DESC_DEFAULT.Text();

    private void ShowReward(CostSet? reward)
    {
        // Rows are reused, so without this a mail that holds nothing would keep the goods of the
        // one before.
        _costSlot.EmptySlot();
        if (reward is not null)
            _costSlot.ShowGoods(CurrencyContainer.ConvertToCurrencyType(reward), reward.Param, reward.Amount);
        _costSlot.SetCallbackWhenTouch((ItemSlot _) => ShowCostInfo());
    }

    private void ShowState()
    {
        var isOver = _isOpen || _timeOver;
        LetterIconTexture.ShowIcon(LetterIcon);
        // For a mail that is both taken and expired, being taken is the reason given, as it is on
        // the button label below.
        ReceiveButton.SetUsable(!isOver, why: _isOpen ? T_REFUSED_TAKEN : T_REFUSED_EXPIRED);
        Dim.SetActive(isOver);
        ButtonLabel.Text = (
            _isOpen ? T_WINDOW_MAIL_BUTTON_COMPLETE
            : _timeOver ? T_WINDOW_MAIL_BUTTON_TIMEOVER
            : T_WINDOW_MAIL_BUTTON_RECEIVE
        ).Text();
        RemainTimeLabel.SetShown(!isOver);
        // Each caller has set or checked _mail before it comes here, so it is not null.
        ShowTime(_mail!);
    }

    private void ShowTime(MailEntry mail)
    {
        _shownTime = mail.RemainTime;
        RemainTimeLabel.Text = mail.NoTimeLimit ? T_WINDOW_MAIL_NO_TIME.Text() : Utility.GetRemainTime(mail.RemainTime);
    }

    private void OnTouchReceiveButton()
    {
        // The local mail stays with this request, while _mail may point to another by the time
        // Received runs and compares them.
        if (_isOpen || _mail is not { } mail)
            return;

        Logic.Mail.Mail_Recv_ActionID = mail.Action_ID;
        // Server mail is collected by a request of its own; the type of the entry decides which
        // one is sent.
        if (mail is ServerMailData)
            Logic.Mail.ReqReceiveServerMail(mail.MailIdx, Received);
        else
            Logic.Mail.ReqReceiveMail(mail.MailIdx, Received);

        void Received()
        {
            SoundHelper.startSound(Constants.MAIL_RECEIVE_SOUND);
            // New mail, or another tab, may have moved it to another row while the answer was on its way.
            if (_mail != mail)
            {
                Logic.Mail.RefreshUI();
                return;
            }

            _isOpen = true;
            ShowState();
        }
    }

    private void ShowCostInfo()
    {
        if (_mail is { Rewards: { } rewards })
            ItemHelper.ExplainParcel(rewards, LetterIcon, PostTitle);
    }
}
