/*
 * Forwards dungeon corner setup and exit button calls to NotBuilt, storing only one flag itself.
 */
namespace ZV.UI;

public class WigRightTopDungeon : Widget
{
    public void SetCutscenePlaying(bool playing) => NotBuilt.Call();

    /// <summary>
    /// Differs from exitRequesting only in case: this one asks NotBuilt, while the other reads its
    /// own stored value.
    /// </summary>
    public bool ExitRequesting => NotBuilt.Value<bool>();

    public void Init(bool limitEnterCount, int currentCurrencyAmount, CurrencyType type, bool partyDungeon) =>
        NotBuilt.Call();

    public bool exitRequesting { get; set; }

    public void SetExitConfirmAction(Action? action) => NotBuilt.Call();

    public void SetExitButtonState(bool enabled) => NotBuilt.Call();

    public void SetButton_InfinityTowerMode() => NotBuilt.Call();
}
