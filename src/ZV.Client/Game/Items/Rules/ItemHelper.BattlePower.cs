/*
 * Rates items, talismans, option skills and wings in battle power. An item's figure is the gain
 * its stat lines give a level-1 hero plus a score for its option skills; both parts stay floats
 * and are floored together at the end. Option skills split into learned ones, scored by level, and
 * chance ones, scored by their rolls. The wing comparison takes another path: it recalculates
 * clones of a full UnitStat and reads the power stored in them. The item and talisman figures
 * depend on the current hero in Me.
 */
using Shared;
using static ZV.SharedConstants;

namespace ZV;

// The server computes the same figures in single precision, so the order of the operations matters.
public static partial class ItemHelper
{
    private const int FirstTierSkill = 1;
    private const int SecondTierSkill = 2;

    /// <summary>
    /// Each term subtracts its own Deduct, so a result means little alone; when two stats are
    /// compared, the deductions cancel out, apart from rounding.
    /// </summary>
    public static float _getStatBattlePower(UnitStat stat)
    {
        var sum = 0f;
        // Rows are fetched by key from 0 to Count - 1: a missing key is skipped, and a row needs a
        // key below Count to be counted.
        for (var key = 0; key < Design.GetAllData_BattlePower().Count; key++)
        {
            if (Design.GetData_BattlePower(key) is { } term)
                sum +=
                    Constants.DIVIDE_VALUE * term.Coefficient * stat.getStat((_ID_StatInfo)term.StatType) - term.Deduct;
        }
        return sum;
    }

    public static float GetBattlePowerByItemStat(_ID_Hero heroID, List<ItemStatInfo> lines) =>
        GetBattlePowerByItemStat((int)heroID, lines);

    /// <summary>What the lines would give a bare level-1 hero of that class.</summary>
    public static float GetBattlePowerByItemStat(int heroID, List<ItemStatInfo> lines)
    {
        if (Design.GetData_Hero(heroID) is not { } hero)
            return 0;

        UnitStat bare = new(),
            dressed = new();
        bare.setup(1, (_ID_BaseStat)hero.BaseStatID, true);
        dressed.setup(1, (_ID_BaseStat)hero.BaseStatID, false);
        // The lines must be in before calculate() runs, as the power is read from the calculated
        // stats.
        dressed.Change(lines, add: true);
        dressed.calculate();
        return _getStatBattlePower(dressed) - _getStatBattlePower(bare);
    }

    public static int GetBattlePowerByItem(Item? item)
    {
        if (item is null)
            return 0;

        var power = GetBattlePowerByItemStat(Me.CurrentHeroID, item.GetAllStatInfoList());
        // Filled only for accessories with immortal blood, where a repeated skill ID keeps the
        // last level. Armour gets a flat bonus per option level instead, and for the rest the
        // empty map leads AddLearnedSkill to its ordinary formula.
        Dictionary<int, int> immortalLevels = [];
        if (item is { HasImmortalBlood: true, MiddleCategory: IC_Middle_Accessory })
            item.UniqueOptionSkillList.ForEach(skill => immortalLevels[skill.ZParamID] = skill.Level);
        else if (
            item is { HasImmortalBlood: true, MiddleCategory: IC_Middle_Armor }
            && ImmortalArmorOptionOf(item.DBData) is { } option
        )
            power += option.Lv * UNIQUESKILL_BATTLEPOWER_IMMORTAL_ARM_PERLV;
        // Floored once, over the whole sum: 10.6 from stats and 5.7 from skills give 16, where
        // flooring each part would give 15.
        return (int)
            MathF.Floor(
                power
                    + GetBattlePowerByItemOptionSkill(
                        (int)Me.CurrentHeroID,
                        Me.CurrentHeroTotalLevel,
                        item.UniqueOptionSkillList,
                        immortalLevels
                    )
            );
    }

    public static int GetBattlePowerByTalisman(TalismanData? talisman) =>
        talisman is null
            ? 0
            : (int)MathF.Floor(GetBattlePowerByItemStat(Me.CurrentHeroID, GetTalismanStatInfoList(talisman)));

    public static float GetBattlePowerByItemOptionSkill(
        int heroID,
        int heroLevel,
        List<OptionSkillData> optionSkills,
        Dictionary<int, int>? immortalLevels
    )
    {
        var sum = 0f;
        foreach (var option in optionSkills)
        {
            // Passives and IDs without a skill row score nothing here.
            if (
                Design.GetData_Passive(option.ZParamID) is not null
                || Design.GetData_Skill(option.ZParamID) is not { } skill
            )
                continue;

            if (ZParam.GetSkillLearnData(option.ZParamID) is not { } learn)
                AddChanceSkill(ref sum, option, skill);
            else if (skill.OwnerHero != heroID || heroLevel >= learn.LearnLevel)
                AddLearnedSkill(ref sum, option, skill, learn, immortalLevels);
        }
        return sum;
    }

