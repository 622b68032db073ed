/*
 * Works on a pair of items, the equipment in Target and the dragon blood in Partner. Register,
 * Unregister and Clear change the pair, and RefreshUI then redraws slots, guide text, costs and
 * button from it. The _isCraft flag, settled when equipment is registered, picks the button text,
 * the caution, the request and the result's title. A tap on the button runs OnTouchCraft, which
 * asks for confirmation, and Send then makes the request. The effect and the result come later
 * through ActiveWorkEffect and ShowResult, which also empties the page.
 */
namespace ZV.UI;

/// <summary>Makes an item unique with dragon blood, or draws a unique item's bonuses anew.</summary>
public sealed class WigUniqueCraft : SmithyPage
{
    private const int EffectQueueOffset = 4;

    private readonly InterfaceEffect _objItemWorkFX = new("FX_UI_Unique_Enchant", EffectQueueOffset);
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
    /// <summary>
    /// True when the registered equipment is not yet unique. Clear leaves it as it was; the next
    /// equipment to be registered sets it again.
    /// </summary>
    private bool _isCraft;

    public override _ID_Advice Advice => _ID_Advice.ADVICE_BLACKSMITH_UNIQUE;

    public override IEnumerable<Item> Candidates => SmithyCandidates.ForUniqueCraft;

    /// <summary>
    /// Makes WinItemWork scroll its grid back to the start after each registration or removal.
    /// </summary>
    public override bool TakesTwoItems => true;

    public override bool IsReady(Item item) => item.EnableUniqueCraft;

    public override bool CheckAdmission(Item item)
    {
        if (!item.IsLock)
            return !item.IsEquipment || item.EnableUniqueCraft;

        Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
        return false;
    }

    /// <summary>
    /// Equipment dims by its own check alone. A material dims once a target is chosen that it does
    /// not suit, so with no target no material is dim.
    /// </summary>
    public override bool IsDimmed(Item item) =>
        item.IsEquipment ? !item.UniqueCraftCheck : Target is not null && !SmithyCandidates.Suits(item, Target);

    /// <summary>
    /// Returns true after telling the player why. The enchant level is tested before the lock, so a
    /// locked item below the level gets the level message alone. Materials pass here.
    /// </summary>
    public override bool Refuses(Item item)
    {
        if (!item.IsEquipment)
            return false;

        // These ranks are the ones held to the enchant level; an item of ImmortalGrade is held to
        // it at ESG_Plus too. For other ranks only the lock counts. With a UniqueConditionLv of 7,
        // an item at 6 is refused and one at 7 passes.
        var awaitsBlood =
            item.Rank is ESG_None or ESG_Trans or ESG_Celestial or ESG_Celestial_Plus
            || item is { Data.Grade: ItemHelper.ImmortalGrade, Rank: ESG_Plus };
        if (awaitsBlood && ItemHelper.UniqueBaseOf(item) is { } craft && item.EnchantLV < craft.UniqueConditionLv)
            Prompts.Tell(T_MESSAGE_UNIQUE_MAKE_CONDITION, craft.UniqueConditionLv);
        else if (item.IsLock)
            Prompts.Tell(T_SYSTEM_MESSAGE_CANT_SELECT_LOCKED_ITEM);
        else
            return false;
        return true;
    }

    public override void Register(Item item)
    {
        // New equipment drops the chosen material, so blood picked for an earlier target cannot
        // carry over to this one.
        if (item.IsEquipment)
            (Target, Partner, _isCraft) = (item, null, !ItemHelper.IsUnique(item.SubGrade));
        else if (item.MainCategory == IC_Main_Material)
            Partner = item;
        RefreshUI();
    }

    public override void Unregister(Item? item)
    {
        if (item is null)
            return;

        // The material goes whichever item is removed. Taking off the material therefore keeps the
        // equipment, while taking off the equipment empties both slots.
        Partner = null;
        if (item == Target)
            Target = null;
        RefreshUI();
    }

    public override void Clear()
    {
        (Target, Partner) = (null, null);
        _objItemWorkFX.Hide();
        RefreshUI();
    }

    public override void RefreshCosts() => RefreshUI();

