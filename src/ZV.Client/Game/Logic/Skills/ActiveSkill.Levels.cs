/*
 * Raises and resets skill levels, keeps the account records in step with the live skills, and
 * drives the skill window and its badge. ReqSkillLevelUp notes the skill in _levelingSkillID,
 * because ResSkillLevelUp is handed only costs and items. Both answers write levels through
 * SetLevel, which updates the live skill first and then its account record. EnableEnchant decides
 * whether a level can be bought, and the badge builds on it.
 */
using Shared;
using ZV.UI;

namespace ZV.Logic;

// Skill levels, the skill window and its badge. The server and the account know a replaced skill by its source.
public static partial class ActiveSkill
{
    /// <summary>
    /// Written when a level-up is sent and read when its answer arrives, so it has to keep its
    /// value in between.
    /// </summary>
    private static _ID_Skill _levelingSkillID;

    internal static WinSkill? OpenSkillWindow => WorldScreen.IfOpen<WinSkill>();

    /// <summary>There is a point to spend, and a passive that can take it has not been looked at.</summary>
    internal static bool HasUnseenPassive =>
        Holdings.Of(CurrencyType.PassiveSkillPoint) >= 1
        && MyHeroData.PassiveDataList.Exists(passive =>
            !BadgeManager.Contain(BadgeType.PassiveSkill, passive.ID)
            && passive.Level >= 1
            && passive.Level < Design.GetData_Passive(passive.ID)?.MaxLevelup
        );

    public static void ReqSkillLevelUp()
    {
        // The selected skill wins; the one in the information panel is used only when the
        // selection is zero.
        _levelingSkillID = SelectedSkillID != 0 ? SelectedSkillID : SkillInfoID;
        Prompts.BeginWait();
        // Only the id that is sent is turned into its source. The field keeps the replaced id,
        // because the answer looks up the live skill with it.
        Server.ReqSkillLevelUp(
            (int)(MyHeroData.SecondClassID > 0 ? ChangeClass.SourceOf(_levelingSkillID) : _levelingSkillID)
        );
    }

    public static void ResSkillLevelUp(List<CostData> costDatas, List<ItemData> itemDatas)
    {
        Prompts.EndWait();
        // Costs and items are booked before the skill is looked up, so they count even if the
        // method leaves early. The badge refresh below also needs them, since it weighs what the
        // player holds.
        Items.updateCurrency(costDatas, XRL_ACTION_SKILL_LEVELUP);
        Items.updateItems(itemDatas);
        var id = _levelingSkillID;
        if (MySkills?.getProperty(id) is not { } skill)
            return;

        // The answer carries no level, so the new one is the live level plus one.
        var level = skill.getLevel() + 1;
        SetLevel(id, level);
        // Being on this list means the offer was seen. Taking the skill off lets its next level
        // count as news, and must come before the badge is worked out again.
        BadgeManager.RemoveBadge(BadgeType.EnchantSkill, (long)id);
        RefreshSkillBadge();
        RefreshSkillWindow();
        WorldScreen.Widget<WigActiveSkillList>()?.ShowLevelUpFX(id);
        MainHero.RecalculatePower();
        BMPopupManager.Instance?.CheckBMPopup(BMActiveType.BM_UpgradeActiveSkill, level);
    }

    public static void ReqResetSkillLevel()
    {
        Prompts.BeginWait();
        Server.ReqResetSkillLevel();
    }

    public static void ResResetSkillLevel(List<CostData> costDatas)
    {
        Prompts.EndWait();
        Items.updateCurrency(costDatas, XRL_ACTION_ACTIVE_SKILL_RESET);
        // Only first skills fall back to level 1; secondary ones keep their levels.
        MySkills?.GetFirstSkillIDList().ForEach(id => SetLevel(id, 1));
        RefreshSkillWindow();
        MainHero.RecalculatePower();
        Prompts.Notice(T_WINDOW_SKILL_RESET_FIRSTSKILL_TITLE, T_WINDOW_SKILL_RESET_FIRSTSKILL_RESULT);
    }

    public static void SyncSkillLevel_PropertyToAccountData(_ID_Skill skillID, int level, int bonusLevel)
    {
        // Without a record for the source skill nothing is written. The record stores bytes, so a
        // level above 255 would not survive the cast.
        if (RecordOf(ChangeClass.SourceOf(skillID)) is { } record)
            (record.Level, record.AddLevel) = ((byte)level, (byte)bonusLevel);
    }

