/*
 * Forwards quest-helper effects, layout and icon calls to NotBuilt, and holds the grid reference
 * itself.
 */
namespace ZV.UI;

public class WigMainHelper : Widget
{
    /// <summary>
    /// Declared non-null but starts null; null! only silences the compiler, so assign it before
    /// use.
    /// </summary>
    public Grid helperGrid = null!;

    public void ShowProgressLoopFX(Predicate<HelperCard_Quest> condition) => NotBuilt.Call();

    public void HideProgressLoopFXAll() => NotBuilt.Call();

    /// <summary>
    /// As a const it is copied into calling assemblies, which need a rebuild if it changes.
    /// </summary>
    public const string FOLD = "fold";

    public bool FindCompleteQuest() => NotBuilt.Value<bool>();

    public void Reposition(bool now) => NotBuilt.Call();

    public void SetAchieveIcon(bool shown) => NotBuilt.Call();
}
