/*
 * Runs the promotion tab, which shows an item beside a preview of its promoted form and sends the
 * promotion request. SetItemInfo stores the target and builds the preview, then SetCostInfo looks
 * up the cost row and sets the two flags that CheckPromotionCondition needs to enable the button.
 * A tap goes to Send, by way of a warning for items of unique rank. When the work effect ends, the
 * tab is cleared before the caller's callback runs, and ShowResult opens the result panel. The
 * static helpers derive costs, stone and sub-grade from an item alone, without any tab state.
 */
using Shared;
using static ZParam3.ZParamData_Ziv.BMActiveType;

namespace ZV.UI;

/// <summary>Turns a fully grown item into that of the next grade.</summary>
public sealed class WigItemPromotion : WorkTab
{
    private readonly WorkEffect _objPromotionRunFX = new("FX_UI_Gear_Upgrade_Slot");
    private readonly SlotHints _hints = new();
    private ItemSlot _promotionItem = null!;
    private ItemSlot _resultItem = null!;
    private Label _promotionItemLabel = null!;
    private Label _resultItemLabel = null!;
    private SceneObject _costs = null!;
    private ItemSlot _stoneSlot = null!;
    private ItemSlot _goldSlot = null!;
    private SceneObject _btnPurchase = null!;
    private SceneObject _guideText = null!;
    private SceneObject _runButton = null!;
    private WigPromotionResult _wigPromotionResult = null!;
    private Item? _target;
    private bool enoughPromotionStone;
    private bool enoughGold;

    /// <summary>
    /// Takes the first row that matches both grade and promotion type, or null when there is none.
    /// </summary>
    public static Data_ItemEnchantBase? CostsOf(Item item) =>
        Design.data_ItemEnchantBase.Values.FirstOrDefault(row =>
            row.Grade == item.Data.Grade && row.PromotionType == item.Data.ItemPromotionType
        );

    public static int StoneOf(Item item, Data_ItemEnchantBase costs)
    {
        var kind = (ItemMiddleCategory)costs.GradeStone;
        return ItemHelper.FindMaterial(kind, ItemHelper.GetStoneSubByPromotion(kind, item))?.ID ?? 0;
    }

    /// <summary>
    /// The order of the arms matters, because a mythic item promoted to celestial grade meets both
    /// conditions. The celestial arms come first, so such a weapon becomes ESG_Celestial rather
    /// than ESG_Trans, and such an armour ESG_Celestial_Plus rather than ESG_Plus. Other cases use
    /// the sub-grade of the promoted item's table row.
    /// </summary>
    public static int SubGradeAfter(Item item, Data_Item promoted) =>
        (int)(
            (
                item.MiddleCategory,
                promoted.Grade == SmithyCandidates.CelestialGrade,
                item.Data.Grade >= ItemHelper.MythicGrade
            ) switch
            {
                (IC_Middle_Weapon or IC_Middle_Accessory, true, _) => ESG_Celestial,
                (IC_Middle_Armor, true, _) => ESG_Celestial_Plus,
                (IC_Middle_Weapon or IC_Middle_Accessory, _, true) => ESG_Trans,
                (IC_Middle_Armor, _, true) => ESG_Plus,
                _ => (EquipmentSubGrade)promoted.EquipmentSubGrade,
            }
        );

    public void SetItemInfo(Item item)
    {
        _promotionItem.ShowNamed(_promotionItemLabel, _target = item);
        // The preview is empty when the item has no promoted form.
        _resultItem.ShowNamed(_resultItemLabel, PreviewOf(item));
        // The stats are handed over while the item is still unpromoted, so the result panel has
        // the old values to compare with.
        _wigPromotionResult.SetBeforeStat([
            .. item.GetBaseStatInfoList(),
            .. item.GetBonusStatInfoList(),
            .. item.GetUniqueStatInfoList(),
        ]);
        CheckPromotionCondition();
    }

