/*
 * Passes the enchantment of a giver (Partner) on to an heir (Target), registered in that order. A
 * change of item, toggle or stock goes through SetSuccessionInfo, which builds _plan, settles the
 * two stone choices against what is owned and redraws the page. OnTouchRun opens the preview, and
 * Confirm sends the request, first asking about immortal blood if the giver has it. ShowResult
 * then compares the heir with the copy taken in Confirm.
 */
namespace ZV.UI;

/// <summary>Passes one item's enchantment on to another.</summary>
public sealed class WigItemSuccession : SmithyPage
{
    private const string ExtraLevelColor = "FFC000";

    private readonly InterfaceEffect _objRunFX = new("FX_UI_Succession_Slot");
    private readonly InterfaceEffect _objStoneFX = new("FX_UI_SuccessionStone_Use", InterfaceEffect.Behind);
    private readonly InterfaceEffect _objStatStoneFX = new("FX_UI_SuccessionStone_Use_02", InterfaceEffect.Behind);
    private readonly SlotHints _hints = new();
    private SceneObject _objRunButton = null!;
    private ItemSlot _rscItemSlot = null!;
    private ItemSlot _targetItemSlot = null!;
    private Label _rscName = null!;
    private Label _targetName = null!;
    private Label _rateLabel = null!;
    private Label _beforeLvLabel = null!;
    private Label _afterLvLabel = null!;
    private SceneObject _costs = null!;
    private ItemSlot _goldSlot = null!;
    private ItemSlot _stoneSlot = null!;
    private Label _stoneLabel = null!;
    private SceneObject _btnPurchase = null!;
    private Toggle _toggle = null!;
    private ItemSlot _statStoneSlot = null!;
    private Label _statStoneLabel = null!;
    private SceneObject _statStoneBtnPurchase = null!;
    private Toggle _statStoneToggle = null!;
    private SceneObject _infoLabel = null!;
    private Label _guideLabel = null!;
    private WigSuccessionResult _wigResult = null!;
    private WigSuccessionSkillSelect _wigSkillSelect = null!;
    private WigUniqueCraftResult _wigUniqueCraftResult = null!;
    /// <summary>
    /// Null unless both items are registered. It holds the choices as SettleChoices left them, so
    /// its flags match _useSubItem and _useKeepStatOption.
    /// </summary>
    private SuccessionPlan? _plan;

    // The heir as it was when the succession was confirmed.
    private Item? _targetItem;
    private bool _useSubItem;
    private bool _useKeepStatOption;
    private bool _enoughGold;
    private bool _enoughStone;
    private bool _enoughStatStone;

    /// <summary>
    /// Only stones in use count. SettleChoices turns off a choice that lacks stones, so with a plan
    /// this is false just when a Plus level forces the level stones and _enoughStone is false.
    /// </summary>
    private bool HasMaterials => (!_useSubItem || _enoughStone) && (!_useKeepStatOption || _enoughStatStone);

    public override _ID_Advice Advice => _ID_Advice.ADVICE_BLACKSMITH_SUCCEED;

    public override IEnumerable<Item> Candidates => SmithyCandidates.ForSuccession(Partner);

    public override _ID_TextTable NoCandidates => Partner is null ? T_WORK_NO_SUCCESSION : T_WORK_NO_HEIRS;

    public override bool TakesTwoItems => true;

    public override bool CheckAdmission(Item item)
    {
        if (item.IsEquipped())
            Prompts.Notice(T_ITEM_SUCCESSION_EQUIP_WARNING_POPUP_TITLE, T_ITEM_SUCCESSION_EQUIP_WARNING_POPUP_DESC);
        else if (item.IsLock)
            Prompts.Notice(T_ITEM_SUCCESSION_LOCKED_WARNING_POPUP_TITLE, T_ITEM_SUCCESSION_LOCKED_WARNING_POPUP_DESC);
        else
            return true;
        return false;
    }

    public override bool IsDimmed(Item item) => Partner is null && (item.IsLock || item.IsEquipped());

