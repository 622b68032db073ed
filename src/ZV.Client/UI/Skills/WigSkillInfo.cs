/*
 * Shows the skill in Logic.ActiveSkill.SkillInfoID and, depending on the tab, the price and effect
 * of its next level or the quick-slot editor. SetSkillInfo fills the shared part and, on the
 * Enchant tab, goes on to ShowNextLevel, which prices the level through ShowCost and sets the
 * button. RefreshPrice repeats just that pricing. ShowCost also sets _missingItemID, by which a
 * tap on the button either offers the way to the item or requests the level-up.
 */
namespace ZV.UI;

/// <summary>One skill with the price of its next level, or with the quick-slot editor in the price's place.</summary>
public sealed class WigSkillInfo : Widget
{
    private SceneObject _tabEnchant = null!;
    private SceneObject _tabSlotEditor = null!;
    private BadgeItem? _badgeEnchant = null;
    private Label _skillInfo_name = null!;
    private Label _skillInfo_desc = null!;
    private Picture _skillInfo_icon = null!;
    private SceneObject _skillInfo_equip = null!;
    private ScrollView _scroll_desc = null!;
    private WigSkillSlotEditor _skillSlotEditor = null!;
    private SceneObject _skillEnchant = null!;
    private SceneObject _costLines = null!;
    private Label _cost_goldText = null!;
    private Picture _cost_goldIcon = null!;
    private Label _cost_goldLabel = null!;
    private Label _cost_itemText = null!;
    private Picture _cost_itemIcon = null!;
    private Label _cost_itemLabel = null!;
    private SceneObject _cost_complete_text = null!;
    private Label _statValue_current = null!;
    private Label _statValue_next = null!;
    private SceneObject _obj_next_stat = null!;
    private Label _have_cost_text = null!;
    private Picture _have_cost_icon = null!;
    private Label _have_cost_value = null!;
    private SceneObject _skillEnchantButton = null!;

    private Tab _currentTab;

    /// <summary>The item that the next level lacks; the button then offers the way to it. Zero for none.</summary>
    private int _missingItemID;

    public enum Tab
    {
        Enchant,
        SlotEditor,
    }

    public void Refresh()
    {
        // The panels follow _currentTab first, and SetSkillInfo then fills what that tab shows.
        _changeTab();
        SetSkillInfo(Logic.ActiveSkill.SkillInfoID);
    }

    /// <summary>Holds the price of the next level against what is owned by now.</summary>
    public void RefreshPrice()
    {
        if (
            _currentTab == Tab.Enchant
            && SkillLearnData.CurrentData?.getData(Logic.ActiveSkill.SkillInfoID) is { } entry
        )
            ShowNextLevel(entry, MySkills?.getProperty(Logic.ActiveSkill.SkillInfoID));
    }

    public void SetBadge(bool active) => _badgeEnchant?.SetBadge(isNew: active);

    public void SetPoint(int point) => _have_cost_value.Text = Formats.Grouped(point);

    public void SetSkillInfo(_ID_Skill skillId)
    {
        // The fallback is stored as well as used, so that RefreshPrice works on the same skill
        // that is shown.
        if (skillId == 0)
            skillId = Logic.ActiveSkill.SkillInfoID = WorldScreen.Widget<WigActiveSkillList>()?.GetFirstSkillId() ?? 0;
        // With no row or no learning entry for the skill, the widget goes on showing what it had.
        if (
            Design.GetData_Skill(skillId) is not { } row
            || SkillLearnData.CurrentData?.getData(skillId) is not { } entry
        )
            return;

        var skill = MySkills?.getProperty(skillId);
        // A skill the hero doesn't have is shown as level 1, with the price and values that go
        // with it.
        var level = skill?.getLevel() ?? 1;
        // Below the learning level, the bonus is worked out by ItemHelper instead of being read
        // from the hero's skill.
        var bonus =
            MyHeroData.Level < entry.LearnLevel
                ? ItemHelper.GetBonusSkillLevelByClient(row.ID)
                : skill?.getBonusLevel() ?? 0;
        // Level and bonus stay apart here: level 3 with a bonus of 2 reads as 3+2, with the +2
        // tinted.
        _skillInfo_name.Text = T_WINDOW_SKILL_INFO_NAME.Text(
            Names.Skill(row.ID),
            bonus > 0 ? level + $"+{bonus}".Tinted(Formats.Added) : $"{level}",
            entry.MaxLevelup
        );
        _skillInfo_desc.Text = Names.SkillDescription(row.ID);
        _scroll_desc.ResetPosition();
        _skillInfo_icon.ShowIcon(row.Icon);
        _skillInfo_equip.SetActive(_skillSlotEditor.GetFirstSlotEditorSkillID().Contains(skillId));
        // Price and damage belong to the Enchant tab and are skipped here, which is why _selectTab
        // refreshes on each change.
        if (_currentTab == Tab.SlotEditor)
            return;

        ShowNextLevel(entry, skill);
        var damage = TextInfo.Skill.DamageTooltipFormat.Of(row.ID);
        _statValue_current.Text = DamageAt(level + bonus);
        _statValue_next.Text = DamageAt(level + bonus + 1);

        // The base value holds for level 1, hence the minus one. With a base of 100 and 10 added
        // per level, level 3 plus a bonus of 2 gives 140, and the next level 150.
        string DamageAt(int total) => string.Format(damage, row.DamageTooltipBase + row.DamageTooltipAdd * (total - 1));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _tabEnchant.HookTab(() => _selectTab(Tab.Enchant));
        _tabSlotEditor.HookTab(() => _selectTab(Tab.SlotEditor));
        _skillEnchantButton.OnTap(_skillLevelup);
    }

