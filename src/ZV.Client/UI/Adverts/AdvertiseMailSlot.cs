using Shared;

namespace ZV.UI;

/// <summary>A letter whose reward comes with watching an advert.</summary>
public sealed class AdvertiseMailSlot() : RecordCell<AdvertiseMailCellData>(UpdateType.LateUpdate)
{
    private Picture LetterIconTexture = null!;
    private Label TitleLabel = null!;
    private Label RewardInfoLabel = null!;
    private Label ReceiveButtonLabel = null!;
    private SceneObject ReceiveButton = null!;
    private SceneObject ReceiveButtonIcon = null!;
    private ItemSlot _costSlot = null!;
    private AdvertiseMailData? _advertiseMailData;
    private (int Watched, int Wait, bool IsLoaded)? _shown;

    private Data_PostInfo Letter => Design.GetData_PostInfo(_advertiseMailData?.PostInfoZParamID ?? 0) ?? new();

    public override void lateUpdate(float elapsed_time)
    {
        if (_advertiseMailData?.advertiseData is not { } advert)
            return;

        var now = (advert.curCount, advert.remainTime, AdManager.Instance.IsLoadedAd());
        if (now == _shown)
            return;

        _shown = now;
        var isReady = Logic.AdReward.CanWatch(advert);
        ReceiveButtonIcon.SetActive(isReady);
        ReceiveButtonLabel.Show(Logic.AdReward.RefusalOf(advert));
        ReceiveButton.SetUsable(isReady, why: T_REFUSED_ADVERT);
        LetterIconTexture.ShowIcon(isReady ? Letter.Icon_O : Letter.Icon_N);
    }

    public void ShowCostInfo()
    {
        if (_advertiseMailData is { Rewards: { } rewards } mail)
            ItemHelper.ExplainParcel(
                rewards,
                mail.advertiseData.remainTime < 1 ? Letter.Icon_O : Letter.Icon_N,
                TitleLabel.Text
            );
    }

    public void OnTouchReceiveButton()
    {
        if (_advertiseMailData is not { advertiseData.remainTime: < 1 } mail)
            return;

        Logic.Mail.ReqReceiveAdvertiseMail(
            mail.PostInfoZParamID,
            updated =>
            {
                mail.advertiseData = updated;
                SoundHelper.startSound(Constants.MAIL_RECEIVE_SOUND, Vector3.Zero);
            }
        );
    }

    protected override void Draw(AdvertiseMailCellData record)
    {
        (_advertiseMailData, _shown) = (Me.MailContainer.GetAdvertiseMail(record.advertisZparamID), null);
        if (_advertiseMailData is null)
            return;

        if (!AdManager.Instance.IsLoadedAd())
            AdManager.Instance.LoadAd();
        (TitleLabel.Text, RewardInfoLabel.Text) = (
            StringTable.GetString(Letter.PostTitle),
            StringTable.GetString(Letter.PostDesc)
        );
        if (_advertiseMailData.Rewards is [var first, ..])
            _costSlot.ShowGoods(CurrencyContainer.ConvertToCurrencyType(first), first.Param, first.Amount);
        _costSlot.SetCallbackWhenTouch((ItemSlot _) => ShowCostInfo());
        lateUpdate(0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        ReceiveButton.OnTap(OnTouchReceiveButton);
    }
}
