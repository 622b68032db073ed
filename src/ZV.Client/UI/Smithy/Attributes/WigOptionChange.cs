using Shared;
using ZV.UI;

namespace ZV;

/// <summary>Rerolls all of an item's random options, or one of them.</summary>
public sealed class WigOptionChange : WorkTab
{
    private ItemSlot _pieceSlot = null!;
    private Label _lblItemName = null!;
    private Label _lblAllCount = null!;
    private Label _lblSelectCount = null!;
    private Label _lblDesc = null!;
    private List<WigEnchantPlusCostItem> _costItems = [];
    private SceneObject _btnChangeRun = null!;
    private SceneObject _btnAllChange = null!;
    private SceneObject _btnSelectChange = null!;
    private WigOptionChangeResult _wigOptionChangeResult = null!;
    private Item? _selectItem;
    private eChangeMode _currChangeMode;
    private Price? _price;

    public enum eChangeMode
    {
        None,
        Ready,
        All,
        Select,
    }

    public void RegistItem(Item item)
    {
        if (Logic.Items.RerollRuleOf(item) is not { } rule)
            return;

        _selectItem = item;
        _pieceSlot.ShowNamed(_lblItemName, item);
        _lblAllCount.Text = T_RANDOM_OPTION_CHANGE_MAX_COUNT.Text(
            rule.Max_Count01 - item.DBData.AllChangeRandomOptionCurCount
        );
        _lblSelectCount.Text = T_RANDOM_OPTION_CHANGE_MAX_COUNT.Text(
            rule.Max_Count02 - item.DBData.SelectChangeRandomOptionCurCount
        );
        _price = SmithyPrices.ForReroll(rule);
        ShowCosts();

        var (all, one) = (Logic.Items.CheckAllChangeOptionCount(item), Logic.Items.CheckSelectChangeOptionCount(item));
        _SetChangeModeBtn(all, one);
        SetChangeMode(
            all == one ? eChangeMode.Ready
            : all ? eChangeMode.All
            : eChangeMode.Select
        );
        HideResult();
    }

    /// <summary>Holds the price against what is owned by now.</summary>
    public void RefreshPrice()
    {
        ShowCosts();
        SetChangeMode(_currChangeMode);
    }

    public void Clear()
    {
        _selectItem = null;
        _pieceSlot.ShowNamed(_lblItemName, null, T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_SLOT_ITEM.Text());
        _lblAllCount.Text = _lblSelectCount.Text = T_RANDOM_OPTION_CHANGE_MAX_COUNT.Text(Formats.None);
        _costItems.ForEach(line => line.SetEmpty());
        _price = null;
        _SetChangeModeBtn(all: false, one: false);
        SetChangeMode(eChangeMode.None);
    }

    public void SetChangeMode(eChangeMode mode)
    {
        _currChangeMode = mode;
        _btnAllChange.GetComponent<ButtonHandler>()?.SetActiveDecoState(mode == eChangeMode.All);
        _btnSelectChange.GetComponent<ButtonHandler>()?.SetActiveDecoState(mode == eChangeMode.Select);
        _lblDesc.Text = (
            mode switch
            {
                eChangeMode.None => T_RANDOM_OPTION_CHANGE_PROCESS_01,
                eChangeMode.Ready => T_RANDOM_OPTION_CHANGE_PROCESS_02,
                eChangeMode.All => T_RANDOM_OPTION_CHANGE_PROCESS_03,
                _ => T_RANDOM_OPTION_CHANGE_PROCESS_04,
            }
        ).Text();
        _btnChangeRun.SetUsable(
            _price is { IsAffordable: true } && mode is eChangeMode.All or eChangeMode.Select,
            ButtonFace.Accent,
            why: _price?.Shortage ?? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED.Text()
        );
    }

    public void ShowPreview(bool isSelect, Item item)
    {
        _wigOptionChangeResult.Open();
        _wigOptionChangeResult.SetPreview(isSelect, item);
    }

    public void ShowResult(ItemData itemData, ItemOptionData? changeOptionData)
    {
        _wigOptionChangeResult.Open();
        _wigOptionChangeResult.SetResult(itemData, changeOptionData);
        _wigOptionChangeResult.ActiveWorkEffect();
    }

    public void HideResult() => _wigOptionChangeResult.Close();

    protected override void OnCreate()
    {
        base.OnCreate();
        _pieceSlot.SetCallbackWhenTouch(
            _ => GetComponentInParent<WinEquipGrowth>()?.Unregister(_selectItem),
            T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        _btnAllChange.HookTab(() => SetChangeMode(eChangeMode.All));
        _btnSelectChange.HookTab(() => SetChangeMode(eChangeMode.Select));
        _btnChangeRun.OnTap(() =>
        {
            if (_selectItem is not null)
                ShowPreview(_currChangeMode == eChangeMode.Select, _selectItem);
        });
        Clear();
    }

    private void ShowCosts()
    {
        foreach (var (line, (id, need)) in _costItems.Zip(_price?.Lines ?? []))
            line.ShowCost(id, need, "· ");
    }

    private void _SetChangeModeBtn(bool all, bool one)
    {
        var why = _selectItem is null
            ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
            : T_POPUP_DESC_RANDOM_OPTION_CHANGE_NOT_ENOUGH_COUNT;
        _btnAllChange.SetUsable(all, why: why);
        _btnSelectChange.SetUsable(one, why: why);
    }
}
