using static ZParam3.ZParamData_Ziv.ProbControlType;

namespace ZV.UI;

/// <summary>Raises an item's enchant limit, for a spare piece or limit breakers.</summary>
public sealed class WigItemBreakLimit : SmithyPage
{
    private readonly InterfaceEffect _objBreakLimitRunFX = new("FX_UI_Gear_Unlimit_Slot");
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
    private bool enoughStone;
    private bool enoughGold;

    private Data_ItemBreakInfo? Rule =>
        Target is null || Partner is null
            ? null
            : Design
                .GetAllData_ItemBreakInfo()
                .Values.FirstOrDefault(row =>
                    row.Grade == Target.Data.Grade
                    && row.BreakerGrade == Partner.Data.Grade
                    && row.BreakerSubCategory == (UsesBreakers ? (int)IC_Sub_LimitBreaker : 0)
                );

    private bool UsesBreakers => Partner?.SubCategory == IC_Sub_LimitBreaker;

    private bool enoughResourceItemEnchant => Partner?.EnchantLV >= Rule?.BreakerEquipLV;

    private bool _enoughLimitBreaker =>
        !UsesBreakers || (Rule is { } rule && Partner?.ItemStack >= SmithyPrices.BreakersFor(rule));

    private int? EventChance =>
        _activeEventProbType switch
        {
            ProbControlType_BreakItem_1 => Rule?.Break_Prob_Event1,
            ProbControlType_BreakItem_2 => Rule?.Break_Prob_Event2,
            _ => null,
        };

    private float Percent => (float)(EventChance ?? Rule?.Prob ?? 0) / Constants.DIVIDE_VALUE_HUNDRED_INT;

    public override _ID_Advice Advice => _ID_Advice.ADVICE_BLACKSMITH_OVER;

    public override IEnumerable<Item> Candidates => SmithyCandidates.ForLimitBreak(Target);

    public override _ID_TextTable NoCandidates => Target is null ? T_WORK_NO_LIMIT : T_WORK_NO_BREAKERS;

    public override bool TakesTwoItems => true;

    public override ProbControlType[] Boosts => [ProbControlType_BreakItem_1, ProbControlType_BreakItem_2];

    public override bool IsReady(Item item) => item.EnableBreakLimit;

    public override bool CheckAdmission(Item item) => ItemHelper.EnableBreakLimit(item);

    public override bool IsDimmed(Item item) => Target is not null && item != Target && item.IsLock;

