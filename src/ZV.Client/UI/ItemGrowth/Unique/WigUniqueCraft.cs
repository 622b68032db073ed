/*
 * Runs the smithy page that makes a piece of equipment unique, or changes the bonuses of one that
 * already is, at a cost in blood, materials and gold. SetItem and SlotClear change the two chosen
 * items without drawing, so RefreshUI must follow to update the slots, guide text, costs and
 * button. A tap on the button leads through a confirmation to Send, which picks one of two
 * requests by _isCraft. ActiveWorkEffect and ShowResult then present the outcome.
 */
using Shared;

namespace ZV.UI;

/// <summary>Makes an item unique with dragon blood, or draws a unique item's bonuses anew.</summary>
public sealed class WigUniqueCraft : WorkTab
{
    private const int EffectQueueOffset = 4;

    private readonly WorkEffect _objItemWorkFX = new("FX_UI_Unique_Enchant", EffectQueueOffset);
    private ItemSlot _mainItem = null!;
    private ItemSlot _materialItem = null!;
    private Label _mainItemName = null!;
    private Label _materialItemName = null!;
    private Label _guideLabel = null!;
    private SceneObject _costs = null!;
    private List<CraftCostSlot> _craftCostSlotList = [];
    private SceneObject _objCraftButton = null!;
    private Label _objCraftLabel = null!;
    private WigUniqueCraftResult _wigUniqueCraftResult = null!;
    private Item? _piece;
    private Item? _blood;
    /// <summary>
    /// Keeps a second tap from opening another confirmation while one is already open.
    /// </summary>
    private bool _isItemWorking;
    /// <summary>
    /// True when the piece is not unique yet. It is set together with the piece but survives Clear,
    /// so ShowResult still knows which job was done.
    /// </summary>
    private bool _isCraft;

    /// <summary>
    /// Serves both the cost display and the check in ShowCosts, so the two read the same columns.
    /// </summary>
    public static (int ItemID, int Count)[] MaterialsOf(Data_UniqueEnchantBase row) =>
        [
            (row.UniqueCostItem01, row.UniqueCostItemValue01),
            (row.UniqueCostItem02, row.UniqueCostItemValue02),
            (row.UniqueCostItem03, row.UniqueCostItemValue03),
        ];

    public void SetItem(Item item, bool isMaterialItem)
    {
        if (isMaterialItem)
            _blood = item;
        else
            (_piece, _isCraft) = (item, !ItemHelper.IsUnique(item.SubGrade));
    }

    public void SlotClear(Item? item)
    {
        // A null item matches only a slot that is already empty, since both indexes are then null,
        // so nothing is lost.
        if (item?.Idx == _piece?.Idx)
            _piece = null;
        if (item?.Idx == _blood?.Idx)
            _blood = null;
    }

    public void Clear()
    {
        (_piece, _blood, _isItemWorking) = (null, null, false);
        _objItemWorkFX.Hide();
        RefreshUI();
    }

    public void RefreshUI()
    {
        _mainItem.ShowNamed(_mainItemName, _piece, T_COMMON_EQUIPMENT.Text());
        _materialItem.ShowNamed(_materialItemName, _blood, T_WINDOW_UNIQUE_DRANGONBLOOD_MATERIAL.Text());
        // The highlight marks the slot to fill next: the piece first, then the blood, and neither
        // once both are in.
        _mainItem.SetSelected(_piece is null);
        _materialItem.SetSelected(_piece is not null && _blood is null);
        // The arms are tried in order, so a missing piece decides the text whatever the blood is.
        // The range arm relies on the enum keeping only the accessory bloods between its two ends.
        // Anything unmatched, such as a blood whose skill has no row, leaves the text unchanged.
        _guideLabel.Text = _blood switch
        {
            _ when _piece is null => T_WINDOW_UNIQUE_NONESELECT_MESSAGE.Text(),
            null => T_WINDOW_UNIQUE_ONESELECT_MESSAGE.Text(),
            { SubCategory: >= IC_Sub_Unique_Neck_DragonBlood and <= IC_Sub_Unique_EarRing_DragonBlood } =>
                T_WINDOW_UNIQUE_SKILL_LVUP_DESC.Text(),
            { SubCategory: IC_Sub_Unique_DragonBlood } when Design.GetData_Skill(_blood.Data.SkillID) is { } skill =>
                $"[ffd908]{ItemScreens.SkillName(skill.ID)}[-]\n\n{BloodTexts.SkillDescription(skill.ID)}",
            _ => _guideLabel.Text,
        };
        var payable = ShowCosts(_piece is null ? null : ItemHelper.UniqueBaseOf(_piece));
        _objCraftButton.SetActive(_piece is not null);
        _objCraftButton.SetUsable(payable && _blood is not null, ButtonFace.Accent);
        _objCraftLabel.Text = (_isCraft ? T_WINDOW_UNIQUE_MAKE_BUTTON : T_WINDOW_UNIQUE_SKILL_OPTION_CHANGE).Text();
    }

