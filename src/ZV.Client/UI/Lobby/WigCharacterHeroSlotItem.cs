/*
 * Switches a class button between its locked and unlocked pictures and shows its selection mark.
 * SetLocked also records the state, because GetFxPivot searches only the picture that is showing.
 */
namespace ZV.UI;

/// <summary>One class button of the lobby.</summary>
public sealed class WigCharacterHeroSlotItem : Widget
{
    private const string PIVOT_TARGET_NAME = "imgBack";

    private SceneObject _lockState = null!;
    private SceneObject _unlockState = null!;
    private SceneObject _selectState = null!;
    private bool _isLock = true;

    public void SetSelected(bool selected) => _selectState.SetActive(selected);

    public void SetLocked(bool locked)
    {
        _isLock = locked;
        _lockState.ShowInsteadOf(_unlockState, locked);
    }

    /// <summary>
    /// Gives null if that picture has no such child or the child has no Element.
    /// </summary>
    public Element? GetFxPivot() =>
        (_isLock ? _lockState : _unlockState).Transform.FindInTree(PIVOT_TARGET_NAME)?.GetComponent<Element>();
}
