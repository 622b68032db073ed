/*
 * Works in two steps: `calculate` decides what an effect does to each target and changes nothing,
 * and `apply` carries out one such result on the unit. `calculate` leaves the numbers to
 * `EffectRoll` and then adds drain, the conditional buff and amplifier damage, in that order.
 * `apply` checks the target again, since it may have died in between, and branches on the result's
 * type into the damage, buff and stat code of this class.
 */
using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>
/// Resolves hits on this client: <c>calculate</c> turns an effect into results and <c>apply</c> performs them.
/// </summary>
public static partial class SkillEffectProcessor
{
    /// <summary>
    /// Typed as float so that dividing a stat by it in `AddDrain` keeps the fraction.
    /// </summary>
    private const float Hundred = Constants.DIVIDE_VALUE_HUNDRED_INT;

    /// <summary>A damage effect drains when this parameter names the drain stat; the next one is the share.</summary>
    private const int DrainParam = 3;

    /// <param name="effect_params">The effect's parameters at <paramref name="level"/>.</param>
    /// <param name="event_input_value">The value of the event that fired a buff.</param>
    /// <param name="probability">In percent, drawn for each target; 0 is certain.</param>
    public static List<SkillEffectResult> calculate(
        int level,
        UnitRef caster,
        List<UnitRef> apply_target_list,
        Skill.EffectZParamData effect_data,
        List<float> effect_params,
        int event_input_value,
        float probability,
        float damage_deviation,
        int is_normal_attack,
        int is_skill_attack,
        bool is_buff_effect,
        bool is_close,
        bool is_evade_impossible,
        int stack,
        DamageCalcData skillCalcData
    )
    {
        if (caster.InWorld() is not { } attacker)
            return [];

        var roll = new EffectRoll(attacker, effect_data, effect_params)
        {
            Level = level,
            Input = event_input_value,
            Deviation = damage_deviation,
            IsNormalAttack = is_normal_attack,
            SkillAttackFlag = is_skill_attack,
            IsBuffEffect = is_buff_effect,
            IsClose = is_close,
            IsEvadeImpossible = is_evade_impossible,
            Stack = stack,
            SkillData = skillCalcData,
        };
        // A lazy query: each of the uses below walks the list and tests for life again.
        var living = apply_target_list.Where(target => target.Living() is not null);
        // The draw comes before the calculation, so a target that is not drawn leaves no result at
        // all, and `OfType` removes the nulls of kinds `On` does not handle.
        List<SkillEffectResult> results = [.. living.Where(IsDrawn).Select(roll.On).OfType<SkillEffectResult>()];
        // Drains once per use, from the first result's damage, however many targets were hit. It
        // runs before `Amplify`, so amplifier damage does not raise the drain. Buff ticks never
        // drain.
        if (!is_buff_effect && results is [{ EffectType: SkillEffectType.SET_DamageHP } first, ..])
            AddDrain(results, caster, effect_data, first.EffectValue);
        // Draws anew, so this buff can land on a target that the effect itself missed, and the
        // reverse.
        foreach (var target in Carrying(effect_data.AdditionBuff_ConditionID).Where(IsDrawn))
            results.Add(roll.Buff(target, effect_data.AdditionBuff_ApplyID));
        // Needs no draw, as `Amplify` ignores a target without results. It must come after the
        // buffs above, whose results count too.
        foreach (var target in Carrying(effect_data.AmplifierBuffID))
            Amplify(results, roll.Amplifier(target));
        return results;

        bool IsDrawn(UnitRef target) => probability == 0 || Rng.Range(0, Hundred) <= probability;

        // Id 0 means that the row names no buff, so no target matches.
        IEnumerable<UnitRef> Carrying(_ID_Buff buff) =>
            buff == 0 ? [] : living.Where(target => target.get().HasBuff(buff));
    }

