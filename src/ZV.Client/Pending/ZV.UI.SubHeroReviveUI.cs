/*
 * Revive prompt showing a cost. setButtonInfo covers one ButtonType per call, so Revive and Cancel
 * are wired separately.
 */
namespace ZV.UI;

public class SubHeroReviveUI : Widget
{
    public enum ButtonType
    {
        Revive,
        Cancel,
    }

    public void init(CurrencyType currencyType, int amount, string desc, bool costCheck) => NotBuilt.Call();

    public void setButtonInfo(ButtonType type, Action? callback) => NotBuilt.Call();
}
