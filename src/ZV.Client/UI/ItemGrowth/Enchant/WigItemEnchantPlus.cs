/*
 * Runs the tab that raises an item's Plus level one step at a time. SetEnchantInfo finds the table
 * row for the next level and draws its chance, points and costs, or falls back to Clear when there
 * is no next step. A tap requests the work for the item in the slot. ActiveWorkEffect, SetResult
 * and ShowResult then present the answer, and closing the result loads the item again.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.ProbControlType;
using ProbControlType = ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Raises an item's Plus level. Failures gather points that improve the next chance.</summary>
public sealed class WigItemEnchantPlus : WorkTab
{
    private const float EffectLinger = 0.3f;
    private const int ChanceDigits = 2;

    /// <summary>
    /// Indexed by the band from EnchantSteps.BandOf, so the order of the entries matters and must
    /// cover each band it returns.
    /// </summary>
    private static readonly _ID_TextTable[] ChancesWithBonus =
    [
        T_ITEM_ENCHANT_PLUS_PROB_1,
        T_ITEM_ENCHANT_PLUS_PROB_2,
        T_ITEM_ENCHANT_PLUS_PROB_3,
        T_ITEM_ENCHANT_PLUS_PROB_4,
        T_ITEM_ENCHANT_PLUS_PROB_5,
        T_ITEM_ENCHANT_PLUS_PROB_6,
        T_ITEM_ENCHANT_PLUS_PROB_7,
    ];

    private readonly WorkEffect _fxEnchantRun = new("FX_UI_Gear_Strengthen_Slot");
    private ItemSlot _enchantItemSlot = null!;
    private Label _lblItemName = null!;
    private Label _lblProbValue = null!;
    private Label _lblEnchantPointValue = null!;
    private Label _lblDesc = null!;
    private List<WigEnchantPlusCostItem> _costItemList = [];
    private SceneObject _btnEnchant = null!;
    private WigItemEnchantPlusResult _wigItemEnchantPlusResult = null!;
    private Item? _selctEnchantDestItem;

    /// <summary>
    /// Rows are matched by grade, middle category and target level together. Null means the table
    /// has no such step, which SetEnchantInfo treats like an item at its maximum.
    /// </summary>
    public static Data_PlusEnchantInfo? StepTo(Item item, int plusLevel) =>
        Design.data_PlusEnchantInfo.Values.FirstOrDefault(row =>
            row.Grade == item.Data.Grade
            && row.Equipment_ItemMiddleCategory == item.Data.MiddleCategory
            && row.PlusLv == plusLevel
        );

    /// <summary>
    /// The order counts: SetEnchantInfo pairs these with the cost lines by position, scroll first,
    /// stone second, and adds gold as the third.
    /// </summary>
    public static (int ItemID, int Count)[] MaterialsOf(Item item, Data_PlusEnchantInfo step) =>
        [
            (
                ItemHelper.GetMatchEnchantPlusScrollItemID((ItemMiddleCategory)step.Scroll_ItemMiddleCategory, item),
                step.Cost_NeedScroll
            ),
            (
                ItemHelper.GetMatchEnchantStone(item, (ItemMiddleCategory)step.ItemMiddleCategory),
                step.Cost_EnchantStone
            ),
        ];

    public static string ChanceText(int probability, int points)
    {
        // Points weigh the same as the table's probability: 3000 with 200 points gives the same
        // chance as 3200 with none.
        var chance = (double)(probability * Constants.DIVIDE_VALUE) + points * Constants.DIVIDE_VALUE;
        var bonus = (int)MathF.Round(points * Constants.DIVIDE_VALUE_HUNDRED);
        // A bonus that rounds to 0 is not mentioned in the text, although its points are still
        // part of the chance.
        return bonus == 0
            ? EnchantSteps.Worded(chance, ChanceDigits)
            : ChancesWithBonus[EnchantSteps.BandOf(chance, ChanceDigits)].Text(bonus);
    }

    public void SetActive_EnchantPlus_EventProbText(bool active, ProbControlType activeEventType) =>
        SetEvent(active, activeEventType);

    public void SetEnchantInfo(Item registerDestItem)
    {
        var item = registerDestItem;
        // An item that cannot go further empties the tab, so it does not stay selected after
        // reaching its last level.
        if (ItemHelper.IsEnchantPlusMax(item) || StepTo(item, item.ExtraLevel + 1) is not { } step)
        {
            Clear();
            return;
        }

        _enchantItemSlot.ShowNamed(_lblItemName, _selctEnchantDestItem = item);
        // Only the two PlusEnchant events have their own column. Any other event type, or none,
        // uses the normal probability.
        _lblProbValue.Text = ChanceText(
            _activeEventProbType switch
            {
                ProbControlType_PlusEnchant_1 => step.SucceedProb_Event1,
                ProbControlType_PlusEnchant_2 => step.SucceedProb_Event2,
                _ => step.SucceedProb,
            },
            item.ExtraEnchantPoint
        );
        _lblEnchantPointValue.Text = $"[00ff5a]{Formats.Grouped(item.ExtraEnchantPoint)}[-]";
        _lblDesc.Text = T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_NEXT_STEP_DESC2.Text();
        // The loop combines with &=, which calls ShowCost for each line even after one has failed,
        // so all the costs are drawn.
        var payable = true;
        foreach (
            var (line, (id, need)) in _costItemList.Zip(
                MaterialsOf(item, step).Append(((int)CurrencyType.Gold, step.Cost_Gold))
            )
        )
            payable &= line.ShowCost(id, need);
        // Taken while the item is still at its old level, because the result popup needs the stats
        // from before the work. Base stats come first, then bonus stats.
        _wigItemEnchantPlusResult.SetBeforeStat([.. item.GetBaseStatInfoList(), .. item.GetBonusStatInfoList()]);
        _btnEnchant.SetUsable(payable, ButtonFace.Accent);
    }

    public void Clear()
    {
        _enchantItemSlot.ShowNamed(
            _lblItemName,
            _selctEnchantDestItem = null,
            T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_SLOT_ITEM.Text()
        );
        _lblDesc.Text = T_WINDOW_ITEM_CONTENTS_PLUS_ENCHANT_NEXT_STEP_DESC1.Text();
        (_lblProbValue.Text, _lblEnchantPointValue.Text) = (T_COMMON_NONE.Text(), "");
        _costItemList.ForEach(line => line.SetEmpty());
        // With no item in the slot there is nothing to request, so the button stays off until
        // SetEnchantInfo finds the costs payable.
        _btnEnchant.SetUsable(false, ButtonFace.Accent);
    }

    public void SetResult(Error_Extra result) => _wigItemEnchantPlusResult.SetResult(result);

    public void ActiveWorkEffect(Action callback) => PlayWork(_fxEnchantRun, _enchantItemSlot, callback, EffectLinger);

    public void ShowResult(Item enchantItem)
    {
        _wigItemEnchantPlusResult.Open();
        _wigItemEnchantPlusResult.SetResultInfo(enchantItem);
        // Reloads the item for its next level, but only while the smithy is active, so a closed
        // window is not filled again. At the last level the reload ends in Clear.
        _wigItemEnchantPlusResult.SetCloseCallback(() =>
        {
            if (Smithy?.IsActive() == true)
                SetEnchantInfo(enchantItem);
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // The handler reads the field at the tap, so it unregisters the item selected then, not
        // the one from creation.
        _enchantItemSlot.SetCallbackWhenTouch(_ => Smithy?.Unregister(_selctEnchantDestItem));
        _btnEnchant.OnTap(() =>
        {
            Smithy?.CloseDetailInfo();
            Smithy?.CheckPrevBattlePower();
            Logic.Items.ReqEnchantPlusItem(_enchantItemSlot.GetItemIdx());
        });
        Clear();
    }
}