    public void SetCostInfo(Item item)
    {
        // Goes on if at least one cost is above zero: 0 stones and 500 gold passes, while a
        // missing row or two zeros empties both slots and stops. The second test serves to bind
        // the row as non-null.
        if (CostsOf(item) is not ({ ProCostGradeStone: > 0 } or { ProCostGold: > 0 }) || CostsOf(item) is not { } costs)
        {
            _stoneSlot.EmptySlot();
            _goldSlot.EmptySlot();
            return;
        }

        var stone = StoneOf(item, costs);
        _showCostInfo(true);
        enoughPromotionStone = _stoneSlot.ShowItemCost(stone, costs.ProCostGradeStone);
        enoughGold = _goldSlot.ShowGoldCost(costs.ProCostGold);
        _btnPurchase.LeadToSourceOf(stone);
        // The check in SetItemInfo ran before these flags were known, so the button is evaluated
        // again.
        CheckPromotionCondition();
    }

    public void Clear()
    {
        _showCostInfo(false);
        _promotionItem.ShowNamed(_promotionItemLabel, _target = null);
        _resultItem.ShowNamed(_resultItemLabel, null);
        // Must come before the check below, which reads both flags.
        enoughGold = enoughPromotionStone = false;
        CheckPromotionCondition();
    }

    public bool CheckPromotionCondition()
    {
        var ready = _target is not null && enoughGold && enoughPromotionStone;
        // With an item chosen the button can explain what is lacking; with none it stays silent.
        _runButton.SetUsable(ready, ButtonFace.Accent, explains: _target is not null);
        if (_wigPromotionResult.IsOpen())
            _hints.Hide();
        else
            _hints.Show(_promotionItem, _resultItem, _resultItem, ready);
        return ready;
    }

    public void ActiveWorkEffect(Action effectDoneCallback) =>
        PlayWork(
            _objPromotionRunFX,
            _promotionItem,
            () =>
            {
                // Clearing first means that the callback finds no target here and the promoted
                // item cannot be sent again from this tab.
                Clear();
                effectDoneCallback();
            }
        );

    public void ShowResult(Item item)
    {
        _wigPromotionResult.Open();
        _wigPromotionResult.SetResultInfo(item);
        _wigPromotionResult.ActiveWorkEffect();
        // Set anew for each result because the callback captures that item. The offer popup is
        // checked on closing, then the button and hints are brought up to date.
        _wigPromotionResult.SetCloseCallback(() =>
        {
            BMPopupManager.Instance.CheckBMPopup(
                BM_ItemPromotion,
                item.Data.MainCategory,
                item.Data.MiddleCategory,
                item.Data.Grade
            );
            CheckPromotionCondition();
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _runButton.OnTap(OnTouchRun);
        _promotionItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(_target));
        // The right slot holds just a preview, so a tap on it releases the real target too.
        _resultItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(_target));
        Clear();
    }

    private static Item? PreviewOf(Item item)
    {
        if (Design.GetData_Item(item.Data.PromotionResultID) is not { } promoted)
            return null;

        // The preview is built from a record filled from the owned item, then given the promoted
        // ID, an invalid index so that it stands for no owned item, and a break count of 0. The
        // jewels are carried over, and the sub-grade comes from SubGradeAfter.
        ItemData record = new();
        item.copyTo(ref record);
        (record.ItemIdx, record.ZParamID, record.BreakCount) = (Constants.INVALID_ITEM_IDX, promoted.ID, 0);
        (record.JewelLinkList, record.SubGrade) = (item.DBData.JewelLinkList, (byte)SubGradeAfter(item, promoted));
        return new(record);
    }

    private void _showCostInfo(bool active)
    {
        // The costs and the guide text replace each other, so exactly one of them is switched on.
        _costs.SetActive(active);
        _guideText.SetActive(!active);
    }

    private void OnTouchRun()
    {
        if (!WorkDrawing.CheckCosts(enoughGold, enoughPromotionStone))
            return;
        // Items of unique rank get a warning first; the rest are sent without a question.
        if (_target?.Rank == ESG_Unique)
            Prompts.Confirm(T_COMMON_WARNING, T_MESSAGE_UNIQUE_UPGRADE_CAUTION.Text(), Send);
        else
            Send();
    }

    private void Send()
    {
        // After a warning this runs later than the tap, so the target may be gone by then.
        if (_target is null)
            return;

        _hints.Hide();
        Smithy?.CheckPrevBattlePower();
        Logic.Items.RequestPromotionItem(_target.Idx);
    }
}