    private static void ShowPrice(Label caption, Label amount, int price, int owned)
    {
        amount.ShowNeed(price, owned >= price);
        // Takes over the colour that ShowNeed gave the amount, so caption and number show a
        // shortage together.
        caption.Color = amount.Color;
    }

    private void ShowNextLevel(SkillLearnData.SkillData entry, Skill.Property? skill)
    {
        var level = skill?.getLevel() ?? 1;
        var cost = SkillPrice.Of(entry, level);
        var payable = cost is not null && ShowCost(cost, entry);
        var canRise = level < entry.MaxLevelup;
        // Without a price for the next level, the text for a finished skill is shown even if the
        // level is below the maximum.
        _showNextInfo(canRise && cost is not null);
        // The hero must have the skill, be of the learning level, and be able to pay or lack just
        // items. The reason given for a refusal names the hero's level first, then the price, then
        // the top level; with no hero the level comparisons are false.
        _enableSkillLvupBtn(
            canRise && payable && skill is not null && MyHero?.getLevel() >= entry.LearnLevel,
            why: MyHero?.getLevel() < entry.LearnLevel ? T_REQUIRE_LEVEL.Text(entry.LearnLevel)
                : canRise ? T_REFUSED_SKILL_PRICE
                : T_REFUSED_AT_BEST
        );
    }

    /// <summary>Whether the price leaves the button usable, as a lack of items does.</summary>
    private bool ShowCost(SkillPrice cost, SkillLearnData.SkillData entry)
    {
        // A price without an item ID is paid in skill points, and one with an ID in that item; the
        // labels and icons below follow this choice.
        var inPoints = cost.ItemID < 1;
        var points = Logic.ActiveSkill.PointsOf(entry);
        var (price, owned, icon) = inPoints
            ? (cost.SkillPoint, Holdings.Of(points), Logic.Shop.getCurrencyIconName(points))
            : (cost.ItemCount, Holdings.CountOf(cost.ItemID), Design.GetData_Item(cost.ItemID)?.IconName);

        _cost_goldIcon.ShowCoin(CurrencyType.Gold);
        ShowPrice(_cost_goldText, _cost_goldLabel, cost.Gold, Holdings.Gold);
        _cost_itemIcon.ShowIcon(icon);
        _cost_itemText.Text = (inPoints ? T_WINDOW_SKILL_INFO_COST_ITEM : T_WINDOW_SKILL_INFO_COST_ITEM_02).Text();
        ShowPrice(_cost_itemText, _cost_itemLabel, price, owned);
        _have_cost_icon.ShowIcon(icon);
        _have_cost_text.Text = (
            inPoints ? T_WINDOW_SKILL_INFO_HAVE_SKILLPOINT : T_WINDOW_SKILL_INFO_HAVE_SKILLSCROLL
        ).Text();
        // The holdings label shows the item count instead of points when the price is in items.
        SetPoint(owned);

        // Missing points leave this at 0, as the way offered by the button leads to an item. With
        // 3 of 5 needed items owned, it holds the item's ID.
        _missingItemID = !inPoints && owned < price ? cost.ItemID : 0;
        // A lack of gold or points blocks the button, but a lack of items doesn't, because the tap
        // is then needed to reach _skillLevelup's offer.
        return Holdings.Gold >= cost.Gold && (!inPoints || owned >= price);
    }

    private void _showNextInfo(bool hasNext)
    {
        _cost_complete_text.ShowInsteadOf(_costLines, !hasNext);
        _obj_next_stat.SetActive(hasNext);
    }

    private void _enableSkillLvupBtn(bool enabled, Refusal why = default) =>
        _skillEnchantButton.SetUsable(enabled, ButtonFace.Accent, why: why);

    private void _skillLevelup()
    {
        // This comes before the request, so no level-up is asked for while the item is short.
        if (_missingItemID is > 0 and var item)
        {
            Prompts.Ask(
                T_COMMON_NOTICE,
                T_MB_SHOPQUICKLINK_SKILLSCROLL,
                () => Logic.Shortcut.Execute(Logic.Shortcut.TargetType.Item, item)
            );
            return;
        }

        // Disabled until ShowNextLevel next sets it, so that repeated taps don't send the request
        // again.
        _enableSkillLvupBtn(false);
        Logic.ActiveSkill.ReqSkillLevelUp();
    }

    private void _selectTab(Tab tab)
    {
        _currentTab = tab;
        // The editor is refreshed first because SetSkillInfo, called through Refresh, asks it
        // which skills are in the first slots.
        if (tab == Tab.SlotEditor && MySkills is { } skills)
            _skillSlotEditor.Refresh(skills);
        Refresh();
    }

    private void _changeTab()
    {
        _skillEnchant.SetActive(_currentTab == Tab.Enchant);
        _skillSlotEditor.SetShown(_currentTab == Tab.SlotEditor);
    }
}
