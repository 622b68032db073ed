/*
 * Keeps two rows of skill entries, one for first and one for secondary skills, and fills them from
 * the skills the class can learn and those the hero has. OnCreate makes the entries, so it must
 * run before Setup has anything to fill. Refresh then updates levels and the reset button without
 * rebuilding the rows. Selection, level-up effect and badges are matched to entries by skill ID.
 */
namespace ZV.UI;

/// <summary>The skill window's list of the class's active skills, and the button that resets their levels.</summary>
public sealed class WigActiveSkillList : Widget
{
    private const int FirstSkillCount = 8;
    private const int SecondSkillCount = 4;

    private Grid _firstGrid = null!;
    private Grid _secondGrid = null!;
    private SceneObject _resetButton = null!;

    [Runtime]
    private ButtonHandler _resetButtonHandler = null!;

    [Runtime]
    private SkillListItem[] _firstSkillItem = [];

    [Runtime]
    private SkillListItem[] _secondSkillItem = [];

    private IEnumerable<SkillListItem> Entries => _firstSkillItem.Concat(_secondSkillItem);

    /// <summary>
    /// WigSkillInfo falls back on this when no skill is chosen; 0 means that there are no entries
    /// or the first one is empty.
    /// </summary>
    public _ID_Skill GetFirstSkillId() => _firstSkillItem.FirstOrDefault()?.GetSkillID() ?? 0;

    public void Setup(int heroLevel, Skill.PropertyContainer skillContainer)
    {
        Fill(_firstSkillItem, SkillLearnType.SLT_First, skillContainer.GetFirstSkillIDList(), skillContainer);
        // This compares the IDs held by the first row, so that row has to be filled before it.
        RefreshEquipSlot(skillContainer.getFirstSkillQuickslotIDList());
        Fill(_secondSkillItem, SkillLearnType.SLT_Secondary, skillContainer.GetSecondarySkillIDList(), skillContainer);
    }

    public void Refresh(Skill.PropertyContainer skillContainer)
    {
        foreach (var entry in Entries)
        {
            // A skill the hero doesn't have yields no property, and its entry keeps the level it
            // showed.
            if (skillContainer.getProperty(entry.GetSkillID()) is { } skill)
                entry.SetPoint(skill.getLevel(), skill.getBonusLevel());
        }
        // A reset needs at least one first skill above level 1. A missing property compares as
        // false and doesn't count.
        _resetButtonHandler.SetUsable(
            skillContainer.GetFirstSkillIDList().Exists(id => skillContainer.getProperty(id)?.getLevel() > 1),
            why: T_REFUSED_NOTHING_TO_RESET
        );
    }

    public void RefreshEquipSlot(List<_ID_Skill> equipSlots)
    {
        // Without the check for 0, an empty entry would be marked as equipped if the slot list
        // held a 0 too.
        foreach (var entry in _firstSkillItem)
            entry.SetEquip(entry.GetSkillID() != 0 && equipSlots.Contains(entry.GetSkillID()));
    }

    public void Selected(_ID_Skill skillId)
    {
        foreach (var entry in Entries)
            entry.Selected(entry.GetSkillID() == skillId);
    }

    public void ShowLevelUpFX(_ID_Skill id) =>
        Entries.FirstOrDefault(entry => entry.GetSkillID() == id)?.ShowLevelupFX();

    /// <summary>
    /// Sets the badges of unlocked entries and reports to the caller. The two flags are worked out
    /// afresh, while the lists keep their contents and gain just the IDs they lack.
    /// </summary>
    public void UpdateBadge(
        ref bool show_new,
        ref bool show_enchant,
        ref List<long> new_badge_list,
        ref List<long> enchant_badge_list
    )
    {
        show_new = show_enchant = false;
        foreach (var entry in Entries.Where(entry => !entry.IsLock() && entry.GetSkillID() != 0))
        {
            var id = (long)entry.GetSkillID();
            var isUnseen = !BadgeManager.Contain(BadgeType.NewSkill, id);
            var canGrow =
                Logic.ActiveSkill.EnableEnchant(entry.GetSkillID())
                && !BadgeManager.Contain(BadgeType.EnchantSkill, id);
            // Both reasons light the same badge; the flags and lists keep them apart. A skill can
            // count as unseen and ready to grow at once.
            entry.SetBadge(BadgeState.Of(isNew: isUnseen || canGrow));
            (show_new, show_enchant) = (show_new || isUnseen, show_enchant || canGrow);
            if (isUnseen && !new_badge_list.Contains(id))
                new_badge_list.Add(id);
            if (canGrow && !enchant_badge_list.Contains(id))
                enchant_badge_list.Add(id);
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _resetButtonHandler = _resetButton.OnTap(AskToReset);
        _firstSkillItem = CreateEntries(_firstGrid, FirstSkillCount);
        _secondSkillItem = CreateEntries(_secondGrid, SecondSkillCount);
    }

    private static void Fill(
        SkillListItem[] entries,
        SkillLearnType type,
        List<_ID_Skill> learned,
        Skill.PropertyContainer skills
    )
    {
        var learnable = SkillLearnData.CurrentData?.AllSkills.Where(skill => skill.LearnType == type) ?? [];
        // Zip stops at the shorter side. With 8 entries and 6 learnable skills, the last two
        // entries stay untouched, and a ninth skill would not be shown.
        foreach (var (entry, id) in entries.Zip(learnable.Select(skill => skill.ID)))
        {
            // An unlearned skill gets no property, so Setup receives level 0 and locks the entry.
            var skill = learned.Contains(id) ? skills.getProperty(id) : null;
            var icon = Design.GetData_Skill(id)?.Icon ?? "";
            entry.Setup(
                id,
                icon,
                skill?.getLevel() ?? 0,
                skill?.getBonusLevel() ?? 0,
                type == SkillLearnType.SLT_Secondary,
                !learned.Contains(id),
                false
            );
            // Setup doesn't touch the selection mark, so it is set again for the skill now in this
            // entry.
            entry.Selected(id == Logic.ActiveSkill.SelectedSkillID);
        }
    }

    private SkillListItem[] CreateEntries(Grid grid, int count)
    {
        var entries = SkillListItem.CreateIn(grid, count);
        // The callback is the list's own Selected, which clears the mark on the other entries of
        // both rows.
        foreach (var entry in entries)
            entry.SelectCallback = Selected;
        return entries;
    }

    private void AskToReset()
    {
        // With no price or no box the method ends here, before the button is disabled, since no
        // closing box would enable it again.
        if (
            ServicePrices.Of(_ID_ContentsCostInfo.COST_SKILL_RESET) is not { } price
            || Prompts.AskPrice(
                T_HUD_SKILL_RESET_TITLE,
                T_HUD_SKILL_RESET_DESC.Text(),
                price,
                Logic.ActiveSkill.ReqResetSkillLevel,
                T_COMMON_YES,
                T_COMMON_NO
            )
                is not { } box
        )
            return;

        // Keeps a second box from being asked for while this one is open. The callback enables the
        // button again whichever answer closed the box.
        _resetButtonHandler.IsEnabled = false;
        box.SetCallbackCloseFinished(() => _resetButtonHandler.OrNull()?.IsEnabled = true);
    }
}
