/*
 * Lets the caller choose which payment buttons are offered and lays out the grid again afterwards,
 * while the close button does the same as the back button.
 */
namespace ZV.UI;

/// <summary>Offers two ways to pay: button 1 for diamonds, button 2 for tribute points.</summary>
public sealed class MessageBoxUseCost2 : MessageBox
{
    private SceneObject _tributeButton = null!;
    private SceneObject _diaButton = null!;
    private SceneObject _closeButton = null!;

    public void SetButtonState(bool tributeButtonState, bool diaButtonState)
    {
        _tributeButton.SetActive(tributeButtonState);
        _diaButton.SetActive(diaButtonState);
        // Runs after both buttons are switched, so that the grid arranges the final set.
        _buttonGrid?.Reposition();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _closeButton.OnTap(() => OnTouchBackButton());
    }
}
