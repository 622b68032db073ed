namespace ZV.UI;

/// <summary>The line that announces automatic play, and soon fades.</summary>
public sealed class WigQuestAutoPlayMessage() : Widget(UpdateType.Update)
{
    private const float MESSAGE_FADE_OUT_TIME = 0.35f;
    private const float ShowTime = 1;

    private Label _labelMessage = null!;
    private float _fadeOutDelay;
    private float _fadingTimer;

    public void Show(string msg)
    {
        this.SetShown(true);
        (_labelMessage.Text, _labelMessage.Alpha) = (msg, 1);
        (_fadeOutDelay, _fadingTimer) = (ShowTime, MESSAGE_FADE_OUT_TIME);
    }

    public void Hide() => (_fadeOutDelay, _fadingTimer) = (0, MESSAGE_FADE_OUT_TIME);

    public void _HideImmediately() => this.SetShown(false);

    public override void update(float elapsed_time)
    {
        if ((_fadeOutDelay -= elapsed_time) > 0)
            return;

        _fadingTimer -= elapsed_time;
        _labelMessage.Alpha = Maths.Clamp01(_fadingTimer / MESSAGE_FADE_OUT_TIME);
        if (_fadingTimer <= 0)
            _HideImmediately();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _HideImmediately();
    }
}
