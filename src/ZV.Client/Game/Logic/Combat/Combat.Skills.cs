/*
 * Brings the server's skill changes into the hero's skill container and puts running cool-downs on
 * the buttons. A sync turns the ids into the second class's, updates the container, copies the
 * levels to the account data and ends by recalculating the hero. The armour set check stands
 * apart: it works out raised stack counts from the worn items and leaves applying them to its
 * caller.
 */
using Shared;
using ZV.UI;
using EquipPlusOptionType = ZParam3.ZParamData_Ziv.EquipPlusOptionType;

namespace ZV.Logic;

// What the server changes of the hero's skills, and their cool-downs on the display.
public static partial class Combat
{
    /// <summary>
    /// Used both as the number of pieces a set must have and as the tier whose bonus is looked up.
    /// </summary>
    private const int FullSet = 4;

    public static void Sync_HeroSkillNPassiveDatas(List<SkillData> skillDatas, List<PassiveData> passiveDatas)
    {
        if (MySkills is not { } skills)
        {
            Logger.error(
                Here is null
                    ? "Sync_HeroSkillDatas - World.Instance = null이다."
                    : "Sync_HeroSkillDatas - World.Instance.getSkillPropertyContainer() = null이다."
            );
            return;
        }

        var secondClass = MyHeroData.SecondClassID;
        foreach (var skill in skillDatas)
        {
            // The record itself is changed, so the container update and the level sync below both
            // see the replacement. An id without a replacement stays as it is.
            if (
                secondClass != 0
                && (int)ChangeClass.ConvertToSecondSkillID(secondClass, (_ID_Skill)skill.ZParamID)
                    is not 0
                        and var replacement
            )
                skill.ZParamID = replacement;
        }

        // Cleared before the update, so that no bonus from an earlier sync lingers under the new
        // levels.
        skills.ResetAllBonusLevel();
        skills.UpdateSkillPropertyList(skillDatas);
        skillDatas.ForEach(skill =>
            ActiveSkill.SyncSkillLevel_PropertyToAccountData((_ID_Skill)skill.ZParamID, skill.Level, skill.AddLevel)
        );
        PassiveSkill.SetPassiveAddLevelDataSync(passiveDatas);
        WorldScreen.IfOpen<WinSkill>()?.Refresh();
        RefreshHeroBattlePower();
    }

    public static void RefreshHeroBattlePower()
    {
        MainHero.Recalculate();
        MainHero.Redraw();
    }

    /// <summary>Of the account's other heroes, only the companions' slots are on screen.</summary>
    public static void startedSkillCooltime(_ID_Hero hero_id, _ID_Skill skill_id)
    {
        if (Here?.getSkillPropertyContainer(hero_id) is not { } skills || skills.getProperty(skill_id) is not { } skill)
            return;

        var slot = skills.getQuickslotID(skill_id);
        // A skill in no slot has nothing to show. For a hero other than the current one, slots
        // below _22 are passed over.
        if (slot != QuickslotID.None && (hero_id == Me.CurrentHeroID || slot >= QuickslotID._22))
            WorldScreen.SkillButtons?.SetCoolTime(slot, skill.getRemainCooltime());
    }

    public static void startedItemSkillCooltime(_ID_Skill skill_id, int remainTimeMs)
    {
        if (Design.GetAllData_Item().Values.FirstOrDefault(item => item.SkillID == (int)skill_id) is not { } row)
            return;

        var seconds = Utility.FullSeconds(remainTimeMs);
        CooltimeManager.Instance?.RefreshCooltime((int)skill_id, row.ID, seconds);
        // The bar is touched only while the bag still holds the item; the cool-down manager has
        // been told either way.
        if (Holdings.Bag.GetItemByZParam(row.ID) is { } held)
            WorldScreen.QuickSlotBar?.SetCoolTime(Holdings.QuickSlots.LastIndexOf(row.ID), seconds, held.getCooltime());
    }

    /// <summary>
    /// The skills whose stacks a full armour set raises, with their new counts; null without such a set.
    /// </summary>
    public static Dictionary<_ID_Skill, int>? Check_SkillCount_Increase_Activation()
    {
        if (
            FullSetBonus() is not { OptionType: (int)EquipPlusOptionType.EPOT_SKILLSTACKCNT_INCREASE } bonus
            || MySkills is not { } skills
        )
            return null;

        // OptionValue1 names a first class's skill, so ids are compared by their source and a
        // second class's version matches too. A base stack of 2 with an OptionValue2 of 1 gives 3.
        // Distinct is needed because ToDictionary throws on a repeated id. If no slot holds the
        // skill the result is empty, not null.
        return skills
            .getFirstSkillQuickslotIDList()
            .Append(Heroes.GetCurrentHeroDodgeSkillID())
            .Distinct()
            .Where(id => id != 0 && (int)ChangeClass.SourceOf(id) == bonus.OptionValue1)
            .ToDictionary(id => id, id => (Design.GetData_Skill(id)?.StackCnt ?? 0) + bonus.OptionValue2);
    }

    /// <summary>
    /// Looks only at the first complete set found; a tier without a bonus gives null.
    /// </summary>
    private static Data_EquipPlusOption? FullSetBonus() =>
        ItemHelper.CheckSetItemInfo(Holdings.Bag.refEquipItemList).Find(set => set.CompleteCount == FullSet) is { } worn
        && worn.TierOf(FullSet) is { BonusSkill_Star_6_Plus: not 0 } tier
            ? Design.GetData_EquipPlusOption(tier.BonusSkill_Star_6_Plus)
            : null;
}
