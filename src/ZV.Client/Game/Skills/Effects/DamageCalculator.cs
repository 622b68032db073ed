/*
 * Computes damage and healing from the stats of both sides, without changing either. Both entry
 * points first settle the types that do not follow attack: a share of maximum health, or a fixed
 * amount from Fixed. The rest rolls evasion (damage only) and a critical hit, builds an attack
 * value from the bonuses, and ends in Scatter, which varies the number and keeps it at 1 or more.
 * Damage also passes through BaseDamage, once for the physical part and once for each element.
 * Results are random, so two calls with the same input can differ.
 */
using SkillDamageType = ZParam3.ZParamData_Ziv.SkillDamageType;

namespace ZV;

/// <summary>The client's own rule for what a hit takes and a heal gives.</summary>
public static class DamageCalculator
{
    /// <summary>
    /// Percent is a factor and Hundred a divisor, and their product has to be 1, because
    /// AttackValue multiplies them to leave an added value unscaled. Hundred is a float so that
    /// dividing an int by it keeps the fraction.
    /// </summary>
    private const float Percent = Constants.DIVIDE_VALUE_HUNDRED;
    private const float Hundred = Constants.DIVIDE_VALUE_HUNDRED_INT;

    /// <summary>
    /// Each attack is met only by the defence in its own pair. A new element needs just a new pair
    /// here.
    /// </summary>
    private static readonly (_ID_StatInfo Attack, _ID_StatInfo Defence)[] _elements =
    [
        (STAT_FireAttack, STAT_FireDefence),
        (STAT_WaterAttack, STAT_WaterDefence),
        (STAT_EarthAttack, STAT_EarthDefence),
        (STAT_WindAttack, STAT_WindDefence),
        (STAT_PoisonAttack, STAT_PoisonDefence),
    ];

    /// <summary>The flags that are numbers are 0 or 1.</summary>
    public static int damage(
        UnitStat attacker_stat,
        UnitStat defender_stat,
        SkillDamageType damage_type,
        int damage_calc_value,
        int event_input_value,
        float deviation,
        int is_normal_attack,
        int is_skill_attack,
        int defender_is_pc,
        int defender_is_boss,
        int attacker_is_pc,
        int attacker_is_boss,
        int is_close,
        int is_range,
        int stack,
        bool is_buff_effect,
        bool is_evade_impossible,
        DamageCalcData? skillCalcData,
        out bool is_critical,
        out bool is_evade
    )
    {
        Stats a = new(attacker_stat),
            d = new(defender_stat);
        // Set first because the early returns below never roll: health shares and fixed amounts
        // can be neither evaded nor critical.
        is_critical = is_evade = false;
        if (damage_type == SkillDamageType.SDT_MaxHPRatio)
            return (int)(damage_calc_value / Hundred * d[STAT_MaxHP]);
        if (!FollowsAttack(damage_type))
            return Fixed(damage_type, damage_calc_value, event_input_value, stack);

        // Effects of buffs skip both rolls. Evasion comes first, so an evaded hit is never
        // critical, and its 0 tells it from a hit that landed, which deals at least 1.
        is_evade = !is_buff_effect && !is_evade_impossible && RollEvade(a, d);
        if (is_evade)
            return 0;

        is_critical = !is_buff_effect && RollCritical(a, d, skillCalcData);
        // Bonuses are added together before they raise the attack, and the 0 or 1 flags switch the
        // terms on and off. Critical defence lessens only the critical term.
        var attackBonus =
            is_normal_attack * a[STAT_BasicsAttack]
            + is_skill_attack * a[STAT_SkillAttack]
            + defender_is_pc * a[STAT_PvPAttack]
            + defender_is_boss * a[STAT_BossAttack]
            + (is_critical ? d.ShareAgainst(STAT_CriticalDefence) * a[STAT_CriticalAttack] : 0);
        var defenceBonus =
            is_close * d[STAT_ShortRangeDefence]
            + is_range * d[STAT_LongRangeDefence]
            + attacker_is_pc * d[STAT_PvPDefence]
            + attacker_is_boss * d[STAT_BossDefence];
        var attack = AttackValue(a, attackBonus, damage_type, damage_calc_value);
        // Penetration takes its share of the plain defence, not of the raised one. Defence 1000
        // with a bonus of 0.2 and penetration of 0.5 gives 1200 - 500 = 700. The floor of 0 keeps
        // strong penetration from turning defence into extra damage.
        var defence = Math.Max(
            0,
            (defenceBonus.Unscaled() + 1) * d[STAT_Defence] - a[STAT_PenetrateAttack].Unscaled() * d[STAT_Defence]
        );

        // STAT_IgnoreAttack is added after defence has been taken off, so defence does not reduce
        // it, though the boost below still raises it.
        var physical = BaseDamage(attack, defence, a[STAT_Potential]) + a[STAT_IgnoreAttack];
        // Each part has its own boost and resistance. A boost of 0.5 against a resistance of 0.2
        // leaves 0.4, so that part is multiplied by 1.4.
        var total =
            (1 + (d.ShareAgainst(STAT_DmgResist) * a[STAT_DmgBoost]).Unscaled()) * physical
            + (1 + (d.ShareAgainst(STAT_AttributeResist) * a[STAT_AttributeBoost]).Unscaled()) * ElementalDamage(a, d);
        return Scatter(total, deviation);
    }

