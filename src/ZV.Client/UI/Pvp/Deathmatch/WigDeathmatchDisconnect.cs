namespace ZV.UI;

/// <summary>Tells that the fight is paused until a fighter has reconnected.</summary>
public sealed class WigDeathmatchDisconnect() : Widget(UpdateType.Update)
{
    private Label _disconnectCountLabel = null!;
    private Label _remainTimeLabel = null!;
    private float _remainTime;

    public void Show(int disconnectCount, int waitTime)
    {
        this.SetShown(true);
        _disconnectCountLabel.Text = T_COMMON_RECONNECTION_PAUSE.Text(disconnectCount, Config.MaxReconnectionTryCount);
        _remainTime = waitTime;
    }

    public void Hide() => this.SetShown(false);

    public override void update(float elapsed_time)
    {
        _remainTimeLabel.Enabled = _remainTime > 0;
        _remainTime = Math.Max(0, _remainTime - elapsed_time);
        _remainTimeLabel.Text = Utility.GetRemainTime(_remainTime);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Hide();
    }
}
