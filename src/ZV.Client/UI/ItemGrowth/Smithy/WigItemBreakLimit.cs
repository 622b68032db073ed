/*
 * Runs the limit break tab, from the two chosen items to the server request and the result panel.
 * The target and the material together select one table row, Rule, from which the costs, the
 * chance, the guide text and the state of the run button are derived. WinItemWork passes each item
 * to SetItemInfo and, once both are present, calls SetCostInfo, which depends on the items stored
 * by the earlier calls. A tap on the run button checks the costs, asks for confirmation and ends
 * in Send. ShowResult later opens the result panel, and closing that panel evaluates the button
 * and hints again.
 */
using static ZParam3.ZParamData_Ziv.ProbControlType;
using ProbControlType = ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Raises an item's enchant limit, for a spare piece or limit breakers.</summary>
public sealed class WigItemBreakLimit : WorkTab
{
    private readonly WorkEffect _objBreakLimitRunFX = new("FX_UI_Gear_Unlimit_Slot");
    private readonly SlotHints _hints = new();
    private SceneObject _objRunButton = null!;
    private ItemSlot _breakLimitItem = null!;
    private ItemSlot _resourceItem = null!;
    private Label _itemName = null!;
    private Label _rscName = null!;
    private SceneObject _objProbability = null!;
    private Label _labelProbability = null!;
    private SceneObject _costs = null!;
    private ItemSlot _stoneSlot = null!;
    private ItemSlot _goldSlot = null!;
    private SceneObject _btnPurchase = null!;
    private Label _guideText = null!;
    private Label _addLvLabel = null!;
    private Label _infoText = null!;
    private WigItemBreakLimitResult _wigBreakLimitResult = null!;
    private Item? _target;
    private Item? _material;
    /// <summary>
    /// SetCostInfo is what writes these two flags. Emptying a slot does not reset them; the button
    /// is then held back by enoughResourceItemEnchant, which is false without a rule.
    /// </summary>
    private bool enoughStone;
    private bool enoughGold;

    /// <summary>
    /// Searched anew on each read, so it follows the two items without being refreshed. It is null
    /// while a slot is empty or when no row fits the pair. A spare piece is looked up with breaker
    /// sub-category 0, limit breakers with their own.
    /// </summary>
    private Data_ItemBreakInfo? Rule =>
        _target is null || _material is null
            ? null
            : Design.data_ItemBreakInfo.Values.FirstOrDefault(row =>
                row.Grade == _target.Data.Grade
                && row.BreakerGrade == _material.Data.Grade
                && row.BreakerSubCategory == (UsesBreakers ? (int)IC_Sub_LimitBreaker : 0)
            );

    private bool UsesBreakers => _material?.SubCategory == IC_Sub_LimitBreaker;

    /// <summary>
    /// A comparison with null on either side is false, so a missing material or rule counts as not
    /// enough. Equality passes: if the rule asks for level 10, a +10 piece will do.
    /// </summary>
    private bool enoughResourceItemEnchant => _material?.EnchantLV >= Rule?.BreakerEquipLV;

    /// <summary>
    /// A spare piece passes at once, since the stack size matters just for limit breakers.
    /// </summary>
    private bool _enoughLimitBreaker => !UsesBreakers || _material?.ItemStack >= Rule?.BreakerAmount;

    /// <summary>
    /// Null means that no event applies or no rule is found, which makes Percent fall back to the
    /// normal chance.
    /// </summary>
    private int? EventChance =>
        _activeEventProbType switch
        {
            ProbControlType_BreakItem_1 => Rule?.Break_Prob_Event1,
            ProbControlType_BreakItem_2 => Rule?.Break_Prob_Event2,
            _ => null,
        };

    /// <summary>
    /// The cast to float happens before the division, so fractions of a percent are kept. Without a
    /// rule the result is 0.
    /// </summary>
    private float Percent => (float)(EventChance ?? Rule?.Prob ?? 0) / Constants.DIVIDE_VALUE_HUNDRED_INT;

    public void SetActive_BreakLimit_EventProbText(bool active, ProbControlType activeEventType) =>
        SetEvent(active, activeEventType);

    /// <summary>
    /// The field is assigned inside the call's argument, so Rule and UsesBreakers already see the
    /// new item in the lines that follow.
    /// </summary>
    public void SetItemInfo(Item? item, bool isResource)
    {
        if (isResource)
            _resourceItem.ShowNamed(_rscName, _material = item);
        else
            _breakLimitItem.ShowNamed(_itemName, _target = item);
        if (UsesBreakers && Rule is { } rule)
            _resourceItem.SetCountCheckLabel(
                _material!.ItemStack,
                rule.BreakerAmount,
                true,
                Formats.White,
                WorkDrawing.Short
            );
        // The guide and the button depend on the pair, so both are redone whichever slot changed.
        ShowGuide();
        CheckBreakLimitCondition();
    }

