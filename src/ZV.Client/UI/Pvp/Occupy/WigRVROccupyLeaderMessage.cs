namespace ZV.UI;

/// <summary>The banner with the latest order of the realm's leader.</summary>
public sealed class WigRVROccupyLeaderMessage() : Widget(UpdateType.Update)
{
    private Label _orderText = null!;
    private float _msgTimer;

    [Runtime]
    private SoundHelper? _soundHelper;

    public void ShowMsg(string msg)
    {
        (_msgTimer, _orderText.Text) = (0, msg);
        this.SetShown(true);
        _StopSound();
        _soundHelper = SoundHelper.startSound(Constants.OCCUPY_LEADEAR_ORDER_SOUND_NAME, Vector3.Zero);
    }

    public void HideMsg()
    {
        _orderText.Text = "";
        this.SetShown(false);
        _StopSound();
    }

    public override void update(float elapsed_time)
    {
        if (
            _msgTimer < Config.LeaderMessagePopup_RemainTime
            && (_msgTimer += elapsed_time) >= Config.LeaderMessagePopup_RemainTime
        )
            HideMsg();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HideMsg();
    }

    private void _StopSound()
    {
        _soundHelper.OrNull()?.stop();
        _soundHelper = null;
    }
}
