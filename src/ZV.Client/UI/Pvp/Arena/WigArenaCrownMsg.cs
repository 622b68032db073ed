/*
 * Fades a message in and, after a wait, out again; ShowMsg starts the chain and FadeOut ends it by
 * hiding the root.
 */
namespace ZV.UI;

/// <summary>Tells where the crown is, and fades away after a while.</summary>
public sealed class WigArenaCrownMsg : Widget
{
    private const float MsgFadeInTime = 0.4f;
    private const float MsgFadeOutTime = 0.2f;

    private Element _msgRoot = null!;
    private Label _msgLabel = null!;

    public void ShowMsg(string msg, float duration)
    {
        _msgRoot.SetShown(true);
        (_msgLabel.Text, _msgRoot.Alpha) = (msg, 0);
        AlphaTween.Begin(_msgRoot.SceneObject, MsgFadeInTime, 1).Finished = null;
        // The wait starts together with the fade-in, so the duration includes the time of that
        // fade.
        Postpone(duration, FadeOut);
    }

    private void FadeOut() =>
        AlphaTween.Begin(_msgRoot.SceneObject, MsgFadeOutTime, 0).Finished = () => _msgRoot.SetShown(false);
}
