/*
 * ShowPopup puts finished text at a position given in the same space as the popup root's Position,
 * and a tap on the closing area or the window's closing hides it again.
 */
namespace ZV.UI;

/// <summary>A bubble that says what unlocks a wing's stat.</summary>
public sealed class WigWingInfoPopup : Widget
{
    private Transform _popupRoot = null!;
    private Label _popupLabel = null!;
    private SceneObject _closePopupArea = null!;

    public void ShowPopup(string text, Vector3 position)
    {
        this.SetShown(true);
        (_popupLabel.Text, _popupRoot.Position) = (text, position);
    }

    public override void OnCloseWindowDone() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _closePopupArea.OnTap(OnCloseWindowDone, offset: false);
    }
}
