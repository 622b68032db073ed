/*
 * Shows a price and a question with two buttons, and closes after a tap on either. A caller fills
 * it through an init overload and hands in handlers through setButtonInfo. The taps read those
 * handlers when they happen, so handlers may be set or replaced after creation.
 */
namespace ZV.UI;

/// <summary>Asks whether to pay for a sub hero's revival.</summary>
public sealed class SubHeroReviveUI : OneTimePopup, IBackShieldHelper
{
    private Label costLabel = null!;
    private Picture costIcon = null!;
    private Label labelDesc = null!;
    private Table costTable = null!;
    private SceneObject m_btnRevive = null!;
    private SceneObject m_btnNo = null!;
    private Action? _reviveTouchAction;
    private Action? _noTouchAction;

    /// <param name="desc">May name the currency as {0}.</param>
    public void init(CurrencyType currencyType, int amount, string desc, bool costCheck)
    {
        init(Logic.Shop.getCurrencyIconName(currencyType), amount, desc.Replace("{0}", Names.Currency(currencyType)));
        // Without the check, the button's state and the price's colour stay as they were.
        if (!costCheck)
            return;

        var canPay = Holdings.Of(currencyType) >= amount;
        m_btnRevive.SetUsable(canPay, why: T_MESSAGE_BOX_NOT_ENOUGH_MONEY);
        SetCostTextColor(Formats.MetColor(canPay));
    }

    public void init(string textureName, int amount, string desc)
    {
        costIcon.ShowIcon(textureName);
        (costLabel.Text, labelDesc.Text) = (Formats.Grouped(amount), desc);
        costTable.Reposition();
    }

    /// <summary>
    /// The conditional ref picks the field to write. Passing null clears it, and that button then
    /// only closes the popup.
    /// </summary>
    public void setButtonInfo(bool reviveButton, Action? clicked) =>
        (reviveButton ? ref _reviveTouchAction : ref _noTouchAction) = clicked;

    public void SetCostTextColor(Color color) => costLabel.Color = color;

    public UIBackShield.DisplayInfo? GetDisplayInfo() => new() { Depth = this.PanelDepth, AlphaZero = true };

    protected override void OnCreate()
    {
        base.OnCreate();
        // Adding delegates skips a null handler, so Close runs alone or after the handler.
        m_btnRevive.OnTap(() => (_reviveTouchAction + Close)());
        m_btnNo.OnTap(() => (_noTouchAction + Close)());
    }
}
