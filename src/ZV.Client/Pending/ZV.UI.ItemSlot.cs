/*
 * Displays an item, a currency or an empty slot.
 */
namespace ZV.UI;

public class ItemSlot : Widget
{
    /// <summary>
    /// Receives the touched slot itself, so one handler can serve many slots.
    /// </summary>
    public Action<ItemSlot>? _callbackWhenTouch;

    public void EmptySlot() => NotBuilt.Call();

    public void SetInfo(Data_Item itemData, int amount, int enchantLv, int extraLevel, bool grayIcon) =>
        NotBuilt.Call();

    /// <summary>
    /// The two-argument form is for currency; items need all five arguments.
    /// </summary>
    public void SetInfo(CurrencyType currencyType, int amount) => NotBuilt.Call();

    public void SetIcon(string iconName, bool grayIcon) => NotBuilt.Call();

    public void SetGrade(int grade, int subGrade) => NotBuilt.Call();
}
