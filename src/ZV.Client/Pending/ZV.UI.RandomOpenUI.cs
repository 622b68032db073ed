/*
 * Shows the results of a random opening and can offer to repeat it.
 */
namespace ZV.UI;

public class RandomOpenUI : Widget
{
    public bool _isShop;

    public void ActiveForPowerSaveMode(bool active) => NotBuilt.Call();

    /// <summary>
    /// The popup callback receives two Actions of its own, unlike reqAgain, which takes nothing.
    /// Any of the three may be null.
    /// </summary>
    public void SetAgainCallback(
        Action<SceneObject>? checkAgainButton,
        Action<Action, Action>? setAgainPopup,
        Action? reqAgain
    ) => NotBuilt.Call();

    public void Open(List<Shared.CostSet> uiResults, List<Shared.ItemData>? updateItems, int startGrade) =>
        NotBuilt.Call();

    public void Close() => NotBuilt.Call();

    /// <summary>
    /// Static, so it can be read without holding an instance.
    /// </summary>
    public static bool IsOpen => NotBuilt.Value<bool>();

    public void HideCameraControlArea() => NotBuilt.Call();
}
