namespace ZV.UI;

/// <summary>Tells that the fight is paused until a fighter has reconnected.</summary>
public sealed class WigDeathmatchDisconnect() : Widget(UpdateType.Update)
{
    private Label _disconnectCountLabel = null!;
    private Label _remainTimeLabel = null!;
    private SecondsCountdown _remainTime;

    public void Show(int disconnectCount, int waitTime)
    {
        this.SetShown(true);
        _disconnectCountLabel.Text = T_COMMON_RECONNECTION_PAUSE.Text(disconnectCount, Config.MaxReconnectionTryCount);
        _remainTime = new(waitTime);
    }

    public void Hide() => this.SetShown(false);

    public override void update(float elapsed_time)
    {
        if (_remainTime.Tick(elapsed_time))
            _remainTimeLabel.Text = Utility.GetRemainTime(_remainTime.Seconds);
        _remainTimeLabel.Enabled = !_remainTime.IsOver;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Hide();
    }
}
