using ZV.UI;

namespace ZV.Logic;

public static partial class RefreshUI
{
    private static WigBattleController? SkillButtons => WorldScreen.SkillButtons;
    private static PassiveEffectInfo? PartyEffect =>
        MyHeroRef is { } hero ? Me.PassiveContainer.GetPassiveEffectInfo(hero) : null;

    public static bool IsSecondarySkillOpen() => SkillButtons?.IsOpenSecondarySkill() == true;

    public static void RefreshSkillChargeUI()
    {
        if (SkillButtons is not { } buttons || MySkills is not { } skills)
            return;

        var isCharged = skills.UseableSecondarySkill(false);
        if (isCharged && !IsSecondarySkillOpen())
            buttons.openSecondarySkillSlot(skills.GetSecondSkillUseCount());
        else if (!isCharged && IsSecondarySkillOpen())
            buttons.closeAllSecondarySlot();
        buttons.refreshChargeCount(
            isCharged ? skills.GetMaxChargeCount() : skills.GetCurrentChargeCount(),
            skills.GetMaxChargeCount()
        );
    }

    public static void QuickSlotIcon()
    {
        if (!WorldScreen.IsReady || SkillButtons is not { } buttons || MySkills is not { } skills)
            return;

        var first = WithSkillsToCome(skills.getFirstSkillQuickslotIDList(), SkillLearnType.SLT_First);
        var secondary = WithSkillsToCome(skills.getSecondarySkillQuickslotIDList(), SkillLearnType.SLT_Secondary);
        var attack = skills.getNormalAttackList().FirstOrDefault();
        buttons.setNormalAttack(attack?.ID ?? 0, attack?.getRemainCooltime() ?? 0);
        buttons.setFirstQuickslotIcon(first, skills.getSkillRemainCooltimeList(first));
        buttons.setSecondaryQuickslotIcon(secondary, skills.getSkillRemainCooltimeList(secondary));

        if (PartyEffect is { buffID: 0, skillID: not 0 and var skill })
            buttons.setPartySkillQuickslotIcon(skill, skills.getProperty(skill)?.getRemainCooltime() ?? 0);
        else if (PartyEffect is not { buffID: not 0 })
            buttons.clearPartySkillQuickslotIcon();
        quickslotLockState();
    }

    public static void quickslotLockState()
    {
        if (SkillButtons is not { } buttons || MySkills is not { } skills || MyHero is not { } hero)
            return;

        var (first, secondary) = (skills.getFirstSkillQuickslotIDList(), skills.getSecondarySkillQuickslotIDList());
        buttons.UnlockNormalAttackSlot();
        SetLocks(first, QuickslotID._1, buttons.unlockFirstSkillSlot, buttons.lockFirstSkillSlot);
        SetLocks(secondary, QuickslotID._10, buttons.unlockSecondSkillSlot, buttons.lockSecondSkillSlot);
        SetPartyLock(buttons, skills);
        if (first.Contains(0) || secondary.Contains(0))
            ActiveSkill.InitSkillQuickSlot(hero.getLevel());

        void SetLocks(List<_ID_Skill> ids, QuickslotID firstSlot, Action<QuickslotID> unlock, Action<QuickslotID> shut)
        {
            foreach (var (index, id) in ids.Index())
            {
                var isLearnt =
                    id != 0
                    && skills.getProperty(id) is not null
                    && hero.getLevel() >= (SkillLearnData.CurrentData?.getLearnSkillLevel(id) ?? 0);
                (isLearnt ? unlock : shut)(firstSlot + index);
            }
        }
    }

    /// <summary>An empty slot shows the skill that will be learnt for it.</summary>
    private static List<_ID_Skill> WithSkillsToCome(List<_ID_Skill> slots, SkillLearnType type)
    {
        var learnable =
            SkillLearnData
                .CurrentData?.AllSkills.Where(skill => skill.LearnType == type)
                .Select(skill => skill.ID)
                .ToList()
            ?? [];
        return [.. slots.Select((id, index) => id != 0 ? id : learnable.ElementAtOrDefault(index))];
    }

    private static void SetPartyLock(WigBattleController buttons, Skill.PropertyContainer skills)
    {
        if (ModeType is GameMode.Type.RVROccupy or GameMode.Type.PVP_Multi or GameMode.Type.HeadBattle)
        {
            if (skills.getPartyskillproperty() is null)
                buttons.EnablePartySkillBtn(false);
            else
                buttons.lockPartySkillSlot();
            return;
        }

        if (PartyEffect is null)
            buttons.clearPartySkillQuickslotIcon();
        if (PartyEffect is { buffID: not 0 } or { skillID: not 0 })
            buttons.unlockPartySkillSlot();
        else
            buttons.lockPartySkillSlot();
    }
}
