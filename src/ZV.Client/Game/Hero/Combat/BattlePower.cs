using Shared;

namespace ZV;

/// <summary>
/// Sums a hero's stats, skills and item options up into one number, which it stores in the given stat.
/// </summary>
public static class BattlePower
{
    /// <summary>For the hero that is being played.</summary>
    public static void CalculateBattlePower(
        UnitStat stat,
        Skill.PropertyContainer? skillContainer,
        List<ItemData> items
    )
    {
        var power = ItemHelper._getStatBattlePower(stat);
        if (skillContainer is not null)
            power =
                power
                + OfSkills(skillContainer, skillContainer.GetFirstSkillIDList())
                + OfSkills(skillContainer, skillContainer.GetSecondarySkillIDList());

        var (armor, accessoryOptions) = OfUniques(
            items.Where(item => (EquipmentSubGrade)item.SubGrade is ESG_Trans_Unique or ESG_Celestial_Unique)
        );
        var options = ItemHelper.GetBattlePowerByItemOptionSkill(
            (int)Me.CurrentHeroID,
            Me.CurrentHeroTotalLevel,
            ItemHelper.GetItemOptionSkillDataList(items),
            accessoryOptions
        );
        Store(stat, power + armor + options);
    }

    /// <summary>How much of the played hero's battle power comes from these stats.</summary>
    public static int WorthOf(IEnumerable<ItemStatInfo> stats)
    {
        if (MyHero?._StatForBattlePower?.clone() is not { } without)
            return 0;

        foreach (var stat in stats)
            without.decrease(stat._type, stat._value);
        without.calculate();
        CalculateBattlePower(without, MySkills, MyHeroData.EquippedItemList);
        return MainHero.Power - (int)without.getStat(STAT_BattlePower);
    }

    /// <summary>For a hero in the lobby, whose skills are not known.</summary>
    public static void CalculateBattlePower(
        _ID_Hero heroID,
        int heroLevel,
        UnitStat stat,
        List<OptionSkillData> optionSkillDatas,
        List<ItemData> equippedItemList
    )
    {
        var (armor, accessoryOptions) = OfUniques(
            equippedItemList.Where(item => (EquipmentSubGrade)item.SubGrade == ESG_Trans_Unique)
        );
        var options =
            optionSkillDatas.Count > 0
                ? ItemHelper.GetBattlePowerByItemOptionSkill((int)heroID, heroLevel, optionSkillDatas, accessoryOptions)
                : 0;
        Store(stat, ItemHelper._getStatBattlePower(stat) + armor + options);
    }

    private static float OfSkills(Skill.PropertyContainer skills, IEnumerable<_ID_Skill> ids)
    {
        var sum = 0f;
        foreach (var id in ids)
        {
            if (Design.GetData_Skill(id) is { } row && skills.getProperty(id) is { } skill)
                sum +=
                    Constants.DIVIDE_VALUE
                    * (SkillLearnData.CurrentData?.getBattlePowerCoefficient(id) ?? 0)
                    * (row.BattlePowerBase + (skill.getLevel() - 1) * row.BattlePowerAdd);
        }

        return sum;
    }

    /// <summary>The bonus of unique armour, and the highest level of each option skill on unique accessories.</summary>
    private static (int Armor, Dictionary<int, int> AccessoryOptions) OfUniques(IEnumerable<ItemData> uniques)
    {
        var armor = 0;
        Dictionary<int, int> levels = [];
        foreach (var item in uniques)
        {
            switch (Design.GetData_Item(item.ZParamID)?.Middle)
            {
                case IC_Middle_Accessory:
                    foreach (var option in item.OptionSkillDataList)
                        levels[option.ZParamID] = Math.Max(levels.GetValueOrDefault(option.ZParamID), option.Level);
                    break;
                case IC_Middle_Armor when ItemHelper.ImmortalArmorOptionOf(item) is { } option:
                    armor += option.Lv * SharedConstants.UNIQUESKILL_BATTLEPOWER_IMMORTAL_ARM_PERLV;
                    break;
            }
        }

        return (armor, levels);
    }

    private static void Store(UnitStat stat, float power)
    {
        var rounded = (long)MathF.Round(power);
        var changed = rounded != stat.getStat(STAT_BattlePower);
        stat.setStat(STAT_BattlePower, rounded);
        stat.DirtyBattlePower |= changed;
    }
}
