namespace ZV.UI;

/// <summary>Tells where the crown is, and fades away after a while.</summary>
public sealed class WigArenaCrownMsg() : Widget(UpdateType.Update | UpdateType.WithAlwaysUpdate)
{
    private const float MsgFadeInTime = 0.4f;
    private const float MsgFadeOutTime = 0.2f;

    private Element _msgRoot = null!;
    private Label _msgLabel = null!;
    private float _timer;

    public void ShowMsg(string msg, float duration)
    {
        _msgRoot.SetShown(true);
        (_msgLabel.Text, _msgRoot.Alpha, _timer) = (msg, 0, duration);
        AlphaTween.Begin(_msgRoot.SceneObject, MsgFadeInTime, 1).Finished = null;
    }

    public override void update(float elapsed_time)
    {
        if (_timer > 0 && (_timer -= elapsed_time) <= 0)
            AlphaTween.Begin(_msgRoot.SceneObject, MsgFadeOutTime, 0).Finished = () => _msgRoot.SetShown(false);
    }
}
