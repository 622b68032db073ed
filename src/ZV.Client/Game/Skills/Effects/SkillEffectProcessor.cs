using static ZParam3.ZParamData_Ziv;

namespace ZV;

/// <summary>Resolves hits on this client: <c>calculate</c> turns an effect into results and <c>apply</c> performs them.</summary>
public static partial class SkillEffectProcessor
{
    private const float Percent = 100;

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
        List<SkillEffectResult> results = [];
        if (caster.InWorld() is not { } attacker)
            return results;

        var living = apply_target_list.Where(target => target.Living() is not null);
        var damageType = (SkillDamageType)(int)effect_params[0];
        var amount = (int)effect_params[1];
        foreach (var target in living.Where(IsDrawn))
        {
            if (Main(target) is not { } result)
                continue;

            result.TargetUnit = target;
            result.EffectData = effect_data;
            result.EffectType = effect_data.EffectType;
            result.IsBuffEffect = is_buff_effect;
            results.Add(result);
        }

        if (!is_buff_effect && results is [{ EffectType: SkillEffectType.SET_DamageHP } first, ..])
            AddDrain(results, caster, effect_data, first.EffectValue);
        foreach (var target in Carrying(effect_data.AdditionBuff_ConditionID).Where(IsDrawn))
            results.Add(Buffing(target, effect_data.AdditionBuff_ApplyID));
        foreach (var target in Carrying(effect_data.AmplifierBuffID))
            Amplify(results, Damage(target, effect_data.AmplifierDamageType, (int)effect_data.AmplifierValue, 0));
        return results;

        bool IsDrawn(UnitRef target) => probability == 0 || Rng.Range(0, Percent) <= probability;

        IEnumerable<UnitRef> Carrying(_ID_Buff buff) =>
            buff == 0 ? [] : living.Where(target => target.get().getBuffManager().HasBuff(buff));

        SkillEffectResult? Main(UnitRef target) =>
            effect_data.EffectType switch
            {
                SkillEffectType.SET_DamageHP => Damage(target, damageType, amount, event_input_value),
                SkillEffectType.SET_RecoveryHP => Heal(target),
                SkillEffectType.SET_ActivateBuff => Buffing(target, (_ID_Buff)effect_data.StoredParamAt(0, level)),
                SkillEffectType.SET_StatIncrease or SkillEffectType.SET_StatDecrease => new()
                {
                    StatData = new StatData
                    {
                        StatID = (_ID_StatInfo)effect_data.StoredParamAt(0, level),
                        StatValue = (int)Math.Round((double)effect_params[1] * Constants.DIVIDE_VALUE_INT),
                    },
                },
                _ => null,
            };

        SkillEffectResult Damage(UnitRef target, SkillDamageType type, int value, int input)
        {
            var defender = target.get();
            var damage = DamageCalculator.damage(
                attacker.getStat(),
                defender.getStat(),
                type,
                value,
                input,
                damage_deviation,
                is_normal_attack,
                is_skill_attack,
                Flag(defender is Hero),
                Flag(IsBoss(defender)),
                Flag(attacker is Hero),
                Flag(IsBoss(attacker)),
                Flag(is_close),
                Flag(!is_close),
                stack,
                is_buff_effect,
                is_evade_impossible,
                skillCalcData,
                out var critical,
                out var evade
            );
            return new()
            {
                TargetUnit = target,
                EffectType = SkillEffectType.SET_DamageHP,
                EffectValue = damage,
                DamageType = type,
                IsCritical = critical,
                IsEvade = evade,
                IsBuffEffect = is_buff_effect,
            };
        }

        SkillEffectResult Heal(UnitRef target)
        {
            var heal = DamageCalculator.heal(
                attacker.getStat(),
                target.get().getStat(),
                damageType,
                amount,
                event_input_value,
                damage_deviation,
                stack,
                is_buff_effect,
                out var critical
            );
            return new()
            {
                EffectValue = heal,
                DamageType = damageType,
                IsCritical = critical,
            };
        }

        SkillEffectResult Buffing(UnitRef target, _ID_Buff buff) =>
            new()
            {
                TargetUnit = target,
                EffectType = SkillEffectType.SET_ActivateBuff,
                BuffData = new BuffData
                {
                    BuffID = buff,
                    EffectData = effect_data,
                    Level = level,
                    Duration = effect_params[1],
                    Interval = effect_params[2],
                    Custom_1 = effect_params[3],
                    Custom_2 = effect_params[4],
                },
            };
    }

    /// <param name="skill_id">0 when no skill is involved.</param>
    public static void apply(UnitRef caster, _ID_Skill skill_id, SkillEffectResult result)
    {
        if (result.TargetUnit.Living() is not { } target)
            return;

        switch (result.EffectType)
        {
            case SkillEffectType.SET_DamageHP when caster.InWorld() is { } attacker:
                ApplyDamage(attacker, target, skill_id, result);
                break;
            case SkillEffectType.SET_RecoveryHP when caster.alive():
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
            case SkillEffectType.SET_ActivateBuff when caster.alive() && result.BuffData is { } buff:
                ApplyBuff(caster, target, skill_id, buff);
                break;
            case SkillEffectType.SET_StatIncrease or SkillEffectType.SET_StatDecrease when result.StatData is { } stat:
                var raise = result.EffectType == SkillEffectType.SET_StatIncrease;
                ChangeStat(target.getStat(), stat.StatID, stat.StatValue, raise);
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

    private static int Flag(bool set) => set ? 1 : 0;

    private static bool IsBoss(Unit unit) => unit is Monster { IsBossOrRaidBoss: true };

    private static void AddDrain(
        List<SkillEffectResult> results,
        UnitRef caster,
        Skill.EffectZParamData effect,
        int damage
    )
    {
        var stats = caster.get().getStat();
        var chance = stats.getStat(_ID_StatInfo.STAT_DrainBlood) / Percent;
        var amount =
            chance != 0 && Rng.Range(0, Percent) <= chance ? (int)stats.getStat(_ID_StatInfo.STAT_DrainBloodAttack) : 0;
        if (effect.StoredParamAt(DrainParam, 1) == (int)_ID_StatInfo.STAT_DrainBloodRateAdd)
            amount += (int)(effect.EffectParams[DrainParam + 1] * damage);
        if (amount < 1)
            return;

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

    /// <summary>Extra damage joins the unit's damage, stands alone beside other results, and misses with the effect.</summary>
    private static void Amplify(List<SkillEffectResult> results, SkillEffectResult extra)
    {
        var own = results.FindAll(result => result.TargetUnit.get() == extra.TargetUnit.get());
        var hits = own.FindAll(result => result.EffectType == SkillEffectType.SET_DamageHP);
        hits.ForEach(hit => hit.EffectValue += extra.EffectValue);
        if (own.Count > 0 && hits.Count == 0)
            results.Add(extra);
    }
}