    public void SetCostInfo(Item? target, Item? material)
    {
        // Costs exist for a complete pair with a matching row; otherwise the slots and flags stay
        // as they are.
        if (target is null || material is null || Rule is not { } rule)
            return;

        var kind = (ItemMiddleCategory)rule.CostItemMiddleCategory;
        // Falls back to ID 0 when the stone is not found.
        var stone = ItemHelper.FindMaterial(kind, ItemHelper.GetStoneSubByBreakLimit(target, kind))?.ID ?? 0;
        enoughStone = _stoneSlot.ShowItemCost(stone, rule.CostItemAmount);
        enoughGold = _goldSlot.ShowGoldCost(rule.CostGold);
        _btnPurchase.LeadToSourceOf(stone);
        _addLvLabel.Text = T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_ADD_MAX_LEVEL.Text(
            ItemHelper.EnchantBaseOf(target)?.BreakAddLV
        );
        // SetItemInfo already ran this check, but with the cost flags of the previous pair, so it
        // has to be repeated with the new ones.
        CheckBreakLimitCondition();
    }

    public void Clear(Item? item)
    {
        // The material goes first, so the new target is never matched against the old material.
        // Passing an item keeps it as target, which lets a piece stay registered for a further
        // break.
        SetItemInfo(null, true);
        SetItemInfo(item, false);
    }

    public bool CheckBreakLimitCondition()
    {
        // The number of limit breakers is left out of payable and counts just towards ready, so
        // the hints can treat the costs as met while the stack is still too small.
        var payable = enoughResourceItemEnchant && enoughGold && enoughStone;
        var ready = payable && _enoughLimitBreaker;
        // The button explains itself when the material's level is sufficient but stone or gold is
        // short.
        _objRunButton.SetUsable(ready, ButtonFace.Accent, explains: enoughResourceItemEnchant && !payable);
        if (_wigBreakLimitResult.IsOpen())
            _hints.Hide();
        else
            _hints.Show(_breakLimitItem, _resourceItem, _breakLimitItem, payable);
        return ready;
    }

    public void ActiveWorkEffect(Action effectDoneCallback) =>
        PlayWork(_objBreakLimitRunFX, _resourceItem, effectDoneCallback);

    public void ShowResult(bool result, Item item)
    {
        _wigBreakLimitResult.Open();
        _wigBreakLimitResult.SetInfo(result, item);
        _wigBreakLimitResult.ActiveWorkEffect();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objRunButton.OnTap(OnTouchRun);
        _breakLimitItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(_target));
        _resourceItem.SetCallbackWhenTouch(_ =>
        {
            if (_material is not null)
                Smithy?.Unregister(_material);
        });
        // The hints are hidden while the result is open, so closing it must run the check again to
        // bring them back.
        _wigBreakLimitResult.SetCloseCallback(() => CheckBreakLimitCondition());
        Clear(_target);
    }

    private void ShowGuide()
    {
        // Kept in a local because each read of the property searches the table.
        var rule = Rule;
        // Tells a weak material from a pair without a rule. If the rule needs level 10 and the
        // piece is +7, the costs are hidden and the tooltip names 10.
        var tooWeak = rule is not null && !enoughResourceItemEnchant;
        _costs.SetActive(enoughResourceItemEnchant);
        _guideText.Text =
            _target is null ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_NEXT_STEP_DESC1.Text()
            : rule is null ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_INFO.Text()
            : tooWeak ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_FAIL_RESOURCE.Text()
            : "";
        _infoText.Text = tooWeak
            ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_TOOLTIP_RESOURCE.Text(rule!.BreakerEquipLV)
            : T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_TOOLTIP_BASIC.Text();
        // SetCostInfo fills this label, so it has to be emptied here once the pair no longer has a
        // rule.
        if (rule is null)
            _addLvLabel.Text = "";
        _objProbability.SetActive(rule is not null);
        _labelProbability.Text = $"{Percent}%";
        _labelProbability.Color = Utility.hexToColor(EventChance is null ? Formats.White : "00FF5A");
    }

    private void OnTouchRun()
    {
        if (!WorkDrawing.CheckCosts(enoughGold, enoughStone) || _target is null || _material is null)
            return;
        // Compares indexes rather than references, so two objects for the same owned item are
        // caught before it is offered as its own material.
        if (_target.Idx == _material.Idx)
        {
            Logger.error(
                "한계돌파아이템과 재료 아이템이 같음, breakItem.Idx = {0}, resourceItem.Idx = {1}",
                _target.Idx,
                _material.Idx
            );
            return;
        }

        // The wording depends on whether the material has limit breaks of its own and whether
        // success is certain. An unbroken material at a 75% chance gives the UNDERGRADE text.
        var question = (_material.BreakLimitCount > 0, Percent >= Constants.DIVIDE_VALUE_HUNDRED_INT) switch
        {
            (false, true) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM,
            (false, false) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM_UNDERGRADE,
            (true, true) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM_RED,
            (true, false) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM_RED_UNDERGRADE,
        };
        Prompts.Confirm(T_WINDOW_ITEM_CONTENTS_BREAKLIMIT, question.Text(), Send);
    }

    private void Send()
    {
        // The confirmation is answered later, when the tab may be closed or a slot emptied, so
        // everything is checked again.
        if (Smithy?.IsActive() != true || _target is null || _material is null || Rule is not { } rule)
            return;

        _hints.Hide();
        Smithy.CheckPrevBattlePower();
        _wigBreakLimitResult.SetBeforeInfo(_target);
        // Limit breakers are sent as an invalid index, leaving the rule's index to identify the
        // row; a spare piece is sent by its own index.
        Logic.Items.ReqBreakItemlimit(
            _target.Idx,
            UsesBreakers ? Constants.INVALID_ITEM_IDX : _material.Idx,
            rule.Index
        );
    }
}