    public override bool Refuses(Item item)
    {
        // Only the choice of a giver is refused here: once Partner is set, a locked, equipped or
        // jewelled item passes as the heir.
        if (Partner is not null)
            return false;
        if (Logic.Jewellery.IsJewelContain(item))
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_SUCCESSION, T_MB_MESSAGE_JEWELLERY_NOT_INHERIT);
        else if (item.IsLock)
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
        else if (item.IsEquipped())
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_EQUIPPED_ITEM);
        else
            return false;
        return true;
    }

    /// <summary>The giver comes first.</summary>
    public override void Register(Item item)
    {
        // The first item becomes the giver and later ones replace the heir, so the giver has to be
        // unregistered before another can take its place.
        if (Partner is { } giver)
        {
            SetItemSlot(item, false);
            WarnAboutHeir(item, giver);
        }
        else
        {
            SetItemSlot(item, true);
            WarnAboutGiver(item);
        }
    }

    public override void Unregister(Item? item)
    {
        // Dropping the heir keeps the giver. Anything else clears both, because the candidates for
        // heir depend on the giver.
        if (item is not null && item == Target)
            SetItemSlot(null, false);
        else
            Clear();
    }

    public void SetItemSlot(Item? destItem, bool isResource)
    {
        if (isResource)
        {
            Partner = destItem;
            _rscItemSlot.ShowNamed(_rscName, destItem);
        }
        else
        {
            Target = destItem;
            _targetItemSlot.ShowNamed(_targetName, destItem);
            // A new heir starts with both choices wished for, and SettleChoices then drops those
            // that the stock can't cover. Earlier toggles are lost, so a mere refresh must not
            // come through here.
            _useSubItem = _useKeepStatOption = destItem is not null;
        }

        SetSuccessionInfo();
    }

    public override void Clear()
    {
        SetItemSlot(null, false);
        SetItemSlot(null, true);
    }

    /// <summary>
    /// The base version would register Target again, which would reset both choices and repeat the
    /// warnings. A choice dropped for lack of stones stays off when stones arrive, until the player
    /// turns it on.
    /// </summary>
    public override void RefreshCosts() => SetSuccessionInfo();

    public void OnTouchRun()
    {
        if (_plan is not { } plan || !ItemPrompts.CheckGold(_enoughGold) || !ItemPrompts.CheckMaterial(HasMaterials))
            return;
        if (plan.IsPointless)
            Prompts.Notice(
                T_WINDOW_ITEM_CONTENTS_SUCCESSION_CANCEL_TITLE,
                T_WINDOW_ITEM_CONTENTS_SUCCESSION_CANCEL_DESC
            );
        else
            ShowPreview(plan);
    }

    public override void ActiveWorkEffect(Action effectDoneCallback) =>
        PlayWork(_objRunFX, _rscItemSlot, effectDoneCallback);

    public override void ShowResult(bool succeeded, Item target)
    {
        // Clear sets _useKeepStatOption to false through SetItemSlot, so the choice has to be read
        // before it.
        var keptStats = _useKeepStatOption;
        // The bag is asked by index for the item as it is after the work, and the item passed in
        // serves if none is found. Without a copy from Confirm, before and after are the same item
        // and no change shows.
        var after = Holdings.Bag.GetItemByIdx(target.Idx) ?? target;
        var before = _targetItem ?? after;
        Clear();
        _wigResult.Open();
        _wigResult.SetResultInfo(before, after, keptStats);
        // The blood's own popup waits for this one to close: WigSuccessionResult runs the callback
        // from OnClosed.
        if (after.HasImmortalBlood)
            _wigResult.SetDBSkillResultCallback(() =>
                _wigUniqueCraftResult.ShowReulst(after, isCraft: false, isSuccession: true)
            );
        _wigResult.ActiveWorkEffect();
        ShowHints();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objRunButton.OnTap(OnTouchRun);
        _rscItemSlot.SetCallbackWhenTouch(_ => Smithy?.Unregister(Partner), T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED);
        _targetItemSlot.SetCallbackWhenTouch(
            _ =>
            {
                if (Target is not null)
                    Smithy?.Unregister(Target);
            },
            T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        _toggle.Changed += on =>
        {
            _useSubItem = on;
            SetSuccessionInfo();
        };
        _statStoneToggle.Changed += on =>
        {
            _useKeepStatOption = on;
            SetSuccessionInfo();
        };
        _wigResult.SetCloseCallback(ShowHints);
        Clear();
    }

    private static void WarnAboutGiver(Item giver)
    {
        // A unique giver brings up only the first of these two warnings, even with immortal blood.
        // The Plus warning is independent and may follow as a second notice.
        if (giver.Rank == ESG_Unique)
            Prompts.Notice(T_WINDOW_UNIQUE_BREAK_CAUTION_03);
        else if (giver.HasImmortalBlood)
            Prompts.Notice(T_WINDOW_UNIQUE_BREAK_CAUTION_02);
        if (giver.ExtraLevel > 0)
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_SUCCESSION_WARN_PLUSENCHANT);
    }

    private static void WarnAboutHeir(Item heir, Item giver)
    {
        // The floor of 1 avoids a notice when neither item has a level: with both at 0 the test is
        // 0 >= 1. With the giver at 7, an heir at 7 or more is warned about. The Plus level is
        // tested first, and its notice takes the place of the plain one.
        if (heir.ExtraLevel >= Math.Max(1, (int)giver.ExtraLevel))
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_SUCCESSION_OVERENCHANT_PLUS);
        else if (heir.EnchantLV >= Math.Max(1, giver.EnchantLV))
            Prompts.Notice(T_WINDOW_ITEM_CONTENTS_SUCCESSION_OVERENCHANT_NORMAL);
    }

    private static string LevelText(string color, int level, int plus) =>
        plus > 0
            ? $"+{level}".Tinted(color) + $"(+{Utility.ToRoman(plus)})".Tinted(ExtraLevelColor)
            : $"+{level}".Tinted(color);

    /// <summary>What each choice would take, made or not.</summary>
    private static ((int ItemID, int Count) Level, (int ItemID, int Count) Stats) StonesFor(SuccessionPlan plan)
    {
        // Both choices are switched on in a copy so that the price lists both materials, even for
        // a choice that is off. The code relies on their order: level stones first, stat stones
        // second.
        var stones = SmithyPrices.ForSuccession(plan with { UsesStone = true, KeepsStats = true }).Materials;
        return (stones[0], stones[1]);
    }

    private static void ShowStone(ItemSlot slot, SceneObject purchase, (int ItemID, int Count) stones, bool enough)
    {
        var (id, need) = stones;
        var color = enough ? Formats.White : Formats.Disabled;
        slot.ShowItemCost(id, need);
        slot.SetCountCheckLabel(Holdings.CountOf(id), need, true, color, color);
        purchase.LeadToSourceOf(id);
    }

    private static void ShowChoice(Toggle toggle, Label caption, bool isOn, bool enabled, Refusal why)
    {
        toggle.Set(isOn, false);
        toggle.SceneObject.SetUsable(enabled, why: why);
        caption.Tint = enabled ? Formats.White : Formats.Disabled;
    }

    private void SetSuccessionInfo()
    {
        // This comes first because SettleChoices rewrites the choice and stone flags that the
        // lines below read.
        var plan = _plan =
            Partner is null || Target is null
                ? null
                : SettleChoices(new(Partner, Target, _useSubItem, _useKeepStatOption));
        _infoLabel.SetActive(Partner is null);
        _costs.SetActive(plan is not null);
        _guideLabel.Text =
            Partner is null ? T_WINDOW_ITEM_CONTENTS_SUCCESSION_NEXT_STEP_DESC1.Text()
            : plan is null ? T_WINDOW_ITEM_CONTENTS_SUCCESSION_NEXT_STEP_DESC2.Text()
            : "";
        _beforeLvLabel.Show(Partner is null ? null : LevelText(Formats.Caption, Partner.EnchantLV, Partner.ExtraLevel));
        _afterLvLabel.Show(
            plan is null
                ? null
                : LevelText(_useSubItem ? Formats.Gain : Formats.Caption, plan.AfterLevel, plan.PlusLevel)
        );
        _rateLabel.Show(plan is null ? null : $"{Formats.Grouped(plan.Rate)}%");
        _rateLabel.Tint = _useSubItem ? Formats.Better : Formats.Special;
        // ShowCosts also sets _enoughGold, so it must run before the button and the hints read it.
        // With no plan the old value remains, and both readers test the plan first.
        if (plan is not null)
            ShowCosts(plan);
        _objRunButton.SetUsable(
            plan is not null && _enoughGold && HasMaterials,
            ButtonFace.Accent,
            explains: plan is not null,
            why: T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED
        );
        ShowHints();
    }

    /// <summary>Stones that the player lacks are not used, unless a Plus level passes on.</summary>
    private SuccessionPlan SettleChoices(SuccessionPlan wish)
    {
        var plan = wish with { UsesStone = wish.UsesStone || wish.PassesPlus };
        var (stone, statStone) = StonesFor(plan);
        // A price of zero stones counts as not enough, which turns the choice off unless a Plus
        // level passes.
        _enoughStone = stone.Count > 0 && Holdings.CountOf(stone.ItemID) >= stone.Count;
        _enoughStatStone = statStone.Count > 0 && Holdings.CountOf(statStone.ItemID) >= statStone.Count;
        // With 5 stones needed and 3 owned, the choice turns off and the work can go on without
        // them. If a Plus level passes, it stays on, HasMaterials is false and the run button is
        // not usable.
        _useSubItem = plan.PassesPlus || (plan.UsesStone && _enoughStone);
        _useKeepStatOption = plan.KeepsStats && _enoughStatStone;
        return plan with { UsesStone = _useSubItem, KeepsStats = _useKeepStatOption };
    }

    private void ShowCosts(SuccessionPlan plan)
    {
        var (stone, statStone) = StonesFor(plan);
        // The gold price follows the settled plan, whereas the stones are shown for both choices,
        // used or not.
        _enoughGold = _goldSlot.ShowGoldCost(SmithyPrices.ForSuccession(plan).Money);
        ShowStone(_stoneSlot, _btnPurchase, stone, _enoughStone);
        ShowStone(_statStoneSlot, _statStoneBtnPurchase, statStone, _enoughStatStone);
        // With a passing Plus level the toggle stays usable even without stones, but switching it
        // off has no effect, as SettleChoices turns it on again.
        ShowChoice(
            _toggle,
            _stoneLabel,
            _useSubItem,
            _enoughStone || plan.PassesPlus,
            T_SYSTEM_MESSAGE_NOT_ENOUGH_MATERIAL
        );
        ShowChoice(_statStoneToggle, _statStoneLabel, _useKeepStatOption, _enoughStatStone, T_REFUSED_KEEP_BONUSES);
        _objStoneFX.Show(_stoneSlot.GetIconTexture(), _useSubItem);
        _objStatStoneFX.Show(_statStoneSlot.GetIconTexture(), _useKeepStatOption);
    }

    private void ShowHints()
    {
        if (_wigResult.IsOpen())
            _hints.Hide();
        else
            _hints.Show(_rscItemSlot, _targetItemSlot, _targetItemSlot, _plan is not null && _enoughGold);
    }

    private void ShowPreview(SuccessionPlan plan)
    {
        _wigResult.Open();
        _wigResult.SetPreviewInfo(
            plan.Heir,
            plan.Giver,
            plan.PassedLevel,
            plan.Giver.BreakLimitCount,
            plan.PlusLevel,
            plan.KeepsStats
        );
        // The callback holds this plan, so what is sent is what was previewed, even if _plan is
        // rebuilt meanwhile.
        _wigResult.SetConfirmCallback(() => Confirm(plan));
        ShowHints();
    }

    // A popup lowers the shield as it closes, so each closes before the request raises it.
    private void Confirm(SuccessionPlan plan)
    {
        void Send(bool keepBlood)
        {
            _wigSkillSelect.Close();
            _hints.Hide();
            Logic.Items.RequestSuccessionItem(
                plan.Heir.Idx,
                plan.Giver.Idx,
                plan.UsesStone,
                plan.KeepsStats,
                keepBlood,
                plan.Heir.IsPlusItem
            );
        }

        if (Smithy?.IsActive() != true)
            return;

        _wigResult.Close();
        // A copy is kept because the live item may change with the work, and ShowResult needs the
        // old stats to compare.
        _targetItem = plan.Heir.GetCopyObject();
        Smithy.CheckPrevBattlePower();
        if (!plan.Giver.HasImmortalBlood)
        {
            Send(false);
            return;
        }

        _wigSkillSelect.Open();
        _wigSkillSelect.SetSkillSelectInfo(plan.Heir, plan.Giver);
        _wigSkillSelect.SetConfirmCallback(Send);
    }
}