    /// <summary>
    /// The target's stats matter only for a share of its maximum health; otherwise the healer's
    /// attack decides, always with the skill bonus. Nothing resists a critical heal.
    /// </summary>
    public static int heal(
        UnitStat attacker_stat,
        UnitStat defender_stat,
        SkillDamageType damage_type,
        int damage_calc_value,
        int event_input_value,
        float deviation,
        int stack,
        bool is_buff_effect,
        out bool is_critical
    )
    {
        is_critical = false;
        if (damage_type == SkillDamageType.SDT_MaxHPRatio)
            return Math.Max(1, (int)(Percent * damage_calc_value * defender_stat.getStat(STAT_MaxHP)));
        if (!FollowsAttack(damage_type))
            return Fixed(damage_type, damage_calc_value, event_input_value, stack);

        Stats a = new(attacker_stat);
        is_critical = !is_buff_effect && a[STAT_Critical].Unscaled() > Rng.Range(0f, 1f);
        var bonus = (is_critical ? a[STAT_CriticalAttack] : 0) + a[STAT_SkillAttack];
        return Scatter(AttackValue(a, bonus, damage_type, damage_calc_value), deviation);
    }

    private static bool FollowsAttack(SkillDamageType type) =>
        type is SkillDamageType.SDT_AttackAdd or SkillDamageType.SDT_AttackRatio;

    /// <summary>
    /// Stack counts only for SDT_Const, and the input only for the two others: a ratio value of 30
    /// with input 200 gives 60 when Hundred is 100.
    /// </summary>
    private static int Fixed(SkillDamageType type, int value, int input, int stack) =>
        type switch
        {
            SkillDamageType.SDT_Const => value * stack,
            SkillDamageType.SDT_DestValueAdd => value + input,
            SkillDamageType.SDT_DestValueRatio => (int)(value / Hundred * input),
            _ => 0,
        };

    /// <summary>
    /// Dodge works twice, widening the roll and lowering the bar. With hit 900 and dodge 100 that
    /// unscales to 0.01, a roll from 0 to 1000 evades above 891. With dodge 0 the bar is the top of
    /// the roll, so nothing evades.
    /// </summary>
    private static bool RollEvade(Stats a, Stats d) =>
        Rng.Range(0, a[STAT_Hit] + d[STAT_Dodge]) > d.ShareAgainst(STAT_Dodge) * a[STAT_Hit];

    /// <summary>
    /// The combo bonus is added after resistance and is not reduced by it: 0.1 plus a chance of 0.4
    /// against a resistance of 0.25 gives 0.1 + 0.3 = 0.4.
    /// </summary>
    private static bool RollCritical(Stats a, Stats d, DamageCalcData? skill) =>
        skill?.AlwaysCritical == true
        || (skill?.AddComboCritical ?? 0) + (d.ShareAgainst(STAT_CriticalResist) * a[STAT_Critical]).Unscaled()
            > Rng.Range(0f, 1f);

    private static float AttackValue(Stats a, float bonus, SkillDamageType type, int value)
    {
        // An added value joins the raised attack at full weight, while a ratio scales the raised
        // attack. With Percent at 0.01, attack 1000, a bonus of 0.2 and a ratio of 150 give 1200 *
        // 1.5 = 1800.
        var (add, ratio) = type == SkillDamageType.SDT_AttackAdd ? (value, Hundred) : (0, value);
        return ((bonus.Unscaled() + 1) * a[STAT_Attack] + add) * (Percent * ratio);
    }

    /// <summary>
    /// The all-attribute stats join each element, so they count once per pair. An element's share
    /// can be negative and then lowers the sum.
    /// </summary>
    private static float ElementalDamage(Stats a, Stats d)
    {
        var sum = 0f;
        foreach (var (attack, defence) in _elements)
            sum += BaseDamage(
                a[STAT_AllAttributeAttack] + a[attack],
                d[STAT_AllAttributeDefence] + d[defence],
                a[STAT_Potential]
            );
        return sum;
    }

    /// <summary>Both attack and defence give less the more there is of them. The result can be negative.</summary>
    private static float BaseDamage(float attack, float defence, float potential) =>
        (
            attack
                * (SharedConstants.DAMAGE_CONST1 - attack / (attack + SharedConstants.DAMAGE_CONST2 + potential))
                / SharedConstants.DAMAGE_CONST3
            - defence / SharedConstants.DAMAGE_CONST4
        ) * (1 - SharedConstants.DAMAGE_CONST6 * defence / (defence + SharedConstants.DAMAGE_CONST5));

    /// <summary>
    /// Varies the value by up to the deviation either way: 200 with 0.1 lands between 180 and 220.
    /// The fraction is cut off, and zero or negative totals become 1.
    /// </summary>
    private static int Scatter(float value, float deviation) =>
        Math.Max(1, (int)(value + Rng.Range(-deviation, deviation) * value));

    private readonly struct Stats(UnitStat stats)
    {
        public float this[_ID_StatInfo stat] => stats.getStat(stat);

        /// <summary>The share that gets past a resistance.</summary>
        public float ShareAgainst(_ID_StatInfo resistance) => 1 - this[resistance].Unscaled();
    }
}
