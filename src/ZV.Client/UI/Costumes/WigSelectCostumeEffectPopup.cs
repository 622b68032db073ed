/*
 * Shows a message at a given position until the shield behind it is tapped or the window closes.
 * Calling Show while it is open moves it and replaces the text.
 */
namespace ZV.UI;

/// <summary>A bubble that says what unlocks a costume's effect.</summary>
public sealed class WigSelectCostumeEffectPopup : Widget
{
    private SceneObject _backshield = null!;
    private Transform _popup = null!;
    private Label _lblMsg = null!;

    public void Show(Vector3 position, string msg)
    {
        this.SetShown(true);
        (_popup.Position, _lblMsg.Text) = (position, msg);
    }

    public override void OnCloseWindowDone() => this.SetShown(false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _backshield.OnTap(() => this.SetShown(false), offset: false);
    }
}
