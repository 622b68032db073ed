/*
 * Shows one reward of a choice box and asks the server to open the box for it once the player has
 * confirmed. SetInfo fills the slot and keeps the identifiers that the confirmation and the
 * request use, so it must run before the button is tapped. A reusable scroll list can feed the
 * cell through UpdateData instead, which leaves the drawing to a callback.
 */
namespace ZV.UI;

/// <summary>One reward of a choice box, with the button that takes it.</summary>
public sealed class ChoiceRewardSlot : UIReuseScrollViewCell
{
    private ItemSlot _itemSlot = null!;
    private Label _rewardName = null!;
    private Label _rewardDesc = null!;
    private SceneObject _selectButton = null!;
    private int _cellingIdx;
    private long _refItemIdx;
    private int _itemId;
    private string _selectedIconName = "";
    private Action<ChoiceRewardSlot, IReuseCellData>? _callbackWhenUpdateData;

    public ItemCellData? RefItemCellData { get; set; }

    /// <summary>Runs when the server has opened the box with this reward.</summary>
    public Action? Taken { get; set; }

    public long GetItemIdx() => _refItemIdx;

    public int GetItemID() => _itemId;

    /// <returns>False when no row describes the reward.</returns>
    public bool SetInfo(int cellingIdx, long refItemIdx, int currencyType_or_itemId, int amount)
    {
        (_cellingIdx, _refItemIdx, _itemId) = (cellingIdx, refItemIdx, currencyType_or_itemId);
        // Emptied first, so a reward without a row does not keep the previous picture.
        _itemSlot.EmptySlot();
        // The number may be a currency type or an item ID. Currency is tried first and wins where
        // both would fit; a currency without cost info falls through to the item lookup.
        if (
            Enum.IsDefined((CurrencyType)_itemId)
            && CurrencyContainer.GetCostTypeInfo((CurrencyType)_itemId) is { } cost
        )
            Describe(
                Names.Currency((CurrencyType)_itemId),
                Names.CurrencyDescription((CurrencyType)_itemId),
                cost.Icon
            );
        else if (Design.GetData_Item(_itemId) is { } row)
            Describe(Names.Item(row.ID), Names.ItemDescription(row.ID), row.IconName);
        else
            return false;
        // The texts are set by now, but the item slot still has the last word on the result.
        return _itemSlot.SetInfo(_itemId, amount);
    }

    public void EmptySlot()
    {
        (_cellingIdx, _refItemIdx, _itemId) = (0, Constants.INVALID_ITEM_IDX, 0);
        _itemSlot.EmptySlot();
    }

    public void SetCallbackWhenUpdateData(Action<ChoiceRewardSlot, IReuseCellData>? callback) =>
        _callbackWhenUpdateData = callback;

    public override void UpdateData(IReuseCellData cellData)
    {
        RefItemCellData = cellData as ItemCellData;
        // Cell data of another type keeps the old index, and the callback runs all the same.
        _refItemIdx = RefItemCellData?.refItemIdx ?? _refItemIdx;
        _callbackWhenUpdateData?.Invoke(this, cellData);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _selectButton.OnTap(AskToTake);
    }

    private void Describe(string name, string desc, string icon) =>
        (_rewardName.Text, _rewardDesc.Text, _selectedIconName) = (name, desc, icon);

    private void AskToTake()
    {
        var question = $"{_rewardName.Text}\n\n{T_MB_MESSAGE_CHOICE_REWARD_DESC.Text()}";
        var box = Prompts.Show<MessageBoxItemConfirm>(eMessageBox.ItemConfirm, T_COMMON_NOTICE, question, 2);
        // A reward without an item row, such as a currency, is shown with grade 0.
        box?.SetSlot("", _selectedIconName, Design.GetData_Item(_itemId)?.Grade ?? 0, 0);
        // Taken is read when the player confirms, so it may be set after SetInfo.
        box?.SetButtons(() => Logic.Items.RequestOpenUnknownBox(_cellingIdx, _refItemIdx, 1, Taken));
    }
}