    /// <param name="skill_id">0 when no skill is involved.</param>
    public static void apply(UnitRef caster, _ID_Skill skill_id, SkillEffectResult result)
    {
        if (result.TargetUnit.Living() is not { } target)
            return;

        // A case whose `when` guard fails falls through to nothing: the result is dropped
        // silently.
        switch (result.EffectType)
        {
            case SkillEffectType.SET_DamageHP when caster.InWorld() is { } attacker:
                ApplyDamage(attacker, target, skill_id, result);
                break;
            case SkillEffectType.SET_RecoveryHP when Ref.check(caster):
                target.increaseHP(result.EffectValue);
                Logic.Combat.occurHeal(
                    caster,
                    result.TargetUnit,
                    result.EffectValue,
                    result.IsCritical,
                    result.IsDrain,
                    false
                );
                break;
            case SkillEffectType.SET_ActivateBuff when Ref.check(caster) && result.BuffData is { } buff:
                ApplyBuff(caster, target, skill_id, buff);
                break;
            case SkillEffectType.SET_StatIncrease or SkillEffectType.SET_StatDecrease when result.StatData is { } stat:
                var raise = result.EffectType == SkillEffectType.SET_StatIncrease;
                ChangeStat(target.getStat(), stat.StatID, stat.StatValue, raise);
                // The player's hero has a second set of stats for battle power, which must get the
                // same change or the two drift apart.
                if (IsMyHero(target) && (target as Hero)?.GetStatForBattlePower() is { } battlePower)
                    ChangeStat(battlePower, stat.StatID, stat.StatValue, raise);
                break;
        }
    }

    internal static void ChangeStat(UnitStat stats, _ID_StatInfo stat, int amount, bool raise)
    {
        if (raise)
            stats.increase(stat, amount);
        else
            stats.decrease(stat, amount);
        stats.calculate();
    }

    private static void AddDrain(
        List<SkillEffectResult> results,
        UnitRef caster,
        Skill.EffectZParamData effect,
        int damage
    )
    {
        var stats = caster.get().getStat();
        var chance = stats.getStat(_ID_StatInfo.STAT_DrainBlood) / Hundred;
        // The test for 0 is needed because the draw can itself be 0, which would pass `<=` with no
        // drain stat at all.
        var amount =
            chance != 0 && Rng.Range(0, Hundred) <= chance ? (int)stats.getStat(_ID_StatInfo.STAT_DrainBloodAttack) : 0;
        // Adds a share of the damage: 200 damage at a share of 0.25 gives 50. A row too short to
        // hold the drain stat reads as 0 instead of throwing.
        if (effect.StoredParamAt(DrainParam, 1) == (int)_ID_StatInfo.STAT_DrainBloodRateAdd)
            amount += (int)(effect.EffectParams[DrainParam + 1] * damage);
        // Without this, a drain of nothing would still show up as a heal of 0.
        if (amount < 1)
            return;

        // Aimed at the caster, so `apply` heals the attacker through its ordinary recovery case.
        results.Add(
            new SkillEffectResult
            {
                TargetUnit = caster,
                EffectData = effect,
                EffectType = SkillEffectType.SET_RecoveryHP,
                EffectValue = amount,
                DamageType = SkillDamageType.SDT_Const,
                IsDrain = true,
            }
        );
    }

    /// <summary>
    /// Extra damage joins the unit's damage, stands alone beside other results, and misses with the effect.
    /// </summary>
    private static void Amplify(List<SkillEffectResult> results, SkillEffectResult extra)
    {
        // A hit of 100 with an extra 30 becomes a single 130. A target with only a buff result
        // gets the 30 as a result of its own, and one with no result gets nothing.
        var own = results.FindAll(result => result.TargetUnit.get() == extra.TargetUnit.get());
        var hits = own.FindAll(result => result.EffectType == SkillEffectType.SET_DamageHP);
        hits.ForEach(hit => hit.EffectValue += extra.EffectValue);
        if (own.Count > 0 && hits.Count == 0)
            results.Add(extra);
    }
}