    public override bool Refuses(Item item)
    {
        if (Target is null)
            return false;
        if (Logic.Jewellery.IsJewelContain(item))
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_BREAKLIMIT, T_MB_MESSAGE_JEWELLERY_NOT_LIMITBREAK);
        else if (item.IsLock)
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
        else
            return false;
        return true;
    }

    public override void Register(Item item)
    {
        if (Target is null)
        {
            SetItemInfo(item, false);
            return;
        }

        SetItemInfo(item, true);
        SetCostInfo(Target, item);
    }

    public override void Unregister(Item? item)
    {
        if (item is not null && item == Partner)
            SetItemInfo(null, true);
        else
            Clear();
    }

    public void SetItemInfo(Item? item, bool isResource)
    {
        if (isResource)
            Partner = item;
        else
            Target = item;
        _resourceItem.ShowNamed(_rscName, Partner);
        _breakLimitItem.ShowNamed(_itemName, Target);
        if (UsesBreakers && Rule is { } rule)
            _resourceItem.SetCountCheckLabel(
                Partner!.ItemStack,
                SmithyPrices.BreakersFor(rule),
                true,
                Formats.White,
                Formats.Short
            );
        ShowGuide();
        CheckBreakLimitCondition();
    }

    public void SetCostInfo(Item? target, Item? material)
    {
        if (target is null || material is null || Rule is not { } rule)
            return;

        var price = SmithyPrices.ForLimitBreak(target, rule);
        var (stone, stones) = price.Materials[0];
        enoughStone = _stoneSlot.ShowItemCost(stone, stones);
        enoughGold = _goldSlot.ShowGoldCost(price.Money);
        _btnPurchase.LeadToSourceOf(stone);
        _addLvLabel.Text = T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_ADD_MAX_LEVEL.Text(
            ItemHelper.EnchantBaseOf(target.Data)?.BreakAddLV
        );
        CheckBreakLimitCondition();
    }

    public override void Clear() => Clear(null);

    public override void RefreshCosts() => SetCostInfo(Target, Partner);

    /// <summary>Keeps the item as the target.</summary>
    public void Clear(Item? item)
    {
        SetItemInfo(null, true);
        SetItemInfo(item, false);
    }

    public bool CheckBreakLimitCondition()
    {
        var payable = enoughResourceItemEnchant && enoughGold && enoughStone;
        var ready = payable && _enoughLimitBreaker;
        _objRunButton.SetUsable(
            ready,
            ButtonFace.Accent,
            explains: enoughResourceItemEnchant && !payable,
            why: Target is null ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_NEXT_STEP_DESC1
                : Partner is null ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_INFO
                : enoughResourceItemEnchant ? T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
                : T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_FAIL_RESOURCE
        );
        if (_wigBreakLimitResult.IsOpen())
            _hints.Hide();
        else
            _hints.Show(_breakLimitItem, _resourceItem, _breakLimitItem, payable);
        return ready;
    }

    public override void ActiveWorkEffect(Action effectDoneCallback) =>
        PlayWork(_objBreakLimitRunFX, _resourceItem, effectDoneCallback);

    public override void ShowResult(bool succeeded, Item item)
    {
        _wigBreakLimitResult.Open();
        _wigBreakLimitResult.SetInfo(succeeded, item);
        _wigBreakLimitResult.ActiveWorkEffect();
        Clear(ItemHelper.IsBreakCountMax(item) ? null : item);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objRunButton.OnTap(OnTouchRun);
        _breakLimitItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(Target), T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _resourceItem.SetCallbackWhenTouch(
            _ =>
            {
                if (Partner is not null)
                    Smithy?.Unregister(Partner);
            },
            T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        _wigBreakLimitResult.SetCloseCallback(() => CheckBreakLimitCondition());
        Clear();
    }

    private void ShowGuide()
    {
        var rule = Rule;
        var tooWeak = rule is not null && !enoughResourceItemEnchant;
        _costs.SetActive(enoughResourceItemEnchant);
        _guideText.Text =
            Target is null ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_NEXT_STEP_DESC1.Text()
            : rule is null ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_INFO.Text()
            : tooWeak ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_FAIL_RESOURCE.Text()
            : "";
        _infoText.Text = tooWeak
            ? T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_TOOLTIP_RESOURCE.Text(rule!.BreakerEquipLV)
            : T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_TOOLTIP_BASIC.Text();
        if (rule is null)
            _addLvLabel.Text = "";
        _objProbability.SetActive(rule is not null);
        _labelProbability.Text = $"{Percent}%";
        _labelProbability.Tint = EventChance is null ? Formats.White : Formats.Points;
    }

    private void OnTouchRun()
    {
        if (!ItemPrompts.CheckCosts(enoughGold, enoughStone) || Target is null || Partner is null)
            return;
        if (Target.Idx == Partner.Idx)
        {
            Logger.error(
                "한계돌파아이템과 재료 아이템이 같음, breakItem.Idx = {0}, resourceItem.Idx = {1}",
                Target.Idx,
                Partner.Idx
            );
            return;
        }

        var question = (Partner.BreakLimitCount > 0, Percent >= Constants.DIVIDE_VALUE_HUNDRED_INT) switch
        {
            (false, true) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM,
            (false, false) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM_UNDERGRADE,
            (true, true) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM_RED,
            (true, false) => T_WINDOW_ITEM_CONTENTS_BREAKLIMIT_CONFIRM_RED_UNDERGRADE,
        };
        Prompts.Ask(T_WINDOW_ITEM_CONTENTS_BREAKLIMIT, question, Send, yes: T_COMMON_CONFIRM, no: T_COMMON_CANCEL);
    }

    private void Send()
    {
        if (Smithy?.IsActive() != true || Target is null || Partner is null || Rule is not { } rule)
            return;

        _hints.Hide();
        Smithy.CheckPrevBattlePower();
        _wigBreakLimitResult.SetBeforeInfo(Target);
        Logic.Items.ReqBreakItemlimit(Target.Idx, UsesBreakers ? Constants.INVALID_ITEM_IDX : Partner.Idx, rule.Index);
    }
}