    /// <summary>
    /// The stat passed in must already contain the equipped wing's open lines, because they are
    /// subtracted before the candidate's are added. Either wing may be null and then contributes no
    /// lines.
    /// </summary>
    public static void CompareBattlePowerByWing(
        UnitStat stat,
        WingData? equipped,
        WingData? candidate,
        out long currentBattlePower,
        out long newBattlePower
    )
    {
        var swapped = stat.clone();
        swapped.Change(OpenStatsOf(equipped), add: false);
        swapped.Change(OpenStatsOf(candidate), add: true);
        newBattlePower = PowerOf(swapped);
        currentBattlePower = PowerOf(stat.clone());

        static IEnumerable<ItemStatInfo> OpenStatsOf(WingData? wing) =>
            wing?.GetWingEquipStatInfoList()
                .Where(line => line.IsOpen)
                .Select(line => new ItemStatInfo(line.StatType, line.Value))
            ?? [];

        static long PowerOf(UnitStat stat)
        {
            // The order is fixed: stats first, then the battle power derived from them, then the
            // read of STAT_BattlePower.
            stat.calculate();
            BattlePower.CalculateBattlePower(
                stat,
                World.Instance.getSkillPropertyContainer(0),
                MyHeroData.EquippedItemList
            );
            return stat.getStat(STAT_BattlePower);
        }
    }

    private static void AddLearnedSkill(
        ref float sum,
        OptionSkillData option,
        Data_Skill skill,
        Data_SkillLearnData learn,
        Dictionary<int, int>? immortalLevels
    )
    {
        // An option with a non-zero elememtal skips this part but can still earn the tier bonus
        // below.
        if (option.elememtal == 0)
            sum += (float)skill.BattlePowerAdd * option.Level * (Constants.DIVIDE_VALUE * learn.BattlePowerCoefficient);
        if (learn.Type is not (FirstTierSkill or SecondTierSkill))
            return;

        float perLevel =
            learn.Type == FirstTierSkill
                ? UNIQUESKILL_BATTLEPOWER_FIRSTSKILL_ADD
                : UNIQUESKILL_BATTLEPOWER_SECONDSKILL_ADD;
        // An entry in the map supplies the level and adds a second bonus per level: at level 4
        // that is 4 * perLevel plus 4 * the immortal addition.
        sum +=
            immortalLevels is not null && immortalLevels.TryGetValue(option.ZParamID, out var level)
                ? level * perLevel + (float)level * UNIQUESKILL_BATTLEPOWER_BASE_IMMORTAL_LVADD
                : perLevel * option.Level;
    }

    /// <summary>A skill that fires by chance counts by how close its rolls came to their maxima.</summary>
    private static void AddChanceSkill(ref float sum, OptionSkillData option, Data_Skill skill)
    {
        // Without a chance row the skill adds nothing, not even the base amounts.
        if (Skill.Property.FindStochasticRow((_ID_Skill)option.ZParamID) is not { } chance)
            return;

        sum += UNIQUESKILL_BATTLEPOWER_BASE;
        var immortal = ImmortalSkillOf(option);
        if (immortal is not null)
            sum += immortal.Lv * UNIQUESKILL_BATTLEPOWER_BASE_IMMORTAL_LVADD;
        // A roll of 30 against a maximum of 40 earns 0.75 of the weight. The immortal option's
        // maximum takes precedence over the ordinary one.
        sum += Share(option.Prop, immortal?.Prob_Max ?? chance.ProbabilityMax) * UNIQUESKILL_BATTLEPOWER_RANDOMRATIO;

        var first = Design.GetData_SkillEffect(skill.Effect_1_1);
        var second = Design.GetData_SkillEffect(skill.Effect_1_2);
        ReadOnlySpan<(int? Parameter, int? Max, int Weight)> rolls =
        [
            (
                first?.EffectParam_1,
                immortal?.EffectParam1_2_Max ?? first?.EffectParam_2_2,
                UNIQUESKILL_BATTLEPOWER_SKILLEFFECT_1_1
            ),
            (
                first?.EffectParam_4,
                immortal?.EffectParam1_5_Max ?? first?.EffectParam_5_2,
                UNIQUESKILL_BATTLEPOWER_SKILLEFFECT_1_2
            ),
            (
                second?.EffectParam_1,
                immortal?.EffectParam2_2_Max ?? second?.EffectParam_2_2,
                UNIQUESKILL_BATTLEPOWER_SKILLEFFECT_2_1
            ),
            (
                second?.EffectParam_4,
                immortal?.EffectParam2_5_Max ?? second?.EffectParam_5_2,
                UNIQUESKILL_BATTLEPOWER_SKILLEFFECT_2_2
            ),
        ];
        // EffectValues is packed: it has entries only for parameters of 1 or more, so next moves
        // only on those. With parameters 5, 0, 3, 0 the third roll reads EffectValues[1]. A list
        // that is too short yields 0.
        var next = 0;
        foreach (var (parameter, max, weight) in rolls)
        {
            if (parameter >= 1)
                sum += Share(option.EffectValues.ElementAtOrDefault(next++), max ?? 0) * weight;
        }
        sum += skill.BattlePowerBase;

        // A zero maximum counts as no share, which keeps infinity and NaN out of the sum; the cast
        // prevents integer division.
        static float Share(int value, int max) => max == 0 ? 0 : (float)value / max;
    }
}