    public void RefreshUI()
    {
        _mainItem.ShowNamed(_mainItemName, Target, T_COMMON_EQUIPMENT.Text());
        _materialItem.ShowNamed(_materialItemName, Partner, T_WINDOW_UNIQUE_DRANGONBLOOD_MATERIAL.Text());
        _mainItem.SetSelected(Target is null);
        _materialItem.SetSelected(Target is not null && Partner is null);
        // The first arm ignores Partner and wins whenever there is no target. The last arm keeps
        // the present text, for instance when the blood's skill has no data.
        _guideLabel.Text = Partner switch
        {
            _ when Target is null => T_WINDOW_UNIQUE_NONESELECT_MESSAGE.Text(),
            null => T_WINDOW_UNIQUE_ONESELECT_MESSAGE.Text(),
            { SubCategory: >= IC_Sub_Unique_Neck_DragonBlood and <= IC_Sub_Unique_EarRing_DragonBlood } =>
                T_WINDOW_UNIQUE_SKILL_LVUP_DESC.Text(),
            { SubCategory: IC_Sub_Unique_DragonBlood } when Design.GetData_Skill(Partner.Data.SkillID) is { } skill =>
                $"{Names.Skill(skill.ID).Tinted(Formats.Special)}\n\n{Names.SkillDescription(skill.ID)}",
            _ => _guideLabel.Text,
        };
        // Without a target, or without a base row for it, the price is null, and the button below
        // then stays unusable.
        var price = ShowCosts(Target is null ? null : ItemHelper.UniqueBaseOf(Target));
        _objCraftButton.SetActive(Target is not null);
        // An unselected material is given as the reason before any shortage of materials or gold.
        _objCraftButton.SetUsable(
            price is { IsAffordable: true } && Partner is not null,
            ButtonFace.Accent,
            why: Partner is null ? T_MESSAGE_BOX_ERROR_ITEM_NOT_SELECTED : price?.Shortage
        );
        _objCraftLabel.Text = (_isCraft ? T_WINDOW_UNIQUE_MAKE_BUTTON : T_WINDOW_UNIQUE_SKILL_OPTION_CHANGE).Text();
    }

    public override void ActiveWorkEffect(Action done) => PlayWork(_objItemWorkFX, _mainItem, done);

    public override void ShowResult(bool succeeded, Item item)
    {
        _wigUniqueCraftResult.ShowReulst(item, _isCraft, false);
        Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _objCraftButton.OnTap(OnTouchCraft);
        // Both taps go through the window rather than this page's own Unregister, so that the grid
        // and its check marks are redrawn too. The lambdas read Target and Partner at the time of
        // the tap.
        _mainItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(Target));
        _materialItem.SetCallbackWhenTouch(_ => Smithy?.Unregister(Partner));
        RefreshUI();
    }

    /// <summary>
    /// Fills the cost lines and returns the price, or hides them and returns null when there is no
    /// row. The lines are cleared first, so none keeps a cost of the previous item.
    /// </summary>
    private Price? ShowCosts(Data_UniqueEnchantBase? row)
    {
        _craftCostSlotList.ForEach(line => line.Clear());
        _costs.SetActive(row is not null);
        if (row is null)
            return null;

        var price = SmithyPrices.ForUniqueCraft(row);
        foreach (var (line, (id, need)) in _craftCostSlotList.Zip(price.Materials))
        {
            // A material without item data leaves its line blank.
            if (Design.GetData_Item(id) is { } material)
                line.SetCost(material.IconName, Names.Item(id), Formats.Held(Holdings.CountOf(id), need));
        }

        // Gold takes the last line, so the list needs at least one line, and one more than there
        // are materials: with four lines, three materials fill the first three and gold the
        // fourth.
        _craftCostSlotList[^1]
            .SetCost(
                Logic.Shop.getCurrencyIconName(CurrencyType.Gold),
                "",
                Formats.Held(Holdings.Gold, price.Money, over: "/\n")
            );
        return price;
    }

    private void OnTouchCraft()
    {
        if (Target is null || Partner is null)
            return;

        // A change of bonuses has one caution for every grade. Only the making of a unique item
        // tells grades below ImmortalGrade from the rest.
        var caution =
            !_isCraft ? T_MESSAGE_UNIQUE_CAUTION_OPTION_CHANGE
            : Target.Data.Grade < ItemHelper.ImmortalGrade ? T_MESSAGE_UNIQUE_CAUTION
            : T_MESSAGE_UNIQUE_CAUTION_03;
        Prompts.Ask(T_MB_TITLE_NOTICE, caution, Send, yes: T_COMMON_CONFIRM, no: T_COMMON_CANCEL);
    }

    private void Send()
    {
        // Tested again because this runs when the prompt is confirmed, and the pair may have been
        // changed since the button was tapped.
        if (Target is null || Partner is null)
            return;

        // Has to come before the request, because the power from before the work is what the later
        // power is compared with.
        Smithy?.CheckPrevBattlePower();
        if (_isCraft)
            Logic.Items.Req_MakeUniqueItem(Target.Idx, Partner.Idx, null);
        else
            Logic.Items.Req_ChangeUniqueItemOption(Target.Idx, Partner.Idx, null);
    }
}