    /// <summary>Whether the skill has a next level that the player can pay for.</summary>
    public static bool EnableEnchant(_ID_Skill skill_id)
    {
        // The negated comparison also covers a missing hero: null >= LearnLevel is false, so the
        // method answers false.
        if (SkillLearnData.CurrentData?.getData(skill_id) is not { } entry || !(MyHero?.getLevel() >= entry.LearnLevel))
            return false;
        if (MySkills?.getProperty(skill_id) is not { } skill || skill.getLevel() >= entry.MaxLevelup)
            return false;

        // The price row belongs to the level the skill has now: going from 3 to 4 reads step 3.
        var cost = SkillPrice.Of(entry, skill.getLevel());
        if (cost is null || Holdings.Gold < cost.Gold)
            return false;

        // An item ID below 1 means the level is paid in points; otherwise the item is counted and
        // the row's points are not looked at.
        return cost.ItemID < 1
            ? Holdings.Of(PointsOf(entry)) >= cost.SkillPoint
            : Holdings.CountOf(cost.ItemID) >= cost.ItemCount;
    }

    public static void RefreshSkillBadge()
    {
        if (WorldScreen.Menu is not { } menu)
            return;

        menu.SetBadge(WinID.Skill, SkillBadge());
        OpenSkillWindow?.RefreshTabBadge();
    }

    public static void OpenedSkillWindow(WindowBase opened_window)
    {
        if (MySkills is not { } skills || MyHeroRef is not { } hero)
            return;

        // Picks the learnt first skill with the lowest learning level. With none learnt, the
        // earlier selection stays.
        if (skills.GetFirstSkillIDList() is { Count: > 0 } learnt)
            SelectedSkillID = SkillInfoID = learnt.MinBy(id => SkillLearnData.CurrentData?.getLearnSkillLevel(id));
        (opened_window as WinSkill)?.Setup(hero, skills);
    }

    public static void RefreshSkillWindow() => OpenSkillWindow?.Refresh();

    public static void RefreshEquipSkill(List<_ID_Skill> equpSkills)
    {
        WorldScreen.Widget<WigActiveSkillList>()?.RefreshEquipSlot(equpSkills);
        SkillInfoSetting(SkillInfoID);
    }

    public static void SkillInfoSetting(_ID_Skill id) => WorldScreen.Widget<WigSkillInfo>()?.SetSkillInfo(id);

    public static void ChangeSkillSlot(SkillLearnType type, _ID_Skill select_id, _ID_Skill last_id) =>
        WorldScreen.Widget<WigSkillSlotEditor>()?.ChangeSkillSlot(type, select_id, last_id);

    /// <summary>What a reset of the first skills sets free.</summary>
    internal static int PointsInFirstSkills() =>
        MySkills
            ?.GetFirstSkillIDList()
            .Sum(id =>
                Enumerable
                    .Range(1, MySkills.getProperty(id)!.getLevel() - 1)
                    .Sum(level => SkillPrice.Of(SkillLearnData.CurrentData!.getData(id)!, level)?.SkillPoint ?? 0)
            )
        ?? 0;

    internal static CurrencyType PointsOf(SkillLearnData.SkillData entry) =>
        entry.LearnType == SkillLearnType.SLT_First ? CurrencyType.FirstSkillPoint : CurrencyType.SecondSkillPoint;

    // The badge lists hold what the player has already seen.
    private static BadgeState SkillBadge()
    {
        List<_ID_Skill> learnt = MySkills is { } skills
            ? [.. skills.GetFirstSkillIDList(), .. skills.GetSecondarySkillIDList()]
            : [];
        // A learnt skill is news if it was never seen, or if its next level is affordable and that
        // offer was not seen.
        var hasNews =
            learnt.Exists(id =>
                !BadgeManager.Contain(BadgeType.NewSkill, (long)id)
                || (!BadgeManager.Contain(BadgeType.EnchantSkill, (long)id) && EnableEnchant(id))
            ) || HasUnseenPassive;
        var boardWaits =
            Me.CurrentHeroTotalLevel >= SharedConstants.PASSIVE_USE_HERO_LEVEL
            && MyHeroData.PassiveDataList.Count != SharedConstants.PASSIVE_SET_COUNT;
        return BadgeState.Of(hasNews, boardWaits);
    }

    private static void SetLevel(_ID_Skill id, int level)
    {
        // If the update yields no skill, the account record is left alone. The bonus level is read
        // from the updated skill.
        if (MySkills?.UpdateSkillProperty(id, level) is { } skill)
            SyncSkillLevel_PropertyToAccountData(id, level, skill.getBonusLevel());
    }
}
