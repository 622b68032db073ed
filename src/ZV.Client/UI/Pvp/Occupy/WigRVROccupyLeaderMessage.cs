/*
 * Shows an order together with its sound, and hides both after the configured time. The sound's
 * handle is kept so that a new order, or the hiding, can stop the one before; the banner starts
 * hidden.
 */
namespace ZV.UI;

/// <summary>The banner with the latest order of the realm's leader.</summary>
public sealed class WigRVROccupyLeaderMessage : Widget
{
    private Label _orderText = null!;

    [Runtime]
    private SoundHelper? _soundHelper;

    public void ShowMsg(string msg)
    {
        _orderText.Text = msg;
        this.SetShown(true);
        Postpone(Config.LeaderMessagePopup_RemainTime, HideMsg);
        _StopSound();
        _soundHelper = SoundHelper.startSound(Constants.OCCUPY_LEADEAR_ORDER_SOUND_NAME, Vector3.Zero);
    }

    public void HideMsg()
    {
        _orderText.Text = "";
        this.SetShown(false);
        _StopSound();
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