    public void ActiveWorkEffect(Action effectDoneCallback) =>
        PlayWork(
            _objItemWorkFX,
            _mainItem,
            () =>
            {
                // Released before the callback, so that whatever it starts finds the page free
                // again.
                _isItemWorking = false;
                effectDoneCallback();
            }
        );

    public void ShowResult(Item item) => _wigUniqueCraftResult.ShowReulst(item, _isCraft, false);

    protected override void OnCreate()
    {
        base.OnCreate();
        _objCraftButton.OnTap(OnTouchCraft);
        // The handlers read the fields at the moment of the touch, so they follow later changes of
        // the chosen items.
        _mainItem.SetCallbackWhenTouch(_ => Unregister(_piece));
        _materialItem.SetCallbackWhenTouch(_ => Unregister(_blood));
        RefreshUI();
    }

    /// <summary>
    /// Leaves the removal to the smithy window, and does nothing for an empty slot or when no
    /// smithy is there.
    /// </summary>
    private static void Unregister(Item? item)
    {
        if (item is not null)
            Smithy?.Unregister(item);
    }

    /// <summary>
    /// Draws the costs and returns whether the player can pay all of them. Without a row the costs
    /// are hidden and the result is false, which keeps the button unusable.
    /// </summary>
    private bool ShowCosts(Data_UniqueEnchantBase? row)
    {
        // Colours the held amount: 12 of 20 needed takes the shortage colour, 20 of 20 is white.
        static string Held(int have, int need) =>
            $"[{(have < need ? WorkDrawing.Short : "FFFFFF")}]{Formats.Grouped(have)}[-]";

        // Emptied first, because a material without an item row is skipped below and would leave
        // the previous piece's cost standing.
        _craftCostSlotList.ForEach(line => line.Clear());
        _costs.SetActive(row is not null);
        if (row is null)
            return false;

        foreach (var (line, (id, need)) in _craftCostSlotList.Zip(MaterialsOf(row)))
        {
            if (ItemRow.Of(id) is { } material)
                line.SetCost(
                    material.IconName,
                    Formats.ItemName(id),
                    $"{Held(Holdings.CountOf(id), need)}/{Formats.Grouped(need)}"
                );
        }

        // The last slot belongs to gold, so the list needs one slot more than there are materials;
        // with three slots gold would overwrite the third material.
        _craftCostSlotList[^1]
            .SetCost(
                CurrencyContainer.GetCostTypeInfo(CurrencyType.Gold)?.Icon ?? "",
                "",
                $"{Held(Holdings.Gold, row.UniqueCostGold)}/\n{Formats.Grouped(row.UniqueCostGold)}"
            );
        return ItemHelper.CanPay(row.UniqueCostGold, MaterialsOf(row));
    }

    private void OnTouchCraft()
    {
        if (_isItemWorking || _piece is null || _blood is null)
            return;

        // Changing bonuses has its own warning. Making an item unique has two, split by whether
        // the piece is below ImmortalGrade.
        var caution =
            !_isCraft ? T_MESSAGE_UNIQUE_CAUTION_OPTION_CHANGE
            : _piece.Data.Grade < SmithyCandidates.ImmortalGrade ? T_MESSAGE_UNIQUE_CAUTION
            : T_MESSAGE_UNIQUE_CAUTION_03;
        var box = Prompts.Confirm(T_MB_TITLE_NOTICE, caution.Text(), Send);
        // A null box means that no question was shown, so the page must not stay locked.
        _isItemWorking = box is not null;

        // However the box is left; a confirmed request is guarded by the window's shield.
        box?.SetCallbackCloseFinished(() => _isItemWorking = false);
    }

    private void Send()
    {
        // Checked again, because a slot may have been emptied while the confirmation was open.
        if (_piece is null || _blood is null)
            return;

        // Has to precede the request, so that the power is recorded before the item changes.
        Smithy?.CheckPrevBattlePower();
        if (_isCraft)
            Logic.Items.Req_MakeUniqueItem(_piece.Idx, _blood.Idx, null);
        else
            Logic.Items.Req_ChangeUniqueItemOption(_piece.Idx, _blood.Idx, null);
    }
}
