/*
 * Lets the player type an amount on buttons and hands it to a callback on OK. The opener sets the
 * texts, the item to show, the highest amount and the callback. Keys and buttons all go through
 * SetAmount, which keeps the label and the OK button in step with the number. Closing resets the
 * amount and the maximum, but not the callback, the texts or the item, so each opener has to set
 * its own.
 */
namespace ZV.UI;

/// <summary>A number pad for choosing how many of something.</summary>
public sealed class WinAmountSelector() : WindowBase(ID), IWindow
{
    public const int DEFAULT_AMOUNT_MAX = 99999999;

    private const float SlotScale = 0.9f;

    /// <summary>
    /// Each entry is both the end of a button's name and the text that is appended to the amount.
    /// </summary>
    private static readonly string[] _digitKeys = ["1", "2", "3", "4", "5", "6", "7", "8", "9", "0", "00", "000"];

    private Label _labelTitle = null!;
    private Label _labelSelectAmount = null!;
    private Label _labelAmount = null!;
    private Label _labelMainGuide = null!;
    private Label _labelSubGuide = null!;
    private Label _destItemName = null!;
    private Transform _itemSlotTr = null!;

    [Runtime]
    private ItemSlot _destItemSlot = null!;

    [Runtime]
    private ButtonHandler _okButton = null!;
    private Item? _destItem;
    private Action<int>? _callbackTouchOK;
    private int _max = DEFAULT_AMOUNT_MAX;
    private int _amount;

    public static WinID ID => WinID.AmountSelector;

    protected override bool DimsScreen => true;

    public void SetTitle(string title, string mainGuide, string subGuide, string selectAmount)
    {
        _labelTitle.Text = title;
        _labelMainGuide.Text = mainGuide;
        _labelSubGuide.Text = subGuide;
        _labelSelectAmount.Text = selectAmount;
    }

    public void SetMaxValue(int max)
    {
        // With a maximum of 1 there is nothing to choose, so 1 is entered already. Otherwise the
        // amount stays as it is.
        _max = max;
        SetAmount(max == 1 ? 1 : _amount);
    }

    /// <summary>
    /// Does not compare with the maximum; the digit keys and the Max button do that themselves. An
    /// amount of 0 greys the OK button.
    /// </summary>
    public void SetAmount(int amount)
    {
        _amount = amount;
        _labelAmount.Text = $"{amount}";
        _okButton.SetUsable(amount != 0, why: T_REFUSED_NO_AMOUNT);
    }

    public void SetItemInfo(Item destItem) => SetItemInfo(destItem, destItem.ItemStack);

    public void SetItemInfo(Item destItem, int itemStack)
    {
        // Kept for the tribute callback, which passes the item on.
        _destItem = destItem;
        // Other kinds of item show no levels, and the check for the highest enchantment is then
        // skipped.
        var hasLevels = destItem.IsEquipment || destItem.IsJewel;
        _destItemName.ShowName(destItem.Data);
        _destItemSlot.EmptySlot();
        _destItemSlot.SetInfo(
            destItem.Idx,
            destItem.SubGrade,
            destItem.Data,
            itemStack,
            hasLevels ? destItem.EnchantLV : 0,
            hasLevels ? destItem.ExtraLevel : 0,
            hasLevels && ItemHelper.IsEnchantMax(destItem)
        );
    }

    /// <summary>
    /// Works from item data alone and leaves _destItem unchanged, so the tribute callback needs one
    /// of the overloads that take an owned item.
    /// </summary>
    public void SetItemInfo(Data_Item destItem, int amount)
    {
        _destItemName.ShowName(destItem);
        _destItemSlot.EmptySlot();
        _destItemSlot.SetInfo(destItem, amount);
    }

    /// <summary>
    /// There is one callback, so this and the tribute variant replace each other.
    /// </summary>
    public void SetCallbackTouchOK(Action<int>? callback) => _callbackTouchOK = callback;

    /// <summary>In place of the plain callback: one that is also given the owned item.</summary>
    public void SetCallbackGuildTributeTouchOK(Action<Item, int>? callback) =>
        _callbackTouchOK = amount => callback?.Invoke(_destItem!, amount);

    public override void OnCloseWindowDone()
    {
        base.OnCloseWindowDone();
        _max = DEFAULT_AMOUNT_MAX;
        SetAmount(0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _destItemSlot = ItemHelper.CreateItemSlot(_itemSlotTr, SlotScale);
        // Digits are appended as text: 5 and then 000 gives 5000, while 0 and then 00 stays 0. The
        // text is parsed as a long because 99999999 followed by 000 is too big for an int; the
        // maximum is applied before the cast.
        foreach (var digits in _digitKeys)
            SceneObject.OnTap(
                $"Button_{digits}",
                () => SetAmount((int)Math.Min(long.Parse($"{_amount}{digits}"), _max))
            );
        // Integer division drops the last digit: 57 becomes 5, then 0.
        SceneObject.OnTap("Button_Back", () => SetAmount(_amount / 10));
        SceneObject.OnTap("Button_Max", () => SetAmount(_max));
        SceneObject.OnTap("Button_Min", () => SetAmount(0));
        SceneObject.OnTap("ButtonCancel", () => Close());
        _okButton = SceneObject.OnTap("ButtonOK", Confirm);
        SceneObject.AnswerToKeyboard();
        // Has to follow the creation of the OK button, which SetAmount greys here.
        SetAmount(0);
    }

    private void Confirm()
    {
        // Runs while the window is still open and before closing resets the amount.
        _callbackTouchOK?.Invoke(_amount);
        Close();
    }
}
